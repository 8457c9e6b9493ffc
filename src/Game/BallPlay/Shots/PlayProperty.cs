namespace Zorvanta.Game.BallPlay.Shots;

/// <summary>A shot that a batsman can play: the motions for it, and where it meets the ball.</summary>
public sealed record PlayProperty(PlayType playType, IReadOnlyList<string> animations, HitTrigger hitTrigger);

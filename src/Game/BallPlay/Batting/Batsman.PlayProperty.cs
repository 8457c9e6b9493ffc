using Zorvanta.Game.BallPlay.Shots;

namespace Zorvanta.Game.BallPlay.Batting;

public partial class Batsman
{
    /// <summary>A shot that he can play: the motions for it, and where it meets the ball.</summary>
    public sealed record PlayProperty(PlayType playType, IReadOnlyList<string> animations, HitTrigger hitTrigger);

    /// <summary>The shot chosen off this ball.</summary>
    public sealed record SelectedShot(string animation, PlayProperty shot, float shotAngle, ActionTime actionTime);
}

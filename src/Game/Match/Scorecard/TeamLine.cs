namespace Zorvanta.Game.Match.Scorecard;

/// <summary>A team as the screens of a match show it: its name, the path of its flag, and its score.</summary>
public readonly record struct TeamLine(string Name, string Flag, string Score);

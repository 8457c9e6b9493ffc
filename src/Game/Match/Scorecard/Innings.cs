namespace Zorvanta.Game.Match.Scorecard;

/// <summary>Which innings is played. Where an innings has a number, as on the scorecard and in saved matches, the first is 1.</summary>
public enum Innings
{
    First,
    Second,
}

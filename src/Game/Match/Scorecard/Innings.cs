namespace Zorvanta.Game.Match.Scorecard;

/// <summary>The scorecard and the saved match count innings from 1, the match engine from 0.</summary>
public enum Innings
{
    First,
    Second,
}

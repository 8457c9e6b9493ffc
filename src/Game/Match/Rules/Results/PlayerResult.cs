namespace Zorvanta.Game.Match.Rules.Results;

/// <summary>How a match has ended for the human player.</summary>
public enum PlayerResult
{
    Win,
    Loose,
    Tied,
}

namespace Zorvanta.Game.Presentation;

/// <summary>What the career batsman had achieved before this match.</summary>
/// <param name="Best">His highest score in words, such as "104*".</param>
public readonly record struct CareerFigures(int Matches, int Runs, int Balls, float Average, string Best)
{
    public float StrikeRate => Balls > 0 ? 100f * Runs / Balls : 0;
}

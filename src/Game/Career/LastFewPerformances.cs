namespace Zorvanta.Game.Career;

/// <summary>
/// The last five innings, the oldest first. Until five are played, -1 stands at the end, and <c>BattingFigures.LastInnings</c> finds the
/// newest.
/// </summary>
public sealed class LastFewPerformances
{
    public int[] last5InningsScore = [-1, -1, -1, -1, -1];
    public bool[] last5InningsOut = new bool[5];
}

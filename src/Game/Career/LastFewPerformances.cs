namespace Zorvanta.Game.Career;

/// <summary>The last five innings, the newest last. -1 means that there was none yet.</summary>
public sealed class LastFewPerformances
{
    public int[] last5InningsScore = [-1, -1, -1, -1, -1];
    public bool[] last5InningsOut = new bool[5];
}

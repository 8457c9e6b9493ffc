namespace Zorvanta.Game.BallPlay;

/// <summary>A batsman's innings, as the scorecard has it.</summary>
public sealed class BatsmanScore
{
    public int id;
    public string name = "";
    public string country = "";
    public int runs;
    public int balls;
    public int sixes;
    public int fours;
    public int fifties;
    public int hundreds;

    /// <summary>Runs for a hundred balls.</summary>
    public float strikeRate;

    public bool isOut;

    /// <summary>Whether he has come in, and is not out.</summary>
    public bool isPlaying;

    public bool isStriker;
    public bool isCaptain;

    /// <summary>How he got out. It is empty until then.</summary>
    public string wicketBy = "";

    internal BatsmanScore Copy() => (BatsmanScore)MemberwiseClone();
}

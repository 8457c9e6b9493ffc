/*
 * Carries one batsman's figures as plain fields, with nothing worked out here, strikeRate
 * included.
 */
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

    public float strikeRate;

    public bool isOut;

    public bool isPlaying;

    public bool isStriker;
    public bool isCaptain;

    public string wicketBy = "";

    /// <summary>
    /// A shallow copy will do: numbers, flags and strings share nothing that can change.
    /// </summary>
    internal BatsmanScore Copy() => (BatsmanScore)MemberwiseClone();
}

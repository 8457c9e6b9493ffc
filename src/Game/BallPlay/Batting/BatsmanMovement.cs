/*
 * Loads the "batsman" design page once into a table and parses its numbers during construction, so
 * a missing number fails there and not in play. Names of motions stay as words and are looked up
 * at each call, where an unknown name throws.
 */
using Zorvanta.Game.Foundation;
using Zorvanta.Platform;

namespace Zorvanta.Game.BallPlay.Batting;

/// <summary>How batsmen move: the speeds, distances and motions that the batsmen's page in the assets lists.</summary>
sealed class BatsmanMovement
{
    /// <summary>
    /// Keyed by the first word of a line, holding the words after it. A name that comes twice makes
    /// `Add` throw.
    /// </summary>
    readonly Dictionary<string, string[]> lines = [];

    public BatsmanMovement(Host host)
    {
        foreach (string[] words in DesignPage.Lines(host, "batsman"))
            lines.Add(words[0], words[1..]);
        WalkSpeed = Number("walk_speed");
        HomeStretch = Number("home_stretch");
        RunOverDistance = Number("run_over_distance");
        DiveDistance = Number("dive_distance");
        DiveRecoverTime = Number("dive_recover_time");
        TurnTime = Number("turn_time");
        TurnBackTime = Number("turn_back_time");
        ShuffleTime = Number("shuffle_time");
    }

    public float WalkSpeed { get; }
    public float HomeStretch { get; }
    public float RunOverDistance { get; }
    public float DiveDistance { get; }
    public float DiveRecoverTime { get; }
    public float TurnTime { get; }
    public float TurnBackTime { get; }
    public float ShuffleTime { get; }

    public string Motion(string what) => LooksRandom.AnyOf(lines[what]);

    /// <summary>
    /// The line's first word is the forward motion and its second the backward one.
    /// </summary>
    public string RunningMotion(string what, bool isBackwards) => lines[what][isBackwards ? 1 : 0];

    float Number(string what) => DesignPage.Number(lines[what][0]);
}

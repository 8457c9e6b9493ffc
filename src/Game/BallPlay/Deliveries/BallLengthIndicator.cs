using System.Numerics;

namespace Zorvanta.Game.BallPlay.Deliveries;

/// <summary>Finds a ball's length from the point where it pitches.</summary>
static class BallLengthIndicator
{
    // Up to these squared distances from the popping crease, a ball has each length.
    public const float YORKER_RANGE = 113;
    public const float FULL_RANGE = 920;
    public const float GOOD_RANGE = 2000;
    public const float SHORT_RANGE = 3000;
    public const float VERY_SHORT_RANGE = 5000;

    public static readonly Vector3 BatsmanCrease = new(0, 0, Creases.Popping);

    /// <summary>The length of a ball that pitches here. Spinners never bowl shorter than a good length.</summary>
    public static BallLength GetBallLength(Vector3 pitch, bool isSpinBowling)
    {
        if (pitch.Z >= BatsmanCrease.Z)
            return BallLength.UnKnown;
        return Vector3.DistanceSquared(pitch with { Y = 0 }, BatsmanCrease) switch
        {
            < YORKER_RANGE => BallLength.Yorker,
            < FULL_RANGE => BallLength.Full,
            < GOOD_RANGE => BallLength.Good,
            < SHORT_RANGE => isSpinBowling ? BallLength.Good : BallLength.Short,
            < VERY_SHORT_RANGE => isSpinBowling ? BallLength.Good : BallLength.VeryShort,
            _ => BallLength.UnKnown,
        };
    }
}

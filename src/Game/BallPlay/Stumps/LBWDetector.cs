using System.Numerics;
using Zorvanta.Game.BallPlay.Flight;

namespace Zorvanta.Game.BallPlay.Stumps;

/// <summary>Judges leg before wicket at the striker's stumps, for the umpire, the fielders and the ball tracking of a review.</summary>
sealed class LBWDetector
{
    // Umpire and fielders judge roughly, by the squared distance at which the ball would pass the middle of the stumps. Nearer than this,
    // it is out for the umpire, and for the more hopeful fielders.
    const float UMPIRE_DETECTION_SQR_RANGE = 8;
    const float PLAYER_DETECTION_SQR_RANGE = 25;

    // Both reach as far as a ball that just touches the stumps: they include its radius.
    const float HalfWidth = 1.5f;
    const float TopOfStumps = 7.47f;

    static readonly Vector3 rangePoint = new(0, 4.3f, Creases.Bowling);

    /// <summary>Where the last ball that was judged would have passed the stumps.</summary>
    public Vector3 BallTargetPosition { get; private set; }

    /// <summary>
    /// The whole rule: the ball didn't pitch outside leg, struck the batsman in line, and would have hit the stumps. Whether he played a
    /// shot makes no difference here.
    /// </summary>
    public bool IsOut(Vector3 pitch, Vector3 impact, bool hitsStumps, bool isLeftHandBatsman) =>
        IsPositionWithinLegStump(isLeftHandBatsman, pitch) && IsPositionInLine(impact) && hitsStumps;

    /// <summary>Whether the ball would have hit the stumps, as it looks to the umpire or to the fielders.</summary>
    public bool IsBallWithinStumpRange(Ball ball, bool isUmpire)
    {
        float range = isUmpire ? UMPIRE_DETECTION_SQR_RANGE : PLAYER_DETECTION_SQR_RANGE;
        BallTargetPosition = ball.Prediction.GetBallTargetPosition(rangePoint, range, out _);
        return Vector3.DistanceSquared(BallTargetPosition, rangePoint) < range;
    }

    /// <summary>Whether a ball that pitched here can get the batsman out. One that pitched outside leg can't.</summary>
    public bool IsPositionWithinLegStump(bool isLeftHandBatsman, Vector3 position) =>
        isLeftHandBatsman ? position.X > -HalfWidth : position.X < HalfWidth;

    /// <summary>Whether a point lies between the lines of the outer stumps, and no higher than they are.</summary>
    public bool IsPositionInLine(Vector3 position) => position.Y <= TopOfStumps && MathF.Abs(position.X) <= HalfWidth;
}

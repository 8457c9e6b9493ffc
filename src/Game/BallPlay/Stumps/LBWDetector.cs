using System.Numerics;
using Zorvanta.Game.BallPlay.Flight;

namespace Zorvanta.Game.BallPlay.Stumps;

/// <summary>Judges leg before wicket at the striker's stumps.</summary>
sealed class LBWDetector
{
    // Squared distances from the middle of the stumps: a ball that would pass nearer is out for the umpire, and for the more hopeful
    // fielders.
    public const float UMPIRE_DETECTION_SQR_RANGE = 8;
    public const float PLAYER_DETECTION_SQR_RANGE = 25;

    const float HalfWidth = 1.5f;
    const float TopOfStumps = 7.47f;

    static readonly Vector3 rangePoint = new(0, 4.3f, 100.75f);

    public Vector3 BallTargetPosition { get; private set; }

    public bool IsBallWithinStumpRange(Ball ball, bool isUmpire)
    {
        float range = isUmpire ? UMPIRE_DETECTION_SQR_RANGE : PLAYER_DETECTION_SQR_RANGE;
        BallTargetPosition = ball.Prediction.GetBallTargetPosition(rangePoint, range, out _);
        return Vector3.DistanceSquared(BallTargetPosition, rangePoint) < range;
    }

    public bool IsPositionWithinLegStump(bool isLeftHandBatsman, Vector3 position) =>
        isLeftHandBatsman ? position.X > -HalfWidth : position.X < HalfWidth;

    public bool IsPositionInLine(Vector3 position) => position.Y <= TopOfStumps && MathF.Abs(position.X) <= HalfWidth;
}

using System.Numerics;

namespace Zorvanta.Game.BallPlay.Stumps;

// Where a ball goes, or would have gone.
public sealed partial class StumpController
{
    public bool IsPosibilyLBW(IBall ball, bool isUmpire) =>
        IsPositionInLine(battingController.BallImpactPoint)
        && UpperStump.LBW.IsBallWithinStumpRange((Ball)ball, isUmpire)
        && IsPositionWithinLegStump(bowlingController.Pitch, battingController.GetStriker().IsLeftHand);

    public bool IsPositionInLine(Vector3 position) => UpperStump.LBW.IsPositionInLine(position);

    public bool IsPositionWithinLegStump(Vector3 position, bool isLeftHandBatsman) =>
        UpperStump.LBW.IsPositionWithinLegStump(isLeftHandBatsman, position);

    /// <summary>The striker can reach a ball that goes from its pitch point to this target.</summary>
    public bool IsRightBall(Vector3 pitch, Vector3 target) => ballDetector.IsRightBall(pitch, target);

    /// <summary>The computer's batsmen take this ball for one that would hit the stumps.</summary>
    public bool IsStumpBall(Vector3 target, Vector3 midStump) =>
        !bowlingController.IsBouncerBall && MathF.Abs(target.X - midStump.X) < 3.5f && target.Y < 8.5f;

    /// <summary>A ball just outside the off stump, which can take the edge.</summary>
    public bool IsNickBall(Vector3 target, bool isLeftHandBatsman) =>
        isLeftHandBatsman ? target.X is > 2 and < 5 : target.X is > -5 and < -1.5f;
}

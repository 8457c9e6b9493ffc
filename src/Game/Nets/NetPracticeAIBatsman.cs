using System.Numerics;
using Zorvanta.Game.BallPlay.Batting;
using Zorvanta.Game.BallPlay.BattingInput;
using Zorvanta.Game.BallPlay.Deliveries;
using Zorvanta.Game.BallPlay.Shots;
using Zorvanta.Game.BallPlay.Stumps;
using Zorvanta.Game.Foundation;
using Zorvanta.Platform.Geometry;
using Zorvanta.Platform.Scenes;
using Zorvanta.Platform.Timing;

namespace Zorvanta.Game.Nets;

/// <summary>The batsman to whom the player bowls. He leaves wide balls, and times the rest perfectly.</summary>
sealed class NetPracticeAIBatsman : Component, IAIBatsman
{
    // If the angle between the ball's line and the way to his bat is larger than this, in degrees, he steps across.
    const float MIN_PLAYABLE_ANGLE = 80;

    // He tries to loft one ball in so many.
    const int BallsPerLoft = 5;

    Batsman batsman = null!;

    public bool IsAutoPlay { get; set; }

    /// <summary>The shot table alone decides.</summary>
    public StrikeController.Result StrikeResult => StrikeController.Result.None;

    public float BatReach(float shotAngle) => StrokePlay.FarthestReach;

    public void BowlerDecidedBallPitchAndDirection(Vector3 pitch, Vector3 target, BallLength ballLength, bool freeHit)
    {
        if (!IsAutoPlay || !Require<StumpController>().IsRightBall(pitch, target))
            return;
        float angle = Utility.Random(0f, 360);
        var kind = Require<BattingController>().GetPlayType(angle, Utility.Probablity(0, BallsPerLoft), batsman.IsLeftHand);
        if (batsman.Strokes.GetPlayProperty(kind) is { } shot)
            Run(PlayShot(pitch, target, shot, angle));
    }

    public void Reset() => StopRoutines();

    // Nobody runs in the nets.
    public void BallCaughtByFielder() { }

    public void OverThrow() { }

    public void StopCalling() { }

    protected override void OnCreate() => batsman = Object.Require<Batsman>();

    IEnumerator<Wait> PlayShot(Vector3 pitch, Vector3 target, PlayProperty shot, float angle)
    {
        var grab = shot.hitTrigger.GrabPoint;
        var (from, to) = Vector3.Dot(grab.Forward, pitch - grab.Position) > 0 ? (pitch, target) : (target, pitch);
        foreach (var wait in StepAcross(shot.hitTrigger, point => Turn.Between(to - from, point - from)))
            yield return wait;

        var timing = batsman.Strokes.GetActionTime(shot.hitTrigger.GrabPoint);
        while (timing is not (ActionTime.Perfect or ActionTime.TooLate))
        {
            yield return Wait.Frame;
            timing = batsman.Strokes.GetActionTime(shot.hitTrigger.GrabPoint);
        }
        if (timing == ActionTime.Perfect)
            batsman.Strokes.PlayShot(shot.playType, angle);
    }

    /// <summary>The batsman steps across as long as that brings his bat nearer to the ball's line.</summary>
    /// <param name="angleTo">Returns the angle between that line and the way to a point.</param>
    IEnumerable<Wait> StepAcross(HitTrigger bat, Func<Vector3, float> angleTo)
    {
        var grab = bat.GrabPoint;
        float angle = angleTo(grab.Position);
        SwipeController.Touch? side =
            angle > angleTo(grab.Position - grab.Right) ? SwipeController.Touch.Right
            : angle > angleTo(grab.Position + grab.Right) ? SwipeController.Touch.Left
            : null;
        if (angle <= MIN_PLAYABLE_ANGLE || side == null)
            yield break;
        batsman.Footwork.Move(SwipeController.Touch.Begin);
        batsman.Footwork.Move(side.Value);
        float lastAngle = angle;
        while (angle <= lastAngle && !batsman.IsBallDelivered)
        {
            yield return Wait.Frame;
            lastAngle = angle;
            angle = angleTo(bat.GrabPoint.Position);
        }
        batsman.Footwork.Move(SwipeController.Touch.End);
    }
}

using System.Numerics;
using Zorvanta.Game.BallPlay.Flight;

namespace Zorvanta.Game.Umpiring.Replays;

/// <summary>Records the ball, in flight and in whichever hand it is.</summary>
sealed class BallRecorder(Ball ball) : ObjectRecorder
{
    readonly RecordedKeys<BallAppearance> keys = new();
    readonly BallLook look = ball.Object.Require<BallLook>();

    /// <summary>A flying ball moves with the steps of physics; a held one follows the hand once a frame.</summary>
    public bool IsFlying => !ball.IsStopped;

    public override void Record() => keys.Clear();

    public override void Sample(float time) => keys.Add(time) = BallAppearance.Of(ball);

    public override void PlayBack(float time) => look.Draw(SightAt(time) with { HasTrail = false });

    public override void StopPlayBack() => look.Draw(BallAppearance.Of(ball));

    public BallAppearance SightAt(float time)
    {
        if (keys.IsEmpty)
            return BallAppearance.Of(ball);
        var (before, after, part) = keys.Find(time);
        return keys[before] with { Position = Vector3.Lerp(keys[before].Position, keys[after].Position, part) };
    }
}

using System.Numerics;
using Zorvanta.Game.BallPlay.Flight;

namespace Zorvanta.Game.Umpiring.Replays;

/// <summary>Records the ball, in flight and in whichever hand it is.</summary>
sealed class BallRecorder(Ball ball) : ObjectRecorder
{
    // As on film, a fast ball is drawn out over its way of so many seconds.
    const float Exposure = 0.1f;
    const int Steps = 10;

    readonly RecordedKeys<BallAppearance> keys = new();
    readonly List<Vector3> way = [];
    readonly BallLook look = ball.Object.Require<BallLook>();

    /// <summary>A flying ball moves with the steps of physics; a held one follows the hand once a frame.</summary>
    public bool IsFlying => !ball.IsStopped;

    public override void Record() => keys.Clear();

    public override void Sample(float time) => keys.Add(time) = BallAppearance.Of(ball);

    public override void PlayBack(float time) => look.Draw(SightAt(time) with { HasTrail = false }, WayTo(time));

    public override void StopPlayBack() => look.Draw(BallAppearance.Of(ball));

    public BallAppearance SightAt(float time)
    {
        if (keys.IsEmpty)
            return BallAppearance.Of(ball);
        var (before, after, part) = keys.Find(time);
        return keys[before] with { Position = Vector3.Lerp(keys[before].Position, keys[after].Position, part) };
    }

    // It begins anew where the ball was hit, thrown or held.
    List<Vector3> WayTo(float time)
    {
        way.Clear();
        var now = SightAt(time);
        for (int step = Steps; step >= 0; step--)
        {
            var was = SightAt(time - Exposure * step / Steps);
            if (was.Leg == now.Leg && !was.IsStopped)
                way.Add(was.Position);
        }
        return way;
    }
}

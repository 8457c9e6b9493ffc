using System.Numerics;
using Zorvanta.Game.BallPlay.Flight;

namespace Zorvanta.Game.Umpiring.Replays;

/// <summary>Records the ball, whether it flies or somebody holds it.</summary>
sealed class BallRecorder(Ball ball) : ObjectRecorder
{
    // A fast ball is drawn as a streak, as on film. It is as long as the way that the ball flew in this time.
    const float StreakSeconds = 0.1f;

    // The points of that way.
    const int Steps = 10;

    readonly RecordedKeys<BallAppearance> keys = new();
    readonly List<Vector3> way = [];
    readonly BallLook look = ball.Object.Require<BallLook>();

    /// <summary>A flying ball is recorded in each physics step, and a held one once a frame.</summary>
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

    // The way begins where the ball was last hit, thrown or held.
    List<Vector3> WayTo(float time)
    {
        way.Clear();
        var now = SightAt(time);
        for (int step = Steps; step >= 0; step--)
        {
            var was = SightAt(time - StreakSeconds * step / Steps);
            if (was.Leg == now.Leg && !was.IsStopped)
                way.Add(was.Position);
        }
        return way;
    }
}

using System.Numerics;
using Zorvanta.Game.BallPlay.Flight;

namespace Zorvanta.Game.Umpiring.Replays;

/// <summary>Records the ball, in flight and in whichever hand it is.</summary>
sealed class BallRecorder(Ball ball) : ObjectRecorder
{
    // Seconds of its way over which it is drawn out, and in how many steps.
    const float Exposure = 0.04f;
    const int Steps = 16;

    readonly RecordedKeys<BallAppearance> keys = new();
    readonly BallLook look = ball.Object.Require<BallLook>();

    /// <summary>A flying ball moves with the steps of physics; a held one follows the hand once a frame.</summary>
    public bool IsFlying => !ball.IsStopped;

    public override void Record() => keys.Clear();

    public override void Sample(float time) => keys.Add(time) = BallAppearance.Of(ball);

    public override void PlayBack(float time)
    {
        var sight = SightAt(time) with { HasTrail = false };
        // What a ball that has left the picture draws behind itself would be a mere line.
        bool isInPicture = ball.Host.View.Camera.Project(sight.Position, 16 / 9f) is { X: > 0 and < 1, Y: > 0 and < 1, Z: > 0 };
        look.Draw(
            sight,
            isInPicture ? Enumerable.Range(0, Steps + 1).Select(Before).Where(IsSameWay).Select(static was => was.Position) : []
        );

        BallAppearance Before(int step) => SightAt(time - Exposure * (1 - step / (float)Steps));

        bool IsSameWay(BallAppearance was) => was.Leg == sight.Leg;
    }

    public override void StopPlayBack() => look.Draw(BallAppearance.Of(ball));

    public BallAppearance SightAt(float time)
    {
        if (keys.IsEmpty)
            return BallAppearance.Of(ball);
        var (before, after, part) = keys.Find(time);
        return keys[before] with { Position = Vector3.Lerp(keys[before].Position, keys[after].Position, part) };
    }
}

using System.Numerics;
using Zorvanta.Game.BallPlay.Flight;
using Zorvanta.Platform.Drawing;

namespace Zorvanta.Game.Umpiring.Replays;

/// <summary>Records the ball, in flight and in whichever hand it is.</summary>
sealed class BallRecorder(Ball ball) : ObjectRecorder
{
    // The seconds of its way that glow behind it, and the steps in which they are drawn.
    const float Glow = 0.04f;
    const int GlowSteps = 16;

    readonly RecordedKeys<BallAppearance> keys = new();
    readonly BallLook look = ball.Object.Require<BallLook>();
    readonly Trail trail = new() { Width = 0.5f, Color = new(255, 255, 255, 200) };

    /// <summary>A flying ball moves with the steps of physics; a held one follows the hand once a frame.</summary>
    public bool IsFlying => !ball.IsStopped;

    public override void Record() => keys.Clear();

    public override void Sample(float time) => keys.Add(time) = BallAppearance.Of(ball);

    public override void PlayBack(float time)
    {
        var sight = SightAt(time);
        look.Draw(sight with { HasTrail = false });
        if (!ball.Host.View.Trails.Contains(trail))
            ball.Host.View.Trails.Add(trail);
        trail.Points.Clear();
        for (int i = GlowSteps; i >= 0 && !sight.IsStopped; i--)
            trail.Points.Add(SightAt(time - i * Glow / GlowSteps).Position);
    }

    public override void StopPlayBack()
    {
        ball.Host.View.Trails.Remove(trail);
        look.Draw(BallAppearance.Of(ball));
    }

    public BallAppearance SightAt(float time)
    {
        if (keys.IsEmpty)
            return BallAppearance.Of(ball);
        var (before, after, part) = keys.Find(time);
        return keys[before] with { Position = Vector3.Lerp(keys[before].Position, keys[after].Position, part) };
    }
}

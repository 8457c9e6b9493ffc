/*
 * Records two points of a delivery for tests: where the ball is when its Pitched event first
 * fires, and where it crosses a fixed Z plane between two physics steps. Both records stay until
 * Forget clears them, so it must be called before each further ball.
 */
using System.Numerics;
using Zorvanta.Game.BallPlay.Flight;
using Zorvanta.Platform.Scenes;

namespace Zorvanta.Game.Tests.BallPlay;

/// <summary>Notes where the ball pitches and where it passes the striker's stumps.</summary>
sealed class Witness : Component
{
    Ball ball = null!;
    Vector3 before;

    public Vector3? Pitched { get; private set; }

    public Vector3? Passed { get; private set; }

    public double PassedAt { get; private set; }

    public void Forget()
    {
        Pitched = null;
        Passed = null;
        before = ball.Position;
    }

    protected override void OnCreate()
    {
        ball = Host.Scenes.Find<Ball>()!;
        ball.Pitched += () => Pitched ??= ball.Position;
    }

    protected override void OnPhysicsStep()
    {
        const float stumps = 100.75f;
        var now = ball.Position;
        if (Passed == null && before.Z < stumps && now.Z >= stumps)
        {
            // The crossing lies between two steps: from Z 100.5 to 101 the fraction is 0.25 / 0.5,
            // so X and Y are taken halfway.
            Passed = Vector3.Lerp(before, now, (stumps - before.Z) / (now.Z - before.Z));
            PassedAt = Time.Now;
        }
        before = now;
    }
}

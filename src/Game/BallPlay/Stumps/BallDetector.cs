using System.Numerics;
using Zorvanta.Game.BallPlay.Flight;
using Zorvanta.Platform.Physics;
using Zorvanta.Platform.Scenes;

namespace Zorvanta.Game.BallPlay.Stumps;

/// <summary>
/// Watches behind the striker's stumps whether the ball comes through where a batsman could have reached it, or goes by outside:
/// a wide. It tells at most once a ball.
/// </summary>
sealed class BallDetector : Component
{
    /// <summary>The hand that the striker bats with.</summary>
    public enum Side
    {
        Left,
        Right,
    }

    // How far from the middle a ball may pass, and how high. The off side of a right-hander lies at negative x.
    const float OffSide = 9.5f;
    const float LegSide = 5.5f;
    const float Height = 26;

    const float PlaneZ = 105;
    const float Depth = 2;
    const float BallRadius = 0.36f;

    readonly BoxVolume volume = new(default, new(OffSide + LegSide, Height, Depth)) { IsOn = false };
    bool ballDetected;

    /// <summary>How far to either side of the stumps the striker can reach.</summary>
    public float LeftLimit => volume.Centre.X - volume.Size.X / 2;
    public float RightLimit => volume.Centre.X + volume.Size.X / 2;

    /// <summary>The ball has come through to the keeper's end.</summary>
    public event Action<Ball>? BallDetected;

    /// <summary>The ball has gone by outside.</summary>
    public event Action<Ball>? BallPassed;

    Ball Ball => field ??= Require<Ball>();

    public void Enable(bool enable) => volume.IsOn = enable;

    public void Reset() => ballDetected = false;

    public void Turn(Side side) =>
        volume.Centre = new((side == Side.Right ? LegSide - OffSide : OffSide - LegSide) / 2, Height / 2, PlaneZ);

    /// <summary>Whether a ball that goes on from its pitch point through its target comes through.</summary>
    public bool IsRightBall(Vector3 pitch, Vector3 target)
    {
        float ahead = (volume.Centre.Z - volume.Size.Z / 2 - pitch.Z) / (target.Z - pitch.Z);
        var passing = pitch + (target - pitch) * ahead - volume.Centre;
        return MathF.Abs(passing.X) <= volume.Size.X / 2 + BallRadius && MathF.Abs(passing.Y) <= Height / 2;
    }

    protected override void OnCreate()
    {
        Turn(Side.Right);
        Host.Physics.Add(volume);
        volume.Entered += _ => Report(BallDetected);
    }

    protected override void OnDestroy() => Host.Physics.Remove(volume);

    protected override void OnLateStep()
    {
        if (volume.IsOn && Ball.Position.Z > PlaneZ)
            Report(BallPassed);
    }

    void Report(Action<Ball>? listeners)
    {
        if (ballDetected)
            return;
        ballDetected = true;
        listeners?.Invoke(Ball);
    }
}

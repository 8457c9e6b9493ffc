using System.Numerics;
using Zorvanta.Game.BallPlay.Flight;
using Zorvanta.Platform.Physics;
using Zorvanta.Platform.Scenes;

namespace Zorvanta.Game.BallPlay.Stumps;

/// <summary>Watches behind the striker's stumps whether the ball goes past within his reach, or outside it, which is a wide.</summary>
public sealed class BallDetector : Component
{
    /// <summary>The striker's hand.</summary>
    public enum Side
    {
        Left,
        Right,
    }

    // How far from the middle a ball may pass, and how high. A right-hander's off side is at negative x.
    const float OffSide = 9.5f;
    const float LegSide = 5.5f;
    const float Height = 26;

    const float PlaneZ = 105;
    const float Depth = 2;
    const float BallRadius = 0.36f;

    readonly BoxVolume volume = new(default, new(OffSide + LegSide, Height, Depth)) { IsOn = false };

    // Whether this ball was already reported, within his reach or outside it.
    bool ballDetected;

    public float LeftLimit => volume.Centre.X - volume.Size.X / 2;
    public float RightLimit => volume.Centre.X + volume.Size.X / 2;

    public event Action<Ball>? PassedWithinReach;
    public event Action<Ball>? PassedOutsideReach;

    Ball Ball => field ??= Require<Ball>();

    public void Enable(bool enable) => volume.IsOn = enable;

    public void Reset() => ballDetected = false;

    /// <summary>There is more room on the off side, which lies to the other side of a left-hander.</summary>
    public void Turn(Side side) =>
        volume.Centre = new((side == Side.Right ? LegSide - OffSide : OffSide - LegSide) / 2, Height / 2, PlaneZ);

    /// <summary>Whether a ball that flies from its pitch point through its target passes within the striker's reach.</summary>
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
        volume.Entered += _ => Report(PassedWithinReach);
    }

    protected override void OnDestroy() => Host.Physics.Remove(volume);

    protected override void OnLateStep()
    {
        if (volume.IsOn && Ball.Position.Z > PlaneZ)
            Report(PassedOutsideReach);
    }

    void Report(Action<Ball>? listeners)
    {
        if (ballDetected)
            return;
        ballDetected = true;
        listeners?.Invoke(Ball);
    }
}

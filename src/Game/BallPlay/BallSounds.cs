using System.Numerics;
using Zorvanta.Game.Foundation.Sound;
using Zorvanta.Platform.Scenes;
using Zorvanta.Platform.Sound;

namespace Zorvanta.Game.BallPlay;

/// <summary>The microphones round the pitch: they hear the ball of this object land, and end in a pair of hands.</summary>
public sealed class BallSounds : Component
{
    const string Bounce = "sounds/match/ball_bounce",
        Gloves = "sounds/match/ball_gloves",
        Pads = "sounds/match/ball_pads";

    // In units a second. What is softer is lost in the noise of the crowd; the rest is as loud as it is hard.
    const float LeastFall = 25,
        HardFall = 110,
        LeastCatch = 90,
        HardCatch = 350;

    Vector3 before;
    bool wasHeld;
    float volume;

    Ball Ball => field ??= Object.Require<Ball>();

    /// <summary>The ball has struck a batsman.</summary>
    public void Thud() => Play(Pads, 1, 0, 1);

    protected override void OnStart()
    {
        volume = Host.Preferences.Get(SFXManager.VolumeKey, 0.4f);
        Host.Audio.Prepare(Bounce);
        Host.Audio.Prepare(Gloves);
        Host.Audio.Prepare(Pads);
        Ball.Pitched += () => Play(Bounce, -before.Y, LeastFall, HardFall);
    }

    protected override void OnPhysicsStep()
    {
        if (Ball.IsHolded && !wasHeld)
            Play(Gloves, before.Length(), LeastCatch, HardCatch);
        (before, wasHeld) = (Ball.Velocity, Ball.IsHolded);
    }

    void Play(string sound, float speed, float least, float hard)
    {
        if (speed < least)
            return;
        Host.Audio.Play(sound, SoundGroup.BatAndBall, volume * Math.Min(1, speed / hard), place: Ball.Position);
    }
}

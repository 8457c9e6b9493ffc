using System.Numerics;
using Zorvanta.Game.Foundation.Sound;
using Zorvanta.Platform.Scenes;
using Zorvanta.Platform.Sound;

namespace Zorvanta.Game.BallPlay.Flight;

/// <summary>The microphones round the pitch: they hear the ball of this object land, and end in a pair of hands.</summary>
sealed class BallSounds : Component
{
    const string Bounce = "sounds/match/ball_bounce";
    const string Gloves = "sounds/match/ball_gloves";
    const string Pads = "sounds/match/ball_pads";
    const string Boards = "sounds/match/ball_boards";
    const string BatEdge = "sounds/match/bat_edge";

    // In units a second. Softer hits are lost in the noise of the crowd; harder ones are louder.
    const float LeastFall = 25;
    const float HardFall = 55;
    const float LeastCatch = 90;
    const float HardCatch = 220;

    Vector3 before;
    bool wasHeld;

    Ball Ball => field ??= Object.Require<Ball>();

    /// <summary>The ball has struck a batsman.</summary>
    public void Thud() => Play(Pads, 1, 0, 1);

    /// <summary>It has just touched the bat, and hardly changed its way.</summary>
    public void Edge() => Play(BatEdge, 1, 0, 1);

    /// <summary>It runs into the rope, which is soft.</summary>
    public void HitRope() => Play(Pads, before.Length(), LeastFall, HardCatch);

    /// <summary>It knocks against the boards behind the rope.</summary>
    public void HitBoards() => Play(Boards, before.Length(), LeastFall, HardCatch);

    protected override void OnStart()
    {
        foreach (string sound in (string[])[Bounce, Gloves, Pads, Boards, BatEdge])
            Host.Audio.Prepare(sound);
        Ball.Pitched += () => Play(Bounce, -before.Y, LeastFall, HardFall);
    }

    protected override void OnPhysicsStep()
    {
        if (Ball.IsHolded && !wasHeld)
            Play(Gloves, before.Length(), LeastCatch, HardCatch);
        before = Ball.Velocity;
        wasHeld = Ball.IsHolded;
    }

    void Play(string sound, float speed, float least, float hard)
    {
        if (speed < least)
            return;
        float volume = SoundManager.EffectsVolume(Host.Preferences);
        Host.Audio.Play(sound, SoundGroup.BatAndBall, volume * Math.Min(1, speed / hard), place: Ball.Position);
    }
}

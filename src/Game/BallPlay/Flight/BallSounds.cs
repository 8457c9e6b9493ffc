using System.Numerics;
using Zorvanta.Game.Foundation.Sound;
using Zorvanta.Platform.Scenes;
using Zorvanta.Platform.Sound;

namespace Zorvanta.Game.BallPlay.Flight;

/// <summary>The sounds of the ball: it lands, is caught, or strikes a bat's edge, a batsman, the boundary or the boards.</summary>
sealed class BallSounds : Component
{
    const string Bounce = "sounds/match/ball_bounce";
    const string Gloves = "sounds/match/ball_gloves";
    const string Pads = "sounds/match/ball_pads";
    const string Boards = "sounds/match/ball_boards";
    const string BatEdge = "sounds/match/bat_edge";

    // In units a second. Softer contacts aren't heard over the crowd, and harder ones are no louder.
    const float QuietestLanding = 25;
    const float LoudestLanding = 55;
    const float QuietestCatch = 90;
    const float LoudestCatch = 220;

    Vector3 velocityBefore;
    bool wasHeld;

    Ball Ball => field ??= Object.Require<Ball>();

    // Helmet and body sound like the pads.
    public void HitBatsman() => Play(Pads, 1, 0, 1);

    public void HitEdge() => Play(BatEdge, 1, 0, 1);

    // The rope is as soft as pads.
    public void HitRope() => Play(Pads, velocityBefore.Length(), QuietestLanding, LoudestCatch);

    public void HitBoards() => Play(Boards, velocityBefore.Length(), QuietestLanding, LoudestCatch);

    protected override void OnStart()
    {
        foreach (string sound in (string[])[Bounce, Gloves, Pads, Boards, BatEdge])
            Host.Audio.Prepare(sound);
        Ball.Pitched += () => Play(Bounce, -velocityBefore.Y, QuietestLanding, LoudestLanding);
    }

    protected override void OnPhysicsStep()
    {
        if (Ball.IsHolded && !wasHeld)
            Play(Gloves, velocityBefore.Length(), QuietestCatch, LoudestCatch);
        velocityBefore = Ball.Velocity;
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

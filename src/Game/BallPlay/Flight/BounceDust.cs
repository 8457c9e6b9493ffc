using System.Numerics;
using Zorvanta.Platform.Drawing;

namespace Zorvanta.Game.BallPlay.Flight;

/// <summary>What a ball throws up where it lands: dust from the pitch or from sand, and some grass elsewhere.</summary>
sealed class BounceDust(View view)
{
    const int Grains = 30;

    const float ShareOfPuffs = 0.45f;

    const float SecondsInAir = 0.42f;

    // How fast a landing must be to raise dust, how near the ground it must be seen, and how the grains fly. In units and seconds.
    const float LeastLandingSpeed = 25;
    const float HighestLanding = 5;
    const float Rise = 17;
    const float Spread = 11;
    const float Gravity = 98;
    const float Drift = 20;

    static readonly Vector2 halfPitch = new(15.5f, 118);

    static readonly Vector3 earth = new(0.86f, 0.74f, 0.54f);
    static readonly Vector3 grass = new(0.52f, 0.66f, 0.36f);

    static readonly Vector4[] dice = Sparks.Dice(Grains, seed: 3);

    BallAppearance before;
    Vector3 place;
    Vector3 way;
    double landed = double.NegativeInfinity;

    /// <summary>Notices whether the ball has landed since the last frame, and shows the dust. False if there is none.</summary>
    public bool Follow(in BallAppearance ball, double now)
    {
        // a ball that a bat sends up on its way down hasn't landed
        bool isTurned = before.Velocity.Y < -LeastLandingSpeed && ball.Velocity.Y > 0 && !ball.IsStopped;
        if (isTurned && MathF.Min(before.Position.Y, ball.Position.Y) < HighestLanding)
        {
            place = Vector3.Lerp(before.Position, ball.Position, 0.5f) with { Y = 0 };
            way = ball.Velocity with { Y = 0 };
            landed = now;
        }
        before = ball;
        bool isShown = now - landed is >= 0 and < SecondsInAir;
        if (isShown)
            Show((float)(now - landed));
        return isShown;
    }

    void Show(float age)
    {
        bool isBare =
            view.Ground is not { Footing: Footing.Grass } || (MathF.Abs(place.X) < halfPitch.X && MathF.Abs(place.Z) < halfPitch.Y);
        float strength = 1 - age / SecondsInAir;
        foreach (var luck in dice)
        {
            var speed = way * (0.05f + 0.12f * luck.W) + new Vector3(Spread * luck.X, Rise * (0.25f + luck.Y), Spread * luck.Z);
            var at = place + speed * age - Vector3.UnitY * ((isBare ? Drift : Gravity) / 2 * age * age);
            bool isCloud = isBare && luck.W < ShareOfPuffs;
            float size = isCloud ? (0.4f + 3 * age) * (0.6f + luck.Y) : 0.1f + 0.12f * luck.Y;
            float cover = (isCloud ? 0.45f * strength : 0.8f) * strength;
            view.Particles.Add(new(at, default, size, new(isBare ? earth : grass, cover), Glows: false, IsSoft: isCloud));
        }
    }
}

using System.Numerics;
using Zorvanta.Game.BallPlay.Flight;
using Zorvanta.Platform.Geometry;
using Zorvanta.Platform.Interface;

namespace Zorvanta.Game.Presentation.Cameras;

/// <summary>
/// The ball rolls between the camera and the man who goes for it: he runs towards the picture, with his face in it. From far away he is
/// seen through a long lens, which opens as he comes near. Once he has the ball, the picture closes in on him.
/// </summary>
sealed class PursuitView
{
    const float Closest = 58;
    const float Farthest = 220;

    // So low that the stand is behind him, and so high that he runs on grass, with his shadow at his feet.
    const float Height = 6.2f;

    // The camera is so much of their distance behind the ball, and so far behind the rope at most.
    const float Share = 0.65f;
    const float BehindRope = 35;
    const float LeastRoom = 24;

    // Degrees a second at which it swings round when the ball is past him, and comes before the face of a man who has it.
    const float Swing = 130;
    const float Stroll = 25;
    const float BesideFace = 20;

    // Nearer than this they are one.
    const float Together = 9;

    const float ManHeight = 19;

    // Seconds that it takes to close in, and what is left out then: his legs.
    const float ClosingIn = 2.2f;
    const float Legs = 7;

    float yaw;
    float held;

    /// <summary>Looks at the man from there.</summary>
    public void Begin(Vector3 man, Vector3 from)
    {
        yaw = Turn.YawOf(from - man);
        held = 0;
    }

    public Composition Compose(Vector3 man, Vector3 facing, Vector3 ball, bool isHeld, float seconds)
    {
        held = isHeld ? held + seconds : 0;
        var apart = (ball - man) with { Y = 0 };
        if (isHeld)
            TurnTo(facing, Stroll * seconds, BesideFace);
        else if (apart.Length() > Together)
            TurnTo(apart, Swing * seconds);
        float room = MathF.Max(Boundary.DistanceFrom(ball, yaw) + BehindRope, LeastRoom);
        float away = MathF.Min(Math.Clamp(apart.Length() * Share, Closest, Farthest), room);
        float height = Height * MathF.Min(away / Closest, 1);
        var eye = ball with { Y = height } + Way * away;
        float legs = Legs * Ease.Cross(Ease.Part(held, 0, ClosingIn));
        return new(eye, man + Vector3.UnitY * legs, ManHeight - legs, ball) { MostGrass = float.MaxValue };
    }

    void TurnTo(Vector3 way, float step, float leave = 0)
    {
        float turn = Turn.Between(Way, way);
        yaw += Math.Clamp(turn - Math.Clamp(turn, -leave, leave), -step, step);
    }

    Vector3 Way => Vector3.Transform(Vector3.UnitZ, Turn.Yaw(yaw));
}

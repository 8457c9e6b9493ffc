using System.Numerics;
using Zorvanta.Game.BallPlay;
using Zorvanta.Platform.Geometry;

namespace Zorvanta.Game.Presentation.Cameras;

/// <summary>
/// How the broadcast camera follows a run-up: at first it shows everything from the bowler at his mark to the striker, and it closes in on
/// the pitch while he comes.
/// </summary>
static class RunUpMove
{
    // Where the two are in the first picture, as shares of its height from the upper edge. The score strip lies below the bowler's feet.
    const float HeadOfStriker = 0.2f;
    const float FeetOfBowler = 0.86f;

    static readonly Vector3 headOfStriker = new(0, 18, Creases.Popping);

    /// <summary>The point on the ground at which the camera looks before the run-up, and its field of view in degrees.</summary>
    public static (Vector3 Target, float Fov) Start(Vector3 eye, Vector3 bowlersMark)
    {
        float top = PitchOf(headOfStriker - eye);
        float fov = (PitchOf(bowlersMark - eye) - top) / (FeetOfBowler - HeadOfStriker);
        // The camera turns halfway to a bowler who comes from the side.
        float yaw = Turn.Between(Vector3.UnitZ, bowlersMark - eye) / 2;
        var look = Vector3.Transform(Vector3.UnitZ, Turn.By(top + (0.5f - HeadOfStriker) * fov, yaw));
        return (eye - look * (eye.Y / look.Y), fov);
    }

    // A positive pitch looks down.
    static float PitchOf(Vector3 way) => float.RadiansToDegrees(MathF.Atan2(-way.Y, (way with { Y = 0 }).Length()));
}

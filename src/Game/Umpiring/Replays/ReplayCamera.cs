using System.Numerics;
using Zorvanta.Platform.Drawing;

namespace Zorvanta.Game.Umpiring.Replays;

/// <summary>The camera of the replays.</summary>
sealed class ReplayCamera(Camera eye)
{
    // What is so much farther away than its subject is out of focus.
    const float Depth = 30;

    // How much of the picture's height the subject takes, between the strips.
    const float Fill = 0.82f;

    // Parts of half the height: how far the subject is beside the middle, so that the ball has the room, and the ball at most.
    const float Aside = 0.25f;
    const float Widest = 1.4f;

    // A ball that is hit high above his head may widen the picture by so much.
    const float MostWider = 1.25f;

    // A ball that is ahead of him, or the wicket that he runs to, is so far from the camera.
    const float BeforeBall = 20;

    public Camera Eye => eye;

    /// <param name="angle">How the subject is filmed.</param>
    /// <param name="middle">Where it is.</param>
    /// <param name="reach">How far it reaches up and down from there.</param>
    /// <param name="side">Where the camera is, as seen from there.</param>
    /// <param name="ball">Where the ball is at the moment that matters: it stays in the picture, too.</param>
    public void Film(in ReplayAngle angle, Vector3 middle, float reach, Quaternion side, Vector3 ball)
    {
        var towardsEye = Vector3.Transform(Vector3.UnitZ, side);
        float away = MathF.Max(angle.Away, Vector3.Dot(towardsEye, ball - middle) + BeforeBall);
        eye.Position = (middle + away * towardsEye) with { Y = angle.Height };
        eye.LookAt(middle);
        var way = Vector3.Transform(ball - eye.Position, Quaternion.Inverse(eye.Rotation)) / away;
        float half = MathF.Max(reach / away, MathF.Min(MathF.Abs(way.Y / way.Z), MostWider * reach / away)) / Fill;
        eye.FieldOfView = 2 * float.RadiansToDegrees(MathF.Atan(half));
        eye.BlurBeyond = away + Depth;
        float aside = MathF.Abs(way.X / way.Z);
        float pan = MathF.Max(MathF.Min(aside, Aside * half), aside - Widest * half);
        eye.LookAt(middle + eye.Right * (away * MathF.CopySign(pan, way.X)));
    }
}

using System.Numerics;
using Zorvanta.Platform.Geometry;

namespace Zorvanta.Game.Presentation.Cameras;

/// <summary>
/// Turns and zooms so that everybody who is shown fits into the picture, softly, and with the ball always in it. All angles are in degrees.
/// </summary>
sealed class GroupLens
{
    const float WidestView = 46;

    // What fits into the picture's height at the ball, at least: a man is no more than a third of it.
    const float LeastHeight = 54;

    // The part of the picture that the group fills, and in which the ball stays whatever else there is to see.
    const float Filled = 0.74f;
    const float BallWithin = 0.8f;

    // How long it takes for most of a turn.
    const float SecondsToTurn = 0.45f;

    // How far it looks to the right and up from a level look ahead, and how much it sees.
    readonly SoftMove look = new(SecondsToTurn);

    Vector3 eye;
    Vector3 ahead;
    float aspect;
    Vector2 least;
    Vector2 most;

    public float FieldOfView { get; private set; }

    public Quaternion Rotation { get; private set; }

    /// <summary>Nobody is shown yet from this place.</summary>
    public void Begin(Vector3 place, Vector3 levelLook, float widthByHeight)
    {
        (eye, ahead, aspect) = (place, levelLook, widthByHeight);
        least = new(float.PositiveInfinity);
        most = new(float.NegativeInfinity);
    }

    public void Show(Vector3 point)
    {
        var spot = Seen(point);
        least = Vector2.Min(least, spot);
        most = Vector2.Max(most, spot);
    }

    /// <param name="cuts">It is there at once.</param>
    public void Aim(Vector3 ball, bool cuts, float seconds)
    {
        var size = most - least;
        float nearest = float.RadiansToDegrees(2 * MathF.Atan(LeastHeight / 2 / Vector3.Distance(eye, ball)));
        float view = MathF.Min(MathF.Max(MathF.Max(size.Y, size.X / aspect) / Filled, nearest), WidestView);
        Vector3 wanted = new((least + most) / 2, view);
        if (cuts)
            look.Begin(wanted);
        else
            look.Towards(wanted, seconds);
        FieldOfView = look.Now.Z;
        var room = new Vector2(aspect, 1) * (FieldOfView / 2 * BallWithin);
        var aim = Vector2.Clamp(look.Now.AsVector2(), Seen(ball) - room, Seen(ball) + room);
        Rotation = Turn.By(-aim.Y, Turn.YawOf(ahead) + aim.X);
    }

    Vector2 Seen(Vector3 point)
    {
        var there = point - eye;
        return new(Turn.Between(ahead, there), float.RadiansToDegrees(MathF.Atan2(there.Y, (there with { Y = 0 }).Length())));
    }
}

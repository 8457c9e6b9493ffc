using System.Numerics;
using Zorvanta.Platform.Geometry;

namespace Zorvanta.Game.Presentation.Cameras;

/// <summary>
/// Turns and zooms smoothly so that everybody who is shown fits into the picture, and the ball never leaves it. All angles are in degrees.
/// </summary>
sealed class GroupLens
{
    const float WidestFov = 46;

    // The picture is at least this high at the ball's distance, so a man takes no more than a third of it.
    const float LeastPictureHeight = 54;

    // The share of the picture that the group fills.
    const float GroupShare = 0.72f;

    // The ball always stays in this share of the picture. In its upper half the share is smaller, because the picture of the runners lies
    // along the upper edge.
    const float BallShare = 0.8f;
    const float BallShareAbove = 0.58f;

    // For the same reason, the middle of the group is below that of the picture, by this share of its height.
    const float GroupBelowMiddle = 0.05f;

    const float SecondsToTurn = 0.45f;

    // How far the camera looks to the right and up from a level look ahead, and its field of view.
    readonly SoftMove look = new(SecondsToTurn);

    Vector3 eye;
    Vector3 ahead;
    float aspect;
    Vector2 lowest;
    Vector2 highest;

    public float FieldOfView { get; private set; }

    public float LookDown { get; private set; }

    public Quaternion Rotation { get; private set; }

    /// <summary>Starts a new group, seen from this place.</summary>
    public void Begin(Vector3 place, Vector3 levelLook, float widthByHeight)
    {
        (eye, ahead, aspect) = (place, levelLook, widthByHeight);
        lowest = new(float.PositiveInfinity);
        highest = new(float.NegativeInfinity);
    }

    public void Show(Vector3 point)
    {
        var spot = AnglesTo(point);
        lowest = Vector2.Min(lowest, spot);
        highest = Vector2.Max(highest, spot);
    }

    /// <param name="isCut">Whether the picture jumps there at once.</param>
    public void Aim(Vector3 ball, bool isCut, float seconds)
    {
        var size = highest - lowest;
        float nearest = float.RadiansToDegrees(2 * MathF.Atan(LeastPictureHeight / 2 / Vector3.Distance(eye, ball)));
        float fov = MathF.Min(MathF.Max(MathF.Max(size.Y, size.X / aspect) / GroupShare, nearest), WidestFov);
        Vector3 wanted = new((lowest + highest) / 2 + Vector2.UnitY * (GroupBelowMiddle * fov), fov);
        if (isCut)
            look.Begin(wanted);
        else
            look.Follow(wanted, seconds);
        FieldOfView = look.Now.Z;
        var room = new Vector2(aspect, 1) * (FieldOfView / 2 * BallShare);
        var roomAbove = room with { Y = FieldOfView / 2 * BallShareAbove };
        var aim = Vector2.Clamp(look.Now.AsVector2(), AnglesTo(ball) - roomAbove, AnglesTo(ball) + room);
        LookDown = -aim.Y;
        Rotation = Turn.By(LookDown, Turn.YawOf(ahead) + aim.X);
    }

    Vector2 AnglesTo(Vector3 point)
    {
        var there = point - eye;
        return new(Turn.Between(ahead, there), float.RadiansToDegrees(MathF.Atan2(there.Y, (there with { Y = 0 }).Length())));
    }
}

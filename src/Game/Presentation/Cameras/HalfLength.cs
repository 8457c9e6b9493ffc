using System.Numerics;

namespace Zorvanta.Game.Presentation.Cameras;

/// <summary>A man from his thighs up, with his hands, wherever he holds them: level, from near before him.</summary>
/// <param name="away">From him to the camera.</param>
/// <param name="high">How high the camera is.</param>
/// <param name="beside">How far to each side of him the picture reaches at least.</param>
/// <param name="haste">About the seconds in which it follows his hands.</param>
/// <param name="highest">No hand is followed farther up.</param>
sealed class HalfLength(float away, float high, float beside, float haste, float highest = float.PositiveInfinity)
{
    // There is room for the score below his thighs.
    const float Thigh = 6;
    const float Helmet = 20.8f;
    const float Aspect = 16 / 9f;

    /// <summary>From its middle to its edge, unless his hands need more.</summary>
    public const float HalfWidth = (Helmet - Thigh) * Aspect / 2;

    // Whoever is larger behind him looks like a child beside him.
    const float Small = 0.62f;

    readonly Glide glide = new();
    bool isOn;

    /// <summary>It is seen from elsewhere, or it is another man.</summary>
    public void Cut() => isOn = false;

    /// <param name="camera">Films it.</param>
    /// <param name="man">Where he stands.</param>
    /// <param name="way">From him to the camera.</param>
    /// <param name="seconds">Since the last picture.</param>
    /// <param name="ends">His hands and what he holds, and how much room each needs.</param>
    public void Film(MatchCamera camera, Vector3 man, Vector3 way, float seconds, params ReadOnlySpan<(Vector3 Place, float Room)> ends)
    {
        var right = Sight.RightOf(way);
        var (least, most, top) = (-beside, beside, Helmet);
        foreach (var (place, room) in ends)
        {
            float across = Vector3.Dot(place - man, right);
            (least, most, top) = (MathF.Min(least, across - room), MathF.Max(most, across + room), MathF.Max(top, place.Y + room));
        }
        float height = MathF.Max(MathF.Min(top, highest) - Thigh, (most - least) / Aspect);
        var wanted = new Framing(default, new((least + most) / 2, 0, 0), height);
        if (!isOn)
            glide.Begin(wanted);
        isOn = true;
        var seen = glide.Towards(wanted, haste, seconds);
        var middle = man + seen.Target.X * right + (Thigh + seen.Height / 2) * Vector3.UnitY;
        camera.LookAt(man + away * way + high * Vector3.UnitY, middle, 2 * float.RadiansToDegrees(MathF.Atan(seen.Height / 2 / away)));
    }

    /// <summary>How far beside him something is seen, and how large. Behind the camera it is negative.</summary>
    public (float Across, float Size) Seen(Vector3 off, Vector3 way)
    {
        float size = away / (away - Vector3.Dot(off, way));
        return (MathF.Abs(Vector3.Dot(off, Sight.RightOf(way)) * size), size);
    }

    /// <summary>Somebody is seen small behind him, between him and the edge of the picture.</summary>
    /// <param name="off">From him to the other.</param>
    /// <param name="way">From him to the camera.</param>
    /// <param name="shoulders">How much room each of them needs towards the other,</param>
    /// <param name="reach">and the other towards the edge.</param>
    /// <param name="edge">How far beside him that is.</param>
    public bool HasRoomFor(Vector3 off, Vector3 way, float shoulders, float reach, float edge)
    {
        var (across, size) = Seen(off, way);
        return size is > 0 and < Small && across > shoulders * (1 + size) && across < edge - reach * size;
    }
}

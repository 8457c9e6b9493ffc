using System.Numerics;
using Zorvanta.Game.BallPlay.Flight;
using Zorvanta.Platform.Drawing;
using Zorvanta.Platform.Geometry;

namespace Zorvanta.Game.Umpiring.Reviews;

/// <summary>A camera that moves slowly round something, as near as it can without cutting anything off.</summary>
sealed class FramingCamera
{
    const float HeightShare = 0.92f;
    const float WidthShare = 0.86f;
    const float Aspect = 16 / 9f;

    // Things that are nearer to the camera look larger. This is the least share of the subject's distance that counts for any of them.
    const float LeastDistanceShare = 0.4f;

    // How large things look depends on where the camera stands, and that depends on how large they look. So both are worked out several
    // times.
    const int Passes = 4;

    const float HalfManHeight = 11;

    // The camera stands at most this far outside the boundary. Behind the advertising boards, it would see their backs.
    const float BoundaryMargin = -20;

    readonly CameraArc arc;
    readonly float size;
    readonly IReadOnlyList<Spot> spots;

    // Half the height of the picture at a distance of 1.
    readonly float slope;

    readonly Vector3 middle;
    readonly float away;

    /// <param name="size">The share of the largest possible size at which the subject is shown.</param>
    /// <param name="spots">What must be in the picture. The first is in its middle.</param>
    public FramingCamera(CameraArc arc, float size, IReadOnlyList<Spot> spots)
    {
        (this.arc, this.size, this.spots) = (arc, size, spots);
        slope = ViewAngle.HeightAt(1, arc.Lens) / 2;
        middle = spots[0].Place with { Y = 0 };
        away = HalfManHeight / slope;
        for (int pass = 0; pass < Passes; pass++)
        {
            var (target, half) = Frame(WayAt(0.5f));
            middle = target with { Y = 0 };
            away = half / slope;
        }
    }

    public void Film(Camera eye, float part)
    {
        var way = WayAt(Math.Clamp(part, 0, 1));
        var (target, half) = Frame(way);
        var foot = target with { Y = 0 };
        var place = Boundary.Within(foot + half / slope * way, BoundaryMargin);
        eye.FieldOfView = ViewAngle.Over(2 * half, Vector3.Distance(place, foot));
        eye.Position = place with { Y = arc.Height };
        eye.LookAt(target);
    }

    // The point in the middle of the picture, and half the height that is seen there.
    (Vector3 Target, float Half) Frame(Vector3 way)
    {
        var right = Vector3.Cross(way, Vector3.UnitY);
        var (low, high) = (new Vector2(float.MaxValue), new Vector2(float.MinValue));
        foreach (var (place, room) in spots)
        {
            var off = place - middle;
            float larger = 1 / (1 - MathF.Min(Vector3.Dot(off, way) / away, 1 - LeastDistanceShare));
            var seen = new Vector2(Vector3.Dot(off, right) * larger, arc.Height + (off.Y - arc.Height) * larger);
            low = Vector2.Min(low, seen - new Vector2(room * larger));
            high = Vector2.Max(high, seen + new Vector2(room * larger));
        }
        var (extent, centre) = (high - low, (low + high) / 2);
        float full = MathF.Max(extent.Y / HeightShare, extent.X / (WidthShare * Aspect)) / 2;
        float half = full / size;
        float height = MathF.Min(centre.Y, low.Y + HeightShare * full) + half - full;
        return (middle + right * centre.X + Vector3.UnitY * height, half);
    }

    Vector3 WayAt(float part) => Turn.Ahead(float.Lerp(arc.FirstSide, arc.LastSide, part));
}

/// <summary>The way of a camera round something.</summary>
/// <param name="FirstSide">The field angle, seen from there, at which the camera stands at first.</param>
/// <param name="LastSide">The one at which it stands in the end.</param>
/// <param name="Lens">The field of view in degrees. The larger it is, the nearer the camera stands.</param>
readonly record struct CameraArc(float FirstSide, float LastSide, float Height, float Lens);

/// <summary>Something that must be in a picture, with the room around it.</summary>
readonly record struct Spot(Vector3 Place, float Room);

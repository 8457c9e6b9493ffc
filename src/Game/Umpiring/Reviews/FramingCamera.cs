using System.Numerics;
using Zorvanta.Game.BallPlay.Flight;
using Zorvanta.Platform.Drawing;
using Zorvanta.Platform.Geometry;

namespace Zorvanta.Game.Umpiring.Reviews;

/// <summary>Goes slowly round something, and so near that it fills the picture and nothing of it is cut off.</summary>
sealed class FramingCamera
{
    // How much of the picture's height and width the subject takes at most.
    const float Fill = 0.92f;
    const float FillWide = 0.86f;
    const float Shape = 16 / 9f;

    // What comes nearer to the camera looks larger; but nothing comes nearer than this part of the way.
    const float Nearest = 0.4f;

    // How large things look depends on where the camera stands, and that on how large they look.
    const int Passes = 4;

    // Half of the height that a standing man takes.
    const float HalfMan = 11;

    // It may stand so far beyond the rope: behind the boards it would see only their backs.
    const float BeforeBoards = -20;

    readonly CameraArc arc;
    readonly float size;
    readonly IReadOnlyList<Spot> spots;
    readonly float slope;
    readonly Vector3 middle;
    readonly float away;

    /// <param name="size">How large the subject is, against one that fills the picture.</param>
    /// <param name="spots">What has to be in the picture, the middle first.</param>
    public FramingCamera(CameraArc arc, float size, IReadOnlyList<Spot> spots)
    {
        (this.arc, this.size, this.spots) = (arc, size, spots);
        slope = ViewAngle.HeightAt(1, arc.Lens) / 2;
        middle = spots[0].Place with { Y = 0 };
        away = HalfMan / slope;
        for (int pass = 0; pass < Passes; pass++)
        {
            var (target, half) = Frame(WayAt(0.5f));
            middle = target with { Y = 0 };
            away = half / slope;
        }
    }

    /// <param name="part">How much of its way is over.</param>
    public void Film(Camera eye, float part)
    {
        var way = WayAt(Math.Clamp(part, 0, 1));
        var (target, half) = Frame(way);
        var foot = target with { Y = 0 };
        var place = Boundary.Within(foot + half / slope * way, BeforeBoards);
        eye.FieldOfView = ViewAngle.Over(2 * half, Vector3.Distance(place, foot));
        eye.Position = place with { Y = arc.Height };
        eye.LookAt(target);
    }

    // Where the picture's middle is, and half of how much is seen there from bottom to top.
    (Vector3 Target, float Half) Frame(Vector3 way)
    {
        var right = Vector3.Cross(way, Vector3.UnitY);
        var (low, high) = (new Vector2(float.MaxValue), new Vector2(float.MinValue));
        foreach (var (place, room) in spots)
        {
            var off = place - middle;
            float larger = 1 / (1 - MathF.Min(Vector3.Dot(off, way) / away, 1 - Nearest));
            var seen = new Vector2(Vector3.Dot(off, right) * larger, arc.Height + (off.Y - arc.Height) * larger);
            low = Vector2.Min(low, seen - new Vector2(room * larger));
            high = Vector2.Max(high, seen + new Vector2(room * larger));
        }
        var (extent, centre) = (high - low, (low + high) / 2);
        float full = MathF.Max(extent.Y / Fill, extent.X / (FillWide * Shape)) / 2;
        float half = full / size;
        float height = MathF.Min(centre.Y, low.Y + Fill * full) + half - full;
        return (middle + right * centre.X + Vector3.UnitY * height, half);
    }

    Vector3 WayAt(float part) => Turn.Ahead(float.Lerp(arc.FirstSide, arc.LastSide, part));
}

/// <summary>A camera's way round something.</summary>
/// <param name="FirstSide">Where it begins, in degrees as seen from there.</param>
/// <param name="LastSide">Where it ends.</param>
/// <param name="Height">How high it is.</param>
/// <param name="Lens">How much it sees from bottom to top, in degrees: the more, the nearer it is.</param>
readonly record struct CameraArc(float FirstSide, float LastSide, float Height, float Lens);

/// <summary>Something that has to be in a picture, with the room around it.</summary>
readonly record struct Spot(Vector3 Place, float Room);

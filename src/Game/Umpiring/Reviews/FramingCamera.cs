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

    // Beyond the advertising boards, the camera would see their backs.
    const float MostBeyondRope = 20;

    readonly CameraArc arc;
    readonly float share;
    readonly IReadOnlyList<Spot> spots;

    // Half the height of the picture at a distance of 1.
    readonly float halfHeightAtOne;

    // The point on the ground in the middle of the spots, and the camera's distance from it.
    readonly Vector3 middle;
    readonly float distance;

    /// <param name="share">How large the subject is shown, as a share of the size at which it would fill the picture.</param>
    /// <param name="spots">What must be in the picture. The first is in its middle.</param>
    public FramingCamera(CameraArc arc, float share, IReadOnlyList<Spot> spots)
    {
        (this.arc, this.share, this.spots) = (arc, share, spots);
        halfHeightAtOne = ViewAngle.HeightAt(1, arc.Lens) / 2;
        middle = spots[0].Place with { Y = 0 };
        distance = HalfManHeight / halfHeightAtOne;
        for (int pass = 0; pass < Passes; pass++)
        {
            var (target, halfHeight) = Frame(DirectionAt(0.5f));
            middle = target with { Y = 0 };
            distance = halfHeight / halfHeightAtOne;
        }
    }

    public void Film(Camera eye, float part)
    {
        var toCamera = DirectionAt(Math.Clamp(part, 0, 1));
        var (target, halfHeight) = Frame(toCamera);
        var foot = target with { Y = 0 };
        var place = Boundary.Within(foot + halfHeight / halfHeightAtOne * toCamera, margin: -MostBeyondRope);
        eye.FieldOfView = ViewAngle.Over(2 * halfHeight, Vector3.Distance(place, foot));
        eye.Position = place with { Y = arc.Height };
        eye.LookAt(target);
    }

    // For a camera in this direction: the point in the middle of its picture, and half the height that is seen there.
    (Vector3 Target, float Half) Frame(Vector3 toCamera)
    {
        var right = Vector3.Cross(toCamera, Vector3.UnitY);
        var (low, high) = (new Vector2(float.MaxValue), new Vector2(float.MinValue));
        foreach (var (place, room) in spots)
        {
            var fromMiddle = place - middle;
            float magnified = 1 / (1 - MathF.Min(Vector3.Dot(fromMiddle, toCamera) / distance, 1 - LeastDistanceShare));
            var spot = new Vector2(Vector3.Dot(fromMiddle, right) * magnified, arc.Height + (fromMiddle.Y - arc.Height) * magnified);
            low = Vector2.Min(low, spot - new Vector2(room * magnified));
            high = Vector2.Max(high, spot + new Vector2(room * magnified));
        }
        var (extent, centre) = (high - low, (low + high) / 2);
        float leastHalfHeight = MathF.Max(extent.Y / HeightShare, extent.X / (WidthShare * Aspect)) / 2;
        float halfHeight = leastHalfHeight / share;
        float height = MathF.Min(centre.Y, low.Y + HeightShare * leastHalfHeight) + halfHeight - leastHalfHeight;
        return (middle + right * centre.X + Vector3.UnitY * height, halfHeight);
    }

    Vector3 DirectionAt(float part) => Turn.Ahead(float.Lerp(arc.FirstSide, arc.LastSide, part));
}

/// <summary>The way of a camera round something.</summary>
/// <param name="FirstSide">The field angle, seen from there, at which the camera stands at first.</param>
/// <param name="LastSide">The one at which it stands in the end.</param>
/// <param name="Lens">The field of view in degrees. The larger it is, the nearer the camera stands.</param>
readonly record struct CameraArc(float FirstSide, float LastSide, float Height, float Lens);

/// <summary>Something that must be in a picture, with the room around it.</summary>
readonly record struct Spot(Vector3 Place, float Room);

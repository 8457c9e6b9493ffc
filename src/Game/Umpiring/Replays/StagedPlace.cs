using System.Numerics;
using Zorvanta.Platform.Drawing;
using Zorvanta.Platform.Geometry;

namespace Zorvanta.Game.Umpiring.Replays;

/// <summary>Where somebody is put into a picture.</summary>
/// <param name="Yaw">Where his chest points, in degrees.</param>
/// <param name="Watched">What he looks at.</param>
readonly record struct StagedPlace(Vector3 Place, float Yaw, Vector3 Watched)
{
    // So far behind the other, farther where his legs are seen; so far beside the picture's middle, and turned so many degrees towards him.
    const float Near = 12;
    const float Far = 18;
    const float Aside = 0.29f;
    const float Turned = 35;

    /// <summary>Behind the man whom the picture shows.</summary>
    /// <param name="head">Where that one's head is.</param>
    /// <param name="side">1 for the picture's right side, -1 for its left one.</param>
    public static StagedPlace Behind(Vector3 head, Camera eye, float side, bool isClose)
    {
        var way = Vector3.Normalize(eye.Forward with { Y = 0 });
        float away = Vector3.Dot(head - eye.Position, way) + (isClose ? Near : Far);
        float width = 2 * 16 / 9f * away * MathF.Tan(float.DegreesToRadians(eye.FieldOfView / 2));
        var place = eye.Position + away * way + side * Aside * width * eye.Right;
        return new(place with { Y = 0 }, Turn.YawOf(-way) + side * Turned, head);
    }
}

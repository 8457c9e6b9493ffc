using System.Numerics;
using Zorvanta.Platform.Geometry;

namespace Zorvanta.Game.Presentation.Cameras;

/// <summary>How people look to a camera, told by the level way from them to it.</summary>
static class Sight
{
    /// <summary>Where the right of its picture is.</summary>
    public static Vector3 RightOf(Vector3 toCamera) => Vector3.Cross(Vector3.UnitY, -toCamera);

    /// <summary>From 0, one sees his face, to 1, his back.</summary>
    /// <param name="facing">Where he looks.</param>
    /// <param name="toCamera">The way to it.</param>
    /// <param name="turned">Degrees from his look at which the face begins to turn away.</param>
    /// <param name="toBack">Degrees from there until one sees his back.</param>
    public static float TurnedAway(Vector3 facing, Vector3 toCamera, float turned, float toBack) =>
        Math.Clamp((MathF.Abs(Turn.Between(facing, toCamera)) - turned) / toBack, 0, 1);

    /// <summary>From 0, a wicket shows its three stumps, to 1, one sees them in one line, like a post.</summary>
    /// <param name="toCamera">The level way from the wicket to it.</param>
    /// <param name="thin">Degrees from the line of the crease at which they begin to merge.</param>
    public static float MergedStumps(Vector3 toCamera, float thin) =>
        MathF.Max(1 - MathF.Abs(toCamera.Z) / MathF.Sin(float.DegreesToRadians(thin)), 0);
}

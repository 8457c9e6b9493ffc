using System.Numerics;
using Zorvanta.Platform.Geometry;

namespace Zorvanta.Game.Art.Costumes;

/// <summary>The makers of bats and gear, who exist only in this game.</summary>
static class Makers
{
    /// <summary>A surface with the sign of the maker of most gear, a ball that is cut by its seam.</summary>
    /// <param name="at">The place as seen from the middle of the sign.</param>
    public static Vector3 Mark(Vector3 under, Vector2 at, float size, Vector3 colour)
    {
        at /= size;
        if (at.LengthSquared() > 2)
            return under;
        float seam = 0.16f - MathF.Abs(at.X * 0.85f - at.Y * 0.5f);
        return Vector3.Lerp(under, colour, SoftStep.Between(0.08f, -0.08f, MathF.Max(at.Length() - 0.85f, seam)));
    }
}

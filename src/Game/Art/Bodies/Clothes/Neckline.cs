using System.Numerics;
using Zorvanta.Game.Art.Bodies.Sculpting;

namespace Zorvanta.Game.Art.Bodies.Clothes;

/// <summary>The opening for the neck that all tops share: an upright oval.</summary>
static class Neckline
{
    // Where between back and front its middle is, and how far it reaches from there to each side.
    const float Middle = -0.016f;
    const float HalfWidth = 0.0705f;

    const float Front = 0.0950f;
    const float Back = 0.0630f;

    /// <summary>How far outside the oval a point lies, as seen from above. Inside it is below 0.</summary>
    public static float Outside(Vector3 p) =>
        (new Vector2(p.X / HalfWidth, (p.Z - Middle) / (p.Z > Middle ? Front : Back)).Length() - 1) * HalfWidth;

    /// <summary>The distance to a top with an opening for the neck, given the one to closed cloth.</summary>
    public static float WithOpening(float cloth, Vector3 p) =>
        p.Y < 1.43f ? cloth : Solid.Carve(cloth, MathF.Max(Outside(p) + 0.008f, 1.452f - p.Y), 0.001f);

    /// <summary>The point of a top at some distance outside the oval, at an angle from the throat.</summary>
    public static Vector3 On(Func<Vector3, float> cloth, float angle, float outside)
    {
        var (sin, cos) = MathF.SinCos(angle);
        var p = new Vector3(sin * (HalfWidth + outside), 1.58f, Middle + cos * ((cos > 0 ? Front : Back) + outside));
        while (p.Y > 1.40f && cloth(p) > 0)
            p.Y -= 0.001f;
        return p;
    }
}

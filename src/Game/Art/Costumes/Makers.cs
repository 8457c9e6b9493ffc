using System.Numerics;
using Zorvanta.Game.Art.Bodies.Sculpting;

namespace Zorvanta.Game.Art.Costumes;

/// <summary>The makers of bats and gear, who only exist in this game.</summary>
static class Makers
{
    /// <summary>A leaping wedge: the sign of the maker of most gear.</summary>
    public static Vector3 Mark(Vector3 under, Vector2 at, float size, Vector3 colour)
    {
        at /= size;
        if (at.LengthSquared() > 2)
            return under;
        var wing = MathF.Max(MathF.Abs(at.Y - at.X * 0.35f) - 0.34f * (1 - at.X) * 0.6f, MathF.Abs(at.X) - 0.9f);
        return Vector3.Lerp(under, colour, Ramp.Ease(0.08f, -0.08f, wing));
    }
}

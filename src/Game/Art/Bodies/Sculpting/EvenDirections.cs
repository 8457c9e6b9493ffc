using System.Numerics;

namespace Zorvanta.Game.Art.Bodies.Sculpting;

/// <summary>Directions that are spread evenly over a sphere, like the seeds of a sunflower.</summary>
static class EvenDirections
{
    static readonly float goldenAngle = MathF.PI * (3 - MathF.Sqrt(5));

    /// <param name="number">From 0 for the one that points up nearly straight.</param>
    public static Vector3 Of(int number, int count)
    {
        float up = 1 - (2 * number + 1f) / count;
        var (sin, cos) = MathF.SinCos(number * goldenAngle);
        return new Vector3(sin, 0, cos) * MathF.Sqrt(1 - up * up) + new Vector3(0, up, 0);
    }
}

using System.Numerics;

namespace Zorvanta.Platform.Drawing;

/// <summary>The open oval in the middle of a ground. What is built around it begins at its edge.</summary>
/// <param name="HalfWidth">From the origin to the edge along x.</param>
/// <param name="HalfLength">From the origin to the edge along z.</param>
public readonly record struct Arena(float HalfWidth, float HalfLength)
{
    public Arena Scaled(float times) => new(HalfWidth * times, HalfLength * times);

    /// <summary>How far ahead somebody who looks this level way enters the oval and leaves it. What lies behind him is negative.</summary>
    public (float In, float Out) Crossing(Vector3 from, Vector3 ahead)
    {
        Vector2 place = new(from.X / HalfWidth, from.Z / HalfLength);
        Vector2 direction = new(ahead.X / HalfWidth, ahead.Z / HalfLength);
        float square = direction.LengthSquared();
        float middle = -Vector2.Dot(place, direction) / square;
        float half = MathF.Sqrt(MathF.Max(middle * middle - (place.LengthSquared() - 1) / square, 0));
        return (middle - half, middle + half);
    }
}

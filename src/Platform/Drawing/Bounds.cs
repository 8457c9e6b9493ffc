/*
 * An axis-aligned box, which And widens into a new one.
 */
using System.Numerics;

namespace Zorvanta.Platform.Drawing;

public readonly record struct Bounds(Vector3 Low, Vector3 High)
{
    public Vector3 Centre => (Low + High) / 2;

    public Vector3 Reach => (High - Low) / 2;

    /// <summary>
    /// Clamping moves only places outside, so the faces count as within.
    /// </summary>
    public bool Holds(Vector3 place) => Vector3.Clamp(place, Low, High) == place;

    public Bounds And(Vector3 place) => new(Vector3.Min(Low, place), Vector3.Max(High, place));
}

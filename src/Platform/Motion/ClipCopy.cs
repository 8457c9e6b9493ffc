using System.Numerics;

namespace Zorvanta.Platform.Motion;

/// <summary>How a motion is taken over from another: where to, how fast, and whether in the mirror.</summary>
readonly record struct ClipCopy(GroundPlace Place, float Speed, bool Mirrored)
{
    /// <summary>Where a way leads that belongs to the copied motion.</summary>
    public Vector2 Way(Vector2 way)
    {
        var (x, z) = new GroundPlace(0, 0, Place.Yaw).Carry(Mirrored ? -way.X : way.X, way.Y);
        return new Vector2(x, z);
    }
}

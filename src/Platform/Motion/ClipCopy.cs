using System.Numerics;

namespace Zorvanta.Platform.Motion;

/// <summary>How a motion is copied from another: to which place, how fast, and whether mirrored.</summary>
readonly record struct ClipCopy(GroundPlace Place, float Speed, bool Mirrored)
{
    public Vector2 Way(Vector2 way)
    {
        var (x, z) = new GroundPlace(0, 0, Place.Yaw).Carry(Mirrored ? -way.X : way.X, way.Y);
        return new Vector2(x, z);
    }
}

using System.Numerics;

namespace Zorvanta.Platform.Motion;

/// <summary>How a motion is copied from another: to which place, how fast, and whether mirrored.</summary>
readonly record struct ClipCopy(GroundPlace Place, float Speed, bool Mirrored)
{
    /// <summary>How far a loop travels when it is copied.</summary>
    public Vector2 Carry(Vector2 travel)
    {
        var (x, z) = new GroundPlace(0, 0, Place.Yaw).Carry(Mirrored ? -travel.X : travel.X, travel.Y);
        return new Vector2(x, z);
    }
}

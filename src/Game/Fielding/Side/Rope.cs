using System.Numerics;
using Zorvanta.Game.BallPlay;
using Zorvanta.Platform.Motion;

namespace Zorvanta.Game.Fielding;

/// <summary>The boundary, as a fielder minds it.</summary>
static class Rope
{
    const float Margin = 5;

    public static bool IsNear(Vector3 place, float within = 0) => Outwards(place, within) > 1;

    /// <summary>The nearest place on the way to the middle where he may stand.</summary>
    public static Vector3 Inside(Vector3 place) => place / MathF.Max(Outwards(place, Margin), 1);

    /// <summary>A motion that carries him along doesn't carry him over it.</summary>
    public static bool HasRoom(Vector3 place, Vector3 forward, Clip motion) => !IsNear(place + forward * motion.BodyAt(motion.Length).Z);

    // 1 so far inside the rope, 0 in the middle.
    static float Outwards(Vector3 place, float inside) =>
        new Vector2(place.X / (Boundary.HalfWidth - inside), place.Z / (Boundary.HalfLength - inside)).Length();
}

using System.Numerics;
using Zorvanta.Game.BallPlay.Flight;
using Zorvanta.Platform.Geometry;

namespace Zorvanta.Game.Presentation.Cameras;

/// <summary>
/// A man at work, low from before him and a little aside: one sees what he does, and his face. The camera goes along with him, and swings
/// round only when he would turn away from it.
/// </summary>
sealed class ActionView
{
    const float Away = 54;
    const float Height = 5.5f;
    const float ManHeight = 19;

    // Degrees beside his face at which the camera stands: at first, and as he turns.
    const float Least = 15;
    const float Most = 60;
    const float Best = 32;

    // Degrees a second.
    const float Swing = 60;

    // The boards stand so far behind the rope.
    const float BehindRope = 33;
    const float Closest = 30;

    float yaw;

    /// <param name="towards">On which side of his face the camera goes.</param>
    public void Begin(Vector3 facing, Vector3 towards)
    {
        float aside = Turn.Between(facing, towards);
        yaw = Turn.YawOf(facing) + MathF.CopySign(Math.Clamp(MathF.Abs(aside), Best, Most), aside);
    }

    /// <param name="height">How high he is, with what he holds up.</param>
    public Composition Compose(Vector3 man, Vector3 facing, Vector3 other, float seconds, float height = ManHeight)
    {
        float aside = Turn.Between(facing, Way);
        float wanted = MathF.CopySign(Math.Clamp(MathF.Abs(aside), Least, Most), aside);
        yaw += Math.Clamp(wanted - aside, -Swing * seconds, Swing * seconds);
        float room = MathF.Max(Boundary.DistanceFrom(man, yaw) + BehindRope, Closest);
        return new(man + Way * MathF.Min(Away, room) + Vector3.UnitY * Height, man, height, other);
    }

    /// <summary>Who faces there shows the camera his back.</summary>
    public bool IsBehind(Vector3 facing) => MathF.Abs(Turn.Between(facing, Way)) > 100;

    Vector3 Way => Vector3.Transform(Vector3.UnitZ, Turn.Yaw(yaw));
}

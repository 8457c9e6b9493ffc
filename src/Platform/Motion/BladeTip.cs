using System.Numerics;

namespace Zorvanta.Platform.Motion;

/// <summary>Keeps the end of a carried bat out of the grass, by turning the bat in the hand.</summary>
static class BladeTip
{
    /// <summary>From the top of the handle to the end of the blade.</summary>
    public const float Length = 8.5f;

    const float HalfWidth = 0.55f;
    const float HalfThickness = 0.35f;

    /// <param name="below">How much of the bat is below the hand.</param>
    public static Quaternion OverGround(Vector3 hand, float below, Quaternion turn)
    {
        var blade = Vector3.Transform(-Vector3.UnitY, turn);
        var corner = HalfWidth * Height(Vector3.UnitX) + HalfThickness * Height(Vector3.UnitZ);
        var steepest = Math.Clamp((corner - hand.Y) / below, -1, 0.9f);
        if (blade.Y >= steepest)
            return turn;
        var away = Angles.Across(blade, Vector3.UnitY) * MathF.Sqrt(1 - steepest * steepest);
        return Angles.Swing(blade, away with { Y = steepest }) * turn;

        float Height(Vector3 side) => MathF.Abs(Vector3.Transform(side, turn).Y);
    }
}

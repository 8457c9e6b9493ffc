using Zorvanta.Platform.Geometry;

namespace Zorvanta.Platform.Interface;

/// <summary>Movement as numbers: the time since the start goes in, and a part from 0 to 1 comes out.</summary>
public static class Ease
{
    public static float Part(float age, float delay, float duration) => Math.Clamp((age - delay) / duration, 0, 1);

    /// <summary>Fast start, soft landing: for everything that arrives.</summary>
    public static float Settle(float part) => 1 - MathF.Pow(1 - part, 4);

    /// <summary>Slow start, fast end: for everything that leaves.</summary>
    public static float Rush(float part) => part * part * part;

    /// <summary>Soft at both ends: for what crosses the whole window.</summary>
    public static float Cross(float part) => SoftStep.Of(part);

    /// <summary>How the n-th thing of a group slides in: how far away it still is, in canvas units, and how visible.</summary>
    public static (float Away, float Seen) Enter(float age, int order = 0, float distance = 64)
    {
        float part = Part(age, order * TransitionTimes.Stagger, TransitionTimes.Enter);
        return ((1 - Settle(part)) * distance, MathF.Min(1, part * 4));
    }
}

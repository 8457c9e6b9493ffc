/*
 * Measures a body by the vertices of its last level and remembers the result in a table that
 * doesn't keep the body alive.
 */
using System.Runtime.CompilerServices;
using Zorvanta.Platform.Drawing;

namespace Zorvanta.Desktop.Drawing;

/// <summary>How thick a thing at rest is, and from which height to which it reaches.</summary>
sealed class ThingShape
{
    const float Flattest = 0.3f;

    static readonly ConditionalWeakTable<BodyModel, ThingShape> known = [];

    public readonly float Low;
    public readonly float High;
    public readonly float Width;

    ThingShape(BodyModel body)
    {
        // The fields start at 0, so the range takes in the origin: vertices between heights 2 and
        // 3 give Low 0 and High 3. Width is measured from the axis, not across.
        foreach (var vertex in body.Levels[^1].Vertices)
        {
            Low = MathF.Min(Low, vertex.Position.Y);
            High = MathF.Max(High, vertex.Position.Y);
            Width = MathF.Max(Width, MathF.Max(MathF.Abs(vertex.Position.X), MathF.Abs(vertex.Position.Z)));
        }
    }

    public bool IsFlat => High - Low <= Flattest;

    public static ThingShape Of(BodyModel body) => known.GetValue(body, static body => new ThingShape(body));
}

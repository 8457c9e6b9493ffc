using System.Numerics;
using SkiaSharp;

namespace Zorvanta.Game.Match.Screens.FieldSetting;

/// <summary>Finds room for the fielders' tags, so that all can be read even if fielders stand close together.</summary>
sealed class TagLayout
{
    const float Gap = 2;

    // Where a tag can stand beside its pin, the best place first. Positive x is the preferred side.
    static readonly Vector2[] sides =
    [
        new(1, 0),
        new(-1, 0),
        new(0, -1),
        new(1, -0.6f),
        new(-1, -0.6f),
        new(1, 0.6f),
        new(-1, 0.6f),
        new(0, 1.6f),
    ];

    readonly List<SKRect> taken = [];
    SKRect room;

    /// <summary>Begins a frame, in which tags may use this part of the canvas.</summary>
    public void Begin(SKRect free)
    {
        room = free;
        taken.Clear();
    }

    /// <summary>Keeps tags away from something that should be seen.</summary>
    public void Keep(SKRect box) => taken.Add(box);

    /// <summary>The offset of a tag from the upper left corner of its pin.</summary>
    public Vector2 Beside(SKRect pin, float width, float height, bool prefersLeft)
    {
        var (best, least) = (default(SKRect), float.MaxValue);
        foreach (var side in sides)
        {
            float x = pin.MidX + (prefersLeft ? -side.X : side.X) * ((pin.Width + width) / 2 + Gap);
            float y = pin.MidY + side.Y * ((pin.Height + height) / 2 + Gap);
            var box = SKRect.Create(x - width / 2, y - height / 2, width, height);
            float hidden = MathF.Round(width * height - Shared(box, room));
            foreach (var other in taken)
                hidden += Shared(box, other);
            if (hidden < least)
            {
                best = box;
                least = hidden;
            }
        }
        taken.Add(best);
        return new(best.Left - pin.Left, best.Top - pin.Top);
    }

    static float Shared(SKRect one, SKRect other)
    {
        var both = SKRect.Intersect(one, other);
        return both.Width * both.Height;
    }
}

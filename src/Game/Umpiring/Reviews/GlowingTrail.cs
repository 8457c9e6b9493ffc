using System.Numerics;
using SkiaSharp;
using Zorvanta.Platform.Drawing;
using Zorvanta.Platform.Interface.Painting;

namespace Zorvanta.Game.Umpiring.Reviews;

/// <summary>A part of a ball's way as a line of light. It can fade in at its beginning, where it would otherwise end suddenly.</summary>
sealed class GlowingTrail
{
    // A ribbon is transparent towards its edges, so two lie on top of each other, with a light one over them and a wide glow around them.
    static readonly (float Width, float Lighter, byte Strength)[] coats = [(2.8f, 0, 70), (1, 0, 255), (1, 0, 255), (0.5f, 0.85f, 255)];

    readonly List<Vector3> soft = new(Trail.MostPoints);
    readonly List<Vector3> full = new(Trail.MostPoints);
    readonly Trail[] ribbons;

    public GlowingTrail(SKColor color)
    {
        ribbons = [.. coats.Select(coat => Ribbon(coat, soft, fades: true)), .. coats.Select(coat => Ribbon(coat, full, fades: false))];

        Trail Ribbon((float Width, float Lighter, byte Strength) coat, List<Vector3> points, bool fades)
        {
            var tone = color.Lighter(coat.Lighter);
            return new()
            {
                Points = points,
                Color = new(tone.Red, tone.Green, tone.Blue, coat.Strength),
                Width = coat.Width,
                Fades = fades,
            };
        }
    }

    public void Put(View view)
    {
        Remove(view);
        view.Trails.AddRange(ribbons);
    }

    public void Remove(View view)
    {
        view.Trails.RemoveAll(ribbons.Contains);
        soft.Clear();
        full.Clear();
    }

    /// <param name="fullFrom">The first point that is seen at full strength.</param>
    public void Draw(List<Vector3> way, int first, int fullFrom, float width = 1)
    {
        for (int i = 0; i < ribbons.Length; i++)
            ribbons[i].Width = width * coats[i % coats.Length].Width;
        soft.Clear();
        full.Clear();
        soft.AddRange(way[first..Math.Min(fullFrom + 1, way.Count)]);
        full.AddRange(way[fullFrom..]);
    }
}

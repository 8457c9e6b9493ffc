using System.Numerics;
using Zorvanta.Platform.Drawing;

namespace Zorvanta.Game.BallPlay.Deliveries;

/// <summary>Light that stands on the marker: to a low camera, a ring on the ground is a mere line.</summary>
sealed class PitchLight
{
    const int Corners = 32;

    // The ring itself, and a softer and wider one that glows above it.
    const float RingWidth = 0.6f;
    const float GlowWidth = 3.4f;
    const float GlowRadius = 0.88f;
    const byte GlowStrength = 90;

    readonly Trail ring = Hoop(RingWidth);
    readonly Trail glow = Hoop(GlowWidth);

    public PitchLight(View view) => view.Trails.AddRange(glow, ring);

    public void Hide() => ring.Visible = glow.Visible = false;

    public void Show(Vector3 place, float radius, Rgba color)
    {
        ring.Visible = glow.Visible = true;
        ring.Color = color;
        glow.Color = color with { A = GlowStrength };
        Stand(ring.Points, place with { Y = RingWidth / 2 }, radius);
        Stand(glow.Points, place with { Y = RingWidth }, GlowRadius * radius);
    }

    static Trail Hoop(float width) =>
        new()
        {
            Fades = false,
            Visible = false,
            Width = width,
        };

    static void Stand(List<Vector3> hoop, Vector3 middle, float radius)
    {
        hoop.Clear();
        for (int i = 0; i <= Corners; i++)
        {
            var (x, z) = MathF.SinCos(i * MathF.Tau / Corners);
            hoop.Add(middle + new Vector3(x, 0, z) * radius);
        }
    }
}

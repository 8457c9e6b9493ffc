using System.Numerics;
using Zorvanta.Platform.Drawing;

namespace Zorvanta.Game.BallPlay.Deliveries;

/// <summary>Light that stands on the marker, fainter towards its top: to a low camera, a ring on the ground is a mere line.</summary>
sealed class PitchLight
{
    const int Hoops = 6;
    const int Corners = 32;
    const float Width = 0.6f;
    const float Between = 0.4f;
    const float Narrowing = 0.09f;

    // The lowest is the ring itself.
    const float Strongest = 1;
    const float Glow = 0.3f;

    readonly Trail[] hoops =
    [
        .. Enumerable
            .Range(0, Hoops)
            .Select(_ => new Trail
            {
                Fades = false,
                Visible = false,
                Width = Width,
            }),
    ];

    public PitchLight(View view) => view.Trails.AddRange(hoops);

    public void Hide()
    {
        foreach (var hoop in hoops)
            hoop.Visible = false;
    }

    public void Show(Vector3 place, float radius, Rgba color)
    {
        for (int i = 0; i < Hoops; i++)
        {
            float strength = i == 0 ? Strongest : Glow * (1 - i / (float)Hoops);
            hoops[i].Visible = true;
            hoops[i].Color = color with { A = (byte)(255 * strength) };
            Stand(hoops[i].Points, place with { Y = Width / 2 + i * Between }, radius * (1 - i * Narrowing));
        }
    }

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

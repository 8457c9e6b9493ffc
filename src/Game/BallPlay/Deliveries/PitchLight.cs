using System.Numerics;
using Zorvanta.Platform.Drawing;

namespace Zorvanta.Game.BallPlay.Deliveries;

/// <summary>An upright band of light on the near edge of the marker. For a low camera, a ring on the ground is hardly a line.</summary>
sealed class PitchLight
{
    const int Corners = 10;

    // The band covers this share of a quarter circle to each side. Farther round, the edge runs away from the camera.
    const float ShareOfQuarter = 0.85f;

    const float EdgeWidth = 1.1f;
    const float GlowWidth = 3f;
    const byte GlowStrength = 140;

    readonly Trail[] edge = Halves(EdgeWidth);
    readonly Trail[] glow = Halves(GlowWidth);

    public PitchLight(View view) => view.Trails.AddRange([.. glow, .. edge]);

    public void Hide()
    {
        for (int side = 0; side < 2; side++)
            edge[side].Visible = glow[side].Visible = false;
    }

    public void Show(Vector3 place, float radius, Rgba color, Vector3 eye)
    {
        var near = Vector3.Normalize((eye - place) with { Y = 0 });
        for (int side = 0; side < 2; side++)
        {
            var aside = new Vector3(near.Z, 0, -near.X) * (2 * side - 1);
            Stand(edge[side], place with { Y = EdgeWidth / 2 }, near * radius, aside * radius, color);
            Stand(glow[side], place with { Y = EdgeWidth }, near * radius, aside * radius, color with { A = GlowStrength });
        }
    }

    static void Stand(Trail half, Vector3 middle, Vector3 near, Vector3 aside, Rgba color)
    {
        half.Visible = true;
        half.Color = color;
        half.Points.Clear();
        for (int i = 0; i <= Corners; i++)
        {
            var (sin, cos) = MathF.SinCos((1 - i / (float)Corners) * ShareOfQuarter * MathF.PI / 2);
            half.Points.Add(middle + near * cos + aside * sin);
        }
    }

    static Trail[] Halves(float width) => [new() { Visible = false, Width = width }, new() { Visible = false, Width = width }];
}

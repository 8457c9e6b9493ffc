using System.Numerics;
using Zorvanta.Platform.Drawing;

namespace Zorvanta.Game.BallPlay.Flight;

/// <summary>A soft shade behind a flying ball, which would be lost before pads, gloves or creases.</summary>
sealed class BallHalo
{
    public static readonly Rgba Tone = new(136, 136, 148);

    const int Points = 9;

    const float RadiiOfBall = 1.7f;

    public Trail Trail { get; } =
        new()
        {
            Visible = false,
            Color = Tone,
            FadesAtBothEnds = true,
            Dims = true,
        };

    public void Show(Vector3 ball, float radius, Vector3 aside, bool isShown)
    {
        Trail.Visible = isShown;
        Trail.Width = 2 * RadiiOfBall * radius;
        Trail.Points.Clear();
        for (int i = 0; i < Points; i++)
            Trail.Points.Add(ball + aside * (RadiiOfBall * radius * (2 * i / (Points - 1f) - 1)));
    }
}

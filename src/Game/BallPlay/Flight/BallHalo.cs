using System.Numerics;
using Zorvanta.Platform.Drawing;

namespace Zorvanta.Game.BallPlay.Flight;

/// <summary>
/// A soft shade behind a ball in flight, seen only where pads, gloves or creases would swallow it: before grass and crowd there is none.
/// </summary>
sealed class BallHalo
{
    /// <summary>What it leaves of the light right behind a ball.</summary>
    public static readonly Rgba Tone = new(136, 136, 148);

    const int Points = 9;

    // In radii of the ball.
    const float Reach = 1.7f;

    public Trail Trail { get; } =
        new()
        {
            Visible = false,
            Color = Tone,
            IsLight = true,
            Dims = true,
        };

    /// <param name="aside">To the right, as the eye sees it.</param>
    public void Show(Vector3 ball, float radius, Vector3 aside, bool isShown)
    {
        Trail.Visible = isShown;
        Trail.Width = 2 * Reach * radius;
        Trail.Points.Clear();
        for (int i = 0; i < Points; i++)
            Trail.Points.Add(ball + aside * (Reach * radius * (2 * i / (Points - 1f) - 1)));
    }
}

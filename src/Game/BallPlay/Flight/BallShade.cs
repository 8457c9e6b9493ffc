using System.Numerics;
using Zorvanta.Platform.Drawing;

namespace Zorvanta.Game.BallPlay.Flight;

/// <summary>A dark line on the pitch below a delivery, since a low camera would hardly see a real shadow.</summary>
sealed class BallShade
{
    const float LineWidth = 0.6f;

    // How far the line reaches to each side, and how much farther for each unit of the ball's height.
    const float LeastReach = 1.5f;
    const float ReachPerHeight = 0.07f;

    // How dark the line is for a ball on the ground, of 255, and how much lighter for each unit of its height.
    const float Darkest = 125;
    const float LighterPerHeight = 2;

    readonly Trail[] halves = [Half(), Half()];

    public IReadOnlyList<Trail> Trails => halves;

    public void Show(Vector3 ball, bool isShown)
    {
        float reach = LeastReach + ReachPerHeight * ball.Y;
        for (int side = 0; side < halves.Length; side++)
        {
            var half = halves[side];
            half.Visible = isShown;
            half.Color = new(14, 10, 16, (byte)(Darkest - LighterPerHeight * MathF.Min(ball.Y, 30)));
            var middle = ball with { Y = LineWidth / 2 };
            half.Points.Clear();
            half.Points.Add(middle + Vector3.UnitX * (side * 2 - 1) * reach);
            half.Points.Add(middle);
        }
    }

    static Trail Half() => new() { Visible = false, Width = LineWidth };
}

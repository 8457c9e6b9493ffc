using System.Numerics;
using Zorvanta.Platform.Drawing;

namespace Zorvanta.Game.BallPlay.Flight;

/// <summary>
/// A dark stroke on the pitch below a ball that is bowled, which closes up as the ball comes down: a low camera sees no more of a real shadow
/// than a line.
/// </summary>
sealed class BallShade
{
    const float Height = 0.6f;
    const float Narrowest = 1.5f;
    const float Widening = 0.07f;
    const float Darkest = 125;
    const float Fading = 2;

    readonly Trail[] halves = [Half(), Half()];

    public IReadOnlyList<Trail> Trails => halves;

    public void Show(Vector3 ball, bool isShown)
    {
        float reach = Narrowest + Widening * ball.Y;
        for (int side = 0; side < halves.Length; side++)
        {
            var half = halves[side];
            half.Visible = isShown;
            half.Color = new(14, 10, 16, (byte)(Darkest - Fading * MathF.Min(ball.Y, 30)));
            var middle = ball with { Y = Height / 2 };
            half.Points.Clear();
            half.Points.Add(middle + Vector3.UnitX * (side * 2 - 1) * reach);
            half.Points.Add(middle);
        }
    }

    // It thins out towards its end.
    static Trail Half() => new() { Visible = false, Width = Height };
}

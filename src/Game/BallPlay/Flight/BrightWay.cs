using System.Numerics;
using Zorvanta.Platform.Drawing;

namespace Zorvanta.Game.BallPlay.Flight;

/// <summary>A ball's way as a streak of light, from its oldest point to the ball.</summary>
sealed class BrightWay
{
    // A ball has to be so much brighter than pads and clouds behind it; its tail ends in the game's own colour.
    static readonly Rgba core = new(255, 255, 255, 235);
    static readonly Rgba glow = new(255, 70, 140, 150);

    // In radii of the ball.
    const float Core = 1.2f;
    const float Glow = 1.9f;

    readonly Trail bright = new() { Color = core };
    readonly Trail around;

    public BrightWay()
    {
        around = new() { Points = bright.Points };
        Trails = [around, bright];
    }

    public IReadOnlyList<Trail> Trails { get; }

    public List<Vector3> Points => bright.Points;

    /// <param name="strength">From 0 to 1: it fades.</param>
    public void Show(float radius, float strength)
    {
        strength = Math.Clamp(strength, 0, 1);
        bright.Visible = around.Visible = strength > 0 && Points.Count > 1;
        bright.Color = core with { A = (byte)(core.A * strength) };
        around.Color = glow with { A = (byte)(glow.A * strength) };
        (bright.Width, around.Width) = (Core * radius, Glow * radius);
    }

    public void Hide() => bright.Visible = around.Visible = false;
}

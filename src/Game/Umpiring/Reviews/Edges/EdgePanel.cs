using SkiaSharp;
using Zorvanta.Platform.Interface;
using Zorvanta.Platform.Interface.Painting;

namespace Zorvanta.Game.Umpiring.Reviews.Edges;

/// <summary>The trace of the stump microphone at the foot of the picture. It moves with the shot.</summary>
static class EdgePanel
{
    const float TraceHeight = 120;
    const float BarStep = 6;

    // From one bar to the next, in seconds of the shot.
    const float BarTime = 0.0007f;

    // How long most of an edge can be heard, on the same clock.
    const float EdgeSeconds = 0.012f;

    const float MostNoiseHeight = 40;

    /// <param name="hasEdge">Whether the ball has touched the bat in the shot so far.</param>
    public static void Show(Ui ui, float shotTime, bool hasEdge)
    {
        ui.Show(new TagLook("EDGE CHECK"), TagLook.Place(ui, 300));
        var trace = Layout.Hud(ui).AtBottom(TraceHeight);
        ui.Show(new ScopeLook(), trace);
        ShowTrace(ui, trace.Inset(Space.Wide, Space.Tight), shotTime, hasEdge);
    }

    static void ShowTrace(Ui ui, Box box, float shotTime, bool hasEdge)
    {
        float now = shotTime / BarTime;
        int half = (int)(box.Width / BarStep / 2) - 1;
        for (int bar = (int)now - half; bar <= (int)now + half; bar++)
        {
            float edge = hasEdge ? Edge(bar * BarTime) * (0.7f + 0.3f * Noise(bar + 17)) : 0;
            // in few different heights, since each is a picture of its own
            float height = 4 * MathF.Round(MathF.Max(4 + MostNoiseHeight * Noise(bar) * Swell(bar), edge * box.Height) / 4);
            ui.Show(new BarLook(IsLoud: edge > 0.08f), box.MidX + (bar - now) * BarStep - 2, box.MidY - height / 2, 4, height);
        }
    }

    static float Edge(float seconds) => MathF.Exp(seconds < 0 ? seconds / BarTime : -seconds / EdgeSeconds);

    // The noise comes and goes, so that the trace moves before and after the edge.
    static float Swell(int bar) => 0.55f + 0.45f * MathF.Sin(bar * 0.31f) * MathF.Sin(bar * 0.083f);

    /// <summary>The background noise from 0 to 1. A bar always has the same height.</summary>
    static float Noise(int bar) => (uint)(bar * bar * 7919 + bar * 104729) % 101 / 100f;

    readonly record struct BarLook(bool IsLoud) : ILook
    {
        public void Paint(SKCanvas canvas, float width, float height) => canvas.Box(0, 0, width, height, IsLoud ? Tone.Coin : Tone.Xp);
    }

    readonly record struct ScopeLook : ILook
    {
        public static float Bleed => 24;

        public void Paint(SKCanvas canvas, float width, float height)
        {
            canvas.Lift(8, 0.5f);
            canvas.Slab(0, 0, width, height, Tone.Night);
            canvas.Restore();
            canvas.Box(Space.Wide, height / 2 - 1, width - 2 * Space.Wide, 2, Tone.Line);
            canvas.Box(width / 2 - 2, 0, 4, height, Tone.Ball);
        }
    }
}

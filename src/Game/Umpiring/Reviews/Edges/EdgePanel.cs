using SkiaSharp;
using Zorvanta.Platform.Drawing;
using Zorvanta.Platform.Interface;
using Zorvanta.Platform.Interface.Painting;
using Zorvanta.Platform.Interface.Widgets;

namespace Zorvanta.Game.Umpiring.Reviews.Edges;

/// <summary>The right half of the edge view: the picture from the side and, under it, the sound trace that runs by with the shot.</summary>
static class EdgePanel
{
    const float Width = 820;
    const float TraceHeight = 280;
    const float BarStep = 6;

    // Seconds of the shot from bar to bar, and how long an edge rings.
    const float BarTime = 0.0007f;
    const float Ringing = 0.0045f;

    public static void Show(Ui ui, Inset side, float shotTime, bool isSpiking)
    {
        ui.Show(new TagLook("EDGE CHECK"), TagLook.Place(ui, 300));
        var panel = Layout.Canvas.Inset(Space.Margin, 124).AtRight(Width);
        var trace = panel.CutBottom(TraceHeight, 0);
        ui.Place(side, panel);
        ui.Show(new ScopeLook(), trace);
        ShowTrace(ui, trace.Inset(Space.Near, Space.Gap), shotTime, isSpiking);
        ui.Show(new FrameLook(TraceHeight), panel with { Height = panel.Height + TraceHeight });
    }

    static void ShowTrace(Ui ui, Box box, float shotTime, bool isSpiking)
    {
        float now = shotTime / BarTime;
        int half = (int)(box.Width / BarStep / 2) - 1;
        for (int bar = (int)now - half; bar <= (int)now + half; bar++)
        {
            float edge = isSpiking ? Edge(bar * BarTime) * (0.55f + 0.45f * Noise(bar + 17)) : 0;
            // Few heights, since each is a picture of its own.
            float height = 4 * MathF.Round((4 + 22 * Noise(bar) + edge * (box.Height - 28)) / 4);
            ui.Show(new BarLook(IsLoud: edge > 0.08f), box.MidX + (bar - now) * BarStep - 2, box.MidY - height / 2, 4, height);
        }
    }

    /// <summary>A sharp rise and a short ring, from 0 to 1.</summary>
    static float Edge(float seconds) => MathF.Exp(seconds < 0 ? seconds / BarTime : -seconds / Ringing);

    /// <summary>The murmur of the ground: the same for a bar whenever it comes by, from 0 to 1.</summary>
    static float Noise(int bar) => (uint)(bar * bar * 7919 + bar * 104729) % 101 / 100f;

    readonly record struct BarLook(bool IsLoud) : ILook
    {
        public void Paint(SKCanvas canvas, float width, float height) => canvas.Box(0, 0, width, height, IsLoud ? Tone.Chalk : Tone.Xp);
    }

    readonly record struct ScopeLook : ILook
    {
        const float Grid = 41;

        public void Paint(SKCanvas canvas, float width, float height)
        {
            canvas.Box(0, 0, width, height, Tone.Night);
            for (float x = Grid; x < width; x += Grid)
                canvas.Box(x - 1, 0, 2, height, Tone.Panel);
            canvas.Box(0, height / 2 - 1, width, 2, Tone.Line);
            canvas.Box(width / 2 - 2, 0, 4, height, Tone.Ball);
            canvas.Write("STUMP MICROPHONE", Space.Gap, Space.Wide, Face.Label, Tone.Muted);
        }
    }

    readonly record struct FrameLook(float TraceHeight) : ILook
    {
        public static float Bleed => Space.Near;

        public void Paint(SKCanvas canvas, float width, float height)
        {
            using var dark = Brush.Stroke(Tone.Night, 12);
            using var light = Brush.Stroke(Tone.Chalk, 3);
            canvas.DrawRect(0, 0, width, height, dark);
            canvas.DrawRect(5, 5, width - 10, height - TraceHeight - 6, light);
        }
    }
}

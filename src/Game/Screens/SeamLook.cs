using SkiaSharp;
using Zorvanta.Platform.Interface.Painting;

namespace Zorvanta.Game.Screens;

/// <summary>A light that runs along a seam, to show that something is going on for an unknown time.</summary>
readonly record struct SeamLook(int Lit) : ILook
{
    public const float Width = 420;

    const int Stitches = 12;
    const float StitchesPerSecond = 12;

    public static SeamLook After(float seconds) => new((int)(seconds * StitchesPerSecond) % Stitches);

    public void Paint(SKCanvas canvas, float width, float height)
    {
        float step = width / Stitches;
        for (int i = 0; i < Stitches; i++)
        {
            int behind = (Lit - i + Stitches) % Stitches;
            canvas.Slab(i * step, 0, step, height, Tone.Ball.Mix(Tone.Line, MathF.Min(behind / 4f, 1)));
        }
    }
}

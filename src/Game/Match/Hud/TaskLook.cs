using SkiaSharp;
using Zorvanta.Platform.Interface;

namespace Zorvanta.Game.Match.Hud;

/// <summary>The task of a challenge, or a target that rain has revised, in two lines.</summary>
readonly record struct TaskLook(string Text) : ILook
{
    public void Paint(SKCanvas canvas, float width, float height)
    {
        canvas.Slab(0, 0, width, height, Tone.Panel.Fade(0.92f));
        canvas.Stripe(0, 0, 12, height, Tone.Ball);
        bool isLong = Brush.Wrap(Text, Face.Label, width - 90).Count > 1;
        canvas.WriteLines(Text, isLong ? 44 : 38, height / (isLong ? 3.4f : 2), Face.Label, Tone.Chalk, width - 90, leans: true);
    }
}

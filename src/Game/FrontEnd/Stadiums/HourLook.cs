using SkiaSharp;
using Zorvanta.Platform.Interface.Painting;

namespace Zorvanta.Game.FrontEnd.Stadiums;

/// <summary>The times of day as marks along the sun's path. The chosen one is drawn as the sun, or at night as the moon.</summary>
readonly record struct HourLook(int Chosen, int Count) : ILook
{
    const int NightHours = 2;

    public void Paint(SKCanvas canvas, float width, float height)
    {
        float lateness = Chosen / (Count - 1f);
        var sky = Tone.Xp.Darker(0.2f).Mix(Tone.Night, lateness);
        bool isNight = Chosen >= Count - NightHours;
        canvas.Box(0, 0, width, height, Brush.Down(0, sky, height, isNight ? Tone.Raised : sky.Mix(Tone.Ball, lateness)));
        for (int i = 0; i < Count; i++)
        {
            var (sin, cos) = MathF.SinCos(MathF.PI * (i + 0.5f) / Count);
            using var mark = Brush.Fill(
                i != Chosen ? Tone.Chalk.Fade(0.5f)
                : isNight ? Tone.Chalk
                : Tone.Coin
            );
            canvas.DrawCircle(width / 2 - cos * width * 0.38f, height * 0.9f - sin * height * 0.62f, i == Chosen ? 17 : 4, mark);
        }
    }
}

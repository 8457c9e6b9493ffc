using SkiaSharp;
using Zorvanta.Game.Art.Signs;
using Zorvanta.Platform.Interface;
using Zorvanta.Platform.Interface.Painting;
using Zorvanta.Platform.Interface.Widgets;

namespace Zorvanta.Game.Screens;

/// <summary>What passes the time while something is made ready: a picture of a side with the game's name across its foot.</summary>
static class CurtainPicture
{
    // As on a film's poster, the heroes rise above the logo.
    const float LogoHeight = 156;
    const float LogoFoot = 84;

    /// <summary>After these the next poster comes, if the curtain is still closed.</summary>
    public const float PosterSeconds = 1.5f;

    // So much larger than the window a poster is, and glides by.
    const float Overlap = 0.13f;

    /// <param name="age">Seconds for which it has been seen.</param>
    public static void Show(Ui ui, Postcard picture, float age)
    {
        ui.Show(new NightLook(picture), Gliding(ui.Window, age));
        ui.Show(new Wordmark(), LogoIn(ui.Window));
    }

    /// <summary>Says under the logo what the curtain waits for.</summary>
    public static void ShowWait(Ui ui, string making, float progress)
    {
        var foot = ui.Window.AtBottom(LogoFoot).Centered(Wordmark.WidthFor(LogoHeight), LogoFoot - Space.Wide);
        ui.Progress(progress, foot.CutBottom(Space.Near, Space.Tight), stitches: 32);
        ui.Write($"{making}  {LoadingPanel.Percent(progress)}", foot, Face.Row, Tone.Chalk, Align.Center);
    }

    static Box LogoIn(Box window) =>
        window.Centered(Wordmark.WidthFor(LogoHeight), LogoHeight) with
        {
            Top = window.Bottom - LogoFoot - LogoHeight,
        };

    static Box Gliding(Box window, float age)
    {
        var (width, height) = (window.Width * (1 + Overlap), window.Height * (1 + Overlap));
        return new(window.Left - window.Width * Overlap * age / PosterSeconds, window.Bottom - height, width, height);
    }

    /// <summary>A picture of the game, its foot dark behind the logo.</summary>
    readonly record struct NightLook(Postcard Picture) : ILook
    {
        public void Paint(SKCanvas canvas, float width, float height)
        {
            Picture.Paint(canvas, width, height);
            canvas.Box(0, 0, width, height, Brush.Down(height * 0.62f, Tone.Night.Fade(0), height, Tone.Night.Fade(0.8f)));
        }
    }
}

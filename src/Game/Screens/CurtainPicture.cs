using SkiaSharp;
using Zorvanta.Game.Art.Signs;
using Zorvanta.Platform.Interface;
using Zorvanta.Platform.Interface.Painting;
using Zorvanta.Platform.Interface.Widgets;

namespace Zorvanta.Game.Screens;

/// <summary>Passes the time while something loads, with a picture of a team and the name of the game below it.</summary>
static class CurtainPicture
{
    // As on a film's poster, the heroes rise above the logo.
    const float LogoHeight = 156;
    const float LogoFoot = 84;

    /// <summary>If the curtain is still closed after this time, the next poster comes.</summary>
    public const float PosterSeconds = 1.5f;

    // How much larger than the window a poster is, so that it can glide by.
    const float Overlap = 0.13f;

    /// <param name="age">Seconds for which this poster has been seen.</param>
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

    readonly record struct NightLook(Postcard Picture) : ILook
    {
        public void Paint(SKCanvas canvas, float width, float height)
        {
            Picture.Paint(canvas, width, height);
            canvas.Box(0, 0, width, height, Brush.Down(height * 0.62f, Tone.Night.Fade(0), height, Tone.Night.Fade(0.8f)));
        }
    }
}

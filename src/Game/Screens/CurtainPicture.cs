using SkiaSharp;
using Zorvanta.Game.Art.Signs;
using Zorvanta.Platform.Interface;
using Zorvanta.Platform.Interface.Painting;
using Zorvanta.Platform.Interface.Widgets;

namespace Zorvanta.Game.Screens;

/// <summary>Passes the time while something loads, with a picture of a team and the game's name below it.</summary>
static class CurtainPicture
{
    /// <summary>If the curtain is still closed after this time, the next picture comes.</summary>
    public const float SecondsEach = 1.5f;

    // The game's name, and the room below it for what the curtain waits for.
    const float NameHeight = 156;
    const float FootHeight = 84;

    // How much larger than the window a picture is, so that it can glide by.
    const float Overlap = 0.13f;

    /// <param name="age">Seconds for which this picture has been seen.</param>
    public static void Show(Ui ui, Postcard picture, float age)
    {
        ui.Show(new NightLook(picture), Gliding(ui.Window, age));
        ui.Show(new Wordmark(), NameIn(ui.Window));
    }

    /// <summary>Says below the game's name what the curtain waits for.</summary>
    public static void ShowWait(Ui ui, string reason, float progress)
    {
        var foot = ui.Window.AtBottom(FootHeight).Centered(Wordmark.WidthFor(NameHeight), FootHeight - Space.Wide);
        ui.Progress(progress, foot.CutBottom(Space.Near, Space.Tight), stitches: 32);
        ui.Write($"{reason}  {LoadingPanel.Percent(progress)}", foot, Face.Row, Tone.Chalk, Align.Center);
    }

    static Box NameIn(Box window) =>
        window.Centered(Wordmark.WidthFor(NameHeight), NameHeight) with
        {
            Top = window.Bottom - FootHeight - NameHeight,
        };

    static Box Gliding(Box window, float age)
    {
        var (width, height) = (window.Width * (1 + Overlap), window.Height * (1 + Overlap));
        return new(window.Left - window.Width * Overlap * age / SecondsEach, window.Bottom - height, width, height);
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

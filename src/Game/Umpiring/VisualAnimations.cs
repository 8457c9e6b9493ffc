using SkiaSharp;
using Zorvanta.Platform.Interface;
using Zorvanta.Platform.Interface.Painting;
using Zorvanta.Platform.Interface.Widgets;
using Zorvanta.Platform.Scenes;

namespace Zorvanta.Game.Umpiring;

/// <summary>Says what a signal means. FOUR, SIX and OUT are large words, and the others a line.</summary>
sealed class VisualAnimations : Component
{
    public enum Result
    {
        Out,
        Sixer,
        Boundary,
    }

    const float Width = 560;
    const float Height = 172;

    // How far above the lower edge of the window a large word begins.
    const float FromBottom = 240;

    const float LineWidth = 560;
    const float LineHeight = 104;

    // The umpire gives the signal beside it.
    const float Left = 64;

    // The plate that tells who is out, and how. It stands between OUT and the score.
    const float PlateWidth = 700;
    const float PlateHeight = 88;
    const float PlateFromBottom = 176;
    const float OutFromBottom = PlateFromBottom + Height + Space.Near;

    Result? shown;
    string line = "";
    int linesTold;

    public void ShowResult(Result result) => (shown, line) = (result, "");

    public void Tell(string words)
    {
        (shown, line) = (null, words);
        linesTold++;
    }

    public void Hide() => (shown, line) = (null, "");

    /// <summary>The place for a plate that tells who is out.</summary>
    /// <param name="age">Seconds since it appeared.</param>
    public static Box UnderOut(Ui ui, float age) => new(Arriving(age), ui.Window.Bottom - PlateFromBottom, PlateWidth, PlateHeight);

    protected override void OnShow(Ui ui)
    {
        if (line != "")
        {
            float top = ui.Window.Bottom - FromBottom + Height - LineHeight;
            ui.Show(new LineLook(line), Arriving(ui.Since(("told", linesTold))), top, LineWidth, LineHeight);
        }
        if (shown is not { } result)
            return;
        float fromBottom = result == Result.Out ? OutFromBottom : FromBottom;
        ui.Show(new ShoutLook(result), Arriving(ui.Since(("shout", (int)result))), ui.Window.Bottom - fromBottom, Width, Height);
    }

    // The word is there at once and only moves a little, because one that slid in from the edge couldn't be read at first.
    static float Arriving(float age) => Left + Ease.Enter(age, distance: -Space.Gap).Away;

    readonly record struct LineLook(string Words) : ILook
    {
        public static float Bleed => 40;

        public void Paint(SKCanvas canvas, float width, float height)
        {
            canvas.Lift(14, 0.6f);
            canvas.Slab(0, 0, width, height, Tone.Panel);
            canvas.Restore();
            canvas.Stripe(0, 0, 16, height, Tone.Ball);
            canvas.Write(Words, width / 2 + 6, height / 2, Face.Title, Tone.Chalk, Align.Center, width - 90);
        }
    }

    readonly record struct ShoutLook(Result Result) : ILook
    {
        public static float Bleed => 60;

        public void Paint(SKCanvas canvas, float width, float height)
        {
            var (word, color) = Result switch
            {
                Result.Out => ("OUT", Tone.Danger),
                Result.Sixer => ("SIX", Tone.Ball),
                _ => ("FOUR", Tone.Good.Darker(0.25f)),
            };
            var letters = Face.Curtain with { Size = height * 0.92f };
            canvas.Lift(18, 0.6f);
            canvas.Slab(0, 0, width, height, color);
            canvas.Restore();
            canvas.Stripe(0, 0, 24, height, Tone.Chalk);
            canvas.Write(word, width / 2 + 8, height / 2 + 8, letters, Tone.Night.Fade(0.5f), Align.Center);
            canvas.Write(word, width / 2, height / 2, letters, Tone.Chalk, Align.Center);
        }
    }
}

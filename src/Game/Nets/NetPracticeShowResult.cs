/*
 * Shows one plate of words, whose colour and timing grade may change while it is up. ShowResult
 * stores what to show, Hide lowers a flag, and OnShow moves and fades the plate on each drawing.
 * PlateLook then fits the words and the grade into the space it is given.
 */
using SkiaSharp;
using Zorvanta.Game.BallPlay.Partners;
using Zorvanta.Game.BallPlay.Shots;
using Zorvanta.Platform.Interface;
using Zorvanta.Platform.Interface.Painting;
using Zorvanta.Platform.Interface.Widgets;
using Zorvanta.Platform.Scenes;

namespace Zorvanta.Game.Nets;

/// <summary>The plate at the bottom of the picture, with the name of a shot and then its result.</summary>
sealed class NetPracticeShowResult : Component
{
    // Leaves room for the ball's speed on the right.
    const float Width = 880;
    const float Height = 112;

    SKColor color;
    ActionTime? timing;
    bool isShown;
    float age;

    // The words stay while the plate fades out.
    string msg = "";

    IPlayScreen PlayScreen => field ??= Require<IPlayScreen>();

    public void ShowResult(string text, SKColor? accent = null, ActionTime? timing = null)
    {
        // Only a call without timing slides the plate in anew. One with timing adds the grade to a
        // plate that is already up, so the name of the shot doesn't enter twice.
        if (timing == null)
            age = 0;
        msg = text.ToUpperInvariant();
        color = accent ?? Tone.Raised;
        this.timing = timing;
        isShown = true;
    }

    public void Hide() => isShown = false;

    protected override void OnShow(Ui ui)
    {
        age += ui.Seconds;
        var (away, seen) = Ease.Enter(age);
        var plate = Layout.Hud(ui).AtBottom(Height).CenteredAcross(Width).Moved(away, -Space.Large - Space.Gap);
        // Two fades are multiplied: the entrance by age, and the opening and closing by the flag.
        // The second enters almost at once, which leaves the entrance to the first.
        ui.Show(new PlateLook(msg, color, timing), plate, seen * ui.Opened("shot", isShown && PlayScreen.IsGameUIShown, enter: 0.01f));
    }

    readonly record struct PlateLook(string Text, SKColor Color, ActionTime? Timing) : ILook
    {
        (string Text, SKColor Color) Grade => Timing is { } timing ? TimingGrade.Of(timing) : ("", default);

        public void Paint(SKCanvas canvas, float width, float height)
        {
            var (grade, ink) = Grade;
            // Takes the smaller face when name and grade together are wider than the plate may be.
            var face = WidthIn(Face.Title, grade) > width ? Face.Head : Face.Title;
            float gradeWidth = grade == "" ? 0 : face.Measure(grade) + Space.Margin;
            float plateWidth = MathF.Min(WidthIn(face, grade), width);
            canvas.Slab((width - plateWidth) / 2, 0, plateWidth, height, Brush.Down(0, Color.Lighter(0.08f), height, Color.Darker(0.12f)));
            float textRoom = plateWidth - gradeWidth - Space.Large;
            // Centres the name in what the grade leaves free. With a width of 880 and a gradeWidth
            // of 200, its middle is at 340 instead of 440.
            canvas.Write(Text, (width - gradeWidth) / 2, height / 2, face, Tone.TextOn(Color), Align.Center, textRoom);
            if (grade != "")
                canvas.Write(grade, (width + plateWidth) / 2 - Space.Control, height / 2, face, ink, Align.Right);
        }

        float WidthIn(TypeStyle face, string grade) =>
            face.Measure(Text) + (grade == "" ? 0 : face.Measure(grade) + Space.Margin) + 2 * Space.Control;
    }
}

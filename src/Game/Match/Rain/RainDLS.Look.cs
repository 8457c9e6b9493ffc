/*
 * Draws the page with the revised target while IsShown is set: both teams, the target text and a
 * button to go on. The button or the back input leads to OnPerformDLS, which hides the page and
 * resumes the match.
 */
using SkiaSharp;
using Zorvanta.Game.Screens;
using Zorvanta.Platform.Interface;

namespace Zorvanta.Game.Match.Rain;

// The sun is back: the new target, in large words.
public sealed partial class RainDLS
{
    protected override void OnShow(Ui ui)
    {
        if (!IsShown)
            return;
        float age = ui.BeginPanel("revised target");
        ui.Ground(TeamBadge.Of(Host, Team1.Flag).Dusk);
        ui.Header("REVISED TARGET", "Overs were lost to the rain", Tone.Ball, Space.Across);
        RainTeams.Show(ui, Host, Team1, Team2, age);
        ui.Show(new TargetLook(TargetInfo), Space.Margin, RainTeams.Below, Space.Across, 260);
        // The single | reads the back input even in a frame where the button is pressed.
        bool goesOn = ui.NextButton("PLAY ON") | ui.Back();
        ui.EndPanel();
        // Acted on only after EndPanel, so the panel is closed before the match resumes.
        if (goesOn)
            OnPerformDLS();
    }

    readonly record struct TargetLook(string Text) : ILook
    {
        public void Paint(SKCanvas canvas, float width, float height)
        {
            canvas.Slab(0, 0, width, height, Tone.Panel.Fade(0.94f), false);
            canvas.Box(0, 0, 16, height, Tone.Ball);
            // Wrapped at the same width as WriteLines below, so the count fits what is drawn. The
            // first line moves up by half the height of the others: three lines raise it by one
            // full line spacing.
            int lines = Brush.Wrap(Text, Face.Title, width - 160).Count;
            canvas.WriteLines(
                Text,
                64,
                height / 2 - (lines - 1) * Face.Title.Size * Brush.LineSpacing / 2,
                Face.Title,
                Tone.Chalk,
                width - 160
            );
        }
    }
}

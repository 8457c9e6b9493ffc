/*
 * Draws the waiting page during rain from the texts and teams that the other half of the class
 * keeps up to date. The player can go home or ask to skip the rain; the presses are collected
 * while drawing and acted on once the panel has ended.
 */
using SkiaSharp;
using Zorvanta.Game.Art.Signs;
using Zorvanta.Platform.Interface;

namespace Zorvanta.Game.Match.Rain;

// The wait over the covered pitch: how the match stands, how long the shower lasts, and two ways out of it.
public sealed partial class RainStatsMenu
{
    protected override void OnShow(Ui ui)
    {
        if (!IsShown)
            return;
        float age = ui.BeginPanel("rain");
        // The dimming grows with the panel's age and is complete at 0.2, since 0.2 * 5 = 1; Min
        // keeps it there.
        ui.Fill(new Dim(0.55f), MathF.Min(age * 5, 1));
        ui.Header("RAIN STOPS PLAY", $"{Overs}  {MatchFormat}  {MatchDifficulty}", Tone.Xp, Space.Across);
        RainTeams.Show(ui, Host, Team1, Team2, age);
        ui.Show(new ClockLook(RemainingTime), Space.Margin, RainTeams.Below, RainTeams.Width, 220);
        // Back counts as HOME, and the single | reads it even when the button is pressed.
        bool leaves = ui.Button("HOME", Space.Margin, Space.Foot, 280, icon: Icon.Home, height: Space.Large) | ui.Back();
        bool skips = ui.NextButton("SKIP THE RAIN", icon: Icon.Film, width: 480);
        ui.EndPanel();
        // Leaving wins when both are pressed in the same frame.
        if (leaves)
            Home();
        else if (skips)
            OnSkipRain();
    }

    readonly record struct ClockLook(string Text) : ILook
    {
        public void Paint(SKCanvas canvas, float width, float height)
        {
            canvas.Slab(0, 0, width, height, Tone.Panel.Fade(0.94f), false);
            canvas.Box(0, 0, 16, height, Tone.Xp);
            canvas.Write(Text, 64, height / 2, Face.Hero, Tone.Chalk, maxWidth: width - 140);
        }
    }
}

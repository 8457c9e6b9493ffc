/*
 * Draws the pause button during play and, once the pause is open, the menu with its commands on
 * the left and the two teams on the right. OnShow picks between the two by IsOpen, which the Show
 * method of this class sets. Widgets are drawn and read in the same call, so a press acts at once
 * through the class's public methods, except that resuming waits until the menu is drawn. A
 * restart is first confirmed: asksRestart keeps the question up from frame to frame until it is
 * answered.
 */
using SkiaSharp;
using Zorvanta.Game.Screens;
using Zorvanta.Platform.Input;
using Zorvanta.Platform.Interface;

namespace Zorvanta.Game.Match.Pause;

// The button in play, and the menu over the match that stands still.
public sealed partial class PauseMenu
{
    const float MenuWidth = 520,
        SheetWidth = 836,
        TeamsLeft = 872,
        TeamsWidth = Ui.Width - Space.Margin - TeamsLeft;

    static readonly Shortcut escape = new(Key.Escape, PadButton.None);

    bool asksRestart;

    protected override void OnShow(Ui ui)
    {
        if (match.IsGameUIShown && !IsOpen)
            ShowButton(ui);
        if (!IsOpen)
            return;
        float part = Ease.Settle(Ease.Part(ui.BeginPanel("pause"), 0, Timing.Enter));
        ui.Fill(new Dim(0.8f), part);
        ShowMenu(ui, part);
        ui.EndPanel();
        // Asked after EndPanel, so the question is not part of the pause panel.
        if (asksRestart)
            AskRestart(ui);
    }

    void ShowButton(Ui ui)
    {
        bool pressed = ui.IconButton(
            "pause",
            Icon.Pause,
            ui.Window.Left + Space.Margin,
            ui.Window.Top + Space.Title,
            Weight.Quiet,
            shortcut: Shortcut.Pause
        );
        // Escape is read on its own because the button carries Shortcut.Pause as its shortcut.
        if ((pressed || ui.WasPressed(escape)))
            match.OnPause();
    }

    void ShowMenu(Ui ui, float part)
    {
        const float step = 96;
        var window = ui.Window;
        // The sheet slides in from the left: at part 0 it starts a full SheetWidth outside the
        // window's edge, at part 0.25 it is still 627 short, and at part 1 it stands at the edge.
        ui.Show(
            new SheetLook(),
            window.Left - (1 - part) * SheetWidth,
            window.Top,
            SheetWidth - window.Left - window.Top * Space.Lean,
            window.Height
        );
        float y = 208;
        ui.Header("PAUSED", width: 600);
        // The single | evaluates all three operands in every frame; with || a press on the button
        // would leave the other two inputs unread.
        bool resumes = Button("RESUME", Icon.Play, Weight.Primary) | ui.Back() | ui.WasPressed(Shortcut.Pause);
        // The switch returns the state it should have, so a difference from the current one means
        // a press, and AutoPlay flips it.
        if (ui.Switch("AUTO PLAY", IsAutoPlaySelected, Space.Margin, y + 8, MenuWidth, CanAutoPlay) != IsAutoPlaySelected)
            AutoPlay();
        // The switch does not go through the local Button, so its row has to be added by hand. The
        // rows then start at 208, 304, 400, 496, 592 and 688.
        y += step;
        if (Button("AUTO SCORE", Icon.Next, enabled: CanAutoScore))
            OnAutoScore();
        if (Button("SETTINGS", Icon.Gear))
            ShowSettingsPopup();
        if (Button("RESTART", Icon.Again))
            asksRestart = true;
        if (Button("SAVE & EXIT", Icon.Home, enabled: CanSave))
            SaveAndExit();

        ui.Show(
            new DifficultyLook(Difficulty, new(DifficultyColor.R, DifficultyColor.G, DifficultyColor.B)),
            TeamsLeft,
            56,
            TeamsWidth,
            56
        );
        // Null means that nothing was pressed; both true and false enter the branch, and
        // ShowFigures tells them apart.
        if (ShowTeam(ui, Team1, 1, 208) is { } first)
            ShowFigures(first, ShowTeam1ScoreBoard, ShowTeam1BowlerViewer);
        if (ShowTeam(ui, Team2, 2, 496) is { } second)
            ShowFigures(second, ShowTeam2ScoreBoard, ShowTeam2BowlerViewer);
        // Resume closes the menu, so it waits until everything has been drawn.
        if (resumes)
            Resume();

        // Places a button at the shared y and moves y one step down, so the order of the calls is
        // the order on the screen.
        bool Button(string text, Icon icon, Weight weight = Weight.Plain, bool enabled = true)
        {
            bool pressed = ui.Button(text, Space.Margin, y, MenuWidth, weight, icon, enabled, 80);
            y += step;
            return pressed;
        }
    }

    /// <summary>A side with its score. Tells whether its card (true) or its bowlers (false) are asked for.</summary>
    bool? ShowTeam(Ui ui, TeamLine team, int number, float y)
    {
        const float each = 340;
        var (away, seen) = Ease.Enter(ui.Since("pause teams"), number, 160);
        ui.Show(TeamHead.Of(TeamBadge.Of(Host, team.Flag), team.Name, team.Score), TeamsLeft + away, y, TeamsWidth, 108, seen);
        if (!HasCards)
            return null;
        if (ui.Button("SCORECARD", TeamsLeft, y + 124, each, seen: seen, name: ("scorecard", number)))
            return true;
        // An unpressed button must give null, not false, because false already asks for the
        // bowlers.
        return ui.Button("BOWLING", TeamsLeft + each + 4, y + 124, each, seen: seen, name: ("bowling", number)) ? false : null;
    }

    static void ShowFigures(bool isCard, Action card, Action bowlers)
    {
        if (isCard)
            card();
        else
            bowlers();
    }

    void AskRestart(Ui ui)
    {
        int answer = ui.Message(
            "RESTART?",
            "The match begins anew, and what was played so far is lost.",
            Tone.Danger,
            Icon.Again,
            "NO",
            "RESTART"
        );
        // None means the question is still open, so asksRestart stays set and it is drawn again in
        // the next frame.
        if (answer == MessageWidget.None)
            return;
        asksRestart = false;
        // The answer counts the buttons from 0: 0 is NO and only closes the question, 1 is
        // RESTART.
        if ((answer == 1))
            Restart();
    }

    readonly record struct DifficultyLook(string Text, SKColor Color) : ILook
    {
        public void Paint(SKCanvas canvas, float width, float height)
        {
            // The slab is as wide as the text plus 72 and ends at the right edge. A text of 300
            // gives a slab of 372, with the text centred 186 from that edge.
            float wide = Face.Row.Measure(Text) + 72;
            canvas.Slab(width - wide, 0, wide, height, Color);
            canvas.Write(Text, width - wide / 2, height / 2, Face.Row, Tone.TextOn(Color), Align.Center, wide);
        }
    }
}

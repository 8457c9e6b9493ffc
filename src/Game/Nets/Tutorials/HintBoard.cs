using Zorvanta.Game.BallPlay;
using Zorvanta.Game.Match.Hud;
using Zorvanta.Platform.Interface;
using Zorvanta.Platform.Scenes;
using Zorvanta.Platform.Timing;

namespace Zorvanta.Game.Nets.Tutorials;

/// <summary>Shows a tutorial's words above the score, clear of the batsman, and its cue where the player has to act.</summary>
sealed class HintBoard : Component
{
    /// <summary>Seconds for which the board dips before it has other words.</summary>
    public const float BLIP_TEXT_SHOW_DELAY = 0.25f;

    const float Width = 936,
        Height = 156;

    IPlayScreen screen = null!;
    DelayedCall? change;

    // They stay while they fade out.
    string shownText = "";
    Cue? shownCue;

    public string Text { get; private set; } = "";
    public Cue? Cue { get; set; }

    /// <summary>The board says that a tap goes on.</summary>
    public bool WaitsForTap { get; set; }

    public bool IsInUse => Text != "" || change != null;

    public void Show(string text, Cue? cue)
    {
        change?.Cancel();
        (Text, Cue, WaitsForTap, change) = (text, cue, false, null);
    }

    /// <summary>The cue changes at once, the words after a dip that draws the eye to them.</summary>
    public void Blip(string text, Cue? cue)
    {
        Show("", cue);
        change = After(BLIP_TEXT_SHOW_DELAY, () => (Text, change) = (text, null));
    }

    public void Clear() => Show("", null);

    protected override void OnCreate() => screen = Require<IPlayScreen>();

    protected override void OnShow(Ui ui)
    {
        shownText = Text == "" ? shownText : Text;
        shownCue = Cue ?? shownCue;
        float words = ui.Opened("hint", Text != "" && screen.IsGameUIShown),
            cue = ui.Opened("hint's cue", Cue != null && screen.IsGameUIShown);
        if (words > 0)
        {
            var board = HudLayout.Strip(ui).AtTop(Height).CenteredAcross(Width).Moved(0, -Height - Space.Near);
            ui.Show(new HintBoardLook(shownText, WaitsForTap), board.Moved(0, (1 - Ease.Settle(words)) * Space.Wide), words);
        }
        if (cue > 0 && shownCue != null)
            using (ui.Fade(cue))
                ui.Act(shownCue, ui.Since(shownCue.Keys));
    }
}

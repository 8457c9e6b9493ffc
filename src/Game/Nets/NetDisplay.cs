/*
 * Draws the pause button and a row of hints over the practice, and nothing at all while time is
 * held. The hints follow whoever is played by hand: the marker's controls when the player bowls,
 * otherwise those for batting.
 */
using Zorvanta.Game.BallPlay;
using Zorvanta.Game.BallPlay.BattingInput;
using Zorvanta.Game.BallPlay.Deliveries;
using Zorvanta.Game.Match.Screens.Hud;
using Zorvanta.Platform.Input;
using Zorvanta.Platform.Interface;
using Zorvanta.Platform.Interface.Handling;
using Zorvanta.Platform.Interface.Painting;
using Zorvanta.Platform.Interface.Widgets;
using Zorvanta.Platform.Screens;

namespace Zorvanta.Game.Nets;

/// <summary>The pause button and the hints during a practice.</summary>
sealed class NetDisplay() : Screen(ScreenLayer.Overlay)
{
    const float HintWidth = 460;
    const float HintHeight = 56;

    static readonly Shortcut escape = new(Key.Escape, PadButton.None);

    // One row for each device.
    static readonly HintLook[][] bowling = [Bowling("Drag", "Let go"), Bowling("Arrows", "Enter"), Bowling("Stick", "A")];

    BowlingController Bowler => field ??= Require<BowlingController>();
    PitchIndicator Marker => field ??= Require<PitchIndicator>();

    protected override void Draw(Ui ui)
    {
        if (Time.IsHeld)
            return;
        if (ui.IconButton("pause", Icon.Pause, HudLayout.Tool(ui, 0), Weight.Quiet, shortcut: Shortcut.Pause) || ui.WasUsed(escape))
            Require<NetPracticePauseMenu>().Open();

        // The device last used serves as the index, so the rows of the table must stand in the
        // order of that enum.
        var hints = Bowler.IsPlayedByHand ? bowling[(int)ui.LastUsed] : BattingHints.For(ui);
        // Two hints make a row of 2 * 460 = 920, which the columns then share without a gap.
        var row = Layout.Hud(ui).AtBottom(HintHeight).CenteredAcross(hints.Length * HintWidth);
        // Batting hints stay up, but bowling hints appear only while the marker can be moved.
        float seen = ui.Opened("hints", !Bowler.IsPlayedByHand || Marker.IsOpen);
        for (int i = 0; i < hints.Length; i++)
            ui.Show(hints[i], row.Column(i, hints.Length, gap: 0), seen);
    }

    static HintLook[] Bowling(string move, string choose) => [new(move, "Move the marker"), new(choose, "Bowl on this line")];
}

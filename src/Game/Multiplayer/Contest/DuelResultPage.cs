/*
 * Shows how the duel ended, with both scores and the rewards, and offers the ways out. The manager
 * sets the outcome and then opens the page, so the page can rely on there being one. Draw cuts its
 * rows from a ResultColumn from top to bottom, so the order of the calls is the layout.
 */
using Zorvanta.Game.Art.Signs;
using Zorvanta.Game.Foundation.Sound;
using Zorvanta.Game.Match.Rules.Results;
using Zorvanta.Game.Match.Screens.Results;
using Zorvanta.Game.Screens;
using Zorvanta.Platform.Interface;
using Zorvanta.Platform.Interface.Painting;
using Zorvanta.Platform.Interface.Widgets;
using Zorvanta.Platform.Screens;

namespace Zorvanta.Game.Multiplayer.Contest;

/// <summary>The last page of a duel. The rewards on it were paid already.</summary>
sealed class DuelResultPage() : Screen(ScreenLayer.Panel)
{
    const float SlideFrom = 300;

    /// <summary>
    /// The player leaves by one of the two buttons, whose methods release the held time and
    /// disconnect the room before loading a scene.
    /// </summary>
    protected override bool CanGoBack => false;

    MultiplayerGameManager Duel => field ??= Require<MultiplayerGameManager>();

    protected override void OnOpened()
    {
        if (Duel.Outcome!.Result == PlayerResult.Win)
            Host.Scenes.Find<SoundManager>()?.ClapPlayersOff(isVictory: true);
    }

    protected override void Draw(Ui ui)
    {
        // Read again in each frame, because the opponent's last ball can still arrive after the
        // duel has ended.
        var outcome = Duel.Outcome!;
        var player = Duel.Player;
        var opponent = Duel.Opponent;
        var column = new ResultColumn();
        ui.Fill(new ResultPictureLook(player.Team, outcome.Result, "", -ui.Window.Left, -ui.Window.Top));
        using (Enter(1, SlideFrom))
            ui.Write(StatsMenu.TitleOf(outcome.Result), column.Cut(120), Face.Hero, Tone.Chalk);
        // Info is empty when the runs decided the duel, but its row is cut all the same, so the
        // rows below stay in place.
        using (Enter(2, SlideFrom))
            ui.Write(
                outcome.Info,
                column.Cut(Space.Control, Space.Gap),
                Face.Head,
                outcome.Result == PlayerResult.Win ? Tone.Good : Tone.Muted
            );
        using (Enter(3, SlideFrom))
            DrawSide(ui, player, player.Team, column.Cut(104));
        using (Enter(4, SlideFrom))
            DrawSide(ui, opponent, opponent.Team.Beside(player.Team), column.Cut(104, Space.Margin));
        // A win with 40 runs shows 5 * 40 + 100 = 300 coins and 65 XPs.
        RewardLook.ShowEarnings(ui, column.Cut(120, Space.Near), Age, outcome.Coins, "COINS", outcome.Xps);
        ui.Show(new RewardLook(Icon.Token, outcome.Tokens, "TOKENS", "For your next duel", Tone.Token), column.Cut(120));
        var foot = ResultColumn.Foot;
        // HOME cuts its part from the foot first, and NEW DUEL fills what is left.
        if (ui.Button("HOME", foot.CutLeft(300, Space.Tight - Space.Large * Space.Lean), icon: Icon.Home))
            Duel.LoadHome();
        if (ui.Button("NEW DUEL", foot, Weight.Primary, Icon.Next))
            Duel.LoadMPHome();
    }

    static void DrawSide(Ui ui, DuelSide side, TeamBadge team, Box box)
    {
        // The total is cut from the right end first, and the owner's plate takes the rest of the
        // box.
        float overlap = -box.Height * Space.Lean;
        ui.Show(new DuelLooks.Total(side.Runs, side.Overs), box.CutRight(252, overlap));
        ui.Show(new DuelLooks.Owner(team, side.Name, IsRight: false) { StandsFree = true }, box);
    }
}

using Zorvanta.Game.Foundation;
using Zorvanta.Game.Foundation.Squads;
using Zorvanta.Game.Screens;
using Zorvanta.Game.Umpiring;
using Zorvanta.Platform.Interface;
using Zorvanta.Platform.Interface.Painting;
using Zorvanta.Platform.Interface.Widgets;
using Zorvanta.Platform.Screens;

namespace Zorvanta.Game.Presentation.CutScenes.Intro;

/// <summary>The panels over the intro's flight, one after the other and each whole at once, and the way to the toss.</summary>
sealed class IntroPanels() : Screen(ScreenLayer.Page)
{
    const float FactHeight = 96;
    const float SideHeight = 168;
    const float ListWidth = 510;
    const float RowHeight = 56;

    MatchIntroScene.Panel shown;

    MatchIntroScene Intro => field ??= Require<MatchIntroScene>();
    MatchFacts Facts => Intro.Facts;

    public override void GoBack() => Intro.GoToToss();

    protected override void Draw(Ui ui)
    {
        if (shown != Intro.Shown)
        {
            shown = Intro.Shown;
            EnterAgain();
        }
        var room = Layout.Hud(ui);
        var foot = room.CutBottom(Space.Large, Space.Gap);
        if (shown == MatchIntroScene.Panel.MatchInfo)
            ShowMatchInfo(ui, room, foot);
        else if (shown == MatchIntroScene.Panel.PitchInfo)
            ShowPitchInfo(ui, room with { Height = foot.Bottom - room.Top });
        else
            ShowPlayersList(ui, Layout.Canvas.Inset(Space.Margin, 0).CenteredDown(800).Moved(0, -Space.Margin));
        bool isLast = shown == MatchIntroScene.Panel.PlayersList;
        string next = isLast && !ChosenGround.IsBeach(Host.Preferences) ? "TOSS" : "SKIP";
        bool isPressed;
        using (Require<SkipPrompt>().Fade(ui))
            isPressed = ui.Button(next, foot.AtRight(260), Weight.Primary, Icon.Next);
        if (isPressed || SkipInput.IsWanted(Host))
            Intro.GoToToss();
    }

    void ShowMatchInfo(Ui ui, Box room, Box foot)
    {
        var sides = room.CutBottom(SideHeight, Space.Tight);
        using (Enter())
            ui.Show(new TabLook(Facts.MatchType), room.AtBottom(64).AtLeft(760));
        using (Enter())
            ui.Show(new SideLook(Facts.MyBadge, Facts.Mine.name, IsLeft: true), sides.Column(0, 2, 110));
        using (Enter(from: Space.Margin))
            ui.Show(new SideLook(Facts.TheirBadge, Facts.Theirs.name, IsLeft: false), sides.Column(1, 2, 110));
        using (Enter(from: 0))
            ui.Show(new VersusLook(), sides.CenteredAcross(184));
        for (int i = 0; i < Facts.Match.Length; i++)
            using (Enter())
                ui.Show(
                    new FactLook(Facts.Match[i].Label, Facts.Match[i].Value, IsFirst: i == 0),
                    foot.CutLeft(i == 0 ? 560 : 400, -Space.Tight)
                );
    }

    void ShowPitchInfo(Ui ui, Box room)
    {
        for (int i = Facts.Conditions.Length - 1; i >= 0; i--)
        {
            var (label, value) = Facts.Conditions[i];
            using (Enter())
                ui.Show(new FactLook(label, value, IsFirst: true), room.CutBottom(FactHeight, Space.Tight).AtLeft(640 - 22 * i));
        }
        using (Enter())
            ui.Show(new TabLook("CONDITIONS"), room.AtBottom(64).AtLeft(640));
    }

    // A man of each side stands between the lists.
    void ShowPlayersList(Ui ui, Box room)
    {
        ShowEleven(ui, room.AtLeft(ListWidth), Facts.MyBadge, Facts.Mine, from: -Space.Margin);
        ShowEleven(ui, room.AtRight(ListWidth), Facts.TheirBadge, Facts.Theirs, from: Space.Margin);
    }

    void ShowEleven(Ui ui, Box column, TeamBadge badge, XMLGamePlayers.Team team, float from)
    {
        using (Enter(from: from))
            ui.Show(new SideLook(badge, team.name, IsLeft: true, Leans: false), column.CutTop(124, Space.Tight));
        for (int i = 0; i < team.players.Count; i++)
        {
            var player = team.players[i];
            using (Enter(from: from))
                ui.Show(new ElevenRowLook(i + 1, player.name, player.isCaptain, player.isWicketKeeper), column.CutTop(RowHeight, 4));
        }
    }
}

using Zorvanta.Game.BallPlay;
using Zorvanta.Game.Foundation;
using Zorvanta.Game.Umpiring;
using Zorvanta.Platform.Interface;
using Zorvanta.Platform.Interface.Painting;
using Zorvanta.Platform.Interface.Widgets;
using Zorvanta.Platform.Screens;

namespace Zorvanta.Game.Presentation.CutScenes.Intro;

/// <summary>The panels over the intro's flight, one after the other and each whole at once, and the way to the toss.</summary>
sealed class IntroPanels() : Screen(ScreenLayer.Page)
{
    const float SideHeight = 132;
    const float ButtonWidth = 260;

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
            ShowPitchInfo(ui, ScoreCorners.Strip(ui));
        else
            ShowEleven(ui, foot);
        bool isLast = shown >= MatchIntroScene.Panel.FieldingEleven;
        string next = isLast && !ChosenGround.IsBeach(Host.Preferences) ? "TOSS" : "SKIP";
        bool isPressed;
        using (Require<SkipPrompt>().Fade(ui))
            isPressed = ui.Button(next, foot.AtRight(ButtonWidth), Weight.Primary, Icon.Next);
        if (isPressed || SkipInput.IsWanted(Host))
            Intro.GoToToss();
    }

    void ShowMatchInfo(Ui ui, Box room, Box foot)
    {
        var sides = room.CutBottom(SideHeight, Space.Tight);
        // Nobody's legs are seen between the panels.
        ui.Show(new Dim(1), ui.Window.AtBottom(ui.Window.Bottom - sides.MidY));
        using (Enter())
            ui.Show(new TabLook(Facts.MatchType), room.AtBottom(64).AtLeft(760));
        using (Enter())
            ui.Show(new SideLook(Facts.Mine.Badge, Facts.Mine.Team.name, IsLeft: true), sides.Column(0, 2, 110));
        using (Enter(from: Space.Margin))
            ui.Show(new SideLook(Facts.Theirs.Badge, Facts.Theirs.Team.name, IsLeft: false), sides.Column(1, 2, 110));
        using (Enter(from: 0))
            ui.Show(new VersusLook(), sides.CenteredAcross(184));
        for (int i = 0; i < Facts.Match.Length; i++)
            using (Enter())
                ui.Show(
                    new FactLook(Facts.Match[i].Label, Facts.Match[i].Value, IsFirst: i == 0),
                    foot.CutLeft(i == 0 ? 560 : 400, -Space.Tight)
                );
    }

    // As low as the score that lies there during play.
    void ShowPitchInfo(Ui ui, Box strip)
    {
        foreach (var (label, value) in Facts.Conditions)
        {
            var look = new ConditionLook(label, value);
            using (Enter())
                ui.Show(look, strip.CutLeft(look.Width, Space.Tight / 2 - strip.Height * Space.Lean));
        }
    }

    // It leaves the way to the toss free.
    void ShowEleven(Ui ui, Box foot)
    {
        foot.CutRight(ButtonWidth, Space.Gap);
        using (Enter())
            ElevenStrip.Show(
                ui,
                foot.AtBottom(ElevenStrip.Height),
                shown == MatchIntroScene.Panel.FieldingEleven ? Facts.Fielding : Facts.Batting
            );
    }
}

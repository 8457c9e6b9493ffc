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
    const float FactsHeight = 44;
    const float VersusWidth = 150;
    const float VersusGap = 90;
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
        var foot = Layout.Hud(ui).AtBottom(Space.Large);
        if (shown == MatchIntroScene.Panel.MatchInfo)
            ShowMatchInfo(ui, foot);
        else if (shown == MatchIntroScene.Panel.PitchInfo)
            ShowFacts(ui, ScoreCorners.Strip(ui), Facts.Conditions);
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

    // The sides have one row and the match a low line above it: the rest of the picture belongs to who will meet in it.
    void ShowMatchInfo(Ui ui, Box foot)
    {
        foot.CutRight(ButtonWidth, Space.Gap);
        using (Enter())
            ui.Show(new SideLook(Facts.Mine.Badge, Facts.Mine.Team.name, IsLeft: true), foot.Column(0, 2, VersusGap));
        using (Enter(from: Space.Margin))
            ui.Show(new SideLook(Facts.Theirs.Badge, Facts.Theirs.Team.name, IsLeft: false), foot.Column(1, 2, VersusGap));
        using (Enter(from: 0))
            ui.Show(new VersusLook(), foot.CenteredAcross(VersusWidth));
        ShowFacts(ui, foot.AtTop(FactsHeight).Moved(0, -FactsHeight - Space.Tight / 2), [("", Facts.MatchType), .. Facts.Match]);
    }

    void ShowFacts(Ui ui, Box strip, (string Label, string Value)[] facts)
    {
        foreach (var (label, value) in facts)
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

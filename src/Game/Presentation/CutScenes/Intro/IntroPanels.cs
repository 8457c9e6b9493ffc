/*
 * Shows the panel that fits the film's present moment, and leaves the film when asked to. Draw
 * reads the panel from MatchIntroScene, starts the entrance again when it has changed, and lays
 * the panel out in what the skip button leaves free. The words come from the scene's MatchFacts,
 * so the scene must have filled these in before anything is drawn. The button, the skip input and
 * GoBack all end in the scene's GoToToss.
 */
using Zorvanta.Game.Foundation;
using Zorvanta.Game.Umpiring;
using Zorvanta.Platform.Interface;
using Zorvanta.Platform.Screens;

namespace Zorvanta.Game.Presentation.CutScenes.Intro;

/// <summary>The panels over the film that opens a match, and the button that leads to the toss.</summary>
sealed class IntroPanels() : Screen(ScreenLayer.Page)
{
    // The panels keep to the edges, because the picture belongs to the people in it.
    const float FactsHeight = 46;
    const float SidesHeight = 60;
    const float SideWidth = 330;
    const float VersusWidth = 92;

    /// <summary>
    /// The panel that was drawn last. It is compared with the scene's, so that the entrance begins
    /// again only when the panel changes.
    /// </summary>
    MatchIntroScene.Panel shown;

    /// <summary>
    /// Only the scene is kept. The facts are read through it each time, because it makes new ones
    /// for each film.
    /// </summary>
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
        var foot = Layout.Hud(ui);
        // Only takes the button's room away from foot, so that no panel lies under it.
        foot.CutRight(SkipPrompt.ButtonWidth, Space.Gap);
        if (shown == MatchIntroScene.Panel.MatchInfo)
            ShowMatchInfo(ui, foot.AtBottom(SidesHeight));
        else if (shown == MatchIntroScene.Panel.PitchInfo)
            ShowFacts(ui, foot.AtTop(FactsHeight), Facts.Conditions); // at the top, beside the sky that they are about
        else
            using (Enter())
                ElevenList.Show(ui, foot, shown == MatchIntroScene.Panel.FieldingEleven ? Facts.Fielding : Facts.Batting);
        // Relies on the order of the enum, in which the two elevens come last. On a beach the
        // button still says SKIP, because GoToToss then goes straight to the match.
        bool showsEleven = shown >= MatchIntroScene.Panel.FieldingEleven;
        string next = showsEleven && !ChosenGround.IsBeach(Host.Preferences) ? "TOSS" : "SKIP";
        if (Require<SkipPrompt>().Button(ui, next) || SkipInput.IsWanted(Host))
            Intro.GoToToss();
    }

    void ShowMatchInfo(Ui ui, Box foot)
    {
        // Taken before the cuts below use up foot. The row is moved up by its own height and half
        // a tight space, so it ends just above the sides.
        var facts = foot.AtTop(FactsHeight).Moved(0, -FactsHeight - Space.Tight / 2);
        float lean = SidesHeight * Space.Lean;
        using (Enter())
        {
            ui.Show(new SideLook(Facts.Mine.Badge, Facts.Mine.Team.name, IsLeft: true), foot.CutLeft(SideWidth, -lean));
            ui.Show(new VersusLook(), foot.CutLeft(VersusWidth, -lean));
            ui.Show(new SideLook(Facts.Theirs.Badge, Facts.Theirs.Team.name, IsLeft: false), foot.CutLeft(SideWidth));
        }
        ShowFacts(ui, facts, [("", Facts.MatchType), .. Facts.Match]);
    }

    void ShowFacts(Ui ui, Box strip, (string Label, string Value)[] facts)
    {
        // Each box is as wide as its words, and the next begins where it ends. The gap is reduced
        // by the slant, so that the leaning edges stay half a tight space apart.
        foreach (var (label, value) in facts)
        {
            var look = new ConditionLook(label, value);
            using (Enter())
                ui.Show(look, strip.CutLeft(look.Width, Space.Tight / 2 - strip.Height * Space.Lean));
        }
    }
}

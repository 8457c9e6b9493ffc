/*
 * Shows one career visit as a menu page: the batsman's name plate on the left, three tabs beside
 * it, and the action buttons in the footer. OnChapterSelected has to run before anything is drawn,
 * because it fills the fields that the drawing reads and then opens the page itself. The buttons
 * hand over to other screens or to MyCareerManager, which loads the match and resets the career.
 * What they allow depends on the visit: whether he has retired, whether a match is saved, and
 * whether a team is still to be chosen.
 */
using Zorvanta.Game.Art.Signs;
using Zorvanta.Game.Career.Editor;
using Zorvanta.Game.Career.Friends;
using Zorvanta.Game.Career.Keepsakes;
using Zorvanta.Game.Career.Looks;
using Zorvanta.Game.Career.PressMeet;
using Zorvanta.Game.Career.Rules;
using Zorvanta.Game.Foundation;
using Zorvanta.Game.Screens;
using Zorvanta.Platform.Interface;
using Zorvanta.Platform.Interface.Painting;
using Zorvanta.Platform.Interface.Widgets;

namespace Zorvanta.Game.Career.Home;

/// <summary>The batsman on the ground of his next match, and beside him that match, his record and his friends.</summary>
sealed class CareerHome : MenuPage
{
    const string Retired = "You have retired";
    const string FinishTheMatch = "Finish your match first";
    const string ChooseASide = "Choose your team first";

    /// <summary>
    /// The order has to match the Tab enum, since the index of the chosen name is cast straight to
    /// a Tab.
    /// </summary>
    static readonly string[] tabNames = ["NEXT MATCH", "RECORD", "FRIENDS"];

    /// <summary>
    /// Null until the first OnChapterSelected, so IsRetired and the drawing must not be reached
    /// before that.
    /// </summary>
    CareerVisit visit = null!;
    NamePlate namePlate;
    NextMatchTab nextMatch = null!;
    RecordTab record = null!;
    string note = "";
    Tab tab;

    enum Tab
    {
        NextMatch,
        Record,
        Friends,
    }

    protected override string Title => "MY CAREER";
    protected override string Note => note;

    /// <summary>
    /// Looked up on first use and then kept, so that drawing doesn't search for the component
    /// again.
    /// </summary>
    MyCareerManager Manager => field ??= Require<MyCareerManager>();
    BatsmanPreview Preview => field ??= Require<BatsmanPreview>();
    FriendsBoard Friends => field ??= Require<FriendsBoard>();

    bool IsRetired => visit.Retirement == Retirement.Over;

    /// <summary>Opens the page for this visit, or brings it up to date.</summary>
    public void OnChapterSelected(CareerVisit current)
    {
        // The open tab is chosen afresh only for a different visit: the record for a retired
        // batsman, otherwise the next match. A refresh with the same visit leaves the player on
        // the tab he was reading.
        if (visit != current)
            tab = current.Retirement == Retirement.Over ? Tab.Record : Tab.NextMatch;
        visit = current;
        note = visit.Stage.Name;
        namePlate = NamePlate.Of(Host, visit);
        // The tabs work out their figures when they are built, so they are built anew even for the
        // same visit, or they would go on showing old numbers.
        nextMatch = new(Host, visit);
        record = new(visit.Career);
        Preview.Show(visit);
        Friends.UpdateFriendsSquad();
        // Comes last, when all that the page draws is in place.
        Open();
    }

    public override void GoBack() => Manager.LoadHome();

    protected override void DrawGround(Ui ui) => Preview.DrawVeil(ui);

    protected override void DrawContent(Ui ui, Box content)
    {
        // Cutting the plate's strip off first leaves the rest of the box to the tabs and their
        // content.
        using (Enter())
            ui.Show(namePlate, content.CutLeft(BatsmanPreview.Room, Space.Wide).AtBottom(NamePlate.Height));
        using (Enter(order: 1, from: Space.Margin))
        {
            // The tab bar takes 64 off the top, and the selected tab gets what remains.
            tab = (Tab)ui.Tabs(tabNames, (int)tab, content.CutTop(64));
            switch (tab)
            {
                case Tab.NextMatch:
                    nextMatch.Draw(ui, content);
                    break;
                case Tab.Record:
                    record.Draw(ui, content);
                    break;
                case Tab.Friends:
                    Friends.Draw(ui, content);
                    break;
            }
        }
        DrawFooterButtons(ui, Layout.BetweenBackAndNext);
        DrawPlay(ui);
    }

    void DrawFooterButtons(Ui ui, Box foot)
    {
        const float gap = -Space.Tight; // The slanting sides of the buttons reach into each other's boxes.
        // Retirement goes before a saved match, so a retired batsman reads that reason even if
        // both hold. Null means that nothing stands in the way.
        string? whyNot =
            IsRetired ? Retired
            : visit.IsMatchSaved ? FinishTheMatch
            : null;
        // The icon buttons are cut from the right end one after the other, so this one stands
        // outermost. The text buttons further down share what is left, and get more room when the
        // energy button is absent.
        if (ui.IconButton("new career", Icon.Again, foot.CutRight(104, gap), meaning: "Start a new career"))
            AskToReset();
        var cameraIcon = ShareButtonScript.IconFor(Host.Device);
        if (ui.IconButton("screenshot", cameraIcon, foot.CutRight(104, gap), meaning: "Take a picture"))
            Require<Screenshots>().OnShareButtonClicked();

        // A career costs no energy, but what the challenges have used up can be won back here too.
        bool isOutOfEnergy = Energy.Bars(Host.Preferences) == 0;
        if (isOutOfEnergy && ui.IconButton("energy", Icon.Energy, foot.CutRight(104, gap), meaning: "Energy for the challenges"))
            Require<EnergyPanel>().Open();

        // Must agree with the PRESS MEET condition below: a retired batsman has no fourth button,
        // so the other three share the whole width.
        int buttons = IsRetired ? 3 : 4;
        if (ui.Button("EDIT", foot.Column(0, buttons, gap), whyNot: whyNot))
        {
            Close();
            Require<BatsmanEditor>().OnEditPlayerClicked(visit);
        }
        if (ui.Button("AWARDS", foot.Column(1, buttons, gap)))
            Require<MyCareerAwardsManager>().OpenAwardsGallery(visit.Career);
        if (ui.Button("GALLERY", foot.Column(2, buttons, gap)))
            Host.Scenes.Load(SceneNames.Gallery);
        // The shared reason wins. Only without one does a missing match block the press meet, and
        // then the player is asked to choose a team.
        if (
            !IsRetired
            && ui.Button("PRESS MEET", foot.Column(3, buttons, gap), whyNot: whyNot ?? (visit.Match == null ? ChooseASide : null))
        )
            Require<PressMeetPanel>().OpenPressMeetPanel(visit);
    }

    void DrawPlay(Ui ui)
    {
        // An open offer has to be answered before there is a match to play, so it takes the place
        // of the play button. A retired batsman skips this branch and sees the other button with
        // the reason why it is blocked.
        if (visit.Offer is { } offer && !IsRetired)
        {
            if (ui.NextButton("CHOOSE TEAM"))
                Require<TeamSelectionPanel>().LoadCurStageTeamsToSelectPanel(offer);
        }
        else if (ui.NextButton(visit.IsMatchSaved ? "CONTINUE" : "PLAY", whyNot: IsRetired ? Retired : null))
            Manager.OnPlayRandomMatchSelected();
    }

    void AskToReset()
    {
        var career = visit.Career;
        string text =
            $"{PlayerName.Parse(career.name).Original} will be gone for good, with {career.matches_played} matches, "
            + $"{career.runs_scored} runs and every trophy.";

        var keep = new Answer("KEEP PLAYING");
        // Only this answer carries an action: the career is reset when it is picked, while the
        // other answer is given nothing to run.
        var delete = new Answer("DELETE CAREER", Manager.ResetMyCareer) { Loses = true };
        MessageBox.Show(Host, "START A NEW CAREER?", text, Tone.Danger, Icon.Again, keep, delete);
    }
}

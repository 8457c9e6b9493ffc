/*
 * Runs the set-up of one match as a walk through the values of Step, while the derived page
 * supplies the choices and decides where the way on leads. OnStart takes the choices from Offer
 * and then asks about saved games: one answer loads the saved match, the other calls Begin. From
 * then on TurnTo alone changes Current, DrawContent draws whatever belongs to it, and the button
 * in DrawWayOn calls GoOn. A derived page calls SavePrefsForGameScene before it loads the next
 * scene, because the choices live only in this page until then.
 */
using Zorvanta.Game.Foundation;
using Zorvanta.Game.Match.Rules.Saving;
using Zorvanta.Game.Screens;
using Zorvanta.Platform.Interface;
using Zorvanta.Platform.Interface.Painting;
using Zorvanta.Platform.Interface.Widgets;

namespace Zorvanta.Game.FrontEnd.SetUp;

/// <summary>The set-up of a single match: both teams first, and then overs and difficulty.</summary>
abstract class SingleMatchPage(int format) : MenuPage
{
    const float HeadHeight = 104;

    /// <summary>
    /// The order matters: GoBack subtracts one from the current step, and derived pages may compare
    /// steps or add one. SavedGame must stay first, since it is the default value that Current has
    /// until Begin is called.
    /// </summary>
    protected enum Step
    {
        SavedGame,
        Teams,
        MatchSettings,
        Stadium,
    }

    /// <summary>The choices that this kind of match offers.</summary>
    protected sealed record Choices(TeamSide Player, TeamSide Opponent, OptionCard Overs, OptionCard Difficulty);

    /// <summary>
    /// Null until OnStart has called Offer, so Offer itself must not read it.
    /// </summary>
    protected Choices Chosen { get; private set; } = null!;

    protected Step Current { get; private set; }

    /// <summary>
    /// Formats count from 1 and the names from 0, so format 1 takes the name at index 0.
    /// </summary>
    protected override string Title { get; } = GameData.MATCH_FORMAT_NAMES[format - 1].ToUpperInvariant();

    protected override string Note =>
        Current switch
        {
            Step.Teams => "Your side is on the left",
            Step.MatchSettings => "How long, and how hard?",
            _ => "",
        };

    /// <summary>
    /// Stadium leads back to MatchSettings and that to Teams; from Teams, or while the saved game
    /// is still in question, the page is left.
    /// </summary>
    public override void GoBack()
    {
        if (Current > Step.Teams)
            TurnTo(Current - 1);
        else
            Host.Scenes.Load(SceneNames.LoadingHome);
    }

    protected abstract Choices Offer();

    protected abstract void GoOn();

    protected override void OnStart()
    {
        // The choices come before the check, because Begin can already need them, as when a
        // derived page settles a fee for the chosen teams.
        Chosen = Offer();
        Require<SavedGameChecker>().CheckSavedGames(() => Host.Scenes.Load(SceneNames.LoadingMatch), Begin);
    }

    /// <summary>Called when there is no saved match, or it was discarded.</summary>
    protected virtual void Begin() => TurnTo(Step.Teams);

    protected void TurnTo(Step step)
    {
        Current = step;
        EnterAgain();
    }

    protected virtual void SavePrefsForGameScene() =>
        MatchSetup.Choose(
            Host.Preferences,
            format: format,
            playerTeamType: Chosen.Player.Type,
            playerTeamId: Chosen.Player.Team.id,
            opponentTeamType: Chosen.Opponent.Type,
            opponentTeamId: Chosen.Opponent.Team.id,
            overs: Chosen.Overs.Value,
            difficulty: Chosen.Difficulty.Value
        );

    protected virtual void DrawWayOn(Ui ui)
    {
        if (ui.NextButton())
            GoOn();
    }

    protected override void DrawContent(Ui ui, Box content)
    {
        if (Current == Step.SavedGame)
            return;
        if (Current == Step.Teams)
            DrawTeams(ui, content);
        else
            DrawSettings(ui, content);
        // This holds on the settings too, not just on the teams: with equal ids the way on isn't
        // drawn, so GoOn can't be reached from here.
        if (Chosen.Player.Team.id == Chosen.Opponent.Team.id)
            ui.Write("A team can't play against itself", Layout.Foot, Face.Row, Tone.Coin, Align.Right);
        else
            DrawWayOn(ui);
    }

    void DrawTeams(Ui ui, Box content)
    {
        using (Enter(from: -900))
            Chosen.Player.Show(ui, TeamCarousel.SideOf(content, CarouselSide.Left), CarouselSide.Left);
        using (Enter(from: 900))
            Chosen.Opponent.Show(ui, TeamCarousel.SideOf(content, CarouselSide.Right), CarouselSide.Right);
        using (Enter(order: 6, from: 0))
            TeamCarousel.ShowVersus(ui, content);
    }

    void DrawSettings(Ui ui, Box content)
    {
        // The pairing's strip is cut off the top of content, so what is drawn below shares only
        // the rest.
        using (Enter())
            ui.Show(
                new PairingLook(
                    Chosen.Player.Carousel.Badge,
                    Chosen.Player.Team.name,
                    Chosen.Opponent.Carousel.Badge,
                    Chosen.Opponent.Team.name
                ),
                content.CutTop(HeadHeight, Space.Gap)
            );
        if (Current == Step.Stadium)
        {
            ui.Show(new PhotoCard(Postcard.Of(Host, "ground_a"), "STADIUM A", "A green pitch, by day") { IsChosen = true }, content);
            return;
        }
        using (Enter(order: 1))
            Chosen.Overs.Show(ui, content.Column(0, 2, Space.Gap));
        using (Enter(order: 2, from: Space.Margin))
            Chosen.Difficulty.Show(ui, content.Column(1, 2, Space.Gap));
    }
}

/*
 * Leads through choosing teams, overs, stadium and squads in one scene, with step as the state
 * that DrawContent, GoOn and GoBack share. OnStart builds the two sides and then asks about a
 * saved match; only the second callback moves the step to Countries. Leaving Countries stores the
 * teams and loads their squads, which the last step lists. Choosing a cricketer there sets form,
 * which covers the step until the edit is saved or left.
 */
using System.Runtime.InteropServices;
using Zorvanta.Game.Foundation;
using Zorvanta.Game.Foundation.Squads;
using Zorvanta.Game.FrontEnd.Squads;
using Zorvanta.Game.Match.Rules.Saving;
using Zorvanta.Game.Screens;
using Zorvanta.Platform.Interface;
using Zorvanta.Platform.Interface.Painting;
using Zorvanta.Platform.Interface.Widgets;

namespace Zorvanta.Game.FrontEnd.Older;

/// <summary>The older set-up of a match, all in one scene. No button leads here.</summary>
sealed class TeamSelectUIManager : MenuPage
{
    const int ShortestName = 3;

    /// <summary>
    /// The order counts: GoOn and GoBack move by one, and titles has an entry for each step in the
    /// same order.
    /// </summary>
    enum Step
    {
        SavedGame,
        Countries,
        Overs,
        Stadium,
        Squads,
    }

    /// <summary>One of the two teams: its carousel and its list.</summary>
    sealed record Side(TeamCarousel Carousel, SquadList List, CarouselSide Place)
    {
        /// <summary>
        /// Empty until the teams have been chosen, and replaced as a whole by LoadSquads.
        /// </summary>
        public List<XMLGamePlayers.Player> Squad { get; set; } = [];
    }

    static readonly string[] titles = ["TEAMS", "TEAMS", "OVERS", "STADIUM", "SQUADS"];

    XMLPlayersReader xmlPlayers = null!;
    Side[] sides = [];
    CricketerForm? form;
    /// <summary>
    /// Begins at SavedGame, where DrawContent returns early, so it doesn't index sides before
    /// OnStart has filled it.
    /// </summary>
    Step step;

    protected override string Title => form == null ? titles[(int)step] : "EDIT PLAYER";

    public override void GoBack()
    {
        // An open form closes first, without a write to the team file. From Countries the way
        // leads home, not back to SavedGame.
        if (form != null)
            form = null;
        else if (step > Step.Countries)
            step--;
        else
            Host.Scenes.Load(SceneNames.LoadingHome);
    }

    protected override void OnStart()
    {
        xmlPlayers = new XMLPlayersReader(Host);
        var last = MatchSetup.Read(Host.Preferences);
        sides = [NewSide("team", CarouselSide.Left, last.PlayerTeamId), NewSide("opponent", CarouselSide.Right, last.OpponentTeamId)];
        Require<SavedGameChecker>().CheckSavedGames(() => Host.Scenes.Load(SceneNames.LoadingMatch), () => step = Step.Countries);
    }

    protected override void DrawContent(Ui ui, Box content)
    {
        if (form != null)
        {
            DrawEdit(ui, content, form);
            return;
        }
        switch (step)
        {
            case Step.SavedGame:
                return;
            case Step.Countries:
                foreach (var side in sides)
                    side.Carousel.Show(ui, TeamCarousel.SideOf(content, side.Place), side.Place);
                TeamCarousel.ShowVersus(ui, content);
                break;
            case Step.Overs:
                Require<OversAndDifficultyManager>().Show(ui, content.CutBottom(2 * Space.Large + Space.Near));
                ui.Show(new PhotoCard(Postcard.Of(Host, "overs"), "HOW LONG, AND HOW HARD?"), content);
                break;
            case Step.Stadium:
                Require<StadiumSelectionManager>().Show(ui, content);
                break;
            default:
                DrawSquads(ui, content);
                break;
        }
        // Both carousels hold the same list, so equal indexes mean one team against itself, and
        // the button is then not offered.
        if (sides[0].Carousel.Index != sides[1].Carousel.Index && ui.NextButton(step == Step.Squads ? "PLAY" : "NEXT"))
            GoOn();
    }

    Side NewSide(string name, CarouselSide place, string lastTeam)
    {
        var teams = xmlPlayers.Teams;
        // If the team is not in this format's list, the left side takes entry 0 and the right side
        // entry 1, so that two unknown teams still make a pair.
        int lastUsed = teams.FindIndex(team => team.id == lastTeam);
        var carousel = new TeamCarousel(Host, name);
        carousel.SetTeams(
            teams,
            lastUsed >= 0 ? lastUsed
                : place == CarouselSide.Left ? 0
                : 1
        );
        return new(carousel, new SquadList($"{name} player", "SQUAD", rowHeight: 54), place);
    }

    void GoOn()
    {
        if (step == Step.Squads)
        {
            Host.Scenes.Load(SceneNames.LoadingMatch);
            return;
        }
        // The step moves on in any case, but only the old value Countries goes further: Countries
        // becomes Overs and the teams are stored, while Overs just becomes Stadium.
        if (step++ != Step.Countries)
            return;
        MatchSetup.Choose(
            Host.Preferences,
            playerTeamType: xmlPlayers.TeamType,
            playerTeamId: sides[0].Carousel.Team.id,
            opponentTeamType: xmlPlayers.TeamType,
            opponentTeamId: sides[1].Carousel.Team.id
        );
        LoadSquads();
    }

    void LoadSquads()
    {
        foreach (var side in sides)
            side.Squad = xmlPlayers.SquadOf(side.Carousel.Team.id);
    }

    void DrawSquads(Ui ui, Box content)
    {
        for (int i = 0; i < sides.Length; i++)
        {
            var (side, column) = (sides[i], content.Column(i, sides.Length, Space.Wide));
            ui.Show(new TeamHeadLook(side.Carousel.Badge, side.Carousel.Team.name), column.CutTop(Space.Large));
            if (side.List.Show(ui, column, CollectionsMarshal.AsSpan(side.Squad), side.Carousel.Badge.First) is { } cricketer)
                form = new CricketerForm(cricketer) { HasLettering = false, ShortestName = ShortestName };
        }
    }

    void DrawEdit(Ui ui, Box content, CricketerForm edit)
    {
        edit.Show(ui, content.CutLeft(1040, Space.Wide));
        var cricketer = edit.Edited;
        ui.Show(
            new CricketerSheet(TeamBadge.Of(Host, $"{cricketer.teamType}/{cricketer.teamId}"), cricketer),
            content.AtTop(CricketerSheet.Height)
        );
        if (!ui.NextButton("SAVE", Icon.Check, whyNot: edit.Complaint))
            return;
        xmlPlayers.SaveEditedPlayerInfo(cricketer);
        // Both squads are read again, since a new captain or keeper also changes the others of his
        // team.
        LoadSquads();
        form = null;
    }
}

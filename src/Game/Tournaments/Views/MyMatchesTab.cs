using Zorvanta.Game.Foundation;
using Zorvanta.Game.Tournaments.Records;
using Zorvanta.Game.Tournaments.Rules;
using Zorvanta.Platform.Interface;
using Zorvanta.Platform.Interface.Widgets;

namespace Zorvanta.Game.Tournaments.Views;

/// <summary>The player's own matches as a row of cards, below a banner with his place in the table.</summary>
sealed class MyMatchesTab(TournamentViewData viewData) : ITournamentTab
{
    // So wide that a part of the fifth card is seen, and shows that the row can be scrolled.
    const float NarrowestCard = 412;
    const int MostCardsWithoutScrolling = 5;

    readonly ScrollList list = new("match")
    {
        Size = NarrowestCard,
        Gap = Space.Near,
        IsSideways = true,
    };
    MatchCardLook[] cards = [];
    BannerLook banner;
    int? cardToShow;

    public string Name => "MY MATCHES";

    public void InitData()
    {
        var tournament = viewData.Tournament;
        var matches = tournament.GetMyMatches();
        int next = matches.FindIndex(match => !match.isFinished);
        cards = [.. matches.Select((match, i) => CardOf(match, isNext: i == next))];
        list.Count = cards.Length;

        // Begins with the last result, and the next match beside it.
        cardToShow = Math.Max(next - 1, 0);

        var state = tournament.State;
        var mine = viewData.EntrantOf(tournament.MyTeamName);
        string terms = $"{mine.Name}   ·   {state.total_overs} overs   ·   {GameData.DIFFICULTIES[state.difficulty_level - 1]}";
        banner = new(viewData.Competition, StandingOf(tournament), terms, viewData.Manager.FullPrize, viewData.Manager.Kind.PrizeBalances);
    }

    public void Show(Ui ui, Box box)
    {
        ui.Show(banner, box.CutTop(BannerLook.Height, Space.Gap));
        if (cards.Length <= MostCardsWithoutScrolling)
            list.Size = (box.Width + list.Gap) / cards.Length;
        foreach (var row in list.Rows(ui, box))
        {
            ui.Show(cards[row.Index] with { Control = row.State }, row);
            if (row.WasClicked && cards[row.Index].State == FixtureStatus.Ongoing)
                viewData.Manager.LoadMatch();
        }

        // A list can only be moved after it was shown once.
        if (cardToShow is { } index)
            list.Jump(index);
        cardToShow = null;
    }

    static string StandingOf(Tournament tournament)
    {
        if (tournament.Rules.IsSeries)
            return SeriesScore.Of(tournament.Fixtures).Text;
        var (place, row) = tournament.RankMyTeam();
        return row.played > 0
            ? $"{Utility.NumberToName(place)} with {row.points} {(row.points == 1 ? "point" : "points")}"
            : $"The top {tournament.Rules.Qualifiers} go through";
    }

    MatchCardLook CardOf(MatchFixture match, bool isNext) =>
        new(
            match.matchNum,
            viewData.EntrantOf(match.teamA),
            viewData.EntrantOf(match.teamB),
            isNext ? FixtureStatus.Ongoing
                : match.isFinished ? FixtureStatus.Finished
                : FixtureStatus.Upcoming,
            ResultLabel.GetMatchResult(match, " WON"),
            ResultLabel.LetterFor(match, viewData.Tournament.MyTeamName)
        );
}

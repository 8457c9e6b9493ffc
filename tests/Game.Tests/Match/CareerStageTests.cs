/*
 * Checks how CareerStages reads and updates a career's progress, which is kept in strings. A
 * fixture lists its matches in order of play, each as opponent, underscore, result and colon,
 * where 0 is still to play, 1 won and 2 lost.
 */
using Zorvanta.Game.Match.Career;

namespace Zorvanta.Game.Tests.Match;

public sealed class CareerStageTests
{
    static readonly string[] cup = CareerStages.MatchTypes("STREET_TC"); // Four league matches, a semi-final and the final.
    static readonly string[] series = CareerStages.MatchTypes("T20S_TC"); // Three matches.

    /// <summary>
    /// One win in four league matches ends the cup in the third row, and a lost semi-final does so
    /// in the fourth.
    /// </summary>
    [Theory]
    [InlineData("A_1:B_1:C_2:D_0:E_0:F_0:", false)]
    [InlineData("A_1:B_1:C_2:D_2:E_0:F_0:", false)] // Half of the league won: on to the semi-final.
    [InlineData("A_1:B_2:C_2:D_2:E_0:F_0:", true)]
    [InlineData("A_1:B_1:C_1:D_1:E_2:F_0:", true)]
    [InlineData("A_1:B_1:C_1:D_1:E_1:F_1:", true)]
    public void A_tournament_is_over_when_it_is_won_or_lost(string fixture, bool isOver) =>
        Assert.Equal(isOver, CareerStages.IsTournamentComplete("STREET_TC", fixture, cup));

    /// <summary>
    /// Two wins of three do not end a series early; the last match has to be played.
    /// </summary>
    [Theory]
    [InlineData("A_1:A_1:A_0:", false)]
    [InlineData("A_1:A_2:A_1:", true)]
    public void A_series_is_over_with_its_last_match(string fixture, bool isOver) =>
        Assert.Equal(isOver, CareerStages.IsTournamentComplete("T20S_TC", fixture, series));

    [Fact]
    public void A_result_is_entered_where_the_next_match_stands()
    {
        // B_0 is the first entry without a result, so it takes the 2, and its opponent becomes BEL
        // in capitals.
        Assert.Equal("A_1:BEL_2:C_0:", CareerStages.GetUpdatedResultInStageFixture("A_1:B_0:C_0:", "bel", 2));
        Assert.Equal("ST_L2", CareerStages.GetTournamentMatchType("STREET_TC", "A_1:B_0:C_0:"));
        Assert.Equal("STREET_TC=0:BSL=3:PPL=0", CareerStages.GetTournamentsWonList("STREET_TC=0:BSL=2:PPL=0", "BSL_TP"));
    }

    [Fact]
    public void After_the_first_run_the_stages_come_round_again() =>
        Assert.Equal(["STREET_P", "WC_TC", "BSL_TC", "WC_TC", "BSL_TC"], new[] { 1, 22, 23, 30, 31 }.Select(CareerStages.GetStageId));
}

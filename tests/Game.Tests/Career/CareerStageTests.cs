/*
 * Checks the rules of a career without the game running: which stage follows, when a tournament is
 * over, when a batsman is promoted, made captain or retired, and how cups are counted. Careers are
 * built at a stage with a string of results and run counts, then given to
 * StageProgress.UpdateStageDetails, which changes the career it gets and returns the progress. The
 * tests therefore look at both. In the result strings W and L are played matches.
 */
using Zorvanta.Game.Career.Rules;
using static Zorvanta.Game.Tests.Career.Careers;

namespace Zorvanta.Game.Tests.Career;

public sealed class CareerStageTests
{
    /// <summary>
    /// In these rows the tournaments repeat every eight stages: 23, 31 and 39 are all BSL_TC. From
    /// 27 on the age is 32 plus half the stages since, rounded down, so 30 gives 32 + 1 = 33.
    /// </summary>
    [Theory]
    [InlineData(1, "STREET_P", 16)]
    [InlineData(22, "WC_TC", 29)]
    [InlineData(23, "BSL_TC", 30)]
    [InlineData(25, "ASIAC_TC", 30)]
    [InlineData(27, "WT20_TC", 32)]
    [InlineData(30, "WC_TC", 33)]
    [InlineData(31, "BSL_TC", 34)]
    [InlineData(35, "WT20_TC", 36)]
    [InlineData(39, "BSL_TC", 38)]
    public void After_the_first_run_the_stages_come_round_and_two_make_a_year(int number, string id, int age) =>
        Assert.Equal((id, age), (new CareerStage(number).Id, new CareerStage(number).Age));

    /// <summary>
    /// Stage 2 judges its first four matches only when all are played: two wins go on, one does
    /// not, and LLL- is still open. Losing the fifth then knocks out, while the sixth finishes
    /// either way. Stage 11 wants more than three wins from six, and stage 16 has five matches and
    /// needs three wins.
    /// </summary>
    [Theory]
    [InlineData(2, "", TournamentStanding.Open)]
    [InlineData(2, "LLL-??", TournamentStanding.Open)]
    [InlineData(2, "WLLW??", TournamentStanding.Open)]
    [InlineData(2, "WLLL??", TournamentStanding.KnockedOut)]
    [InlineData(2, "WWWWL?", TournamentStanding.KnockedOut)]
    [InlineData(2, "WWWWW?", TournamentStanding.Open)]
    [InlineData(2, "WWWWWL", TournamentStanding.Finished)]
    [InlineData(2, "WWLLWW", TournamentStanding.Finished)]
    [InlineData(11, "WWWLLL??", TournamentStanding.KnockedOut)]
    [InlineData(11, "WWWLLWL?", TournamentStanding.Finished)]
    [InlineData(16, "WWW--", TournamentStanding.Open)]
    [InlineData(16, "WWLLL", TournamentStanding.KnockedOut)]
    [InlineData(16, "LLWWW", TournamentStanding.Finished)]
    public void A_tournament_ends_by_its_results(int stage, string results, TournamentStanding state) =>
        Assert.Equal(state, FixtureList.Parse(Fixtures(results)).StateIn(new(stage)));

    [Fact]
    public void Objectives_count_over_the_whole_career_and_give_one_stage_at_a_time()
    {
        var career = At(3).WithObjectivesMet();
        // One four short: 29 holds the career at stage 3, though the other counts are met.
        career.fours--;
        Assert.Equal(new ObjectiveCounts(350, 25, 29, 3), StageProgress.UpdateStageDetails(career, isMatchInProgress: false).Done);
        Assert.Equal(3, career.stage);

        // Enough for many stages at once, yet a single update may move the career only from 3 to
        // 4.
        career.With(new CareerStage(9).CumulativeObjectives with { Awards = 8 });
        var progress = StageProgress.UpdateStageDetails(career, isMatchInProgress: false);
        Assert.Equal((4, true, true, 1), (career.stage, progress.IsPromoted, career.is_captain, career.curStage_momawards));
        // Five equal parts: three are full, the awards stand at one of two, and one is empty, so
        // 3.5 / 5 = 0.7.
        Assert.Equal((3 + 0.5f) / 5, progress.Overall);
    }

    [Fact]
    public void A_record_with_too_few_runs_for_its_stage_falls_back_and_counts_on_from_there()
    {
        var beyond = new ObjectiveCounts(Runs: 10, Sixes: 0, Fours: 3, Awards: 0);
        // The totals cover stages 1 and 2 with 10 runs and 3 fours to spare. The career falls from
        // 5 to 3, and just that surplus counts there.
        var career = At(5).With(new CareerStage(2).CumulativeObjectives + beyond);
        Assert.Equal(beyond, StageProgress.UpdateStageDetails(career, isMatchInProgress: false).Done);
        Assert.Equal(3, career.stage);
    }

    /// <summary>
    /// The objectives are met in each row, so the results alone decide: matches still to play hold
    /// him at 2, while four losses end the tournament and let him pass.
    /// </summary>
    [Theory]
    [InlineData("WW--??", 2)]
    [InlineData("LLLL??", 3)]
    [InlineData("WWWWWW", 3)]
    public void A_tournament_must_be_over_though_not_won(string results, int stage) =>
        Assert.Equal(
            stage,
            StageProgress.UpdateStageDetails(At(2, Fixtures(results)).WithObjectivesMet(), isMatchInProgress: false).Stage.Number
        );

    [Fact]
    public void The_last_tournament_doesnt_pass_for_the_next()
    {
        var career = At(10, Fixtures("LLLLLL???")).With(new CareerStage(12).CumulativeObjectives);
        // This update moves him to stage 11. The six losses belong to stage 10, so the second
        // update must find the new tournament open and not promote him again.
        StageProgress.UpdateStageDetails(career, isMatchInProgress: false);
        Assert.Equal(
            (11, TournamentStanding.Open),
            (career.stage, StageProgress.UpdateStageDetails(career, isMatchInProgress: false).Tournament)
        );
    }

    [Theory]
    [InlineData(true, false)]
    [InlineData(false, true)]
    public void Nobody_is_promoted_in_the_middle_of_a_match_or_after_his_last(bool isMatchSaved, bool isRetired)
    {
        // The objectives are met, so only the saved match or the retirement can hold the promotion
        // back.
        var career = At(1).WithObjectivesMet();
        career.is_retired_match_over = isRetired;
        Assert.False(StageProgress.UpdateStageDetails(career, isMatchSaved).IsPromoted);
    }

    /// <summary>
    /// A lost final leaves him captain, an earlier knock-out does not. Stepping down counts for the
    /// stage it was done at: 2 takes the captaincy here, 1 lies behind him.
    /// </summary>
    [Theory]
    [InlineData("WWWWWL", 0, true)]
    [InlineData("WWWWL?", 0, false)]
    [InlineData("W---??", 2, false)]
    [InlineData("W---??", 1, true)]
    public void A_captain_stays_until_he_is_knocked_out_or_steps_down(string results, int steppedDownAt, bool isCaptain)
    {
        var career = At(2, Fixtures(results));
        StageProgress.UpdateStageDetails(career, isMatchInProgress: false, steppedDownAt);
        Assert.Equal(isCaptain, career.is_captain);
    }

    /// <summary>
    /// Both stage and side count: from 35 an ODI player may retire and at 39 he must, while a club
    /// side holds him at neither. An announcement has no effect at stage 34.
    /// </summary>
    [Theory]
    [InlineData(34, "ODI", true, Retirement.NotYet)]
    [InlineData(35, "PLC", false, Retirement.NotYet)]
    [InlineData(35, "ODI", false, Retirement.Possible)]
    [InlineData(39, "BSL", false, Retirement.NotYet)]
    [InlineData(39, "ODI", false, Retirement.Forced)]
    [InlineData(39, "ODI", true, Retirement.Announced)]
    public void Only_an_old_international_retires(int stage, string teamType, bool isAnnounced, Retirement expected) =>
        Assert.Equal(expected, Ageing.CheckRetirementEligibility(At(stage), teamType, isAnnounced));

    [Theory]
    [InlineData("BSL_TP", "BSL")]
    [InlineData("PLC_TC", "PLC")]
    [InlineData("WC_TC", "WC_TC")]
    public void A_won_final_counts_for_its_own_cup_only(string stageId, string cup)
    {
        // The same final is won twice, the second on top of the first list, so the count has to
        // add up and not restart at 1.
        string cups = CupsWon.GetTournamentsWonList(CupsWon.GetTournamentsWonList(CupsWon.None, stageId), stageId);
        Assert.Equal(2, CupsWon.GetAwardCount(cup, cups));
        // The list holds entries of the form name=count between colons; just one may differ from
        // zero, or the win was credited to another cup as well.
        Assert.Single(cups.Split(':'), entry => !entry.EndsWith("=0", StringComparison.Ordinal));
    }
}

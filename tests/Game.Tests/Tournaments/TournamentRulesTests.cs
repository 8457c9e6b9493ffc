/*
 * Checks the tournament rules without any screens: how fixtures are drawn, how matches without the
 * player are decided, how tables rank, and how knockouts and series reach an outcome. Many
 * expected results are short strings with one letter for a team or a result, and Pairs brings
 * fixtures into the same form. Drawn returns a tournament with its fixtures generated, while Play
 * takes a Knockout through the player's ties and simulates the others in between. The constructor
 * seeds the random numbers before each test.
 */
using Zorvanta.Game.Tournaments.Kinds;
using Zorvanta.Game.Tournaments.Records;
using Zorvanta.Game.Tournaments.Rules;
using Zorvanta.Platform;

namespace Zorvanta.Game.Tests.Tournaments;

public sealed class TournamentRulesTests
{
    public TournamentRulesTests() => Seed(1);

    /// <summary>
    /// Round one is BA CH DG EF and round two CA DB EH FG: A keeps its place while the seven others
    /// move one step round the circle.
    /// </summary>
    [Fact]
    public void The_circle_keeps_the_first_team_and_moves_the_others_on() =>
        Assert.Equal("BA CH DG EF CA DB EH FG", Pairs(Schedule.InRounds(Letters(8)).Take(8)));

    [Theory]
    [InlineData(5)]
    [InlineData(6)]
    [InlineData(7)]
    [InlineData(10)]
    public void Every_pair_meets_once_and_nobody_plays_a_bye(int count)
    {
        var teams = Letters(count);
        // Five teams give the ten pairs AB to DE, already in order. Letters within a fixture are
        // sorted too, so BA counts as AB, and a missing pair, a repeated one or a bye makes the
        // sequences differ.
        var pairs = teams.SelectMany((a, i) => teams.Skip(i + 1).Select(b => a + b));
        foreach (var fixtures in new[] { Schedule.InRounds(teams), Schedule.Shuffled(teams) })
            Assert.Equal(pairs, fixtures.Select(f => string.Concat(new[] { f.teamA, f.teamB }.Order())).Order());
    }

    [Fact]
    public void Two_groups_take_turns_and_every_team_plays_once_a_round()
    {
        // Two groups of ten give 45 matches each. Odd match numbers belong to the first table and
        // even ones to the second.
        var cup = Drawn(TournamentKinds.WorldCup20.Rules, "IND");
        Assert.Equal(Enumerable.Range(1, 90), cup.Fixtures.Select(f => f.matchNum));
        Assert.All(cup.Fixtures, f => Assert.Contains(cup.Tables[(f.matchNum - 1) % 2], row => row.teamName == f.teamB));
        Assert.All(cup.Fixtures.Chunk(10), round => Assert.Equal(20, round.SelectMany(f => new[] { f.teamA, f.teamB }).Distinct().Count()));
    }

    [Theory]
    [InlineData("MUS", "PLC", 8)]
    [InlineData("IND", "ODI", 8)]
    [InlineData("KEN", "ODI", 7)]
    public void The_first_league_is_one_of_clubs_for_a_club_and_one_of_nations_for_any_nation(string team, string type, int regulars)
    {
        var rules = TournamentKinds.Plc.Rules;
        string[] teams = [.. Drawn(rules, team).Tables[0].Select(row => row.teamName)];
        Assert.Equal((type, 8, regulars), (rules.TeamsFor(team).TeamType, teams.Length, teams.Count(rules.TeamsFor(team).Contains)));
        Assert.Contains(team, teams);
        Assert.Empty(teams.Except(TeamList.ByType[type].Split(' ')));
    }

    [Theory]
    [InlineData("", 450, 450, 30)]
    [InlineData("A", 1000, 0, 0)]
    [InlineData("A B", 450, 450, 30)]
    public void A_strong_team_beats_any_other_and_equal_teams_win_equally_often(string strong, int winsOfA, int winsOfB, int spread)
    {
        var awards = Enumerable
            .Range(0, 1000)
            .Select(_ => AutoResults.Play(new() { teamA = "A", teamB = "B" }, [.. strong.Split(' ')]))
            .Select(static match => (A: match.AwardOf("A"), B: match.AwardOf("B")))
            .ToList();

        // A tenth of the matches between equal teams is tied.
        Assert.InRange(awards.Count(static match => match.A.Points == TableAward.MATCH_WIN_POINTS), winsOfA - spread, winsOfA + spread);
        Assert.InRange(awards.Count(static match => match.B.Points == TableAward.MATCH_WIN_POINTS), winsOfB - spread, winsOfB + spread);
        // With both sides strong this is 1000 - 450 - 450 = 100, so 70 to 130 ties pass. With only
        // A strong it is 0, and the zero spread allows no exception.
        int ties = 1000 - winsOfA - winsOfB;
        Assert.InRange(awards.Count(static match => match.A.Points == match.B.Points), ties - spread, ties + spread);
        Assert.All(awards, static match => Assert.Equal(TableAward.MATCH_WIN_POINTS, match.A.Points + match.B.Points));
        Assert.All(awards.SelectMany(static match => new[] { match.A, match.B }), static award =>
        {
            // The winner's range starts at 0.1, where the loser's ends, so a winner never has the
            // lower rate. A tied side may lie anywhere in both ranges.
            var (least, most) = award.Points switch
            {
                TableAward.MATCH_WIN_POINTS => (0.1f, 1.5f),
                0 => (-1.1f, 0.1f),
                _ => (-1.1f, 1.5f),
            };
            Assert.InRange(award.NetRR, least, most);
        });
    }

    [Theory]
    [InlineData("A B", 1000, 1000)]
    [InlineData("B", 0, 0)]
    [InlineData("", 510, 590)]
    public void A_level_knockout_goes_to_the_side_named_first(string strong, int least, int most)
    {
        var tie = new PlayOffsFixture { teamA = "A", teamB = "B" };
        // The range 510 to 590 centres on 550, which matches the 450 wins plus 100 ties of equal
        // sides in the test above, with the ties falling to A.
        Assert.InRange(Enumerable.Range(0, 1000).Count(_ => AutoResults.WinnerOf(tie, [.. strong.Split(' ')]) == "A"), least, most);
    }

    [Fact]
    public void Nothing_is_played_beyond_the_players_next_match()
    {
        var league = Drawn(TournamentKinds.Bsl.Rules, "COC");
        foreach (var match in league.GetMyMatches())
        {
            // The simulation has to stop just before the player's match: if his next is number 6,
            // five are finished. Only his own booked result lets the next pass go further.
            league.UpdateMatchResults();
            Assert.Equal(match.matchNum - 1, league.Fixtures.Count(f => f.isFinished));
            league.SetMyTeamResult(match.matchNum, TableAward.Win(1), TableAward.Loss(-1));
        }
    }

    [Fact]
    public void A_table_ranks_by_points_then_matches_then_run_rate_and_else_keeps_its_order()
    {
        static PointsTable Row(string team, int points, int played, float rate) =>
            new()
            {
                teamName = team,
                points = points,
                played = played,
                netRR = rate,
            };

        // A leads on points despite a poor rate, B follows with three matches played, and C has
        // the best rate of the rest. E and D are equal throughout, so E stays ahead only if the
        // sort is stable.
        List<PointsTable> table = [Row("E", 2, 2, 0), Row("D", 2, 2, 0), Row("C", 2, 2, 3), Row("B", 2, 3, -1), Row("A", 3, 2, -2)];
        Standings.Rank(table);
        Assert.Equal("ABCED", string.Concat(table.Select(row => row.teamName)));
    }

    [Theory]
    [InlineData("A", "WW", "AB CD BC AB", "A")]
    [InlineData("A", "LWW", "AB CD AC BA", "A")]
    [InlineData("B", "LL", "AB CD BC AC", "A")]
    [InlineData("D", "WWL", "AB CD BD AD", "A")]
    public void The_playoffs_give_the_top_two_a_second_chance(string team, string results, string ties, string champion)
    {
        var playOffs = new Knockout(KnockoutBrackets.PlayOffs, [], namesLosers: true);
        // First meets second and third meets fourth; then the loser of the first tie plays the
        // winner of the second for a place in the final. In the row LWW, A loses to B, beats C and
        // wins the final BA.
        playOffs.SetPlayOffsRound([TableOf("ABCDE")]);
        Play(playOffs, team, results);
        Assert.Equal((ties, champion), (Pairs(playOffs.Fixtures), playOffs.Outcome!.Winner));
    }

    [Fact]
    public void The_last_eight_are_seeded_across_the_groups()
    {
        var stages = new Knockout(KnockoutBrackets.LastEight, [], namesLosers: false);
        stages.SetPlayOffsRound([TableOf("ABCDE"), TableOf("abcde")]);
        // Without results, play halts at Da, the player's own tie. AB is paired but not yet
        // played, and CTBD is C against the still unknown winner of Da.
        Play(stages, "a", "");
        Assert.Equal("Ad Bc Cb Da AB CTBD TBDTBD", Pairs(stages.Fixtures));
        Assert.False(stages.Fixtures[4].isFinished);
        Play(stages, "a", "WWW");
        Assert.Equal(("Ad Bc Cb Da AB Ca Aa", new TournamentOutcome("a", "A")), (Pairs(stages.Fixtures), stages.Outcome));
    }

    /// <summary>
    /// WW leaves no outcome although 2 - 0 cannot be caught, because the third match is still to be
    /// played. The odd prize shows the rounding: half of 15001 is paid as 7500.
    /// </summary>
    [Theory]
    [InlineData("WW", "IND lead the series 2 - 0", null)]
    [InlineData("WTT", "IND lead the series 1 - 0", 15001)]
    [InlineData("LWL", "AUS lead the series 2 - 1", 7500)]
    [InlineData("WTL", "Series Level 1 - 1", 7500)]
    public void A_series_is_played_out_and_pays_half_unless_it_is_won(string results, string text, int? prize)
    {
        var series = new Tournament(
            TournamentRules.Series,
            new()
            {
                player_team_id = "IND",
                oppo_team_id = "AUS",
                total_matches = 3,
            }
        );
        series.GenerateFixtures();
        foreach (var (i, result) in results.Index())
        {
            var (mine, theirs) = result switch
            {
                'W' => (TableAward.Win(0), TableAward.Loss(0)),
                'L' => (TableAward.Loss(0), TableAward.Win(0)),
                _ => (TableAward.Tie(0), TableAward.Tie(0)),
            };
            series.SetMyTeamResult(i + 1, mine, theirs);
        }
        Assert.Equal((text, prize), (SeriesScore.Of(series.Fixtures).Text, series.Outcome?.ShareOf("IND", 15001)));
    }

    /// <summary>
    /// The host is not kept: constructing it is what sets the seed for the code under test.
    /// </summary>
    static void Seed(int seed) => _ = new Host(new() { Seed = seed, DataPath = Path.GetTempPath() });

    static string[] Letters(int count) => [.. Enumerable.Range('A', count).Select(letter => $"{(char)letter}")];

    static string Pairs<T>(IEnumerable<T> fixtures)
        where T : IFixture => string.Join(' ', fixtures.Select(f => f.teamA + f.teamB));

    static List<PointsTable> TableOf(string teams) => [.. teams.Select(team => new PointsTable { teamName = $"{team}" })];

    static Tournament Drawn(TournamentRules rules, string team)
    {
        var tournament = new Tournament(rules, new() { player_team_id = team });
        tournament.GenerateFixtures();
        return tournament;
    }

    // All others are strong, so the side named first wins every simulated match.
    static void Play(Knockout knockout, string team, string results)
    {
        void Simulate() => knockout.UpdatePlayOffsMatchResults(team, [.. "ABCDabcd".Select(letter => $"{letter}")]);

        // Ties ahead of the player's first are decided here, and the pass after each booked result
        // fills in the pairings that NextOf needs.
        Simulate();
        foreach (char result in results)
        {
            // NextOf must find a tie, so the results may not outlast the team's run: after LL, B
            // has none left.
            knockout.SetMyTeamPlayOffsResult(knockout.Fixtures.NextOf(team)!.matchNum, team, result == 'W');
            Simulate();
        }
    }
}

/*
 * Plays each kind of tournament from its set-up to its payout, for a player who wins, ties at the
 * key moments or loses throughout. Play is the whole road: it books one result after another
 * through Visitor, restarts the game between the steps, then checks the headline, the coins and
 * the emptied save. The expected road, overs, match count and prize come from the kinds table, and
 * ResultOf turns a Fortune into the result of each match. After each result AssertTablesAddUp
 * compares the tables with the finished fixtures.
 */
using Zorvanta.Game.Foundation;
using Zorvanta.Game.Foundation.Squads;
using Zorvanta.Game.Tournaments.Kinds;
using Zorvanta.Game.Tournaments.Rules;
using Zorvanta.Game.Tournaments.Saving;

namespace Zorvanta.Game.Tests.Tournaments;

/// <summary>Every tournament from its set-up to its prize.</summary>
public sealed class WholeTournamentTests
{
    const string Beach = SceneNames.TournamentSettings;
    const string Stadium = SceneNames.StadiumSelection;

    /// <param name="Matches">Of a player who wins them all.</param>
    sealed record Expected(int MatchFormat, string Road, string TeamType, int Overs, int Matches, int Account, int Beach);

    /// <summary>
    /// Matches are written as league matches plus knockout ties. The last two numbers are the full
    /// prize for each of the two purses, which Play scales by halves.
    /// </summary>
    static readonly Dictionary<int, Expected> kinds = new()
    {
        [GameData.PLC] = new(3, Beach, "PLC", 20, 7 + 2, 25000, 25000),
        [GameData.PPL] = new(4, Beach, "PPL", 20, 5 + 2, 25000, 0),
        [GameData.BSL] = new(5, Stadium, "BSL", 20, 6 + 2, 25000, 0),
        [GameData.APL] = new(6, Stadium, "APL", 20, 7 + 2, 25000, 0),
        [GameData.COF] = new(17, Stadium, "COF", 20, 7 + 2, 25000, 0),
        [GameData.ASIA_CUP] = new(26, Beach, "BEACH", 20, 6 + 1, 0, 10000),
        [GameData.WORLD_CUP_50] = new(8, Stadium, "ODI", 50, 7 + 3, 50000, 0),
        [GameData.WORLD_CUP_20] = new(9, Stadium, "ODI", 20, 9 + 3, 30000, 0),
        [GameData.ODI_SERIES] = new(25, Stadium, "ODI", 50, 3, 15000, 0),
    };

    public enum Fortune
    {
        WinsAll,
        TiesFirstAndFinal,
        LosesAll,
    }

    /// <summary>
    /// A kind that is added to TournamentKinds.All also needs an entry in kinds, or its lookup in
    /// Play throws.
    /// </summary>
    public static IEnumerable<object[]> Roads =>
        from kind in TournamentKinds.All
        from fortune in Enum.GetValues<Fortune>()
        select new object[] { kind.Format, fortune };

    [Theory]
    [Trait("Speed", "Slow")]
    [MemberData(nameof(Roads))]
    public void A_tournament_is_played_to_its_end_and_pays_once_however_often_the_game_is_killed(int format, Fortune fortune) =>
        Play(format, fortune);

    /// <summary>
    /// Runs one full tournament without the Slow trait, so a quick test run covers the whole road
    /// too.
    /// </summary>
    [Fact]
    public void The_shortest_league_is_won_and_pays_its_prize() => Play(GameData.PPL, Fortune.WinsAll);

    static void Play(int format, Fortune fortune)
    {
        var expected = kinds[format];
        // Visitor multiplies the seed by 1000 and adds one at each restart, so runs repeat exactly
        // while each kind draws its own numbers.
        using var player = new Visitor(TournamentKinds.Of(format)!, seed: format);
        player.Begin();

        int played = 0;
        while (player.Manager.Tournament.CurrentMatch != null)
        {
            // Killed once on the fixtures screen, once on the road to the match, and once as soon as its result is in the file.
            player.ComeBackAnotherDay();
            // Read before the result is booked, because booking moves the tournament on.
            bool isFinal = player.Manager.Tournament.IsFinalNext;
            player.Press("play");
            AssertReadyForMatch(player, expected);
            Assert.Equal(isFinal ? 1 : 0, player.Store.Get(GameData.PREFS_IS_TOURNAMENT_FINALS, -1));
            // No screen is entered after this restart, so Book has to work from what is on the
            // disk.
            player.Restart();
            player.Book(ResultOf(fortune, isFirstMatch: played == 0, isFinal));
            player.ComeBackAnotherDay();
            AssertTablesAddUp(player.Manager.Tournament);
            Assert.Empty(player.Host.Ui.CutWords);
            played++;
            // Stops a tournament that would not end: with 7 expected matches, the ninth fails.
            Assert.True(played <= expected.Matches + 1);
        }

        bool isSeries = format == GameData.ODI_SERIES;
        // The order of the arms matters. A tied final makes the player runner-up with half the
        // prize, but a series tied at its ends is still won in the middle. Losing a whole series
        // pays half as well, while losing a whole league pays nothing.
        var (headline, halvesOfPrize) = (fortune, isSeries) switch
        {
            (Fortune.WinsAll, _) or (Fortune.TiesFirstAndFinal, true) => ("CHAMPIONS", 2),
            (Fortune.TiesFirstAndFinal, _) or (_, true) => ("RUNNERS-UP", 1),
            _ => (LastPlace(player.Kind.Rules.TeamSets[0]), 0),
        };
        Assert.Contains(headline, player.Words);
        if (fortune == Fortune.WinsAll || isSeries)
            Assert.Equal(expected.Matches, played);

        player.Press("HOME");
        Assert.Equal((0, 0), player.Coins);
        player.ComeBackAnotherDay();
        // The result must still be on show while a prize is waiting. Without a prize, only the two
        // World Cups show it again.
        Assert.Equal(halvesOfPrize > 0 || format is GameData.WORLD_CUP_50 or GameData.WORLD_CUP_20, player.Words.Contains(headline));

        // Kept in a variable because the exit leaves the screen that Manager is looked up on. The
        // direct call then repeats the exit, which must not pay twice.
        var manager = player.Manager;
        player.Press("exit");
        manager.OnPlayOffsExitClicked();
        Assert.Equal(SceneNames.LoadingHome, player.Scene);
        player.Restart();
        // Read after a restart, so the coins must be on the disk. The runner-up of the Asia Cup
        // gets 10000 * 1 / 2 = 5000 in the beach purse and nothing in the account.
        Assert.Equal((expected.Account * halvesOfPrize / 2, expected.Beach * halvesOfPrize / 2), player.Coins);
        Assert.True(new TournamentStateSaver(player.Kind).LoadTournamentState() is { version: "v125", state: null });
        player.Enter();
        Assert.DoesNotContain("CONTINUE", player.Words);
    }

    static char ResultOf(Fortune fortune, bool isFirstMatch, bool isFinal) =>
        fortune switch
        {
            Fortune.LosesAll => 'L',
            Fortune.TiesFirstAndFinal when isFirstMatch || isFinal => 'T',
            _ => 'W',
        };

    /// <summary>
    /// Eight teams in a single group give 8TH PLACE. The fixed ending suits group sizes from 4 to
    /// 20.
    /// </summary>
    static string LastPlace(TeamSet teams) => $"{teams.Groups[0].Length}TH {(teams.Groups.Length > 1 ? "IN GROUP" : "PLACE")}";

    static void AssertReadyForMatch(Visitor player, Expected expected)
    {
        var store = player.Store;
        Assert.Equal(
            (expected.Road, expected.MatchFormat, expected.Overs, expected.TeamType, expected.TeamType),
            (
                player.Scene,
                store.Get(GameData.PREFS_MATCH_FORMAT, 0),
                store.Get(GameData.PREFS_MATCH_OVERS, 0),
                store.Get(GameData.PREFS_LAST_SEL_PLAYER_TEAM_TYPE, ""),
                store.Get(GameData.PREFS_LAST_SEL_OPPONENT_TEAM_TYPE, "")
            )
        );
        // Loads the squads as a match would need them, to prove that the stored choice leads to
        // two different teams of eleven.
        var squads = player.Host.Scenes.Add("squads").Add<XMLGamePlayers>();
        squads.LoadAllPlayers();
        Assert.Equal((11, 11), (squads.GetMyCurrentTeam().players.Count, squads.GetMyOpponentTeam().players.Count));
        Assert.NotEqual(squads.GetMyCurrentTeam().id, squads.GetMyOpponentTeam().id);
    }

    static void AssertTablesAddUp(Tournament tournament)
    {
        var finished = tournament.Fixtures.Where(fixture => fixture.isFinished).ToList();
        // Finished fixtures must form an unbroken run from the first, so no match is decided ahead
        // of an earlier one.
        Assert.Equal(tournament.Fixtures.Take(finished.Count), finished);
        foreach (var table in tournament.Tables)
        {
            // Looking at teamA alone counts each fixture once, as both its teams share a table.
            // Three matches then give 6 appearances and 6 points, since a win brings 2 + 0 and a
            // tie 1 + 1.
            int matches = finished.Count(fixture => table.Any(row => row.teamName == fixture.teamA));
            Assert.Equal((2 * matches, 2 * matches), (table.Sum(row => row.played), table.Sum(row => row.points)));
            Assert.Equal(table.Sum(row => row.won), table.Sum(row => row.lost));
            Assert.All(table, row => Assert.Equal((row.played, row.points), (row.won + row.lost + row.tied, 2 * row.won + row.tied)));
        }
    }
}

/*
 * Checks what tournaments keep on disk and in the preferences, and what survives when the game is
 * stopped at a bad moment. A visitor plays one kind of tournament, either through its screens or
 * by booking results directly. Opening the fixture manager again reads the saved record, so many
 * tests change or damage a file between two openings. Prizes and results must count once, even if
 * a step is repeated after a restart.
 */
using System.Xml.Linq;
using Zorvanta.Game.Foundation;
using Zorvanta.Game.Match.Rules.Results;
using Zorvanta.Game.Match.Rules.Saving;
using Zorvanta.Game.Tests.Match;
using Zorvanta.Game.Tournaments;
using Zorvanta.Game.Tournaments.Kinds;
using Zorvanta.Game.Tournaments.Records;
using Zorvanta.Game.Tournaments.Saving;

namespace Zorvanta.Game.Tests.Tournaments;

public sealed class SavedTournamentTests
{
    /// <summary>
    /// The names are joined and compared as one string, so the order of the elements counts as
    /// well.
    /// </summary>
    const string Terms = "total_overs difficulty_level current_match_num match_fixtures";

    // csharpier-ignore
    [Theory]
    [InlineData(3, "ipl", "PREFS_PLAYOFFS_SET", $"{Terms} points_table", "playoffs_fixtures", "winningTeam losingTeam")]
    [InlineData(11, "asia_cup", "PREFS_ASIA_CUP_PLAYOFFS_SET", $"{Terms} points_table", "playoffs_fixtures", "winningTeam losingTeam")]
    [InlineData(
        8,
        "wc50",
        "PREFS_WORLD_CUP_50STAGES_SET",
        $"{Terms} groupA_points_table groupB_points_table",
        "stage_fixtures",
        "winningTeam"
    )]
    [InlineData(25, "odis", null, $"oppo_team_id total_matches {Terms} player_team_type oppo_team_type", null, null)]
    public void Each_kind_writes_its_own_elements(int format, string name, string? key, string elements, string? bracket, string? results)
    {
        using var player = new Visitor(TournamentKinds.Of(format)!);
        // Reads the file anew at each call, so the same function shows the state before and after
        // the matches.
        XElement Saved() => XElement.Parse(TournamentState.DecryptAndDeserialize($"{name}_tournament_state.xml")!);
        static string Names(XElement? parent) => string.Join(' ', parent!.Elements().Select(element => element.Name));

        // Opening is enough to write the first record; no match has been played yet.
        FixtureManager.Open(player.Kind);
        var root = Saved();
        Assert.Equal(($"{name}_tournament_state", "v125"), (root.Name.LocalName, root.Element("version")!.Value));
        Assert.Equal($"player_team_id {elements}", Names(root.Element("state")));
        Assert.Equal(
            "matchNum teamA teamB isFinished teamAPoints teamBPoints teamANetRR teamBNetRR",
            Names(root.Descendants("fixture").First())
        );
        // The series has neither a table nor a bracket to check, so its case ends here.
        if (bracket == null)
            return;
        Assert.Equal("teamName played won lost tied nr points netRR", Names(root.Descendants("row").First()));
        // The flag is 0 at the start and must be 1 once the tournament has been played to its end.
        Assert.Equal(0, player.Store.Get(key!, 0));

        PlayOut(player, 'W');
        Assert.Equal($"matchNum teamA teamB isFinished {results}", Names(Saved().Descendants(bracket).Elements("fixture").First()));
        // With no match left, the current match number is -1.
        Assert.Equal(("-1", 1), (Saved().Descendants("current_match_num").Single().Value, player.Store.Get(key!, 0)));
    }

    [Theory]
    [InlineData('W', 2, 1, 0, -1)]
    [InlineData('L', 0, -1, 2, 1)]
    [InlineData('T', 1, 0.5f, 1, 0.5f)]
    public void A_result_is_worth_fixed_points_and_run_rates_and_is_booked_once(
        char result,
        int points,
        float runRate,
        int theirPoints,
        float theirRunRate
    )
    {
        using var player = new Visitor(TournamentKinds.Apl);
        FixtureManager.Open(player.Kind)!.LoadMatch();
        player.Book(result);
        // The same match is booked again with another result, for example L after W. The first
        // booking must stand, and no second match may be finished by it.
        player.Book(result == 'W' ? 'L' : 'W');
        var match = Assert.Single(FixtureManager.Open(player.Kind)!.Tournament.GetMyMatches(), match => match.isFinished);
        Assert.Equal(
            (new(points, runRate), new(theirPoints, theirRunRate)),
            (match.AwardOf("PES"), match.AwardOf(match.OpponentOf("PES")))
        );
    }

    /// <summary>
    /// Each entry changes a loaded state in place. The positions need a full record: 28 fixtures
    /// for index 27, five table rows and four bracket fixtures for index 3.
    /// </summary>
    static readonly Dictionary<string, Action<TournamentState.State>> damages = new()
    {
        ["a fixture is missing"] = state => state.match_fixtures.RemoveAt(27),
        ["a number is out of place"] = state => state.match_fixtures[3] = state.match_fixtures[3] with { matchNum = 99 },
        ["a stranger plays"] = state => state.match_fixtures[3] = state.match_fixtures[3] with { teamA = "../x" },
        ["a table is short"] = state => state.points_table.RemoveRange(0, 5),
        ["the bracket is short"] = state => state.playoffs_fixtures.RemoveAt(3),
        ["there is no such difficulty"] = state => state.difficulty_level = 7,
    };

    /// <summary>
    /// Only the names go to the theory, which looks up the change by its name.
    /// </summary>
    public static TheoryData<string> Damages => [.. damages.Keys];

    [Theory]
    [MemberData(nameof(Damages))]
    public void A_record_that_does_not_fit_its_kind_counts_as_none(string damage)
    {
        using var player = new Visitor(TournamentKinds.Apl);
        // Played to the end, so that the bracket has the fixtures that one of the damages removes.
        PlayOut(player, 'W');
        var saver = new TournamentStateSaver(player.Kind);
        var record = saver.LoadTournamentState()!;
        damages[damage](record.state!);
        saver.SaveTournamentState(record);
        // The saver has written the damaged record in its normal form, so it must be turned down
        // for its content and not because it is unreadable.
        Assert.Null(FixtureManager.Open(player.Kind));
    }

    [Fact]
    public void A_file_that_cannot_be_read_is_left_alone_and_the_player_can_still_begin_anew()
    {
        using var player = new Visitor(TournamentKinds.Cof);
        player.Begin();
        SaveMatchOf(GameData.COF);
        // Three bytes replace the record while a saved match still belongs to the tournament.
        player.Host.Data.Write(player.Kind.Competition.File, [1, 2, 3]);

        player.Book('W');
        player.Open(player.Kind.Competition.FixturesScene);
        player.Press("OK");
        Assert.False(player.Host.Ui.Find("CONTINUE")!.Value.IsEnabled);
        player.Press("NEW");
        // Choosing NEW drops the saved match at once but leaves the unreadable file as it is.
        Assert.Equal([1, 2, 3], player.Host.Data.Read(player.Kind.Competition.File));
        Assert.Empty(new MatchStateSaver().LoadMatchState()!.formats!);
        player.Press("NEXT", "NEXT");
        Assert.Contains("PLAY", player.Words);
    }

    [Fact]
    public void The_asian_cup_resumes_its_own_match_and_a_new_cup_does_not()
    {
        using var player = new Visitor(TournamentKinds.AsiaCup);
        player.Begin();
        player.Press("play");
        SaveMatchOf(GameData.BEACH_CUP);
        player.ComeBackAnotherDay();
        // The stadium "7" stands only in the saved match, so finding it in the preferences shows
        // that this match was taken up.
        Assert.Equal("7", player.Store.Get(GameData.PREFS_SELECTED_STADIUM, ""));
        player.Press("play");
        Assert.Equal(SceneNames.LoadingMatch, player.Scene);

        player.Open(player.Kind.Competition.SetUpScene);
        player.Press("NEW", "NEXT", "NEXT", "play");
        // The saved match would lead straight to loading. A new cup has to ask for its settings
        // first.
        Assert.Equal(SceneNames.TournamentSettings, player.Scene);
    }

    [Fact]
    public void A_game_killed_between_the_two_balances_pays_each_of_them_once()
    {
        using var player = new Visitor(TournamentKinds.Plc);
        player.Store.Set(GameData.PREFS_IPL_PRIZE_MONEY, 8333);
        var manager = PlayOut(player, 'W');

        // The beach is paid first; the game dies before anything else reaches the disk.
        new Game.Foundation.Files.PrefsStateSaver().AddCoinsOnce(manager.PlayersPrize, player.Kind.Competition.KeyName);
        // After the restart only the first payment is known. Leaving the playoffs pays again under
        // the same key, so that balance must stay at 8333 while the other one still receives its
        // share.
        player.Restart();
        FixtureManager.Open(player.Kind)!.OnPlayOffsExitClicked();
        player.Restart();
        Assert.Equal((8333, 8333), player.Coins);

        // A second tournament of the same kind uses the same key and must pay in full again, which
        // makes 16666 in each balance.
        PlayOut(player, 'W').OnPlayOffsExitClicked();
        Assert.Equal((2 * 8333, 2 * 8333), player.Coins);
    }

    [Theory]
    [InlineData('W', true)]
    [InlineData('L', false)]
    public void Nobody_gives_up_a_prize_unasked(char result, bool isPrizeWaiting)
    {
        using var player = new Visitor(TournamentKinds.Apl);
        player.Store.Set(GameData.PREFS_APL_PRIZE_MONEY, 7500);
        PlayOut(player, result);
        // The tournament is over but its prize has not been collected, so coming back must mention
        // it to a winner and only to him.
        player.Enter();
        Assert.Equal(isPrizeWaiting, player.Words.Any(line => line.Contains("your prize is waiting")));
    }

    [Fact]
    public void A_prize_in_beach_coins_finds_a_purse_even_when_its_file_is_damaged()
    {
        using var player = new Visitor(TournamentKinds.AsiaCup);
        player.Store.Set(GameData.PREFS_ASIA_CUP_PRIZE_MONEY, 7500);
        var manager = PlayOut(player, 'W');
        // The purse is damaged after the win and before the payment, so the payment itself has to
        // cope with it.
        player.Host.Data.Write(StateFiles.Beach, [1, 2, 3]);
        manager.OnPlayOffsExitClicked();
        Assert.Equal((0, 7500), player.Coins);
    }

    [Fact]
    public void A_played_match_reaches_its_series_once_even_when_the_game_dies_before_forgetting_it()
    {
        using var ground = new MatchGround(format: GameData.ODI_SERIES, choose: _ =>
            FixtureManager.Open(TournamentKinds.OdiSeries)!.LoadMatch()
        );
        ground.PlayOut();
        // Kept before the way home clears the match and written back afterwards. The disk then
        // looks as if the game had died after booking the result but before deleting the match.
        byte[] unforgotten = ground.Host.Data.Read(StateFiles.Match)!;
        bool isWon = ground.Result.CurMatchResult == PlayerResult.Win;
        ground.Result.Home();
        ground.Host.Data.Write(StateFiles.Match, unforgotten);

        var series = FixtureManager.Open(TournamentKinds.OdiSeries)!;
        Assert.False(series.IsMatchInProgress);
        var store = ground.Host.Preferences;
        // The match is really played, so either side may win. In both cases the series stands at
        // match 2 with one result booked.
        Assert.Equal(
            (2, isWon ? 1 : 0, isWon ? 0 : 1),
            (store.Get("PREFS_ODIS_CMN", 0), store.Get("PREFS_ODIS_PW", 0), store.Get("PREFS_ODIS_OW", 0))
        );
    }

    [Fact]
    public void Nine_tournaments_run_side_by_side()
    {
        using var player = new Visitor(TournamentKinds.Plc);
        // All kinds share one preference for the player's team, so it is set to the kind's default
        // just before each opening.
        var begun = TournamentKinds.All.ToDictionary(
            kind => kind,
            kind =>
            {
                player.Store.Set(GameData.PREFS_LAST_SEL_PLAYER_TEAM, kind.DefaultTeam);
                return FixtureManager.Open(kind)!.Tournament.Fixtures;
            }
        );
        PlayOut(player, 'L').OnPlayOffsExitClicked();
        player.Restart();
        // Leaves out the first kind, which must be the one played out above. The others have to
        // keep the fixtures they began with.
        Assert.All(begun.Skip(1), one => Assert.Equal(one.Value, FixtureManager.Open(one.Key)!.Tournament.Fixtures));
    }

    /// <summary>
    /// Books the same result for each match until none is left, and returns the manager without
    /// collecting the prize. The manager is opened again after each booking, so the next match
    /// comes from the saved record.
    /// </summary>
    static FixtureManager PlayOut(Visitor player, char result)
    {
        var manager = FixtureManager.Open(player.Kind)!;
        while (manager.Tournament.CurrentMatch != null)
        {
            manager.LoadMatch();
            player.Book(result);
            manager = FixtureManager.Open(player.Kind)!;
        }
        return manager;
    }

    /// <summary>
    /// Saves the least that a match in progress needs here: the format it belongs to and a stadium
    /// to recognise it by.
    /// </summary>
    static void SaveMatchOf(int format) => new MatchStateSaver().SaveMatchState(new() { formats = [new() { id = format, stadium = "7" }] });

    [Fact]
    public void A_tournament_that_was_cleared_away_is_not_offered_again_after_a_kill()
    {
        using var player = new Visitor(TournamentKinds.Of(GameData.PPL)!);
        player.Begin();
        player.Restart();
        player.Enter();
        // Shows that the tournament was on offer after a restart; otherwise its absence at the end
        // would prove nothing.
        Assert.Contains("CONTINUE", player.Words);
        player.Open(SceneNames.Home);
        player.Press("LATER", "settings", "MISC", "CLEAR SAVED MATCHES", "CLEAR");
        // The second restart shows that the clearing has reached the disk and not only the running
        // game.
        player.Restart();
        player.Enter();
        Assert.DoesNotContain("CONTINUE", player.Words);
    }
}

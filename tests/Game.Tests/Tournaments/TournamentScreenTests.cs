/*
 * Drives the tournament screens as a player would and checks what they show and store. Each test
 * makes a Visitor for one kind of tournament, presses controls by name, and then reads the words
 * on the screen, the current scene or the preferences. Enter stops at the set-up screen, while
 * Begin goes on to the fixtures, where Manager becomes available. Coming back another day rebuilds
 * the game from its data folder, so whatever is checked after that must have been saved.
 */
using Zorvanta.Game.Foundation;
using Zorvanta.Game.FrontEnd.Home;
using Zorvanta.Game.Tournaments.Kinds;
using Zorvanta.Game.Tournaments.Records;
using Zorvanta.Game.Tournaments.Saving;

namespace Zorvanta.Game.Tests.Tournaments;

public sealed class TournamentScreenTests
{
    /// <summary>
    /// The opening terms of the Asia Cup pay 10000. More overs raise that to 15000, while two steps
    /// down in difficulty leave a third, rounded down to 3333.
    /// </summary>
    [Theory]
    [InlineData(GameData.PLC, "AFABPFQBVGDRBQGFJW76", "OVERS less", 15000)]
    [InlineData(GameData.BSL, "PREFS_BSL_PRIZE_MONEY", "OVERS more,DIFFICULTY less,DIFFICULTY less", 12500)]
    [InlineData(GameData.ASIA_CUP, "PREFS_ASIA_CUP_PRIZE_MONEY", "DIFFICULTY less,DIFFICULTY less", 3333)]
    [InlineData(GameData.ASIA_CUP, "PREFS_ASIA_CUP_PRIZE_MONEY", "OVERS more", 15000)]
    [InlineData(GameData.WORLD_CUP_50, "PREFS_WORLD_CUP_50_PRIZE_MONEY", "OVERS less,DIFFICULTY less", 25000)]
    [InlineData(GameData.ODI_SERIES, "PREFS_ODIS_PRIZE_MONEY", "MATCHES more,DIFFICULTY more", 50000)]
    public void The_prize_follows_the_terms(int format, string key, string presses, int prize)
    {
        using var player = new Visitor(TournamentKinds.Of(format)!);
        player.Enter();
        player.Press("NEXT");
        Assert.Empty(player.Host.Ui.CutWords);
        player.Press(presses.Split(','));
        Assert.Contains($"{prize}", player.Words);
        // The default of 0 makes the test fail if the prize was shown but not stored.
        Assert.Equal(prize, player.Store.Get(key, 0));
    }

    [Fact]
    public void The_carousel_offers_only_the_teams_that_take_part()
    {
        using var player = new Visitor(TournamentKinds.AsiaCup);
        player.Enter();
        player.Press("team more", "NEXT", "NEXT");
        Assert.Equal("BAN", player.Manager.Tournament.MyTeamName);
    }

    [Fact]
    public void A_series_needs_two_teams_takes_its_fee_once_and_keeps_their_types()
    {
        using var player = new Visitor(TournamentKinds.OdiSeries);
        PreferenceUtility.AddCoins(700);
        player.Enter();
        player.Press("team more");
        // This choice of teams cannot go on, so the button is missing until the types below are
        // changed.
        Assert.Null(player.Host.Ui.Find("NEXT"));
        // The fee is paid once, and going back and on again must not ask for it a second time: 700
        // - 500 leaves 200.
        player.Press("team type more", "opponent type more", "opponent type more", "NEXT", "PAY 500", "BACK", "NEXT", "NEXT");
        Assert.Equal(200, player.Coins.Account);

        player.ComeBackAnotherDay();
        Assert.Contains("Series Level 0 - 0", player.Words);
        player.Press("match 0");
        Assert.Equal(
            ("DXI", "PLC"),
            (
                player.Store.Get(GameData.PREFS_LAST_SEL_PLAYER_TEAM_TYPE, ""),
                player.Store.Get(GameData.PREFS_LAST_SEL_OPPONENT_TEAM_TYPE, "")
            )
        );
    }

    [Fact]
    public void The_longest_names_fit_on_every_page()
    {
        using var player = new Visitor(TournamentKinds.OdiSeries);
        // Set before the set-up screen opens. Unlike the series test above, this one adds no coins
        // and presses no PAY button on its way to the terms.
        player.Store.Set(GameData.PREFS_QUCIKMATCH_FEE, 1);
        player.Enter();
        player.Press([.. Enumerable.Repeat("team type more", 4), .. Enumerable.Repeat("team more", 5)]);
        player.Press("opponent type more", "opponent type more", "opponent less", "opponent less");
        Assert.Empty(player.Host.Ui.CutWords);
        player.Press("NEXT");
        // Proves that the counted presses still reach these long names. If the team lists change,
        // the presses need recounting, or the checks for cut words would run on other names.
        Assert.Contains("CHATTOGRAM SHIPWRIGHTS v BENGALURU BEEKEEPERS", player.Words);
        Assert.Empty(player.Host.Ui.CutWords);
        player.Press("MATCHES more", "NEXT");
        Assert.Empty(player.Host.Ui.CutWords);
    }

    [Fact]
    public void The_lists_tell_the_results_each_in_its_own_words_and_only_the_next_match_can_be_played()
    {
        using var player = new Visitor(TournamentKinds.Apl);
        player.Begin();
        string team = player.Manager.Tournament.MyTeamName;
        foreach (char result in "WT")
        {
            player.Press("play");
            player.Book(result);
            // Loading the scene again makes it show the result that Book has just written.
            player.Open(player.Kind.Competition.FixturesScene);
        }
        Assert.Superset(new HashSet<string> { "TIE", "PLAY", "Upcoming Match" }, player.Words.ToHashSet());
        // The control names count from 0, so after two results match 2 is next. Match 1 is already
        // played and match 3 is still to come, and neither press may leave the screen.
        player.Press("match 1", "match 3");
        Assert.Equal(player.Kind.Competition.FixturesScene, player.Scene);
        // Dragging to the right brings the first match, which was won, back into view.
        player.Host.Ui.Hands.Swipe(new(200, 400), new(1100, 400), 0.3f);
        player.Wait();
        Assert.Contains($"{team} WON", player.Words);

        player.Press("FIXTURES");
        Assert.Superset(new HashSet<string> { "Match # 1", $"{team} Won", "TIE" }, player.Words.ToHashSet());
        player.Press("POINTS TABLE");
        Assert.Contains("1.50", player.Words);
    }

    [Fact]
    public void A_run_rate_that_rounds_to_nothing_has_no_sign()
    {
        using var player = new Visitor(TournamentKinds.Ppl);
        player.Begin();
        var tournament = player.Manager.Tournament;
        // At two decimals -0.004 rounds to zero but could keep its minus sign.
        tournament.SetMyTeamResult(tournament.CurrentMatch!.matchNum, TableAward.Tie(-0.004f), TableAward.Tie(0));
        // Without saving, the result would be lost, since the visitor's return starts a new host.
        new TournamentStateSaver(player.Kind).SaveData(tournament);
        player.ComeBackAnotherDay();
        player.Press("POINTS TABLE");
        Assert.Contains("0.00", player.Words);
        Assert.DoesNotContain("-0.00", player.Words);
    }

    [Theory]
    [InlineData(GameData.PLC)]
    [InlineData(GameData.PPL)]
    [InlineData(GameData.ODI_SERIES)]
    public void The_way_back_leads_over_the_fixtures_to_where_the_tournament_was_chosen(int format)
    {
        using var player = new Visitor(TournamentKinds.Of(format)!);
        player.Begin();
        player.Open(SceneNames.StadiumSelection);
        player.Press("BACK");
        Assert.Equal(player.Kind.Competition.FixturesScene, player.Scene);
        player.Press("BACK");
        // Visitor registers an empty home scene, so the road ends there and the remembered format
        // is still there to be taken.
        Assert.Equal((SceneNames.LoadingHome, format), (player.Scene, HomeNavigation.TakeRememberedFormat(player.Host)));
    }

    [Fact]
    public void The_developers_cup_runs_in_memory()
    {
        using var player = new Visitor(TournamentKinds.WorldCup50);
        player.Open(SceneNames.TournamentPrototype);
        player.Press("UPDATE", "WIN", "STAGES", "GENERATE");
        Assert.Contains("SRL", player.Words);
        player.Press("UPDATE", "MY MATCHES");
        // A line counts once, whichever pattern it matches. Seven is the number of league matches
        // that one team plays in this cup.
        Assert.Equal(7, player.Words.Count(line => line.Contains("IND,False") || line.Contains(", IND,")));
        Assert.False(player.Host.Data.Exists(player.Kind.Competition.File));
    }
}

/*
 * Drives the beach screens by their button names and checks what they leave in the preferences and
 * in the beach coin record. Most tests begin with AtHome, press their way to a screen and then
 * read the keys that the match will be started from. Toss and Reward stand in for the two things a
 * player can't steer, the coin and a finished video, while Surface tells which ground a match
 * would be played on. A Menus built from an earlier one plays the part of the next run of the
 * game.
 */
using Zorvanta.Game.Beach;
using Zorvanta.Game.Beach.MatchDay;
using Zorvanta.Game.Foundation;
using Zorvanta.Game.Foundation.Files;
using Zorvanta.Game.Foundation.Services;
using Zorvanta.Game.Match.Rules.Saving;
using Zorvanta.Game.Match.Screens.Stadium;
using Zorvanta.Game.Tests.FrontEnd;
using Zorvanta.Game.Tournaments.Kinds;
using Zorvanta.Platform.Input;
using Zorvanta.Platform.Interface.Painting;

namespace Zorvanta.Game.Tests.Beach;

public class BeachScreenTests
{
    /// <summary>
    /// Reads through a new saver each time, so a test compares the record as it stands now and not
    /// a value it held on to.
    /// </summary>
    static int BeachCoins => new PrefsStateSaver().GetPrefsTotalCoins();

    [Fact]
    public void No_start_costs_coins_or_a_league_not_even_without_preferences()
    {
        var menus = new Menus();
        new PrefsStateSaver().AddCoins(70);
        // Marks a league as under way, so that a start which resets it would show.
        menus[TournamentKinds.Plc.Competition.StartedKey] = 1;
        menus.Open(SceneNames.Start);
        Assert.Equal((70, 1), (BeachCoins, menus[TournamentKinds.Plc.Competition.StartedKey]));

        // With the preferences file gone, the next run must still find the 70 coins.
        menus.Host.Data.Delete("preferences.json");
        new Menus(before: menus).Open(SceneNames.Start);
        Assert.Equal(70, BeachCoins);
    }

    [Fact]
    public void The_record_of_preferences_comes_back_in_the_next_run_unless_it_is_broken()
    {
        var menus = new Menus();
        Assert.Equal(
            """{"is_first_time":0,"total_coins":0,"total_xps":0,"total_matches":0,"total_score":0,"total_wins":0,"unlocked_beaches":""}""",
            menus.Text(GameData.PREFS_KVR_GAMEPREFS)
        );
        // The values differ from the fresh record above, so a record that was merely created anew
        // would not pass.
        var saved = new KVR_PreferenceManager.MyPrefs { is_first_time = 2, unlocked_beaches = "1;3;" };
        KVR_PreferenceManager.instance!.SaveGamePrefs(saved);
        menus = new Menus(before: menus);
        Assert.Equal(saved, KVR_PreferenceManager.instance.GetMyPrefs());

        // Text that can't be parsed has to give null rather than an exception or a half-filled
        // record.
        menus.Host.Preferences.Set(GameData.PREFS_KVR_GAMEPREFS, "{oops");
        _ = new Menus(before: menus);
        Assert.Null(KVR_PreferenceManager.instance.GetMyPrefs());
    }

    [Fact]
    public void The_bonus_is_paid_once_and_a_video_pays_both_purses()
    {
        var menus = new Menus();
        menus.Host.Preferences.Set(GameData.S_CUR_USERID, "42");
        menus.Open(SceneNames.BeachHome);
        Reward(menus, "RewardCoins");
        Assert.Contains("CONGRATS! YOU HAVE WON 200 COINS FOR WATCHING VIDEO!", menus.Words);
        menus.Hit(Key.Escape);
        // The video gives 200, so the other 1000 is the bonus, paid although the dialog was left
        // with Escape. The second number is the other purse.
        Assert.Equal((1200, 500), (BeachCoins, menus.Coins));
        Assert.Contains("1200", menus.Words);

        // Opening the screen again must not offer the bonus a second time. The next 1000 comes
        // from its own video, hence 1200 + 1000 = 2200 below.
        Assert.False(menus.Open(SceneNames.BeachHome).CanPress("COLLECT"));
        Reward(menus, "Reward1000Coins").Press("COLLECT");
        Assert.Equal(2200, BeachCoins);
        Assert.Equal("42", menus.Text(GameData.S_CUR_USERID));
    }

    [Theory]
    [InlineData("TOURNAMENTS")]
    [InlineData("STATISTICS")]
    [InlineData("STORE")]
    [InlineData("CREDITS")]
    [InlineData("MORE GAMES")]
    [InlineData("internet")]
    public void Escape_leads_back_to_the_home_screen(string door)
    {
        var menus = AtHome().Press(door);
        Assert.Empty(menus.Host.Ui.CutWords);
        // QUICK MATCH leading on to the match settings is the proof that Escape really ended at
        // the home screen.
        Assert.Equal(SceneNames.MatchSettings, menus.Hit(Key.Escape).Press("QUICK MATCH").Scene);
    }

    [Fact]
    public void The_sea_colours_end_at_the_stadium()
    {
        var menus = AtHome();
        // The first check gives the second its meaning: without it, a beach that never changed the
        // palette would pass too.
        Assert.NotEqual(Palette.Floodlit, menus.Host.Ui.Palette);
        Assert.Equal(Palette.Floodlit, menus.Press("STADIUM").Host.Ui.Palette);
    }

    [Fact]
    public void Five_overs_come_by_a_video_and_one_that_is_broken_off_changes_nothing()
    {
        var menus = AtHome().Press("QUICK MATCH");
        // An arbitrary mark: a quick match has no business with the prize money, so it must still
        // be 123 at the end.
        menus[GameData.PREFS_IPL_PRIZE_MONEY] = 123;
        // 5 OVERS only offers the video here. Escape breaks it off, and the 2 chosen before has to
        // stand.
        menus.Press("2 OVERS", "5 OVERS").Hit(Key.Escape);
        Assert.Equal(2, menus[GameData.PREFS_MATCH_OVERS]);

        Reward(menus, GameData.WATCH_VIDEO_5OVERS).Press("NEXT");
        Assert.Equal((5, 123), (menus[GameData.PREFS_MATCH_OVERS], menus[GameData.PREFS_IPL_PRIZE_MONEY]));
        // A beach that can be pressed shows that NEXT has reached the choice of ground.
        Assert.True(menus.CanPress("PALM COVE"));
    }

    [Theory]
    [InlineData("PALM COVE", "1", GameData.TIME_DAY)]
    [InlineData("LANTERN PIER", "2", GameData.TIME_NIGHT)]
    [InlineData("FISHERS' POINT", "3", GameData.TIME_DAY)]
    public void A_quick_match_is_handed_over_on_sand_and_the_next_in_a_stadium_is_not(string beach, string id, int time)
    {
        // No overs are pressed, so the 20 expected below is the setting the screen starts with,
        // while HARD is stored as 3.
        var menus = AtHome().Press("QUICK MATCH", "HARD", "NEXT", beach);
        Assert.Equal(SceneNames.Match, Toss(menus).Press("PLAY").Scene);
        Assert.Equal(("IND", "AUS"), (menus.Text(GameData.PREFS_LAST_SEL_PLAYER_TEAM), menus.Text(GameData.PREFS_LAST_SEL_OPPONENT_TEAM)));
        Assert.Equal((id, time), (menus.Text(GameData.PREFS_SELECTED_STADIUM), menus[GameData.PREFS_MATCH_TIME]));
        Assert.Equal(
            (20, 3, 1),
            (menus[GameData.PREFS_MATCH_OVERS], menus[GameData.PREFS_MATCH_DIFFICULTY], menus[GameData.ATTACK_BALL_COUNT])
        );
        Assert.Equal($"beach{id}", Surface(menus));

        // The sand belongs to the format it was chosen for: another format alone is enough to hide
        // it, with the other keys untouched.
        menus[GameData.PREFS_MATCH_FORMAT] = GameData.CHALLENGES;
        Assert.DoesNotContain("beach", Surface(menus));
        menus[GameData.PREFS_MATCH_FORMAT] = GameData.QUICK_MATCH;
        // The format is a quick match again, so only the choice made on the stadium screen can
        // have ended the sand.
        Assert.DoesNotContain("beach", Surface(menus.Open(SceneNames.StadiumSelection).Press("NEXT")));
    }

    [Theory]
    [InlineData(true, "beach3")]
    [InlineData(false, "street1")]
    public void A_saved_match_goes_on_where_it_began(bool isBeach, string surface)
    {
        var menus = new Menus();
        // The preferences get the opposite kind of ground and another number than the saved match.
        // If they won, the first row would not be on a beach and the second would.
        ChosenGround.Restore(menus.Host.Preferences, "1", !isBeach, GameData.QUICK_MATCH);
        new MatchStateSaver().WriteGameSceneData(
            new()
            {
                id = GameData.QUICK_MATCH,
                stadium = "3",
                is_beach = isBeach,
            }
        );
        Assert.Equal(surface, Surface(menus));
    }

    [Fact]
    public void A_team_cannot_meet_itself()
    {
        // Five steps back land on the team of the other side, which blocks NEXT; the sixth goes
        // past it and frees the button.
        var menus = AtHome().Press("QUICK MATCH", "team less", "team less", "team less", "team less", "team less");
        Assert.False(menus.CanPress("NEXT"));
        Assert.True(menus.Press("team less").CanPress("NEXT"));
    }

    [Theory]
    [InlineData(false, 20, 64)]
    [InlineData(true, 50, 20)]
    public void The_odds_of_the_toss_differ_between_the_screens(bool isTournament, int won, int opponentBats)
    {
        _ = new Menus();
        var odds = isTournament ? TossOdds.Tournament : TossOdds.QuickMatch;
        var results = Enumerable.Range(0, 10_000).Select(_ => odds.Draw()).ToList();
        // Dividing 10,000 draws by 100 gives percent, so 2,000 wins read as 20. One standard
        // deviation is about half a point, which makes the margin of 2 roughly four deviations and
        // a chance failure rare.
        Assert.InRange(results.Count(result => result == TossResult.Won) / 100f, won - 2, won + 2);
        Assert.InRange(results.Count(result => result == TossResult.OpponentBats) / 100f, opponentBats - 2, opponentBats + 2);
    }

    [Fact]
    public void A_video_turns_a_lost_toss_round()
    {
        const string lost = "OPPONENT HAS WON THE TOSS AND DECIDED TO BAT FIRST!";
        var menus = AtHome();
        // The coin can't be steered, so the match is set up again until the toss is lost and the
        // opponent bats.
        while (!menus.Press("QUICK MATCH", "NEXT", "PALM COVE", "TAILS").Wait().Words.Contains(lost))
        {
            // A toss is kept when the screen is left. Unless it is forgotten, each round would
            // show the same result and the loop would never end.
            KeptToss.Forget(menus.Host.Preferences);
            menus.Open(SceneNames.BeachHome).Press("OK");
        }
        Assert.Equal(GameData.TOSS_BOWLING, menus[GameData.PREFS_MATCH_TOSS]);
        Assert.Contains(lost, menus.Press("BACK", "PALM COVE").Words); // The coin has fallen.
        Assert.Contains("You bat first", Reward(menus, "ChangeTossDecision").Words);
    }

    [Fact]
    public void Who_leaves_a_cup_after_the_toss_finds_the_coin_as_it_fell_until_the_match_has_begun()
    {
        var menus = new Menus().WithTeams("ODI", "AUS", opponent: "");
        string fixtures = TournamentKinds.Of(GameData.PLC)!.Competition.FixturesScene;
        menus.Open(fixtures).Press("play", "PALM COVE", "HEADS").Wait();
        // Single also guards the test itself: there must be just one line with the result for the
        // later visits to be compared with.
        string result = menus.Words.Single(static word => word.Contains("WON THE TOSS"));
        int decision = menus[GameData.PREFS_MATCH_TOSS];
        menus[GameData.PREFS_MATCH_TOSS] = 0; // another match has been set up meanwhile
        for (int i = 0; i < 5; i++)
            Assert.Contains(result, menus.Open(fixtures).Press("play", "PALM COVE").Words);
        // Only a lost toss fixes the decision, which must then be back in place of the 0. After a
        // won toss it is still the player's to make, so the key is not compared.
        Assert.True(result.StartsWith("YOU", StringComparison.Ordinal) || decision == menus[GameData.PREFS_MATCH_TOSS]);
        Assert.Equal(SceneNames.Match, menus.Press(menus.CanPress("BAT") ? "BAT" : "NEXT", "PLAY").Scene);

        // Once the kept toss is dropped, the same fixture must ask for a call again.
        KeptToss.Forget(menus.Host.Preferences);
        Assert.Contains("YOUR CALL", menus.Open(fixtures).Press("play", "PALM COVE").Words);
    }

    [Fact]
    public void An_eleven_without_a_captain_stays_off_the_field_until_it_has_one()
    {
        var menus = Toss(AtHome().Press("QUICK MATCH", "NEXT", "PALM COVE"));
        // The captaincy is given to the last man and then taken from him by the same button, which
        // leaves the eleven without a captain when PLAY is pressed.
        menus.Press("opponent 10", "Captain", "SAVE", "opponent 10", "Captain", "SAVE", "PLAY");
        Assert.Contains("No Captain in AUS Playing XI!", menus.Words);
        // The new captain is renamed and then swapped to the top, so finding SANDY under the first
        // place shows that the swap moved the edited man.
        menus.Press("OK", "opponent 10").Type("NAME", "SANDY").Press("Captain", "SAVE", "opponent 10", "swap 0", "opponent 0");
        Assert.Contains("SANDY", menus.Words);
        Assert.Equal(SceneNames.Match, menus.Press("BACK", "PLAY").Scene);
    }

    [Theory]
    [InlineData("5 OVERS", "MEDIUM", 3750)]
    [InlineData("10 OVERS", "MEDIUM", 5000)]
    [InlineData("20 OVERS", "HARD", 15000)]
    public void A_league_keeps_the_prize_it_began_with(string overs, string difficulty, int prize)
    {
        var menus = AtHome().Press("TOURNAMENTS", "BEACH LEAGUE", overs, difficulty, "NEXT");
        Assert.Equal(TournamentKinds.Plc.Competition.FixturesScene, menus.Scene);
        menus.Press("BACK", "OK", "BEACH LEAGUE");
        // The league is left and continued with a video watched in between; neither may change the
        // prize fixed at its start.
        Reward(menus, "RewardCoins").Press("CONTINUE");
        Assert.Equal(prize, menus[GameData.PREFS_IPL_PRIZE_MONEY]);

        menus.Press("BACK", "OK", "BEACH LEAGUE", "NEW");
        // NEW drops the league, so the prize is 7500 in each row, whatever overs and difficulty
        // were pressed before, and the league no longer counts as started.
        Assert.Equal((7500, 0), (menus[GameData.PREFS_IPL_PRIZE_MONEY], menus[TournamentKinds.Plc.Competition.StartedKey]));
    }

    [Theory]
    [InlineData(GameData.PLC, "AUS")]
    [InlineData(GameData.PLC, "MUS")]
    [InlineData(GameData.PPL, "PEK")]
    [InlineData(GameData.ASIA_CUP, "IND")]
    public void A_tournaments_match_has_a_way_back_to_its_fixtures_and_a_way_on_to_the_sand(int format, string team)
    {
        // The opponent is left empty, as it is the fixture and not the quick match set-up that has
        // to supply one.
        var menus = new Menus().WithTeams("ODI", team, opponent: "");
        var competition = TournamentKinds.Of(format)!.Competition;
        Assert.Equal(SceneNames.TournamentSettings, menus.Open(competition.FixturesScene).Press("play").Scene);
        Assert.Equal(competition.FixturesScene, menus.Press("BACK").Scene);

        Toss(menus.Press("play", "LANTERN PIER")).Press("player 3", "SAVE");
        Assert.Empty(menus.Host.Ui.CutWords);
        Assert.Equal(SceneNames.Match, menus.Press("PLAY").Scene);
        // The ground pressed after coming back from the fixtures is the one that counts: LANTERN
        // PIER is beach 2.
        Assert.Equal("beach2", Surface(menus));
    }

    [Theory]
    [InlineData(GameData.PPL, "SceneTeamSel_PPL")]
    [InlineData(GameData.BEACH_CUP, "SceneTeamSel_ASIA_CUP")]
    public void Other_formats_are_sent_on_to_their_own_set_up(int format, string scene)
    {
        // The format is stored before the scene opens, because the settings screen decides by it
        // whether to stay or pass the player on. BEACH_CUP shares the team screen of ASIA_CUP.
        var menus = new Menus { [GameData.PREFS_MATCH_FORMAT] = format };
        Assert.Equal(scene, menus.Open(SceneNames.MatchSettings).Scene);
    }

    // The player is offline, and is told so before he is welcomed.
    static Menus AtHome() => new Menus().Open(SceneNames.Home).Press("BEACH", "OK", "COLLECT");

    /// <summary>
    /// The argument of the second Press is evaluated after HEADS and the wait have run, so CanPress
    /// sees the result of the toss. BAT is there only if it was won.
    /// </summary>
    static Menus Toss(Menus menus) => menus.Press("HEADS").Wait().Press(menus.CanPress("BAT") ? "BAT" : "NEXT");

    static Menus Reward(Menus menus, string placement)
    {
        // Reports the video as watched without playing one; the placement name decides what is
        // paid. The wait lets the screen take it up before the test reads it.
        MyPluginManager.instance!.RewardVideoSucess(placement);
        return menus.Wait();
    }

    /// <summary>
    /// Asks the StadiumManager, so a test sees what the stored keys add up to and not one key
    /// alone.
    /// </summary>
    static string Surface(Menus menus) => StadiumManager.Chosen(menus.Host.Preferences).Grass;
}

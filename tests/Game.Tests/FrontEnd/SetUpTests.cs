/*
 * Follows the player from choosing a match to its beginning: teams, overs, fee, stadium, squad,
 * and the shorter ways by rematch or the older screens. Most tests use the shared menus field, a
 * returning player with all stadiums unlocked, and check what the screens have left in the
 * preferences, since the match is set up from there. Tests about locked stadiums therefore replace
 * the list of unlocked ones first.
 */
using Zorvanta.Game.Foundation;
using Zorvanta.Game.Foundation.Services;
using Zorvanta.Game.Match.Rules.Saving;
using Zorvanta.Game.Online;
using Zorvanta.Game.Tests.Match;
using Zorvanta.Platform.Input;

namespace Zorvanta.Game.Tests.FrontEnd;

public sealed class SetUpTests
{
    readonly Menus menus = new();

    /// <summary>
    /// Player's type and team, then the opponent's; the expected arrays below follow this order.
    /// </summary>
    string[] Sides =>
        [
            menus.Text(GameData.PREFS_LAST_SEL_PLAYER_TEAM_TYPE),
            menus.Text(GameData.PREFS_LAST_SEL_PLAYER_TEAM),
            menus.Text(GameData.PREFS_LAST_SEL_OPPONENT_TEAM_TYPE),
            menus.Text(GameData.PREFS_LAST_SEL_OPPONENT_TEAM),
        ];

    [Fact]
    public void Enter_alone_leads_from_home_to_a_match_and_escape_alone_all_the_way_back()
    {
        // Three Enters reach the squad and a fourth begins the match. The way back takes four
        // Escapes, with the overs on show after the second.
        menus.Open(SceneNames.Home).Hit(Key.Enter, Key.Enter, Key.Enter);
        Assert.Equal(SceneNames.Squad, menus.Scene);
        menus.Hit(Key.Escape, Key.Escape);
        Assert.Contains("OVERS", menus.Words);
        Assert.Equal(SceneNames.Home, menus.Hit(Key.Escape, Key.Escape).Scene);
        Assert.Equal(SceneNames.Match, menus.Hit(Key.Enter, Key.Enter, Key.Enter, Key.Enter).Scene);
        // No team was chosen, so these are the defaults from which the other tests count their
        // steps.
        Assert.Equal(["ODI", "AUS", "ODI", "BAN"], Sides);
        Assert.Equal((5, GameData.DIFF_MEDIUM), (menus[GameData.PREFS_MATCH_OVERS], menus[GameData.PREFS_MATCH_DIFFICULTY]));
    }

    [Fact]
    public void The_first_button_of_a_pad_alone_leads_a_newcomer_from_the_title_to_a_match()
    {
        var newcomer = new Menus(isNewcomer: true).Open(SceneNames.Title);
        for (int presses = 0; newcomer.Scene != SceneNames.Match; presses++)
        {
            // Twelve presses are the limit, so a screen that the button can't leave fails the test
            // instead of looping for ever, and the message names that screen.
            Assert.True(presses < 12, newcomer.Scene);
            // Pressing and releasing get a frame each, so that the game sees the button go down
            // and come up.
            newcomer.Host.Controls.Pad.Press(PadButton.A);
            newcomer.Host.Frame(0.02f);
            newcomer.Host.Controls.Pad.Release(PadButton.A);
            newcomer.Host.Frame(0.02f);
            newcomer.Wait();
        }
        Assert.True(Account.IsGuest);
    }

    [Fact]
    public void Who_doesnt_choose_a_ground_plays_on_the_last_one()
    {
        menus.Host.Preferences.Set(GameData.PREFS_SELECTED_STADIUM, "3"); // The street, where his career began.
        Assert.Equal(SceneNames.Squad, menus.Open(SceneNames.QuickMatch).Press("NEXT", "PLAY").Scene);
        // With no quick match remembered, the first ground is taken and not the one left in the
        // preference.
        Assert.Equal("1", ChosenGround.Id(menus.Host.Preferences));

        // Remember takes what the store holds at that moment, so it has to come after Choose.
        MatchSetup.Choose(menus.Host.Preferences, stadiumId: "2");
        LastQuickMatch.Remember(menus.Host.Preferences);
        menus.Open(SceneNames.QuickMatch).Press("NEXT", "PLAY");
        Assert.Equal("2", ChosenGround.Id(menus.Host.Preferences));
    }

    [Fact]
    public void Teams_and_their_types_wrap_round_while_overs_and_difficulty_stop_at_their_ends()
    {
        // Two steps back from AUS go past the start of the list to ZIM, and one step back from ODI
        // comes out at APL. Overs climb from 5 to 50 in three steps and difficulty falls from
        // medium to easy, where their buttons are disabled.
        menus.Open(SceneNames.QuickMatch).Press("team less", "team less", "opponent type less", "NEXT");
        menus.Press("OVERS more", "OVERS more", "OVERS more", "DIFFICULTY less");
        Assert.False(menus.CanPress("OVERS more") || menus.CanPress("DIFFICULTY less"));
        menus.Press("STADIUM");
        Assert.Equal(["ODI", "ZIM", "APL", "HOS"], Sides);
        Assert.Equal((50, GameData.DIFF_EASY), (menus[GameData.PREFS_MATCH_OVERS], menus[GameData.PREFS_MATCH_DIFFICULTY]));
    }

    [Fact]
    public void A_team_cannot_play_itself()
    {
        // One step on from AUS is BAN, the default opponent, so NEXT is closed until the opponent
        // moves on too.
        Assert.False(menus.Open(SceneNames.QuickMatch).Press("team more").CanPress("NEXT"));
        Assert.True(menus.Press("opponent more").CanPress("NEXT"));
    }

    [Fact]
    public void League_teams_cost_a_fee_which_holds_until_the_match()
    {
        // One coin short of the fee, the button to pay can't be pressed.
        menus.Coins = 499;
        Assert.False(menus.Open(SceneNames.QuickMatch).Press("team type more", "team type more", "NEXT").CanPress("PAY 500"));
        menus.Coins = 500;
        menus.Press("CLOSE", "NEXT", "PAY 500");
        Assert.Equal(0, menus.Coins);
        // Going back and on again must not ask for the fee a second time.
        Assert.True(menus.Press("BACK", "NEXT").CanPress("OVERS more"));
    }

    [Fact]
    public void The_fee_is_asked_until_its_video_is_watched_to_the_end()
    {
        menus.Open(SceneNames.QuickMatch).Press("opponent type less", "opponent type less", "NEXT", "WATCH VIDEO");
        // Starting the video pays nothing. Only the reward call below, which reports it as
        // watched, lets the player go on.
        Assert.Contains("MATCH FEE", menus.Words);
        MyPluginManager.instance!.RewardVideoSucess("QuickMatchFee");
        Assert.DoesNotContain("MATCH FEE", menus.Wait().Words);
        Assert.Contains("OVERS", menus.Words);
    }

    /// <summary>
    /// A stored pitch of 0 means that the preference isn't written at all. In the last case one
    /// step back from stadium 1 wraps to 3, and the new ground brings the common pitch in place of
    /// the stored one.
    /// </summary>
    [Theory]
    [InlineData(0, "", "1", 0)]
    [InlineData(4, "", "1", GameData.PITCH_DEAD)]
    [InlineData(2, "PITCH more", "1", GameData.PITCH_DUSTY)]
    [InlineData(1, "PITCH less", "1", GameData.PITCH_GREEN)]
    [InlineData(1, "stadium less", "3", GameData.PITCH_COMMON)]
    public void The_stadium_screen_hands_over_ground_pitch_and_hour(int storedPitch, string press, string stadium, int pitch)
    {
        // This setting makes pitch and hour selectable; the next test runs without it and finds
        // their buttons closed.
        var menus = new Menus(settings: """{ "beachProfile": false }""");
        // Night is stored on purpose: the screen has to replace it with day.
        menus.WithTeams("ODI", "IND", "AUS")[GameData.PREFS_MATCH_TIME] = GameData.TIME_NIGHT;
        if (storedPitch != 0)
            menus[GameData.PREFS_PITCH_TYPE] = storedPitch;
        menus.Open(SceneNames.StadiumSelection).Press(press == "" ? [] : [press]).Press("NEXT");
        Assert.Equal((stadium, pitch), (menus.Text(GameData.PREFS_SELECTED_STADIUM), menus[GameData.PREFS_PITCH_TYPE]));
        Assert.Equal(GameData.TIME_DAY, menus[GameData.PREFS_MATCH_TIME]);
    }

    [Fact]
    public void The_stadium_screen_offers_no_pitch_or_hour_that_the_match_wont_have()
    {
        // Pitch and hour are still shown, but only to be read.
        menus.WithTeams("ODI", "IND", "AUS").Open(SceneNames.StadiumSelection);
        Assert.Contains("DEAD", menus.Words);
        Assert.Contains("DUSK", menus.Words);
        Assert.DoesNotContain(true, new[] { "PITCH less", "PITCH more", "TIME less", "TIME more" }.Select(menus.CanPress));
    }

    [Fact]
    public void A_bought_stadium_is_kept_even_when_no_slot_is_free()
    {
        // The only slot is taken by stadium 2, so stadium 1 is locked. Buying it adds its id
        // behind the other and spends exactly the 50000.
        menus.Host.Preferences.SetList(GameData.PREFS_STADIUMS_UNLOCKSTATUS, ["2"]);
        menus.Coins = 50000;
        Assert.False(menus.Open(SceneNames.StadiumSelection).CanPress("NEXT"));
        Assert.True(menus.Press("stadium", "YES").CanPress("NEXT"));
        Assert.Equal((0, "2;1;"), (menus.Coins, menus.Text(GameData.S_UNLOCKED_STADIUM_IDS)));
    }

    [Fact]
    public void A_rented_stadium_is_for_one_match()
    {
        // Three empty slots replace the unlocked stadiums that Menus gives a returning player, so
        // only the rent can open the ground.
        menus.WithTeams("ODI", "IND", "AUS").Host.Preferences.SetList(GameData.PREFS_STADIUMS_UNLOCKSTATUS, ["", "", ""]);
        menus.Coins = 2500;
        menus.Open(SceneNames.StadiumSelection).Press("RENT 2500", "YES");
        Assert.Equal((0, SceneNames.Squad, "1"), (menus.Coins, menus.Scene, menus.Text(GameData.PREFS_SELECTED_STADIUM)));

        // The ground stays paid until a match begins there, whatever comes between.
        var nextDay = new Menus(before: menus);
        // The second run has unlocked all stadiums again. Without emptying the list NEXT would be
        // open anyway and prove nothing about the rent.
        nextDay.Host.Preferences.SetList(GameData.PREFS_STADIUMS_UNLOCKSTATUS, ["", "", ""]);
        Assert.Equal(SceneNames.Squad, nextDay.Open(SceneNames.StadiumSelection).Press("NEXT").Scene);
        // Beginning a match on the same folder uses the rent up, which leaves its preference
        // empty.
        using var match = new MatchGround(data: nextDay.Host.Data.Path);
        Assert.Equal("", match.Host.Preferences.Get(GameData.PREFS_RENTED_STADIUM, ""));
    }

    [Theory]
    [InlineData(GameData.BSL, "SceneFixtures_BSL")]
    [InlineData(GameData.MULTIPLAYER_SCORE, SceneNames.Duel)]
    public void Back_from_the_stadium_leads_to_where_the_format_came_from(int format, string scene)
    {
        // The format alone decides where BACK leads, so it has to be stored before the screen
        // opens.
        menus.WithEmpty(scene)[GameData.PREFS_MATCH_FORMAT] = format;
        Assert.Equal(scene, menus.Open(SceneNames.StadiumSelection).Press("BACK").Scene);
    }

    [Fact]
    public void A_test_match_is_long_hard_and_played_in_the_first_stadium()
    {
        // Only NEXT is pressed, so overs, difficulty and stadium all come from the format.
        menus.Open(SceneNames.TestSeries).Press("NEXT", "NEXT", "NEXT");
        Assert.Equal(SceneNames.Squad, menus.Scene);
        Assert.Equal(
            (GameData.TEST, 30, GameData.DIFF_HARD),
            (menus[GameData.PREFS_MATCH_FORMAT], menus[GameData.PREFS_MATCH_OVERS], menus[GameData.PREFS_MATCH_DIFFICULTY])
        );
        Assert.Equal(("TEST", "1"), (Sides[0], menus.Text(GameData.PREFS_SELECTED_STADIUM)));
    }

    [Fact]
    public void The_older_screens_keep_an_edit_of_three_letters_in_a_plain_file_of_their_own()
    {
        // Two letters are too few for SAVE, three are enough, and the name is stored in capitals.
        menus.Open(SceneNames.OlderSetUp).Press("NEXT", "NEXT", "NEXT", "opponent player 0").Type("NAME", "Al");
        Assert.False(menus.CanPress("SAVE"));
        menus.Type("NAME", "Ali").Press("Captain", "SAVE");
        Assert.Equal(["ODI", "AFG", "ODI", "AUS"], Sides);
        // The file is read as ordinary text, without decryption.
        Assert.Contains("<name>ALI</name>", File.ReadAllText(menus.Host.Data.PathOf("odi_teams")));

        menus.Open(SceneNames.OlderSetUp).Press("NEXT", "NEXT", "NEXT");
        Assert.Equal(["ALI", "(C)"], menus.Words.SkipWhile(static word => word != "ALI").Take(2));
        // One captain for each team: the new one has replaced the old one and not joined him.
        Assert.Equal(2, menus.Words.Count(static word => word == "(C)"));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_rematch_is_the_last_match_once_more_and_asks_before_it_gives_up_a_saved_one(bool isMatchSaved)
    {
        var store = menus.Host.Preferences;
        MatchSetup.Choose(store, GameData.QUICK_MATCH, "ODI", "ENG", "ODI", "BAN", overs: 10, difficulty: 3);
        LastQuickMatch.Remember(store);
        if (isMatchSaved)
            new MatchStateSaver().SaveMatchState(
                new() { version = GameData.SAVED_XML_TAG, formats = [new() { id = GameData.QUICK_MATCH, player_team_id = "IND" }] }
            );
        // Other teams are stored after the match was remembered, so ENG and BAN can only come from
        // the remembered one.
        menus.WithTeams("ODI", "IND", "AUS").Open(SceneNames.DressingRoom).Hit(Key.Escape).Press("REMATCH").Wait(3);
        if (isMatchSaved)
        {
            // A saved match stops the rematch at the quick match screen, and it goes on only after
            // DISCARD.
            Assert.Equal(SceneNames.QuickMatch, menus.Scene);
            menus.Press("DISCARD").Wait(3);
        }
        Assert.Equal(SceneNames.Match, menus.Scene);
        var match = MatchSetup.Read(store);
        Assert.Equal(("ENG", "BAN", 10, 3), (match.PlayerTeamId, match.OpponentTeamId, match.TotalOvers, match.Difficulty));
    }
}

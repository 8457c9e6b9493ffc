/*
 * Plays through the home screen and the pages around it with Menus as the player. A test sets up
 * preferences, device or saved files, opens a scene, presses names or keys, and then checks the
 * words on show, the current scene or the stored values. Each test builds its own Menus, but
 * Account is static, so tests that depend on who is signed in set it after building theirs.
 */
using Zorvanta.Game.Foundation;
using Zorvanta.Game.FrontEnd.Home;
using Zorvanta.Game.Match.Rules.Saving;
using Zorvanta.Game.Online;
using Zorvanta.Game.Tests.Online;
using Zorvanta.Platform.Drawing;
using Zorvanta.Platform.Input;

namespace Zorvanta.Game.Tests.FrontEnd;

public sealed class HomeTests
{
    /// <summary>
    /// With a graphics card, 8 processors give High, 5 to 7 Medium and 4 Low. Without one even 16
    /// give Low.
    /// </summary>
    [Theory]
    [InlineData(8, true, Quality.High)]
    [InlineData(7, true, Quality.Medium)]
    [InlineData(5, true, Quality.Medium)]
    [InlineData(4, true, Quality.Low)]
    [InlineData(16, false, Quality.Low)]
    public void A_newcomer_gets_the_graphics_that_suit_his_machine(int processors, bool hasCard, Quality quality)
    {
        // The device is changed after the game is installed, so the quality must be chosen when
        // home opens and not earlier.
        var menus = new Menus(isNewcomer: true);
        menus.Device.ProcessorCount = processors;
        menus.Device.HasGraphicsCard = hasCard;
        menus.Open(SceneNames.Home);
        Assert.Equal(quality, menus.Device.Quality);
        // The stored level is one higher than the enum value, so whoever reads the preference has
        // to subtract one.
        Assert.Equal((int)quality + 1, menus[GameData.PREFS_GRAPHICS_LEVEL]);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Without_a_graphics_card_the_ground_behind_the_menu_rests_until_somebody_moves(bool hasCard)
    {
        var menus = new Menus();
        menus.Device.HasGraphicsCard = hasCard;
        var view = menus.Open(SceneNames.Home).Host.View;
        // Open has already waited 0.7 seconds, which is too short for the view to come to rest.
        Assert.False(view.IsAtRest);
        menus.Wait(10);
        Assert.Equal(!hasCard, view.IsAtRest);
        // Resting means that the camera stands still: over the next ten seconds it may move only
        // on a machine with a card.
        var eye = view.Camera.Position;
        menus.Wait(10);
        Assert.Equal(hasCard, view.Camera.Position != eye);

        menus.Host.Ui.Hands.Point(new(400, 300));
        menus.Wait(0.1f);
        Assert.False(view.IsAtRest);

        // A view that has rested goes on from where it stood.
        float farthest = hasCard ? 5 : 0.1f;
        // The lower bound shows that the camera moves again. Without a card it must still be
        // within 0.1 of where it stopped, so it may not jump ahead by the time it rested; with a
        // card it has been moving all along and may be up to 5 away.
        Assert.InRange((view.Camera.Position - eye).Length(), 0.001f, farthest);
    }

    [Fact]
    public void Only_the_first_visit_welcomes_and_none_deletes_what_was_saved()
    {
        var menus = new Menus(isNewcomer: true);
        // One byte is enough, since the test only asks whether the file still exists.
        menus.Host.Data.Write(StateFiles.Career, [1]);
        menus.Open(SceneNames.Home).Press("LATER");
        Assert.True(menus.Host.Data.Exists(StateFiles.Career));
        Assert.True(menus.Host.Data.Exists(StateFiles.Beach));

        // The language is asked for on the first way through the loading scene. Once it is
        // answered, the second way must not ask again.
        menus.Open(SceneNames.LoadingHome).Press("HINDI").Open(SceneNames.LoadingHome);
        Assert.True(menus.Host.Data.Exists(StateFiles.Career));
        Assert.Equal(GameData.COMM_HINDI, menus[GameData.PREFS_COMMENTARY_LANG]);
        Assert.DoesNotContain("COMMENTARY", menus.Words);
    }

    /// <summary>
    /// Menus runs version 1.2.0. Spaces round the code are ignored, and a lower code is announced
    /// just like a higher one, because only a difference counts. The description that begins with
    /// NOTE: makes the update important, and Escape doesn't close that one.
    /// </summary>
    [Theory]
    [InlineData(" 1.2.0 ", "", null, false)]
    [InlineData("1.1.9", "New grounds", "UPDATE AVAILABLE", false)]
    [InlineData("1.3.0", "NOTE: the server has moved", "IMPORTANT UPDATE AVAILABLE!", true)]
    public void Another_version_is_announced_and_an_important_one_stays(string code, string description, string? title, bool stays)
    {
        var menus = new Menus();
        menus.Host.Preferences.Set(GameData.PREFS_SERVER_VERSION_CODE, code);
        menus.Host.Preferences.Set(GameData.PREFS_NEW_VERSION_DESC, description);
        Assert.Equal(title, menus.Open(SceneNames.Home).Words.FirstOrDefault(static word => word.Contains("UPDATE AVAILABLE")));
        Assert.Equal(stays, menus.Hit(Key.Escape).Words.Contains(title));
    }

    [Fact]
    public void After_the_first_match_home_points_to_what_the_player_hasnt_seen_yet()
    {
        var menus = new Menus();
        Assert.DoesNotContain("NEW", menus.Open(SceneNames.Home).Words);
        // The marks appear only once a match has been played. There are three, and a visit to one
        // of the pages takes its mark away.
        menus[GameData.S_MATCHES_PLAYED] = 1;
        Assert.Equal(3, menus.Open(SceneNames.Home).Words.Count("NEW".Equals));
        menus.Press("TOURNAMENTS");
        Assert.Equal(2, menus.Open(SceneNames.Home).Words.Count("NEW".Equals));
    }

    /// <summary>
    /// In the first case nothing is saved and in the second only a quick match, so Enter leads to
    /// the quick match whatever was played last. In the third the latest format, BSL, is itself
    /// among the saved ones, so Enter opens the list of cups.
    /// </summary>
    [Theory]
    [InlineData(false, GameData.BSL)]
    [InlineData(false, GameData.NET_PRACTICE, GameData.QUICK_MATCH)]
    [InlineData(true, GameData.BSL, GameData.QUICK_MATCH, GameData.BSL)]
    public void Enter_begins_with_the_match_that_waits_or_else_with_a_quick_match(bool opensCups, int latest, params int[] saved)
    {
        var menus = new Menus();
        new MatchStateSaver().SaveMatchState(
            new()
            {
                version = GameData.SAVED_XML_TAG,
                formats = [.. saved.Select(static format => new MatchStateSaver.MatchState.Format { id = format })],
            }
        );
        menus[GameData.PREFS_MATCH_FORMAT] = latest;
        // Each saved format puts one label on the page.
        Assert.Equal(saved.Length, menus.Open(SceneNames.Home).Words.Count("MATCH WAITING".Equals));

        menus.Hit(Key.Enter);

        Assert.Equal(opensCups ? SceneNames.Home : SceneNames.QuickMatch, menus.Scene);
        // The cup list is a page within the home scene, so the scene's name alone can't tell
        // whether it was opened.
        Assert.Equal(opensCups, menus.CanPress("tournament 0"));
    }

    [Fact]
    public void A_duel_that_was_left_does_not_wait()
    {
        var menus = new Menus();
        // The player is signed in and the duel is both saved and the latest format, so only its
        // being a duel can keep it from waiting.
        Account.UserName = "mira";
        new MatchStateSaver().SaveMatchState(
            new() { version = GameData.SAVED_XML_TAG, formats = [new() { id = GameData.MULTIPLAYER_SCORE }] }
        );
        menus[GameData.PREFS_MATCH_FORMAT] = GameData.MULTIPLAYER_SCORE;
        Assert.DoesNotContain("MATCH WAITING", menus.Open(SceneNames.Home).Words);
    }

    [Fact]
    public void Where_the_player_was_before_his_first_match_is_nothing_new_after_it()
    {
        var menus = new Menus();
        // A visit counts even while no marks are shown, so two of the three are left after the
        // first match.
        menus.Open(SceneNames.Home).Press("TOURNAMENTS");
        menus[GameData.S_MATCHES_PLAYED] = 1;
        Assert.Equal(2, menus.Open(SceneNames.Home).Words.Count("NEW".Equals));
    }

    [Fact]
    public void The_career_wants_an_account_first_and_then_a_connection()
    {
        // At first both obstacles are there, a guest account and no connection, and the message
        // about the account has to come first. With a name only the connection is missing, and
        // after joining the same page lets the player through.
        var menus = new Menus().WithEmpty(SceneNames.MyCareer);
        (Account.UserName, Account.LoginType) = (Account.Guest, Account.LOGIN_TYPE_GUEST);
        TestServer.GoOffline(menus.Host);
        menus.Open(SceneNames.Home).Press("MY CAREER");
        Assert.Contains(menus.Words, static word => word.StartsWith("YOU NEED TO BE SINGED IN TO ENTER MY CAREER!"));
        Assert.True(menus.Press("SIGN UP").CanPress("FULL NAME"));
        Account.UserName = "somebody";
        Assert.Contains("PLEASE CHECK YOUR INTERNET CONNECTION!", menus.Open(SceneNames.Home).Press("MY CAREER").Words);
        TestServer.Join(menus.Host);
        Assert.Equal(SceneNames.MyCareer, menus.Press("OK", "MY CAREER").Scene);
    }

    [Fact]
    public void A_tournament_is_bought_with_its_exact_price_and_not_a_coin_less_and_never_by_pressing_on()
    {
        var menus = WithAllTournaments();
        // One coin less than the price brings up the message about what is needed instead of an
        // offer.
        menus.Coins = 349999;
        menus.Open(SceneNames.Home).Press("TOURNAMENTS", "tournament 1");
        Assert.Contains(menus.Words, static word =>
            word.StartsWith("TO UNLOCK REZAZAZ IZUVOD EDO YOU NEED 350000 COINS", StringComparison.Ordinal)
        );

        menus.Coins = 350000;
        // Enter takes whatever the offer has in focus. That must not be the purchase, so the coins
        // stay as they were.
        menus.Press("CLOSE", "tournament 1").Hit(Key.Enter);
        Assert.Equal(350000, menus.Coins);
        menus.Press("tournament 1", "YES");
        // The purchase is recorded twice, in the list of unlocked ids and in a flag for this
        // tournament, and both have to agree.
        Assert.Equal((0, "3;", 1), (menus.Coins, menus.Text(GameData.S_UNLOCKED_FORMAT_IDS), menus[GameData.S_PREFS_PLC_UNLOCKED]));
        Assert.Equal("SceneTeamSel_PLC", menus.Press("tournament 1").Scene);
    }

    [Fact]
    public void Back_from_the_store_and_from_a_cup_leads_to_the_list_in_which_they_were_chosen()
    {
        var menus = new Menus();
        TestServer.Join(menus.Host);
        menus.Open(SceneNames.Home).Press("TOURNAMENTS", "tournament 1", "STORE");
        Assert.False(menus.CanPress("tournament 1"));
        // Escape must lead to the list and not to the bare home page, on which "tournament 1"
        // can't be pressed.
        Assert.True(menus.Hit(Key.Escape).CanPress("tournament 1"));

        menus.Coins = 350000;
        menus.Press("tournament 1", "YES", "tournament 1");
        Assert.Equal("SceneTeamSel_PLC", menus.Scene);
        Assert.Equal(SceneNames.Home, menus.Hit(Key.Escape).Scene);
        Assert.True(menus.CanPress("tournament 1"));
        // The first Escape closes the list, so that Enter acts on home again.
        Assert.Equal(SceneNames.QuickMatch, menus.Hit(Key.Escape, Key.Enter).Scene);
    }

    /// <summary>
    /// The values stand on both sides of a step: level 5 opens nothing yet, 6 opens the third
    /// tournament and 12 the fourth. Where keeps the order of the id table, so the expected arrays
    /// must follow it.
    /// </summary>
    [Theory]
    [InlineData(0, new[] { GameData.ASIA_CUP, GameData.APL })]
    [InlineData(5, new[] { GameData.ASIA_CUP, GameData.APL })]
    [InlineData(6, new[] { GameData.ASIA_CUP, GameData.APL, GameData.COF })]
    [InlineData(12, new[] { GameData.ASIA_CUP, GameData.APL, GameData.COF, GameData.WORLD_CUP_20 })]
    public void Two_tournaments_are_open_from_the_start_and_levels_open_two_more(int level, int[] open)
    {
        var menus = new Menus { [GameData.PREFS_XP_LEVEL] = level };
        Assert.Equal(open, GameData.ZVT_TOURNAMENT_FORMAT_IDS.Where(new TournamentUnlocks(menus.Host.Preferences).IsTournamentUnlocked));
    }

    [Theory]
    [InlineData(GameData.ASIA_CUP, "SceneTeamSel_ASIA_CUP")]
    [InlineData(GameData.ODI_SERIES, "SceneTeamSel_ODISeries")]
    [InlineData(GameData.TEST, SceneNames.QuickMatch)]
    [InlineData(GameData.MY_CAREER, SceneNames.QuickMatch)]
    [InlineData(GameData.BEACH_CUP, SceneNames.QuickMatch)]
    public void A_format_leads_to_its_set_up_or_becomes_a_quick_match(int format, string scene)
    {
        var menus = WithAllTournaments();
        menus[GameData.PREFS_MATCH_FORMAT] = format;
        Assert.Equal(scene, menus.Open(SceneNames.LoadingTeams).Scene);
        // Formats without a set-up of their own are also overwritten in the preference, so that
        // what follows treats the match as a quick match.
        Assert.Equal(scene == SceneNames.QuickMatch ? GameData.QUICK_MATCH : format, menus[GameData.PREFS_MATCH_FORMAT]);
    }

    [Fact]
    public void The_road_home_leads_to_the_beach_as_long_as_the_player_is_there()
    {
        // Entering the beach is remembered, so the loading scene leads back there until
        // GoToStadium switches over.
        var menus = new Menus();
        Assert.Equal(SceneNames.BeachHome, menus.Open(SceneNames.Home).Press("BEACH").Scene);
        Assert.Equal(SceneNames.BeachHome, menus.Open(SceneNames.LoadingHome).Scene);
        HomeNavigation.GoToStadium(menus.Host);
        Assert.Equal(SceneNames.Home, menus.Wait().Scene);
    }

    [Theory]
    [InlineData("TOURNAMENTS")]
    [InlineData("MODES")]
    [InlineData("profile")]
    [InlineData("settings")]
    [InlineData("HELP")]
    [InlineData("CREDITS")]
    public void Escape_leads_from_every_page_back_home_and_from_there_out_of_the_game(string page)
    {
        var menus = WithAllTournaments().Open(SceneNames.Home).Press(page);
        Assert.Empty(menus.Host.Ui.CutWords);
        // The first Escape closes the page, which shows in the missing BACK button. The second
        // asks about leaving, and only QUIT ends the game.
        Assert.Null(menus.Hit(Key.Escape).Host.Ui.Find("BACK"));
        menus.Hit(Key.Escape).Press("QUIT");
        Assert.True(menus.Device.HasQuit);
    }

    [Fact]
    public void Enter_starts_a_quick_match_after_another_button_has_led_home()
    {
        var menus = new Menus();
        Account.UserName = Account.Guest;
        // PLAY was the last button pressed, on another scene. Enter must act on home's own first
        // choice and not on what that press left behind.
        Assert.Equal(SceneNames.Home, menus.Open(SceneNames.Title).Press("PLAY").Scene);
        Assert.Equal(SceneNames.QuickMatch, menus.Hit(Key.Enter).Scene);
    }

    [Fact]
    public void The_profile_works_out_the_strike_rate()
    {
        // 45 runs from 30 balls are 45 * 100 / 30 = 150.00.
        var menus = new Menus { [GameData.S_TOTAL_RUNS] = 45, [GameData.S_TOTAL_BALLS] = 30 };
        Assert.Contains("150.00", menus.Open(SceneNames.Home).Press("profile").Words);
    }

    /// <summary>
    /// Registers an empty scene for each competition's set-up, so these tests depend on the way
    /// there and not on what the set-up shows.
    /// </summary>
    static Menus WithAllTournaments() => new Menus().WithEmpty([.. Competition.All.Select(static competition => competition.SetUpScene)]);
}

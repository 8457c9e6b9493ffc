using Zorvanta.Game.Foundation;
using Zorvanta.Game.Foundation.Files;
using Zorvanta.Game.Match.Rules.Results;
using Zorvanta.Game.Match.Screens.Results;
using Zorvanta.Game.Online;
using Zorvanta.Game.Online.Events;
using Zorvanta.Game.Recipes;
using Zorvanta.Game.Tests.FrontEnd;
using Zorvanta.Game.Tests.Match;
using Zorvanta.Platform;
using Zorvanta.Protocol;

namespace Zorvanta.Game.Tests.Online;

public sealed class MatchReportTests
{
    [Fact]
    [Trait("Speed", "Slow")]
    public void A_live_events_match_leads_from_the_home_screen_to_its_result_on_the_server()
    {
        var menus = new Menus().Start(SceneNames.Home, static host => TestServer.SignUp(host));
        menus.Host.Scenes.Register(GameScene.Recipe);
        ZorvantaGame.LetComputerPlay(menus.Host);
        menus.Press("LIVE EVENTS").Wait().Press("event 0").Wait();
        menus.Press($"match {menus.Words.Count(static words => words == "EXPIRED")}");
        while (menus.CanPress("OVERS less"))
            menus.Press("OVERS less");
        menus.Press("PLAY").Wait(3);
        int prize = CurrentEventMatch.Read(menus.Host.Preferences).Rewards;

        menus.Open(SceneNames.Match);
        for (int seconds = 0; menus.Host.Scenes.Find<StatsMenu>() is not { IsOpen: true }; seconds++)
        {
            if (seconds > 5000)
                Assert.Fail($"The match stands still at: {string.Join(", ", menus.Words)}");
            menus.Wait(1);
        }
        string result = Assert.Single(menus.Wait(5).Words, static word => word is "VICTORY" or "DEFEAT" or "TIE");
        menus.Press("CONTINUE").Wait().Press("event 0").Wait();

        string state = Assert.Single(menus.Words, static word => word is "YOU WON" or "YOU LOST" or "TIE");
        Assert.Contains((result, state, menus.Coins), new[] { ("VICTORY", "YOU WON", prize), ("DEFEAT", "YOU LOST", prize / 8) });
    }

    /// <summary>One over each: seven runs for the player's side, five for the other, and these off its last ball.</summary>
    [Theory]
    [InlineData(1, PlayerResult.Win, 800, EventPhase.Won)]
    [InlineData(2, PlayerResult.Tied, 100, EventPhase.Tied)]
    [InlineData(3, PlayerResult.Loose, 100, EventPhase.Lost)]
    public void The_result_the_prize_and_the_events_page_tell_one_story(int lastRuns, PlayerResult result, int coins, object state)
    {
        using var ground = new MatchGround(overs: 1, format: GameData.LIVE_EVENTS);
        new CurrentEventMatch("e1", "3", "m3", Rewards: 800).Write(ground.Host.Preferences);
        ground.Hit(4, 0, 0, 0, 0, 3);
        ground.Hit(4, 0, 0, 0, 1, lastRuns);
        ground.PlayOut();
        Assert.Equal((result, coins), (ground.Result.CurMatchResult, ground.Result.CoinsEarned));

        ground.Result.RootToModePage();
        var match = new LiveMatches { event_id = "e1", match_number = "3" };
        var sent = EventResults.Find(ground.Host.Preferences, match)!;
        match.selected_team_id = sent.selected_team_id;
        match.winning_team_id = sent.winning_team_id;
        Assert.Equal(state, new EventMatchCellData(ground.Host, match).PhaseAt(TestServer.Noon));
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Both_ways_out_of_a_live_event_pay_and_send_the_result(bool goesHome)
    {
        using var ground = new MatchGround(overs: 1, format: GameData.LIVE_EVENTS);
        new CurrentEventMatch("e1", "3", "m3", Rewards: 807).Write(ground.Host.Preferences);
        Account.UserId = "12";
        ground.PlayOut();
        TestServer.GoOffline(ground.Host);
        ground.Result.Home();
        ground.Host.Advance(0.5f);
        Assert.Contains(ground.Host.Ui.Words, static words => words.StartsWith("PLEASE TURN ON INTERNET", StringComparison.Ordinal));
        Assert.Equal(0, PreferenceUtility.GetCurrentCoins());

        using var server = new BadServer(BadServer.Answer("{}"));
        TestServer.Join(ground.Host, server.Address);
        (goesHome ? (Action)ground.Result.Home : ground.Result.RootToModePage)();
        ground.Host.Advance(0.1f);

        var sent = Wire.Read<InsertMatchResult>(server.Heard[server.Heard.IndexOf('{')..])!;
        Assert.Equal(
            ("12", "m3", "e1", "3", "IND"),
            (sent.user_id, sent.match_info_id, sent.event_id, sent.match_number, sent.selected_team_id)
        );
        Assert.Equal(sent.winning_team_id == "IND" ? 807 : 100, PreferenceUtility.GetCurrentCoins());
    }

    [Fact]
    public void An_events_result_that_the_server_missed_arrives_after_the_next_log_in()
    {
        var menus = new Menus().Start(SceneNames.Home, static host => TestServer.SignUp(host));
        menus.Press("LIVE EVENTS").Wait().Press("event 0").Wait();
        int open = menus.Words.Count(static words => words == "EXPIRED");
        menus.Press($"match {open}", "PLAY").Wait(3);
        string side = menus.Host.Preferences.Get(GameData.PREFS_LAST_SEL_PLAYER_TEAM, "");

        TestServer.GoOffline(menus.Host);
        menus.Host.Scenes.Add("door").Add<GameClientManager>().UpdateLiveEventMatchResult(side, side);
        menus.Wait();
        Assert.NotNull(Unsent());

        menus.Start();
        Assert.Null(Unsent());
        menus.SettleAtHome().Press("LIVE EVENTS").Wait().Press("event 0").Wait();
        Assert.Contains("YOU WON", menus.Words);

        InsertMatchResult? Unsent()
        {
            var match = CurrentEventMatch.Read(menus.Host.Preferences);
            return EventResults.Find(menus.Host.Preferences, new() { event_id = match.EventId, match_number = match.MatchNum });
        }
    }

    [Fact]
    public void The_push_after_a_duel_marks_the_tokens_used_and_a_guest_sends_nothing()
    {
        var host = new Host(new());
        TestServer.SignUp(host);
        using var server = new BadServer(BadServer.Answer("{}"));
        TestServer.Join(host, server.Address);
        var door = host.Scenes.Add("door").Add<GameClientManager>();
        new MyXMLPrefs().SavePrefsTokens(4);
        host.Preferences.Set(GameData.S_TEST_HIGH_SCORE, 155);

        door.PushCurUserDataToServer();
        host.Advance(0.1f);
        var sent = Wire.Read<UserSettings>(server.Heard[server.Heard.IndexOf('{')..])!;
        Assert.Equal((Account.UserId, "4", "1", "155"), (sent.user_id, sent.current_gems, sent.is_plc_unlocked, sent.is_wct20_unlocked));
        Assert.Equal(("1;1;0;0;0;0;0;0;0;0", 1), (sent.career_challenge_status, new MyXMLPrefs().IsPrefsTokensUsed()));

        Account.Forget();
        door.PushCurUserDataToServer();
        host.Advance(0.1f);
        Assert.StartsWith("GET /health", server.Heard);
    }
}

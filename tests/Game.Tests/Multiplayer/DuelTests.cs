/*
 * Plays duels up to the result page and compares what the two sides show, pay and record. Begin
 * brings two games into one match and takes the engine's place, so that a test reports balls with
 * Bat and Finish; JoinRogue puts a bare Peer in the opponent's place, which can send requests in
 * any order. Reports travel over the network, so Until or Settle has to follow them before a test
 * relies on their arrival. Summary gives the words on the page, the tokens left, and four digits
 * for duels played, won, tied and lost.
 */
using Zorvanta.Game.Foundation;
using Zorvanta.Game.Match.Scorecard;
using Zorvanta.Game.Multiplayer.Rooms;
using Zorvanta.Game.Presentation.CutScenes;
using Zorvanta.Platform.Input;
using Zorvanta.Protocol;
using static Zorvanta.Game.Tests.Multiplayer.DuelGame;

namespace Zorvanta.Game.Tests.Multiplayer;

/// <summary>Two whole games over the real rooms service. Both play the default team, whose fee is one of their ten tokens.</summary>
[Trait("Speed", "Slow")]
public sealed class DuelTests(TestRooms rooms) : IClassFixture<TestRooms>, IDisposable
{
    const string Waiting = "WAITING FOR THE OPPONENT";

    // A stadium, a pitch and a time of day, as a client sends them.
    static readonly string[] goodVenue = ["4", "2", "1"];

    /// <summary>
    /// Open adds each game here and Dispose cuts their cables. The list keeps the order of opening.
    /// </summary>
    readonly List<DuelGame> games = [];

    public void Dispose() => games.ForEach(static game => game.Dispose());

    [Theory]
    [InlineData(10, "team type more")]
    [InlineData(1, "team more", "team less")] // one wicket ends his innings, and both have the same team
    public void Strangers_bat_their_overs_on_one_ground_and_the_runs_decide(int wicketsOfBen, params string[] choices)
    {
        var (ann, ben) = (Open(), Open(rooms.Address, choices));
        ben.Menus["TOTAL_WICKETS"] = wicketsOfBen;
        ZorvantaGame.LetComputerPlay(ann.Host);
        if (wicketsOfBen == 10)
            ZorvantaGame.LetComputerPlay(ben.Host);
        ann.Menus.Press("random");
        ben.Menus.Press("random");
        Load(ann, ben);
        Assert.Equal(ann.Menus.Text(GameData.PREFS_SELECTED_STADIUM), ben.Menus.Text(GameData.PREFS_SELECTED_STADIUM));
        Assert.Matches($@"^{ben.Name}_\d+$", ann.Duel.Opponent.Name);
        // Read while the duel is still open, because a win hands the fee back.
        int feeOfBen = Purse - ben.Tokens;

        // 2000 steps of half a second are 1000 s of game time, after which a duel that hangs
        // fails. Settling first lets both games begin a step knowing each other's table.
        for (int steps = 0; ann.Duel.Outcome == null && ben.Duel.Outcome == null; steps++)
        {
            Assert.InRange(steps, 0, 2000);
            Settle(ann, ben);
            ann.Menus.Wait(0.5f);
            ben.Menus.Wait(0.5f);
        }

        // Taken from the scorecards and not from the tables sent between the games, so the
        // expected results don't rest on what is tested. Ann was opened first and is at index 0.
        int[] runs = [.. games.Select(game => game.Host.Scenes.Require<ScoreController>().RunsTaken)];
        Assert.Equal((SummaryOf(runs[0], runs[1], fee: 1), SummaryOf(runs[1], runs[0], feeOfBen)), (ann.Summary, ben.Summary));
        Assert.Equal((ann.Duel.Player.Runs, ann.Duel.Player.Team), (ben.Duel.Opponent.Runs, ben.Duel.Opponent.Team));
        Assert.Equal((ben.Duel.Player.Runs, ben.Duel.Player.Team), (ann.Duel.Opponent.Runs, ann.Duel.Opponent.Team));
        Assert.Equal((wicketsOfBen == 10 ? 3 : 1, runs[0]), (feeOfBen, ann.Menus[GameData.S_TOTAL_RUNS]));
        Assert.False(ann.Room.IsInRoom || ben.Room.IsInRoom);

        // With 12 runs against 9, a winner reads "VICTORY, 10 tokens, 1100", and a loser whose fee
        // was 3 reads "DEFEAT, 7 tokens, 1001".
        static string SummaryOf(int own, int others, int fee) =>
            own.CompareTo(others) switch
            {
                < 0 => $"DEFEAT, {Purse - fee} tokens, 1001",
                0 => $"TIE, {Purse - fee} tokens, 1010",
                > 0 => $"VICTORY, {Purse} tokens, 1100",
            };
    }

    [Fact]
    public void Equal_runs_tie_whatever_the_wickets_and_another_duel_can_follow()
    {
        var (ann, ben) = Begin();
        // It is 20/4 against 20/0, so Ben would win if wickets counted. A tie gives no fee back,
        // which leaves 10 - 1 = 9 tokens.
        ann.Finish(20, wickets: 4);
        ben.Finish(20);
        Settle(ann, ben);
        ann.Menus.Wait(1.1f);

        Assert.Equal(("TIE, 9 tokens, 1010", "TIE, 9 tokens, 1010"), (ann.Summary, ben.Summary));
        Assert.Equal((90, 30), (ben.Menus.Coins, ben.Menus[GameData.S_PREFS_TOTAL_XPS]));
        Assert.Equal(SceneNames.Duel, ann.Menus.Press("NEW DUEL").Wait().Scene);
    }

    [Fact]
    public void Nobody_waits_for_an_innings_that_ended_early_and_its_runs_can_win()
    {
        var (ann, ben) = Begin();
        ben.Bat(5, balls: 8);
        // Ben is eight balls in and Ann at none, so his game is held. Her innings ends after four
        // balls, and that frees him though he is still ahead.
        Assert.True(ben.Host.Time.IsHeld);
        Until(() => ann.Duel.Opponent.Runs == "5/0");
        ann.Finish(30, balls: 4, wickets: 3);
        Until(() => !ben.Host.Time.IsHeld);
        ben.Bat(6, balls: 9);
        Settle(ann, ben);
        // A minute is longer than the 38 s of silence that a player who is still batting bears.
        // Ann has finished, so she just goes on waiting.
        Pass(60, ann, ben);
        Assert.True(ann.Shows("YOU MADE 30/3"), string.Join(" | ", ann.Host.Ui.Words));

        ben.Finish(29);
        ben.Menus.Wait(1.1f);

        Assert.Equal(("VICTORY, 10 tokens, 1100", "DEFEAT, 9 tokens, 1001"), (ann.Summary, ben.Summary));
        Assert.Equal((250, 29), (ann.Menus.Coins, ben.Menus.Coins));
    }

    [Fact]
    public void Two_friends_meet_also_when_the_one_who_joins_is_first()
    {
        var (ann, ben) = (Open(), Open());
        string id = TestRooms.NewName();
        // Enter would wait until she is in the room, which can't happen before Ben creates it. She
        // presses only once: her game has to get in later without her.
        ann.Menus.Press("private").Type("ROOM ID", id).Press("JOIN ROOM");
        ann.Menus.Wait(5);
        Assert.False(ann.Room.IsInRoom);

        ben.Enter(id, "CREATE ROOM");
        ann.Menus.Wait(3);
        Load(ann, ben);
    }

    [Fact]
    public void Who_forfeits_loses_at_once()
    {
        var (ann, ben) = Begin();
        ann.Bat(6, balls: 1);
        ann.Menus.Wait().Hit(Key.Escape).Press("FORFEIT");

        Assert.Equal(("DEFEAT FORFEIT DEFEAT!, 9 tokens, 1001", "VICTORY OPPONENT FORFEIT!, 10 tokens, 1100"), (ann.Summary, ben.Summary));
        Assert.Equal(0, ann.Menus.Coins);
        ann.Menus.Press("HOME");
        Assert.False(ann.Host.Time.IsHeld);
    }

    [Fact]
    public void A_forfeit_takes_no_run_from_the_ball_before_it()
    {
        var (ann, ben) = (Open(), Open());
        ZorvantaGame.LetComputerPlay(ann.Host);
        Meet(ann, ben);
        ben.TakeOver();
        var card = ann.Host.Scenes.Require<ScoreController>();
        // Runs on until Ann's card holds a run that her table doesn't show yet. Ben's scoreless
        // reports keep him level with her, or her game would be held.
        for (int steps = 0; card.RunsTaken == ann.Room.Properties.SCORE; steps++)
        {
            Assert.InRange(steps, 0, 2000);
            if (ben.Room.Properties.BALL_COMPLETE < ann.Room.Properties.BALL_COMPLETE)
                ben.Bat(0, balls: ann.Room.Properties.BALL_COMPLETE);
            Settle(ann, ben);
            ann.Menus.Wait(0.1f);
        }

        ann.Duel.ForfeitMatch();

        Assert.Equal("VICTORY OPPONENT FORFEIT!, 10 tokens, 1100", ben.Summary);
        string runs = $"{card.RunsTaken}/{card.Wickets}";
        Assert.Equal((runs, runs), (ann.Duel.Player.Runs, ben.Duel.Opponent.Runs));
        Assert.Equal(ann.Duel.Player.Overs, ben.Duel.Opponent.Overs);
    }

    [Fact]
    public void Silence_is_borne_for_38_seconds_of_the_wall_clock_from_the_last_ball()
    {
        var (ann, ben) = Begin();
        ann.Bat(4, balls: 3);
        Settle(ann, ben);
        // Ben's ball comes after these 30 s and starts the count anew: 37 s later one second is
        // left, and 2 more make 39, past the limit of 38. Counted from Ann's ball, it would be 67
        // s at the first check already.
        Pass(30, ann);
        ben.Bat(6, balls: 1);
        Until(() => ann.Duel.Opponent.Runs == "6/0");
        Pass(37, ann);
        Assert.True(ann.Shows("MAX TIME LEFT FOR OPPONENT = 1 SEC(S)"));

        Pass(2, ann);

        Assert.Equal(("VICTORY OPPONENT FORFEIT!, 10 tokens, 1100", "DEFEAT FORFEIT DEFEAT!, 9 tokens, 1001"), (ann.Summary, ben.Summary));
    }

    [Fact]
    public void The_first_ball_waits_for_whoever_dresses_slowly_and_his_clock_doesnt_run()
    {
        var (ann, ben) = Begin();
        Report(ann);
        // Ann waits longer than the silence that loses a duel, and still nobody has lost, because
        // the wait for the first ball isn't counted.
        Pass(60, ann);
        Assert.True(ann.Host.Time.IsHeld && ann.Shows("YOUR OPPONENT IS GETTING READY"), string.Join(" | ", ann.Host.Ui.Words));
        Until(() => ben.Duel.IsOpponentWaiting);
        Assert.False(ben.Duel.IsClockRunning);

        Report(ben);

        Until(() => !ann.Host.Time.IsHeld);
        Assert.Equal((false, null, null), (ben.Host.Time.IsHeld, ann.Duel.Outcome, ben.Duel.Outcome));

        static void Report(DuelGame game)
        {
            game.Bat(0, balls: 0);
            game.Duel.StartTogether();
            game.Menus.Wait();
        }
    }

    [Fact]
    public void Nobody_is_kept_waiting_by_a_scene()
    {
        var (ann, ben) = Begin();
        bool isOver = false;
        // The callback tells when the scene ends. It is still running after 2 s, but the same 2 s
        // are enough once Ben has learned that Ann is waiting.
        ben.Host.Scenes.Require<CutSceneRunner>().Play("FieldersEntry", () => isOver = true);
        Pass(2, ben);
        Assert.False(isOver);

        ann.Bat(4, balls: 3);
        Until(() => ben.Menus.Wait(0.1f).Words.Contains("YOUR OPPONENT IS WAITING"));
        Pass(2, ben);

        Assert.True(isOver);
    }

    [Fact]
    public void A_cut_line_loses_and_the_other_wins_at_his_next_ball()
    {
        var (ann, ben) = Begin();
        ben.Bat(6, balls: 1);
        Settle(ann, ben);
        ben.Cable.Dispose();
        Until(() => ann.Room.IsAlone);
        // Being alone in the room decides nothing yet; the verdict falls when Ann reports her next
        // ball. Ben's last score, 6/0, stays on her page.
        Assert.Null(ann.Duel.Outcome);

        ann.Bat(1, balls: 1);

        Assert.Equal("VICTORY OPPONENT ACCEPTED DEFEAT!, 10 tokens, 1100", ann.Summary);
        Assert.Equal("DEFEAT INTERNET DISCONNECTED!, 9 tokens, 1001", ben.Summary);
        Assert.True(ann.Shows("6/0"));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void The_wait_after_ones_own_innings_ends_when_the_others_game_is_killed(bool takesServiceAlong)
    {
        // False cuts Ben's cable. True marks the rooms as his game's own and cuts Ann's, as a
        // service that dies with his game leaves her without a line. That must not count as her
        // defeat.
        var (ann, ben) = Begin(rooms.Address with { IsOwn = takesServiceAlong });
        ben.Bat(40, balls: 11);
        Until(() => ann.Duel.Opponent.Runs == "40/0"); // or she would be eleven balls ahead, which no real player gets to be
        ann.Finish(3);
        Settle(ann, ben);
        Pass(60, ann);
        Assert.True(ann.Shows(Waiting), string.Join(" | ", ann.Host.Ui.Words));

        (takesServiceAlong ? ann : ben).Cable.Dispose();

        Assert.Equal("VICTORY OPPONENT ACCEPTED DEFEAT!, 10 tokens, 1100", ann.Summary);
    }

    [Fact]
    public void Who_has_left_a_duel_doesnt_turn_it_by_closing_the_game_that_holds_the_rooms()
    {
        var (ann, ben) = Begin(rooms.Address with { IsOwn = true });
        ben.Cable.Dispose();
        // The order matters: Ann has to see Ben leave before she loses her own line, and then that
        // loss no longer makes her the loser.
        Until(() => ann.Room.IsAlone);
        ann.Cable.Dispose();
        Until(() => !ann.Room.IsConnected);

        ann.Bat(1, balls: 1);

        Assert.Equal("VICTORY OPPONENT ACCEPTED DEFEAT!, 10 tokens, 1100", ann.Summary);
    }

    [Fact]
    public async Task A_line_that_is_cut_before_the_match_has_loaded_still_ends_the_duel()
    {
        var (ann, _) = await JoinRogue(new("peer", Peer.Table), goodVenue);
        Until(() => ann.Shows("MATCH FOUND") || ann.Shows("MATCH STARTS"));
        ann.Cable.Dispose();
        Until(() => !ann.Room.IsConnected);

        Load(ann);

        Assert.Equal("DEFEAT INTERNET DISCONNECTED!, 9 tokens, 1001", ann.Summary);
    }

    [Fact]
    public void Short_absences_dont_add_up_and_a_long_one_loses_on_both_screens()
    {
        var (ann, ben) = Begin();
        var now = new DateTime(2030, 1, 1);
        ann.Host.Time.Calendar = () => now;
        // Two absences of 37 s make 74 s together and lose nothing, because each is counted alone;
        // a single one of 38 s loses. The calendar moves only through now, which the game reads in
        // place of the real date.
        foreach (int seconds in new[] { 37, 37, 38 })
        {
            Assert.Null(ann.Duel.Outcome);
            ann.Host.Scenes.NotifyBackground(away: true);
            now = now.AddSeconds(seconds);
            ann.Host.Scenes.NotifyBackground(away: false);
            Assert.Equal("", ann.Menus.Text(GameData.PREFS_MP_MINIMIZED_TIME));
        }

        Assert.Equal(
            ("DEFEAT YOU ACCEPTED DEFEAT!, 9 tokens, 1001", "VICTORY OPPONENT FORFEIT!, 10 tokens, 1100"),
            (ann.Summary, ben.Summary)
        );
    }

    [Fact]
    public void An_emoji_is_seen_by_both_for_five_seconds_of_game_time_and_blocks_only_its_sender()
    {
        var (ann, ben) = Begin();
        ann.Bat(0, balls: 0);
        // Ben is two balls ahead, so his game is held while Ann's runs. That is why 6 s later the
        // emoji has gone from her page only: its five seconds are game time.
        ben.Bat(2, balls: 2);
        ann.Menus.Wait().Hit(Key.T, Key.Right, Key.Right, Key.Enter);
        Until(() => ben.Menus.Wait(0.1f).Words.Contains("Cool"));
        Assert.Equal((true, false, true), (ann.Shows("Cool"), ann.Menus.CanPress("emojis"), ben.Menus.CanPress("emojis")));

        Pass(6, ann, ben);

        Assert.Equal((false, true), (ann.Shows("Cool"), ben.Shows("Cool"))); // his game is held
    }

    [Fact]
    public void Emojis_that_a_page_covers_arent_sent_by_the_key_that_closes_it()
    {
        var (ann, _) = Begin();
        ann.Bat(0, balls: 0);
        ann.Menus.Wait().Hit(Key.T);
        Assert.True(ann.Menus.CanPress("Cool"));

        ann.Duel.EnableGameUI(false);

        Assert.False(ann.Menus.Wait().CanPress("Cool"));
    }

    /// <summary>
    /// The first two cases have a bad team or team type, the other three a bad stadium, pitch or
    /// time of day. Each is refused before the fee is taken, so all 10 tokens are left.
    /// </summary>
    [Theory]
    [InlineData("ODI", "../../IND", "4", "2", "1")]
    [InlineData("STREET", "IND", "4", "2", "1")]
    [InlineData("ODI", "ENG", "../4", "2", "1")]
    [InlineData("ODI", "ENG", "4", "-1", "1")]
    [InlineData("ODI", "ENG", "4", "2", "noon")]
    public async Task No_match_is_made_and_nothing_paid_for_a_team_or_venue_that_the_game_lacks(
        string type,
        string team,
        params string[] venue
    )
    {
        var (ann, _) = await JoinRogue(new("rogue", new() { TEAM_TYPE = type, TEAM_ID = team }), venue);
        Until(() => ann.Menus.Wait(0.05f).CanPress("TRY AGAIN"));
        Assert.Equal((SceneNames.Duel, Purse), (ann.Menus.Press("BACK").Scene, ann.Tokens));
    }

    [Fact]
    public async Task Calls_out_of_turn_decide_nothing_and_take_no_second_fee()
    {
        var (ann, rogue) = await JoinRogue(new("ro\ngue\u202e", Peer.Table), goodVenue);
        // The venue sent in JoinRogue stands: this second one would make the stadium 5, and it is
        // still 4 at the end.
        rogue.Call(RemoteCall.SetOpponentTeam, "5", "3", "2").Send(RoomRequest.Kind.SceneLoaded).Send(RoomRequest.Kind.SceneLoaded);
        Load(ann);
        ann.TakeOver();
        ann.Bat(0, balls: 0);

        rogue.Send(RoomRequest.Kind.TimeOutOther).Call(RemoteCall.ShowForfeitResult).Call(RemoteCall.ShowEmoji, "-7");
        // The list of balls is split at the semicolons; "<b>" isn't accepted as a ball and is
        // dropped, which leaves 6 and W.
        rogue.Write(Peer.Table with { SCORE = 6, IS_INNINGS_COMPLETE = 1, RUNS_PER_BALL = "6;<b>;W;" });
        rogue.Call(RemoteCall.ShowResult).Call(RemoteCall.UpdateBothPlayersData);
        Until(() => ann.Duel.Opponent.Balls.Length > 0);

        Assert.Equal(["6", "W"], ann.Duel.Opponent.Balls.Select(static ball => ball.Word));
        Assert.Equal((null, 9, "rogue"), (ann.Duel.Outcome, ann.Tokens, ann.Duel.Opponent.Name));
        Assert.Equal("4", ann.Menus.Text(GameData.PREFS_SELECTED_STADIUM));
    }

    [Fact]
    public async Task The_match_opens_only_when_the_other_has_loaded_it_too()
    {
        var (ann, slow) = await JoinRogue(new("slow", Peer.Table), goodVenue);
        slow.Send(RoomRequest.Kind.SceneLoaded);
        Until(() => ann.Shows("MATCH FOUND") || ann.Shows("MATCH STARTS"));
        ann.Menus.Wait(1.1f);
        Until(() => ann.Host.Scenes is { Current: SceneNames.LoadingMatch, Coming.IsPrepared: true });
        // One report of a loaded scene isn't enough: with the match prepared, Ann still sits in
        // the loading scene after 30 s. The peer's second report lets her in.
        Assert.Equal(SceneNames.LoadingMatch, ann.Menus.Wait(30).Scene);

        slow.Send(RoomRequest.Kind.SceneLoaded);

        Until(() => ann.IsInMatch);
    }

    void Pass(int seconds, params DuelGame[] running)
    {
        // The service's clock is apart from those of the games. A game that isn't named stands
        // still, so Pass(60, ann) lets Ben's silence grow without moving his own time.
        rooms.Pass(seconds);
        foreach (var game in running)
            game.Menus.Wait(seconds);
    }

    DuelGame Open(RoomsAddress? address = null, params string[] choices)
    {
        games.Add(new(address ?? rooms.Address, choices));
        return games[^1];
    }

    (DuelGame Ann, DuelGame Ben) Begin(RoomsAddress? ofBen = null)
    {
        var (ann, ben) = (Open(), Open(ofBen));
        Meet(ann, ben);
        games.ForEach(static game => game.TakeOver());
        Settle(ann, ben);
        return (ann, ben);
    }

    async Task<(DuelGame Ann, Peer Rogue)> JoinRogue(RoomMember member, params string[] venue)
    {
        string id = TestRooms.NewName();
        // The peer has to hold the room before Ann asks to join it. Its venue goes out only once
        // she is in, since Enter returns no sooner.
        var rogue = new Peer(rooms.Address, member: member).Send(RoomRequest.Kind.CreateRoom, id);
        await rogue.Hears(RoomEvent.Kind.Ready, RoomEvent.Kind.Joined);
        var ann = Open();
        ann.Enter(id, "JOIN ROOM");
        return (ann, rogue.Call(RemoteCall.SetOpponentTeam, venue));
    }
}

using Zorvanta.Game.Match.Rules.Saving;
using Zorvanta.Game.Online.Events;
using Zorvanta.Game.Tests.FrontEnd;
using Zorvanta.Platform;
using Zorvanta.Protocol;
using static Zorvanta.Game.Foundation.GameData;

namespace Zorvanta.Game.Tests.Online;

public sealed class LiveEventTests
{
    const string Events =
        """{"event_id":"e1","event_name":"Cup","event_start_date":"2030-03-01","event_end_date":"soon","host_team_id":"../x"}""";

    readonly Menus menus = new();
    DateTime now = new(2030, 3, 5, 12, 0, 0);

    [Theory]
    [InlineData(50, "5:25 10:35 20:51 50:101")]
    [InlineData(20, "5:25 10:35 20:101")]
    [InlineData(15, "5:25 10:35")]
    [InlineData(5, "5:101")]
    [InlineData(2, "2:101")]
    public void Fewer_overs_pay_less_and_more_than_the_match_has_cant_be_chosen(int total, string offers)
    {
        var terms = new EventTerms(new(new Host(new()), Match(1, overs: total)));
        Assert.Equal(offers, string.Join(' ', terms.OversChoices.Select(overs => $"{overs}:{terms.GetCalculatedRewards(overs)}")));
    }

    [Theory]
    [InlineData("2030-03-03 23:59:59", "", "YetToOpen")]
    [InlineData("2030-03-04 00:00:00", "", "Open")]
    [InlineData("2030-03-06 23:58:59", "", "Open")]
    [InlineData("2030-03-06 23:59:00", "", "Expired")]
    [InlineData("2030-03-05 12:00:00", "IND", "Won")]
    [InlineData("2030-04-01 12:00:00", "AUS", "Lost")]
    public void A_match_is_open_from_its_first_midnight_to_a_minute_before_its_last(DateTime time, string winner, string phase)
    {
        var sent = Match(1);
        sent.selected_team_id = "IND";
        sent.winning_team_id = winner;
        Assert.Equal(phase, new EventMatchCellData(new Host(new()), sent).PhaseAt(time).ToString());
    }

    [Fact]
    public void The_countdown_runs_out_before_the_players_eyes()
    {
        using var server = Serve(Match(1));
        Assert.Contains("1 DAYS : 11 HR : 59 MIN", menus.Words);
        now = new(2030, 3, 6, 23, 57, 55);
        Assert.Contains("0 HR : 1 MIN : 5 SECS", menus.Wait(0.1f).Words);
        now = now.AddSeconds(65);
        Assert.Contains("EXPIRED", menus.Press("match 0").Words);
    }

    [Fact]
    public void An_event_opens_at_the_first_match_that_can_be_played()
    {
        LiveMatches[] matches = [.. Enumerable.Range(1, 30).Select(static number => Match(number))];
        foreach (var old in matches[..12])
            old.match_expiry_date = "2030-03-04 18:00:00";
        using var server = Serve(matches);
        Assert.True(menus.Wait().CanPress("match 12"));
        Assert.False(menus.CanPress("match 0"));
    }

    [Fact]
    public void Side_and_overs_become_the_set_up_and_codes_that_the_game_lacks_do_no_harm()
    {
        var (odd, alien) = (Match(3), Match(4));
        odd.stadium_id = "../../x";
        odd.difficulty = "9";
        odd.weather_id = "?";
        alien.player_team_id = "../IND";
        using var server = Serve(odd, alien);

        Assert.True(menus.Press("match 1").Shows("update the game"));
        menus.Press("OK", "match 0", "side 1", "OVERS less", "PLAY").Wait(3);

        var store = menus.Host.Preferences;
        Assert.Equal(SceneNames.Squad, menus.Scene);
        Assert.Equal(new CurrentEventMatch("e1", "3", "m3", 35), CurrentEventMatch.Read(menus.Host.Preferences));
        Assert.Equal(("AUS", "IND"), (store.Get(PREFS_LAST_SEL_PLAYER_TEAM, ""), store.Get(PREFS_LAST_SEL_OPPONENT_TEAM, "")));
        Assert.Equal((LIVE_EVENTS, 10, DIFF_HARD), (menus[PREFS_MATCH_FORMAT], menus[PREFS_MATCH_OVERS], menus[PREFS_MATCH_DIFFICULTY]));
        Assert.Equal("1", store.Get(PREFS_SELECTED_STADIUM, ""));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void The_saved_match_goes_on_and_is_discarded_only_after_a_question(bool startsAnother)
    {
        using var server = Serve(Match(3), Match(4));
        var saver = new MatchStateSaver();
        saver.SaveMatchState(new() { version = SAVED_XML_TAG, formats = [new() { id = LIVE_EVENTS, total_overs = 5 }] });
        new CurrentEventMatch("e1", "3", "m3", 25).Write(menus.Host.Preferences);
        Assert.Equal(["CONTINUE", "PLAY"], menus.Press("BACK", "event 0").Words.Where(static word => word is "CONTINUE" or "PLAY"));

        menus.Press("match 1", startsAnother ? "NEW GAME" : "KEEP IT");
        Assert.Equal(startsAnother, saver.GetFormat(saver.LoadMatchState()) == null);
        Assert.Equal(startsAnother, CurrentEventMatch.Read(menus.Host.Preferences) == CurrentEventMatch.None);
        if (startsAnother)
            return;
        menus.Host.Ui.Press("match 0");
        menus.Host.Advance(0.07f);
        Assert.Equal((true, 5), (saver.IsLoadMatchEnabled(), menus[PREFS_MATCH_OVERS]));
    }

    static LiveMatches Match(int number, int overs = 20) =>
        new()
        {
            event_id = "e1",
            match_info_id = $"m{number}",
            match_number = $"{number}",
            match_start_date = "2030-03-04 18:00:00",
            match_expiry_date = "2030-03-06 01:00:00",
            match_rewards = "101",
            player_team_type = "ODI",
            player_team_id = "IND",
            opponent_team_type = "ODI",
            opponent_team_id = "AUS",
            total_overs = $"{overs}",
        };

    /// <summary>Opens an event that has these matches.</summary>
    BadServer Serve(params LiveMatches[] matches)
    {
        using var events = new BadServer(BadServer.Answer($$$"""{"response_code":"10019","result":{"events_list":[{{{Events}}}]}}"""));
        menus.Start(SceneNames.Events, host => TestServer.Join(host, events.Address)).Host.Time.Calendar = () => now;
        var server = new BadServer(
            BadServer.Answer(new MatchFetchResponse { response_code = "10020", result = { matches_list = [.. matches] } }.ToJson())
        );
        TestServer.Join(menus.Host, server.Address);
        menus.Press("event 0");
        return server;
    }
}

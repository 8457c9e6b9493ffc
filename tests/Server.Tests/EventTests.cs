/*
 * Checks the event calendar against the delivered events.json, and the reporting of match results
 * over HTTP. FirstMatch fetches a match as a given player sees it, and Report sends his result for
 * it. Both tests with players use the same first match on one shared server; they don't disturb
 * each other's counts because one of them has all its results refused.
 */
using Zorvanta.Server.Events;

namespace Zorvanta.Server.Tests;

public sealed class EventTests(RunningServer server) : IClassFixture<RunningServer>
{
    [Fact]
    public void On_any_date_one_delivered_event_has_a_match_open_one_is_coming_and_one_is_over()
    {
        var calendar = new EventCalendar(ContentFile.Read<EventPlan>(server.Options, "events.json"));
        for (var today = new DateOnly(2025, 1, 1); today.Year < 2060; today = today.AddDays(5))
        {
            // The order is part of the rule: first the event under way, then the one to come, then
            // the one that is over.
            var listed = calendar.ListedOn(today).ToList();
            Assert.Equal(3, listed.Count);
            // The plan counts in days of the event, which Day turns into dates; the first and the
            // last day both belong to the match.
            Assert.Contains(listed[0].Plan.Matches, match =>
                listed[0].Day(match.FirstDay) <= today && today <= listed[0].Day(match.LastDay)
            );
            Assert.True(listed[1].Start > today && listed[2].End < today);
        }
    }

    [Fact]
    public async Task A_result_counts_once_and_moves_the_shares()
    {
        Player[] players = [await server.SignUp(), await server.SignUp(), await server.SignUp()];
        var match = await FirstMatch(players[0]);
        var (a, b) = (match.player_team_id, match.opponent_team_id);

        Assert.Equal(ResultStored, await Report(players[0], match, a, winner: b));
        Assert.Equal(ResultStored, await Report(players[0], match, a, winner: b)); // told again, as after a lost answer
        // The first result stands: the same one may be repeated, but a different winner is
        // refused.
        Assert.Equal(Refused, await Report(players[0], match, a, winner: a));
        await Report(players[1], match, a, winner: a);
        // One report for each team is a tie, so no winner is named until the third report decides
        // it.
        Assert.Equal("", (await FirstMatch(players[2])).winning_team_id);
        await Report(players[2], match, b, winner: b);

        var after = await FirstMatch(players[0]);
        // The reported winners are b, a, b, so b wins by two to one. The shares count the chosen
        // sides instead: a, a, b makes 67 and 33. Had the repeated report counted, they would be
        // 75 and 25.
        Assert.Equal(
            (a, b, "67", "33"),
            (after.selected_team_id, after.winning_team_id, after.player_percentage, after.opponent_percentage)
        );
    }

    [Fact]
    public async Task A_result_is_refused_for_a_strange_team_and_for_a_match_that_is_still_to_come()
    {
        var player = await server.SignUp();
        var (open, coming) = (await FirstMatch(player), await FirstMatch(player, ofEvent: 1));
        Assert.Equal(Refused, await Report(player, open, "MARS", "MARS"));
        // Its team is a real one of that match, so only the date can be the reason for the
        // refusal.
        Assert.Equal(Refused, await Report(player, coming, coming.player_team_id, coming.player_team_id));
        Assert.Equal(Refused, await Report(player, new LiveMatches { match_number = "0", match_info_id = "0" }, "IND", "IND"));
    }

    /// <summary>
    /// The default takes the event under way, and 1 the one to come, in the order of the calendar.
    /// </summary>
    static async Task<LiveMatches> FirstMatch(Player player, int ofEvent = 0)
    {
        var events = await player.Post<EventsFetchResponse>(url_get_events, new FetchEvents { user_id = player.Id });
        var asked = new FetchEventMatches { user_id = player.Id, event_id = events.result.events_list[ofEvent].event_id };
        return (await player.Post<MatchFetchResponse>(url_get_events_matches, asked)).result.matches_list[0];
    }

    static Task<string> Report(Player player, LiveMatches match, string side, string winner) =>
        player.Code(
            url_get_events_match_result,
            new InsertMatchResult
            {
                user_id = player.Id,
                match_info_id = match.match_info_id,
                event_id = match.event_id,
                match_number = match.match_number,
                selected_team_id = side,
                winning_team_id = winner,
            }
        );
}

/*
 * Answers the game's requests about live events: which are listed, what their matches are, and how
 * a match ended. The calendar decides which editions exist around today, and the database holds
 * one result for each account, edition and match number. Match numbers are places in the plan's
 * list, counted from 1, so reordering a plan's matches would attach stored results to other
 * matches.
 */
using Zorvanta.Server.Http;
using Zorvanta.Server.Storage;
using Zorvanta.Server.Storage.Tables;

namespace Zorvanta.Server.Events;

/// <summary>Lists the live events and their matches, and keeps the players' results.</summary>
sealed class EventService(GameDatabase database, EventCalendar calendar, ServerOptions options)
{
    static readonly Reply unknown = Reply.Refused("There is no such match.");

    DateOnly Today => options.Today;

    public Task<Reply> List()
    {
        var listed = new EventsFetchResult { events_list = [.. calendar.ListedOn(Today).Select(edition => edition.Describe())] };
        return Task.FromResult(Reply.Of(RESPONSE_CODE_EVENTS_FETCH_SUCCESSFUL, "The live events.", listed));
    }

    public async Task<Reply> Matches(long id, string eventId)
    {
        if (calendar.Find(eventId, Today) is not { } edition)
            return unknown;
        // Only a query so far. It runs once for the player's own results and once for the counts,
        // one after the other, because a database context allows one operation at a time.
        var results = database.EventResults.Where(result => result.EventId == eventId);
        var own = await results.Where(result => result.AccountId == id).ToDictionaryAsync(result => result.MatchNumber);
        // Counts the players by match and chosen team in a single query. A team that nobody chose
        // has no group, so the lookup below falls back to 0.
        var players = await results
            .GroupBy(result => new { result.MatchNumber, result.SelectedTeam })
            .Select(side => new { side.Key, Count = side.Count() })
            .ToDictionaryAsync(side => (side.Key.MatchNumber, side.Key.SelectedTeam), side => side.Count);

        var listed = new MatchFetchResult();
        foreach (var (index, plan) in edition.Plan.Matches.Index())
        {
            int number = index + 1;
            var match = edition.Describe(number, plan);
            AddShares(match, players.GetValueOrDefault((number, plan.TeamA)), players.GetValueOrDefault((number, plan.TeamB)));
            if (own.TryGetValue(number, out var result))
            {
                match.selected_team_id = result.SelectedTeam;
                match.winning_team_id = result.WinningTeam;
            }
            listed.matches_list.Add(match);
        }
        return Reply.Of(RESPONSE_CODE_EVENTS_MACTHES_SUCCESSFUL, "The matches.", listed);
    }

    public async Task<Reply> Record(long id, InsertMatchResult told)
    {
        int number = Wire.Number(told.match_number);
        // Number 0 or one past the list finds no match, as ElementAtOrDefault gives null outside
        // the list. The match id must also agree with the edition and number.
        if (
            calendar.Find(told.event_id, Today) is not { } edition
            || edition.Plan.Matches.ElementAtOrDefault(number - 1) is not { } match
            || told.match_info_id != edition.MatchId(number)
        )
            return unknown;
        // If today is 9 March, a match that opens on the 10th is accepted and one that opens on
        // the 11th is refused. The last day plays no part here.
        if (edition.Day(match.FirstDay) > Today.AddDays(1)) // In the east, it may be tomorrow already.
            return Reply.Refused("That match hasn't opened yet.");
        // NobodyWon is allowed as the winner only, never as the team that the player selected.
        string[] teams = [match.TeamA, match.TeamB];
        if (!teams.Contains(told.selected_team_id) || !teams.Append(InsertMatchResult.NobodyWon).Contains(told.winning_team_id))
            return Reply.Refused("That team doesn't play in this match.");

        // The first result stands. If the row can't be added, the stored one is compared with the
        // request: equal results get the same success as the first time, different ones a refusal.
        bool isFirst = await database.TryAdd(
            new EventResult
            {
                AccountId = id,
                EventId = edition.Id,
                MatchNumber = number,
                SelectedTeam = told.selected_team_id,
                WinningTeam = told.winning_team_id,
            }
        );

        // A game that never got the answer sends the same result again.
        return isFirst || (await database.EventResults.FindAsync(id, edition.Id, number))!.Tells(told)
            ? Reply.Of(RESPONSE_CODE_EVENTS_MACTH_RESULT_SUCCESSFUL, "Your result is in.")
            : Reply.Refused("You have played this match already.");
    }

    /// <summary>
    /// With 1 and 2 players, A gets 33 percent and B the remaining 67. The checks for 0 avoid
    /// dividing 0 by 0, and keep B at 0 instead of 100 when nobody has played.
    /// </summary>
    static void AddShares(LiveMatches match, int forA, int forB)
    {
        int shareOfA = forA == 0 ? 0 : (int)Math.Round(100.0 * forA / (forA + forB));
        match.player_team_count = Wire.Text(forA);
        match.opponent_team_count = Wire.Text(forB);
        match.player_percentage = Wire.Text(shareOfA);
        match.opponent_percentage = Wire.Text(forB == 0 ? 0 : 100 - shareOfA);
    }
}

/*
 * Derives the dates, ids and wire records of one edition from a plan and a start date. Stored
 * results hold the edition's id and the game sends match ids back, so a changed plan id or start
 * date cuts the edition off from its results.
 */
using System.Globalization;

namespace Zorvanta.Server.Events;

/// <summary>One edition of an event that is repeated. Each has an id of its own, so that its matches can be played again.</summary>
sealed record EventEdition(EventPlan Plan, DateOnly Start)
{
    const string LiveEventFormat = "22";

    /// <summary>
    /// The invariant culture keeps the year Gregorian on every machine. Another calendar would give
    /// an id that matches no stored result.
    /// </summary>
    public string Id => $"{Plan.Id}_{Start.ToString("yyyyMMdd", CultureInfo.InvariantCulture)}";

    public DateOnly End => Day(Plan.Days);

    /// <summary>
    /// Days count from 1, so day 1 is Start itself, and 5 days from 1 March end on 5 March.
    /// </summary>
    public DateOnly Day(int number) => Start.AddDays(number - 1);

    public string MatchId(int number) => $"{Id}_{Wire.Text(number)}";

    public LiveEvent Describe() =>
        new()
        {
            event_info_id = Plan.Id,
            event_id = Id,
            event_name = Plan.Name,
            event_start_date = Wire.Text(Start),
            event_end_date = Wire.Text(End),
            total_matches = Wire.Text(Plan.Matches.Count),
            host_team_id = Plan.Host,
            status = "1",
        };

    public LiveMatches Describe(int number, MatchPlan match) =>
        new()
        {
            match_info_id = MatchId(number),
            event_id = Id,
            match_number = Wire.Text(number),
            match_start_date = Wire.Text(Day(match.FirstDay)),
            match_expiry_date = Wire.Text(Day(match.LastDay)),
            match_rewards = Wire.Text(match.Reward),
            match_format = LiveEventFormat,
            player_team_type = match.TeamType,
            player_team_id = match.TeamA,
            opponent_team_type = match.TeamType,
            opponent_team_id = match.TeamB,
            total_overs = Wire.Text(match.Overs),
            stadium_id = match.Stadium,
            pitch_id = Wire.Text(match.Pitch),
            weather_id = Wire.Text(match.Time),
            difficulty = Wire.Text(match.Difficulty),
            status = "1",
        };
}

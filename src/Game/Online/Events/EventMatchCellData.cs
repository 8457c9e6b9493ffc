/*
 * Reads a match's texts once, when it is created, into numbers within the ranges that the game can
 * play. PhaseAt then combines the dates with the recorded result, and the caller asks it again as
 * time passes.
 */
using Zorvanta.Game.Foundation;
using Zorvanta.Platform;
using Zorvanta.Protocol;

namespace Zorvanta.Game.Online.Events;

/// <summary>A live event's match, read from the server's texts. Unknown codes are replaced.</summary>
sealed class EventMatchCellData(Host host, LiveMatches sent)
{
    /// <summary>
    /// Added to the expiry day's midnight. A match that expires on 12 May is open at 23:58:59 that
    /// day and expired from 23:59:00.
    /// </summary>
    static readonly TimeSpan closingTime = new(23, 59, 0);

    public LiveMatches Sent => sent;
    public int MatchNum { get; } = Wire.Number(sent.match_number);
    public DateTime StartDate { get; } = EventDates.Day(sent.match_start_date);
    public DateTime ExpiryDate { get; } = EventDates.Day(sent.match_expiry_date) + closingTime;
    public int RewardCoins { get; } = Math.Max(0, Wire.Number(sent.match_rewards));
    public EventSide TeamA { get; } = EventSide.Of(host, sent.player_team_type, sent.player_team_id, sent.player_percentage);
    public EventSide TeamB { get; } = EventSide.Of(host, sent.opponent_team_type, sent.opponent_team_id, sent.opponent_percentage);
    /// <summary>
    /// At least one over, so that a zero or negative number can't give a match without play.
    /// </summary>
    public int Overs { get; } = Math.Max(1, Wire.Number(sent.total_overs));
    public string StadiumId { get; } = GameData.intl_stadiumsdata.ContainsKey(sent.stadium_id) ? sent.stadium_id : "1";
    public int PitchId { get; } = Math.Clamp(Wire.Number(sent.pitch_id), GameData.PITCH_GREEN, GameData.PITCH_COMMON);
    public int WeatherId { get; } = Math.Clamp(Wire.Number(sent.weather_id), GameData.TIME_DAY, GameData.TIME_DUSK);
    public int Difficulty { get; } = Math.Clamp(Wire.Number(sent.difficulty), GameData.DIFF_EASY, GameData.DIFF_HARD);

    public EventPhase PhaseAt(DateTime now)
    {
        // The second condition keeps a match from being announced when its expiry day has come or
        // passed. With such contradictory dates it goes on to the checks below.
        if (now < StartDate && now.Date < ExpiryDate.Date)
            return EventPhase.YetToOpen;
        // The result is checked before the closing time, so a decided match keeps showing its
        // outcome after it has expired.
        if (sent.winning_team_id == InsertMatchResult.NobodyWon)
            return EventPhase.Tied;
        if (sent.winning_team_id != "")
            return sent.winning_team_id == sent.selected_team_id ? EventPhase.Won : EventPhase.Lost;
        return now >= StartDate && now < ExpiryDate ? EventPhase.Open : EventPhase.Expired;
    }
}

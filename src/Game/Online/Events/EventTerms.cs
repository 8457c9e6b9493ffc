using Zorvanta.Game.Foundation;
using Zorvanta.Platform;
using static Zorvanta.Game.Foundation.GameData;

namespace Zorvanta.Game.Online.Events;

/// <summary>The terms of a live event's match.</summary>
sealed class EventTerms(EventMatchCellData match)
{
    static readonly int[] LIVE_EVENTS_OVERS = [5, 10, 20, 50];

    // These versions of the game don't have the events' stadiums, and three more don't have the later times of day.
    static readonly string[] withoutStadiums = ["1.0.7", "1.0.9", "1.1.0", "1.1.1", "1.1.2", "1.1.3", "1.1.4", "1.1.5"];
    static readonly string[] withoutTimes = [.. withoutStadiums, "1.1.6", "1.1.7", "1.1.8"];

    const string StandInStadium = "19";

    public EventMatchCellData Match => match;

    /// <summary>Never more overs than the match has.</summary>
    public IReadOnlyList<int> OversChoices { get; } =
    [.. LIVE_EVENTS_OVERS.Where(overs => overs <= match.Overs).DefaultIfEmpty(match.Overs)];

    /// <summary>Fewer overs pay less. The deduction is rounded, with halves to the even coin.</summary>
    public int GetCalculatedRewards(int oversSelected)
    {
        float cut = oversSelected switch
        {
            _ when oversSelected >= match.Overs => 0,
            5 => 0.75f,
            10 => 0.65f,
            20 => 0.5f,
            _ => 0,
        };
        return match.RewardCoins - (int)MathF.Round(match.RewardCoins * cut, MidpointRounding.ToEven);
    }

    public void WriteSetUp(Host host, bool takesSideA, int overs)
    {
        var (own, other) = takesSideA ? (match.TeamA, match.TeamB) : (match.TeamB, match.TeamA);
        MatchSetup.Choose(
            host.Preferences,
            format: LIVE_EVENTS,
            playerTeamType: own.Type,
            playerTeamId: own.Id,
            opponentTeamType: other.Type,
            opponentTeamId: other.Id,
            overs: overs,
            difficulty: match.Difficulty,
            stadiumId: withoutStadiums.Contains(host.Device.ApplicationVersion) ? StandInStadium : match.StadiumId,
            pitchType: match.PitchId,
            matchTime: TimeIn(host.Device.ApplicationVersion)
        );
        var chosen = new CurrentEventMatch(
            match.Sent.event_id,
            match.Sent.match_number,
            match.Sent.match_info_id,
            GetCalculatedRewards(overs)
        );
        chosen.Write(host.Preferences);
    }

    /// <summary>Null leaves the time of day that was chosen last.</summary>
    int? TimeIn(string version) =>
        match.WeatherId switch
        {
            _ when !withoutTimes.Contains(version) => match.WeatherId,
            TIME_DAY_OVERCAST => TIME_DAY,
            TIME_NIGHT_OVERCAST => TIME_NIGHT,
            _ => null,
        };
}

using Zorvanta.Platform.Storage;
using Zorvanta.Protocol;
using static Zorvanta.Game.Foundation.GameData;

namespace Zorvanta.Game.Online.Events;

/// <summary>The live event's match that is being played. The preferences carry it from the events screen to the result.</summary>
/// <param name="Rewards">The coins for a win over the chosen number of overs.</param>
sealed record CurrentEventMatch(string EventId = "", string MatchNum = "0", string MatchInfoId = "0", int Rewards = 0)
{
    public static readonly CurrentEventMatch None = new();

    public static CurrentEventMatch Read(PreferenceStore store) =>
        new(
            store.Get(PREFS_LIVEEVENTS_CUR_EVENTID, None.EventId),
            store.Get(PREFS_LIVEEVENTS_CUR_MATCHNUM, None.MatchNum),
            store.Get(PREFS_LIVEEVENTS_CUR_MATCHINFOID, None.MatchInfoId),
            store.Get(PREFS_LIVEEVENTS_CUR_REWARDS, None.Rewards)
        );

    public void Write(PreferenceStore store)
    {
        store.Set(PREFS_LIVEEVENTS_CUR_EVENTID, EventId);
        store.Set(PREFS_LIVEEVENTS_CUR_MATCHNUM, MatchNum);
        store.Set(PREFS_LIVEEVENTS_CUR_MATCHINFOID, MatchInfoId);
        store.Set(PREFS_LIVEEVENTS_CUR_REWARDS, Rewards);
    }

    public bool Is(LiveMatches match) => EventId == match.event_id && Wire.Number(MatchNum) == Wire.Number(match.match_number);
}

using Zorvanta.Platform;
using Zorvanta.Platform.Scenes;
using Zorvanta.Protocol;
using static Zorvanta.Game.Foundation.GameData;
using static Zorvanta.Protocol.ResponseCodes;

namespace Zorvanta.Game.Online.Events;

/// <summary>
/// The results of live events that the server hasn't confirmed yet. They are sent again until it has. The server counts a match once,
/// however often it hears of it.
/// </summary>
static class EventResults
{
    static List<InsertMatchResult> Kept
    {
        get => Wire.Read<List<InsertMatchResult>>(Host.Current.Preferences.Get(PREFS_LIVEEVENTS_RESULTS, "")) ?? [];
        set => Host.Current.Preferences.Set(PREFS_LIVEEVENTS_RESULTS, Wire.Write(value));
    }

    public static void Keep(InsertMatchResult result) => Kept = [.. Others(result.event_id, result.match_number), result];

    public static InsertMatchResult? Find(LiveMatches match) => Kept.Find(kept => IsOf(kept, match.event_id, match.match_number));

    /// <param name="then">Called with whether nothing is left to send.</param>
    /// <param name="owner">The component that waits for it. The results are sent even if nobody does.</param>
    public static void Send(ClientManager client, Action<bool>? then = null, Component? owner = null)
    {
        if (Kept is not [var next, ..])
        {
            then?.Invoke(true);
            return;
        }
        client.PostData(next.ToJson(), Endpoints.url_get_events_match_result, Answered, owner);

        void Answered(Response? answer, bool isError)
        {
            Host.Current.Log.Note($"The result of match {next.match_number}: {answer?.response_code} {answer?.message}");

            // A refused result isn't sent again: the match was counted before, or is long forgotten.
            if (answer?.response_code is RESPONSE_CODE_EVENTS_MACTH_RESULT_SUCCESSFUL or RESPONSE_CODE_FORM_VALIDATION_ERROR)
            {
                Kept = Others(next.event_id, next.match_number);
                Send(client, then, owner);
            }
            else
                then?.Invoke(false);
        }
    }

    static List<InsertMatchResult> Others(string eventId, string matchNumber) => Kept.FindAll(kept => !IsOf(kept, eventId, matchNumber));

    static bool IsOf(InsertMatchResult result, string eventId, string matchNumber) =>
        result.event_id == eventId && result.match_number == matchNumber;
}

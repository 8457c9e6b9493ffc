using Zorvanta.Platform.Scenes;
using Zorvanta.Platform.Storage;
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
    public static void Keep(PreferenceStore store, InsertMatchResult result) => Write(store, [.. Others(store, result), result]);

    public static InsertMatchResult? Find(PreferenceStore store, LiveMatches match) =>
        Read(store).Find(kept => kept.event_id == match.event_id && kept.match_number == match.match_number);

    /// <param name="then">Called with whether nothing is left to send.</param>
    /// <param name="owner">The component that waits for it. The results are sent even if nobody does.</param>
    public static void Send(ClientManager client, Action<bool>? then = null, Component? owner = null)
    {
        var store = client.Host.Preferences;
        if (Read(store) is not [var next, ..])
        {
            then?.Invoke(true);
            return;
        }
        client.PostData(next.ToJson(), Endpoints.url_get_events_match_result, Answered, owner);

        void Answered(Response? answer, bool isError)
        {
            client.Host.Log.Note($"The result of match {next.match_number}: {answer?.response_code} {answer?.message}");

            // A refused result isn't sent again: the match was counted before, or is long forgotten.
            if (answer?.response_code is RESPONSE_CODE_EVENTS_MACTH_RESULT_SUCCESSFUL or RESPONSE_CODE_FORM_VALIDATION_ERROR)
            {
                Write(store, Others(store, next));
                Send(client, then, owner);
            }
            else
                then?.Invoke(false);
        }
    }

    static List<InsertMatchResult> Read(PreferenceStore store) =>
        Wire.Read<List<InsertMatchResult>>(store.Get(PREFS_LIVEEVENTS_RESULTS, "")) ?? [];

    static void Write(PreferenceStore store, List<InsertMatchResult> results) => store.Set(PREFS_LIVEEVENTS_RESULTS, Wire.Write(results));

    /// <summary>The results of all other matches.</summary>
    static List<InsertMatchResult> Others(PreferenceStore store, InsertMatchResult result) =>
        Read(store).FindAll(kept => kept.event_id != result.event_id || kept.match_number != result.match_number);
}

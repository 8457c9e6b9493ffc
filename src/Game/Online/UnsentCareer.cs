using Zorvanta.Platform.Scenes;
using Zorvanta.Platform.Storage;
using Zorvanta.Protocol;
using static Zorvanta.Protocol.ResponseCodes;

namespace Zorvanta.Game.Online;

/// <summary>The career that must still be sent to the server, kept so that nothing clears this machine before the server has it.</summary>
static class UnsentCareer
{
    const string Key = "PREFS_MYCAREER_TO_SEND";

    public static void Keep(PreferenceStore store, MyCareerUserData career) => store.Set(Key, career.ToJson());

    /// <summary>Notes that the server has it, or another one in its place.</summary>
    public static void MarkSent(PreferenceStore store) => store.Set(Key, "");

    /// <param name="then">Called with whether nothing is left to send.</param>
    /// <param name="owner">The component that waits for it. It is sent even if nobody does.</param>
    public static void Send(ClientManager client, Action<bool>? then = null, Component? owner = null)
    {
        var store = client.Host.Preferences;
        string career = store.Get(Key, "");
        if (career == "")
            then?.Invoke(true);
        else
            client.PostData(career, Endpoints.url_mycareer_update_player, Answered, owner);

        void Answered(Response? answer, bool isError)
        {
            client.Host.Log.Note($"The career: {answer?.response_code} {answer?.message}");

            // A career that the server refuses isn't sent again: it would never take it.
            bool isDone = answer?.response_code is RESPONSE_CODE_MYCAREER_UPDATE_SUCCESSFUL or RESPONSE_CODE_FORM_VALIDATION_ERROR;
            if (isDone && store.Get(Key, "") == career)
                MarkSent(store);
            then?.Invoke(isDone);
        }
    }
}

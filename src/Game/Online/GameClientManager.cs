/*
 * Passes match results, career data and account totals from the game to the server. Event results
 * and career data are first kept in the preferences and then sent if there is a client, so they
 * outlast a missing client or a failed request. Account totals are packed only for the request and
 * aren't kept here.
 */
using Zorvanta.Game.Foundation.Files;
using Zorvanta.Game.Online.Events;
using Zorvanta.Platform.Scenes;
using Zorvanta.Protocol;

namespace Zorvanta.Game.Online;

/// <summary>Tells the game server about matches. Without a client, as in a simulated match, it sends nothing.</summary>
sealed class GameClientManager : Component, IGameClientManager
{
    static ClientManager? Client => ClientManager.instance;

    public void IsInterentAvailable(Action<bool> answer)
    {
        if (Client is { } client)
            client.WaitForConnection(answer, this);
        else
            answer(false);
    }

    public void UpdateLiveEventMatchResult(string myTeamId, string winningTeamId)
    {
        // The ids come from the record of the current event match, so this has to run before that
        // record is cleared or replaced.
        var match = CurrentEventMatch.Read(Host.Preferences);
        var result = new InsertMatchResult
        {
            user_id = Account.UserId,
            match_info_id = match.MatchInfoId,
            event_id = match.EventId,
            match_number = match.MatchNum,
            winning_team_id = winningTeamId,
            selected_team_id = myTeamId,
        };
        EventResults.Keep(Host.Preferences, result);
        if (Client is { } client)
            EventResults.Send(client);
    }

    public void UpdateMyCareerMatchResult(MyCareerUserData packed)
    {
        UnsentCareer.Keep(Host.Preferences, packed);
        if (Client is { } client)
            UnsentCareer.Send(client);
    }

    public void PushCurUserDataToServer()
    {
        // The totals are passed as a function, which also marks the tokens as used when it finds
        // totals to pack.
        if (Client is { } client)
            client.PostIfConnected(() => TotalsAfterDuel(client), Endpoints.url_user_settings);
    }

    static UserSettings? TotalsAfterDuel(ClientManager client)
    {
        if (AccountTotals.PackHeld(client) is not { } totals)
            return null;
        totals.is_plc_unlocked = "1"; // Whether tokens were used, whatever the name says.
        new MyXMLPrefs().SetPrefsTokensUsed(1);
        return totals;
    }
}

/*
 * Runs a log-out as a chain of requests: the connection is probed, then the results of events, the
 * unsent career and the account's totals are sent. Each step starts from the success of the one
 * before, and a failure ends in GiveUp with the account still on the machine. A guest has nothing
 * to send, so his preferences are reset right after the probe.
 */
using Zorvanta.Game.Foundation;
using Zorvanta.Game.Online.Events;
using Zorvanta.Game.Screens;
using Zorvanta.Platform;
using Zorvanta.Protocol;

namespace Zorvanta.Game.Online.Login;

/// <summary>Logs the player out. What an account has on this machine is cleared only after the server has confirmed it.</summary>
/// <param name="asker">The answers of the server are dropped when this component is gone.</param>
sealed class LogOut(Host host, UserManagerHome asker, bool isGuest)
{
    const string NotTaken = "The server hasn't taken your progress, so it stays on this machine. Please try again in a while.";

    WaitingPanel? loading;

    ClientManager Client => host.Scenes.Require<ClientManager>();

    public void Begin()
    {
        loading = WaitingPanel.Show(host, "LOGGING OUT");
        Client.IsInternetConnected(Probed, asker);

        void Probed(bool isOnline)
        {
            if (!isOnline)
                GiveUp("Something went wrong! Check your internet connection...");
            else if (!isGuest)
                EventResults.Send(Client, ResultsSent, asker);
            else
            {
                PreferenceUtility.ResetAllPrefs();
                asker.LoadLoginScreen();
            }
        }

        void ResultsSent(bool areAllIn)
        {
            if (areAllIn)
                UnsentCareer.Send(Client, CareerSent, asker);
            else
                GiveUp(NotTaken);
        }

        void CareerSent(bool isIn)
        {
            if (isIn)
                PushCurUserDataToServer(clearAllData: true, goToLogin: true);
            else
                GiveUp(NotTaken);
        }
    }

    public void PushCurUserDataToServer(bool clearAllData, bool goToLogin)
    {
        // Without a packed record there is nothing to post. A log-out then asks for a new log-in
        // and clears nothing, and a plain push just ends.
        if (AccountTotals.PackHeld(Client) is { } record)
            Client.PostData(record.ToJson(), Endpoints.url_user_settings, Answered, asker);
        else if (clearAllData)
            AskToLogInFirst();

        void Answered(Response? answer, bool isError)
        {
            // A push that clears nothing has no use for the answer, be it good or bad.
            if (!clearAllData)
                return;
            // No answer at all gives null here, which differs from the code too, so a lost
            // connection and a refusal both keep the data.
            if (answer?.response_code != ResponseCodes.RESPONSE_CODE_USER_SETTINGS_SUCCESSFUL)
            {
                GiveUp(NotTaken);
                return;
            }
            Account.Forget();
            Client.Connection.EndSession();
            if (goToLogin)
                asker.LoadLoginScreen();
        }
    }

    void GiveUp(string why)
    {
        // The panel is null if PushCurUserDataToServer was called without Begin.
        loading?.Close();
        MessageBox.Warn(host, "STILL LOGGED IN", why);
    }

    void AskToLogInFirst()
    {
        // Both choices leave the data on this machine. Only LOG IN leads to the login screen.
        const string why = "The game started without the server. Log in once more to save your progress there, then log out.";
        loading?.Close();
        MessageBox.Ask(host, "STILL LOGGED IN", why, asker.LoadLoginScreen, yes: "LOG IN", no: "LATER");
    }
}

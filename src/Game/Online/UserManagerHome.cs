using Zorvanta.Game.Foundation;
using Zorvanta.Game.Online.Events;
using Zorvanta.Game.Screens;
using Zorvanta.Platform.Interface;
using Zorvanta.Platform.Interface.Painting;
using Zorvanta.Platform.Interface.Widgets;
using Zorvanta.Platform.Scenes;
using Zorvanta.Protocol;

namespace Zorvanta.Game.Online;

/// <summary>
/// Who is logged in, and the way to log out. Logging out clears the device only after the server has confirmed all that was on it.
/// </summary>
sealed class UserManagerHome : Component
{
    const string NotTaken = "The server hasn't taken your progress, so it stays on this machine. Please try again in a while.";

    bool isGuestUser;
    WaitingPanel? loading;

    /// <summary>As the user box shows it.</summary>
    public string UserName { get; private set; } = "";

    ClientManager Client => Require<ClientManager>();

    public bool IsGuestUser() => isGuestUser;

    /// <summary>
    /// The button beside the user box. A guest's progress goes when he logs out, so he is offered to log in before.
    /// </summary>
    public void ShowDoor(Ui ui, Box box)
    {
        if (!ui.Button(isGuestUser ? "LOG IN" : "LOG OUT", box, Weight.Quiet, isGuestUser ? Icon.Person : Icon.Back))
            return;
        if (!isGuestUser)
        {
            const string promise =
                "Your coins, statistics and career are safe on the server. "
                + "Unfinished matches and tournaments and the beach's own coins are cleared.";
            MessageBox.Ask(Host, "LOG OUT?", promise, LogoutCurrentUser, yes: "LOG OUT", no: "STAY", loses: true);
            return;
        }
        const string choice =
            "Log in to an account that you have, and the record with more XP is kept. A new account starts afresh. "
            + "Logging out clears all that you have played as a guest.";
        MessageBox.Show(
            Host,
            "YOU ARE A GUEST",
            choice,
            Tone.Ball,
            Icon.Person,
            new("STAY"),
            new("LOG OUT", LogoutCurrentUser) { Loses = true },
            new("LOG IN", LoadLoginScreen)
        );
    }

    public void LogoutCurrentUser()
    {
        loading = WaitingPanel.Show(Host, "LOGGING OUT");
        Client.IsInternetConnected(Probed, this);

        void Probed(bool isOnline)
        {
            if (!isOnline)
                GiveUp("Something went wrong! Check your internet connection...");
            else if (!isGuestUser)
                EventResults.Send(Client, ResultsSent, this);
            else
            {
                PreferenceUtility.ResetAllPrefs();
                LoadLoginScreen();
            }
        }

        void ResultsSent(bool areAllIn)
        {
            if (areAllIn)
                UnsentCareer.Send(Client, CareerSent, this);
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
        if (AccountTotals.PackHeld(Client) is { } record)
            Client.PostData(record.ToJson(), Endpoints.url_user_settings, Answered, this);
        else if (clearAllData)
            AskToLogInFirst();

        void Answered(Response? answer, bool isError)
        {
            if (!clearAllData)
                return;
            if (answer?.response_code != ResponseCodes.RESPONSE_CODE_USER_SETTINGS_SUCCESSFUL)
            {
                GiveUp(NotTaken);
                return;
            }
            Account.Forget();
            Client.Connection.EndSession();
            if (goToLogin)
                LoadLoginScreen();
        }
    }

    public void LoadLoginScreen() => Host.Scenes.Load(SceneNames.Login);

    /// <summary>Locks every stadium but the first.</summary>
    public void ResetAllPrefs()
    {
        Host.Preferences.SetList(GameData.PREFS_STADIUMS_UNLOCKSTATUS, ["1", .. GameData.intl_stadiumsdata.Skip(1).Select(static _ => "")]);
        Host.Preferences.Set(GameData.PREFS_FRESH_INSTALL, 1);
    }

    protected override void OnCreate()
    {
        isGuestUser = Account.IsGuest;
        UserName = isGuestUser ? "GUEST" : Account.UserName;
    }

    void GiveUp(string why)
    {
        loading?.Close();
        MessageBox.Warn(Host, "STILL LOGGED IN", why);
    }

    void AskToLogInFirst()
    {
        const string why = "The game started without the server. Log in once more to save your progress there, then log out.";
        loading?.Close();
        MessageBox.Ask(Host, "STILL LOGGED IN", why, LoadLoginScreen, yes: "LOG IN", no: "LATER");
    }
}

using Zorvanta.Game.Foundation;
using Zorvanta.Game.Online.Login;
using Zorvanta.Game.Screens;
using Zorvanta.Platform.Interface;
using Zorvanta.Platform.Interface.Painting;
using Zorvanta.Platform.Interface.Widgets;
using Zorvanta.Platform.Scenes;

namespace Zorvanta.Game.Online;

/// <summary>The user who is logged in, and the button that leads out or to the login screen.</summary>
sealed class UserManagerHome : Component
{
    bool isGuestUser;

    public string UserName { get; private set; } = "";

    /// <summary>The button beside the user box. A guest's progress is lost when he logs out, so he is first offered to log in.</summary>
    public void ShowLogInOrOut(Ui ui, Box box)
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

    public void LogoutCurrentUser() => new LogOut(Host, this, isGuestUser).Begin();

    public void PushCurUserDataToServer(bool clearAllData, bool goToLogin) =>
        new LogOut(Host, this, isGuestUser).PushCurUserDataToServer(clearAllData, goToLogin);

    public void LoadLoginScreen() => Host.Scenes.Load(SceneNames.Login);

    /// <summary>Locks every stadium except the first.</summary>
    public void ResetAllPrefs() => PreferenceUtility.OpenFirstStadium();

    protected override void OnCreate()
    {
        isGuestUser = Account.IsGuest;
        UserName = isGuestUser ? "GUEST" : Account.UserName;
    }
}

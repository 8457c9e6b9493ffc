/*
 * Guards the ways into online play with two checks in a fixed order: first the account, then the
 * connection. EnterOnline and WhenSignedIn turn a guest away with an offer to log in, and pass
 * everyone else to WhenConnected, which runs the given action only on a positive answer.
 */
using Zorvanta.Game.FrontEnd.Loading;
using Zorvanta.Game.Online;
using Zorvanta.Game.Online.Login;
using Zorvanta.Game.Screens;
using Zorvanta.Platform;
using Zorvanta.Platform.Interface.Painting;
using Zorvanta.Platform.Scenes;

namespace Zorvanta.Game.FrontEnd.Home;

/// <summary>Opens the online parts of the game. All need a connection to the game server, and some an account.</summary>
sealed class OnlineAccess(Component home)
{
    Host Host => home.Host;

    /// <summary>For live events, the career and the duel.</summary>
    public void EnterOnline(int format, string signInMessage)
    {
        if (Account.IsGuest)
            OfferLogIn(signInMessage);
        else
            WhenConnected(() => TeamLoading.Enter(Host, format));
    }

    public void WhenSignedIn(Action enter)
    {
        if (Account.IsGuest)
            OfferLogIn("PLEASE LOGIN TO USE THIS FEATURE...");
        else
            WhenConnected(enter);
    }

    public void WhenConnected(Action enter)
    {
        // The client may answer later, through the callback. Without a client the answer is no, at
        // once, and the warning appears.
        if (ClientManager.instance is { } client)
            client.WaitForConnection(Answer, home);
        else
            Answer(isOnline: false);

        void Answer(bool isOnline)
        {
            if (isOnline)
                enter();
            else
                MessageBox.Warn(Host, "", "PLEASE CHECK YOUR INTERNET CONNECTION!");
        }
    }

    /// <summary>
    /// The action that the guest wanted isn't kept: after logging in or signing up he has to choose
    /// it again.
    /// </summary>
    void OfferLogIn(string why) =>
        MessageBox.Show(
            Host,
            "",
            $"{why}\nAn account is free, and starts with {LoginScreen.WelcomeGift}.",
            Tone.Ball,
            Icon.Person,
            new("LATER"),
            new("LOG IN", () => Host.Scenes.Load(SceneNames.Login)),
            new("SIGN UP", () => LoginScreen.GoToSignUp(Host))
        );
}

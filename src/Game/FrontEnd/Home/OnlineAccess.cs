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
    const string NoConnection = "PLEASE CHECK YOUR INTERNET CONNECTION...";

    Host Host => home.Host;

    /// <summary>For live events, the career and the duel.</summary>
    public void EnterOnline(int format, string signInMessage)
    {
        if (Account.IsGuest)
            OfferLogIn(signInMessage);
        else if (ClientManager.instance != null)
            WhenConnected(() => TeamLoading.Enter(Host, format), "PLEASE CHECK YOUR INTERNET CONNECTION!");
    }

    public void WhenSignedIn(Action enter)
    {
        if (Account.IsGuest)
            OfferLogIn("PLEASE LOGIN TO USE THIS FEATURE...");
        else
            WhenConnected(enter);
    }

    public void WhenConnected(Action enter, string otherwise = NoConnection)
    {
        if (ClientManager.instance is { } client)
            client.WaitForConnection(Answer, home);
        else
            Answer(isOnline: false);

        void Answer(bool isOnline)
        {
            if (isOnline)
                enter();
            else
                MessageBox.Warn(Host, "", otherwise);
        }
    }

    void OfferLogIn(string why) =>
        MessageBox.Show(
            Host,
            "",
            $"{why}\nAn account is free, and starts with 2,000 coins and 20 tokens.",
            Tone.Ball,
            Icon.Person,
            new("LATER"),
            new("LOG IN", () => Host.Scenes.Load(SceneNames.Login)),
            new("SIGN UP", () => LoginScreen.GoToSignUp(Host))
        );
}

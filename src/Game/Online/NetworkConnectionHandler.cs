/*
 * Draws a button that says whether the device has a network, and opens a message box about it. A
 * press goes from Show through ShowPopUp to Open, which keeps the box in popup; its OK leads back
 * to ClosePopUp. In a match ShowPopUp also holds the time in this component's name, so that
 * message has to be closed through ClosePopUp, which lets the time go again.
 */
using Zorvanta.Game.Screens;
using Zorvanta.Platform;
using Zorvanta.Platform.Interface;
using Zorvanta.Platform.Interface.Painting;
using Zorvanta.Platform.Interface.Widgets;
using Zorvanta.Platform.Scenes;

namespace Zorvanta.Game.Online;

/// <summary>A scene's sign for whether the machine is on a network, and the message behind it. It makes no request.</summary>
sealed class NetworkConnectionHandler : Component
{
    const string NoInternet = "NO INTERNET!";
    const string Invitation = "PLAYING WITH INTERNET GIVES YOU";
    const string Reward = "DOUBLE COINS FOR EVERY MATCH";

    MessageBox? popup;

    public static NetworkConnectionHandler? instance => Host.Current.Scenes.Find<NetworkConnectionHandler>();

    /// <summary>In a match, the message stops the game.</summary>
    public bool IsInGameScene { get; set; }

    public bool IsInternetAvailable() => Host.Device.HasNetwork;

    public void Show(Ui ui, Box box)
    {
        bool isOn = IsInternetAvailable();
        if (ui.Button(isOn ? "ONLINE" : "OFFLINE", box, isOn ? Weight.Quiet : Weight.Danger, Icon.Signal, name: "internet"))
            ShowPopUp();
    }

    public void ShowPopUp()
    {
        if (IsInternetAvailable())
            Open("INFO", $"{Invitation}\n{Reward}");
        else
            Open(NoInternet, "PLEASE CHECK YOUR INTERNET CONNECTION.");
        if (IsInGameScene)
            Time.Hold(this);
    }

    /// <summary>
    /// Shows the offline title without asking the device, and doesn't hold the time, even in a
    /// match.
    /// </summary>
    public void ShowNoInternetInStart() => Open(NoInternet, $"{Invitation}\n{Reward}");

    public void ClosePopUp()
    {
        popup?.Close();
        Time.LetGo(this);
    }

    /// <summary>Closes the message, and returns whether it was open.</summary>
    public bool IsInternetCheckPopUpActive()
    {
        bool wasOpen = popup is { IsOpen: true };
        ClosePopUp();
        return wasOpen;
    }

    void Open(string title, string text)
    {
        // A second call replaces the box, so that popup is the one which ClosePopUp can reach.
        popup?.Close();
        popup = MessageBox.Show(
            Host,
            title,
            text,
            title == NoInternet ? Tone.Danger : Tone.Good,
            Icon.Signal,
            new Answer("OK", ClosePopUp)
        );
    }
}

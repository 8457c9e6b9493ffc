/*
 * Tells the player of an update and then continues with the action given to Show, unless the
 * update is forced. Whether it is forced lies in the description's first characters, and this
 * decides the title, the buttons and whether BACK works.
 */
using Zorvanta.Game.Foundation;
using Zorvanta.Platform;
using Zorvanta.Platform.Interface;
using Zorvanta.Platform.Interface.Painting;
using Zorvanta.Platform.Interface.Widgets;
using Zorvanta.Platform.Screens;

namespace Zorvanta.Game.FrontEnd.Home;

/// <summary>Offers another version of the game. The player can't refuse an important one.</summary>
sealed class UpdateNotice() : Screen(ScreenLayer.Panel)
{
    /// <summary>
    /// Compared exactly: "NOTE: ..." forces the update, "Note: ..." doesn't.
    /// </summary>
    const string ForcedMark = "NOTE:";

    string description = "";
    Action? then;

    protected override bool CanGoBack => !IsForcedUpdate;

    bool IsForcedUpdate => description.StartsWith(ForcedMark, StringComparison.Ordinal);

    /// <summary>
    /// Both fields are set while the screen is added, before Open, so the first drawing already
    /// knows whether the update is forced.
    /// </summary>
    public static void Show(Host host, string description, Action then) =>
        host.Scenes.Add("update").Add<UpdateNotice>(notice => (notice.description, notice.then) = (description, then)).Open();

    public override void GoBack()
    {
        Host.Preferences.Switch(GameData.PREFS_UPDATE_LATER, true);
        Close();
        then?.Invoke();
    }

    protected override void Draw(Ui ui)
    {
        bool hasStore = PreferenceUtility.StoreAddress != "";
        int buttons = hasStore ? 2 : 1;
        string title = IsForcedUpdate ? "IMPORTANT UPDATE AVAILABLE!" : "UPDATE AVAILABLE";
        var foot = ui.MessageFrame(new(title, description, Tone.Xp, Icon.Down), buttons, Arrived);
        // Without a store address this is the only button, so it takes the whole foot and the
        // primary weight.
        if (ui.Button(IsForcedUpdate ? "QUIT" : "CLOSE", foot.Column(0, buttons), hasStore ? Weight.Plain : Weight.Primary))
        {
            if (IsForcedUpdate)
                Host.Device.Quit();
            else
                GoBack();
        }
        if (hasStore && ui.Button("UPDATE", foot.Column(1, buttons), Weight.Primary))
            GoToStore();
    }

    void GoToStore()
    {
        Host.Preferences.Switch(GameData.PREFS_UPDATE_LATER, true);
        PreferenceUtility.OpenStore();
        // A forced notice stays open behind the store, and the game doesn't go on.
        if (!IsForcedUpdate)
            GoBack();
    }
}

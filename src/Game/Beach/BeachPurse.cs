/*
 * Draws the beach's coins and the connection sign in the top bar, and adds coins to the saved
 * balance. The text of the balance is kept between frames and read again only at the start and
 * after AddCoins.
 */
using Zorvanta.Game.Art.Signs;
using Zorvanta.Game.Foundation.Files;
using Zorvanta.Game.Online;
using Zorvanta.Game.Screens;
using Zorvanta.Game.Screens.TopBar;
using Zorvanta.Platform.Interface;
using Zorvanta.Platform.Interface.Painting;
using Zorvanta.Platform.Scenes;

namespace Zorvanta.Game.Beach;

/// <summary>The beach's top bar, with the beach's own coins and the sign of the connection.</summary>
sealed class BeachPurse : Component, ITopBarView
{
    readonly PrefsStateSaver prefsStateSaver = new();
    NetworkConnectionHandler network = null!;
    string txtCoins = "";

    /// <summary>
    /// Coins for this screen go through here, since a direct write to the saver would leave the old
    /// text in the bar.
    /// </summary>
    public void AddCoins(int coins)
    {
        prefsStateSaver.AddCoins(coins);
        ReadBalance();
    }

    public void Show(Ui ui, Box slot)
    {
        var line = slot.CenteredDown(TopbarManager.Height);
        // Each cut takes its piece from the right of what is left of the line, so the connection
        // sign stands to the left of the coins.
        ui.Show(new AmountLook(Icon.Coin, txtCoins, Tone.Coin), line.CutRight(240, gap: 0));
        network.Show(ui, line.CutRight(232));
    }

    protected override void OnStart()
    {
        network = Require<NetworkConnectionHandler>();
        ReadBalance();
    }

    void ReadBalance() => txtCoins = $"{prefsStateSaver.GetPrefsTotalCoins()}";
}

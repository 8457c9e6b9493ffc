using Zorvanta.Game.Art.Signs;
using Zorvanta.Game.Foundation;
using Zorvanta.Game.Foundation.Services;
using Zorvanta.Game.Screens;
using Zorvanta.Game.Screens.TopBar;
using Zorvanta.Platform;
using Zorvanta.Platform.Interface.Painting;

namespace Zorvanta.Game.FrontEnd.SetUp;

/// <summary>The fee for using the teams of some leagues in other matches: coins, or a watched advert.</summary>
/// <param name="whatFor">What the fee buys, such as "a match".</param>
/// <param name="goOn">Called when the fee is paid in coins, or if there is none to pay.</param>
sealed class MatchFee(Host host, string whatFor, Action goOn)
{
    const int Fee = 500;

    static readonly string[] typesWithFee = ["PLC", "PPL", "BSL", "COF"];

    MessageBox? feePopup;

    public void Settle(TeamSide player, TeamSide opponent)
    {
        bool isPaid = host.Preferences.IsOn(GameData.PREFS_QUCIKMATCH_FEE);
        if (!isPaid && (typesWithFee.Contains(player.Type) || typesWithFee.Contains(opponent.Type)))
            ShowMatchFeePopup();
        else
            goOn();
    }

    public void CloseMatchFeePopup() => feePopup?.Close();

    void ShowMatchFeePopup() =>
        feePopup = MessageBox.Show(
            host,
            "MATCH FEE",
            $"League teams play for {Fee} coins {whatFor}, or for a video.",
            Tone.Coin,
            Icon.Coin,
            new Answer("CLOSE"),
            new Answer("WATCH VIDEO", OnMatchFeeWatchVideoClicked) { Closes = false },
            new Answer(
                $"PAY {Fee}",
                OnMatchFeeCoinsClicked,
                PreferenceUtility.GetCurrentCoins() < Fee ? "You don't have enough coins" : null
            )
            {
                Costs = true,
            }
        );

    static void OnMatchFeeWatchVideoClicked() => MyPluginManager.instance?.ShowIronsourceRewardedVideo("QuickMatchFee");

    void OnMatchFeeCoinsClicked()
    {
        Transaction.Buy(Fee, () => host.Preferences.Switch(GameData.PREFS_QUCIKMATCH_FEE, true));
        host.Scenes.Require<TopbarManager>().UpdateTopBar();
        goOn();
    }
}

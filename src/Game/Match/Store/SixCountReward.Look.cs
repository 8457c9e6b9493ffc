/*
 * Words the offer from CurrentItemId and CurrentCoinReward, shows it while IsShown, and hands the
 * answer to MatchManager.
 */
using Zorvanta.Game.Art.Signs;
using Zorvanta.Platform.Interface;

namespace Zorvanta.Game.Match.Store;

// The reward is offered in one question; the game stands still until it is answered.
public sealed partial class SixCountReward
{
    protected override void OnShow(Ui ui)
    {
        if (!IsShown)
            return;
        // A negative id means coins: a reward of 500 reads "500 coins", while id 5 reads "the
        // baseball bat".
        string prize =
            CurrentItemId < 0
                ? $"{CurrentCoinReward:N0} coins"
                : $"the {GameSceneStoreManager.NameOfBat(CurrentItemId).ToLowerInvariant()}";
        int answer = ui.Message(
            "TEN SIXES!",
            $"They earn you {prize}. Watch a short video to take the reward.",
            Tone.Coin,
            Icon.Gift,
            "NO THANKS",
            "WATCH VIDEO"
        );
        // None means no answer yet, so the question is put again on the next pass.
        if (!(answer != MessageWidget.None))
            return;
        var match = Host.Scenes.Find<MatchManager>()!;
        if (answer == 0)
            match.CloseSixerCountClaimReward();
        else
            match.WatchVideoForSixRewardClaim();
    }
}

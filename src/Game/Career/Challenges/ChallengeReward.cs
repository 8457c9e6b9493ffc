/*
 * Turns the runs a challenge asked for into coins and XP and adds them to the player's account;
 * the difficulty raises the XP alone.
 */
using Zorvanta.Game.Foundation;

namespace Zorvanta.Game.Career.Challenges;

readonly record struct ChallengeReward(int Coins, int Xp)
{
    public static ChallengeReward For(int challengeRuns, int difficulty) =>
        new(challengeRuns * GameData.CHALLENGE_COINS_REWARD, challengeRuns * difficulty);

    /// <param name="times">-1 takes the reward back.</param>
    public void Credit(int times = 1)
    {
        PreferenceUtility.AddCoins(times * Coins);
        PreferenceUtility.AddXPs(times * Xp);
    }
}

/*
 * Ends a challenge of the numbered list: its remaining runs and difficulty go to EndScreen as
 * rewards, and the stored progress may move on by one.
 */
using Zorvanta.Game.Foundation;

namespace Zorvanta.Game.Career.Challenges;

/// <summary>A challenge of the numbered list that every player can work through.</summary>
sealed class UserChallengeMode : ChallengeMode
{
    public override bool ShowsCards => false;
    public override string NextScene => SceneNames.Challenges;

    protected override void UnlockNextChallenge() => UnlockNextUserChallenge();

    void UnlockNextUserChallenge()
    {
        EndScreen.SetChallengeRewards(Challenge.challenge_remaining_runs, Challenge.difficulty_level);
        // With 5 stored, challenge 5 stores 6, while playing 3 again leaves 5 alone.
        if (CurrentChallengeId == Preferences.Unlocked(GameData.S_LAST_UNLOCKED_USER_CHALLENGE_ID))
            Preferences.Unlock(GameData.S_LAST_UNLOCKED_USER_CHALLENGE_ID, CurrentChallengeId + 1);
    }
}

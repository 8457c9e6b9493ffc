/*
 * Moves a career on by one challenge: it passes the reward to the end screen, then unlocks the
 * next challenge or the first one of the next chapter.
 */
using Zorvanta.Game.Foundation;

namespace Zorvanta.Game.Career.Challenges.Chapters;

/// <summary>A challenge of a career's chapter. The last one opens the next chapter.</summary>
sealed class ChapterChallengeMode : ChallengeMode
{
    const string LastChapter = GameData.S_MYCAREER_LASTUNLOCKED_CHAPTER_ID;
    const string LastChallenge = GameData.S_MYCAREER_LASTUNLOCKED_CHALLENGE_ID;

    public override string NextScene => SceneNames.MyCareer;

    protected override void UnlockNextChallenge() => UnlockNextMyCareerChallenge();

    void UnlockNextMyCareerChallenge()
    {
        int chapter = Preferences.Get(GameData.PREFS_CUR_MYCAREER_CHAPTER_ID, 1);
        int number = Preferences.Get(GameData.PREFS_CUR_MYCAREER_CHALLENGE_ID, 1);
        EndScreen.SetMyCareerRewards(Challenge.challenge_remaining_runs, Challenge.difficulty_level);
        // A challenge replayed from earlier on still sets its reward, but leaves the progress
        // alone.
        if (chapter != Preferences.Unlocked(LastChapter) || number != Preferences.Unlocked(LastChallenge))
            return;
        // If chapter 2 has 5 challenges, number 5 unlocks chapter 3 and challenge 1, while number
        // 4 unlocks challenge 5.
        bool endsChapter = number == GameData.ZVT_MYCAREER_CHAPTER_CHALLENGS_COUNT.ElementAtOrDefault(chapter - 1);
        if (endsChapter)
            Preferences.Unlock(LastChapter, chapter + 1);
        Preferences.Unlock(LastChallenge, endsChapter ? 1 : number + 1);
    }
}

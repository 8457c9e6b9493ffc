/*
 * Fills the list of challenges with those of one chapter and starts the one that is chosen. The
 * chapters page must call SetChapter before it switches here, since that call supplies the title,
 * the rows and the chapter that a start records.
 */
using Zorvanta.Game.Foundation;
using Zorvanta.Game.Foundation.Squads;
using Zorvanta.Platform;

namespace Zorvanta.Game.Career.Challenges.Chapters;

/// <summary>The challenges of one chapter.</summary>
sealed class MyCareerChallengesScrollController : ChallengesScrollController
{
    int chapterId;
    string title = "";

    protected override string Title => title;

    public void SetChapter(int chapter)
    {
        var open = (
            Host.Preferences.Unlocked(GameData.S_MYCAREER_LASTUNLOCKED_CHAPTER_ID),
            Host.Preferences.Unlocked(GameData.S_MYCAREER_LASTUNLOCKED_CHALLENGE_ID)
        );
        var challenges = ChapterChallenges.Of(chapter, Require<XMLGamePlayers>());
        chapterId = chapter;
        title = $"CHAPTER {chapter}";
        // Tuples compare the chapter first and then the number. With (2, 3) open, (1, 5) is
        // completed, and (2, 4) and (3, 1) are locked.
        InitData(
            challenges.Select(
                (challenge, index) => ChallengesCellData.Of(Host, index + 1, challenge, StateOf((chapter, index + 1).CompareTo(open)))
            )
        );
    }

    public override void CellViewSelected(int challengeId)
    {
        // ChapterChallengeMode reads this pair back to decide what to unlock.
        Host.Preferences.Set(GameData.PREFS_CUR_MYCAREER_CHAPTER_ID, chapterId);
        Host.Preferences.Set(GameData.PREFS_CUR_MYCAREER_CHALLENGE_ID, challengeId);
        Host.Preferences.Set(GameData.PREFS_CUR_CHALLENGE_ID, challengeId); // The number that the intro shows.
        var loader = Require<ChallengeLoader>();
        // SetChapter numbers the rows from 1, so the id is one more than the index.
        loader.Keep(Rows[challengeId - 1].Challenge);
        loader.CheckEnergyAndLoadChallenge();
    }

    public override void GoBack() => SwitchTo(Require<MyCareerChaptersScrollController>());
}

/*
 * Accepts rewards, messages and calls to show the end of a challenge, and keeps none of them.
 */
using Zorvanta.Game.Career;
using Zorvanta.Platform.Scenes;

namespace Zorvanta.Game.Recipes.StandIns;

/// <summary>Stands in where nothing is shown.</summary>
sealed class NoEndChallengeScreen : Component, IEndChallengeScreen
{
    public void SetChallengeRewards(int curChallengeId, int challengeRuns, int difficulty) { }

    public void SetMyCareerRewards(int curChallengeId, int challengeRuns, int difficulty) { }

    public void SetMessage(string msg) { }

    /// <summary>
    /// The callback is dropped, so Show never calls it, unlike in NoBeginChallengeScreen.
    /// </summary>
    public void RegisterCallback(Action callback) { }

    public void Show(bool show) { }
}

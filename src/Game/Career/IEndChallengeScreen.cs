namespace Zorvanta.Game.Career;

/// <summary>Tells the player how the challenge ended, and credits its reward; his confirmation calls back.</summary>
public interface IEndChallengeScreen
{
    void SetChallengeRewards(int curChallengeId, int challengeRuns, int difficulty);
    void SetMyCareerRewards(int curChallengeId, int challengeRuns, int difficulty);

    /// <summary>"SUCCESS" stands for a completed challenge, anything else for a failed one.</summary>
    void SetMessage(string msg);

    void RegisterCallback(Action callback);
    void Show(bool show);

    /// <summary>Stands in where nothing is shown.</summary>
    sealed class Silent : IEndChallengeScreen
    {
        public void SetChallengeRewards(int curChallengeId, int challengeRuns, int difficulty) { }

        public void SetMyCareerRewards(int curChallengeId, int challengeRuns, int difficulty) { }

        public void SetMessage(string msg) { }

        public void RegisterCallback(Action callback) { }

        public void Show(bool show) { }
    }
}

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
}

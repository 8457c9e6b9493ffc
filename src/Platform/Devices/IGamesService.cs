namespace Zorvanta.Platform.Devices;

/// <summary>The system's own accounts for players, with achievements and leaderboards.</summary>
public interface IGamesService
{
    bool IsSignedIn { get; }

    string PlayerId { get; }

    /// <summary>Signs the player in and answers whether it worked. It asks him once at most.</summary>
    void SignIn(Action<bool> answer);

    void Unlock(string achievement);

    void Increment(string achievement, int steps);

    void ReportScore(string leaderboard, long score);

    void ShowAchievements();

    void ShowLeaderboards();
}

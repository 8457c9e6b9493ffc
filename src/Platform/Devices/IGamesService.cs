namespace Zorvanta.Platform.Devices;

/// <summary>The system's own accounts for players, with achievements and leaderboards.</summary>
public interface IGamesService
{
    bool IsSignedIn { get; }

    /// <summary>Of the player who is signed in.</summary>
    string PlayerId { get; }

    /// <summary>Signs the player in, asking him once at most, and answers whether it worked.</summary>
    void SignIn(Action<bool> answer);

    void Unlock(string achievement);

    void Increment(string achievement, int steps);

    void ReportScore(string leaderboard, long score);

    void ShowAchievements();

    void ShowLeaderboards();
}

namespace Zorvanta.Platform.Devices;

/// <summary>The system's own accounts for players, with achievements and leaderboards.</summary>
public interface IGamesService
{
    bool IsSignedIn { get; }

    /// <summary>Signs the player in, asking him once at most, and answers whether it worked.</summary>
    void SignIn(Action<bool> answer);

    void ShowAchievements();

    void ShowLeaderboards();
}

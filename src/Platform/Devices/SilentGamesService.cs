namespace Zorvanta.Platform.Devices;

/// <summary>A service that answers as it was told to, and remembers what was reported and which screens were opened.</summary>
public sealed class SilentGamesService : IGamesService
{
    public bool LetsIn { get; set; }

    public bool IsSignedIn { get; private set; }
    public string PlayerId => "silent";
    public List<string> OpenedScreens { get; } = [];
    public List<string> Reports { get; } = [];

    public void SignIn(Action<bool> answer)
    {
        IsSignedIn = LetsIn;
        answer(LetsIn);
    }

    public void Unlock(string achievement) => Reports.Add(achievement);

    public void Increment(string achievement, int steps) => Reports.Add($"{achievement} +{steps}");

    public void ReportScore(string leaderboard, long score) => Reports.Add($"{leaderboard} {score}");

    public void ShowAchievements() => OpenedScreens.Add("achievements");

    public void ShowLeaderboards() => OpenedScreens.Add("leaderboards");
}

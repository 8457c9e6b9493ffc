namespace Zorvanta.Platform.Devices;

/// <summary>A service that answers as it is told to, and remembers which screens were opened.</summary>
public sealed class SilentGamesService : IGamesService
{
    /// <summary>Whether signing in works.</summary>
    public bool LetsIn { get; set; }

    public bool IsSignedIn { get; private set; }
    public List<string> OpenedScreens { get; } = [];

    public void SignIn(Action<bool> answer)
    {
        IsSignedIn = LetsIn;
        answer(LetsIn);
    }

    public void ShowAchievements() => OpenedScreens.Add("achievements");

    public void ShowLeaderboards() => OpenedScreens.Add("leaderboards");
}

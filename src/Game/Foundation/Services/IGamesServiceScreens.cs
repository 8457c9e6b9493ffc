namespace Zorvanta.Game.Foundation.Services;

/// <summary>Looks after the player's account at the games service, and opens its screens.</summary>
interface IGamesServiceScreens
{
    void UnlockAcheivement(string id);
    void ShowAchievementUI();
    void showLeaderboardUI();
}

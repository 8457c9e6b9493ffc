using Zorvanta.Game.Foundation.Services;
using Zorvanta.Platform.Devices;
using Zorvanta.Platform.Scenes;
using Zorvanta.Protocol;

namespace Zorvanta.Game.Online.GamesService;

/// <summary>The game's link to the machine's games service. Nothing is reported for a player who isn't signed in.</summary>
sealed class GooglePlayServicesScript : Component, IGamesServiceScreens
{
    IGamesService Service => Host.Device.Services.Games;

    IGamesService? SignedIn => Service.IsSignedIn ? Service : null;

    /// <summary>Signs in, and tells the game server the player's id. The server's answer is only logged.</summary>
    public void Signin() =>
        Service.SignIn(isSignedIn =>
        {
            if (!isSignedIn)
            {
                Host.Log.Note("The games service didn't sign the player in.");
                return;
            }
            var check = new SocialIdCheck { social_id = Service.PlayerId };
            Require<ClientManager>().PostAndLog(check, Endpoints.url_socialid_check);
        });

    public void UnlockAcheivement(string id) => SignedIn?.Unlock(id);

    public void IncrementAcheivement(string id, int stepsToIncrement) => SignedIn?.Increment(id, stepsToIncrement);

    public void AddScoreLeaderboard(string leaderboardid, long score) => SignedIn?.ReportScore(leaderboardid, score);

    public void ShowAchievementUI() => SignedIn?.ShowAchievements();

    public void showLeaderboardUI()
    {
        if (Service.IsSignedIn)
            Service.ShowLeaderboards();
        else
            Signin();
    }
}

/*
 * Describes how the home scene is prepared and filled. Prepare and Build both ask HomeNavigation
 * whether the player is at the beach, and their answers have to agree, since the batsman that
 * Build adds is prepared only for the stadium.
 */
using Zorvanta.Game.FrontEnd.Loading;
using Zorvanta.Game.Online;
using Zorvanta.Game.Online.Rankings;
using Zorvanta.Game.Screens.Settings;
using Zorvanta.Game.Screens.TopBar;
using Zorvanta.Platform;
using Zorvanta.Platform.Scenes;

namespace Zorvanta.Game.FrontEnd.Home;

/// <summary>The home scene, with the home screen and its pages. If the player is at the beach, it only loads the beach's home.</summary>
static class HomeScene
{
    /// <param name="atHome">Adds other modes' components.</param>
    public static SceneRecipe Recipe(Action<SceneObject> atHome) =>
        new(SceneNames.Home, scene => Build(scene, atHome), Prepare, WaitingBatsman.Making);

    /// <summary>
    /// At the beach, this scene is just a passage and shows no batsman, so there is nothing to wait
    /// for.
    /// </summary>
    static Task Prepare(Host host, IProgress<float> progress) =>
        HomeNavigation.IsAtBeach(host) ? Task.CompletedTask : WaitingBatsman.Prepare(host, progress);

    static void Build(SceneDirector scene, Action<SceneObject> atHome)
    {
        var home = scene.Add("home");
        if (HomeNavigation.IsAtBeach(home.Host))
        {
            // Only tips and a loader for the beach's home are added. The return keeps out the
            // stadium's pages and also the components from atHome.
            home.Add<TipsManager>();
            home.Add<AsyncSceneLoader>(static loader => loader.LevelName = SceneNames.BeachHome);
            return;
        }
        WaitingBatsman.AddTo(scene);
        TopbarManager.AddTo(scene);
        atHome(home);
        home.Add<HomeArrival>();
        home.Add<UserManagerHome>();
        home.Add<ServerLeaderboard>();
        home.Add<HomeUIManager>();
        home.Add<TournamentsManager>();
        home.Add<ModesManager>();
        home.Add<StoreManager>();
        home.Add<ProfilePage>();
        home.Add<HelpPage>();
        home.Add<CreditsLoop>();
        SettingsUIManager.AddTo(scene);
    }
}

using Zorvanta.Platform.Scenes;

namespace Zorvanta.Game.FrontEnd.Loading;

/// <summary>The loading scenes, with a tip to read and a bar that fills.</summary>
static class LoadingScenes
{
    /// <summary>A loading scene whose bar fills in a set time.</summary>
    public static SceneRecipe Timed(string name, string target) =>
        new(name, scene => WithTip(scene).Add<SceneLoader>(loader => loader.LevelName = target));

    /// <summary>A loading scene that lasts only as long as its target takes to prepare.</summary>
    public static SceneRecipe Async(string name, string target) =>
        new(name, scene => WithTip(scene).Add<AsyncSceneLoader>(loader => loader.LevelName = target));

    internal static void Register(SceneDirector scenes)
    {
        scenes.Register(Async(SceneNames.LoadingHome, SceneNames.Home));
        scenes.Register(Async(SceneNames.LoadingSquad, SceneNames.Squad));
        scenes.Register(Async(SceneNames.LoadingMatch, SceneNames.Match));
        scenes.Register(Timed(SceneNames.LoadingDressingRoom, SceneNames.DressingRoom));
        scenes.Register(new(SceneNames.LoadingTeams, static scene => scene.Add("dispatch").Add<TeamLoading>()));
    }

    static SceneObject WithTip(SceneDirector scene)
    {
        var loading = scene.Add("loading");
        loading.Add<TipsManager>();
        return loading;
    }
}

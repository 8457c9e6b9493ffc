using Zorvanta.Game.Art;
using Zorvanta.Game.Foundation;
using Zorvanta.Game.Foundation.Sound;
using Zorvanta.Platform.Scenes;

namespace Zorvanta.Game.FrontEnd.StartUp;

/// <summary>The road from the start of the program to the first screen with a choice.</summary>
static class StartUpScenes
{
    public static void Register(SceneDirector scenes)
    {
        scenes.Register(new(SceneNames.Start, scene =>
            {
                var start = scene.Add("start");
                start.Add<GameInit>();
                start.Add<ResetSessionPrefs>();
                start.Add<ZVTGamePrefs>();
                start.Add<TimeManager>();
                start.Add<LoadSceneDirectly>(s => s.SceneName = SceneNames.Splash);
            }));
        scenes.Register(new(SceneNames.Splash, scene =>
            {
                var splash = scene.Add("splash");
                splash.Add<SplashScript>(s => s.LevelName = SceneNames.Title);
                splash.Add<InitBGM>();
            }));
        scenes.Register(
            new(
                SceneNames.Title,
                scene =>
                {
                    scene.Add("title").Add<TitleSplashManager>();
                    TitleHero.AddTo(scene);
                },
                (host, progress) => ArtRoom.Of(host).Prepare(Setting.Home, progress)
            )
        );
        scenes.Register(new(SceneNames.Login, scene =>
            {
                var login = scene.Add("login");
                login.Add<FirstMatch>();
                login.Add<LoadSceneDirectly>(s => s.SceneName = SceneNames.LoadingMatch);
            }));
        scenes.Register(new(SceneNames.LoadingMatch, scene =>
            {
                var loading = scene.Add("loading");
                loading.Add<TipsManager>();
                loading.Add<AsyncSceneLoader>(l => l.LevelName = SceneNames.Match);
            }));
    }
}

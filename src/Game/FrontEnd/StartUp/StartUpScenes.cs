/*
 * Registers the start-up scenes with their builders. Control runs from the start scene to the
 * splash, whose script loads the title; from there a guest goes home and others go to the login.
 * Title and login share the batsman picture and name the same preparation for it, which the splash
 * has already run and waited for.
 */
using Zorvanta.Game.Foundation;
using Zorvanta.Game.Foundation.Sound;
using Zorvanta.Game.FrontEnd.Home;
using Zorvanta.Game.FrontEnd.Loading;
using Zorvanta.Game.Online.Login;
using Zorvanta.Platform.Scenes;

namespace Zorvanta.Game.FrontEnd.StartUp;

/// <summary>The scenes from the start of the program to the login.</summary>
static class StartUpScenes
{
    public static void Register(SceneDirector scenes, Action<SceneObject> atStart)
    {
        scenes.Register(new(SceneNames.Start, scene => BuildStart(scene, atStart)));
        scenes.Register(new(SceneNames.Splash, BuildSplash));
        scenes.Register(new(SceneNames.Title, BuildTitle, WaitingBatsman.Prepare, WaitingBatsman.Making));
        scenes.Register(new(SceneNames.Login, BuildLogin, WaitingBatsman.Prepare, WaitingBatsman.Making));
    }

    static void BuildStart(SceneDirector scene, Action<SceneObject> atStart)
    {
        var start = scene.Add("start");
        start.Add<GameInit>();
        start.Add<ResetSessionPrefs>();
        start.Add<ZVTGamePrefs>();
        start.Add<EnergyRefill>();
        // The caller adds its own components here, before the one that leads on to the splash.
        atStart(start);
        start.Add<LoadSceneDirectly>(static next => next.SceneName = SceneNames.Splash);
    }

    static void BuildSplash(SceneDirector scene)
    {
        var splash = scene.Add("splash");
        splash.Add<SplashScript>(static script => script.LevelName = SceneNames.Title);
        splash.Add<InitBGM>();
    }

    static void BuildTitle(SceneDirector scene)
    {
        WaitingBatsman.AddTo(scene).Framing = new(1500, 13.5f, 28.6f);
        scene.Add("title").Add<TitleSplashManager>();
    }

    static void BuildLogin(SceneDirector scene)
    {
        // Same numbers as in the title, so the view matches when the login follows it.
        WaitingBatsman.AddTo(scene).Framing = new(1500, 13.5f, 28.6f);
        MyLoginManager.AddTo(scene);
    }
}

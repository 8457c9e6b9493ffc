/*
 * Prepares a host to run the game and starts it. Begin calls Install and then loads the first
 * scene. Install sets the play speed, creates the objects that outlive scene changes and registers
 * the scenes, but loads none, so whoever calls it alone must load one. LetComputerPlay is separate
 * and acts only on scene changes that come after it.
 */
using Zorvanta.Game.Art;
using Zorvanta.Game.BallPlay.Training;
using Zorvanta.Game.Beach;
using Zorvanta.Game.Career;
using Zorvanta.Game.Career.Challenges;
using Zorvanta.Game.Foundation;
using Zorvanta.Game.Foundation.Files;
using Zorvanta.Game.Foundation.Services;
using Zorvanta.Game.Foundation.Sound;
using Zorvanta.Game.FrontEnd;
using Zorvanta.Game.FrontEnd.Loading;
using Zorvanta.Game.FrontEnd.StartUp;
using Zorvanta.Game.Match.Headless;
using Zorvanta.Game.Multiplayer;
using Zorvanta.Game.Nets;
using Zorvanta.Game.Online;
using Zorvanta.Game.Online.GamesService;
using Zorvanta.Game.Recipes;
using Zorvanta.Game.Screens;
using Zorvanta.Game.Screens.Adverts;
using Zorvanta.Game.Screens.TopBar;
using Zorvanta.Game.Tournaments;
using Zorvanta.Game.Tournaments.Saving;
using Zorvanta.Platform;
using Zorvanta.Platform.Scenes;

namespace Zorvanta.Game;

/// <summary>Teaches a host the game: all of its scenes, and where it begins.</summary>
public static class ZorvantaGame
{
    public static void Begin(Host host, string firstScene = SceneNames.Start)
    {
        // Scenes are loaded by name, so they must be registered first.
        Install(host);
        host.Scenes.Load(firstScene);
    }

    /// <summary>Makes the host know every scene, and adds what outlives them.</summary>
    public static void Install(Host host)
    {
        host.Time.PlayScale = GameData.DEFAULT_TIME_SCALE;
        AddRunLongObjects(host.Scenes);
        // The two callbacks let the game add its own components to the start and home scenes.
        FrontEndScenes.Register(
            host.Scenes,
            atStart: static start => start.Add<KVR_InitPrefs>(),
            atHome: static home => home.Add<CupNews>()
        );
        OnlineScenes.Register(host.Scenes);
        TournamentScenes.Register(host.Scenes);
        CareerScenes.Register(host.Scenes);
        DuelScenes.Register(host.Scenes);
        ChallengeScenes.Register(host.Scenes);
        BeachScenes.Register(host);
        NetsScenes.Register(host.Scenes);
        host.Scenes.Register(GameScene.Recipe);
        host.Scenes.Register(GameScene.WithOlderToss);
        host.Scenes.Register(TrainerScene.Recipe);
    }

    /// <summary>From now on the computer plays both sides of every match.</summary>
    public static void LetComputerPlay(Host host) =>
        host.Scenes.Changed += name =>
        {
            // Each call subscribes another handler, so calling this twice on one host would put
            // two autopilots into a match.
            if (name == SceneNames.Match)
                host.Scenes.Add("autoPilot").Add<AutoPilot>();
        };

    /// <summary>Objects that live from the start to the end, whichever scene plays.</summary>
    static void AddRunLongObjects(SceneDirector scenes)
    {
        var art = scenes.Add("art");
        // The components below share this one object, so setting the flag once keeps them all
        // through scene loads.
        art.SurvivesLoads = true;
        art.Add<GroundLoader>();
        art.Add<BodyLoader>();
        art.Add<Portraits>();
        art.Add<SceneWipe>();
        art.Add<SlowLoadNotice>();
        art.Add<UnsavedNotice>();
        art.Add<PurseArrivals>();
        BGMManager.AddTo(scenes);
        SFXManager.AddTo(scenes);
        KVR_PreferenceManager.AddTo(scenes);
        // Host.Current is read when the callback runs, not while the game is being installed.
        MyPluginManager.AddTo(scenes, new HouseAdverts(), () => WaitingPanel.Show(Host.Current));
        // The script sits on ClientManager's own object and so shares its lifetime.
        ClientManager.AddTo(scenes).Object.Add<GooglePlayServicesScript>();
    }
}

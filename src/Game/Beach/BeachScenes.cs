/*
 * Registers the three beach scenes and builds their objects. All of them share AddManager, which
 * makes the object with the connection, purse and sound, and the two scenes before a match also
 * share AddMatchDay. The pages sit beside their manager on that object and find it with Require.
 * Register also switches the palette whenever the scene changes.
 */
using Zorvanta.Game.Beach.Home;
using Zorvanta.Game.Beach.MatchDay;
using Zorvanta.Game.Beach.SetUp;
using Zorvanta.Game.Foundation.Squads;
using Zorvanta.Game.FrontEnd.Home;
using Zorvanta.Game.FrontEnd.Stadiums;
using Zorvanta.Game.Match.Rules.Saving;
using Zorvanta.Game.Online;
using Zorvanta.Game.Online.Campaigns;
using Zorvanta.Platform;
using Zorvanta.Platform.Interface.Painting;
using Zorvanta.Platform.Scenes;
using Zorvanta.Platform.Sound;

namespace Zorvanta.Game.Beach;

/// <summary>The beach's home, the set-up of its matches, and the screen before each match of a beach tournament.</summary>
static class BeachScenes
{
    /// <summary>
    /// Call this once per host, because it also subscribes to scene changes, and a second
    /// subscription would do the same work twice.
    /// </summary>
    public static void Register(Host host)
    {
        var scenes = host.Scenes;
        scenes.Register(
            new(
                SceneNames.BeachHome,
                BuildHome,
                static (host, progress) => WaitingBatsman.Prepare(host, BeachStyle.Spot, progress),
                "The beach is being made"
            )
        );
        scenes.Register(new(SceneNames.MatchSettings, BuildMatchSettings));
        scenes.Register(new(SceneNames.TournamentSettings, static scene => AddMatchDay<KVR_TournamentSettingsManager>(scene)));
        // Runs on every change of scene. For a player at home on the beach, a loading scene gets
        // the beach palette, but the match after it gets Floodlit.
        scenes.Changed += scene => host.Ui.Palette = HasBeachColors(host, scene) ? BeachStyle.Palette : Palette.Floodlit;
    }

    // Loading scenes and fixtures have the colours of the player's home. A match has the same colours everywhere.
    static bool HasBeachColors(Host host, string scene) =>
        scene is SceneNames.BeachHome or SceneNames.MatchSettings or SceneNames.TournamentSettings
        || (scene is not (SceneNames.Match or SceneNames.Start) && HomeNavigation.IsAtBeach(host));

    /// <summary>
    /// KVR_HomeManager requires the purse, the connection and the advert panel when it starts, so
    /// AddManager and CrossAdPanel.AddTo must both stay in this recipe.
    /// </summary>
    static void BuildHome(SceneDirector scene)
    {
        WaitingBatsman.AddTo(scene, BeachStyle.Spot);
        var home = AddManager(scene);
        home.Add<ServerSpriteAdInitializer>();
        home.Add<KVR_HomeManager>();
        home.Add<TournamentsPage>();
        home.Add<StatsPage>();
        home.Add<StorePage>();
        home.Add<CreditsLoop>();
        CrossAdPanel.AddTo(scene);
    }

    static void BuildMatchSettings(SceneDirector scene)
    {
        var setUp = AddMatchDay<KVR_MatchSettingsManager>(scene);
        setUp.Add<QuickMatchPage>();
        setUp.Add<LeaguePage>();
        // The checker's way back is the scene Home, not BeachHome.
        setUp.Add<SavedGameChecker>(static checker => checker.BackScene = SceneNames.Home);
    }

    /// <summary>
    /// The constraint lets the shared pages require MatchDayManager without knowing which scene
    /// they are in. The squads' XMLGamePlayers is needed too, since those pages read teams and
    /// players from it.
    /// </summary>
    static SceneObject AddMatchDay<TManager>(SceneDirector scene)
        where TManager : MatchDayManager, new()
    {
        StadiumTour.AddTo(scene);
        var manager = AddManager(scene);
        manager.Add<XMLGamePlayers>();
        manager.Add<TManager>();
        manager.Add<BeachesPage>();
        manager.Add<TossPage>();
        manager.Add<KVR_SquadManager>();
        manager.Add<CustomizePage>();
        return manager;
    }

    /// <summary>
    /// Returns the object so that the caller can add its own manager and pages to it.
    /// </summary>
    static SceneObject AddManager(SceneDirector scene)
    {
        var manager = scene.Add("beach");
        manager.Add<NetworkConnectionHandler>();
        manager.Add<BeachPurse>();
        manager.Add<AudioSource>();
        manager.Add<SeaSound>();
        return manager;
    }
}

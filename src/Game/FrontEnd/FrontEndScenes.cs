/*
 * Registers the scenes of the front end under their names, each with a method that fills it. The
 * set-up scenes go through the generic BuildSetUp and differ in the manager they are given, while
 * the squad and dressing room scenes start from WithStage, which returns an object for their own
 * components. The two callbacks are passed on to the first scene and to the home scene.
 */
using Zorvanta.Game.Foundation.Squads;
using Zorvanta.Game.FrontEnd.DressingRoom;
using Zorvanta.Game.FrontEnd.Home;
using Zorvanta.Game.FrontEnd.Loading;
using Zorvanta.Game.FrontEnd.Older;
using Zorvanta.Game.FrontEnd.SetUp;
using Zorvanta.Game.FrontEnd.Squads;
using Zorvanta.Game.FrontEnd.Stadiums;
using Zorvanta.Game.FrontEnd.StartUp;
using Zorvanta.Game.Match.Rules.Saving;
using Zorvanta.Game.Screens.TopBar;
using Zorvanta.Platform.Scenes;

namespace Zorvanta.Game.FrontEnd;

/// <summary>The scenes between the start of the program and the match.</summary>
static class FrontEndScenes
{
    /// <param name="atStart">Adds other modes' components to the very first scene.</param>
    /// <param name="atHome">Adds other modes' components to the home scene.</param>
    public static void Register(SceneDirector scenes, Action<SceneObject> atStart, Action<SceneObject> atHome)
    {
        StartUpScenes.Register(scenes, atStart);
        LoadingScenes.Register(scenes);
        scenes.Register(HomeScene.Recipe(atHome));
        scenes.Register(new(SceneNames.QuickMatch, BuildSetUp<QuickMatchManager>));
        scenes.Register(new(SceneNames.TestSeries, BuildSetUp<TestSeriesManager>));
        scenes.Register(new(SceneNames.StadiumSelection, BuildStadiumSelection));
        scenes.Register(new(SceneNames.Squad, static scene => WithStage(scene).Add<SquadManager>()));
        scenes.Register(new(SceneNames.DressingRoom, BuildDressingRoom));
        scenes.Register(new(SceneNames.OlderSetUp, BuildOlderSetUp));
        scenes.Register(new(SceneNames.OlderSavedMatch, BuildSetUp<TeamSelectionManager>));
    }

    /// <summary>
    /// Builds a set-up screen around one manager. The manager shares its object with the squads in
    /// XMLGamePlayers and with SavedGameChecker, and the top bar is added to the scene itself.
    /// </summary>
    static void BuildSetUp<TSetUp>(SceneDirector scene)
        where TSetUp : Component, new()
    {
        TopbarManager.AddTo(scene);
        var setUp = scene.Add("set-up");
        setUp.Add<XMLGamePlayers>();
        setUp.Add<TSetUp>();
        setUp.Add<SavedGameChecker>();
    }

    static void BuildOlderSetUp(SceneDirector scene)
    {
        // The older set-up is a usual one with two more managers, which get an object of their
        // own.
        BuildSetUp<TeamSelectUIManager>(scene);
        var panels = scene.Add("panels");
        panels.Add<OversAndDifficultyManager>();
        panels.Add<StadiumSelectionManager>();
    }

    static void BuildStadiumSelection(SceneDirector scene)
    {
        TopbarManager.AddTo(scene);
        StadiumTour.AddTo(scene);
        scene.Add("stadiums").Add<SelectStadiumManager>();
    }

    static void BuildDressingRoom(SceneDirector scene)
    {
        // TeamPicker requires DressingRoomManager, XMLGamePlayers and CricketerStage. The last two
        // come from WithStage, so a plain object would not do here.
        var room = WithStage(scene);
        room.Add<DressingRoomManager>();
        room.Add<TeamPicker>();
    }

    /// <summary>Adds what every screen with squads needs.</summary>
    static SceneObject WithStage(SceneDirector scene)
    {
        CricketerStage.AddTo(scene);
        var squads = scene.Add("squads");
        squads.Add<XMLGamePlayers>();
        squads.Add<CricketerEditor>();
        return squads;
    }
}

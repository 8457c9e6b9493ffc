using Zorvanta.Game.Foundation.Squads;
using Zorvanta.Game.Screens.TopBar;
using Zorvanta.Game.Tournaments.Fixtures;
using Zorvanta.Game.Tournaments.Kinds;
using Zorvanta.Game.Tournaments.SetUp;
using Zorvanta.Platform.Scenes;

namespace Zorvanta.Game.Tournaments;

/// <summary>A set-up scene and a fixtures scene for every kind of tournament, and a test screen for developers.</summary>
static class TournamentScenes
{
    public static void Register(SceneDirector scenes)
    {
        foreach (var kind in TournamentKinds.All)
        {
            scenes.Register(new(kind.Competition.SetUpScene, scene => BuildSetUp(scene, kind)));
            scenes.Register(new(kind.Competition.FixturesScene, scene => BuildFixtures(scene, kind)));
        }

        // The Asia Cup is played on the beach, which has its own name for the same fixtures scene.
        scenes.Register(new(SceneNames.BeachCupFixtures, scene => BuildFixtures(scene, TournamentKinds.AsiaCup)));
        scenes.Register(new(SceneNames.TournamentPrototype, scene => scene.Add("prototype").Add<PrototypeScreen>()));
    }

    static void BuildSetUp(SceneDirector scene, TournamentKind kind)
    {
        TopbarManager.AddTo(scene);
        var setUp = scene.Add("set-up");
        setUp.Add<XMLGamePlayers>();
        setUp.Add<TournamentSetUp>(screen => screen.Kind = kind);
    }

    static void BuildFixtures(SceneDirector scene, TournamentKind kind)
    {
        var tournament = scene.Add("tournament");
        tournament.Add<XMLGamePlayers>();
        TrophyStage.AddTo(scene);
        tournament.Add<WinnerPanel>(panel => panel.Close());
        tournament.Add<FixturesScreen>(screen => screen.Kind = kind);
    }
}

/*
 * Fills the places in a match scene that a test leaves open, so that the match can run without
 * fielders, pictures or cut scenes. A test either calls OpenMatch, which sets the preferences and
 * builds the whole scene, or adds its own components first and then calls AddTo. AcceptScreens is
 * for later, when selection screens or boards hold up the play.
 */
using Zorvanta.Game.BallPlay;
using Zorvanta.Game.BallPlay.Batting;
using Zorvanta.Game.BallPlay.Confidence;
using Zorvanta.Game.BallPlay.Flight;
using Zorvanta.Game.BallPlay.Training;
using Zorvanta.Game.Foundation;
using Zorvanta.Game.Match;
using Zorvanta.Game.Match.Screens.Boards;
using Zorvanta.Game.Match.Screens.Selection;
using Zorvanta.Game.Match.Screens.Store;
using Zorvanta.Game.Match.Screens.Toss;
using Zorvanta.Game.Presentation;
using Zorvanta.Game.Recipes;
using Zorvanta.Platform;
using Zorvanta.Platform.Scenes;

namespace Zorvanta.Game.Tests.Match.Doubles;

/// <summary>Completes a match scene that a test has begun. Whatever the test has added before is found first.</summary>
static class BareGround
{
    /// <summary>Opens a match of India, who bat first, against Australia. Batting and bowling are real, and nobody fields.</summary>
    public static void OpenMatch(Host host, int overs)
    {
        // The choices are stored before the scene is loaded, since the match that starts with it
        // has no other source for them here.
        host.Preferences.Set(GameData.PREFS_LAST_SEL_PLAYER_TEAM, "IND");
        host.Preferences.Set(GameData.PREFS_LAST_SEL_OPPONENT_TEAM, "AUS");
        host.Preferences.Set(GameData.PREFS_MATCH_FORMAT, GameData.QUICK_MATCH);
        host.Preferences.Set(GameData.PREFS_MATCH_OVERS, overs);
        host.Preferences.Set(GameData.PREFS_MATCH_TOSS, GameData.TOSS_BATTING);
        host.Scenes.Register(new(SceneNames.Match, static scene =>
            {
                MatchScene.AddTo(scene);
                BattingSide.AddTo(scene);
                BowlingScene.AddTo(scene);
                AddTo(scene);
                scene.Add("empty ground").Add<EmptyGround>();
            }));
        host.Scenes.Load(SceneNames.Match);
        // A frame of zero seconds lets the scene get going without any match time passing.
        host.Frame(0);
    }

    /// <summary>Presses OK on every screen that is open, and leaves the kit bag alone.</summary>
    public static void AcceptScreens(Host host)
    {
        // Screens that the scene doesn't have are passed over, so this can be called at any point
        // of a match.
        host.Scenes.Find<BatsmanSelector>()?.OnOK();
        host.Scenes.Find<BowlerSelector>()?.OnOK();
        host.Scenes.Find<ScoreBoard>()?.OnOK();
        if (host.Scenes.Find<GameSceneStoreManager>() is { } store && store.IsPanelKitsActive())
            store.CloseKitsPanel();
    }

    public static void AddTo(SceneDirector scene)
    {
        MatchModes.AddTo(scene);
        TossSequence.AddTo<NewTossScene>(scene);
        var nobody = scene.Add("nobody");
        nobody.Add<Photographer>();
        nobody.Add<Onlookers>();
        nobody.Add<NoScenes>();
        nobody.Add<NoBall>();
        nobody.Add<NoStumps>();
        nobody.Add<SteadyConfidence>();
        nobody.Add<ConfidenceMeterUI>();
        nobody.Add<NoFielders>();
        nobody.Add<NoPictures>();
        nobody.Add<NoCurtain>();
        nobody.Add<NoReviews>();
    }

    /// <summary>
    /// A ball that has never pitched and always comes from the bowler.
    /// </summary>
    sealed class NoBall : Component, IBall
    {
        public int GroundPitchCount => 0;
        public PlayerType Thrower => PlayerType.Bowler;
    }
}

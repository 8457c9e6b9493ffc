/*
 * Builds the objects of a match that aren't players: one holds the referee, the score and its
 * displays, another the menus and prompts, and two tagged ones hold the rain wait and the match
 * services. Sound, settings and the store add themselves through their own AddTo. The services
 * come last because their setup looks up screens that were added before them. Nothing is kept
 * here; the scene holds all that is built.
 */
using Zorvanta.Game.Foundation.Services;
using Zorvanta.Game.Foundation.Sound;
using Zorvanta.Game.Foundation.Squads;
using Zorvanta.Game.Match.Rules;
using Zorvanta.Game.Match.Rules.AutoPlay;
using Zorvanta.Game.Match.Scorecard;
using Zorvanta.Game.Match.Screens;
using Zorvanta.Game.Match.Screens.Boards;
using Zorvanta.Game.Match.Screens.Hud;
using Zorvanta.Game.Match.Screens.Pause;
using Zorvanta.Game.Match.Screens.Rain;
using Zorvanta.Game.Match.Screens.Results;
using Zorvanta.Game.Match.Screens.Selection;
using Zorvanta.Game.Match.Screens.Store;
using Zorvanta.Game.Screens;
using Zorvanta.Game.Screens.Settings;
using Zorvanta.Game.Umpiring;
using Zorvanta.Platform.Scenes;

namespace Zorvanta.Game.Match;

/// <summary>The part of a match that needs no players on the field.</summary>
static class MatchScene
{
    /// <summary>Adds the referee, the scorecard and the screens. The adverts find some of them by their tags.</summary>
    public static void AddTo(SceneDirector scene)
    {
        var match = scene.Add("match");
        match.Add<MatchManager>();
        match.Add<ScorePanel>();
        match.Add<BallInformationPanel>();
        match.Add<AutoScore>();
        match.Add<ScoreController>();
        match.Add<ShownScore>();
        match.Add<ScoreStrip>();
        match.Add<WicketPlate>();
        match.Add<FieldRadar>();
        match.Add<XMLGamePlayers>();
        SoundManager.AddTo(scene);

        // Menus and prompts get an object of their own, apart from the referee and the score.
        var screens = scene.Add("match screens");
        screens.Add<MatchScreens>();
        screens.Add<BatsmanSelector>();
        screens.Add<BowlerSelector>();
        screens.Add<CricketerSelection>();
        screens.Add<ScoreBoard>();
        screens.Add<SessionScreen>();
        screens.Add<PopUp>();
        screens.Add<AutoScoreMenu>();
        screens.Add<PauseButton>();
        screens.Add<PauseMenu>();
        screens.Add<ReadyPrompt>();
        screens.Add<SkipPrompt>();
        screens.Add<EnergyPanel>();
        screens.Add<StatsMenu>();
        screens.Add<InfoMessage>();
        screens.Add<TestingHelper>();

        // The flag tells the settings that they are opened within a match.
        SettingsUIManager.AddTo(scene, isGameScene: true);
        GameSceneStoreManager.AddTo(scene);

        // Both rain components share this one object, so its tag leads to either of them.
        var rain = Tagged(scene, "rain wait", ReceiverTags.RainWait);
        rain.Add<RainDLS>();
        rain.Add<RainStatsMenu>();

        Tagged(scene, "match services", ReceiverTags.MatchServices)
            .Add<MiscManager>(services =>
            {
                // Both screens were added to the match screens above. Whoever moves or removes one
                // of them must change this lookup too, since the services are given their
                // references here.
                services.autoScoreMenu = scene.Require<AutoScoreMenu>();
                services.PanelEnergy = scene.Require<EnergyPanel>();
            });
    }

    /// <summary>
    /// The tag is set before the object is returned, so it is already in place when the caller adds
    /// components. Name and tag are independent: changing the name leaves a search by tag intact.
    /// </summary>
    static SceneObject Tagged(SceneDirector scene, string name, string tag)
    {
        var added = scene.Add(name);
        added.Tag = tag;
        return added;
    }
}

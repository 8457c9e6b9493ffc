/*
 * Builds the scene object that carries the rules of a match. AddTo reads the format from the
 * preferences, looks it up in a table of functions and calls the one it gets on the new object. A
 * format without a row falls back to AddTournament, so a new format that isn't a tournament needs
 * a row of its own.
 */
using Zorvanta.Game.Career.Challenges;
using Zorvanta.Game.Career.Challenges.Chapters;
using Zorvanta.Game.Career.Matches;
using Zorvanta.Game.Foundation;
using Zorvanta.Game.Match.Rules.Modes;
using Zorvanta.Game.Match.Screens.Hud;
using Zorvanta.Game.Multiplayer.Contest;
using Zorvanta.Game.Online;
using Zorvanta.Game.Online.Events;
using Zorvanta.Game.Tournaments;
using Zorvanta.Platform.Scenes;

namespace Zorvanta.Game.Recipes;

/// <summary>The mode in which a match format is played. Each row adds the mode, and whatever only that mode needs in the scene.</summary>
static class MatchModes
{
    /// <summary>
    /// The values are functions, so a mode is added only when its row is called. In the duel's row,
    /// Add returns the component, and its Object leads back to the scene object for the second Add.
    /// </summary>
    static readonly Dictionary<int, Action<SceneObject>> byFormat = new()
    {
        [GameData.QUICK_MATCH] = mode => mode.Add<QuickMode>(),
        [GameData.TEST] = mode => mode.Add<TestMatchMode>(),
        [GameData.CHALLENGES] = ChallengeScenes.AddToMatch<UserChallengeMode, ChallengeLoader>,
        [GameData.MY_CAREER] = ChallengeScenes.AddToMatch<ChapterChallengeMode, MyCareerChallengeLoader>,
        [GameData.MY_CAREER_MATCH] = AddCareer,
        [GameData.LIVE_EVENTS] = mode => mode.Add<LiveEventMode>(),
        [GameData.MULTIPLAYER_SCORE] = mode => mode.Add<DuelMode>().Object.Add<FirstBallsHint>(),
    };

    public static void AddTo(SceneDirector scene)
    {
        var mode = scene.Add("match mode");
        mode.Add<GameClientManager>();
        // An unknown number is no error here: the lookup then returns AddTournament, and the last
        // brackets call whichever function came out.
        byFormat.GetValueOrDefault(MatchSetup.FormatIn(mode.Host.Preferences), AddTournament)(mode);
    }

    static void AddCareer(SceneObject mode)
    {
        mode.Add<CareerMode>();
        mode.Add<MyCareerObjNotification>();
        mode.Add<FirstBallsHint>();
    }

    // Every other format is a tournament of some kind.
    static void AddTournament(SceneObject mode) => mode.Add<TournamentMode>();
}

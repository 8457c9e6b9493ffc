/*
 * Registers the scenes that list challenges, and equips a match's holder object with the
 * components of a challenge. The builders go through AddPage, which sets up the top bar, the
 * music, the loader and the energy panel, and then add the controllers of their own list. The
 * loader's type matters, since it can decide the format in which the chosen challenge is played.
 */
using Zorvanta.Game.Career.Challenges.Chapters;
using Zorvanta.Game.Foundation;
using Zorvanta.Game.Foundation.Sound;
using Zorvanta.Game.Foundation.Squads;
using Zorvanta.Game.Screens;
using Zorvanta.Game.Screens.TopBar;
using Zorvanta.Platform.Scenes;

namespace Zorvanta.Game.Career.Challenges;

/// <summary>The lists of challenges, and what a challenge needs in the match scene.</summary>
static class ChallengeScenes
{
    public static void Register(SceneDirector scenes)
    {
        scenes.Register(new(SceneNames.Challenges, static scene => AddPage<ChallengeLoader>(scene).Add<ChallengesManager>()));
        scenes.Register(new(SceneNames.Chapters, BuildChapters));
        scenes.Register(new(SceneNames.OlderChallenge, static scene => AddPage<ChallengeLoader>(scene).Add<ChallengeController>()));
    }

    public static void AddToMatch<TMode, TLoader>(SceneObject holder)
        where TMode : ChallengeMode, new()
        where TLoader : ChallengeLoader, new()
    {
        holder.Add<TMode>();
        holder.Add<TLoader>();
        holder.Add<BeginChallengeScreen>();
        holder.Add<EndChallengeScreen>();
        TopbarManager.AddTo(holder.Host.Scenes);
    }

    static void BuildChapters(SceneDirector scene)
    {
        // The format decides which file the squads are read from.
        var page = AddPage<MyCareerChallengeLoader>(scene);
        // Has to stay ahead of XMLGamePlayers, which depends on this choice.
        MatchSetup.Choose(page.Host.Preferences, format: GameData.MY_CAREER);
        page.Add<XMLGamePlayers>();
        page.Add<MyCareerChaptersScrollController>();
        // Starts closed, because the chapters come first; their page fills this one through
        // SetChapter and then switches to it.
        page.Add<MyCareerChallengesScrollController>(static list => list.Close());
    }

    static SceneObject AddPage<TLoader>(SceneDirector scene)
        where TLoader : ChallengeLoader, new()
    {
        TopbarManager.AddTo(scene);
        var page = scene.Add("challenges");
        page.Add<InitBGM>();
        page.Add<TLoader>();
        page.Add<EnergyPanel>();
        return page;
    }
}

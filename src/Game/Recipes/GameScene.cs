/*
 * Describes how the match scene is loaded and put together, in two recipes that differ in their
 * scene name and toss. Each recipe pairs Prepare, which does the slow loading as a task and
 * reports progress, with Build, which fills the scene with its objects and components. Build
 * itself awaits nothing, so lasting work belongs in Prepare.
 */
using Zorvanta.Game.Art;
using Zorvanta.Game.BallPlay;
using Zorvanta.Game.BallPlay.Batting;
using Zorvanta.Game.Fielding;
using Zorvanta.Game.Foundation;
using Zorvanta.Game.Match;
using Zorvanta.Game.Match.Headless;
using Zorvanta.Game.Match.Rules.ComputerBatting;
using Zorvanta.Game.Match.Screens.FieldSetting;
using Zorvanta.Game.Match.Screens.Hud;
using Zorvanta.Game.Match.Screens.Stadium;
using Zorvanta.Game.Match.Screens.Toss;
using Zorvanta.Game.Multiplayer.Contest;
using Zorvanta.Game.Nets.Tutorials;
using Zorvanta.Game.Online.Campaigns;
using Zorvanta.Game.Presentation;
using Zorvanta.Game.Presentation.Cameras;
using Zorvanta.Game.Presentation.Commentary;
using Zorvanta.Game.Presentation.CutScenes;
using Zorvanta.Game.Screens;
using Zorvanta.Game.Umpiring;
using Zorvanta.Game.Umpiring.OverDiagrams;
using Zorvanta.Game.Umpiring.Replays;
using Zorvanta.Game.Umpiring.Reviews;
using Zorvanta.Platform;
using Zorvanta.Platform.Scenes;

namespace Zorvanta.Game.Recipes;

/// <summary>The scene in which matches are played: the ground and everybody on it.</summary>
static class GameScene
{
    const string Making = "The ground is being made, and the players get dressed";

    /// <summary>
    /// Both recipes share Prepare and the loading text; the type argument of Build picks the toss.
    /// </summary>
    public static SceneRecipe Recipe { get; } = new(SceneNames.Match, Build<NewTossScene>, Prepare, Making);
    public static SceneRecipe WithOlderToss { get; } = new(SceneNames.OlderToss, Build<TossScene>, Prepare, Making);

    static Task Prepare(Host host, IProgress<float> progress)
    {
        // The ground is made before the match engine exists, so what the engine would change first must be changed now.
        if (BeachProfile.IsOn(host.Settings))
            BeachProfile.Apply(host.Preferences);
        // The 2 matches the two Begin calls below. The warm-up reports no progress, so a further
        // loader needs a higher number here.
        var joint = new JointProgress(progress, 2);
        // The task ends only when the ground, the cast and the warm-up are all done; if one fails,
        // the whole task fails. Without a window, a completed task takes the warm-up's place.
        return Task.WhenAll(
            joint.Begin(part => GroundLoader.Of(host).Prepare(StadiumManager.Tonight(host), part)),
            joint.Begin(part => MatchCast.Prepare(host, part)),
            host.HasWindow ? WarmUp.Wait() : Task.CompletedTask // the warm-up itself waits for nothing
        );
    }

    static void Build<TToss>(SceneDirector scene)
        where TToss : TossSequence, new()
    {
        MatchScene.AddTo(scene);
        MatchModes.AddTo(scene);
        var stadium = scene.Add("stadium");
        stadium.Add<StadiumManager>();
        stadium.Add<BigScreens>();
        stadium.Add<CrowdMood>();
        // The lambda gives AIBatsman to a batsman, while AIBattingController goes on the object of
        // the component that AddTo returns.
        BattingSide.AddTo(scene, static batsman => batsman.Add<AIBatsman>()).Object.Add<AIBattingController>();
        BowlingScene.AddTo(scene);
        var commentator = scene.Add("commentator");
        commentator.Add<CommentryManager>();
        commentator.Add<PreBallCommentator>();
        FieldingSide.AddTo(scene).Add<FieldingProfileSelector>();
        UmpireTeam.AddTo(scene);
        CameraManager.AddTo(scene);
        TutorialController.AddTo(scene);
        scene.Add("coach").Add<ShotLesson>();
        // Added even without a window; Take then does nothing.
        scene.Add("photographer").Add<Photographer>();
        CutSceneCrew.AddTo(scene);
        scene.Add("dressing room").Add<DressingAhead>();
        TossSequence.AddTo<TToss>(scene);
        ServerAdCampaignManager.AddTo(scene);
        MultiplayerGameManager.AddTo(scene, stadium.Host.Preferences);
        DRSController.AddTo(scene);
        OverDiagram.AddTo(scene);
        // Object leads from the new component back to its owner, so the controller and its frame
        // sit on the same object.
        scene.Add("replays").Add<ReplayController>().Object.Add<ReplayFrame>();
        // Last, so that it covers everything that isn't a panel.
        scene.Add("curtain").Add<Curtain>().Object.Add<CurtainCaptions>();
    }
}

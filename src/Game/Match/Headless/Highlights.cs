using Zorvanta.Game.BallPlay;
using Zorvanta.Game.BallPlay.Deliveries;
using Zorvanta.Game.BallPlay.Shots;
using Zorvanta.Game.Match.Rules;
using Zorvanta.Game.Match.Screens.Boards;
using Zorvanta.Game.Presentation.Cameras;
using Zorvanta.Game.Presentation.CutScenes;
using Zorvanta.Game.Umpiring.OverDiagrams;
using Zorvanta.Game.Umpiring.Replays;
using Zorvanta.Game.Umpiring.Reviews;
using Zorvanta.Game.Umpiring.Reviews.Edges;
using Zorvanta.Game.Umpiring.Reviews.Tracking;
using Zorvanta.Platform.Scenes;
using ReplayType = Zorvanta.Game.Umpiring.Replays.ReplayController.ReplayType;

namespace Zorvanta.Game.Match.Headless;

/// <summary>Finds the wanted replays and reviews in a match that the computer plays.</summary>
public sealed class Highlights(SceneDirector scene)
{
    readonly ReplayController replays = scene.Require<ReplayController>();
    readonly DRSController reviews = scene.Require<DRSController>();
    readonly LBWController tracking = scene.Require<LBWController>();
    readonly UltraEdgeCutScene edge = scene.Require<UltraEdgeCutScene>();
    readonly CutSceneRunner cutScenes = scene.Require<CutSceneRunner>();
    readonly MatchManager match = scene.Require<MatchManager>();
    readonly AutoPilot pilot = scene.Require<AutoPilot>();
    readonly CameraManager cameras = scene.Require<CameraManager>();
    readonly Bowler bowler = scene.Require<Bowler>();
    Highlight? overView;

    /// <summary>
    /// Keeps the scoreboard open for <see cref="IsOn"/>, and doesn't save the match, because the next one would resume it.
    /// </summary>
    public void TakeOver()
    {
        pilot.WaitsAtScoreBoard = true;
        match.Engine.Saving.Saver = null;
    }

    /// <summary>
    /// Whether the highlight is on the screen now. The two diagrams of an over are opened here, because only a player asks for them.
    /// </summary>
    public bool IsOn(Highlight highlight)
    {
        if (highlight == Highlight.Deliveries || highlight == Highlight.Boundaries)
            return overView == highlight || AskForOver(highlight);
        if (highlight == Highlight.Match)
            return !scene.Require<ScoreBoard>().IsOpen; // This highlight lasts for the first over.
        if (highlight == Highlight.Ball) // Begins when the bowler comes to his mark.
            return cameras.BowlerCamera.Object.IsOn
                && bowler.SecondsToRelease > float.NegativeInfinity
                && match.CurrentState <= MatchManager.State.BallPlayed;
        if (highlight == Highlight.Chase)
            return cameras.FielderCamera.Object.IsOn || cameras.StumpsHitCamera.Object.IsOn;
        if (highlight == Highlight.BrokenWicket) // The live picture, not the replay.
            return cameras.StumpsHitCamera.Object.IsOn;
        return highlight == Replay() || highlight == Review() || highlight == Check();
    }

    public void Skip()
    {
        replays.StopPlayBack();
        cutScenes.Skip();
        if (scene.Require<ScoreBoard>() is { IsOpen: true } board)
            board.OnOK();
    }

    Highlight? Replay() =>
        replays.Showing switch
        {
            ReplayType.Boundry => match.Engine.InPlay.Has(MatchManager.State.Sixer) ? Highlight.Six : Highlight.Four,
            ReplayType.Caught => Highlight.Caught,
            ReplayType.Bowled => Highlight.Bowled,
            ReplayType.StumpHit => Highlight.RunOut,
            ReplayType.NoBall => Highlight.NoBall,
            ReplayType.LBW => Highlight.Pads,
            _ => null,
        };

    Highlight? Review() =>
        reviews.Question switch
        {
            WicketType.LBW => Highlight.LbwReview,
            WicketType.Caught => Highlight.EdgeReview,
            WicketType.RunOut => Highlight.ThirdUmpire,
            _ => null,
        };

    Highlight? Check() =>
        tracking.IsShown ? Highlight.Tracking
        : edge.IsShown ? Highlight.Edge
        : null;

    /// <summary>Opens the diagram in place of the scoreboard, after an over with two boundaries or more.</summary>
    bool AskForOver(Highlight highlight)
    {
        var board = scene.Require<ScoreBoard>();
        if (!board.IsOpen || scene.Require<StrikeController>().History.StrikeInfos.Count(static strike => strike.runs >= 4) < 2)
            return false;
        board.Close();
        overView = highlight;
        OverDiagram view = highlight == Highlight.Deliveries ? scene.Require<HawkEyeView>() : scene.Require<WagonWheelView>();
        view.ShowVirtualReplay(() =>
        {
            overView = null;
            match.Engine.Flow.EndStep();
        });
        return true;
    }
}

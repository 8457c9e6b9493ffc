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

/// <summary>Watches a match that the computer plays for the replays and reviews that somebody wants to see.</summary>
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

    /// <summary>Leaves the scoreboard to this watcher, and saves nothing: the next match would take this one up again.</summary>
    public void TakeOver()
    {
        pilot.WaitsAtScoreBoard = true;
        match.Engine.Saving.Saver = null;
    }

    /// <summary>Whether it is to be seen now. A match never asks for the views of an over, so this does when one has ended.</summary>
    public bool IsOn(Highlight highlight)
    {
        if (highlight == Highlight.Deliveries || highlight == Highlight.Boundaries)
            return overView == highlight || AskForOver(highlight);
        if (highlight == Highlight.Match)
            return !scene.Require<ScoreBoard>().IsOpen; // all that a viewer sees of the first over
        if (highlight == Highlight.Ball) // from the moment at which the bowler comes to his mark
            return cameras.BowlerCamera.Object.IsOn
                && bowler.SecondsToRelease > float.NegativeInfinity
                && match.CurrentState <= MatchManager.State.BallPlayed;
        if (highlight == Highlight.Chase)
            return cameras.FielderCamera.Object.IsOn || cameras.StumpsHitCamera.Object.IsOn;
        if (highlight == Highlight.BrokenWicket) // as play shows it
            return cameras.StumpsHitCamera.Object.IsOn;
        return highlight == Replay() || highlight == Review() || highlight == Check();
    }

    /// <summary>Cuts short what nobody has asked for.</summary>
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

    /// <summary>The view takes the place of the scoreboard after an over with two boundaries or more.</summary>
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

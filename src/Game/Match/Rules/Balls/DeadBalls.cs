using Zorvanta.Game.BallPlay;
using Zorvanta.Game.BallPlay.Stumps;
using Zorvanta.Game.Match.Rules.Engine;
using Zorvanta.Platform;
using Zorvanta.Platform.Timing;
using ReplayType = Zorvanta.Game.Umpiring.Replays.ReplayController.ReplayType;
using Scene = Zorvanta.Game.Presentation.CutScenes.BetweenBalls.IntermediatCutScene.Scene;
using Shot = Zorvanta.Game.BallPlay.Shots.StrikeController.Result;
using Signal = Zorvanta.Game.Umpiring.Umpire.Signal;

namespace Zorvanta.Game.Match.Rules.Balls;

/// <summary>Nothing more can happen to a ball: it is back at the stumps, or nobody plays on with it.</summary>
sealed class DeadBalls(MatchEngine engine) : EnginePart(engine)
{
    // After so long without a report about it, a ball is dead: when it is loose, and when a fielder holds it.
    const float LooseBallSeconds = 15;
    const float HeldBallSeconds = 8;

    // After so long, a ball is dead that lies on the ground or in a fielder's hand while nobody runs.
    const float RestingBallSeconds = 2;

    /// <summary>Whether runs or a wicket are still possible.</summary>
    public bool IsBallOpen => InPlay is { WasBowled: true, IsDecided: false } && (!InPlay.IsBeingReturned || Batting.IsRunUnderWay);

    public bool AreBatsmenHome => Batting.BatsmanInsideCrease(StumpLocation.Upper) && Batting.BatsmanInsideCrease(StumpLocation.Lower);

    /// <summary>Whether a stroke went straight to a fielder who didn't throw. A throw has a line of commentary of its own.</summary>
    bool IsStopped =>
        !HasRun && InPlay.FieldersInvolved.Count == 1 && Batting.LastStrikeResult is >= Shot.Single_Level_1 and <= Shot.Outfield_catch_1;

    // Before an over-throw, too.
    bool HasRun => Scorer.RunsPerBall > 0;

    bool HasByes => HasRun && !InPlay.WasHit;

    public void Call()
    {
        bool needsNoSignal = !InPlay.IsNoBall && !InPlay.IsWide && !HasByes;
        if (needsNoSignal)
        {
            // The outcome isn't final yet, because the wicket may still be broken while everybody walks back.
            InPlay.Timeout?.Cancel();
            InPlay.IsBeingReturned = true;
            if (IsStopped)
                Commentary.Queue(Comment.BatsmanStrugglingToScore);
            BallOutcomes.SetBallResult(() => BallOutcomes.AwaitRun(End), 2, BallResult.None);
            return;
        }
        Fielding.StopFielding();
        if (InPlay.IsNoBall)
            BallOutcomes.Decide(new(InPlay.NoBallSignal) { Replay = ReplayType.NoBall }, 1, BallResult.NoBall);
        else if (!HasRun)
            BallOutcomes.Decide(new(Signal.Wide) { Scene = Scene.CaptainNotHappy }, 1, BallResult.Wide);
        else
            BallOutcomes.Decide(new([.. InPlay.ExtraSignal, Signal.Bye]) { Scene = Scene.CaptainNotHappy }, 1, BallResult.Byes);

        // The batsmen may have stolen a bye since.
        void End() => BallOutcomes.End(HasByes ? new(Signal.Bye) : new());
    }

    /// <summary>Ends a ball that nobody touches any more. Every report about the ball starts the wait anew.</summary>
    public void Watch()
    {
        if (InPlay.IsDead || !InPlay.WasBowled)
            return;
        InPlay.Timeout?.Cancel();
        InPlay.Timeout = InPlay.Later(InPlay.IsHeld ? HeldBallSeconds : LooseBallSeconds, GiveUp);
    }

    /// <summary>Ends a ball with which nobody does anything. Fielders sometimes leave a blocked ball alone, or keep one.</summary>
    public void WatchRest() => InPlay.Run(CallWhenLeftAlone());

    void GiveUp()
    {
        Host.Log.Warn($"Nothing happens to the ball after {InPlay.State}: it is dead.");
        Call();
    }

    IEnumerator<Wait> CallWhenLeftAlone()
    {
        const float step = 0.25f;
        for (float rested = 0; rested < RestingBallSeconds; rested = IsLeftAlone() ? rested + step : 0)
            yield return Wait.Seconds(step);
        if (!InPlay.IsDead)
            Call();
    }

    bool IsLeftAlone() =>
        (Participants.Ball.IsAtRest || (InPlay is { IsUnderControl: true, IsBeingReturned: false } && Participants.Ball.IsHolded))
        && (!Batting.IsRunMade || AreBatsmenHome);
}

using Zorvanta.Game.Match.Rules.Engine;
using Zorvanta.Game.Umpiring;
using Zorvanta.Platform;
using Zorvanta.Platform.Input;

namespace Zorvanta.Game.Match.Rules.Balls;

/// <summary>Shows what has come of a ball: whichever parts its sequence has. What comes next is told in <see cref="InningsFlow"/>.</summary>
sealed class OutcomeShow(MatchEngine engine) : EnginePart(engine)
{
    public void ShowSignals(OutcomeSequence after, Action then)
    {
        if (InPlay.IsSeenEnough)
            then();
        else if (after.Signals.Length > 0)
            Umpires.ShowSignal(() => Watched(then), after.Delay, after.Signals);
        else if (after.Delay > 0)
            InPlay.ContinueAfter(after.Delay, then);
        else
            then();
    }

    public void React(OutcomeSequence after)
    {
        if (after.BowlerReacts)
            Fielding.GetBowler()?.UmpireDecision(isOut: false);
        if (after.Says is not { } line)
            return;
        if (after.Interrupts)
            Commentary.Play(line);
        else
            Commentary.Queue(line);
    }

    public void ShowReplay(OutcomeSequence after, Action then)
    {
        if (after.Replay is { } replay && !InPlay.IsSeenEnough)
            Replays.StartPlayBack(replay, after.Curtain, then);
        else
            then();
    }

    public void ShowScene(OutcomeSequence after, Action then)
    {
        if (after.Scene is { } scene && !InPlay.IsSeenEnough)
            CutScenes.BetweenBalls.StartScene(scene, then);
        else
            then();
    }

    /// <summary>The player can skip the rest of a ball: when it is over, or when nobody runs and it is only on its way back.</summary>
    public void OfferHurry()
    {
        if (!SkipInput.IsWanted(Host))
            return;
        if (!IsWaiting && IsReturning && !IsCallForRun)
            Engine.DeadBalls.Call();
        else if (!IsWaiting || !IsSeen)
            return;
        InPlay.IsSeenEnough = true;
        InPlay.HurryNextStep();
    }

    /// <summary>Nobody watches: play goes on as soon as nothing more can happen to the ball.</summary>
    public void Hurry()
    {
        if (IsWaiting && (InPlay.IsDecided || !Batting.IsRunMade || IsSeen && Engine.DeadBalls.AreBatsmenHome))
            InPlay.HurryNextStep();
    }

    /// <summary>The press that has cut the umpire short leads to the next decision.</summary>
    void Watched(Action then)
    {
        InPlay.IsSeenEnough |= SkipInput.IsWanted(Host);
        then();
    }

    bool IsReturning => InPlay is { HasEnded: false, IsDead: false, IsUnderControl: true } && Engine.DeadBalls.AreBatsmenHome;

    bool IsCallForRun => Progress.PlayerBats && Host.Controls.Keys.WasPressed(Key.Space);

    bool IsWaiting => InPlay is { HasEnded: false, Timeout.IsPending: false };

    bool IsSeen => Host.Time.Now > InPlay.ResultTime + SkipInput.GraceSeconds;
}

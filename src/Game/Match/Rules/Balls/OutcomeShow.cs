using Zorvanta.Game.Match.Rules.Engine;
using Zorvanta.Game.Umpiring;
using Zorvanta.Platform;
using Zorvanta.Platform.Input;

namespace Zorvanta.Game.Match.Rules.Balls;

/// <summary>Shows the parts of an <see cref="OutcomeSequence"/>. <see cref="InningsFlow"/> puts them in order.</summary>
sealed class OutcomeShow(MatchEngine engine) : EnginePart(engine)
{
    public void ShowSignals(OutcomeSequence after, Action then)
    {
        if (InPlay.IsSkipped)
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
        if (after.Replay is { } replay && !InPlay.IsSkipped)
            Replays.StartPlayBack(replay, after.Curtain, then);
        else
            then();
    }

    public void ShowScene(OutcomeSequence after, Action then)
    {
        if (after.Scene is { } scene && !InPlay.IsSkipped)
            CutScenes.BetweenBalls.StartScene(scene, then);
        else
            then();
    }

    /// <summary>Lets the player skip the rest of a ball that is over, or that is only being returned while nobody runs.</summary>
    public void OfferHurry()
    {
        if (!SkipInput.IsWanted(Host))
            return;
        if (!IsWaiting && IsReturning && !IsCallForRun)
            Engine.DeadBalls.Call();
        else if (!IsWaiting || !IsSeen)
            return;
        InPlay.IsSkipped = true;
        InPlay.HurryNextStep();
    }

    /// <summary>For a match that nobody watches: goes on as soon as nothing more can happen to the ball.</summary>
    public void Hurry()
    {
        if (IsWaiting && (InPlay.IsDecided || !Batting.IsRunMade || IsSeen && Engine.DeadBalls.AreBatsmenHome))
            InPlay.HurryNextStep();
    }

    /// <summary>A press that cuts the umpire's signal short skips the replay and the scene too.</summary>
    void Watched(Action then)
    {
        InPlay.IsSkipped |= SkipInput.IsWanted(Host);
        then();
    }

    bool IsReturning => InPlay is { HasEnded: false, IsDead: false, IsUnderControl: true } && Engine.DeadBalls.AreBatsmenHome;

    bool IsCallForRun => Progress.PlayerBats && Host.Controls.Keys.WasPressed(Key.Space);

    // The outcome is recorded, and its show is still to come.
    bool IsWaiting => InPlay is { HasEnded: false, Timeout.IsPending: false };

    bool IsSeen => Host.Time.Now > InPlay.ResultTime + SkipInput.GraceSeconds;
}

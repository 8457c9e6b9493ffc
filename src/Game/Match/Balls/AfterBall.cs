using Zorvanta.Game.Match.Engine;
using Zorvanta.Game.Umpiring;
using Zorvanta.Platform;

namespace Zorvanta.Game.Match.Balls;

/// <summary>Shows what a ball has come to, as far as there is any of it.</summary>
sealed class AfterBall(MatchEngine engine) : EnginePart(engine)
{
    public void ShowSignals(AfterBallSequence after, Action then)
    {
        if (after.Signals.Length > 0)
            Umpires.ShowSignal(then, after.Delay, after.Signals);
        else if (after.Delay > 0)
            InPlay.ContinueAfter(after.Delay, then);
        else
            then();
    }

    public void React(AfterBallSequence after)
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

    public void ShowReplay(AfterBallSequence after, Action then)
    {
        if (after.Replay is { } replay)
            Replays.StartPlayBack(replay, after.Curtain, then);
        else
            then();
    }

    public void ShowScene(AfterBallSequence after, Action then)
    {
        if (after.Scene is { } scene)
            CutScenes.BetweenBalls.StartScene(scene, then);
        else
            then();
    }

    /// <summary>Whoever has seen enough of a ball that is over presses on.</summary>
    public void OfferHurry()
    {
        if (IsWaiting && IsSeen && SkipInput.IsWanted(Host))
            InPlay.HurryNextStep();
    }

    /// <summary>Nobody watches: play goes on as soon as nothing more can happen to the ball.</summary>
    public void Hurry()
    {
        if (IsWaiting && (InPlay.IsDecided || !Batting.IsRunMade || IsSeen && Engine.DeadBalls.AreBatsmenHome))
            InPlay.HurryNextStep();
    }

    bool IsWaiting => InPlay is { HasEnded: false, Timeout.IsPending: false };

    bool IsSeen => Host.Time.Now > InPlay.ResultTime + SkipInput.Grace;
}

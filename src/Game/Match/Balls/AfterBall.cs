using Zorvanta.Game.BallPlay;
using Zorvanta.Game.Match.Engine;
using Zorvanta.Game.Umpiring;
using Zorvanta.Platform;

namespace Zorvanta.Game.Match.Balls;

/// <summary>Plays the sequence that follows a ball, step by step, and then ends the ball.</summary>
sealed class AfterBall(MatchEngine engine) : EnginePart(engine)
{
    public void Show(AfterBallSequence after)
    {
        if (after.Signals.Length > 0)
            Umpires.ShowSignal(Ball.Step(() => ShowRest(after)), after.Delay, after.Signals);
        else if (after.Delay > 0)
            Ball.ContinueAfter(after.Delay, () => ShowRest(after));
        else
            ShowRest(after);
    }

    /// <summary>Whoever has seen enough of a ball that is over presses on.</summary>
    public void OfferHurry()
    {
        if (IsWaiting && IsSeen && HurryOn.IsWanted(Host))
            Ball.HurryNextStep();
    }

    /// <summary>Nobody watches: play goes on as soon as nothing more can happen to the ball.</summary>
    public void Hurry()
    {
        if (IsWaiting && (Ball.IsDecided || !Batting.IsRunMade || IsSeen && Engine.DeadBalls.AreBatsmenHome))
            Ball.HurryNextStep();
    }

    bool IsWaiting => Ball is { HasEnded: false, Timeout.IsPending: false };

    bool IsSeen => Host.Time.Now > Ball.ResultTime + HurryOn.Grace;

    void ShowRest(AfterBallSequence after)
    {
        if (after.BowlerReacts)
            Fielding.GetBowler()?.UmpireDecision(isOut: false);
        if (after.Says is { } line)
            Say(line, after.Interrupts);
        if (after.SceneFirst)
            ShowScene(after, () => ShowReplay(after, () => Finish(after)));
        else
            ShowReplay(after, () => ShowScene(after, () => Finish(after)));
    }

    void Say(Comment line, bool interrupts)
    {
        if (interrupts)
            Commentary.Play(line);
        else
            Commentary.Queue(line);
    }

    void ShowReplay(AfterBallSequence after, Action then)
    {
        if (after.Replay is { } replay)
            Replays.StartPlayBack(replay, after.Curtain, Ball.Step(then));
        else
            then();
    }

    void ShowScene(AfterBallSequence after, Action then)
    {
        if (after.Scene is { } scene)
            CutScenes.BetweenBalls.StartScene(scene, Ball.Step(then));
        else
            then();
    }

    void Finish(AfterBallSequence after)
    {
        if (after.IsOut)
            Engine.Dismissals.Finish();
        else
            Engine.BallEnd.BeginNextBall();
    }
}

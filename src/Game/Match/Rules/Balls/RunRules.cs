using Zorvanta.Game.BallPlay;
using Zorvanta.Game.BallPlay.Flight;
using Zorvanta.Game.Match.Rules.Engine;
using Zorvanta.Game.Match.Scorecard;
using static Zorvanta.Game.Match.Rules.MatchManager;

namespace Zorvanta.Game.Match.Rules.Balls;

/// <summary>Which runs count.</summary>
sealed class RunRules(MatchEngine engine) : EnginePart(engine)
{
    public void BatsmenRunning()
    {
        Umpires.BatsmanRunning();
        Engine.DeadBalls.Watch();
    }

    public void BatsmanReachedCrease()
    {
        Umpires.BatsmanReachedCrease();
        Engine.DeadBalls.Watch();
    }

    /// <summary>The batsmen have completed a run.</summary>
    public void AddRuns(int runs)
    {
        bool isOut = InPlay is { IsDecided: true, PendingWicket: not null }; // The batsmen may still be running.
        if (isOut || InPlay.State is State.Out or State.Boundary or State.Sixer || Progress.HasInningsEnded)
            return;
        Confidence.BatsmanSecuredRuns(1);
        InPlay.RunsRunAs = runs == 0 ? RunType.Secured : Engine.Extras.RunCountsAs;
        InPlay.RunsSinceOverThrow += runs;
        if (InPlay.Has(State.StumpHit))
            InPlay.RunsSinceWicketBroke += runs;
        Scorer.AddRuns(runs, InPlay.RunsRunAs);
    }

    /// <summary>
    /// The runs of this ball that a dismissal voids: those since the last over-throw, or after a run-out only those since the wicket was
    /// broken.
    /// </summary>
    public int RunsVoidedBy(WicketType how) => how == WicketType.RunOut ? InPlay.RunsSinceWicketBroke : InPlay.RunsSinceOverThrow;

    public void TakeBackRuns(int runs)
    {
        if (runs > 0)
            Scorer.AddRuns(-runs, InPlay.RunsRunAs);
        InPlay.RunsSinceOverThrow -= runs;
    }

    /// <summary>A throw has run past the stumps. The runs so far are safe, and the batsmen may run again.</summary>
    public void OverThrow(IBall ball)
    {
        if (InPlay.IsDead || Progress.HasInningsEnded)
        {
            Fielding.CancelRetrieve();
            return;
        }
        Commentary.Play(Comment.OverThrow);
        InPlay.GotAway();
        Batting.OverThrow();
        Fielding.OverThrow(ball);
        Engine.DeadBalls.Watch();
    }
}

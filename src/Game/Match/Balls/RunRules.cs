using Zorvanta.Game.BallPlay;
using Zorvanta.Game.Match.Engine;
using Zorvanta.Game.Match.Scorecard;
using static Zorvanta.Game.Match.MatchManager;

namespace Zorvanta.Game.Match.Balls;

/// <summary>The batsmen run between the wickets.</summary>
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

    /// <summary>The batsmen have completed a run. Off the bat it belongs to the striker, off his pads or past him it is an extra.</summary>
    public void AddRuns(int runs)
    {
        if (Ball.State is State.Out or State.Boundary or State.Sixer || Progress.HasEnded)
            return;
        Confidence.BatsmanSecuredRuns(1);
        if (runs == 0 || Ball.WasPlayed)
            Ball.RunsRunAs = RunType.Secured;
        else
            Ball.RunsRunAs = Ball.HasHitBatsman ? RunType.LegByes : RunType.Byes;
        Ball.RunsRun += runs;
        if (Ball.Has(State.StumpHit))
            Ball.RunsSinceWicketBroke += runs;
        Scorer.AddRuns(runs, Ball.RunsRunAs);
    }

    public void TakeBackRuns(int runs)
    {
        if (runs > 0)
            Scorer.AddRuns(-runs, Ball.RunsRunAs);
        Ball.RunsRun -= runs;
    }

    /// <summary>A throw has run past the stumps: the runs so far are safe, and the batsmen may run again.</summary>
    public void OverThrow(IBall ball)
    {
        if (Ball.IsDead || Progress.HasEnded)
        {
            Fielding.CancelRetrieve();
            return;
        }
        Commentary.Play(Comment.OverThrow);
        Ball.RunsRun = 0;
        Ball.IsHeld = false;
        Batting.OverThrow();
        Fielding.OverThrow(ball);
        Engine.DeadBalls.Watch();
    }

    /// <summary>Whoever stands at the striker's end when the ball is over will face the next one, and is saved as the striker.</summary>
    public void SettleStrike()
    {
        int next = Batting.GetNextStriker().Id;
        if (next != Scorer.NonStrikerId)
            return;
        Scorer.SetNonStriker(Scorer.StrikerId);
        Scorer.SetStriker(next);
    }
}

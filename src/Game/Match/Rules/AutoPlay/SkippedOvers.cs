using Zorvanta.Game.Match.Rules.Balls;
using Zorvanta.Game.Match.Rules.Engine;

namespace Zorvanta.Game.Match.Rules.AutoPlay;

/// <summary>Overs that the player leaves to the simulator.</summary>
sealed class SkippedOvers(MatchEngine engine) : EnginePart(engine)
{
    /// <summary>The overs to simulate as soon as this ball is over, if any.</summary>
    public int? Queued { get; private set; }

    /// <summary>Simulates the rest of the innings (1) or five overs (2) as soon as this ball is over.</summary>
    public void QueueAutoScore(bool autoScoreQueued, int mode) => Queued = autoScoreQueued ? mode : null;

    /// <summary>Returns whether the score has changed.</summary>
    public bool PlayQueued()
    {
        if (Queued is not { } mode)
            return false;
        Queued = null;
        Engine.BallEnd.CloseCompletedOver();
        if (Mode.WhyInningsEnds() != null)
            return false;
        // The ball on which they were asked for may have left no more than five overs.
        bool isRest = Scorer.BallsRemaining <= AutoScoreHelper.FiveOvers;
        Participants.Simulator.Fill(isRest ? AutoScoreHelper.COMPLETE_INNINGS_AUTOPLAY : mode);
        TakeSimulatedScore();
        return true;
    }

    /// <summary>The simulated score goes on the field and on the strips.</summary>
    public void TakeSimulatedScore()
    {
        Engine.InPlay = BallInPlay.LastOn(Host, Scorer);
        Progress.FreeHit = false;
        Engine.Selections.RefreshCards();
    }
}

using Zorvanta.Game.Match.Rules.Balls;
using Zorvanta.Game.Match.Rules.Engine;

namespace Zorvanta.Game.Match.Rules.AutoPlay;

/// <summary>Overs that the player leaves to the simulator.</summary>
sealed class SkippedOvers(MatchEngine engine) : EnginePart(engine)
{
    /// <summary>The part of the innings to simulate as soon as this ball is over, if any.</summary>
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
        // The last ball may have been the one after which only five overs are left.
        bool isRest = Scorer.BallsRemaining <= AutoScoreHelper.FiveOvers;
        Participants.Simulator.Fill(isRest ? AutoScoreHelper.COMPLETE_INNINGS_AUTOPLAY : mode);
        TakeSimulatedScore();
        return true;
    }

    /// <summary>Brings the players on the field and the score strips up to date with the simulated score.</summary>
    public void TakeSimulatedScore()
    {
        Engine.InPlay = BallInPlay.LastOn(Host, Scorer);
        Progress.FreeHit = false;
        Engine.Selections.RefreshCards();
    }
}

using Zorvanta.Game.Match.Rules;
using Zorvanta.Game.Match.Rules.Engine;
using static Zorvanta.Game.Match.Rules.MatchManager;

namespace Zorvanta.Game.Match.Screens.Stadium;

/// <summary>Tells when the crowd can see that a chase is won or bowled out. That is seconds before the rules end the match.</summary>
static class WinningMoment
{
    /// <summary>Whether the winning runs are made, and no catch or wicket can take them back any more.</summary>
    public static bool IsChaseWon(MatchEngine match)
    {
        var ball = match.InPlay;
        bool isCatchable = ball.State == State.BallPlayed && !match.Participants.Ball.HasBounced;
        bool canStillBeOut = ball.PendingWicket != null || (ball.Has(State.StumpHit) && !ball.IsDecided);
        if (!ball.WasBowled || ball.HasEnded || isCatchable || canStillBeOut)
            return false;
        return match.Mode.WhyInningsEnds() is MatchResult.RunsComplete or MatchResult.ChallengeCompleted;
    }

    /// <summary>Whether the last wicket has fallen, and the runs aren't enough for a tie.</summary>
    public static bool IsChaseBowledOut(MatchEngine match)
    {
        int pendingWickets = match.InPlay.PendingWicket == null ? 0 : 1;
        return match.Progress.IsChase && match.Scorer.Wickets + pendingWickets >= match.Scorer.TotalWickets && match.Scorer.RunsNeeded > 1;
    }
}

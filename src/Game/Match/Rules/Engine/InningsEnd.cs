using static Zorvanta.Game.Match.Rules.MatchManager;

namespace Zorvanta.Game.Match.Rules.Engine;

/// <summary>Decides when an innings in play is over, and clears the field after it.</summary>
sealed class InningsEnd(MatchEngine engine) : EnginePart(engine)
{
    /// <summary>
    /// For the first innings, and for a challenge, which has a task in place of a target. Null while the innings goes on.
    /// </summary>
    public MatchResult? WhyInningsWithoutTargetEnds()
    {
        if (Scorer.IsTotalOversComplete)
            return MatchResult.TotalOversComplete;
        return Scorer.IsWicketsComplete ? MatchResult.WicketsComplete : null;
    }

    /// <summary>Null while the chase goes on.</summary>
    public MatchResult? WhyChaseEnds()
    {
        if (Scorer.IsTargetAchieved)
            return MatchResult.RunsComplete;
        if (WhyInningsWithoutTargetEnds() is { } why)
            return Scorer.RunsNeeded == 1 ? MatchResult.MatchTied : why;
        return Engine.Rain.IsTargetBeyondReach ? MatchResult.TotalOversComplete : null; // Counts as if the overs were up.
    }

    /// <summary>Closes an innings, the first as well as the last.</summary>
    public void GameOver()
    {
        Scorer.InningsComplete();
        TellAll(static listener => listener.InningsComplete());
        Fielding.AssignFaceToPlayers(Squads, Progress.PlayerTeam);
        Progress.Status = GameStatus.GameEnded;
    }

    public void ClearField()
    {
        Engine.View.EnableGameUI(false);
        Engine.View.HideAllGroundCharacters();
        Batting.SetBatsmanNotReady();
    }
}

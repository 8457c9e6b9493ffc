using static Zorvanta.Game.Match.Rules.MatchManager;

namespace Zorvanta.Game.Match.Rules.Engine;

/// <summary>Decides when an innings is over, and clears the field after it.</summary>
sealed class InningsEnd(MatchEngine engine) : EnginePart(engine)
{
    /// <summary>Null while the innings goes on.</summary>
    public MatchResult? WhyBattingEnds()
    {
        if (Scorer.IsTotalOversComplete)
            return MatchResult.TotalOversComplete;
        return Scorer.IsWicketsComplete ? MatchResult.WicketsComplete : null;
    }

    /// <summary>Null while the chase goes on.</summary>
    public MatchResult? WhyChaseEnds()
    {
        var rain = Engine.Rain;
        if (Scorer.RunsTaken >= rain.TargetInForce)
            return MatchResult.RunsComplete;
        bool oversAreUp = Scorer.BallsComplete >= rain.BallsInForce;
        if (!oversAreUp && !Scorer.IsWicketsComplete)
            return rain.IsTargetBeyondReach ? MatchResult.TotalOversComplete : null;
        if (Scorer.RunsTaken == rain.TargetInForce - 1)
            return MatchResult.MatchTied;
        return oversAreUp ? MatchResult.TotalOversComplete : MatchResult.WicketsComplete;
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

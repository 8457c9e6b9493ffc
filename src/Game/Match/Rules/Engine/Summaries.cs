using Zorvanta.Game.Match.Scorecard;

namespace Zorvanta.Game.Match.Rules.Engine;

/// <summary>Puts the state of the match into words, and shows it in the breaks.</summary>
sealed class Summaries(MatchEngine engine) : EnginePart(engine)
{
    public bool HasRecess => !Engine.HasBeachRules && Mode.HasRecess;

    /// <summary>Shows both innings, or goes on at once if there is no recess.</summary>
    public void PauseGameForRecess(string breakStr, Action callback)
    {
        if (Mode.HasAdvertsInRecess)
            Screens.ShowAdvert();
        if (HasRecess)
            Screens.ShowRecess(breakStr, callback);
        else
            callback();
    }

    /// <summary>1 or 2.</summary>
    public int InningsOf(string teamId) => teamId == Batting.BattingTeam.id ? Scorer.Innings : 3 - Scorer.Innings;

    /// <summary>Such as "123/4 in 15.2 Overs".</summary>
    public string GetTeamRunInfo(string teamId)
    {
        var team = Scorer.GetTeam(teamId);
        var (overs, balls) = Math.DivRem(team.totalBallsFaced, Score.BALLS_PER_OVER);
        return $"{GetTeamRunsAndWicketsInfo(teamId)}{(team.declared ? " DEC" : "")} in {overs}.{balls} Overs";
    }

    public string GetTeamRunsAndWicketsInfo(string teamId)
    {
        var team = Scorer.GetTeam(teamId);
        return $"{team.totalRunsSecured}/{team.totalWicketsLost}";
    }

    /// <summary>The id, or -1 before the first wicket.</summary>
    public int TopWicketTakerOf(string teamId) => IdOf(Scorer.GetTopWicketTakers(teamId).Find(static bowler => bowler.wickets > 0));

    /// <summary>The id, or -1 before the first completed over.</summary>
    public int CheapestBowlerOf(string teamId) => IdOf(Scorer.GetTopEconomicalBowlers(teamId).FindLast(static bowler => bowler.overs > 0));

    static int IdOf(Score.BowlersInfo? bowler) => bowler is { id: > 0 } ? bowler.id : -1;
}

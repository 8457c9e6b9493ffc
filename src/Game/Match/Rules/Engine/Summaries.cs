using Zorvanta.Game.Foundation;
using Zorvanta.Game.Foundation.Services;
using Zorvanta.Game.Match.Scorecard;

namespace Zorvanta.Game.Match.Rules.Engine;

/// <summary>Tells how the match stands: in words, on the scorecard screen, and in a recess.</summary>
sealed class Summaries(MatchEngine engine) : EnginePart(engine)
{
    const float RecessSeconds = 5;

    /// <summary>On the beach nobody waits, and some modes go on at once.</summary>
    public bool HasRecess => !Engine.IsBeach && Mode.HasRecess;

    /// <summary>Shows a team's card; calls back when the player has closed it.</summary>
    /// <param name="isAskedFor">By the player; otherwise it comes by itself, and goes by itself once it can be read.</param>
    public void ShowScoreBoard(string teamId, Action callback, bool isAskedFor = false)
    {
        var board = Screens.ScoreBoard;
        board.IsAskedFor = isAskedFor;
        board.Reset();
        board.Initialize(Scorer.GetTeam(teamId), InningsOf(teamId));
        board.Show(true, () => callback());
    }

    /// <summary>Shows a team's bowlers without a choice.</summary>
    public void ShowBowlerViewer(string teamId, Action callback)
    {
        var list = Screens.Bowlers;
        list.Reset();
        list.InitializeBowlerSelectionScreen(
            Scorer.GetTeam(teamId),
            teamId == Bowling.BowlingTeam.id ? Scorer.BowlerId : 0,
            Bowling.MaxBowlerOvers,
            enableSelection: false,
            _ => callback(),
            displayOnly: true
        );
        list.Show(true);
    }

    /// <summary>Shows both innings for some seconds, where there is a recess.</summary>
    public void PauseGameForRecess(string breakStr, Action callback)
    {
        if (Mode.HasAdvertsInRecess)
            MiscManager.ShowRandomAd();
        if (!HasRecess)
        {
            callback();
            return;
        }
        var (batting, bowling) = (Batting.BattingTeam, Bowling.BowlingTeam);
        var screen = Screens.Recess;
        screen.Reset();
        screen.SetInningsInfo($"INNINGS SUMMARY - {batting.name} VS {bowling.name}");
        screen.SetSessionInfo(breakStr);
        screen.IsLast = Progress.IsChase && Progress.HasEnded;
        if (Progress.IsChase)
            BuildSessionScreenSummary(bowling.id);
        BuildSessionScreenSummary(batting.id);
        Engine.View.EnableGameUI(false);
        screen.Show(RecessSeconds, () => callback());
    }

    /// <summary>In which innings a team bats: 1 or 2.</summary>
    public int InningsOf(string teamId) => teamId == Batting.BattingTeam.id ? Scorer.Innings : 3 - Scorer.Innings;

    /// <summary>A side's innings in words: "123/4 in 15.2 Overs".</summary>
    public string GetTeamRunInfo(string teamId)
    {
        var team = Scorer.GetTeam(teamId);
        var (overs, balls) = Math.DivRem(team.totalBallsFaced, Score.BALLS_PER_OVER);
        if (overs >= Setup.TotalOvers)
            balls = 0;
        return $"{GetTeamRunsAndWicketsInfo(teamId)}{(team.declared ? " DEC" : "")} in {overs}.{balls} Overs";
    }

    public string GetTeamRunsAndWicketsInfo(string teamId)
    {
        var team = Scorer.GetTeam(teamId);
        return $"{team.totalRunsSecured}/{team.totalWicketsLost}";
    }

    /// <summary>The id of the bowler with the most wickets, or -1 before the first wicket.</summary>
    public int TopWicketTakerOf(string teamId) => IdOf(Scorer.GetTopWicketTakers(teamId).Find(static bowler => bowler.wickets > 0));

    /// <summary>The id of the bowler with the fewest runs an over, or -1 before the first over is up.</summary>
    public int CheapestBowlerOf(string teamId) => IdOf(Scorer.GetTopEconomicalBowlers(teamId).FindLast(static bowler => bowler.overs > 0));

    static int IdOf(Score.BowlersInfo? bowler) => bowler is { id: > 0 } ? bowler.id : -1;

    // One innings of the recess screen: the score, the two best batsmen and the two best bowlers.
    void BuildSessionScreenSummary(string teamId)
    {
        var team = Scorer.GetTeam(teamId).team;
        var batsmen = Scorer.GetTopScorers(teamId).Take(2);
        var bowlers = BestBowlers(Scorer.GetScore().GetOpponentTeamOf(teamId).id);
        Screens.Recess.BuildSummaryPanel(
            new(
                $"{team.country} - {Utility.NumberToName(InningsOf(teamId))} Innings",
                team.flag,
                GetTeamRunInfo(teamId),
                [.. batsmen.Select(batsman => (batsman.name, $"{batsman.runs}{(batsman.isOut ? "" : "*")}({batsman.balls})"))],
                [.. bowlers.Select(bowler => (bowler.name, $"{bowler.runs} - {bowler.wickets}"))]
            )
        );
    }

    // The two with the most wickets. One without a wicket is replaced by the next in the order of economy who has bowled an over.
    List<Score.BowlersInfo> BestBowlers(string teamId)
    {
        var byWickets = Scorer.GetTopWicketTakers(teamId);
        var byEconomy = Scorer.GetTopEconomicalBowlers(teamId);
        var first = byWickets[0].wickets > 0 ? byWickets[0] : byEconomy[0];
        var second = byWickets[1].wickets > 0 ? byWickets[1] : byEconomy.Find(bowler => bowler.name != first.name && bowler.overs > 0);
        return second == null ? [first] : [first, second];
    }
}

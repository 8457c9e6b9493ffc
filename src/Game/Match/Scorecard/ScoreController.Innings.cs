/*
 * Starts innings and copies the scorecard's state to the panel and the strip of the over. The
 * sides are set first, then InningsReset clears the counters if asked and prepares the display for
 * the first or second innings. UpdateScores redraws the lot from the scorecard, through the same
 * small Show methods that play uses. Rows are found by comparing ids with batsman1 and batsman2,
 * so those two must be up to date before a batsman is shown.
 */
using Zorvanta.Game.Foundation.Squads;

namespace Zorvanta.Game.Match.Scorecard;

// New innings, and everything that is shown.
public sealed partial class ScoreController
{
    /// <summary>Takes over the scorecard of a saved match.</summary>
    public void SetScore(Score saved) => score = saved;

    public void SetBattingTeam(XMLGamePlayers.Team team)
    {
        score.SetBattingTeam(team);
        panel.SetTeam(team.id);
        panel.SetFlag(team.flag);
        milestones.Clear();
    }

    public void SetBowlingTeam(XMLGamePlayers.Team team) => score.SetBowlingTeam(team);

    /// <summary>Begins an innings. A resumed match keeps its counters: only the strips begin anew.</summary>
    public void InningsReset(
        int totalOvers,
        int totalWickets,
        int targetRuns,
        float potentialRunRate,
        MatchManager.Innings innings,
        bool resetScore
    )
    {
        // The counters go first, because the second innings reads them for the panel further down.
        if (resetScore)
            score.InningsReset(totalOvers, totalWickets, targetRuns, potentialRunRate, innings);
        panel.Reset();
        thisOver.NextOver();
        if (innings == MatchManager.Innings.Second)
            InitializeSecondInnings();
        else
            InitializeFirstInnings();
    }

    public void InitializeFirstInnings() => panel.EnableFirstInnings(true);

    public void InitializeSecondInnings()
    {
        panel.EnableSecondInnings(true);
        UpdateScorePanelStats();
        panel.InvertRunsNeededRunRate();
    }

    /// <summary>Shows everything anew, after the scorecard was filled by other means than play. Milestones passed there aren't celebrated.</summary>
    public void UpdateScores()
    {
        (batsman1, batsman2) = (score.Striker, score.NonStriker);
        // Needs the pair assigned above: RowOf would otherwise look for the former batsmen.
        UpdateScorePanel(batsman1);
        UpdateScorePanel(batsman2);
        // The striker was put in the first row above. His mark comes after UpdateScorePanel, which
        // writes the bare name and would wipe it.
        panel.Batsman1.Name += "*";
        panel.SetRuns(score.RunsTaken);
        panel.SetWickets(score.Wickets);
        ShowWhoBowls();
        thisOver.Restore(score.ThisOver);
        milestones.PassOver(score.GetBatsmanScore(batsman1.id));
        milestones.PassOver(score.GetBatsmanScore(batsman2.id));
        UpdateScorePanelStats();
    }

    public void UpdateScorePanelStats()
    {
        panel.SetTarget(score.TargetRuns);
        ShowScore();
    }

    /// <summary>Shows a batsman in his row, without the mark of the striker.</summary>
    public void UpdateScorePanel(XMLGamePlayers.Player batsman)
    {
        // A player who is neither of the current pair has no row, and nothing is shown.
        if (RowOf(batsman.id) is not { } row)
            return;
        row.Name = batsman.name;
        ShowBatsman(batsman.id);
    }

    /// <summary>
    /// Leaves the name alone, so the striker's mark survives the updates after runs and balls.
    /// </summary>
    void ShowBatsman(int id)
    {
        if (RowOf(id) is not { } row)
            return;
        row.Runs = $"{score.GetRuns(id)}";
        row.Balls = $"({score.GetBalls(id)})";
    }

    /// <summary>
    /// The needed figures are derived on reading: with 31 runs to get from 24 balls, the target
    /// rate is 31 * 6 / 24, or 7.75.
    /// </summary>
    void ShowScore()
    {
        panel.SetRuns(score.RunsTaken);
        panel.SetOvers(score.Overs);
        panel.SetBalls(score.Balls);
        panel.SetRunsNeeded(score.RunsNeeded, score.BallsRemaining);
        panel.SetCurrentRunRate(score.CurrentRunRate);
        panel.SetTargetRunRate(score.TargetRunRate);
    }

    void ShowWhoBowls() => thisOver.SetBowlerInfo($"{score.Bowler.name} to {score.Striker.name}");

    /// <summary>
    /// The first row wins if both batsmen have the same id, as when neither is known and both fall
    /// back to the first of the squad.
    /// </summary>
    ScorePanel.Row? RowOf(int id) =>
        id == batsman1.id ? panel.Batsman1
        : id == batsman2.id ? panel.Batsman2
        : null;
}

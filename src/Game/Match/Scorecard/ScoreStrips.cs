using Zorvanta.Game.Foundation.Squads;

namespace Zorvanta.Game.Match.Scorecard;

/// <summary>Writes a scorecard onto the score strip and the strip of the over's balls.</summary>
sealed class ScoreStrips(ScorePanel panel, BallInformationPanel thisOver)
{
    // Whose rows the score strip has.
    XMLGamePlayers.Player batsman1;
    XMLGamePlayers.Player batsman2;

    public ScorePanel Panel => panel;
    public BallInformationPanel ThisOver => thisOver;

    /// <summary>The words of the balls that were bowled in this over.</summary>
    public List<string> BallsBowled =>
        [.. thisOver.GeBallInfoItems().Select(ball => ball.GetText()).Where(text => text is not ("" or "-"))];

    public void InitializeFirstInnings()
    {
        Clear();
        panel.EnableFirstInnings(true);
    }

    public void InitializeSecondInnings(Score score)
    {
        Clear();
        panel.EnableSecondInnings(true);
        UpdateScorePanelStats(score);
        panel.InvertRunsNeededRunRate();
    }

    public void ShowAll(Score score)
    {
        ShowPair(score, score.Striker, score.NonStriker);
        ShowStriker(score);
        panel.SetWickets(score.Wickets);
        thisOver.Restore(score.ThisOver);
        UpdateScorePanelStats(score);
    }

    /// <summary>Gives each of the two a row, without the mark of the striker.</summary>
    public void ShowPair(Score score, XMLGamePlayers.Player first, XMLGamePlayers.Player second)
    {
        (batsman1, batsman2) = (first, second);
        (panel.Batsman1.Name, panel.Batsman2.Name) = (first.name, second.name);
        UpdateScorePanel(score, first.id);
        UpdateScorePanel(score, second.id);
    }

    public void ShowStriker(Score score)
    {
        ShowWhoBowls(score);
        int id = score.StrikerId;
        if (RowOf(id) == null)
            return;
        panel.Batsman1.Name = batsman1.name + (id == batsman1.id ? "*" : "");
        panel.Batsman2.Name = batsman2.name + (id == batsman2.id ? "*" : "");
    }

    public void ShowWhoBowls(Score score) => thisOver.SetBowlerInfo($"{score.Bowler.name} to {score.Striker.name}");

    /// <summary>All that runs or a ball change.</summary>
    public void ShowScore(Score score)
    {
        UpdateScorePanel(score, score.Striker.id);
        UpdateScorePanelStats(score);
    }

    void Clear()
    {
        panel.Reset();
        thisOver.NextOver();
    }

    void UpdateScorePanel(Score score, int batsmanId)
    {
        if (RowOf(batsmanId) is not { } row)
            return;
        row.Runs = $"{score.GetRuns(batsmanId)}";
        row.Balls = $"({score.GetBalls(batsmanId)})";
    }

    void UpdateScorePanelStats(Score score)
    {
        panel.SetTarget(score.TargetRuns);
        panel.SetRuns(score.RunsTaken);
        panel.SetOvers(score.Overs);
        panel.SetBalls(score.Balls);
        panel.SetRunsNeeded(score.RunsNeeded, score.BallsRemaining);
        panel.SetCurrentRunRate(score.CurrentRunRate);
        panel.SetTargetRunRate(score.TargetRunRate);
    }

    ScorePanel.Row? RowOf(int id)
    {
        if (id == batsman1.id)
            return panel.Batsman1;
        return id == batsman2.id ? panel.Batsman2 : null;
    }
}

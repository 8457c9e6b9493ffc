using Zorvanta.Game.Foundation.Squads;

namespace Zorvanta.Game.Match.Scorecard;

/// <summary>Writes a scorecard onto the score strip and the strip of the over's balls.</summary>
sealed class ScoreStrips(ScorePanel panel, BallInformationPanel thisOver)
{
    // The batsmen whose rows the score strip has.
    XMLGamePlayers.Player batsman1;
    XMLGamePlayers.Player batsman2;

    public ScorePanel Panel => panel;
    public BallInformationPanel ThisOver => thisOver;

    public void InitializeFirstInnings(Score score)
    {
        Clear(score);
        panel.EnableFirstInnings(true);
    }

    public void InitializeSecondInnings(Score score)
    {
        Clear(score);
        panel.EnableSecondInnings(true);
        UpdateScorePanelStats(score);
        panel.InvertRunsNeededRunRate();
    }

    public void ShowAll(Score score)
    {
        ShowPair(score, score.Striker, score.NonStriker);
        ShowStriker(score);
        panel.SetWickets(score.Wickets);
        thisOver.Show(score);
        UpdateScorePanelStats(score);
    }

    /// <summary>Gives each of the two a row, without the mark of the striker.</summary>
    public void ShowPair(Score score, XMLGamePlayers.Player first, XMLGamePlayers.Player second)
    {
        batsman1 = first;
        batsman2 = second;
        panel.Batsman1.SetName(first.name, isOnStrike: false);
        panel.Batsman2.SetName(second.name, isOnStrike: false);
        UpdateScorePanel(score, first.id);
        UpdateScorePanel(score, second.id);
    }

    public void ShowStriker(Score score)
    {
        ShowWhoBowls(score);
        int id = score.StrikerId;
        if (RowOf(id) == null)
            return;
        panel.Batsman1.SetName(batsman1.name, id == batsman1.id);
        panel.Batsman2.SetName(batsman2.name, id == batsman2.id);
    }

    public void ShowWhoBowls(Score score) => thisOver.SetBowlerInfo(score.Bowler.name, score.Striker.name);

    /// <summary>All that runs or a ball change.</summary>
    public void ShowScore(Score score)
    {
        UpdateScorePanel(score, score.Striker.id);
        UpdateScorePanelStats(score);
        thisOver.Show(score);
    }

    void Clear(Score score)
    {
        panel.Reset();
        thisOver.Show(score);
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
        panel.SetTarget(score.TargetInForce);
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

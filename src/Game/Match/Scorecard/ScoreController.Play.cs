using Zorvanta.Game.BallPlay;
using Zorvanta.Game.Foundation.Squads;

namespace Zorvanta.Game.Match.Scorecard;

// What happens on the field, entered on the scorecard and shown.
public sealed partial class ScoreController
{
    XMLGamePlayers.Player batsman1,
        batsman2;
    bool justAddedRuns;

    /// <summary>The opening pair, or the new batsman and his partner.</summary>
    public void SetBatsmen(XMLGamePlayers.Player first, XMLGamePlayers.Player second)
    {
        (batsman1, batsman2) = (first, second);
        score.SetBatsmen(first.id, second.id);
        UpdateScorePanel(first);
        UpdateScorePanel(second);
    }

    public void SetStriker(int id)
    {
        score.SetStriker(id);
        ShowWhoBowls();
        if (id != batsman1.id && id != batsman2.id)
            return;
        panel.Batsman1.Name = batsman1.name + (id == batsman1.id ? "*" : "");
        panel.Batsman2.Name = batsman2.name + (id == batsman2.id ? "*" : "");
    }

    public void SetBowler(int bowlerId)
    {
        score.SetBowler(bowlerId);
        ShowWhoBowls();
    }

    /// <summary>A new ball begins.</summary>
    public void Reset()
    {
        thisOver.NextBall();
        score.Reset();
    }

    public void AddRuns(int runs, RunType runType)
    {
        int striker = score.Striker.id;
        score.AddRuns(striker, runs, runType);
        thisOver.BallRuns(score.RunsPerBall, runType);
        NoteOver();
        ShowBatsman(striker);
        ShowScore();
        if (runType == RunType.Secured)
            milestones.Notice(score.GetBatsmanScore(striker));
    }

    public void AddFours(RunType runType) => AddBoundary(4, runType);

    public void AddSixers(RunType runType) => AddBoundary(6, runType);

    /// <summary>The ball is over: the next one may go to the boundary again.</summary>
    public void ResetBoundaryCounter() => justAddedRuns = false;

    /// <summary>1 at a delivery, -1 when it turns out to be a wide or a no-ball.</summary>
    public void AddBalls(int balls)
    {
        score.AddBalls(score.Striker.id, balls);
        ShowBatsman(score.Striker.id);
        ShowScore();
        if (Innings == 2)
            panel.InvertRunsNeededRunRate();
    }

    public BatsmanScore BatsmanOut(int batsmanId, IReadOnlyList<int> fieldersInvolved, WicketType wicketType)
    {
        var card = score.BatsmanOut(batsmanId, fieldersInvolved, wicketType);
        panel.SetWickets(score.Wickets);
        thisOver.BallWicket();
        NoteOver();
        return card;
    }

    /// <summary>Closes the over. Several steps of a ball's end may ask for it: only an over that is still being bowled is closed.</summary>
    public void OverComplete()
    {
        if (!score.IsBowlerBowling())
            return;
        thisOver.SetBowlerInfo("");
        thisOver.NextOver();
        score.OverComplete();
    }

    /// <summary>The batsman at the crease whose milestone is to be celebrated next, or nobody.</summary>
    public BatsmanScore? HasBatsmanReachedRuns()
    {
        foreach (int id in (ReadOnlySpan<int>)[batsman1.id, batsman2.id])
            if (score.GetBatsmenScore().TryGetValue(id, out var card) && milestones.Take(card))
                return card;
        return null;
    }

    // The scorecard keeps the strip's words, so that they are saved with it.
    void NoteOver() =>
        score.ThisOver = [.. thisOver.GeBallInfoItems().Select(ball => ball.GetText()).Where(text => text is not ("" or "-"))];

    void AddBoundary(int runs, RunType runType)
    {
        if (justAddedRuns)
            return;
        justAddedRuns = true;
        if (runType == RunType.Secured)
        {
            if (runs == 6)
                score.AddSixers(score.Striker.id);
            else
                score.AddFours(score.Striker.id);
        }
        AddRuns(runs, runType);
    }
}

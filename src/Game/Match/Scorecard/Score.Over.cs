namespace Zorvanta.Game.Match.Scorecard;

// Which balls count, when an over is complete, and what the over in progress has brought.
public sealed partial class Score
{
    public const int BALLS_PER_OVER = 6;

    List<BallRecord> thisOver = [];

    public IReadOnlyList<BallRecord> ThisOver => thisOver;

    /// <summary>Everybody is ready for a ball that isn't bowled yet.</summary>
    public bool IsBallAwaited { get; private set; }

    /// <summary>Makes the card ready for the next ball.</summary>
    public void Reset()
    {
        RunsPerBall = 0;
        IsBallAwaited = true;
    }

    /// <summary>Counts a ball when it is bowled. A wide or a no-ball is taken back later, even if that reopens a completed over.</summary>
    public void AddBalls(int id, int balls)
    {
        SetBallsComplete(Math.Max(0, BallsComplete + balls));
        var card = batting.batsmenScore[id];
        card.balls = Math.Max(0, card.balls + balls);
        UpdateStrikeRate(card);
        if (bowling.bowlersInfo.TryGetValue(BowlerId, out var bowler))
            bowler.balls = Balls;
    }

    /// <summary>Records the runs of the ball in play, in place of what was recorded of it before.</summary>
    public void BallRuns(RunType kind)
    {
        var ball = new BallRecord(RunsPerBall, kind);
        if (IsBallAwaited)
            thisOver.Add(ball);
        else if (thisOver.Count > 0)
            thisOver[^1] = ball;
        IsBallAwaited = false;
    }

    public void BallWicket()
    {
        if (thisOver.Count > 0)
            thisOver[^1] = thisOver[^1] with { IsWicket = true };
    }

    public void OverComplete()
    {
        UpdateBowlerInfo();
        RunsPerOver = 0;
        ClearThisOver();
    }

    /// <summary>Enters the completed over on the bowler's card. Runs of every kind spoil a maiden.</summary>
    public void UpdateBowlerInfo()
    {
        var bowler = bowling.bowlersInfo[BowlerId];
        if (bowler.balls > 0)
            return;
        bowler.overs++;
        bowler.isBowling = false;
        UpdateEconomy(bowler);
        if (RunsPerOver <= 0)
            bowler.maidens++;
    }

    /// <summary>For an over that wasn't played here, but saved or invented.</summary>
    internal void SetThisOver(IEnumerable<BallRecord> balls)
    {
        ClearThisOver();
        thisOver.AddRange(balls);
    }

    void SetBallsComplete(int balls)
    {
        (Overs, Balls) = Math.DivRem(balls, BALLS_PER_OVER);
        batting.totalBallsFaced = bowling.totalBallsBowled = balls;
    }

    void ClearThisOver()
    {
        thisOver.Clear();
        IsBallAwaited = false;
    }
}

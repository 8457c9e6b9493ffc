namespace Zorvanta.Game.Match.Scorecard;

// The over in progress.
public sealed partial class Score
{
    List<BallRecord> thisOver = [];

    public IReadOnlyList<BallRecord> ThisOver => thisOver;

    /// <summary>Everybody is ready for a ball that isn't bowled yet.</summary>
    public bool IsBallAwaited { get; private set; }

    public void Reset()
    {
        RunsPerBall = 0;
        IsBallAwaited = true;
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

    /// <summary>For an over that wasn't played here, but saved or invented.</summary>
    internal void SetThisOver(IEnumerable<BallRecord> balls)
    {
        ClearThisOver();
        thisOver.AddRange(balls);
    }

    void ClearThisOver()
    {
        thisOver.Clear();
        IsBallAwaited = false;
    }
}

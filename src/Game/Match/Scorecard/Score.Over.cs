namespace Zorvanta.Game.Match.Scorecard;

// The over in progress.
public sealed partial class Score
{
    List<BallRecord> thisOver = [];

    /// <summary>The balls that were bowled in it.</summary>
    public IReadOnlyList<BallRecord> ThisOver => thisOver;

    /// <summary>Everybody is ready for a ball that isn't bowled yet.</summary>
    public bool IsBallAwaited { get; private set; }

    /// <summary>Everybody is ready for a new ball.</summary>
    public void Reset()
    {
        RunsPerBall = 0;
        IsBallAwaited = true;
    }

    /// <summary>Notes what the ball has brought so far. The last note of a ball stands.</summary>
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

    /// <summary>An over whose balls nobody has seen: it was saved or invented.</summary>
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

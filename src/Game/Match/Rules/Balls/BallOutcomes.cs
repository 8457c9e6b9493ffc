using Zorvanta.Game.BallPlay;
using Zorvanta.Game.Foundation;
using Zorvanta.Game.Match.Rules.Engine;
using Zorvanta.Platform;

namespace Zorvanta.Game.Match.Rules.Balls;

/// <summary>Every outcome of a ball passes through here: it is recorded, commented on and cheered before play goes on.</summary>
sealed class BallOutcomes(MatchEngine engine) : EnginePart(engine)
{
    static readonly Dictionary<BallResult, Comment> comments = new()
    {
        [BallResult.RunsSecured] = Comment.BatsmanStrugglingToScore,
        [BallResult.BatsmanDefended] = Comment.BatsmanDefended,
        [BallResult.Wicket_BallCaught_Fielder] = Comment.CaughtByFielder,
        [BallResult.Wicket_BallCaught_Bowler] = Comment.CaughtByBowler,
        [BallResult.Wicket_BallCaught_Keeper] = Comment.FieldingTeamAppeal,
        [BallResult.Wicket_Bowled] = Comment.Bowled,
        [BallResult.Wicket_StumpHit] = Comment.DirectStumpHit,
        [BallResult.Attempt_BallCaught] = Comment.FieldingTeamAppeal,
        [BallResult.Attempt_StumpHit] = Comment.DirectStumpHit,
        [BallResult.Boundary] = Comment.Four,
        [BallResult.Sixer] = Comment.Sixer,
        [BallResult.Byes_Boundary] = Comment.Byes,
        [BallResult.Byes_Sixer] = Comment.Byes,
        [BallResult.Byes] = Comment.Byes,
        [BallResult.BatsmanHurt_Body] = Comment.BatsmanHurtBody,
        [BallResult.BatsmanHurt_Head] = Comment.BatsmanHurtHead,
        [BallResult.Wide] = Comment.Wide,
        [BallResult.NoBall] = Comment.NoBall,
        [BallResult.HitPads] = Comment.HitPads,
        [BallResult.LBW] = Comment.LBWOut,
        [BallResult.BatsmanMissed] = Comment.BatsmanMissedAndSafe,
    };

    readonly Streaks streaks = new();

    public event Action<BallResult[]>? Recorded;

    public void BeginInnings() => streaks.Clear();

    /// <summary>The ball's outcome is final: it is recorded, and after a delay it is shown.</summary>
    public void Decide(OutcomeSequence after, float callDelay, params BallResult[] results)
    {
        InPlay.Decide();
        SetBallResult(() => End(after), callDelay, results);
        Engine.Extras.Count(); // After the record, which files the outcome under the number of this ball.
    }

    /// <summary>
    /// Once a run in progress is completed, <see cref="InningsFlow"/> goes on with the signals, the replay and the next ball.
    /// </summary>
    public void End(OutcomeSequence after)
    {
        if (after.IsOut)
            LeadOn();
        else
            AwaitRun(LeadOn);

        void LeadOn()
        {
            InPlay.After = after;
            Engine.Flow.EndStep();
        }
    }

    /// <summary>A run that the batsmen have begun still counts, so they finish it first.</summary>
    public void AwaitRun(Action then)
    {
        if (Batting.IsRunUnderWay)
            InPlay.ContinueAfter(0.1f, () => AwaitRun(then));
        else
            then();
    }

    /// <summary>
    /// Records what has happened to the ball so far, and calls back after a delay. It may still be in play: <see cref="Decide"/> ends it.
    /// </summary>
    public void SetBallResult(Action callback, float callDelay, params BallResult[] currentBallResults)
    {
        var inPlay = InPlay;
        Participants.Stadium.EnableAudienceAnim(true);
        inPlay.CancelNextStep();
        inPlay.ResultTime = Host.Time.Now;
        int number = Scorer.BallsComplete;
        streaks.Add(number, currentBallResults);
        Recorded?.Invoke(currentBallResults);
        if (currentBallResults.Contains(BallResult.Sixer))
            Engine.Sixes.Count();

        var streak = streaks.CheckHatrick(number, currentBallResults);
        if (streak is { } line)
            Commentary.Play(line);
        else
            Array.ForEach(currentBallResults, React);
        if (streak == Comment.BowlerHatrickWicket)
            CutScenes.BowlerShowOff.StartBowlerShowOffScene(() => inPlay.ContinueAfter(callDelay, callback));
        else
            inPlay.ContinueAfter(callDelay, callback);
        Bowling.SetBallComplete(number, inPlay.Type, Scorer.RunsPerBall);
        Batting.SetBallComplete(number, inPlay.Type, Scorer.RunsPerBall);
    }

    void React(BallResult result)
    {
        if (result == BallResult.BatsmanMissed && !LooksRandom.Chance(10))
            return;
        if (comments.TryGetValue(result, out var comment))
            Commentary.Queue(comment);
    }
}

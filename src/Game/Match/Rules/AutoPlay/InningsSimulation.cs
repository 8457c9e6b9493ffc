using Zorvanta.Game.Foundation;
using Zorvanta.Game.Match.Rules.Balls;
using Zorvanta.Game.Match.Scorecard;

namespace Zorvanta.Game.Match.Rules.AutoPlay;

/// <summary>Plays overs on the scorecard alone, up to a predicted end, with the same entries as for bowled balls.</summary>
sealed class InningsSimulation(Score score, List<Score.BowlersInfo> bowlers, bool hasLbw)
{
    // The part of the coming runs that are extras.
    const float MIN_EXTRA = 0.025f;
    const float MAX_EXTRA = 0.05f;

    readonly Queue<int> extrasOfOvers = [];

    /// <summary>Plays to the predicted end, with extras at the ends of the overs.</summary>
    public void PlayOut(AutoScoreHelper.SWOResult end)
    {
        int toCome = Math.Max(end.score - score.RunsTaken, 0);
        int extras = (int)MathF.Ceiling(Utility.Random(MIN_EXTRA, MAX_EXTRA) * toCome);
        int overs = (end.balls - score.BallsComplete) / Score.BALLS_PER_OVER;
        TotalSplitter.Shares(extras, Math.Max(overs - 1, 1)).ForEach(extrasOfOvers.Enqueue);
        Play(toCome - extras, end, stopAt: null);
    }

    public void PlayUntil(int playerId, AutoScoreHelper.SWOResult end) => Play(Math.Max(end.score - score.RunsTaken, 0), end, playerId);

    void Play(int runs, AutoScoreHelper.SWOResult end, int? stopAt)
    {
        var order = new BattingOrder(score, runs, end.wickets - score.Wickets);
        int balls = end.balls - score.BallsComplete;
        foreach (int drawn in TotalSplitter.DrawBalls(runs, balls))
        {
            BeginBall(order);
            int made = Math.Min(drawn, runs);
            runs -= made;
            Bowl(made);
            bool isLast = score.BallsComplete == end.balls;
            bool mustFall = end.wickets - score.Wickets > end.balls - score.BallsComplete; // Else there are too few balls for the wickets.
            bool isDone = order.StrikerIsDoneAfter(made);
            AssignExtras(TakeExtrasDue(isLast));
            if ((mustFall || isDone) && !score.IsTargetReached)
                PutOut(order);
            bool hasComeIn = order.StrikerId == stopAt;
            if (score.Wickets >= score.TotalWickets)
                AssignExtras(TakeExtrasDue(isLast: true));
            EndBall(order, made);
            if (hasComeIn || score.IsInningsOver)
                break;
        }
    }

    // A new over has a new bowler, and the batsmen change ends for it, as they do in play.
    void BeginBall(BattingOrder order)
    {
        if (!score.IsBowlerBowling())
        {
            if (score.BallsComplete > 0)
                order.Swap();
            score.SetBowler(NextBowler.GetNextBowler(bowlers, score.BowlerId, score.MaxBowlerOvers, score.OversInForce - score.Overs).id);
        }
        SetPair(order);
        score.Reset();
    }

    void Bowl(int runs)
    {
        score.AddBalls(score.StrikerId, 1);
        if (runs >= 6)
            score.AddSixers(score.StrikerId);
        else if (runs >= 4)
            score.AddFours(score.StrikerId);
        score.AddRuns(score.StrikerId, runs, RunType.Secured);
        score.BallRuns(RunType.Secured);
    }

    void EndBall(BattingOrder order, int runs)
    {
        if (score.Balls == 0)
            score.OverComplete();
        else if (runs is 1 or 3)
            order.Swap();
        if (score.Wickets < score.TotalWickets)
            SetPair(order);
    }

    // Each over's share is added at its end, and the last ball adds whatever is left.
    int TakeExtrasDue(bool isLast)
    {
        if (!isLast)
            return score.Balls == 0 && extrasOfOvers.TryDequeue(out int share) ? share : 0;
        int rest = extrasOfOvers.Sum();
        extrasOfOvers.Clear();
        return rest;
    }

    void AssignExtras(int runs)
    {
        if (runs > 0 && !score.IsTargetReached)
            score.AddRuns(score.StrikerId, runs, runs > 1 ? RunType.Byes : SingleExtra());

        static RunType SingleExtra()
        {
            if (Utility.Probablity(0, 2)) // One chance in two.
                return RunType.Wide;
            return Utility.Probablity(0, 2) ? RunType.NoBall : RunType.Byes;
        }
    }

    // Here a run-out is the bowler's wicket, too.
    void PutOut(BattingOrder order)
    {
        score.BatsmanOut(score.StrikerId, DismissalTexts.Any(score.Bowler, score.GetBowlingTeam().players, hasLbw), score.BowlerId);
        score.BallWicket();
        if (order.HasNextBatsman)
            order.ReplaceStriker();
    }

    void SetPair(BattingOrder order)
    {
        score.SetBatsmen(order.StrikerId, order.NonStrikerId);
        score.SetStriker(order.StrikerId);
        score.SetNonStriker(order.NonStrikerId);
    }
}

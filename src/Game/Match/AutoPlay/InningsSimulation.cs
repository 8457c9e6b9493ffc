/*
 * Plays overs ball by ball on the given scorecard. PlayOut takes its goal from a prediction of the
 * innings, PlayUntil from the point where a certain batsman would come in; both hand runs, extras,
 * wickets and a last ball to Play. Play spreads them over the balls, while the plan decides who is
 * on strike and when he gets out. The plan is made anew for each run of Play, and its pair has to
 * be copied to the card after each change.
 */
using Zorvanta.Game.BallPlay;
using Zorvanta.Game.Foundation;
using Zorvanta.Game.Match.Scorecard;

namespace Zorvanta.Game.Match.AutoPlay;

/// <summary>
/// Plays overs on the scorecard alone. Every ball goes through the same entries as one that was bowled, so the card adds up as if it
/// had been.
/// </summary>
sealed class InningsSimulation(Score score)
{
    const float LeastExtras = 0.025f,
        MostExtras = 0.05f;

    // Of a hundred wickets and of a hundred extras.
    static readonly (WicketType Type, int Chance)[] dismissals =
    [
        (WicketType.Caught, 70),
        (WicketType.Bowled, 17),
        (WicketType.LBW, 8),
        (WicketType.RunOut, 5),
    ];

    static readonly (RunType Type, int Chance)[] extraKinds =
    [
        (RunType.Wide, 68),
        (RunType.LegByes, 20),
        (RunType.NoBall, 7),
        (RunType.Byes, 5),
    ];

    BattingPlan plan = null!;

    /// <summary>The rest of the innings, or five overs of it.</summary>
    public bool PlayOut(int mode, bool isCareerOpponent)
    {
        var end = AutoScoreHelper.GetPredictionResults(
            BattingPlan.Pace(score),
            score.TargetRuns,
            score.RunsTaken,
            score.Wickets,
            score.BallsComplete,
            score.TotalOvers,
            mode
        );

        // The opponents of a career often fall short of a high target.
        if (isCareerOpponent && score.TargetRuns > Utility.Random(10.5f, 14.5f) * score.TotalOvers)
            end = end with { score = Math.Max(end.score - Utility.Random(10, 20), score.RunsTaken) };
        // The cut above stops at the runs already taken, so it can't make this negative. In 20
        // overs it applies to targets above a limit drawn between 210 and 290.
        int toCome = end.score - score.RunsTaken;
        // Extras are part of the predicted total, not added to it: of 100 runs to come, 3 to 5 are
        // extras and the bat makes the rest.
        int extras = (int)MathF.Ceiling(Utility.Random(LeastExtras, MostExtras) * toCome);
        return Play(toCome - extras, extras, end.wickets, end.balls, stopAt: 0);
    }

    /// <summary>Until this batsman would come in.</summary>
    public bool PlayUntil(int playerId)
    {
        var players = score.GetBattingTeam().players;
        // An unknown player gives -1 + 1 = 0 and is then treated as the last in the order.
        int position = players.FindIndex(player => player.id == playerId) + 1;
        if (position == 0)
            position = players.Count;
        int expected = score.Innings == 1 ? (int)MathF.Ceiling(score.PotentialRunRate * score.TotalOvers) : score.TargetRuns;
        int runs = AutoScoreHelper.GetInterim(expected, 11, score.RunsTaken, position);
        // One run short of the target at most, or the chase would be over before he comes in.
        if (score.Innings == 2)
            runs = Math.Min(runs, score.TargetRuns - 1);
        int balls = Math.Clamp(
            AutoScoreHelper.GetInterim(score.TotalBalls, 6, score.BallsComplete, position),
            score.BallsComplete,
            score.TotalBalls - 1
        );
        // Two batsmen open without a wicket, so number 5 comes in when the third falls: 5 - 2 = 3.
        return Play(Math.Max(runs - score.RunsTaken, 0), 0, position - 2, balls, playerId);
    }

    bool Play(int runs, int extras, int wickets, int lastBall, int stopAt)
    {
        // The last ball is counted from the start of the innings, so what has been bowled comes
        // off.
        int balls = lastBall - score.BallsComplete;
        if (balls <= 0)
            return false;
        plan = new BattingPlan(score, runs, wickets - score.Wickets);
        SetPair();
        foreach (int made in Portions.RunsOfBalls(runs, balls))
        {
            if (!score.IsBowlerBowling())
                BeginOver();
            int left = lastBall - score.BallsComplete;
            // With 3 extras and 10 balls left the chance is 3 in 10, then 2 in 10 for another on
            // the same ball. On the last ball the draw is 0, so whatever remains is added there.
            for (; extras > 0 && Utility.Random(0, left) < extras; extras--)
                score.AddRuns(plan.StrikerId, 1, Draw(extraKinds));
            score.AddBalls(plan.StrikerId, 1);
            AddRuns(made);
            // A wicket falls when the striker has made his planned runs, or when the balls are
            // running out: with 2 wickets to come and 2 balls left, both balls take one.
            bool falls =
                score.Wickets < wickets
                && (wickets - score.Wickets >= left || plan.HasReached(plan.StrikerId, score.GetRuns(plan.StrikerId)));
            if (falls)
                PutOut();
            if (score.Balls == 0)
                score.OverComplete();
            if (score.Wickets >= score.TotalWickets)
                break;
            // Read before the swap below, which may send the newcomer to the other end.
            bool hasComeIn = falls && plan.StrikerId == stopAt;
            if (made % 2 == 1)
                plan.Swap();
            SetPair();
            if (hasComeIn || (score.TargetRuns > 0 && score.RunsNeeded <= 0))
                break;
        }
        score.Reset();
        return true;
    }

    // The batsmen change ends, and somebody else bowls.
    void BeginOver()
    {
        // Nobody changes ends before the first ball of the innings.
        if (score.BallsComplete > 0)
            plan.Swap();
        SetPair();
        score.SetBowler(
            BowlingChoice.Next(BowlingChoice.Cards(score), score.BowlerId, score.MaxBowlerOvers, score.TotalOvers - score.Overs).id
        );
    }

    /// <summary>
    /// The card doesn't follow the plan by itself; without this after a swap or a wicket it would
    /// keep the old pair.
    /// </summary>
    void SetPair()
    {
        score.SetBatsmen(plan.StrikerId, plan.NonStrikerId);
        score.SetStriker(plan.StrikerId);
        score.SetNonStriker(plan.NonStrikerId);
    }

    void AddRuns(int runs)
    {
        if (runs == 6)
            score.AddSixers(plan.StrikerId);
        if (runs is 4 or 5)
            score.AddFours(plan.StrikerId);
        score.AddRuns(plan.StrikerId, runs, RunType.Secured);
    }

    void PutOut()
    {
        var fielders = score.GetBowlingTeam().players;
        int fielder = Utility.AnyOf(fielders).id;
        score.BatsmanOut(plan.StrikerId, [fielder], Draw(dismissals));
        // With nobody waiting, the plan keeps the dismissed striker, as its queue is empty.
        if (plan.Next > 0)
            plan.ReplaceStriker();
    }

    /// <summary>
    /// Takes each chance off the draw until it drops below zero: 75 less 70 is 5, less 17 is
    /// negative, so the second kind is drawn. The chances have to add up to 100; any shortfall
    /// would go to the first kind.
    /// </summary>
    static T Draw<T>((T Kind, int Chance)[] kinds)
    {
        int draw = Utility.Random(0, 100);
        foreach (var (kind, chance) in kinds)
            if ((draw -= chance) < 0)
                return kind;
        return kinds[0].Kind;
    }
}

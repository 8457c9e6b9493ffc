using Zorvanta.Game.Foundation.Squads;
using Zorvanta.Game.Match.Scorecard;

namespace Zorvanta.Game.Match.AutoPlay;

/// <summary>Who bats on, in which order, and with how many runs each of those will get out whose wickets are expected to fall.</summary>
sealed class BattingPlan
{
    // Above this skill a player counts as a batsman.
    const float Batsman = 50;

    // A chase is planned with a few balls to spare.
    const float AheadOfTheRate = 1.2f;

    readonly Queue<int> waiting;
    readonly Dictionary<int, int> targets = [];

    /// <param name="runs">Runs off the bat that are still to come.</param>
    /// <param name="wickets">Wickets that are still to fall.</param>
    public BattingPlan(Score score, int runs, int wickets)
    {
        (StrikerId, NonStrikerId) = Pair(score);
        var cards = score.GetBatsmenScore();
        var next = score
            .GetBattingTeam()
            .players.Where(player => !cards[player.id].isOut && player.id != StrikerId && player.id != NonStrikerId);
        waiting = new(next.Select(player => player.id));

        // Runs go by skill, with luck: as weights of everybody who is expected to get out, and of one who stays.
        List<int> order = [StrikerId, NonStrikerId, .. waiting];
        var share = order.Take(Math.Min(wickets + 1, order.Count)).ToList();
        var luck = Portions.FragmentValues(100, share.Count);
        float[] weights = [.. share.Select((id, place) => score.GetBattingTeamPlayer(id).battingSkill * (luck[place] + 5))];
        float sum = weights.Sum(),
            weighed = 0;
        int given = 0;
        for (int i = 0; i < share.Count; i++)
        {
            weighed += weights[i];
            int part = (int)MathF.Round(runs * weighed / sum) - given;
            given += part;
            targets[share[i]] = cards[share[i]].runs + part;
        }
    }

    public int StrikerId { get; private set; }
    public int NonStrikerId { get; private set; }

    /// <summary>The batsmen who aren't out, the pair at the crease first; whoever is missing there is replaced from the order.</summary>
    public static (int Striker, int NonStriker) Pair(Score score)
    {
        var cards = score.GetBatsmenScore();
        bool CanBat(int id) => cards.TryGetValue(id, out var card) && !card.isOut;
        int striker = score.StrikerId,
            partner = score.NonStrikerId;
        var order = score.GetBattingTeam().players;
        int Next(int other) => order.Find(player => CanBat(player.id) && player.id != other).id;
        if (!CanBat(striker))
            striker = Next(partner);
        if (!CanBat(partner) || partner == striker)
            partner = Next(striker);
        return (striker, partner);
    }

    /// <summary>Runs an over that the batsmen who are left can make: each class has its share of the side's rate.</summary>
    public static float Pace(Score score)
    {
        var (players, cards) = (score.GetBattingTeam().players, score.GetBatsmenScore());
        float rank = score.GetBattingTeam().battingRank / 100f;
        float Share(Func<XMLGamePlayers.Player, bool> isOfClass)
        {
            var members = players.Where(isOfClass).ToList();
            return members.Count == 0 ? 1 : (float)members.Count(player => !cards[player.id].isOut) / members.Count;
        }
        return score.PotentialRunRate
            * (rank * Share(player => player.battingSkill > Batsman) + (1 - rank) * Share(player => player.battingSkill <= Batsman));
    }

    public bool HasReached(int batsman, int runs) => targets.TryGetValue(batsman, out int target) && runs >= target;

    /// <summary>The next batsman, or 0 when nobody is left.</summary>
    public int Next => waiting.TryPeek(out int id) ? id : 0;

    public void ReplaceStriker() => StrikerId = waiting.Dequeue();

    public void Swap() => (StrikerId, NonStrikerId) = (NonStrikerId, StrikerId);

    /// <summary>What the computer batsmen aim for, with a list of runs for each who isn't out.</summary>
    public static AutoScore.PredictionResult? Predict(Score score)
    {
        var able = score.GetBatsmenScore().Values.Where(card => !card.isOut).ToList();
        if (able.Count == 0)
            return null;
        int down = score.GetBatsmenScore().Count - able.Count;
        // They plan as if all were well: what lost wickets cost them shows in the play.
        float pace = score.TargetRuns > 0 ? score.TargetRunRate * AheadOfTheRate : score.PotentialRunRate;
        var end = AutoScoreHelper.GetPredictionResults(
            pace,
            score.TargetRuns,
            score.RunsTaken,
            down,
            score.BallsComplete,
            score.TotalOvers,
            AutoScoreHelper.COMPLETE_INNINGS_AUTOPLAY
        );
        var result = new AutoScore.PredictionResult
        {
            targetScore = end.score,
            totalBalls = end.balls,
            totalWickets = end.wickets,
            runs = able.ToDictionary(card => card.id, _ => new AutoScore.PredictionResult.Runs()),
        };
        var plan = new BattingPlan(score, end.score - score.RunsTaken, end.wickets - down);
        foreach (int runs in Portions.RunsOfBalls(end.score - score.RunsTaken, end.balls - score.BallsComplete))
        {
            var batsman = result.runs[plan.StrikerId];
            batsman.runsList.Add(runs);
            batsman.totalBalls++;
            batsman.totalRuns += runs;
            if (plan.HasReached(plan.StrikerId, score.GetRuns(plan.StrikerId) + batsman.totalRuns) && plan.Next > 0)
                plan.ReplaceStriker();
            plan.Swap();
        }
        return result;
    }
}

using Zorvanta.Game.Foundation;

namespace Zorvanta.Game.Match.ComputerBatting;

// Batting to the situation: how many runs a batsman wants from a ball, and how much he may risk for them.
public sealed partial class AIBattingController
{
    const int HitOut = 6,
        Four = 4,
        MostInTheDeep = 5;

    // Of a hundred balls: a side that can afford to be out to so many has more wickets than it will ever need.
    const float NothingToLose = 12;

    // Runs an over that the computer makes in such a match.
    float usualRunRate;

    bool IsChasing => score.TargetRuns > 0;

    /// <summary>
    /// Of a hundred balls, how many may be thrown away for runs: the wickets to spare, spread over the balls that are left. So an innings
    /// speeds up towards its end and is rebuilt after a collapse, and a short one is a dash. An empty outfield and a steep chase add to it.
    /// </summary>
    float AffordableRisk
    {
        get
        {
            float spare = MathF.Max(score.TotalWickets - score.Wickets - score.BallsRemaining / skill.Lasts, 0);
            int missing = MostInTheDeep - fielding.Field.GetCurrentFieldingProfile()?.OutFieldCount ?? 0;
            float steep = IsChasing ? MathF.Max(score.TargetRunRate - usualRunRate, 0) : 0;
            return skill.Risk * spare / Math.Max(score.BallsRemaining, 1) + skill.FieldUp * missing + skill.Chase * steep * steep;
        }
    }

    /// <summary>What he really wants, as the match stands and as the bowler attacks. Only a chase below the usual rate is batted to the plan.</summary>
    internal int GetInfluencedRuns(int runs)
    {
        if (bowling.IsAttackBall)
            return AgainstAttack();
        float rate = score.TargetRunRate;
        if (!IsChasing || rate >= usualRunRate)
            return HitOut;
        bool hitsOut =
            rate <= GetShameRunRate(matchFormatId, totalOvers, matchDifficulty)
            || rate >= GetRiskRunRateForTotalOvers(matchFormatId, totalOvers, matchDifficulty)
            || AffordableRisk >= NothingToLose;
        return hitsOut ? HitOut
            : runs < 0 ? Utility.Random(0, 2)
            : runs;
    }

    /// <summary>How hard he goes at a ball, from 0 to 1: as hard as the runs need, all out for a boundary, and no harder than his side can afford.</summary>
    internal float Effort(int runs, float hardness) =>
        MathF.Min(MathF.Min((float)runs / Four, skill.Boldest), Contest.EffortAt(hardness, AffordableRisk));

    int AgainstAttack()
    {
        int chance = Utility.Random(0, 100);
        return matchDifficulty switch
        {
            GameData.DIFF_EASY => chance < 50 ? 2 : 1,
            GameData.DIFF_MEDIUM => chance switch
            {
                < 15 => 1,
                <= 25 => 4,
                <= 75 => 2,
                _ => 4,
            },
            _ => chance switch
            {
                < 16 => 2,
                <= 25 => 0,
                <= 75 => 4,
                _ => 0,
            },
        };
    }
}

using Zorvanta.Game.BallPlay;
using Zorvanta.Game.BallPlay.Batting;
using Zorvanta.Game.BallPlay.Deliveries;
using Zorvanta.Game.Foundation;
using Zorvanta.Game.Match.Rules.AutoPlay;
using Zorvanta.Game.Match.Scorecard;
using Zorvanta.Platform.Scenes;
using PredictionResult = Zorvanta.Game.Match.Rules.AutoPlay.AutoScore.PredictionResult;

namespace Zorvanta.Game.Match.Rules.ComputerBatting;

/// <summary>Plans the computer's innings: the runs of every batsman, and what he aims for in the present state of the match.</summary>
sealed class AIBattingController : Component, IAIBattingController
{
    // If a batsman is out no more than this short of his aim, the others keep their plans.
    const int CONTIGENCY_RUNS = 2;

    const int BiggestHit = 6;

    PredictionResult? predictionResult;
    bool isAIBatting;
    bool applyPredictionResults;
    MatchSetup setup = new();

    internal bool IsDuel => Match.IsMultiplayerMode();

    internal float ExpectedRate => Scorer.GetScore().PotentialRunRate;

    /// <summary>The runs still needed while the last ball of a chase is in play; 0 at any other time.</summary>
    internal int NeededOffLastBall => Scorer.TargetRuns > 0 && Scorer.BallsRemaining == 0 ? Scorer.RunsNeeded : 0;

    /// <summary>Whether the computer bats for the whole side, or for the partners of the player's career batsman.</summary>
    bool BatsByPlan => isAIBatting || Match.GetCareerBatsmanId() > 0;

    /// <summary>For developers.</summary>
    public string PlanInWords { get; private set; } = "";

    /// <summary>For developers.</summary>
    public string AimInWords { get; set; } = "";

    /// <summary>
    /// The fewest runs to aim for. In the last over of a chase nobody blocks, and if singles aren't enough, every ball is slogged.
    /// </summary>
    int LeastRuns =>
        Scorer.TargetRuns == 0 || Scorer.BallsRemaining > Score.BALLS_PER_OVER ? 0
        : Scorer.RunsNeeded > Scorer.BallsRemaining ? BiggestHit
        : 1;

    ScoreController Scorer => field ??= Require<ScoreController>();
    MatchManager Match => field ??= Require<MatchManager>();
    BattingController Batting => field ??= Require<BattingController>();
    BowlingController Bowlers => field ??= Require<BowlingController>();

    public void ChooseTeam(Team playerTeam) => isAIBatting = playerTeam != Team.Batting;

    public void StartInnings()
    {
        UpdatePredictionResults();
        setup = Match.Engine.Setup;
    }

    public void UpdatePredictionResults()
    {
        if (Scorer.Wickets >= Score.MAX_WICKETS || Require<AutoScore>().GenerateBatsmenScoreList() is not { } plan)
            return;
        predictionResult = plan;
        int aim = Scorer.TargetRuns > 0 ? Scorer.TargetRuns : plan.targetScore;
        PlanInWords = $"AI> TARGET:{aim} BALLS:{plan.totalBalls} WICKETS:{plan.totalWickets}";
    }

    public void BatsmenSelected() => SetScoresToBatsmen();

    public void NewBatsmanSelected(Batsman newBatsman)
    {
        if (applyPredictionResults)
            SetScoresToBatsmen();
        else
            HandOut(PlanOf(newBatsman.Id), newBatsman);
        applyPredictionResults = false;
    }

    public void BatsmanOut(int batsmanId)
    {
        if (
            Scorer.Wickets >= Score.MAX_WICKETS
            || !(PlanOf(batsmanId)?.totalRuns - Scorer.GetBatsmanScore(batsmanId).runs > CONTIGENCY_RUNS)
        )
            return;
        UpdatePredictionResults();
        applyPredictionResults = true;
    }

    /// <summary>Against pace a helmet, against spin the captain's hat or a cap.</summary>
    public void Ready()
    {
        if (!isAIBatting)
            return;
        var striker = Batting.GetNextStriker();
        if (!Bowling.IsSpin(Bowlers.GetBowlingType()))
            striker.WearHelmet();
        else if (striker.GetProfile().isCaptain)
            striker.WearHat();
        else
            striker.WearCap();
    }

    /// <summary>The player has left his own batsmen to the computer: it plans the rest of their innings.</summary>
    internal void TakeOver()
    {
        if (isAIBatting)
            return;
        UpdatePredictionResults();
        SetScoresToBatsmen();
    }

    /// <summary>
    /// Whether a batsman who has made his planned runs should get out: only while fewer wickets have fallen than planned, and not if one
    /// hit wins the match.
    /// </summary>
    internal bool QuotaComplete() =>
        Scorer.Wickets < predictionResult?.totalWickets && (Scorer.TargetRuns == 0 || Scorer.RunsNeeded > BiggestHit);

    /// <summary>How many runs a batsman goes for, given his plan, the state of the match and an attack ball.</summary>
    internal int GetInfluencedRuns(int runs)
    {
        if (runs < 0 && LeastRuns == 0)
            return Utility.Random(0, 2); // Whoever is ahead of his plan blocks the ball or takes a single.
        if (Bowlers.IsAttackBall)
            return AgainstAttack(Utility.Random(0, 100));

        // Without a target there is no required rate.
        float required = Scorer.TargetRunRate;
        bool isShame = Scorer.TargetRuns > 0 && required <= RunRateLimits.GetShameRunRate(setup.Format, setup.TotalOvers, setup.Difficulty);
        bool isRisk = required >= RunRateLimits.GetRiskRunRateForTotalOvers(setup.Format, setup.TotalOvers, setup.Difficulty);

        return isShame || isRisk ? BiggestHit : Math.Max(runs, LeastRuns);
    }

    int AgainstAttack(int of100) =>
        (setup.Difficulty, of100) switch
        {
            (GameData.DIFF_EASY, < 50) => 2,
            (GameData.DIFF_EASY, _) => 1,
            (GameData.DIFF_MEDIUM, < 15) => 1,
            (GameData.DIFF_MEDIUM, > 25 and <= 75) => 2,
            (GameData.DIFF_MEDIUM, _) => 4,
            (_, < 16) => 2,
            (_, > 25 and <= 75) => 4,
            _ => 0,
        };

    void SetScoresToBatsmen()
    {
        var both = Batting.Lineup.Both;
        if (Scorer.Wickets >= Score.MAX_WICKETS || !(BatsByPlan || both.Any(static batsman => batsman.IsAutoPlay)))
            return;
        foreach (var batsman in both)
            HandOut(PlanOf(batsman.Id) ?? PlanOf(Match.GetNextAIBatsmanId()), batsman);
    }

    static void HandOut(PredictionResult.Runs? runs, Batsman batsman)
    {
        if (runs != null)
            batsman.Object.Require<AIBatsman>().SetPredictedRuns(runs);
    }

    PredictionResult.Runs? PlanOf(int id) => predictionResult?.runs.GetValueOrDefault(id);
}

using Zorvanta.Game.Foundation;
using Zorvanta.Game.Match;
using Zorvanta.Game.Match.Scorecard;
using Zorvanta.Game.Match.Simulator;
using Zorvanta.Platform.Scenes;
using PredictionResult = Zorvanta.Game.Match.Simulator.AutoScore.PredictionResult;

namespace Zorvanta.Game.BallPlay;

/// <summary>
/// Plans the computer's innings: gives every batsman his share of the runs, plans anew when a wicket falls too early, and asks for
/// more or less risk as the match stands.
/// </summary>
public sealed class AIBattingController : Component, IAIBattingController
{
    // A batsman who is out so few runs before his aim changes no plan.
    const int CONTIGENCY_RUNS = 2;

    const int MostWickets = 10;

    // What a chase that asks for half of what the side can make adds to its form.
    const float Ease = 100;

    // The most that a steep chase takes from it.
    const float Heaviest = 10;

    PredictionResult? prediction;
    AIBatsman[] atCrease = [];
    bool isAIBatting, applyPredictionResults;
    float form, pace; // how good a day it is, and how many runs an over that may bring
    int matchFormatId = GameData.QUICK_MATCH, totalOvers = 2;
    ScoreController? score;
    MatchManager? match;
    BattingController batting = null!;
    BowlingController? bowling;

    protected override void OnCreate()
    {
        batting = Object.Get<BattingController>()!;
        bowling = Host.Scenes.Find<BowlingController>();
        score = Host.Scenes.Find<ScoreController>();
        match = Host.Scenes.Find<MatchManager>();
    }

    public void ChooseTeam(MatchManager.Team playerTeam) => isAIBatting = playerTeam != MatchManager.Team.Batting;

    public void StartInnings()
    {
        UpdatePredictionResults();
        var skill = new ComputerSkill(Host, Host.Preferences.Get(GameData.PREFS_MATCH_DIFFICULTY, GameData.DIFF_MEDIUM));
        form = Utility.Random(skill.Form.Worst, skill.Form.Best);
        pace = match == null ? 0 : Host.Scenes.Find<AutoScore>()?.GetDefaultRunRate(match.CurrentMatchOvers, match.GetMatchDifficulty()) ?? 0;
        matchFormatId = Host.Preferences.Get(GameData.PREFS_MATCH_FORMAT, GameData.QUICK_MATCH);
        totalOvers = Host.Preferences.Get(GameData.PREFS_MATCH_OVERS, 2);
    }

    public void UpdatePredictionResults()
    {
        if (score is { Wickets: < MostWickets }) prediction = score.GenerateBatsmenScoreList() ?? prediction;
    }

    public void BatsmenSelected(IAIBatsman batsman1, IAIBatsman batsman2)
    {
        atCrease = [.. new[] { batsman1, batsman2 }.OfType<AIBatsman>()];
        SetScoresToBatsmen();
    }

    public void NewBatsmanSelected(IAIBatsman newBatsman, IAIBatsman oldBatsman)
    {
        atCrease = [.. new[] { newBatsman, oldBatsman }.OfType<AIBatsman>()];
        if (applyPredictionResults) SetScoresToBatsmen();
        else if (newBatsman is AIBatsman man && PlanOf(man.Id) is { } plan) man.SetPredictedRuns(plan);
        applyPredictionResults = false;
    }

    public void BatsmanOut(int batsmanId)
    {
        if (score is not { Wickets: < MostWickets } || PlanOf(batsmanId) is not { } plan) return;
        if (plan.totalRuns - score.GetBatsmanScore(batsmanId).runs <= CONTIGENCY_RUNS) return;
        UpdatePredictionResults();
        applyPredictionResults = true;
    }

    /// <summary>Against pace a helmet, against spin the captain's hat or a cap.</summary>
    public void Ready()
    {
        if (!isAIBatting) return;
        var striker = batting.GetBatsman(StumpController.StumpLocation.Upper);
        if (bowling == null || !Bowling.IsSpin(bowling.GetBowlingType())) striker.WearHelmet();
        else if (striker.GetProfile().isCaptain) striker.WearHat();
        else striker.WearCap();
    }

    /// <summary>A batsman has made what was planned for him: whether he must get out now, or bats on.</summary>
    internal bool MustGo => prediction != null && score != null && score.Wickets < prediction.totalWickets;

    /// <summary>
    /// How good a day it is: of a hundred singles in the plan so many become fours, or, below 0, so many of its better shots singles.
    /// A chase that asks for less than the side can make is batted with ease, one that asks for more with heavy hands.
    /// </summary>
    internal float Form => score is { TargetRunRate: > 0 } ? form + Math.Clamp((0.88f * pace / score.TargetRunRate - 1) * Ease, -Heaviest, Ease) : form;

    /// <summary>A chase asks for more than a side makes without hitting out.</summary>
    internal bool IsBehind => score != null && score.TargetRunRate >= RunRates.Risk(matchFormatId, totalOvers, Level);

    int Level => match == null ? GameData.DIFF_MEDIUM : (int)match.GetMatchDifficulty() + 1;

    internal bool IsDuel => match?.IsMultiplayerMode() == true;

    void SetScoresToBatsmen()
    {
        if (score is not { Wickets: < MostWickets } || match == null) return;
        if (matchFormatId != GameData.MY_CAREER_MATCH && !match.IsAITeamBatting() && !atCrease.Any(static man => man.IsAutoPlay)) return;
        foreach (var man in atCrease)
            if ((PlanOf(man.Id) ?? PlanOf(match.GetNextAIBatsmanId())) is { } plan) man.SetPredictedRuns(plan);
    }

    PredictionResult.Runs? PlanOf(int id) => prediction?.runs.GetValueOrDefault(id);

    /// <summary>What he really goes for, as the match stands and as the bowler attacks.</summary>
    internal int GetInfluencedRuns(int runs)
    {
        int level = Level;
        float rate = score?.TargetRunRate ?? -1;
        float shame = RunRates.Shame(matchFormatId, totalOvers, level), risk = RunRates.Risk(matchFormatId, totalOvers, level);
        if (runs < 0) return Utility.Random(0, 10) < 5 ? 1 : 0;
        if (bowling?.IsAttackBall == true) return AgainstAttack(level);
        if (rate < 0) return runs; // the first innings has no rate to fall behind
        bool mustHit = rate <= shame || rate >= risk;
        return level switch
        {
            1 => mustHit && runs < 5 ? 6 : runs,
            2 => rate <= shame && runs < 5 || rate >= risk && runs <= 6 ? 6 : runs,
            3 => mustHit ? 6 : runs,
            _ => runs,
        };
    }

    static int AgainstAttack(int level)
    {
        int chance = Utility.Random(0, 100);
        return level switch
        {
            1 => chance < 50 ? 2 : 1,
            2 => chance switch { < 15 => 1, <= 25 => 4, <= 75 => 2, _ => 4 },
            _ => chance switch { < 16 => 2, <= 25 => 0, <= 75 => 4, _ => 0 },
        };
    }
}

using Zorvanta.Game.BallPlay;
using Zorvanta.Game.BallPlay.Batting;
using Zorvanta.Game.BallPlay.Deliveries;
using Zorvanta.Game.BallPlay.Stumps;
using Zorvanta.Game.Fielding;
using Zorvanta.Game.Foundation;
using Zorvanta.Game.Match.AutoPlay;
using Zorvanta.Game.Match.Scorecard;
using Zorvanta.Platform.Scenes;
using PredictionResult = Zorvanta.Game.Match.AutoPlay.AutoScore.PredictionResult;

namespace Zorvanta.Game.Match.ComputerBatting;

/// <summary>
/// Plans the computer's innings: gives every batsman his share of the runs, plans anew when a wicket falls too early, and asks for
/// more or less risk as the match stands.
/// </summary>
public sealed partial class AIBattingController : Component, IAIBattingController
{
    // A batsman who is out so few runs before his aim changes no plan.
    const int CONTIGENCY_RUNS = 2;

    PredictionResult? prediction;
    AIBatsman[] atCrease = [];
    bool isAIBatting,
        applyPredictionResults;
    int matchFormatId = GameData.QUICK_MATCH,
        totalOvers = 2,
        matchDifficulty;
    ComputerSkill skill = null!;
    ScoreController score = null!;
    MatchManager match = null!;
    BattingController batting = null!;
    BowlingController bowling = null!;
    FielderController fielding = null!;

    /// <summary>Both sides bat on the same pitch.</summary>
    internal Contest Contest => field ??= new(Host, matchDifficulty);

    internal bool IsDuel => match.IsMultiplayerMode();

    internal bool CanBeCaughtBehind => !match.IsBeachMode();

    protected override void OnCreate()
    {
        batting = Object.Get<BattingController>()!;
        bowling = Host.Scenes.Find<BowlingController>()!;
        fielding = Host.Scenes.Find<FielderController>()!;
        score = Host.Scenes.Find<ScoreController>()!;
        match = Host.Scenes.Find<MatchManager>()!;
    }

    public void ChooseTeam(Team playerTeam) => isAIBatting = playerTeam != Team.Batting;

    public void StartInnings()
    {
        UpdatePredictionResults();
        matchDifficulty = (int)match.GetMatchDifficulty() + 1;
        skill = new ComputerSkill(Host, matchDifficulty);
        usualRunRate = Host.Scenes.Find<AutoScore>()!.GetUsualRunRate(match.CurrentMatchOvers, match.GetMatchDifficulty());
        matchFormatId = Host.Preferences.Get(GameData.PREFS_MATCH_FORMAT, GameData.QUICK_MATCH);
        totalOvers = Host.Preferences.Get(GameData.PREFS_MATCH_OVERS, 2);
    }

    public void UpdatePredictionResults()
    {
        if (score.Wickets < Score.MAX_WICKETS)
            prediction = score.GenerateBatsmenScoreList() ?? prediction;
    }

    public void BatsmenSelected(Batsman batsman1, Batsman batsman2)
    {
        atCrease = [.. new[] { batsman1.AI, batsman2.AI }.OfType<AIBatsman>()];
        SetScoresToBatsmen();
    }

    public void NewBatsmanSelected(Batsman newBatsman, Batsman oldBatsman)
    {
        atCrease = [.. new[] { newBatsman.AI, oldBatsman.AI }.OfType<AIBatsman>()];
        if (applyPredictionResults)
            SetScoresToBatsmen();
        else if (newBatsman.AI is AIBatsman man && PlanOf(man.Id) is { } plan)
            man.SetPredictedRuns(plan);
        applyPredictionResults = false;
    }

    public void BatsmanOut(int batsmanId)
    {
        if (score.Wickets >= Score.MAX_WICKETS || PlanOf(batsmanId) is not { } plan)
            return;
        if (plan.totalRuns - score.GetBatsmanScore(batsmanId).runs <= CONTIGENCY_RUNS)
            return;
        UpdatePredictionResults();
        applyPredictionResults = true;
    }

    /// <summary>Against pace a helmet, against spin the captain's hat or a cap.</summary>
    public void Ready()
    {
        if (!isAIBatting)
            return;
        var striker = batting.GetBatsman(StumpLocation.Upper);
        if (!Bowling.IsSpin(bowling.GetBowlingType()))
            striker.WearHelmet();
        else if (striker.GetProfile().isCaptain)
            striker.WearHat();
        else
            striker.WearCap();
    }

    /// <summary>A batsman has made what was planned for him: whether his wicket is due, or all have fallen that should.</summary>
    internal bool QuotaComplete() => prediction != null && score.Wickets < prediction.totalWickets;

    void SetScoresToBatsmen()
    {
        if (score.Wickets >= Score.MAX_WICKETS)
            return;
        if (matchFormatId != GameData.MY_CAREER_MATCH && !match.IsAITeamBatting() && !atCrease.Any(static man => man.IsAutoPlay))
            return;
        foreach (var man in atCrease)
            if ((PlanOf(man.Id) ?? PlanOf(match.GetNextAIBatsmanId())) is { } plan)
                man.SetPredictedRuns(plan);
    }

    PredictionResult.Runs? PlanOf(int id) => prediction?.runs.GetValueOrDefault(id);
}

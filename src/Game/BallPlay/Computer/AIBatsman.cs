using System.Numerics;
using Zorvanta.Game.Fielding;
using Zorvanta.Game.Foundation;
using Zorvanta.Game.Match.Scorecard;
using Zorvanta.Platform.Scenes;
using Zorvanta.Platform.Timing;
using BallLength = Zorvanta.Game.BallPlay.BallLengthIndicator.BallLength;
using PlayType = Zorvanta.Game.BallPlay.BattingController.PlayType;
using Result = Zorvanta.Game.BallPlay.StrikeController.Result;
using Runs = Zorvanta.Game.Match.Simulator.AutoScore.PredictionResult.Runs;

namespace Zorvanta.Game.BallPlay;

/// <summary>
/// The computer inside a batsman. It knows how many runs it should have by now, reads the delivery, looks for a gap that gives what it
/// needs, and times the shot.
/// </summary>
public sealed partial class AIBatsman : Component, IAIBatsman
{
    // It reads the ball for so long before it decides.
    const float ReadingTime = 1;

    static readonly Vector3 midStump = new(0, 5.5f, Creases.Bowling);

    Batsman batsman = null!;
    BattingController batting = null!;
    AIBattingController plan = null!;
    FielderController? fielding;
    StumpController? stumps;
    BowlingController? bowling;
    ScoreController? score;
    ComputerSkill skill = null!;
    DelayedCall? decision;

    // His part of the plan, and what he had when he got it.
    Runs? predictedRuns;
    int expectedScore, previousTakenScore, previousConsumedBalls;

    public bool IsAutoPlay { get; set; }
    public Result StrikeResult { get; private set; } = Result.Twos_Level_2;

    /// <summary>He has made what was planned, and throws his wicket away.</summary>
    public bool QuotaExpired { get; private set; }

    public int Id => batsman.Id;

    int RunsMade => score?.GetBatsmanScore(Id).runs ?? 0;
    int BallsFaced => score?.GetBatsmanScore(Id).balls ?? 0;
    int RunsRemaining => (predictedRuns?.totalRuns ?? 0) + previousTakenScore - RunsMade;
    int BallsRemaining => (predictedRuns?.totalBalls ?? 0) + previousConsumedBalls - BallsFaced;

    protected override void OnCreate()
    {
        batsman = Object.Get<Batsman>()!;
        batting = Host.Scenes.Find<BattingController>()!;
        plan = Host.Scenes.Find<AIBattingController>()!;
        fielding = Host.Scenes.Find<FielderController>();
        stumps = Host.Scenes.Find<StumpController>();
        bowling = Host.Scenes.Find<BowlingController>();
        score = Host.Scenes.Find<ScoreController>();
        skill = new ComputerSkill(Host, Host.Preferences.Get(GameData.PREFS_MATCH_DIFFICULTY, GameData.DIFF_MEDIUM));
    }

    public void SetPredictedRuns(Runs runs)
    {
        predictedRuns = runs;
        expectedScore = previousTakenScore = RunsMade;
        previousConsumedBalls = BallsFaced;
    }

    public void Reset()
    {
        QuotaExpired = false;
        decision?.Cancel();
        StopRoutines();
    }

    public void BowlerDecidedBallPitchAndDirection(Ball delivery, Vector3 pitch, Vector3 target, BallLength ballLength, bool freeHit)
    {
        if (!IsAutoPlay || !batsman.IsStriker || stumps?.IsRightBall(pitch, target) == false) return;
        decision = After(ReadingTime, () => Decide(pitch, target, ballLength, freeHit));
    }

    void Decide(Vector3 pitch, Vector3 target, BallLength length, bool freeHit)
    {
        bool canEdge = stumps?.IsNickBall(target, batsman.IsLeftHand) == true;
        if (RunsRemaining <= 0 || BallsRemaining <= 0)
        {
            QuotaExpired = plan.MustGo;
            if (!QuotaExpired) Play(Dare(length, pitch, target, Wish(1, 0)), pitch, target);
            else if (canEdge && Utility.Random(0, 100) < 60) Play(Edge(length), pitch, target, steps: false);
            else Play(GetOut(length, target), pitch, target);
            return;
        }
        int planned = freeHit ? 6 : predictedRuns!.NextRun(), arrears = freeHit ? 0 : expectedScore - RunsMade;
        if (!freeHit) expectedScore += planned;
        bool isAttacked = bowling?.bowlingDiffType is BowlingController.BowlingDifficultyType.WicketBall_Bowled
            or BowlingController.BowlingDifficultyType.WicketBall_OF_OffsideCatch or BowlingController.BowlingDifficultyType.WicketBall_OF_StraightCatch;
        if (canEdge && isAttacked && !plan.IsDuel) Play(Edge(length), pitch, target, steps: false);
        else Play(freeHit ? FindShot(length, pitch, 6) : Dare(length, pitch, target, Wish(planned, arrears)), pitch, target);
    }

    /// <summary>The runs that he has in mind: what the plan says, as his nerves and the lost runs bend it.</summary>
    int Wish(int planned, int arrears)
    {
        if (planned == 6 && !IsChance(skill.SixesOf100)) planned = 4;
        if (planned > 1 && IsChance(-plan.Form)) planned = 1;
        else if (planned == 1 && IsChance(plan.Form)) planned = 4;
        if (planned == 0 && IsChance(skill.SinglesOf100)) planned = 1;
        // On a bad day nothing that is lost comes back.
        return planned >= 4 || !IsChance(100 + 2 * plan.Form) ? planned : planned + Math.Clamp(arrears, 0, skill.Haste);
    }

    /// <summary>The more he wants, the more can go wrong; most of all when the match forces him to hit out.</summary>
    Choice? Dare(BallLength length, Vector3 pitch, Vector3 target, int wish)
    {
        int wanted = plan.GetInfluencedRuns(wish);
        if (IsChance(skill.Mishits(wanted))) return GetOut(length, target);
        bool isForced = wanted > 4 && (wish <= 4 || plan.IsBehind);
        return FindShot(length, pitch, isForced && !IsChance(skill.SlogsOf100) ? Utility.Random(0, 3) : wanted);
    }

    static bool IsChance(float of100) => Utility.Random(0f, 100f) < of100;

    void Play(Choice? choice, Vector3 pitch, Vector3 target, bool steps = true)
    {
        if (choice == null)
        {
            Host.Log.Warn("The computer's batsman finds no shot for a ball.");
            return;
        }
        var properties = batsman.GetPlayProperties().Where(property => choice.Kinds.Contains(property.playType)).ToList();
        if (properties.Count == 0) return;
        StrikeResult = choice.Result;
        Run(PlayShot(properties[Utility.Random(0, properties.Count)], choice.Angle, pitch, target, steps));
    }

    /// <summary>What he wants to do with the ball.</summary>
    sealed record Choice(float Angle, IReadOnlyList<PlayType> Kinds, Result Result);
}

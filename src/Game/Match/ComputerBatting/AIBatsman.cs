using System.Numerics;
using Zorvanta.Game.BallPlay.Batting;
using Zorvanta.Game.BallPlay.Deliveries;
using Zorvanta.Game.BallPlay.Stumps;
using Zorvanta.Game.Fielding;
using Zorvanta.Game.Foundation;
using Zorvanta.Game.Match.Scorecard;
using Zorvanta.Platform.Scenes;
using Zorvanta.Platform.Timing;
using Outcome = Zorvanta.Game.Match.ComputerBatting.Contest.Outcome;
using Result = Zorvanta.Game.BallPlay.Shots.StrikeController.Result;
using Runs = Zorvanta.Game.Match.AutoPlay.AutoScore.PredictionResult.Runs;

namespace Zorvanta.Game.Match.ComputerBatting;

/// <summary>
/// The computer inside a batsman. For every ball his plan and the match say how many runs he wants, and how much he may risk for them;
/// the <see cref="Contest"/> with the ball says what he makes of it; and the field says where that can go.
/// </summary>
public sealed partial class AIBatsman : Component, IAIBatsman
{
    // He reads the ball for so long before he decides.
    const float ReadingTime = 1;

    const int MostRuns = 6;

    Batsman batsman = null!;
    BattingController batting = null!;
    AIBattingController plan = null!;
    FielderController? fielding;
    StumpController stumps = null!;
    BowlingController bowling = null!;
    ScoreController score = null!;
    ComputerSkill skill = null!;
    DelayedCall? decision;
    Delivery delivery;

    // His skill when he came in. It swings with his confidence afterwards, but a six makes no tail-ender of an opener.
    (int Id, float Skill) talent;

    // His part of the plan, and what he had when he got it.
    Runs predictedRuns = new();
    int expectedScore,
        previousTakenScore,
        previousConsumedBalls;

    public bool IsAutoPlay { get; set; }
    public Result StrikeResult { get; private set; } = Result.Twos_Level_2;

    /// <summary>He has made what was planned, and his wicket is due.</summary>
    public bool QuotaExpired { get; private set; }

    public int Id => batsman.Id;

    int RunsMade => score.GetBatsmanScore(Id).runs;
    int BallsFaced => score.GetBatsmanScore(Id).balls;
    int RunsRemaining => predictedRuns.totalRuns + previousTakenScore - RunsMade;
    int BallsRemaining => predictedRuns.totalBalls + previousConsumedBalls - BallsFaced;

    /// <summary>The player has spent an attack ball on a plan that looks for the edge.</summary>
    bool IsEdgeAttack => bowling.IsAttackBall && bowling.bowlingDiffType != BowlingDifficultyType.WicketBall_OF_LegsideCatch;

    protected override void OnCreate()
    {
        batsman = Object.Get<Batsman>()!;
        batting = Host.Scenes.Find<BattingController>()!;
        plan = Host.Scenes.Find<AIBattingController>()!;
        fielding = Host.Scenes.Find<FielderController>();
        stumps = Host.Scenes.Find<StumpController>()!;
        bowling = Host.Scenes.Find<BowlingController>()!;
        score = Host.Scenes.Find<ScoreController>()!;
        int difficulty = Host.Preferences.Get(GameData.PREFS_MATCH_DIFFICULTY, GameData.DIFF_MEDIUM);
        skill = new ComputerSkill(Host, Math.Clamp(difficulty, GameData.DIFF_EASY, GameData.DIFF_HARD));
        ConfigureAIBatsman();
    }

    public void SetPredictedRuns(Runs runs)
    {
        predictedRuns = runs;
        ConfigureAIBatsman();
        expectedScore = previousTakenScore = RunsMade;
        previousConsumedBalls = BallsFaced;
    }

    public void Reset()
    {
        QuotaExpired = false;
        decision?.Cancel();
        StopRoutines();
    }

    public void BowlerDecidedBallPitchAndDirection(Vector3 pitch, Vector3 target, BallLength ballLength, bool freeHit)
    {
        if (!IsAutoPlay || !batsman.IsStriker || !stumps.IsRightBall(pitch, target))
            return;
        var read = new Delivery(
            pitch,
            target,
            ballLength,
            Bowling.IsSpin(bowling.GetBowlingType()),
            bowling.Planner.SpeedRatio,
            batsman.IsLeftHand
        );
        decision = After(ReadingTime, () => Play(Decide(read, freeHit)));
    }

    /// <summary>His shot for this ball; none when he lets it go.</summary>
    internal Choice? Decide(Delivery read, bool freeHit)
    {
        delivery = read;
        int wanted = plan.GetInfluencedRuns(freeHit ? MostRuns : NextTarget());
        if (IsEdgeAttack && IsNickBall && !plan.IsDuel)
            return DefendNick();

        if (talent.Id != Id)
            talent = (Id, batsman.GetProfile().battingSkill);
        float hardness = plan.Contest.Face(delivery, bowling.GetBowler().GetProfile().bowlingSkill, talent.Skill, BallsFaced);
        float effort = freeHit ? 1 : plan.Effort(wanted, hardness);
        return plan.Contest.Draw(hardness, effort, isCareless: QuotaExpired) switch
        {
            Outcome.Out => GetOut(),
            Outcome.Beaten when delivery.IsOutsideOff => PlayAndMiss(effort),
            Outcome.Beaten or Outcome.Dot => KeepOut(effort),
            // An attack ball never gives him more than he dares to want from it.
            var runs => GetGapAnglePlayTypes(bowling.IsAttackBall ? Math.Min((int)runs, wanted) : (int)runs) ?? KeepOut(effort),
        };
    }

    /// <summary>The plan's runs for this ball, and those that he has fallen behind. Past the end of his plan he wants all that he can get.</summary>
    int NextTarget()
    {
        if (RunsRemaining <= 0 || BallsRemaining <= 0)
        {
            QuotaExpired = plan.QuotaComplete();
            return MostRuns;
        }
        int planned = predictedRuns.NextRun(),
            arrears = expectedScore - RunsMade;
        expectedScore += planned;
        return planned + arrears;
    }

    void Play(Choice? choice)
    {
        if (choice == null)
            return;
        var properties = batsman.Strokes.GetPlayProperties().Where(property => choice.Kinds.Contains(property.playType)).ToList();
        if (properties.Count == 0)
        {
            Host.Log.Warn("Error: Unable to find suitable playtypes");
            return;
        }
        StrikeResult = choice.Result;
        // An edge comes of feet that stay where they are.
        bool steps = choice.Result is not (Result.Nick or Result.Close);
        Run(PlayShot(Utility.AnyOf(properties), choice.Angle, delivery.Pitch, delivery.Target, steps));
    }

    static bool IsChance(float share) => Utility.Random(0f, 1f) < share;
}

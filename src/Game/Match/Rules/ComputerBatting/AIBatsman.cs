using System.Numerics;
using Zorvanta.Game.BallPlay;
using Zorvanta.Game.BallPlay.Batting;
using Zorvanta.Game.BallPlay.Deliveries;
using Zorvanta.Game.BallPlay.Partners;
using Zorvanta.Game.BallPlay.Shots;
using Zorvanta.Game.BallPlay.Stumps;
using Zorvanta.Game.Fielding;
using Zorvanta.Game.Foundation;
using Zorvanta.Platform;
using Zorvanta.Platform.Scenes;
using Zorvanta.Platform.Timing;
using GapSide = Zorvanta.Game.Fielding.Fields.FieldingGapAngle.GapSide;
using Result = Zorvanta.Game.BallPlay.Shots.StrikeController.Result;
using Runs = Zorvanta.Game.Match.Rules.AutoPlay.AutoScore.PredictionResult.Runs;
using Touch = Zorvanta.Game.BallPlay.BattingInput.SwipeController.Touch;

namespace Zorvanta.Game.Match.Rules.ComputerBatting;

/// <summary>
/// Decides how a computer's batsman plays each ball. He follows a plan of runs as far as match and field allow, and gets himself out when
/// it is used up and a wicket is due.
/// </summary>
sealed class AIBatsman : Component, IAIBatsman
{
    const float ReadingSeconds = 1;
    const int FreeHitRuns = 6;

    // How often a batsman who is to get out edges a ball outside his off stump.
    const int EdgePercent = 60;

    // No ball is so far off his line, so with this he never takes a step.
    const float NeverStepsDegrees = 180;

    static readonly Vector3 MidStumpPosition = new(0, 5.5f, Creases.Bowling);

    ComputerSkill skill = null!;
    RunCalls calls = null!;
    NaturalDirections directions = null!;

    float minPlayableAngle;
    ShotFinder.Margins margins;

    // The part of his usual reach that he has in this innings.
    float form = 1;

    // His plan, the runs that he should have by now, and the runs and balls that he had when he got the plan.
    Runs predictedRuns = new();
    int expectedScore;
    int previousTakenScore;
    int previousConsumedBalls;

    // Whether the player has handed him to the computer since he last got a plan.
    bool isTakenOver;

    public bool IsAutoPlay
    {
        get;
        set
        {
            isTakenOver |= value && !field;
            field = value;
        }
    }

    public Result StrikeResult { get; private set; } = Result.Twos_Level_2;

    /// <summary>Whether he has made what was planned, and a wicket is due.</summary>
    public bool QuotaExpired { get; private set; }

    public int Id => Batsman.Id;

    BatsmanScore Card => Score.GetBatsmanScore(Id);
    int RunsRemaining => predictedRuns.totalRuns + previousTakenScore - Card.runs;
    int BallsRemaining => predictedRuns.totalBalls + previousConsumedBalls - Card.balls;

    /// <summary>Whether the player has bowled an attack ball that is meant to find the edge.</summary>
    bool IsEdgeAttack =>
        Bowling.IsAttackBall && Bowling.bowlingDiffType != BowlingDifficultyType.WicketBall_OF_LegsideCatch && !Plan.IsDuel;

    Batsman Batsman => field ??= Object.Require<Batsman>();
    BattingController Batting => field ??= Require<BattingController>();
    AIBattingController Plan => field ??= Require<AIBattingController>();
    FielderController Fielding => field ??= Require<FielderController>();
    StumpController Stumps => field ??= Require<StumpController>();
    BowlingController Bowling => field ??= Require<BowlingController>();
    IMatchConditions Match => field ??= Require<IMatchConditions>();
    IScorecard Score => field ??= Require<IScorecard>();

    /// <summary>How far he reaches for the ball. If he is to get out, his reach is the longest, so that he hits it.</summary>
    public float BatReach(float shotAngle)
    {
        if (QuotaExpired)
            return StrokePlay.FarthestReach;
        var ball = Bowling.GetLastBowling();
        var length = Bowling.Planner.BallLength;
        bool isSlog = Batting.Book.IsLoftDrive(Batsman.Strokes.Selected!.PlayType);
        float reach = skill.Reach(length, isSlog) * MathF.Pow(ball.Speed / ball.TimeAt(0.5f), skill.PaceExponent);
        float part = directions.ReachAt(shotAngle, length, Bowling.Target.X);
        return reach * part * form * skill.SettledAfter(Card.balls) * (Bowling.IsAttackBall ? skill.AttackBallReach : 1);
    }

    public void SetPredictedRuns(Runs runs)
    {
        ConfigureAIBatsman();
        form = skill.FormOf(Id, Plan.ExpectedRate);
        predictedRuns = runs;
        isTakenOver = false;
        expectedScore = Card.runs;
        previousTakenScore = Card.runs;
        previousConsumedBalls = Card.balls;
    }

    public void Reset()
    {
        QuotaExpired = false;
        CancelCalls();
        StopRoutines();
    }

    public void BowlerDecidedBallPitchAndDirection(Vector3 pitch, Vector3 target, BallLength ballLength, bool freeHit)
    {
        if (IsAutoPlay && Stumps.IsRightBall(pitch, target))
            After(ReadingSeconds, () => Play(Decide(pitch, target, ballLength, freeHit), pitch, target));
    }

    public void BallCaughtByFielder()
    {
        if (!IsAutoPlay)
            return;
        StopRoutines();
        if (calls.MustTurnBack())
            Run(calls.TurnBack());
    }

    public void OverThrow()
    {
        if (IsAutoPlay)
            Run(calls.MakeRun());
    }

    public void StopCalling() => StopRoutines();

    /// <summary>His shot for a ball, or null if he leaves it.</summary>
    internal ChosenShot? Decide(Vector3 pitch, Vector3 target, BallLength ballLength, bool freeHit)
    {
        if (isTakenOver)
            Plan.TakeOver();
        isTakenOver = false;
        var choice = ChoiceFor(pitch, ballLength);
        bool isNickBall = Stumps.IsNickBall(target, Batsman.IsLeftHand);
        bool isPlanUsedUp = RunsRemaining <= 0 || BallsRemaining <= 0;
        QuotaExpired = isPlanUsedUp && Plan.QuotaComplete();
        if (QuotaExpired)
        {
            Plan.AimInWords = "OUT";
            return isNickBall && Utility.Random(0, 100) < EdgePercent
                ? Edge(choice)
                : choice.GetOut(Stumps.IsStumpBall(target, MidStumpPosition));
        }
        int runs = isPlanUsedUp ? 1 : NextTarget(freeHit);
        if (!isNickBall || !IsEdgeAttack)
            return choice.GetGapAnglePlayTypes(Plan.GetInfluencedRuns(runs));

        // Nobody edges a ball on the beach, so there he gets out in another way.
        return Match.IsBeachMode() ? choice.GetOut(Stumps.IsStumpBall(target, MidStumpPosition)) : Edge(choice);
    }

    protected override void OnCreate()
    {
        var setup = MatchSetup.Read(Host.Preferences);
        skill = new ComputerSkill(Host, setup.Difficulty, setup.TotalOvers);
        directions = new NaturalDirections(Host);
        calls = new RunCalls(Batsman, Batting, Fielding, Plan, skill);
        ConfigureAIBatsman();
    }

    /// <summary>With every plan, he keeps his shots a new distance away from fielders.</summary>
    void ConfigureAIBatsman()
    {
        minPlayableAngle = skill.MIN_PLAYABLE_ANGLE;
        margins = new(SafeAngle(), SafeAngle(), SafeAngle());

        float SafeAngle() => Utility.Random(skill.SafeAngles.Least, skill.SafeAngles.Most);
    }

    ShotChoice ChoiceFor(Vector3 pitch, BallLength ballLength)
    {
        var firstSide = pitch.X < Batsman.Object.Position.X ? GapSide.Left : GapSide.Right;
        var profile = Fielding.Field.GetCurrentFieldingProfile()!;
        return new(new ShotFinder(Batting.Book, profile, ballLength, Batsman.IsLeftHand, firstSide, margins), skill, Bowling.IsAttackBall);
    }

    /// <summary>The plan's runs for this ball, and those by which he is behind. A free hit is no part of the plan.</summary>
    int NextTarget(bool freeHit)
    {
        var (planned, arrears) = freeHit ? (FreeHitRuns, 0) : (predictedRuns.NextRun(), expectedScore - Card.runs);
        if (!freeHit)
            expectedScore += planned;
        Plan.AimInWords = $"{planned}+({arrears})";
        return planned + arrears;
    }

    /// <summary>The batsman edges the ball because he doesn't step to it. He takes no step until his next plan.</summary>
    ChosenShot? Edge(ShotChoice choice)
    {
        minPlayableAngle = NeverStepsDegrees;
        return choice.DefendNick();
    }

    void Play(ChosenShot? shot, Vector3 pitch, Vector3 target)
    {
        if (shot == null)
        {
            Host.Log.Note("Error: Unable to find gap angles!");
            return;
        }
        var properties = Batsman.Strokes.GetPlayProperties().Where(property => shot.Kinds.Contains(property.playType)).ToList();
        if (properties.Count == 0)
        {
            Host.Log.Warn("Error: Unable to find suitable playtypes");
            return;
        }
        StrikeResult = shot.Result;
        Run(PlayShot(Utility.AnyOf(properties), shot.Angle, pitch, target));
    }

    /// <summary>Steps towards the ball's line as long as that helps, and plays as soon as the timing is perfect.</summary>
    IEnumerator<Wait> PlayShot(PlayProperty shot, float angle, Vector3 pitch, Vector3 target)
    {
        ActionTime Timing() => Batsman.Strokes.GetActionTime(shot.hitTrigger.GrabPoint);
        float OffLine(float aside = 0) => DegreesOffLine(shot.hitTrigger.GrabPoint.Position + Vector3.UnitX * aside, pitch, target);

        if (OffLine() > minPlayableAngle && MathF.Min(OffLine(1), OffLine(-1)) < OffLine())
        {
            Batsman.Footwork.Move(Touch.Begin);
            Batsman.Footwork.Move(OffLine(1) < OffLine() ? Touch.Right : Touch.Left);
            for (float before = OffLine(); OffLine() <= before && Timing() < ActionTime.Perfect; )
            {
                before = OffLine();
                yield return Wait.Frame;
            }
            Batsman.Footwork.Move(Touch.End);
        }
        while (Timing() is not (ActionTime.Perfect or ActionTime.TooLate))
            yield return Wait.Frame;
        if (Timing() == ActionTime.Perfect)
            Batsman.Strokes.PlayShot(shot.playType, angle);
        Run(calls.MakeRun());
    }

    /// <summary>
    /// The angle between the bat and the ball's line, seen from where the ball pitches, or from its target if it pitches behind the bat.
    /// </summary>
    static float DegreesOffLine(Vector3 bat, Vector3 pitch, Vector3 target)
    {
        var (from, to) = pitch.Z < bat.Z ? (pitch, target) : (target, pitch);
        float cosine = Vector3.Dot(Vector3.Normalize(to - from), Vector3.Normalize(bat - from));
        return float.RadiansToDegrees(MathF.Acos(Math.Clamp(cosine, -1, 1)));
    }
}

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
/// The computer inside a batsman. He bats by his plan: for every ball it names runs, to which he adds what he has fallen behind; the
/// state of the match bends that, and the field says where it can go. When his plan is used up and a wicket is due, he gets out.
/// </summary>
sealed class AIBatsman : Component, IAIBatsman
{
    // How long he reads the ball before he decides.
    const float ReadingTime = 1;
    const int FreeHitRuns = 6;
    const int EdgesOf100 = 60;

    // No ball is this many degrees off his line: he never steps.
    const float FlatFooted = 180;

    static readonly Vector3 MidStumpPosition = new(0, 5.5f, Creases.Bowling);

    ComputerSkill skill = null!;
    RunCalls calls = null!;
    NaturalWays ways = null!;

    float minPlayableAngle;
    ShotFinder.Margins margins;

    // The part of his reach that he has today.
    float form = 1;

    // His part of the plan, the runs that he should have by now, and what he had when he got it.
    Runs predictedRuns = new();
    int expectedScore;
    int previousTakenScore;
    int previousConsumedBalls;

    // The player has handed him over since he last got a plan.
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

    /// <summary>He has made what was planned, and his wicket is due.</summary>
    public bool QuotaExpired { get; private set; }

    public int Id => Batsman.Id;

    BatsmanScore Card => Score.GetBatsmanScore(Id);
    int RunsRemaining => predictedRuns.totalRuns + previousTakenScore - Card.runs;
    int BallsRemaining => predictedRuns.totalBalls + previousConsumedBalls - Card.balls;

    /// <summary>The player has spent an attack ball on a plan that looks for the edge.</summary>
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

    /// <summary>
    /// Good balls get past it: full ones, quick ones, those that the field has it hit another way than they like, and attack balls. A slogger
    /// is beaten sooner, a man with his eye in later. Who throws his wicket away hits the ball.
    /// </summary>
    public float BatReach(float shotAngle)
    {
        if (QuotaExpired)
            return StrokePlay.FarthestReach;
        var ball = Bowling.GetLastBowling();
        var length = Bowling.Planner.BallLength;
        bool isSlog = Batting.Book.IsLoftDrive(Batsman.Strokes.Selected!.shot.playType);
        float reach = skill.Reach(length, isSlog) * MathF.Pow(ball.Speed / ball.TimeAt(0.5f), skill.PaceCounts);
        float part = ways.ReachAt(shotAngle, length, Bowling.Target.X);
        return reach * part * form * skill.SettledAfter(Card.balls) * (Bowling.IsAttackBall ? skill.AttackCounts : 1);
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
            After(ReadingTime, () => Play(Decide(pitch, target, ballLength, freeHit), pitch, target));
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

    /// <summary>His shot for a ball; none when he finds none, and lets it go.</summary>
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
            return isNickBall && Utility.Random(0, 100) < EdgesOf100
                ? Edge(choice)
                : choice.GetOut(Stumps.IsStumpBall(target, MidStumpPosition));
        }
        int runs = isPlanUsedUp ? 1 : NextTarget(freeHit);
        if (!isNickBall || !IsEdgeAttack)
            return choice.GetGapAnglePlayTypes(Plan.GetInfluencedRuns(runs));

        // Nobody edges a ball on the beach: there the attack has to get him out in another way.
        return Match.IsBeachMode() ? choice.GetOut(Stumps.IsStumpBall(target, MidStumpPosition)) : Edge(choice);
    }

    protected override void OnCreate()
    {
        var setup = MatchSetup.Read(Host.Preferences);
        skill = new ComputerSkill(Host, setup.Difficulty, setup.TotalOvers);
        ways = new NaturalWays(Host);
        calls = new RunCalls(Batsman, Batting, Fielding, Plan, skill);
        ConfigureAIBatsman();
    }

    /// <summary>With every plan he gets a new eye for the field.</summary>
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

    /// <summary>The plan's runs for this ball, and those that he has fallen behind. A free hit is no part of the plan.</summary>
    int NextTarget(bool freeHit)
    {
        var (planned, arrears) = freeHit ? (FreeHitRuns, 0) : (predictedRuns.NextRun(), expectedScore - Card.runs);
        if (!freeHit)
            expectedScore += planned;
        Plan.AimInWords = $"{planned}+({arrears})";
        return planned + arrears;
    }

    /// <summary>He edges a ball because his feet stay where they are. They do so until his next plan.</summary>
    ChosenShot? Edge(ShotChoice choice)
    {
        minPlayableAngle = FlatFooted;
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

    /// <summary>Steps into the ball's line as long as that brings him nearer to it, and plays as soon as the timing is perfect.</summary>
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
    /// How far the bat lies off the ball's line, as seen from where it pitches; from its target when that is behind the bat.
    /// </summary>
    static float DegreesOffLine(Vector3 bat, Vector3 pitch, Vector3 target)
    {
        var (from, to) = pitch.Z < bat.Z ? (pitch, target) : (target, pitch);
        float cosine = Vector3.Dot(Vector3.Normalize(to - from), Vector3.Normalize(bat - from));
        return float.RadiansToDegrees(MathF.Acos(Math.Clamp(cosine, -1, 1)));
    }
}

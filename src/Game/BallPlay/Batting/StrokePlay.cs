using System.Numerics;
using Zorvanta.Game.BallPlay.Flight;
using Zorvanta.Game.BallPlay.Partners;
using Zorvanta.Game.BallPlay.Shots;
using Zorvanta.Game.Foundation;
using Zorvanta.Platform.Geometry;
using Zorvanta.Platform.Motion;

namespace Zorvanta.Game.BallPlay.Batting;

/// <summary>Plays the striker's shot, so that the bat is there when the ball is, or lets the ball go by.</summary>
public sealed class StrokePlay
{
    /// <summary>How far from the place that a motion is made for the bat can still meet the ball, with steps and arms.</summary>
    public const float FarthestReach = 14;

    const float WELL_LEFT_SQR_RANGE = 1000;

    // The computer plays a ball as soon as its timing is right. One that is this near, squared, without a shot will be left.
    const float ComputerLeavesSqrRange = 6400;

    // How many times faster than its motion a late swing can be.
    const float QuickestSwing = 5;

    // How far the ball passes from the middle of the bat: missed, edged, and missed on the way to the pad.
    const float MissDistance = 1.3f;
    const float EdgeDistance = 0.8f;
    const float RoundPadDistance = 2.6f;

    // After a shot that has failed, he swings on for this long, and then lets the bat sink. Farther down the pitch than this, he finishes
    // his shot.
    const float SwingOnSeconds = 0.2f;
    const float StoppingSeconds = 0.3f;
    const float MostWayDownPitch = 6;

    // For how much longer he holds the finish of a good stroke, and how long he then takes to get ready for a run.
    const float FinishSeconds = 0.6f;
    const float LoweringSeconds = 0.7f;

    // When the ball comes this much too high for his stroke, he plays with the blade up. A bat that hangs would hide his face.
    const float LeastHeightForBladeUp = 6;
    const string BladeUpMotion = "s_upper_cut_1";

    // A ball that will pass the middle stump nearer than this hits the wicket.
    const float MostFromStumps = 3;

    // A ball on this line or farther to the leg side is missed on its way to the pad. A right-hander's leg side has the greater x.
    const float PadLineX = -1;

    readonly Batsman batsman;
    readonly BattingController batting;
    readonly Ball ball;
    readonly IReplayStatus replays;
    readonly List<PlayProperty> playProperties = [];
    readonly Dictionary<string, float> shotTimings;

    // Where the motion has the middle of the bat at the contact, and where it will be when the stroke is fitted to the ball.
    Vector3 contactPoint;
    Vector3 batPoint;
    bool isInReach;
    bool isMistimed;
    bool hasLeft;

    string? strokeMotion;

    public StrokePlay(Batsman batsman, BattingController batting, Ball ball)
    {
        this.batsman = batsman;
        this.batting = batting;
        this.ball = ball;
        replays = batsman.Host.Scenes.Require<IReplayStatus>();
        shotTimings = BatsmanShotAnimationsXML.LoadShotTimings(batsman.Host);
        foreach (var (kind, names) in batting.Book.Motions)
            playProperties.Add(new(kind, names, new HitTrigger(batsman, Body.ContactOf(names[0]).Place)));
        Body.Motion.Happened += MotionHappened;
    }

    public SelectedShot? Selected { get; private set; }

    /// <summary>Whether he has used his one shot at this ball, or has set off for a run instead.</summary>
    internal bool HasPlayed { get; set; }

    /// <summary>Whether the ball has gone past him or has struck him, so that no shot can reach it.</summary>
    internal bool IsTooLate => batsman.IsBallDelivered && (hasLeft || batsman.IsHit || !batting.IsBallComing);

    /// <summary>Whether the player has asked for a shot when it was too late for one.</summary>
    public bool WasAskedTooLate { get; internal set; }

    /// <summary>Whether he has taken his bat out of the ball's way.</summary>
    internal bool IsLeaving { get; private set; }

    /// <summary>Whether his shot has failed: the ball flies on as it was bowled, and has not touched the bat.</summary>
    internal bool IsBeaten =>
        Selected != null && ball.Thrower == PlayerType.Bowler && !batting.IsBallCaughtOut && ball.Position.Z < Creases.Bowling;

    /// <summary>Whether he has swung in time, and still the ball flies on as it was bowled.</summary>
    internal bool HasMissed =>
        Selected is { actionTime: not ActionTime.TooLate } && ball.Thrower == PlayerType.Bowler && !batting.IsBallCaughtOut;

    /// <summary>Whether he has sent the ball on to his own stumps.</summary>
    internal bool IsPlayedOn
    {
        get
        {
            var way = ball.Velocity;
            return way.Z > 0 && MathF.Abs(ball.Position.X + way.X / way.Z * (Creases.Bowling - ball.Position.Z)) < MostFromStumps;
        }
    }

    bool HasNarrowTiming => batting.Rules.HasNarrowTiming && !batsman.IsAutoPlay;

    BatsmanBody Body => batsman.Body;

    public IReadOnlyList<PlayProperty> GetPlayProperties() => playProperties;

    public PlayProperty? GetPlayProperty(PlayType playType) => playProperties.Find(property => property.playType == playType);

    public ActionTime GetActionTime(Place grabPoint, Vector3? ballSeenAt = null) =>
        ShotTiming.Of(ballSeenAt ?? ball.Position, grabPoint, HasNarrowTiming);

    internal float UntilPerfect(Place grabPoint) => ShotTiming.UntilPerfect(ball.Position, grabPoint, HasNarrowTiming);

    public void PlayShot(PlayType playType, float shotAngle, Vector3? ballSeenAt = null)
    {
        if (batsman.IsNonStriker || !batsman.IsBallDelivered || batsman.IsHit || HasPlayed || hasLeft)
            return;
        HasPlayed = true;
        if (GetPlayProperty(playType) is not { } property)
            return;
        var timing = GetActionTime(property.hitTrigger.GrabPoint, ballSeenAt);
        string motion = Utility.AnyOf(property.animations);
        Selected = new(motion, property, shotAngle, timing);
        if (timing != ActionTime.TooLate)
            PrepareSwing(motion, property.hitTrigger.GrabPoint.Position);
    }

    internal void Ready()
    {
        HasPlayed = IsLeaving = hasLeft = WasAskedTooLate = false;
        Selected = null;
    }

    /// <summary>
    /// Without a shot he takes his bat away when the ball is near, but until it is level with him, he may still play one.
    /// </summary>
    internal void WatchBall()
    {
        var feet = batsman.Object.Position;
        float near = batsman.IsAutoPlay ? ComputerLeavesSqrRange : WELL_LEFT_SQR_RANGE;
        if (HasPlayed || batsman.IsHit || Vector3.DistanceSquared(ball.Position with { Y = feet.Y }, feet) >= near)
            return;
        RaiseBat();
        if (ball.Position.Z > feet.Z)
            Leave();
    }

    internal void Leave()
    {
        if (HasPlayed || hasLeft)
            return;
        hasLeft = true;
        RaiseBat();
        batting.BallLeft();
    }

    /// <summary>
    /// How much faster to play a motion that needs this many seconds up to its contact, when there are only so many left.
    /// </summary>
    internal static float SwingSpeed(float needed, float left) => left > 0 ? Math.Clamp(needed / left, 1, QuickestSwing) : 1;

    // A motion that the trainer hasn't measured yet has its time from its own events.
    float SecondsToContact(string motion) => shotTimings.TryGetValue(motion, out float seconds) ? seconds : Body.ContactOf(motion).Time;

    void RaiseBat()
    {
        if (!IsLeaving)
            Body.Play("leave", 0.25f);
        IsLeaving = true;
    }

    BallArrival Approaching(Vector3 point) => BallArrival.Of(ball, point, batsman.Host.Physics.Gravity);

    /// <summary>Begins the swing when the bat needs just the time that is left. If it is late, the swing is faster.</summary>
    void PrepareSwing(string motion, Vector3 point)
    {
        contactPoint = point;
        if (Approaching(contactPoint).Place.Y > contactPoint.Y + LeastHeightForBladeUp)
        {
            motion = BladeUpMotion;
            contactPoint = new HitTrigger(batsman, Body.ContactOf(motion).Place).GrabPoint.Position;
        }
        float wait = Approaching(contactPoint).Seconds - SecondsToContact(motion);
        if (wait > 0)
            Body.SwingAfter(wait, () => Swing(motion));
        else
            Swing(motion);
    }

    void Swing(string motion)
    {
        strokeMotion = motion;
        float needed = SecondsToContact(motion);
        var (left, passing) = Approaching(contactPoint);
        float speed = SwingSpeed(needed, left);

        // if even the fastest swing is late, the bat meets the ball farther back
        passing += ball.Velocity * MathF.Max(0, needed / speed - left);

        var miss = PlannedMiss(passing);
        isMistimed = miss != default;
        passing += miss;
        batPoint = Reachable(passing);
        isInReach = batPoint == passing;

        // bat and pad come forward together, so a ball that the bat will meet doesn't strike the pad first
        bool connects = isInReach && miss.Y == 0;
        if (connects)
            Body.EnableHitDetectors(false);
        Body.Swing(motion, speed, batPoint - contactPoint, connects);
    }

    /// <summary>A shot that is going to miss or edge looks like it.</summary>
    Vector3 PlannedMiss(Vector3 passing)
    {
        float inside = batsman.IsLeftHand ? -1 : 1;
        return batting.Foresee(batsman, Selected!) switch
        {
            StrikeController.Result.Unconnected or StrikeController.Result.Close when passing.X * inside > PadLineX => new(
                -inside * RoundPadDistance,
                MissDistance,
                0
            ),
            StrikeController.Result.Unconnected or StrikeController.Result.Close => new(inside * MissDistance, MissDistance, 0),
            StrikeController.Result.Nick => new(inside * EdgeDistance, 0, 0),
            _ => default,
        };
    }

    Vector3 Reachable(Vector3 point)
    {
        var way = point - contactPoint;
        float reach = batsman.AI is { IsAutoPlay: true } computer ? computer.BatReach(Selected!.shotAngle) : FarthestReach;
        return way.Length() > reach ? contactPoint + Vector3.Normalize(way) * reach : point;
    }

    void MotionHappened(ClipEvent moment)
    {
        if (moment.Name == "contact" && strokeMotion == Body.Motion.Current && Selected != null)
            Contact(Selected);
    }

    void Contact(SelectedShot shot)
    {
        Body.Motion.Speed = 1;
        if (replays.IsReplayPlaying || batsman.IsHit)
            return;
        if (isInReach && !ball.IsHolded && Vector3.DistanceSquared(batPoint, ball.Position) < HitTrigger.GrabRange)
        {
            batting.Strike(batsman, ball, batPoint, shot);
            if (GoesIntoField(batting.LastStrikeResult) && !ShotBook.IsDefence(shot.PlayType))
                batsman.EnjoyStroke();
        }
        if (IsBeaten)
            batsman.Beaten();
        Body.SwingAfter(SwingOnSeconds, StopShort);
    }

    internal void PadStruck()
    {
        if (Selected != null && strokeMotion == Body.Motion.Current)
            Body.Play("beaten", StoppingSeconds);
    }

    /// <summary>Ends his stroke early if it hit nothing, took only the edge, or sent the ball on to his stumps.</summary>
    void StopShort()
    {
        bool isFailed = isMistimed || ball.Thrower == PlayerType.Bowler || IsPlayedOn;
        if (batsman.IsHit || Body.Motion.Current != strokeMotion || Body.Motion.Pose.Root.Z > MostWayDownPitch)
            return;
        if (isFailed)
            Body.Play("beaten", StoppingSeconds);
        else
            Body.SwingAfter(FinishSeconds, LowerBat);
    }

    void LowerBat()
    {
        if (!batsman.IsHit && Body.Motion.Current == strokeMotion && Body.Library[strokeMotion] is { Next: { } next })
            Body.PlayMotion(next, LoweringSeconds);
    }

    static bool GoesIntoField(StrikeController.Result result) =>
        result is >= StrikeController.Result.Single_Level_1 and <= StrikeController.Result.Outfield_catch_1;
}

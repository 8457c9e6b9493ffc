using System.Numerics;
using Zorvanta.Game.BallPlay.Flight;
using Zorvanta.Game.BallPlay.Partners;
using Zorvanta.Game.BallPlay.Shots;
using Zorvanta.Game.Foundation;
using Zorvanta.Platform.Geometry;
using Zorvanta.Platform.Motion;

namespace Zorvanta.Game.BallPlay.Batting;

/// <summary>
/// Plays the striker's shot: swings so that the bat is there when the ball is. Or leaves the ball alone.
/// </summary>
public sealed class StrokePlay
{
    /// <summary>How far from the place of the motion a batsman gets his bat at most, with steps and arms.</summary>
    public const float FarthestReach = 14;

    // The squared distance of a ball that is as good as past him.
    const float WELL_LEFT_SQR_RANGE = 1000;

    // The computer plays a ball as soon as it can be timed well, so one that is so near without a shot it lets go, and shows it in time.
    const float LetGoSqrRange = 6400;

    const float QuickestSwing = 5;

    // How far beside the middle of the bat a ball goes that beats it, one that takes its edge, and one that comes on to the pad.
    const float MissedBy = 1.3f;
    const float EdgedBy = 0.8f;
    const float RoundPadBy = 2.6f;

    // Seconds for which his swing carries him on although he hasn't hit it well, and those in which he lets his bat sink and looks round. One
    // who has gone farther down the pitch than this finishes his shot.
    const float Carried = 0.2f;
    const float Stopping = 0.3f;
    const float DownThePitch = 6;

    // A ball at his head, so much higher than his stroke has it, is met with the blade up: hanging, the bat would be before his face.
    const float AtHead = 6;
    const string BladeUp = "s_upper_cut_1";

    // A ball that comes so near to the middle stump may hit the wicket.
    const float NearStumps = 3;

    // From here to the leg side a ball is on middle stump.
    const float MiddleStump = -1;

    readonly Batsman batsman;
    readonly BattingController batting;
    readonly Ball ball;
    readonly IReplayStatus replays;
    readonly List<PlayProperty> playProperties = [];
    readonly Dictionary<string, float> shotTimings;

    // Where the motion meets the ball, and where the bat will meet it.
    Vector3 contactPoint;
    Vector3 batPoint;
    bool isInReach;
    bool isMistimed;
    bool hasLeft;

    // The motion that he swings with.
    string? played;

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

    /// <summary>The shot chosen off this ball, if any.</summary>
    public SelectedShot? Selected { get; private set; }

    /// <summary>He has used his one swing at this ball, or has set off for a run instead.</summary>
    internal bool HasPlayed { get; set; }

    /// <summary>The ball is past him, or has struck him: no shot can reach it.</summary>
    internal bool IsTooLate => batsman.IsBallDelivered && (hasLeft || batsman.IsHit || !batting.IsBallInTheAir);

    /// <summary>The player has tried to hit this ball only then.</summary>
    public bool WasAskedTooLate { get; internal set; }

    /// <summary>He is taking his bat out of the way.</summary>
    internal bool IsLeaving { get; private set; }

    /// <summary>His shot has come to nothing: the ball goes on as it was bowled, and has not touched the bat.</summary>
    internal bool IsBeaten =>
        Selected != null && ball.Thrower == PlayerType.Bowler && !batting.IsBallCaughtOut && ball.Position.Z < Creases.Bowling;

    /// <summary>He has swung, and the ball goes on as it was bowled.</summary>
    internal bool HasMissed =>
        Selected is { actionTime: not ActionTime.TooLate } && ball.Thrower == PlayerType.Bowler && !batting.IsBallCaughtOut;

    /// <summary>The ball flies on to his wicket.</summary>
    internal bool IsPlayedOn
    {
        get
        {
            var way = ball.Velocity;
            return way.Z > 0 && MathF.Abs(ball.Position.X + way.X / way.Z * (Creases.Bowling - ball.Position.Z)) < NearStumps;
        }
    }

    bool HasNarrowTiming => batting.Rules.HasNarrowTiming && !batsman.IsAutoPlay;

    BatsmanBody Body => batsman.Body;

    public IReadOnlyList<PlayProperty> GetPlayProperties() => playProperties;

    public PlayProperty? GetPlayProperty(PlayType playType) => playProperties.Find(property => property.playType == playType);

    /// <summary>How a shot would be timed if it were played now.</summary>
    /// <param name="ballSeenAt">Where the ball was when the shot was asked for, if that was a moment ago.</param>
    public ActionTime GetActionTime(Place grabPoint, Vector3? ballSeenAt = null) =>
        ShotTiming.Of(ballSeenAt ?? ball.Position, grabPoint, HasNarrowTiming);

    internal float UntilPerfect(Place grabPoint) => ShotTiming.UntilPerfect(ball.Position, grabPoint, HasNarrowTiming);

    /// <summary>Plays a shot at this ball. There is only one.</summary>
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
    /// If the batsman has played no shot, he takes his bat away when the ball is near. Until it is level with him he may still jab at it.
    /// </summary>
    internal void WatchBall()
    {
        var feet = batsman.Object.Position;
        float near = batsman.IsAutoPlay ? LetGoSqrRange : WELL_LEFT_SQR_RANGE;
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
    /// How much faster a motion has to be played, from the seconds that it needs up to its contact and those that are left.
    /// </summary>
    internal static float SwingSpeed(float needed, float left) => left > 0 ? Math.Clamp(needed / left, 1, QuickestSwing) : 1;

    /// <summary>A motion that the trainer hasn't measured yet is taken at its word.</summary>
    float SecondsToContact(string motion) => shotTimings.TryGetValue(motion, out float seconds) ? seconds : Body.ContactOf(motion).Time;

    void RaiseBat()
    {
        if (!IsLeaving)
            Body.Play("leave", 0.25f);
        IsLeaving = true;
    }

    BallArrival Approaching(Vector3 point) => BallArrival.Of(ball, point, batsman.Host.Physics.Gravity);

    /// <summary>Waits until the bat has just the time that it needs; where it is late for that, it hurries.</summary>
    void PrepareSwing(string motion, Vector3 point)
    {
        contactPoint = point;
        if (Approaching(contactPoint).Place.Y > contactPoint.Y + AtHead)
        {
            motion = BladeUp;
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
        played = motion;
        float needed = SecondsToContact(motion);
        var (left, passing) = Approaching(contactPoint);
        float speed = SwingSpeed(needed, left);

        // If even the quickest swing is late, the bat meets the ball farther back.
        passing += ball.Velocity * MathF.Max(0, needed / speed - left);

        var miss = PlannedMiss(passing);
        isMistimed = miss != default;
        passing += miss;
        batPoint = Reachable(passing);
        isInReach = batPoint == passing;

        // Bat and pad come forward together: what the bat will meet doesn't strike the pad first.
        bool connects = isInReach && miss.Y == 0;
        if (connects)
            Body.EnableHitDetectors(false);
        Body.Swing(motion, speed, batPoint - contactPoint, connects);
    }

    /// <summary>
    /// A shot that is going to miss or edge looks it: the bat goes by inside the line, and over a ball that it misses. At one on
    /// middle or leg he plays round his pad.
    /// </summary>
    Vector3 PlannedMiss(Vector3 passing)
    {
        float inside = batsman.IsLeftHand ? -1 : 1;
        return batting.Foresee(batsman, Selected!) switch
        {
            StrikeController.Result.Unconnected or StrikeController.Result.Close when passing.X * inside > MiddleStump => new(
                -inside * RoundPadBy,
                MissedBy,
                0
            ),
            StrikeController.Result.Unconnected or StrikeController.Result.Close => new(inside * MissedBy, MissedBy, 0),
            StrikeController.Result.Nick => new(inside * EdgedBy, 0, 0),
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
        if (moment.Name == "contact" && played == Body.Motion.Current && Selected != null)
            Contact(Selected);
    }

    /// <summary>The bat is where the ball should be.</summary>
    void Contact(SelectedShot shot)
    {
        Body.Motion.Speed = 1;
        if (replays.IsReplayPlaying || batsman.IsHit)
            return;
        if (isInReach && !ball.IsHolded && Vector3.DistanceSquared(batPoint, ball.Position) < HitTrigger.GrabRange)
        {
            batting.Strike(batsman, ball, batPoint, shot);
            if (IsAway(batting.LastStrikeResult) && !ShotBook.IsDefence(shot.shot.playType))
                batsman.HasHit();
        }
        if (IsBeaten)
            batsman.Beaten();
        Body.SwingAfter(Carried, StopShort);
    }

    /// <summary>The ball has come past his bat and on to his pad: his shot is over.</summary>
    internal void PadStruck()
    {
        if (Selected != null && played == Body.Motion.Current)
            Body.Play("beaten", Stopping);
    }

    /// <summary>Nobody holds the finish of a shot that has hit nothing, or only with the edge, or has sent the ball on to his stumps.</summary>
    void StopShort()
    {
        bool isFailed = isMistimed || ball.Thrower == PlayerType.Bowler || IsPlayedOn;
        if (batsman.IsHit || Body.Motion.Current != played || Body.Motion.Pose.Root.Z > DownThePitch)
            return;
        if (isFailed)
            Body.Play("beaten", Stopping);
    }

    static bool IsAway(StrikeController.Result result) =>
        result is >= StrikeController.Result.Single_Level_1 and <= StrikeController.Result.Outfield_catch_1;
}

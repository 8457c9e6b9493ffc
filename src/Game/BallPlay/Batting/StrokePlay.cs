using System.Numerics;
using Zorvanta.Game.BallPlay.Shots;
using Zorvanta.Game.Foundation;
using Zorvanta.Platform.Motion;
using Zorvanta.Platform.Scenes;

namespace Zorvanta.Game.BallPlay.Batting;

/// <summary>Plays the striker's shot: grades its timing, and swings so that the bat is there when the ball is. Or leaves the ball alone.</summary>
public sealed class StrokePlay
{
    // Squared distances of the ball.
    const float WELL_LEFT_SQR_RANGE = 1000;
    const float EARLY_RANGE = 15000;
    const float LATE_RANGE = 1000;

    const float QuickestSwing = 5;

    // How far from the place of the motion he gets his bat, with steps and arms.
    const float Reach = 14;
    const float MissedBy = 1.3f;

    // A longer motion is only drawn when it needn't be hurried more than this.
    const float Hurry = 1.5f;

    readonly Batsman batsman;
    readonly BattingController batting;
    readonly Ball ball;
    readonly IReplayStatus replays;
    readonly List<PlayProperty> playProperties = [];
    readonly bool isHardMatch;

    // Where the motion meets the ball, and where the bat will meet it.
    Vector3 contactPoint,
        batPoint;
    bool isInReach,
        hasLeft;

    public StrokePlay(Batsman batsman, BattingController batting, Ball ball)
    {
        (this.batsman, this.batting, this.ball) = (batsman, batting, ball);
        replays = batsman.Host.Scenes.Require<IReplayStatus>();
        isHardMatch = batsman.Host.Preferences.Get(GameData.PREFS_MATCH_DIFFICULTY, GameData.DIFF_EASY) == GameData.DIFF_HARD;
        foreach (var (kind, names) in batting.Book.Motions)
            playProperties.Add(new(kind, names, TriggerOf(names[0])));
        Body.Motion.Happened += MotionHappened;
    }

    /// <summary>The shot chosen off this ball, if any.</summary>
    public SelectedShot? Selected { get; private set; }

    /// <summary>He has used his one swing at this ball, or has set off for a run instead.</summary>
    internal bool HasPlayed { get; set; }

    BatsmanBody Body => batsman.Body;

    /// <summary>Seconds from the beginning of the last shot's motion to its contact.</summary>
    public float GetAnimationFrameTime() => Selected == null ? 0 : Body.ContactOf(Selected.animation).Time;

    public IReadOnlyList<PlayProperty> GetPlayProperties() => playProperties;

    public PlayProperty? GetPlayProperty(PlayType playType) => playProperties.Find(property => property.playType == playType);

    /// <summary>How a shot would be timed that is played now: the farther away the ball is, the earlier.</summary>
    public ActionTime GetActionTime(Place grabPoint)
    {
        var way = ball.Position - grabPoint.Position;
        if (Vector3.Dot(grabPoint.Forward, way) <= 0)
            return ActionTime.TooLate;
        var (perfectRange, goodRange) = isHardMatch && !batsman.IsAutoPlay ? (9000, 12000) : (10000, 13000);
        return way.LengthSquared() switch
        {
            < LATE_RANGE => ActionTime.Late,
            float range when range < perfectRange => ActionTime.Perfect,
            float range when range < goodRange => ActionTime.Good,
            < EARLY_RANGE => ActionTime.Early,
            _ => ActionTime.TooEarly,
        };
    }

    /// <summary>Plays a shot at this ball. There is only one.</summary>
    public void PlayShot(PlayType playType, float shotAngle)
    {
        if (batsman.IsNonStriker || !batsman.IsBallDelivered || HasPlayed || hasLeft)
            return;
        HasPlayed = true;
        if (GetPlayProperty(playType) is not { } property)
            return;
        var timing = GetActionTime(property.hitTrigger.GrabPoint);
        string motion = ChooseMotion(property);
        Selected = new(motion, property, shotAngle, timing);
        if (timing != ActionTime.TooLate)
            PrepareSwing(motion);
    }

    internal void Ready()
    {
        HasPlayed = hasLeft = false;
        Selected = null;
    }

    /// <summary>Whoever plays no shot takes his bat away when the ball is near.</summary>
    internal void LeaveWhenNear()
    {
        var feet = batsman.Object.Position;
        if (
            batsman.CurrentState == Batsman.State.Idle
            && Vector3.DistanceSquared(ball.Position with { Y = feet.Y }, feet) < WELL_LEFT_SQR_RANGE
        )
            Leave(fade: 0.25f);
    }

    internal void Leave(float fade)
    {
        if (HasPlayed || hasLeft)
            return;
        hasLeft = true;
        Body.Play("leave", fade);
        batting.BallLeft();
    }

    string ChooseMotion(PlayProperty property)
    {
        if (property.animations.Count == 1)
            return property.animations[0];
        var inTime = property
            .animations.Where(name => Body.ContactOf(name).Time < Approaching(ContactPlace(name)).Seconds * Hurry)
            .ToList();
        return inTime.Count == 0 ? property.animations[0] : Utility.AnyOf(inTime);
    }

    HitTrigger TriggerOf(string motion) => new(batsman, Body.ContactOf(motion).Place);

    Vector3 ContactPlace(string motion) => TriggerOf(motion).GrabPoint.Position;

    Approach Approaching(Vector3 point) => Approach.Of(ball, point, batsman.Host.Physics.Gravity);

    /// <summary>Waits until the bat has just the time that it needs; where it is late for that, it hurries.</summary>
    void PrepareSwing(string motion)
    {
        contactPoint = ContactPlace(motion);
        float wait = Approaching(contactPoint).Seconds - Body.ContactOf(motion).Time;
        if (wait > 0)
            Body.SwingAfter(wait, () => Swing(motion));
        else
            Swing(motion);
    }

    void Swing(string motion)
    {
        float needed = Body.ContactOf(motion).Time;
        var (left, passing) = Approaching(contactPoint);
        float speed = left > 0 ? Math.Clamp(needed / left, 1, QuickestSwing) : 1;

        // Who is too late even so meets the ball behind the place where he wanted it.
        passing += ball.Velocity * MathF.Max(0, needed / speed - left);

        // The computer knows beforehand when it will miss: its bat goes by inside the line and over the ball.
        if (batsman.AI is { IsAutoPlay: true, StrikeResult: StrikeController.Result.Unconnected or StrikeController.Result.Close })
            passing += new Vector3(batsman.IsLeftHand ? -MissedBy : MissedBy, MissedBy, 0);
        batPoint = Reachable(passing);
        isInReach = batPoint == passing;

        // Bat and pad come forward together: what the bat will meet doesn't strike the pad first.
        if (isInReach)
            Body.EnableHitDetectors(false);
        Body.Swing(motion, speed, batPoint - contactPoint);
    }

    Vector3 Reachable(Vector3 point)
    {
        var way = point - contactPoint;
        return way.Length() > Reach ? contactPoint + Vector3.Normalize(way) * Reach : point;
    }

    void MotionHappened(ClipEvent moment)
    {
        if (moment.Name == "contact" && Selected?.animation == Body.Motion.Current)
            Contact(Selected);
    }

    /// <summary>The bat is where the ball should be.</summary>
    void Contact(SelectedShot shot)
    {
        Body.Motion.Speed = 1;
        if (replays.IsReplayPlaying || batsman.IsHit)
            return;
        if (isInReach && !ball.IsHolded && Vector3.DistanceSquared(batPoint, ball.Position) < HitTrigger.GrabRange)
            batting.Strike(batsman, ball, batPoint, shot);
    }
}

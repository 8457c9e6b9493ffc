using System.Numerics;
using Zorvanta.Game.BallPlay.Shots;
using Zorvanta.Game.Foundation;
using Zorvanta.Platform.Motion;
using Zorvanta.Platform.Scenes;
using Zorvanta.Platform.Timing;

namespace Zorvanta.Game.BallPlay.Batting;

// Playing a shot, or leaving the ball alone.
public sealed partial class Batsman
{
    // All squared.
    const float WELL_LEFT_SQR_RANGE = 1000,
        EARLY_RANGE = 15000,
        LATE_RANGE = 1000;

    const float QuickestSwing = 5,
        IntoSwing = 0.08f;

    // How far from the place of the motion he gets his bat, with steps and arms.
    const float Reach = 14;

    const float MissedBy = 1.3f;

    // A longer motion is only drawn when it needn't be hurried more than this.
    const float Hurry = 1.5f;

    readonly List<PlayProperty> playProperties = [];
    int matchDifficulty;
    bool isBallDelivered,
        ballPlayed,
        ballLeft,
        bodyHit;
    DelayedCall? swing;

    // Where the motion meets the ball, and where the bat will meet it.
    Vector3 contactPoint,
        batPoint;
    bool isInReach;

    /// <summary>The shot chosen off this ball, if any.</summary>
    public SelectedShot? Selected { get; private set; }

    /// <summary>Seconds from the beginning of the last shot's motion to its contact.</summary>
    public float GetAnimationFrameTime() => Selected == null ? 0 : ContactOf(Selected.animation).Time;

    public IReadOnlyList<PlayProperty> GetPlayProperties() => playProperties;

    public PlayProperty? GetPlayProperty(PlayType playType) => playProperties.Find(property => property.playType == playType);

    /// <summary>How a shot would be timed that is played now: the farther away the ball is, the earlier.</summary>
    public ActionTime GetActionTime(Place grabPoint)
    {
        var way = ball.Position - grabPoint.Position;
        if (Vector3.Dot(grabPoint.Forward, way) <= 0)
            return ActionTime.TooLate;
        bool isStrict = !AI.IsAutoPlay && matchDifficulty == 3;
        return way.LengthSquared() switch
        {
            < LATE_RANGE => ActionTime.Late,
            float range when range < (isStrict ? 9000 : 10000) => ActionTime.Perfect,
            float range when range < (isStrict ? 12000 : 13000) => ActionTime.Good,
            < EARLY_RANGE => ActionTime.Early,
            _ => ActionTime.TooEarly,
        };
    }

    /// <summary>Plays a shot at this ball. There is only one.</summary>
    public void PlayShot(PlayType playType, float shotAngle)
    {
        if (IsNonStriker || !isBallDelivered || ballPlayed || ballLeft)
            return;
        ballPlayed = true;
        if (GetPlayProperty(playType) is not { } property)
            return;
        var timing = GetActionTime(property.hitTrigger.GrabPoint);
        string motion = ChooseMotion(property);
        Selected = new(motion, property, shotAngle, timing);
        if (timing != ActionTime.TooLate)
            PrepareSwing(motion);
    }

    void ListShots()
    {
        foreach (var (kind, names) in batting.Book.Motions)
            playProperties.Add(new(kind, names, new HitTrigger(this, ContactOf(names[0]).Place)));
    }

    ClipEvent ContactOf(string motion) => motions[motion].Event("contact")!;

    string ChooseMotion(PlayProperty property)
    {
        if (property.animations.Count == 1)
            return property.animations[0];
        var names = property.animations.Where(name => ContactOf(name).Time < Approaching(ContactPlace(name)).Seconds * Hurry).ToList();
        return names.Count == 0 ? property.animations[0] : Utility.AnyOf(names);
    }

    Vector3 ContactPlace(string motion) => new HitTrigger(this, ContactOf(motion).Place).GrabPoint.Position;

    Approach Approaching(Vector3 point) => Approach.Of(ball, point, Host.Physics.Gravity);

    /// <summary>Waits until the bat has just the time that it needs; where it is late for that, it hurries.</summary>
    void PrepareSwing(string motion)
    {
        contactPoint = ContactPlace(motion);
        float wait = Approaching(contactPoint).Seconds - ContactOf(motion).Time;
        if (wait > 0)
            swing = After(wait, Swing);
        else
            Swing();
    }

    void Swing()
    {
        float needed = ContactOf(Selected!.animation).Time;
        var (left, passing) = Approaching(contactPoint);
        float speed = left > 0 ? Math.Clamp(needed / left, 1, QuickestSwing) : 1;
        // Who is too late even so meets the ball behind the place where he wanted it.
        passing += ball.Velocity * MathF.Max(0, needed / speed - left);
        // The computer knows beforehand when it will miss: its bat goes by inside the line and over the ball.
        if (AI is { IsAutoPlay: true, StrikeResult: StrikeController.Result.Unconnected or StrikeController.Result.Close })
            passing += new Vector3(IsLeftHand ? -MissedBy : MissedBy, MissedBy, 0);
        batPoint = Reachable(passing);
        isInReach = batPoint == passing;
        // Bat and pad come forward together: what the bat will meet doesn't strike the pad first.
        if (isInReach)
            EnableHitDetectors(false);
        PlayMotion(Selected.animation, IntoSwing / speed);
        actor.Motion.Speed = speed;
        fit.Begin(OntoBlade(Vector3.Transform(batPoint - contactPoint, Quaternion.Inverse(Object.Rotation)), Selected.animation), needed);
    }

    Vector3 Reachable(Vector3 point)
    {
        var way = point - contactPoint;
        return way.Length() > Reach ? contactPoint + Vector3.Normalize(way) * Reach : point;
    }

    void MotionHappened(ClipEvent moment)
    {
        if (moment.Name == "contact" && Selected?.animation == actor.Motion.Current)
            Contact(Selected);
    }

    /// <summary>The bat is where the ball should be.</summary>
    void Contact(SelectedShot shot)
    {
        actor.Motion.Speed = 1;
        if (batting.IsReplayPlaying || bodyHit)
            return;
        if (isInReach && !ball.IsHolded && Vector3.DistanceSquared(batPoint, ball.Position) < HitTrigger.GrabRange)
            batting.Strike(this, ball, batPoint, shot.actionTime, shot.shot.playType, shot.shotAngle, shot.animation);
        if (!ballPlayed)
            EnableHitDetectors(IsStriker); // past the bat it may still meet the pad
    }

    void EndShot()
    {
        swing?.Cancel();
        fit.End();
        actor.Motion.Speed = 1;
    }

    /// <summary>Whoever plays no shot takes his bat away when the ball is near.</summary>
    void LeaveBall()
    {
        if (ballPlayed || ballLeft || CurrentState != State.Idle)
            return;
        if (Vector3.DistanceSquared(ball.Position with { Y = Object.Position.Y }, Object.Position) < WELL_LEFT_SQR_RANGE)
            Leave(0.25f);
    }

    void Leave(float fade)
    {
        ballLeft = true;
        Play("leave", fade);
        batting.BallLeft();
    }
}

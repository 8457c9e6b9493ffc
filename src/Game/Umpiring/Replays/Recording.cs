using System.Numerics;
using Zorvanta.Game.Art;
using Zorvanta.Game.BallPlay.Batting;
using Zorvanta.Game.BallPlay.Deliveries;
using Zorvanta.Game.BallPlay.Flight;
using Zorvanta.Game.BallPlay.Stumps;
using Zorvanta.Game.Fielding;
using Zorvanta.Platform.Drawing;
using Zorvanta.Platform.Geometry;
using Zorvanta.Platform.Motion;
using Zorvanta.Platform.Physics;
using Zorvanta.Platform.Scenes;

namespace Zorvanta.Game.Umpiring.Replays;

/// <summary>The last ball as it was seen: a recorder for everybody and everything on the field.</summary>
sealed class Recording
{
    // Seconds. Keys needn't lie closer than a fast frame, and no ball is alive for longer than this.
    const float LeastGap = 1 / 90f;
    const float Longest = 45;

    // Seconds from look to look when it searches for a moment.
    const float Glance = 0.01f;

    // The ball is off the bat for up to so many seconds before play takes note of it, and by then it would be seen apart from the blade.
    const float Unnoticed = 0.025f;
    const float Blink = 0.001f;

    readonly BallRecorder ball;
    readonly PersonRecorder[] umpires;
    readonly PersonRecorder[] players;
    readonly PersonRecorder[] batsmen;
    readonly WicketRecorder[] wickets;
    readonly ObjectRecorder[] others;
    readonly SceneObject[] play;
    readonly PhysicsWorld physics;
    readonly View view;
    float lastFrame;
    Vector3? seenFrom;

    public Recording(SceneDirector scene)
    {
        var (batting, fielding, stumps) = (
            scene.Require<BattingController>(),
            scene.Require<FielderController>(),
            scene.Require<StumpController>()
        );
        var umpire = scene.Require<Umpire>();
        SceneObject[] officials = [umpire.Object, umpire.LegUmpire!.Object];
        SceneObject[] fielders = [.. fielding.GetAllFielders().Select(static fielder => fielder.Object)];

        physics = umpire.Host.Physics;
        view = umpire.Host.View;
        ball = new(scene.Require<Ball>());
        umpires = [.. officials.Select(RecorderOf)];
        batsmen = [.. batting.Lineup.Both.Select(static batsman => RecorderOf(batsman.Object))];
        players = [.. fielders.Select(RecorderOf), .. batsmen];
        wickets = [new(stumps.UpperStump), new(stumps.LowerStump)];
        others = [.. umpires, .. players, .. wickets];
        play =
        [
            scene.Require<Ball>().Object,
            scene.Require<BowlingController>().Object,
            batting.Object,
            fielding.Object,
            stumps.Object,
            .. fielders,
            .. officials,
        ];

        static PersonRecorder RecorderOf(SceneObject person) => new(person.Require<Actor>());
    }

    public bool IsRunning { get; private set; }

    /// <summary>Its last second.</summary>
    public float End => lastFrame;

    /// <summary>Where the light comes from.</summary>
    public Vector3 Light => view.Light.Key;

    public IEnumerable<Vector3> Wickets => wickets.Select(static wicket => wicket.Foot);

    public IReadOnlyList<PersonRecorder> Players => players;

    public IReadOnlyList<PersonRecorder> Umpires => umpires;

    /// <summary>From where somebody has been seen to play the ball, in degrees; nothing if it wasn't from before him.</summary>
    public float[] SidesOfStroke(PersonRecorder striker, float time) =>
        seenFrom is { } eye ? [Turn.YawOf(eye - striker.JointAt(Bone.Pelvis, time).Position)] : [];

    public void Record()
    {
        IsRunning = true;
        seenFrom = null;
        lastFrame = -LeastGap;
        ball.Record();
        foreach (var recorder in others)
            recorder.Record();
    }

    public void Stop() => IsRunning = false;

    /// <summary>After a step of physics: a bounce or a stroke falls between two frames.</summary>
    public void SampleStep(float time)
    {
        if (ball.IsFlying)
            ball.Sample(time);
    }

    /// <summary>At the end of a frame, when every pose is as it is drawn.</summary>
    public void SampleFrame(float time)
    {
        if (view.Camera.IsOfStroke)
            seenFrom = view.Camera.Position;
        if (time - lastFrame < LeastGap)
            return;
        IsRunning = time < Longest;
        lastFrame = time;
        if (!ball.IsFlying)
            ball.Sample(time);
        foreach (var recorder in others)
            recorder.Sample(time);
    }

    /// <summary>Stops play where it stands, with all that it waits for, or lets it go on.</summary>
    public void SuspendPlay(bool suspend)
    {
        physics.IsSuspended = suspend;
        foreach (var thing in play)
            Suspend(thing, suspend);
    }

    public Vector3 BallAt(float time) => ball.SightAt(time).Position;

    /// <summary>When the ball left the bat, if that was noticed then.</summary>
    public float LeavesBat(float noticed)
    {
        ball.Contact = null;
        var bat = ball.SightAt(noticed + Blink).Leg.Origin;
        float time = noticed;
        while (
            time > noticed - Unnoticed && Vector3.DistanceSquared(BallAt(time - Blink), bat) < Vector3.DistanceSquared(BallAt(time), bat)
        )
            time -= Blink;
        return time;
    }

    /// <summary>Lets the ball lie on the striker's blade as it meets it.</summary>
    /// <param name="moment">When it met the bat in play.</param>
    /// <returns>When it is seen to meet it.</returns>
    public float BringToBlade(PersonRecorder striker, float moment)
    {
        striker.Stroke = moment;
        ball.Contact = new(striker, time => ball.RecordedAt(time).Position, moment);
        striker.Effort = ball.Contact.Moment;
        striker.Hit = ball.Contact.BallAt;
        return ball.Contact.Moment;
    }

    /// <summary>Lets it be seen how the ball knocks over the wicket of somebody who is bowled.</summary>
    public void KnockOver(float moment)
    {
        BreakWicket(BallAt(moment), moment);
        ball.Spent = moment;
    }

    /// <summary>Lets it be seen how a bowler's arm brings the ball over his head.</summary>
    public void ShowRelease() => ball.IsReleased = true;

    /// <summary>Lets it be seen how the ball strikes a batsman, and drops before him.</summary>
    public void StrikePad(float moment)
    {
        ball.Broken = (moment, BallAt(moment), -Vector3.UnitZ, HitFlash.OnPad);
        ball.Spent = moment;
    }

    /// <summary>Lets it be seen how the ball, or the hand that holds it, breaks a wicket.</summary>
    /// <param name="middle">Where that is seen most.</param>
    public void BreakWicket(Vector3 middle, float moment)
    {
        const float before = 0.03f;
        var way = BallAt(moment) - BallAt(moment - before) + 0.1f * Vector3.UnitY;
        ball.Broken = (moment, middle, Vector3.Normalize(way), HitFlash.OfWicket);
    }

    /// <summary>When a ball that nobody hits comes to the striker.</summary>
    public float ReachesBat(float delivered) => Reaches(82, delivered);

    /// <summary>When a ball that has been delivered has come so far down the pitch.</summary>
    public float Reaches(float z, float delivered)
    {
        float time = delivered;
        while (time < delivered + 2 && BallAt(time).Z < z)
            time += Glance;
        var (before, after) = (BallAt(time - Glance).Z, BallAt(time).Z);
        return after > z && before < z ? time - Glance * (after - z) / (after - before) : time;
    }

    /// <summary>When a ball strikes the batsman: it stops before its middle is where it has touched him.</summary>
    public float Strikes(Vector3 impact, float delivered)
    {
        const float touching = 0.3f;
        return Reaches(impact.Z - touching, delivered);
    }

    /// <summary>The player who was nearest to a place.</summary>
    public PersonRecorder PersonNear(Vector3 place, float time) => Nearest(players, place, time);

    public PersonRecorder FielderNear(Vector3 place, float time) => Nearest([.. players.Except(batsmen)], place, time);

    public PersonRecorder BatsmanNear(Vector3 place, float time) => Nearest(batsmen, place, time);

    /// <summary>Leaves out whoever is in the way, and wickets that would be.</summary>
    public void ClearView(Func<PersonRecorder, bool> isInTheWay, Func<Vector3, bool> isCut)
    {
        foreach (var wicket in wickets)
            wicket.IsHidden = isCut(wicket.Foot);
        foreach (var umpire in umpires)
            umpire.IsHidden = isInTheWay(umpire);
        foreach (var player in players)
            player.IsHidden = isInTheWay(player);
    }

    public void PlayBack(float time)
    {
        ball.PlayBack(time);
        foreach (var recorder in others)
            recorder.PlayBack(time);
    }

    public void StopPlayBack()
    {
        ball.StopPlayBack();
        foreach (var recorder in others)
            recorder.StopPlayBack();
    }

    static PersonRecorder Nearest(PersonRecorder[] people, Vector3 place, float time) =>
        people.MinBy(person => Vector3.DistanceSquared(person.JointAt(Bone.Pelvis, time).Position, place))!;

    /// <summary>The batsman who is near a wicket and doesn't run away from it: he has nothing to fear there.</summary>
    public PersonRecorder BatsmanFor(Vector3 wicket, float time)
    {
        const float before = 0.25f;
        const float step = 4;
        var coming = batsmen.Where(man => FromWicket(man, time) < FromWicket(man, time - before) + step).ToArray();
        return Nearest(coming.Length > 0 ? coming : batsmen, wicket, time);

        float FromWicket(PersonRecorder man, float time) => Vector3.Distance(man.JointAt(Bone.Pelvis, time).Position, wicket);
    }

    // The marks on the ground go on: they leave the picture by themselves.
    static void Suspend(SceneObject thing, bool suspend)
    {
        foreach (var component in thing.Components)
            component.IsSuspended = suspend && component is not (BatsmanMarker or PitchIndicatorLook);
        foreach (var child in thing.Children)
            Suspend(child, suspend);
    }
}

using System.Numerics;
using Zorvanta.Game.BallPlay;
using Zorvanta.Game.BallPlay.Batting;
using Zorvanta.Game.BallPlay.Stumps;
using Zorvanta.Platform.Geometry;
using Zorvanta.Platform.Motion;

namespace Zorvanta.Game.Umpiring.Replays;

/// <summary>Who is who in a recording, where he is and which way he faces.</summary>
sealed class ReplayCast(Recording recording, Func<BallMoment, float> timeOf, StumpLocation brokenEnd, bool hasUmpires)
{
    // The room that the things in a picture take around their joints, or around their middle.
    const float Head = 1.4f;
    const float Hand = 1;
    const float Foot = 1.4f;
    const float Toes = 0.8f;
    const float Shoulder = 1.2f;
    const float Bat = 0.4f;
    const float Belt = 1.2f;

    // Above this height one sees nothing of the stumps beside him.
    const float Bails = 8.4f;

    // Whoever catches or chases a ball is seen with it from here on.
    const float NearBall = 10;

    // Whoever holds it up shows all of it.
    const float InHand = 4;

    // A runner who is farther from the wicket than this would be small beside it.
    const float NearWicket = 30;
    const float AtWicket = 16;

    // Behind the man at the wicket he may be as small as this makes him.
    const float StillComing = 50;

    // A batsman who is so near to his wicket is seen with all of it. Farther away it would take the room into which he hits.
    const float NearOwnWicket = 11;

    // So near to a wicket nobody is shown without his legs.
    const float NearAnyWicket = 45;

    // What he holds over his head takes so much of the picture at most.
    const float MostOverHead = 0.42f;

    // A ball on the blade is so far from its middle line, and half as much is left of the sight of one that is so much farther away.
    const float Touching = 1;
    const float NearBlade = 1.2f;

    static readonly Vector3 strikersWicket = new(0, 3.5f, Creases.Bowling);
    static readonly Vector3 shoulderOfBat = new(0, -3, 0);
    static readonly Vector3 guard = new(0, 0, 88);
    static readonly Vector3 crown = new(0, 1.6f, 0);
    static readonly Vector3 toes = new(0, -0.4f, 1.7f);
    static readonly Bone[] arms = [Bone.LeftUpperArm, Bone.RightUpperArm, Bone.LeftForearm, Bone.RightForearm];
    static readonly Bone[] framed =
    [
        Bone.Pelvis,
        Bone.Head,
        Bone.LeftHand,
        Bone.RightHand,
        Bone.LeftFoot,
        Bone.RightFoot,
        Bone.LeftShin,
        Bone.RightShin,
        Bone.Prop,
    ];

    /// <summary>Who faces the ball.</summary>
    public PersonRecorder Striker => field ??= recording.BatsmanNear(guard, timeOf(BallMoment.Delivered));

    PersonRecorder Holder => field ??= recording.PersonNear(recording.BallAt(timeOf(BallMoment.Caught) + 0.05f), timeOf(BallMoment.Caught));

    PersonRecorder Bowler => field ??= recording.PersonNear(recording.BallAt(timeOf(BallMoment.Delivered)), timeOf(BallMoment.Delivered));

    PersonRecorder Chaser =>
        field ??= recording.PersonNear(recording.BallAt(timeOf(BallMoment.ReachedBoundary)), timeOf(BallMoment.ReachedBoundary));

    /// <summary>Who runs for the broken wicket.</summary>
    public PersonRecorder Runner => field ??= recording.BatsmanNear(Wicket, timeOf(BallMoment.StumpHit));

    PersonRecorder Breaker => field ??= recording.PersonNear(Wicket, timeOf(BallMoment.StumpHit));

    // The one that is farther down the pitch as the ball leaves the hand.
    Vector3 FrontFoot
    {
        get
        {
            float time = timeOf(BallMoment.Delivered);
            var (left, right) = (Bowler.JointAt(Bone.LeftFoot, time).Position, Bowler.JointAt(Bone.RightFoot, time).Position);
            return left.Z > right.Z ? left : right;
        }
    }

    /// <summary>The middle of the broken one.</summary>
    public Vector3 Wicket => new(0, 3.5f, brokenEnd == StumpLocation.Lower ? -Creases.Bowling : Creases.Bowling);

    /// <summary>Whether umpires have to judge what is shown.</summary>
    public bool IsJudged => !hasUmpires;

    /// <summary>Whether there is to be seen what a take is about.</summary>
    public bool CanShow(ReplayTake take) =>
        take.Angle.Subject switch
        {
            ReplaySubject.Chaser => IsChased,
            ReplaySubject.Runner => FromWicket(Runner) < NearWicket && IsDiving,
            ReplaySubject.Breaker => FromWicket(Breaker) < AtWicket,
            ReplaySubject.Striker when take.Angle.IsClose => IsBatHigh(timeOf(take.Moment) - take.Before)
                && IsBatHigh(timeOf(take.Moment) + take.After),
            ReplaySubject.Striker => !IsRunning(ReplaySubject.Striker, timeOf(take.Moment) - take.Before + 0.5f),
            _ => true,
        };

    // On his feet he would hide the wicket, or somebody at the wicket him.
    bool IsDiving
    {
        get
        {
            const float lying = 6;
            return Runner.JointAt(Bone.Head, timeOf(BallMoment.StumpHit)).Position.Y < lying;
        }
    }

    // A picture that ends at his belt has all of the bat.
    bool IsBatHigh(float time)
    {
        var joints = Striker.JointsAt(time, [Bone.Pelvis, Bone.Prop]);
        float toe = joints[1].Carry(BatsmanBody.BatToe).Y;
        return MathF.Min(toe, joints[1].Position.Y) > joints[0].Position.Y - Belt;
    }

    // Somebody is close behind a ball that rolls to the rope, and runs. The farther behind he is, the nearer does it lie to the camera,
    // which can't stand far beyond the rope: at last below the picture.
    bool IsChased
    {
        get
        {
            const float close = 20;
            float end = timeOf(BallMoment.ReachedBoundary);
            return Vector3.Distance(Chaser.JointAt(Bone.Pelvis, end).Position, recording.BallAt(end)) < close
                && IsRunning(ReplaySubject.Chaser, end - 0.25f);
        }
    }

    /// <summary>Whoever else may be in the picture.</summary>
    public IEnumerable<PersonRecorder> CompanyOf(PersonRecorder person) =>
        (hasUmpires ? recording.Players.Concat(recording.Umpires) : recording.Players).Where(other => other != person);

    /// <summary>A run-out is a race of two: who shares the picture, if he is near enough.</summary>
    public PersonRecorder? RivalOf(ReplaySubject subject)
    {
        float time = timeOf(BallMoment.StumpHit);
        return subject switch
        {
            ReplaySubject.Runner when recording.FielderNear(Wicket, time) is var fielder && FromWicket(fielder) < AtWicket => fielder,
            ReplaySubject.Breaker when Breaker != Runner && FromWicket(Runner) < StillComing => Runner,
            _ => null,
        };
    }

    /// <summary>Whether he can look at the wicket as it breaks. Who has run past it would twist his neck.</summary>
    public bool HasWicketBefore(PersonRecorder person)
    {
        var chest = person.JointAt(Bone.Chest, timeOf(BallMoment.StumpHit));
        return Vector3.Dot(chest.Forward, Wicket - chest.Position) > 0;
    }

    /// <summary>Whose face decides from where it is filmed.</summary>
    public PersonRecorder FaceOf(ReplaySubject subject) => PersonOf(subject) ?? Striker;

    /// <summary>The side from which it has to be filmed, in degrees, and how far beside that the camera may be.</summary>
    public (float Yaw, float Reach)? SideOf(ReplayTake take) =>
        take.Angle.Subject switch
        {
            // Towards the batsman, so that one sees his face and the ball that comes.
            ReplaySubject.Bowler when take.Moment == BallMoment.Delivered => (0, 45),
            ReplaySubject.Striker when take.Moment == BallMoment.AtBat && take.Angle.IsFromBowler => (180, 45),
            // From behind his wicket one sees a back, and not how he meets the ball.
            ReplaySubject.Striker when take.Moment == BallMoment.AtBat => (180, 105),
            ReplaySubject.Runner => (SideOfBall(Runner, BallMoment.StumpHit), 135),
            ReplaySubject.Chaser => (SideOfBall(Chaser, BallMoment.ReachedBoundary), 20),
            // Along the crease, from the side that is free.
            ReplaySubject.FrontFoot => (FrontFoot.X < 0 ? 270 : 90, 10),
            _ => null,
        };

    /// <summary>How near the ball is to the striker's blade, between 0 and 1: on it.</summary>
    public float MeetingAt(float time)
    {
        var bat = Striker.JointAt(Bone.Prop, time);
        var (shoulder, toe) = (bat.Carry(shoulderOfBat), bat.Carry(BatsmanBody.BatToe));
        var (ball, blade) = (recording.BallAt(time), toe - shoulder);
        float along = Math.Clamp(Vector3.Dot(ball - shoulder, blade) / blade.LengthSquared(), 0, 1);
        float apart = MathF.Max(Vector3.Distance(ball, shoulder + along * blade) - Touching, 0) / NearBlade;
        return 1 / (1 + apart * apart);
    }

    /// <summary>Whether he carries a bat.</summary>
    public bool HasBat(ReplaySubject subject) => FaceOf(subject) is var person && (person == Striker || person == Runner);

    /// <summary>Whether he is on his way.</summary>
    public bool IsRunning(ReplaySubject subject, float time)
    {
        const float run = 25;
        const float step = 0.1f;
        var (person, joint) = (FaceOf(subject), Bone.Pelvis);
        return Vector3.Distance(person.JointAt(joint, time - step).Position, person.JointAt(joint, time + step).Position) > run * 2 * step;
    }

    /// <summary>
    /// Whether a picture may end at his belt. Somebody who kneels or kicks would seem to climb, and under a bat that he raises at his wicket
    /// he would be a small bust.
    /// </summary>
    public bool CanBeClose(ReplaySubject subject, float time)
    {
        const float standing = 6.6f;
        const float thigh = 0.5f;
        if (subject == ReplaySubject.Striker)
            return IsBatHigh(time);
        var joints = FaceOf(subject).JointsAt(time, [Bone.Pelvis, Bone.LeftShin, Bone.RightShin]);
        var (hips, knee) = (joints[0].Position.Y, MathF.Max(joints[1].Position.Y, joints[2].Position.Y));
        return hips > standing
            && hips - knee > thigh
            && (!IsAtWicket(joints[0].Position) || EdgeUnder(SpotsOf(subject, time, isClose: false)) > Bails - 1);
    }

    /// <summary>All that has to be seen, the middle first.</summary>
    public List<Spot> SpotsOf(ReplaySubject subject, float time, bool isClose)
    {
        var joints = FaceOf(subject).JointsAt(time, framed);
        List<Spot> spots =
        [
            new(joints[0].Position, 1),
            new(joints[1].Carry(crown), Head),
            new(joints[2].Position, Hand),
            new(joints[3].Position, Hand),
        ];
        if (!isClose)
        {
            spots.AddRange(joints[4..8].Select(static joint => new Spot(joint.Position, Foot)));
            spots.AddRange(joints[4..6].Select(static joint => new Spot(joint.Carry(toes), Toes)));
        }
        if (HasBat(subject))
            spots.AddRange(new(joints[^1].Position, Bat), new(joints[^1].Carry(BatsmanBody.BatToe), Bat));
        var ball = recording.BallAt(time);
        if (
            subject is ReplaySubject.Holder or ReplaySubject.Chaser && Vector3.Distance(ball, joints[0].Position) < NearBall
            || joints[2..4].Any(hand => Vector3.Distance(ball, hand.Position) < InHand)
        )
            spots.Add(new(ball, 1));
        if (isClose)
            return subject == ReplaySubject.Striker ? AboveBelt(spots, time) : AboveEdge(spots);
        var wicket = subject == ReplaySubject.Striker ? strikersWicket : Wicket;
        bool isBeside = subject == ReplaySubject.Striker && Vector3.Distance(joints[0].Position, wicket) < NearOwnWicket;
        if (isBeside || subject is ReplaySubject.Wicket or ReplaySubject.Runner or ReplaySubject.Breaker)
            spots.AddRange(new(wicket with { Y = 0 }, 1), new(wicket with { Y = 7 }, 1));
        if (RivalOf(subject) is { } rival)
            AddAll(rival);
        return spots;

        void AddAll(PersonRecorder other)
        {
            var others = other.JointsAt(time, framed);
            spots.AddRange(others[1..8].Select(static joint => new Spot(joint.Position, Head)));
            if (other == Runner)
                spots.Add(new(others[^1].Carry(BatsmanBody.BatToe), Bat));
        }
    }

    // He holds his bat so high that nothing of it is lost, and his shoulders are as near to the camera as it is.
    List<Spot> AboveBelt(List<Spot> spots, float time)
    {
        spots[0] = new(spots[0].Place - Belt * Vector3.UnitY, 0);
        spots.AddRange(Striker.JointsAt(time, arms).Select(static joint => new Spot(joint.Position, Shoulder)));
        return spots;
    }

    // What is left of them where the picture ends at his belt: hanging hands and a lowered bat are cut off.
    static List<Spot> AboveEdge(List<Spot> spots)
    {
        var hips = spots[0].Place;
        float edge = MathF.Max(MathF.Min(hips.Y - Belt, EdgeUnder(spots)), IsAtWicket(hips) ? Bails : 0);
        return
        [
            new(hips with { Y = edge }, 0),
            .. spots
                .Where(spot => spot.Place.Y > edge)
                .Select(spot => spot with { Place = spot.Place with { Y = MathF.Max(spot.Place.Y, edge + spot.Room) } }),
        ];
    }

    // The more he holds over his head, the more of him is seen.
    static float EdgeUnder(List<Spot> spots)
    {
        float top = spots.Max(static spot => spot.Place.Y);
        return top - (top - spots[1].Place.Y) / MostOverHead;
    }

    static bool IsAtWicket(Vector3 place) =>
        Vector3.Distance(place with { Y = 0, Z = MathF.Abs(place.Z) }, new(0, 0, Creases.Bowling)) < NearAnyWicket;

    float FromWicket(PersonRecorder person) => Vector3.Distance(person.JointAt(Bone.Pelvis, timeOf(BallMoment.StumpHit)).Position, Wicket);

    float SideOfBall(PersonRecorder person, BallMoment moment) =>
        Turn.YawOf(recording.BallAt(timeOf(moment)) - person.JointAt(Bone.Pelvis, timeOf(moment)).Position);

    PersonRecorder? PersonOf(ReplaySubject subject) =>
        subject switch
        {
            ReplaySubject.Striker => Striker,
            ReplaySubject.Holder => Holder,
            ReplaySubject.Bowler or ReplaySubject.FrontFoot => Bowler,
            ReplaySubject.Runner => Runner,
            ReplaySubject.Chaser => Chaser,
            ReplaySubject.Breaker => Breaker,
            _ => null,
        };
}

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
    const float Bat = 0.4f;

    // Who catches it on his feet or on a knee, with his hips so high as long as that is seen, is seen from his thighs up: his hands and his face tell it all.
    const float Upright = 3.4f;
    const float Thigh = 1.8f;
    const float Catching = 0.7f;

    // Whoever catches a ball is seen with it from here on.
    const float NearBall = 16;

    // Whoever holds it up shows all of it.
    const float InHand = 4;

    // A runner who is farther from the wicket than this would be small beside it.
    const float NearWicket = 30;
    const float AtWicket = 16;

    // Behind the man at the wicket he may be as small as this makes him.
    const float StillComing = 50;

    // A batsman who is so near to his wicket is seen with all of it. Farther away it would take the room into which he hits.
    const float NearOwnWicket = 11;

    static readonly Vector3 strikersWicket = new(0, 3.5f, Creases.Bowling);
    static readonly Vector3 guard = new(0, 0, 88);
    static readonly Vector3 partnersPlace = new(0, 0, -90);
    static readonly Vector3 crown = new(0, 1.6f, 0);
    static readonly Vector3 toes = new(0, -0.4f, 1.7f);
    static readonly Bone[] hands = [Bone.LeftHand, Bone.RightHand];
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

    bool? isOnHisFeet;

    /// <summary>Who faces the ball.</summary>
    public PersonRecorder Striker => field ??= recording.BatsmanNear(guard, timeOf(BallMoment.Delivered));

    PersonRecorder Holder => field ??= recording.PersonNear(recording.BallAt(timeOf(BallMoment.Caught) + 0.05f), timeOf(BallMoment.Caught));

    PersonRecorder Bowler => field ??= recording.PersonNear(recording.BallAt(timeOf(BallMoment.Delivered)), timeOf(BallMoment.Delivered));

    /// <summary>Who runs for the broken wicket.</summary>
    public PersonRecorder Runner => field ??= recording.BatsmanFor(Wicket, timeOf(BallMoment.StumpHit));

    PersonRecorder Breaker => field ??= recording.PersonNear(Wicket, timeOf(BallMoment.StumpHit));

    // As he lands he is turned to one side: 1 or -1.
    int SideOfChest => Bowler.JointAt(Bone.Chest, timeOf(BallMoment.Delivered) - 0.15f).Forward.X < 0 ? -1 : 1;

    /// <summary>The middle of the broken one.</summary>
    public Vector3 Wicket => new(0, 3.5f, brokenEnd == StumpLocation.Lower ? -Creases.Bowling : Creases.Bowling);

    /// <summary>Whether umpires have to judge what is shown.</summary>
    public bool IsJudged => !hasUmpires;

    /// <summary>Whether there is to be seen what a take is about.</summary>
    public bool CanShow(ReplayTake take) =>
        take.Angle.Subject switch
        {
            ReplaySubject.Runner => FromWicket(Runner) < NearWicket && IsDiving,
            ReplaySubject.Breaker => FromWicket(Breaker) < AtWicket,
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

    bool IsOnHisFeet => isOnHisFeet ??= HipsWhileCatching().All(static hips => hips > Upright);

    IEnumerable<float> HipsWhileCatching()
    {
        const float step = 0.07f;
        for (float after = 0; after < Catching; after += step)
            yield return FaceOf(ReplaySubject.Holder).JointAt(Bone.Pelvis, timeOf(BallMoment.Caught) + after).Position.Y;
    }

    /// <summary>Whether the throw itself has broken the wicket, and no hand with the ball.</summary>
    public bool IsDirectHit
    {
        get
        {
            float time = timeOf(BallMoment.StumpHit);
            var ball = recording.BallAt(time);
            return Breaker.JointsAt(time, hands).All(hand => Vector3.Distance(ball, hand.Position) > InHand);
        }
    }

    /// <summary>Whoever else may be in the picture.</summary>
    public IEnumerable<PersonRecorder> CompanyOf(PersonRecorder person) =>
        (hasUmpires ? recording.Players.Concat(recording.Umpires) : recording.Players).Where(other => other != person);

    /// <summary>A run-out is a race of two, and a bowler has the non-striker beside him: who shares the picture, if he is near enough.</summary>
    public PersonRecorder? RivalOf(ReplaySubject subject)
    {
        if (subject == ReplaySubject.BowlersEnd)
            return recording.BatsmanNear(partnersPlace, timeOf(BallMoment.Delivered));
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
            // From behind his wicket one sees a back, and not how he meets the ball.
            ReplaySubject.Striker when take.Moment == BallMoment.AtBat => (180, 105),
            ReplaySubject.Runner or ReplaySubject.Breaker when IsDiving && FromWicket(Runner) < StillComing => (SideOfDive, 35),
            ReplaySubject.Runner => (SideOfBall(Runner, BallMoment.StumpHit), 135),
            // From before him, where his chest and his face are open, with his wicket beside him and the line under his foot.
            ReplaySubject.Bowler or ReplaySubject.BowlersEnd => (SideOfChest * 45, 8),
            _ => null,
        };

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

    /// <summary>All that has to be seen, the middle first.</summary>
    public List<Spot> SpotsOf(ReplaySubject subject, float time)
    {
        var joints = FaceOf(subject).JointsAt(time, framed);
        List<Spot> spots =
        [
            new(joints[0].Position, 1),
            new(joints[1].Carry(crown), Head),
            new(joints[2].Position, Hand),
            new(joints[3].Position, Hand),
        ];
        if (subject == ReplaySubject.Holder && IsOnHisFeet)
            spots.Add(new(joints[0].Position - Thigh * Vector3.UnitY, 0));
        else
            spots.AddRange([
                .. joints[4..8].Select(static joint => new Spot(joint.Position, Foot)),
                .. joints[4..6].Select(static joint => new Spot(joint.Carry(toes), Toes)),
            ]);
        if (HasBat(subject))
            spots.AddRange(new(joints[^1].Position, Bat), new(joints[^1].Carry(BatsmanBody.BatToe), Bat));
        var ball = recording.BallAt(time);
        if (
            subject == ReplaySubject.Holder && Vector3.Distance(ball, joints[0].Position) < NearBall
            || joints[2..4].Any(hand => Vector3.Distance(ball, hand.Position) < InHand)
        )
            spots.Add(new(ball, 1));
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
            if (subject == ReplaySubject.BowlersEnd || other == Runner)
                spots.Add(new(others[^1].Carry(BatsmanBody.BatToe), Bat));
        }
    }

    float FromWicket(PersonRecorder person) => Vector3.Distance(person.JointAt(Bone.Pelvis, timeOf(BallMoment.StumpHit)).Position, Wicket);

    // Head-on, whoever lies on his belly would have no body. The ball comes from the side that is free.
    float SideOfDive
    {
        get
        {
            const float beside = 75;
            float time = timeOf(BallMoment.StumpHit);
            float ahead = Turn.YawOf(Runner.JointAt(Bone.Head, time).Position - Runner.JointAt(Bone.Pelvis, time).Position);
            return ahead + MathF.CopySign(beside, MathF.IEEERemainder(SideOfBall(Runner, BallMoment.StumpHit) - ahead, 360));
        }
    }

    float SideOfBall(PersonRecorder person, BallMoment moment) =>
        Turn.YawOf(recording.BallAt(timeOf(moment)) - person.JointAt(Bone.Pelvis, timeOf(moment)).Position);

    PersonRecorder? PersonOf(ReplaySubject subject) =>
        subject switch
        {
            ReplaySubject.Striker => Striker,
            ReplaySubject.Holder => Holder,
            ReplaySubject.Bowler or ReplaySubject.BowlersEnd => Bowler,
            ReplaySubject.Runner => Runner,
            ReplaySubject.Breaker => Breaker,
            _ => null,
        };
}

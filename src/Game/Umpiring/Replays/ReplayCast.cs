using System.Numerics;
using Zorvanta.Game.BallPlay;
using Zorvanta.Game.BallPlay.Batting;
using Zorvanta.Game.BallPlay.Stumps;
using Zorvanta.Platform.Geometry;
using Zorvanta.Platform.Motion;

namespace Zorvanta.Game.Umpiring.Replays;

/// <summary>Who is who in a recording, where he is and which way he faces.</summary>
sealed class ReplayCast(Recording recording, Func<BallMoment, float> timeOf, StumpLocation brokenEnd)
{
    // The picture follows the mean of the seconds around, so that it moves more calmly than he does.
    const float Calm = 0.1f;
    const int Samples = 5;

    // What there is above the joints of head and hands, and below those of the feet.
    const float Helmet = 3.6f;
    const float Hand = 1;
    const float Sole = 1.6f;

    const float Shin = 3.5f;

    // The striker may stand so much nearer to the camera than the middle between him and his wicket.
    const float Nearer = 1.2f;

    static readonly Vector3 guard = new(0, 0, 88);

    PersonRecorder Striker => field ??= recording.BatsmanNear(guard, timeOf(BallMoment.Delivered));

    PersonRecorder Holder => field ??= recording.PersonNear(recording.BallAt(timeOf(BallMoment.Caught) + 0.05f), timeOf(BallMoment.Caught));

    PersonRecorder Bowler => field ??= recording.PersonNear(recording.BallAt(timeOf(BallMoment.Delivered)), timeOf(BallMoment.Delivered));

    PersonRecorder Chaser =>
        field ??= recording.PersonNear(recording.BallAt(timeOf(BallMoment.ReachedBoundary)), timeOf(BallMoment.ReachedBoundary));

    PersonRecorder Thrower => field ??= recording.PersonNear(recording.BallAt(timeOf(BallMoment.Thrown)), timeOf(BallMoment.Thrown));

    PersonRecorder Runner => field ??= recording.BatsmanNear(Wicket, timeOf(BallMoment.StumpHit));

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

    Vector3 Wicket => new(0, 3.5f, brokenEnd == StumpLocation.Lower ? -Creases.Bowling : Creases.Bowling);

    /// <summary>Whether somebody is close behind a ball that rolls to the rope, and runs.</summary>
    public bool IsChased
    {
        get
        {
            const float close = 50;
            const float run = 25;
            float end = timeOf(BallMoment.ReachedBoundary);
            var man = Chaser.JointAt(Bone.Pelvis, end).Position;
            return Vector3.Distance(man, recording.BallAt(end)) < close
                && Vector3.Distance(man, Chaser.JointAt(Bone.Pelvis, end - 0.5f).Position) > run * 0.5f;
        }
    }

    /// <summary>Leaves out whoever would be sharp beside the subject, or hide it: umpires, too.</summary>
    public void ClearView(ReplaySubject subject, Vector3 eye, float sharp, float time) =>
        recording.ClearView(eye, sharp, FaceOf(subject), time);

    /// <summary>Whose face decides from where it is filmed.</summary>
    public PersonRecorder FaceOf(ReplaySubject subject) => PersonOf(subject) ?? Striker;

    /// <summary>The side from which it has to be filmed, in degrees, and how far beside that the camera may be.</summary>
    public (float Yaw, float Reach)? SideOf(ReplaySubject subject) =>
        subject switch
        {
            // The stumps fly by, and the striker shows more than his back.
            ReplaySubject.Wicket => (Striker.JointAt(Bone.Chest, timeOf(BallMoment.Delivered)).Forward.X < 0 ? 280 : 80, 30),
            ReplaySubject.Runner => (SideOfBall(Runner, BallMoment.StumpHit), 10),
            ReplaySubject.Chaser => (SideOfBall(Chaser, BallMoment.ReachedBoundary), 20),
            // Along the crease, from the side that is free.
            ReplaySubject.FrontFoot => (FrontFoot.X < 0 ? 270 : 90, 10),
            _ => null,
        };

    /// <summary>The middle of all that is to be seen of somebody, and how far it reaches up and down from there.</summary>
    public (Vector3 Middle, float Reach) FrameOf(ReplaySubject subject, float time, bool isClose)
    {
        var person = FaceOf(subject);
        if (subject == ReplaySubject.FrontFoot)
            return (FrontFoot, Shin);
        var hips = Vector3.Zero;
        var (top, foot) = (0f, 0f);
        for (int i = 0; i < Samples; i++)
        {
            float at = time + Calm * (i - Samples / 2);
            var (head, sole) = HeightOf(person, at);
            hips += person.JointAt(Bone.Pelvis, at).Position / Samples;
            top += head / Samples;
            foot += sole / Samples;
        }
        var now = HeightOf(person, time);
        top = MathF.Max(top, now.Top);
        foot = isClose ? hips.Y - 1 : MathF.Min(foot, now.Foot);
        var middle = hips with { Y = (top + foot) / 2 };
        float reach = (top - foot) / 2;
        return subject == ReplaySubject.Wicket
            ? (Vector3.Lerp(middle, Wicket with { Y = middle.Y }, 0.5f), Nearer * reach)
            : (middle, reach);
    }

    // From the sole to the head, or to the hands or the bat above it.
    (float Top, float Foot) HeightOf(PersonRecorder person, float time)
    {
        float Height(Bone bone) => person.JointAt(bone, time).Position.Y;
        float hands = MathF.Max(Height(Bone.LeftHand), Height(Bone.RightHand)) + Hand;
        float feet = MathF.Min(Height(Bone.LeftFoot), Height(Bone.RightFoot));
        float bat = person == Striker ? person.JointAt(Bone.Prop, time).Carry(BatsmanBody.BatToe).Y : 0;
        return (MathF.Max(Height(Bone.Head) + Helmet, MathF.Max(hands, bat)), feet - Sole);
    }

    float SideOfBall(PersonRecorder person, BallMoment moment) =>
        Turn.YawOf(recording.BallAt(timeOf(moment)) - person.JointAt(Bone.Pelvis, timeOf(moment)).Position);

    PersonRecorder? PersonOf(ReplaySubject subject) =>
        subject switch
        {
            ReplaySubject.Striker => Striker,
            ReplaySubject.Holder => Holder,
            ReplaySubject.Bowler or ReplaySubject.FrontFoot => Bowler,
            ReplaySubject.Thrower => Thrower,
            ReplaySubject.Runner => Runner,
            ReplaySubject.Chaser => Chaser,
            _ => null,
        };
}

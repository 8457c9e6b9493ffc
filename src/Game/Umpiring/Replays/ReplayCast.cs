using System.Numerics;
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

    // Above the joint of the head, and below those of the feet.
    const float Helmet = 3.6f;
    const float Sole = 1.6f;

    static readonly Vector3 guard = new(0, 0, 88);

    PersonRecorder Striker => field ??= recording.PersonNear(guard, timeOf(BallMoment.Delivered));

    PersonRecorder Holder => field ??= recording.PersonNear(recording.BallAt(timeOf(BallMoment.Caught) + 0.05f), timeOf(BallMoment.Caught));

    PersonRecorder Bowler => field ??= recording.PersonNear(recording.BallAt(timeOf(BallMoment.Delivered)), timeOf(BallMoment.Delivered));

    PersonRecorder Chaser =>
        field ??= recording.PersonNear(recording.BallAt(timeOf(BallMoment.ReachedBoundary)), timeOf(BallMoment.ReachedBoundary));

    PersonRecorder Runner => field ??= recording.BatsmanNear(Wicket, timeOf(BallMoment.StumpHit));

    Vector3 Wicket => new(0, 3.5f, brokenEnd == StumpLocation.Lower ? -100.75f : 100.75f);

    /// <summary>Whether somebody is close behind a ball that rolls to the rope, and runs.</summary>
    public bool IsChased
    {
        get
        {
            const float close = 50;
            const float run = 25;
            float end = timeOf(BallMoment.ReachedBoundary);
            var man = Chaser.JointAt(Bone.Pelvis, end).Place;
            return Vector3.Distance(man, recording.BallAt(end)) < close
                && Vector3.Distance(man, Chaser.JointAt(Bone.Pelvis, end - 0.5f).Place) > run * 0.5f;
        }
    }

    /// <summary>Leaves out whoever would be sharp beside the subject, or hide it: umpires, too.</summary>
    public void ClearView(ReplaySubject subject, Vector3 eye, float sharp, float time) =>
        recording.ClearView(eye, sharp, PersonOf(subject) ?? Striker, time);

    // The side to which the striker stands open, on which the camera sees more of him than his back.
    float OffSide => Forward(Striker.JointAt(Bone.Chest, timeOf(BallMoment.Delivered)).Turn).X < 0 ? 270 : 90;

    PersonRecorder? PersonOf(ReplaySubject subject) =>
        subject switch
        {
            ReplaySubject.Striker => Striker,
            ReplaySubject.Holder => Holder,
            ReplaySubject.Bowler => Bowler,
            ReplaySubject.Runner => Runner,
            ReplaySubject.Chaser => Chaser,
            _ => null,
        };

    /// <summary>The middle of all that is to be seen of somebody, and how far it reaches up and down from there.</summary>
    public (Vector3 Middle, float Reach) FrameOf(ReplaySubject subject, float time, bool isClose)
    {
        if (PersonOf(subject) is not { } person)
            return (Wicket + new Vector3(0, 4.5f, -6), 9);
        Vector3 middle = default;
        float reach = 0;
        for (int i = 0; i < Samples; i++)
        {
            float at = time + Calm * (i - Samples / 2);
            var hips = person.JointAt(Bone.Pelvis, at).Place;
            float top = person.JointAt(Bone.Head, at).Place.Y + Helmet;
            float foot = MathF.Min(person.JointAt(Bone.LeftFoot, at).Place.Y, person.JointAt(Bone.RightFoot, at).Place.Y) - Sole;
            if (isClose)
                foot = hips.Y - 1;
            foreach (var hand in (ReadOnlySpan<Bone>)[Bone.LeftHand, Bone.RightHand])
                top = MathF.Max(top, person.JointAt(hand, at).Place.Y + 1);
            middle += hips with { Y = (top + foot) / 2 };
            reach += (top - foot) / 2;
        }
        return (middle / Samples, reach / Samples);
    }

    /// <summary>The direction in which somebody shows his face and his chest, in degrees.</summary>
    public float FrontOf(ReplaySubject subject, float time)
    {
        if (PersonOf(subject) is not { } person)
            return OffSide;
        var chest = Forward(person.JointAt(Bone.Chest, time).Turn);
        var head = Forward(person.JointAt(Bone.Head, time).Turn);
        return Turn.YawOf(chest + head);
    }

    static Vector3 Forward(Quaternion turn) => Vector3.Normalize(Vector3.Transform(Vector3.UnitZ, turn) with { Y = 0 });
}

using System.Numerics;
using Zorvanta.Platform.Geometry;
using Zorvanta.Platform.Interface;
using Zorvanta.Platform.Motion;

namespace Zorvanta.Game.Umpiring.Replays;

/// <summary>
/// Ball and blade as they meet. Play lets a ball go off as soon as it is near the bat; in slow motion one would see it fly by, or through
/// the blade. So here it flies straight on to the middle of the blade, lies there for a blink, and goes off its face.
/// </summary>
sealed class BladeContact
{
    /// <summary>Seconds that the ball lies on the blade.</summary>
    public const float Lying = 0.022f;

    // Seconds over which it leaves its recorded way before, and comes back to it later.
    const float Astray = 0.15f;

    // Play takes the ball to the bat within its last steps: so many seconds before, it is still on its own way.
    const float Undisturbed = 0.015f;
    const float Measured = 0.02f;

    // A bat that is still beside his pad meets the ball later, in steps of some seconds: so far should the ball be from his legs.
    const float Step = 0.005f;
    const int LatestStep = 9;
    const float FromLegs = 5;

    // Arms that have gone out to the ball look stronger than a bat that still hangs beside him: so much does every unit from his hips count.
    const float FarthestOut = 9;
    const float Outwards = 0.4f;

    // How steeply it flies off the face at least: a cut sends it away beside the bat.
    const float Steepness = 0.5f;

    // Where on the blade, as the resting bat has it: between its toe and its shoulder, with the ball on its surface.
    const float Toe = -7.5f;
    const float Shoulder = -6.9f;
    const float Surface = 0.5f;
    const float Ground = 0.36f;

    static readonly Bone[] legs = [Bone.LeftThigh, Bone.LeftShin, Bone.LeftFoot, Bone.RightThigh, Bone.RightShin, Bone.RightFoot];

    readonly PersonRecorder striker;
    readonly Func<float, Vector3> recorded;
    readonly float recordedMoment;
    readonly float late;
    readonly Vector3 spot;
    readonly Vector3 aside;

    /// <param name="recorded">Where the ball was at a time of the recording.</param>
    /// <param name="moment">When it met the bat in play.</param>
    public BladeContact(PersonRecorder striker, Func<float, Vector3> recorded, float moment)
    {
        this.striker = striker;
        this.recorded = recorded;
        recordedMoment = moment;
        var bat = BatAt(moment);
        var near = Vector3.Transform(recorded(moment) - bat.Position, Quaternion.Inverse(bat.Rotation));
        spot = new(0, Math.Clamp(near.Y, Toe, Shoulder), Surface);
        late = Enumerable.Range(0, LatestStep + 1).Select(static step => step * Step).MaxBy(FreedomAfter);
        aside = SpotAt(Moment) - Coming(0);
    }

    /// <summary>When they meet.</summary>
    public float Moment => recordedMoment + late;

    /// <summary>When the ball leaves the blade.</summary>
    public float End => Moment + Lying;

    /// <summary>Where the ball lies on the blade, or has lain.</summary>
    public Vector3 SpotAt(float time) => BatAt(time).Carry(spot);

    /// <summary>Straight off the blade's face.</summary>
    public Vector3 OffAt(float time) => BatAt(time).Forward;

    /// <summary>Where the ball is seen.</summary>
    public Vector3 BallAt(float time)
    {
        var place =
            time < Moment ? Arriving(time)
            : time < End ? SpotAt(time)
            : Leaving(time);
        return place with { Y = MathF.Max(place.Y, Ground) };
    }

    Place BatAt(float time) => striker.JointAt(Bone.Prop, time);

    Vector3 Arriving(float time)
    {
        float near = Ease.Cross(Math.Clamp(1 - (Moment - time) / Astray, 0, 1));
        return Coming(recordedMoment - time + late * near) + near * aside;
    }

    // Where it would be so many seconds before it meets the bat, if play let it fly on until then.
    Vector3 Coming(float before)
    {
        if (before > Undisturbed)
            return recorded(recordedMoment - before);
        var last = recorded(recordedMoment - Undisturbed);
        var step = last - recorded(recordedMoment - Undisturbed - Measured);
        return last + step * ((Undisturbed - before) / Measured);
    }

    Vector3 Leaving(float time)
    {
        var (from, off) = (SpotAt(End), OffAt(End));
        var way = recorded(recordedMoment + time - End) - recorded(recordedMoment);
        float ahead = Vector3.Dot(way, off);
        float least = Steepness * way.Length() + MathF.Max(Vector3.Dot(SpotAt(time) - from, off), 0); // the blade comes after it
        var free = from + way + off * MathF.Max(least - ahead, 0);
        return Vector3.Lerp(recorded(time), free, Ease.Cross(Math.Clamp(1 - (time - End) / Astray, 0, 1)));
    }

    // How freely the ball would be seen, if it met the bat so much later; beyond some distance the time of play counts.
    float FreedomAfter(float seconds)
    {
        float time = recordedMoment + seconds;
        var (ball, joints) = (SpotAt(time), striker.JointsAt(time, legs));
        float free = Enumerable.Range(0, legs.Length - 1).Where(static leg => leg != 2).Min(DistanceFrom);
        var ahead = (ball - striker.JointAt(Bone.Pelvis, time).Position) with { Y = 0 };
        return MathF.Min(free, FromLegs) + Outwards * MathF.Min(ahead.Length(), FarthestOut) - seconds;

        float DistanceFrom(int leg) => Segment.Distance(ball, joints[leg].Position, joints[leg + 1].Position);
    }
}

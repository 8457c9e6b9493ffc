using System.Numerics;
using Zorvanta.Game.Art;
using Zorvanta.Game.BallPlay.Batting;
using Zorvanta.Game.Presentation.CutScenes.Captions;
using Zorvanta.Game.Presentation.CutScenes.Staging;
using Zorvanta.Platform.Drawing;
using Zorvanta.Platform.Interface;
using Zorvanta.Platform.Motion;

namespace Zorvanta.Game.Tests.Presentation;

/// <summary>One moment of a scene as it is framed, with the panel that lies over it: finds what spoils the picture.</summary>
sealed class ScenePicture
{
    const float Aspect = 16f / 9;

    // Half of a man's width, of his head's too, and his height.
    const float Shoulder = 3.6f;
    const float Temple = 1.7f;
    const float Tall = 18;

    // Parts of the picture's height: who is so tall is seen at all, or stands in front.
    const float Seen = 0.1f;
    const float Near = 0.7f;

    const float HighUp = 40;

    // Against a man beside him, of whom one sees at least so much as a part of the picture's height.
    const float Large = 0.5f;
    const float AsTall = 0.86f;
    const float FarBehind = 0.62f;

    // Rows of so many people show by themselves how deep the picture is.
    const int Crowd = 5;
    const float InCrowd = 0.25f;

    readonly Camera camera;
    readonly Box? panel;
    readonly List<Man> seen = [];
    readonly List<string> headless = [];

    /// <param name="Head">In the picture; Z is how far away he is.</param>
    /// <param name="Scale">A unit at his place, as a part of the picture's height.</param>
    readonly record struct Man(string Role, Actor Actor, Vector3 Head, float Scale);

    /// <param name="caption">What lies over it, if anything does.</param>
    public ScenePicture(Camera camera, IReadOnlyDictionary<string, Performer> people, ICaption? caption = null)
    {
        this.camera = camera;
        panel = caption?.Place(Layout.Canvas.Inset(Space.Margin, Space.Title));
        foreach (var (role, performer) in people.DistinctBy(static one => one.Value))
        {
            var head = Place(performer.Actor, Bone.Head);
            float scale = 1 / (2 * head.Z * MathF.Tan(camera.FieldOfView * MathF.PI / 360));
            float shoulder = Shoulder * scale / Aspect;
            bool isInside = head.Z > 0 && head.X > -shoulder && head.X < 1 + shoulder && head.Y is > -0.1f and < 1;
            if (isInside && scale * Tall > Seen && !performer.Actor.IsUnseen)
                seen.Add(new(role, performer.Actor, head, scale));
            if (head is { Z: > 0, Y: < -0.1f } && !performer.Actor.IsUnseen && IsInside(Place(performer.Actor, Bone.Pelvis)))
                headless.Add(role);
        }
    }

    /// <summary>From high up one looks at the ground.</summary>
    public bool IsEmpty => seen.Count == 0 && camera.Position.Y < HighUp;

    Man[] InFront => [.. seen.Where(man => man.Scale * Tall > Near && IsSharp(man))];

    /// <summary>Whose face, hand or raised bat is cut, and by what.</summary>
    public IEnumerable<string> Cuts()
    {
        foreach (string role in headless)
            yield return $"{role} without a head";
        foreach (var (role, man, head, scale) in InFront)
        {
            float temple = Temple * scale / Aspect;
            if (head.X < temple || head.X > 1 - temple)
            {
                yield return $"{role} at the side";
                continue;
            }
            foreach (var hand in (Bone[])[Bone.LeftFingersTip, Bone.RightFingersTip])
            {
                var tip = Place(man, hand);
                if (tip.Y < 1 && !IsInside(tip))
                    yield return $"{role}'s hand at the edge";
                else if (IsHidden(tip))
                    yield return $"{role}'s hand by the panel";
            }
            foreach (var elbow in (Bone[])[Bone.LeftForearm, Bone.RightForearm])
                if (IsHidden(Place(man, elbow)))
                    yield return $"{role}'s elbow by the panel";
            if (!man.Motion.Current.StartsWith("bat_", StringComparison.Ordinal))
                continue;
            var toe = camera.Project(ToeOf(man), Aspect);
            if (Place(man, Bone.Prop).Y < 1 && toe.Y < 1 && !IsInside(toe))
                yield return $"{role}'s bat at the edge";
            if (IsHidden(Place(man, Bone.Prop)) || IsHidden(toe))
                yield return $"{role}'s bat by the panel";
        }
    }

    /// <summary>Two who do the same at the same time. Those who face each other may: they shake hands.</summary>
    public IEnumerable<string> Twins()
    {
        const float inStep = 0.12f;
        const float shortest = 2;
        var men = InFront;
        foreach (var (index, (role, man, _, _)) in men.Index())
        foreach (var other in men.Take(index))
        {
            var (one, two) = (man.Motion, other.Actor.Motion);
            bool isSame = one.Current == two.Current && one.Mirrored == two.Mirrored && MathF.Abs(one.Time - two.Time) < inStep;
            bool isLong = Motions.Of(man.Host)[one.Current].Length >= shortest;
            if (isSame && isLong && Vector3.Dot(man.Object.Place.Forward, other.Actor.Object.Place.Forward) > 0)
                yield return $"{other.Role} and {role}: {one.Current}";
        }
    }

    /// <summary>
    /// Who looks like a child: he is a little farther away than another, and so a head smaller. How tall somebody is shows only while he stands,
    /// not in a dive and not on a bench.
    /// </summary>
    public IEnumerable<string> Children()
    {
        var sharp = seen.FindAll(man => man.Scale * Tall > InCrowd && IsSharp(man));
        return from one in sharp
            where IsStanding(one.Actor) && sharp.Count < Crowd && one.Scale * Tall > Large
            from other in sharp
            where IsStanding(other.Actor) && other.Scale / one.Scale is > FarBehind and < AsTall
            select $"{other.Role} beside {one.Role}";
    }

    /// <summary>Of whom one sees only what sticks out from behind another.</summary>
    public IEnumerable<string> Hidden()
    {
        var sharp = seen.FindAll(IsSharp);
        return from one in sharp
            where one.Scale * Tall > Large && sharp.Count(man => man.Scale * Tall > InCrowd) < Crowd
            from other in sharp
            where other.Scale < one.Scale * FarBehind && MathF.Abs(other.Head.X - one.Head.X) < Shoulder * one.Scale / Aspect
            select $"{other.Role} behind {one.Role}";
    }

    /// <summary>Who stretches a hand out to another's hand, shoulder or brow, and ends in the air before it.</summary>
    public IEnumerable<string> MissedHands()
    {
        const float touching = 0.75f;
        const float onShoulder = 1.6f;
        const float onBrow = 2.6f;
        return from one in seen
            where one.Actor.Motion.WantsPartner
            let others = seen.FindAll(other => other.Actor != one.Actor)
            let gap = Palms(one.Actor)
                .SelectMany(palm =>
                    others.SelectMany(other =>
                        Palms(other.Actor)
                            .Select(theirs => Vector3.Distance(palm, theirs) - touching)
                            .Concat(Shoulders(other.Actor).Select(theirs => Vector3.Distance(palm, theirs) - onShoulder))
                            .Append(Vector3.Distance(palm, other.Actor.Joint(Bone.Head)) - onBrow)
                    )
                )
                .Append(float.PositiveInfinity)
                .Min()
            where gap > 0
            select $"{one.Role} touches nobody in {one.Actor.Motion.Current}";
    }

    static IEnumerable<Vector3> Shoulders(Actor man) => [man.Joint(Bone.LeftUpperArm), man.Joint(Bone.RightUpperArm)];

    static IEnumerable<Vector3> Palms(Actor man) =>
        from hand in (Bone[])[Bone.LeftHand, Bone.RightHand]
        let palm = new Vector3(hand == Bone.RightHand ? 0.34f : -0.34f, -0.87f, 0)
        select man.Joint(hand) + Vector3.Transform(palm, man.Object.Rotation * man.Motion.Pose.Joint(hand).Turn);

    bool IsSharp(Man man) => camera.BlurBeyond <= 0 || man.Head.Z < camera.BlurBeyond;

    static bool IsStanding(Actor man)
    {
        const float seat = 5.5f;
        var hips = man.Joint(Bone.Pelvis);
        var back = man.Joint(Bone.Head) - hips;
        return back.Y > back.Length() / 2 && hips.Y - man.Object.Place.Position.Y > seat;
    }

    static bool IsInside(Vector3 point) => point is { X: > 0 and < 1, Y: > 0 and < 1 };

    static Vector3 ToeOf(Actor man) =>
        man.Joint(Bone.Prop) + Vector3.Transform(BatsmanBody.BatToe, man.Object.Rotation * man.Motion.Pose.Joint(Bone.Prop).Turn);

    Vector3 Place(Actor man, Bone bone) => camera.Project(man.Joint(bone), Aspect);

    bool IsHidden(Vector3 point)
    {
        var (x, y) = (point.X * Ui.Width, point.Y * Ui.Height);

        // What comes out again below a panel looks torn off.
        return panel is { } band && y > band.Top && y < Ui.Height && x < band.Right - (y - band.Top) * Space.Lean;
    }
}

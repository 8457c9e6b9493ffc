using System.Numerics;
using Zorvanta.Game.Art;
using Zorvanta.Game.BallPlay.Batting;
using Zorvanta.Game.Presentation.CutScenes.Captions;
using Zorvanta.Game.Presentation.CutScenes.Staging;
using Zorvanta.Platform.Drawing;
using Zorvanta.Platform.Interface;
using Zorvanta.Platform.Motion;

namespace Zorvanta.Game.Tests.Presentation;

/// <summary>One moment of a scene in its picture, with the caption over it. It finds everything that spoils the picture.</summary>
sealed class ScenePicture
{
    const float Aspect = 16f / 9;

    // Half a person's width, half that of his head, and his height.
    const float HalfWidth = 3.6f;
    const float HalfHead = 1.7f;
    const float Height = 18;

    // A person who takes this share of the picture's height counts as seen, and from the second on as in front.
    const float SeenShare = 0.1f;
    const float FrontShare = 0.7f;

    const float HighUp = 40;

    // How large a person in front must be, and the sizes relative to him at which somebody else looks like a child beside him.
    const float LargeShare = 0.5f;
    const float MostRelativeSize = 0.86f;
    const float LeastRelativeSize = 0.62f;

    // With this many people of this size, the picture shows by itself how deep it is.
    const int CrowdSize = 5;
    const float CrowdShare = 0.25f;

    readonly Camera camera;
    readonly Box? panel;
    readonly List<Man> seen = [];
    readonly List<string> headless = [];

    /// <param name="Head">The place of his head in the picture. Z is its distance.</param>
    /// <param name="Scale">The share of the picture's height that one unit takes where he stands.</param>
    readonly record struct Man(string Role, Actor Actor, Vector3 Head, float Scale);

    public ScenePicture(Camera camera, IReadOnlyDictionary<string, Performer> people, ICaption? caption = null)
    {
        this.camera = camera;
        panel = caption?.Place(Layout.Canvas.Inset(Space.Margin, Space.Title));
        foreach (var (role, performer) in people.DistinctBy(static one => one.Value))
        {
            var head = Place(performer.Actor, Bone.Head);
            float scale = 1 / ViewAngle.HeightAt(head.Z, camera.FieldOfView);
            float shoulder = HalfWidth * scale / Aspect;
            bool isInside = head.Z > 0 && head.X > -shoulder && head.X < 1 + shoulder && head.Y is > -0.1f and < 1;
            if (isInside && scale * Height > SeenShare && !performer.Actor.IsUnseen)
                seen.Add(new(role, performer.Actor, head, scale));
            if (head is { Z: > 0, Y: < -0.1f } && !performer.Actor.IsUnseen && IsInside(Place(performer.Actor, Bone.Pelvis)))
                headless.Add(role);
        }
    }

    /// <summary>Whether nobody is seen. From high up, the picture shows the ground instead.</summary>
    public bool IsEmpty => seen.Count == 0 && camera.Position.Y < HighUp;

    Man[] InFront => [.. seen.Where(man => man.Scale * Height > FrontShare && IsSharp(man))];

    /// <summary>People whose face, hand or raised bat is cut off, and by what.</summary>
    public IEnumerable<string> Cuts()
    {
        foreach (string role in headless)
            yield return $"{role} without a head";
        foreach (var (role, man, head, scale) in InFront)
        {
            float temple = HalfHead * scale / Aspect;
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

    /// <summary>Pairs who do the same at the same time. People who face each other may do so, for example when they shake hands.</summary>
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
    /// People who look like a child, because they stand a little farther away than somebody else. This only counts while both stand.
    /// </summary>
    public IEnumerable<string> Children()
    {
        var sharp = seen.FindAll(man => man.Scale * Height > CrowdShare && IsSharp(man));
        return from one in sharp
            where IsStanding(one.Actor) && sharp.Count < CrowdSize && one.Scale * Height > LargeShare
            from other in sharp
            where IsStanding(other.Actor) && other.Scale / one.Scale is > LeastRelativeSize and < MostRelativeSize
            select $"{other.Role} beside {one.Role}";
    }

    /// <summary>People of whom only a part sticks out from behind somebody else.</summary>
    public IEnumerable<string> Hidden()
    {
        var sharp = seen.FindAll(IsSharp);
        return from one in sharp
            where one.Scale * Height > LargeShare && sharp.Count(man => man.Scale * Height > CrowdShare) < CrowdSize
            from other in sharp
            where other.Scale < one.Scale * LeastRelativeSize && MathF.Abs(other.Head.X - one.Head.X) < HalfWidth * one.Scale / Aspect
            select $"{other.Role} behind {one.Role}";
    }

    /// <summary>People who want to touch a hand, a shoulder or a forehead, but touch nothing.</summary>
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

        // even below the caption nothing may be seen: it would look cut in two
        return panel is { } band && y > band.Top && y < Ui.Height && x < band.Right - (y - band.Top) * Space.Lean;
    }
}

using System.Numerics;
using System.Runtime.CompilerServices;
using Zorvanta.Game.Art;
using Zorvanta.Game.BallPlay.Batting;
using Zorvanta.Platform.Geometry;
using Zorvanta.Platform.Motion;

namespace Zorvanta.Game.Umpiring.Replays;

/// <summary>
/// Records a person bone by bone, the bat among them: so the replay has every step, glance and reach that was fitted to the ball.
/// </summary>
sealed class PersonRecorder(Actor actor) : ObjectRecorder
{
    // The soft joints after the prop follow from the others.
    const int Bones = (int)Bone.Prop + 1;

    // Seconds in which his look finds a new target, or leaves it.
    const float Finding = 0.2f;

    // Seconds in which his face changes.
    const float Changing = 0.1f;

    // Seconds around his effort in which his face shows it.
    const float Straining = 0.35f;
    static readonly Expression determined = Expression.Of(Mood.Strained) with { Firmness = 1 };

    // Whoever sees that he is out stares with his mouth open.
    static readonly Expression aghast = Expression.Of(Mood.Alarmed) with { Lids = -5 };

    readonly RecordedKeys<Key> keys = new();
    readonly Pose before = new();
    readonly Pose after = new();
    readonly SteadyGaze gaze = new();

    Vector3 watched;
    float attention;
    float sampledAt;

    /// <summary>Leaves him out of the picture where he would block the view.</summary>
    public bool IsHidden { get; set; }

    /// <summary>When he gives all his strength, if he does.</summary>
    public float? Effort { get; set; }

    /// <summary>The ball that he hits then, where it is seen.</summary>
    public Func<float, Vector3>? Hit { get; set; }

    /// <summary>When he hits, or would have hit: around then both of his hands hold the bat.</summary>
    public float? Stroke { get; set; }

    /// <summary>Since when he knows that he is out.</summary>
    public float? Beaten { get; set; }

    /// <summary>What he looks at in a replay, whatever he looked at in play, and until when.</summary>
    public (Vector3 Place, float Until)? Aim { get; set; }

    public override void Record()
    {
        keys.Clear();
        Aim = null;
        Effort = null;
        Hit = null;
        Stroke = null;
        Beaten = null;
        attention = 0;
    }

    public override void Sample(float time)
    {
        var pose = actor.Motion.Pose;
        ref var key = ref keys.Add(time);
        key.Place = actor.Object.Place;
        key.Root = pose.Root;
        key.PropPlace = pose.PropPlace;
        key.IsSeen = actor.Object.IsAwake;
        float passed = MathF.Max(0, time - sampledAt) / Finding;
        attention = Math.Clamp(attention + (actor.Motion.Watched == null ? -passed : passed), 0, 1);
        watched = actor.Motion.Watched ?? watched;
        sampledAt = time;
        (key.Watched, key.Attention) = (watched, attention);
        key.ShowsFace = actor.Motion.ShowsFace;
        for (int bone = 0; bone < Bones; bone++)
            key.Turns[bone] = pose[(Bone)bone];
    }

    public override void PlayBack(float time)
    {
        if (keys.IsEmpty)
            return;
        var place = PoseAt(time, out bool isSeen);
        var (first, second, part) = keys.Find(time);
        float attentive = float.Lerp(keys[first].Attention, keys[second].Attention, part);
        if (isSeen && HasAim(time))
            LookAtAim(place, time);
        else if (isSeen && IsStraining(time) && Hit != null)
            gaze.Apply(before, SeenFrom(place, Hit(time)), SeenFrom(place, actor.Host.View.Camera.Position), 1);
        else if (isSeen && attentive > 0)
        {
            var seen = Vector3.Lerp(keys[first].Watched, keys[second].Watched, part);
            gaze.Apply(before, seen, keys[first].ShowsFace ? SeenFrom(place, actor.Host.View.Camera.Position) : null, attentive);
        }
        if (Effort is { } effort)
            Show(determined, (Straining - MathF.Abs(time - effort)) / Changing);
        if (Beaten is { } beaten)
            Show(aghast, (time - beaten) / Changing);
        actor.Draw(before, place, isSeen && !IsHidden);
    }

    /// <summary>Where a joint was in the world, and how it was turned.</summary>
    public Place JointAt(Bone bone, float time) => JointsAt(time, [bone])[0];

    /// <summary>Several joints at one time.</summary>
    public Place[] JointsAt(float time, Bone[] bones)
    {
        if (keys.IsEmpty)
            return [.. bones.Select(_ => actor.Object.Place)];
        var place = PoseAt(time, out _);
        if (HasAim(time) && bones.Contains(Bone.Head))
            LookAtAim(place, time);
        return [.. bones.Select(JointNow)];

        Place JointNow(Bone bone)
        {
            var (turn, joint) = before.Joint(bone);
            return place.Carry(new Place(joint * actor.Object.WorldScale, turn));
        }
    }

    public override void StopPlayBack()
    {
        IsHidden = false;
        if (actor.Body != null)
            actor.Draw(actor.Motion.Pose, actor.Object.Place, actor.Object.IsAwake);
    }

    bool HasAim(float time) => time < Aim?.Until;

    // Changes "before".
    void LookAtAim(Place place, float time)
    {
        var (target, until) = Aim!.Value;
        gaze.Apply(before, SeenFrom(place, target), audience: null, MathF.Min((until - time) / Finding, 1));
    }

    bool IsStraining(float time) => Effort is { } effort && MathF.Abs(time - effort) < Straining;

    // Where he has been worked out, "after" is free again.
    void Show(Expression expression, float part)
    {
        if (part <= 0)
            return;
        after.CopyFrom(before);
        expression.Apply(after);
        for (var bone = Bone.Jaw; bone <= Bone.RightCheek; bone++)
            before[bone] = Quaternion.Slerp(before[bone], after[bone], MathF.Min(part, 1));
    }

    // A point of the world, as his body sees it.
    Vector3 SeenFrom(Place place, Vector3 point) =>
        Vector3.Transform(point - place.Position, Quaternion.Inverse(place.Rotation)) / actor.Object.WorldScale;

    // Leaves the pose in "before".
    Place PoseAt(float time, out bool isSeen)
    {
        var (first, second, part) = keys.Find(time);
        Unpack(keys[first], before);
        Unpack(keys[second], after);
        before.BlendHolding(before, after, part); // a fast swing would tear the bat out of his hands
        if (Stroke is { } stroke && MathF.Abs(time - stroke) < Straining)
            FirmGrip.Apply(before);
        isSeen = keys[first].IsSeen;
        var (from, to) = (keys[first].Place, keys[second].Place);
        return new(Vector3.Lerp(from.Position, to.Position, part), Quaternion.Slerp(from.Rotation, to.Rotation, part));
    }

    static void Unpack(in Key key, Pose pose)
    {
        pose.Root = key.Root;
        pose.PropPlace = key.PropPlace;
        for (int bone = 0; bone < Bones; bone++)
            pose[(Bone)bone] = key.Turns[bone];
    }

    struct Key
    {
        public Place Place;
        public Vector3 Root;
        public Vector3 PropPlace;
        public Vector3 Watched;
        public float Attention;
        public BoneTurns Turns;
        public bool IsSeen;
        public bool ShowsFace;
    }

    [InlineArray(Bones)]
    struct BoneTurns
    {
        Quaternion first;
    }
}

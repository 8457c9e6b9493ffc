using System.Numerics;
using Zorvanta.Game.BallPlay;
using Zorvanta.Platform.Geometry;
using Zorvanta.Platform.Motion;

namespace Zorvanta.Game.Umpiring.Replays;

/// <summary>
/// Somebody as he stands at one time, made of a few round parts. It tells how good a picture he makes from where, between 0 and 1: one
/// fault alone spoils it.
/// </summary>
sealed class Silhouette
{
    // A face and a chest are as good a little from the side as from straight ahead; a face is even seen a little from behind.
    const float FullFace = 0.65f;
    const float LeastFace = -0.4f;
    const float FullChest = 0.6f;

    // Who hits is seen from so far round his front that both of his eyes and all his teeth show: in profile a face is flat.
    const float FullFaceOfStroke = 0.76f;
    const float LeastFaceOfStroke = 0.2f;

    // From below one sees only his chin, from above only his helmet.
    const float Level = 0.35f;
    const float Steep = 0.8f;

    // What is left of a picture without a face, a chest, a bat, hands or the ball.
    const float NoFace = 0.01f;
    const float NoChest = 0.08f;
    const float NoBat = 0.05f;
    const float NoHands = 0.4f;
    const float NoBall = 0.15f;
    const float BehindWicket = 0.4f;

    // Or of one in which he seems to sit on the wicket behind him.
    const float OnWicket = 0.2f;

    // A picture that a man fills shows so much beside him, above and below, in his plane; and nothing that has almost reached the eye.
    const float Beside = 23;
    const float BesideAtMost = 28;
    const float Above = 19;
    const float AboveAtMost = 22;
    const float AtEye = 0.8f;

    // It is drawn larger than it is, with its trail. So near to a hand it is seen as long as the hand is.
    const float BallRadius = 0.6f;
    const float InHand = 1.8f;

    // Before or behind his head it seems to hit him, and even where it only touches it.
    const float FromHead = 0.8f;

    // A hand, a bat or a ball that has the body behind it is seen less well than one before the sky.
    // A ball bursts on a blade, and its sparks are seen even before white pads.
    const float BeforeBody = 0.55f;
    const float BallBeforeBody = 0.4f;
    const float BallBeforePads = 0.1f;
    const float BurstBeforeBody = 0.7f;

    // The blade hides a ball on its other side, and from beside it only half.
    const float FarSide = 0.6f;
    const float NearSide = -0.1f;

    // Who plays with his gloves at his chin seems to hide behind them: so far from the middle of his face they are free of it.
    const float AtChin = 1.9f;
    const float OffChin = 3.4f;
    const float NoChin = 0.3f;

    // A bat that points at the eye is none from here on, and so is a forearm, which looks like a stump.
    const float FullLength = 0.75f;

    // Seen from its edge, a blade is a stick: so far has its face to be turned to the eye.
    const float FullBlade = 0.6f;
    const float FullBladeOfStroke = 0.8f;
    const float Edge = 0.12f;
    const float Stump = 0.8f;
    const float StumpsFault = 2;

    // What is left of a picture whose arms are lost before or behind the trunk.
    const int ArmParts = 4;
    const float LostArms = 0.2f;
    const float FullArms = 0.65f;
    const float NoArms = 0.25f;

    // A long stride is seen from beside it: from ahead, its man would be a stub.
    const float NoStride = 0.25f;
    const float ShortStride = 0.3f;
    const float FullStride = 0.8f;

    // Legs of which one hides the other look like one: so far beside each other are their feet or knees.
    const float OneLeg = 0.12f;
    const float Together = 0.8f;
    const float Apart = 2.4f;

    // Who seems to stand on one leg, or on none, spoils a picture more than a foreshortened arm does. A stroke from ahead shows his face and
    // his chest instead.
    const float LegsMatter = 1.5f;
    const float LegsMatterInStroke = 0.7f;

    // A thigh that points at the eye is lost behind its own knee.
    const float WholeThigh = 0.6f;
    const float LostThigh = 0.92f;
    const float NoThigh = 0.25f;

    // Pads are so much thicker than legs, and hide more of a bat; gloves hide a chin.
    const float Pad = 0.4f;
    const float Hand = 0.7f;
    const float Glove = 0.85f;

    /// <summary>What has to be known of him.</summary>
    public static readonly Bone[] Bones =
    [
        Bone.Head,
        Bone.Chest,
        Bone.Pelvis,
        Bone.LeftUpperArm,
        Bone.LeftForearm,
        Bone.LeftHand,
        Bone.RightUpperArm,
        Bone.RightForearm,
        Bone.RightHand,
        Bone.LeftThigh,
        Bone.LeftShin,
        Bone.LeftFoot,
        Bone.RightThigh,
        Bone.RightShin,
        Bone.RightFoot,
        Bone.Prop,
    ];

    static readonly Vector3[] features = [new(-0.45f, 1.2f, 1), new(0.45f, 1.2f, 1), new(0, 0.45f, 1)];
    static readonly Vector3 middleOfHead = new(0, 1.4f, 0);
    static readonly Vector3 breast = new(0, 0.6f, 1.2f);
    static readonly Vector3 knuckles = Skeleton.RightArm * 0.8f;
    static readonly Vector3[] blade = [new(0, -3.6f, 0), new(0, -5.2f, 0), new(0, -6.8f, 0), new(0, -8.3f, 0)];

    readonly Part[] parts;
    readonly Vector3[] face;
    readonly Vector3[] hands;
    readonly Vector3[] bat;
    readonly Vector3 chest;
    readonly Vector3 hips;
    readonly Vector3[] thighs;
    readonly Vector3 feetApart;
    readonly Vector3 kneesApart;
    readonly Vector3 faceWay;
    readonly Vector3 faceUp;
    readonly Vector3 chestWay;
    readonly Vector3 batWay;
    readonly Vector3? ball;

    /// <param name="ball">Where the ball is, if it should be seen then.</param>
    public Silhouette(PersonRecorder person, float time, bool hasBat, Vector3? ball)
        : this(person.JointsAt(time, Bones), hasBat, ball) { }

    /// <param name="at">Where his joints are.</param>
    /// <param name="ball">Where the ball is, if it should be seen then.</param>
    public Silhouette(Place[] at, bool hasBat, Vector3? ball)
    {
        var (head, trunk, prop) = (at[0], at[1], at[^1]);
        hips = at[2].Position;
        thighs = [at[10].Position - at[9].Position, at[13].Position - at[12].Position];
        (kneesApart, feetApart) = (at[10].Position - at[13].Position, at[11].Position - at[14].Position);
        var (left, right) = (at[5].Carry(knuckles with { X = -knuckles.X }), at[8].Carry(knuckles));
        face = [.. features.Select(head.Carry)];
        chest = trunk.Carry(breast);
        hands = [left, right];
        this.ball = ball is { } some && hands.All(hand => Vector3.Distance(hand, some) > InHand) ? ball : null;
        bat = hasBat ? [.. blade.Select(prop.Carry)] : [];
        (faceWay, faceUp) = (head.Forward, Vector3.Transform(Vector3.UnitY, head.Rotation));
        (chestWay, batWay) = (trunk.Forward, prop.Forward);
        var middle = head.Carry(middleOfHead);
        float padded = hasBat ? Pad : 0;
        float hand = hasBat ? Glove : Hand;
        parts =
        [
            new(Limb.Head, middle, middle, 1.2f),
            new(Limb.Trunk, hips, trunk.Carry(Vector3.UnitY), 1.5f),
            new(Limb.LeftArm, at[3].Position, at[4].Position, 0.55f),
            new(Limb.LeftArm, at[4].Position, at[5].Position, 0.5f),
            new(Limb.LeftHand, left, left, hand),
            new(Limb.RightArm, at[6].Position, at[7].Position, 0.55f),
            new(Limb.RightArm, at[7].Position, at[8].Position, 0.5f),
            new(Limb.RightHand, right, right, hand),
            new(Limb.Leg, at[9].Position, at[10].Position, 0.9f + padded),
            new(Limb.Leg, at[10].Position, at[11].Position, 0.8f + padded),
            new(Limb.Leg, at[12].Position, at[13].Position, 0.9f + padded),
            new(Limb.Leg, at[13].Position, at[14].Position, 0.8f + padded),
        ];
        if (hasBat)
            parts = [.. parts, new(Limb.Bat, bat[0], bat[^1], 0.75f)];
        if (this.ball is { } flying)
            parts = [.. parts, new(Limb.Ball, flying, flying, BallRadius)];
        var wicket = new Vector3(0, 0, MathF.CopySign(Creases.Bowling, hips.Z));
        parts = [.. parts, new(Limb.Wicket, wicket, wicket with { Y = 6 }, 2.5f)];
    }

    enum Limb
    {
        Head,
        Trunk,
        LeftArm,
        LeftHand,
        RightArm,
        RightHand,
        Leg,
        Bat,
        Ball,
        Wicket,
    }

    /// <summary>He plays a ball: where his arms are before his chest, one sees the blade's face, and both of his eyes.</summary>
    public bool IsStroke { get; init; }

    /// <summary>His wicket breaks: he has turned round to it, and his face tells more than his chest.</summary>
    public bool IsBeaten { get; init; }

    // A ball that is so near to the blade bursts on it.
    bool IsOnBlade => bat.Length > 0 && ball is { } flying && bat.Min(point => Vector3.Distance(point, flying)) < InHand;

    public Vector3 Face => face[0];

    public float From(Vector3 eye)
    {
        float worth = FaceFrom(eye);
        if (worth <= NoFace)
            return worth;
        float body =
            ChestFrom(eye) * BatFrom(eye) * BallFrom(eye) * LegsFrom(eye) * WicketFrom(eye) * (IsStroke ? ChinFrom(eye) : ArmsFrom(eye));
        return worth * (IsBeaten ? MathF.Sqrt(body) : body);
    }

    // 0 up to one value, 1 from another.
    static float Between(float value, float none, float all) => Math.Clamp((value - none) / (all - none), 0, 1);

    static float Worth(float seen, float without) => without + (1 - without) * seen;

    float FaceFrom(Vector3 eye)
    {
        var way = Vector3.Normalize(eye - face[0]);
        var (least, full) = IsStroke ? (LeastFaceOfStroke, FullFaceOfStroke) : (LeastFace, FullFace);
        float turned = Between(Vector3.Dot(faceWay, way), least, full) * (1 - Between(MathF.Abs(Vector3.Dot(faceUp, way)), Level, Steep));
        if (turned == 0)
            return NoFace;
        float seen = 0;
        foreach (var feature in face)
            seen += (1 - Hidden(feature, eye, Limb.Head).Before) / face.Length;
        return Worth(turned * seen * seen * seen, NoFace);
    }

    float ChestFrom(Vector3 eye)
    {
        float turned = Math.Clamp(Vector3.Dot(chestWay, Vector3.Normalize(eye - chest)) / FullChest, 0, 1);
        return Worth(turned * (IsStroke ? 1 : 1 - 0.5f * Hidden(chest, eye, Limb.Trunk).Before), NoChest);
    }

    float BatFrom(Vector3 eye)
    {
        if (bat.Length == 0)
            return 1;
        float seen = 0;
        foreach (var point in bat)
            seen += Clear(point, eye, Limb.Bat) / bat.Length;
        float along = Vector3.Dot(Vector3.Normalize(bat[^1] - bat[0]), Vector3.Normalize(eye - bat[^1]));
        float broad = MathF.Min(
            MathF.Abs(Vector3.Dot(batWay, Vector3.Normalize(eye - bat[^1]))) / (IsStroke ? FullBladeOfStroke : FullBlade),
            1
        );
        float length = MathF.Min((1 - along * along) / (FullLength * FullLength), 1);
        if (IsStroke)
            (length, broad) = (length * length, broad * broad); // a stub that bursts into sparks is no bat, nor is a strip
        return Worth(seen * length * Worth(broad, Edge), NoBat);
    }

    float HandsFrom(Vector3 eye) => Worth((Clear(hands[0], eye, Limb.LeftHand) + Clear(hands[1], eye, Limb.RightHand)) / 2, NoHands);

    float BallFrom(Vector3 eye) =>
        ball is { } seen ? Worth(InPicture(seen, eye) * Clear(seen, eye, Limb.Ball, BallRadius) * BesideBlade(seen, eye), NoBall) : 1;

    float BesideBlade(Vector3 seen, Vector3 eye) =>
        IsOnBlade ? Between(Vector3.Dot(batWay, Vector3.Normalize(eye - seen)), -FarSide, NearSide) : 1;

    float InPicture(Vector3 point, Vector3 eye)
    {
        var way = (eye - hips) with { Y = 0 };
        float away = way.Length();
        way /= away;
        float nearer = Vector3.Dot(point - hips, way) / away;
        if (nearer > AtEye)
            return 0;
        float larger = 1 / (1 - nearer);
        float across = MathF.Abs(Vector3.Dot(point - hips, Vector3.Cross(way, Vector3.UnitY))) * larger;
        float up = eye.Y + (point.Y - eye.Y) * larger;
        return Between(across, BesideAtMost, Beside) * Between(up, AboveAtMost, Above) * Between(up, -1, 0);
    }

    // How long his arms are in the picture, and how much of them has nothing before or behind it: or hands would grow out of his chest.
    float ArmsFrom(Vector3 eye)
    {
        float seen = 0;
        float worst = 0;
        foreach (var part in parts)
        {
            if (part.Limb is not (Limb.LeftArm or Limb.RightArm))
                continue;
            var (middle, arm) = ((part.From + part.To) / 2, part.To - part.From);
            float along = Vector3.Dot(Vector3.Normalize(arm), Vector3.Normalize(eye - middle));
            worst = MathF.Max(worst, along);
            seen += MathF.Sqrt(1 - along * along) * Clear(middle, eye, part.Limb) / ArmParts;
        }
        return HandsFrom(eye) * Worth(Between(seen, LostArms, FullArms), NoArms) * (1 - StumpsFault * MathF.Max(worst - Stump, 0));
    }

    float ChinFrom(Vector3 eye)
    {
        var way = Vector3.Normalize(eye - face[0]);
        float nearest = hands.Min(hand => Vector3.Cross(hand - parts[0].From, way).Length());
        return Worth(Between(nearest, AtChin, OffChin), NoChin);
    }

    float LegsFrom(Vector3 eye)
    {
        var across = Vector3.Normalize(Vector3.Cross(eye - hips, Vector3.UnitY));
        float feet = MathF.Abs(Vector3.Dot(feetApart, across));
        float apart = MathF.Max(feet, MathF.Abs(Vector3.Dot(kneesApart, across)));
        float stride = Between(feet / MathF.Max(feetApart.Length(), Apart), ShortStride, FullStride);
        var way = Vector3.Normalize(eye - hips);
        float lost = thighs.Max(thigh => Between(Vector3.Dot(Vector3.Normalize(thigh), way), WholeThigh, LostThigh));
        float seen = Worth(Between(apart, Together, Apart), OneLeg) * Worth(stride, NoStride) * Worth(1 - lost, NoThigh);
        return MathF.Pow(seen, IsStroke ? LegsMatterInStroke : LegsMatter);
    }

    float WicketFrom(Vector3 eye)
    {
        float hidden = 0;
        foreach (var point in (ReadOnlySpan<Vector3>)[chest, hips])
        {
            float away = Vector3.Distance(eye, point);
            var (cover, depth) = parts[^1].Over(point, (eye - point) / away, 0);
            if (depth > 0 && depth < away)
                hidden = MathF.Max(hidden, cover);
        }
        var seat = hips with { Y = hips.Y / 2 };
        var (stool, behind) = parts[^1].Over(seat, Vector3.Normalize(eye - seat), 0);
        return Worth(1 - hidden, BehindWicket) * (behind < 0 ? Worth(1 - stool, OnWicket) : 1);
    }

    float Clear(Vector3 point, Vector3 eye, Limb own, float radius = 0)
    {
        var (before, behind) = Hidden(point, eye, own, radius);
        return (1 - before) * (1 - behind);
    }

    // How much of him is between a point and the eye, and how much of the point is lost before what is behind it.
    (float Before, float Behind) Hidden(Vector3 point, Vector3 eye, Limb own, float radius = 0)
    {
        float away = Vector3.Distance(eye, point);
        var way = (eye - point) / away;
        var (before, behind) = (0f, 0f);
        foreach (var part in parts)
        {
            if (part.Limb == own || (own, part.Limb) is (Limb.Ball, Limb.Wicket) or (Limb.Trunk, Limb.Ball))
                continue;
            if ((own, part.Limb) is (Limb.Ball, Limb.Bat) && IsOnBlade)
                continue;
            bool isAtHead = (own, part.Limb) is (Limb.Ball, Limb.Head);
            var (cover, depth) = part.Over(point, way, isAtHead ? radius + FromHead : radius);
            if (depth > away)
                continue;
            if (depth > 0)
                before = MathF.Max(before, cover);
            else
                behind = MathF.Max(behind, cover * LostBefore(part.Limb, own));
        }
        return (before, behind);
    }

    float LostBefore(Limb background, Limb own) =>
        (background, own) switch
        {
            (Limb.Wicket, _) or (Limb.Bat, Limb.Ball) => 0,
            (Limb.Head, Limb.Ball) => 1,
            (_, Limb.Ball) when IsOnBlade => 1 - BurstBeforeBody,
            (Limb.Leg, Limb.Ball) when bat.Length > 0 => 1 - BallBeforePads,
            (_, Limb.Ball) => 1 - BallBeforeBody,
            _ => 1 - BeforeBody,
        };

    readonly record struct Part(Limb Limb, Vector3 From, Vector3 To, float Radius)
    {
        // Seen along a way, its edge is so soft.
        const float Soft = 0.5f;

        // How much it covers what lies on a line, and how far before the point.
        public (float Cover, float Depth) Over(Vector3 point, Vector3 way, float radius)
        {
            var (from, to) = (From - point, To - point);
            var (near, far) = (Vector3.Dot(from, way), Vector3.Dot(to, way));
            var (start, end) = (from - near * way, to - far * way);
            var along = end - start;
            float length = along.LengthSquared();
            float part = length > 0 ? Math.Clamp(-Vector3.Dot(start, along) / length, 0, 1) : 0;
            float distance = (start + part * along).Length();
            return (Math.Clamp((Radius + radius - distance) / Soft + 0.5f, 0, 1), float.Lerp(near, far, part));
        }
    }
}

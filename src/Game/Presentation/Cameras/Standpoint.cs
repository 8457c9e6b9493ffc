using System.Numerics;
using Zorvanta.Game.BallPlay.Flight;
using Zorvanta.Game.BallPlay.Stumps;
using Zorvanta.Platform.Geometry;

namespace Zorvanta.Game.Presentation.Cameras;

/// <summary>
/// Where a man at work is best seen from. Every place around him is tried against what the next moments will bring: the ball shall stay in
/// the picture, he shall be large in it and show his face, and behind him there shall be light and people.
/// </summary>
static class Standpoint
{
    const float BesideFace = 20;

    // So much farther round, one sees his back.
    const float Behind = 85;
    const float Profile = 40;

    // From so far beside his way one sees how he strides, and from so far beside the ball that he looks at it, and not at us.
    const float Stride = 38;
    const float IntoLens = 14;

    // How much each of them is worth.
    const float ForBall = 130;
    const float ForBallFirst = 250;
    const float ForSmallBall = 15;
    const float ForLargeBall = 30;
    const float ForSize = 40;
    const float ForFace = 25;
    const float ForStride = 30;
    const float ForIntoLens = 30;
    const float ForStumps = 30;
    const float ForSteep = 4000;
    const float Steep = 0.03f;
    const float ForBack = 6;
    const float ForFaceFirst = 150;
    const float ForCompany = 3;
    const float ForWhole = 12;
    const float ForStory = 30;
    const float ForWall = 2;
    const float ForLight = 0.8f;
    const float ForDepth = 3;
    const float Deep = 800;
    const float ForLens = 5;

    // Nearer stands behind him would be a wall of large faces.
    const float ForCrowd = 150;
    const float NearStands = 450;

    // Whoever takes so much of the picture's height tells what he does.
    const float Telling = 0.2f;

    // A long lens makes the stands melt into soft colour.
    const float BestLens = 8;

    // The ball isn't so near that it hides the man, as a share of the way to him.
    const float Clear = 0.3f;

    // From here on it doesn't look larger than his fist.
    const float Modest = 0.6f;

    // Nearer than this he is all trousers: he has run to the rope, at which the camera stops.
    const float TooNear = 34;

    /// <summary>Of the way to him. Who stands nearer is left out of the picture.</summary>
    public const float ClearOfBacks = 0.85f;

    // Who passes nearer before him hides him.
    const float Shoulders = 4.5f;

    const float HalfWicket = 1.2f;

    // A camera lies in the grass, as a photographer does: men tower before the stands. Behind the rope it looks over its wedges.
    const float InTheGrass = 3;
    const float OverGrass = 5;
    const float BelowFeet = 5;
    const float OverRope = 4;

    // For the last steps of a ball to the rope it doesn't rise any more.
    const float LeastGrass = 115;
    const float NearRope = 20;

    // Who is seen from the belt up has others behind him only if the camera is as high.
    const float AtBelt = 9.5f;
    const float BeforeBoards = 35;

    // The dark wall behind the bowler's arm.
    const float WallAt = 710;
    const float HalfWall = 42;

    static readonly float[] distances = [38, 50, 70, 100, 150, 220, 320, 450, 600];

    // Degrees from the line between him and the ball. From far away, both are in one picture only near that line.
    static readonly float[] asides =
    [
        .. (float[])[0, 4, 9, 16, 25, 35, 45, 60, 75, 90, 105, 120, 135, 150, 165],
        .. (float[])[-4, -9, -16, -25, -35, -45, -60, -75, -90, -105, -120, -135, -150, -165, 180],
    ];

    // What comes first is surer, and counts for more.
    static readonly float[] moments = [0.05f, 0.2f, 0.4f, 0.7f, 1.1f];
    static readonly float[] shares = [2.5f, 1.5f, 1, 0.7f, 0.5f];

    /// <summary>The way from the man to the camera.</summary>
    /// <param name="ahead">What will be seen in so many seconds.</param>
    public static Vector3 Find(Func<float, Composition> ahead, Surroundings around)
    {
        Span<Composition> coming = [.. moments.Select(ahead)];
        var man = coming[0].Man;
        Span<Vector3[]> others = [.. moments.Select(moment => around.Others(man, moment).ToArray())];
        (Vector3 way, float worth) best = (default, float.MinValue);
        float line = Turn.YawOf(coming[0].Other - coming[0].Man);
        foreach (float aside in asides)
        foreach (float distance in distances)
        {
            if (distance > coming[0].Farthest)
                break;
            var way = Turn.Ahead(line + aside) * distance;
            float worth = 0;
            for (int i = 0; i < coming.Length; i++)
                worth += shares[i] * Worth(See(coming[i], way), others[i], around.Light);
            if (worth > best.worth)
                best = (way, worth);
        }
        return best.way;
    }

    /// <summary>The picture from there. A camera that goes along with a man stops before the boards.</summary>
    public static Composition See(Composition subject, Vector3 way)
    {
        var place = subject.IsRunning ? subject.Man + way : Boundary.Within(subject.Man + way, margin: -BeforeBoards);
        float height =
            subject.IsPortrait ? AtBelt
            : subject.IsRunning ? HeightOver(subject, place)
            : Boundary.IsOut(place, margin: NearRope) ? OverRope
            : InTheGrass;
        return subject with { Eye = place with { Y = height } };
    }

    // What lies outside the field is left out: below his feet and the ball there shall be grass all the same.
    static float HeightOver(Composition subject, Vector3 eye)
    {
        float yaw = Turn.YawOf(eye - subject.Man);
        float grass = MathF.Min(FieldBefore(subject.Man, yaw), MathF.Max(FieldBefore(subject.Other, yaw), LeastGrass));
        return MathF.Max(OverGrass, BelowFeet * Outside(eye, subject.Man) / grass);
    }

    /// <summary>How much of the way to him lies outside the field.</summary>
    public static float Outside(Vector3 eye, Vector3 man) => Vector3.Distance(eye, man) - FieldBefore(man, Turn.YawOf(eye - man));

    /// <summary>How high a camera outside the field is that has grass below a man's feet.</summary>
    /// <param name="below">How far below them it sees there.</param>
    public static float HeightOutside(Vector3 man, Vector3 eye, float below = BelowFeet) =>
        below * Outside(eye, man) / FieldBefore(man, Turn.YawOf(eye - man));

    // How much of the field there is between a man and the boards towards the camera.
    static float FieldBefore(Vector3 man, float yaw)
    {
        const float boards = -20;
        const float least = 40;
        return MathF.Max(Boundary.DistanceFrom(Boundary.Within(man, margin: 5), yaw) - boards, least);
    }

    public static bool IsTooNear(Composition seen) => Vector3.Distance(seen.Eye, seen.Man) < TooNear;

    /// <summary>A wicket has come before him.</summary>
    public static bool IsHidden(Composition seen) => IsBehindWicket(seen, StumpLocation.Upper) || IsBehindWicket(seen, StumpLocation.Lower);

    static float Worth(Composition seen, Vector3[] others, Vector3 light)
    {
        var picture = seen.Aim();
        var way = seen.Eye - seen.Man;
        float size = (seen.Height - seen.SeenFrom) / picture.Height;
        float beside = seen.Facing is { } facing ? MathF.Abs(Turn.Between(facing, way)) - BesideFace : 0;
        float worth = ForSize * size - ForFace * beside * beside / (90 * 90) - ForLens * MathF.Abs(picture.Fov - BestLens) / BestLens;
        float nearness = Vector3.Distance(seen.Eye, seen.Other) / way.Length();
        if (Composition.Shows(picture, seen.Other) && nearness > Clear)
            worth += (seen.IsBallFirst ? ForBallFirst : ForBall) - ForSmallBall * MathF.Abs(nearness - Modest);
        if (HasBallBeforeLens(seen, picture, way.Length()))
            worth -= ForLargeBall;
        if (seen.IsRunning)
            worth -=
                ForStride * MathF.Max(1 - (beside + BesideFace) / Stride, 0)
                + ForSteep * MathF.Max(seen.Eye.Y / way.Length() - Steep, 0)
                + ForIntoLens * MathF.Max(1 - MathF.Abs(Turn.Between(seen.Other - seen.Man, way)) / IntoLens, 0);
        if (beside > Behind)
            worth -= ForBack;
        if (seen.IsFaceFirst)
            worth -= ForFaceFirst * Math.Clamp((beside - Profile) / (Behind - Profile), 0, 1);
        if (IsTooNear(seen))
            worth -= ForBall;
        float story = Composition.Shows(picture, seen.Other) && seen.Other != seen.Man ? 1 : 0;
        if (seen.Company is { } company)
        {
            float trouble = Trouble(seen, picture, company);
            worth += trouble == 0 && Composition.Shows(picture, company) ? ForCompany : 0;
            worth -= trouble;
        }
        foreach (var man in others)
        {
            float trouble = Trouble(seen, picture, man);
            worth -= trouble;
            story += trouble == 0 ? Presence(seen, picture, man) : 0;
        }
        worth += ForStory * MathF.Min(story, 1);
        worth += ForDepth * MathF.Min(Boundary.DistanceFrom(seen.Man, Turn.YawOf(-way)) / Deep, 1);
        float toStands = way.Length() + Boundary.DistanceFrom(Boundary.Within(seen.Man, margin: 5), Turn.YawOf(-way));
        worth -= ForCrowd * MathF.Max(1 - toStands / NearStands, 0);
        worth += ForLight * Vector3.Dot(way, light) / way.Length();
        if (IsHidden(seen))
            worth -= ForStumps;
        return IsBeforeWall(seen) ? worth - ForWall : worth;
    }

    static bool HasBallBeforeLens(Composition seen, Framing picture, float away)
    {
        const int looks = 5;
        if (seen.Passing is not { } ball)
            return false;
        for (int i = 0; i < looks; i++)
        {
            var place = Vector3.Lerp(ball.From, ball.To, i / (float)looks);
            if (Vector3.Distance(seen.Eye, place) < Modest * away && Composition.Shows(picture, place))
                return true;
        }
        return false;
    }

    // Whoever else can be seen at work tells what it is about, unless he is tiny.
    static float Presence(Composition seen, Framing picture, Vector3 other)
    {
        float depth = Vector3.Distance(seen.Eye, other) / Vector3.Distance(seen.Eye, seen.Man);
        bool isBeyond = depth > 1.2f && Composition.Shows(picture, other) && !Composition.Cuts(picture, other);
        return isBeyond ? MathF.Min(seen.Height / (depth * picture.Height * Telling), 1) : 0;
    }

    static float Trouble(Composition seen, Framing picture, Vector3 other)
    {
        var (way, there) = (seen.Man - seen.Eye, other - seen.Eye);
        float depth = there.Length() / way.Length();
        if (depth < ClearOfBacks || Vector3.DistanceSquared(seen.Man, other) < 1)
            return 0;
        float apart = float.DegreesToRadians(MathF.Abs(Turn.Between(way, there))) * way.Length();
        if (apart < Shoulders * (1 + 1 / depth))
            return 0; // he is left out
        bool isCut =
            Composition.Cuts(picture, other)
            || Composition.ShowsHeadOnly(picture, other)
            || (depth < 1 && Composition.CutsFeet(picture, other));
        return isCut ? ForWhole / depth : 0;
    }

    // Stumps near the lens stand before him like a fence.
    static bool IsBehindWicket(Composition seen, StumpLocation end)
    {
        var (way, there) = (seen.Man - seen.Eye, ChasedPlay.WicketAt(end) - seen.Eye);
        float depth = there.Length() / way.Length();
        return depth < ClearOfBacks
            && float.DegreesToRadians(MathF.Abs(Turn.Between(way, there))) * way.Length() < Shoulders + HalfWicket / depth;
    }

    static bool IsBeforeWall(Composition seen)
    {
        var way = seen.Man - seen.Eye;
        float far = (MathF.CopySign(WallAt, way.Z) - seen.Eye.Z) / way.Z;
        return MathF.Abs(seen.Eye.X + way.X * far) < HalfWall;
    }
}

using System.Numerics;
using Zorvanta.Game.BallPlay.Flight;
using Zorvanta.Platform.Geometry;

namespace Zorvanta.Game.Presentation.Cameras;

/// <summary>
/// Where a man at work is best seen from. Every place around him is tried against what the next moments will bring: the ball shall stay in
/// the picture, he shall be large in it and show his face, and behind him there shall be light and people.
/// </summary>
static class Standpoint
{
    const float BesideFace = 50;

    // So much farther round, one sees his back.
    const float Behind = 55;
    const float Profile = 20;

    // How much each of them is worth.
    const float ForBall = 26;
    const float ForSmallBall = 8;
    const float ForLargeBall = 30;
    const float ForSize = 4;
    const float ForFace = 10;
    const float ForFront = 12;
    const float ForMerged = 4;
    const float ForBack = 6;
    const float ForFaceFirst = 60;
    const float ForCompany = 3;
    const float ForWhole = 3;
    const float ForOthers = 3;
    const float ForWall = 2;
    const float ForLight = 0.8f;
    const float ForDepth = 3;
    const float Deep = 800;
    const float ForLens = 1;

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
    const float Shoulders = 9;

    // Who stands just behind him, up to so many times as far away, melts into one shape with him.
    const float Merging = 1.5f;

    // A camera lies in the grass, as a photographer does: men tower before the stands. Behind the rope it looks over its wedges.
    const float InTheGrass = 3;
    const float OverRope = 4;
    const float NearRope = 20;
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

    static readonly float[] moments = [0.05f, 0.2f, 0.4f, 0.7f, 1.1f];

    /// <summary>The way from the man to the camera.</summary>
    /// <param name="ahead">What will be seen in so many seconds.</param>
    public static Vector3 Find(Func<float, Composition> ahead, Surroundings around)
    {
        Span<Composition> coming = [.. moments.Select(ahead)];
        (Vector3 way, float worth) best = (default, float.MinValue);
        float line = Turn.YawOf(coming[0].Other - coming[0].Man);
        foreach (float aside in asides)
        foreach (float distance in distances)
        {
            if (distance > coming[0].Farthest)
                break;
            var way = Vector3.Transform(Vector3.UnitZ, Turn.Yaw(line + aside)) * distance;
            float worth = 0;
            foreach (var moment in coming)
                worth += Worth(See(moment, way), around);
            if (worth > best.worth)
                best = (way, worth);
        }
        return best.way;
    }

    /// <summary>The picture from there. A camera that goes along with a man stops before the boards.</summary>
    public static Composition See(Composition subject, Vector3 way)
    {
        var place = Boundary.Within(subject.Man + way, margin: -BeforeBoards);
        return subject with { Eye = place with { Y = Boundary.IsOut(place, margin: NearRope) ? OverRope : InTheGrass } };
    }

    public static bool IsTooNear(Composition seen) => Vector3.Distance(seen.Eye, seen.Man) < TooNear;

    static float Worth(Composition seen, Surroundings around)
    {
        var picture = seen.Aim();
        var way = seen.Eye - seen.Man;
        float size = (seen.Height - seen.SeenFrom) / picture.Height;
        float beside = seen.Facing is { } facing ? MathF.Abs(Turn.Between(facing, way)) - BesideFace : 0;
        float worth = ForSize * size - ForFace * beside * beside / (90 * 90) - ForLens * MathF.Abs(picture.Fov - BestLens) / BestLens;
        float nearness = Vector3.Distance(seen.Eye, seen.Other) / way.Length();
        if (Composition.Shows(picture, seen.Other) && nearness > Clear)
            worth += ForBall - ForSmallBall * Math.Clamp((Modest - nearness) / (Modest - Clear), 0, 1);
        if (HasBallBeforeLens(seen, picture, way.Length()))
            worth -= ForLargeBall;
        if (beside > Behind)
            worth -= ForBack;
        if (seen.IsFaceFirst)
            worth -= ForFaceFirst * Math.Clamp((beside - Profile) / (Behind - Profile), 0, 1);
        if (IsTooNear(seen))
            worth -= ForBall;
        if (seen.Company is { } company)
        {
            worth += Composition.Shows(picture, company) ? ForCompany : 0;
            worth -= Trouble(seen, picture, company);
        }
        float others = 0;
        foreach (var man in around.People)
        {
            others += Presence(seen, picture, man);
            worth -= Trouble(seen, picture, man);
        }
        worth += ForOthers * MathF.Min(others, 1);
        worth += ForDepth * MathF.Min(Boundary.DistanceFrom(seen.Man, Turn.YawOf(-way)) / Deep, 1);
        worth += ForLight * Vector3.Dot(way, around.Light) / way.Length();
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

    // Whoever else can be seen at work tells what it is about, the nearer the better.
    static float Presence(Composition seen, Framing picture, Vector3 other)
    {
        float depth = Vector3.Distance(seen.Eye, other) / Vector3.Distance(seen.Eye, seen.Man);
        bool isBeyond = depth > 1.2f && Composition.Shows(picture, other) && !Composition.Cuts(picture, other);
        return isBeyond ? 1 / MathF.Max(depth, 2) : 0;
    }

    static float Trouble(Composition seen, Framing picture, Vector3 other)
    {
        var (way, there) = (seen.Man - seen.Eye, other - seen.Eye);
        float depth = there.Length() / way.Length();
        if (depth < ClearOfBacks || Vector3.DistanceSquared(seen.Man, other) < 1)
            return 0;
        if (depth < Merging && MathF.Abs(Turn.Between(way, there)) * there.Length() < float.RadiansToDegrees(Shoulders))
            return depth < 1 ? ForFront : ForMerged;
        bool isCut =
            Composition.Cuts(picture, other)
            || Composition.ShowsHeadOnly(picture, other)
            || (depth < 1 && Composition.CutsFeet(picture, other));
        return isCut ? ForWhole / depth : 0;
    }

    static bool IsBeforeWall(Composition seen)
    {
        var way = seen.Man - seen.Eye;
        float far = (MathF.CopySign(WallAt, way.Z) - seen.Eye.Z) / way.Z;
        return MathF.Abs(seen.Eye.X + way.X * far) < HalfWall;
    }
}

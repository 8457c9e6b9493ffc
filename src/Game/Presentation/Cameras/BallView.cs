using System.Numerics;
using Zorvanta.Game.BallPlay.Flight;
using Zorvanta.Platform.Interface;
using Angle = Zorvanta.Platform.Geometry.Turn;

namespace Zorvanta.Game.Presentation.Cameras;

/// <summary>
/// The ball near us, and behind it the man who goes for it, or waits for it. The camera moves
/// with both, so that they keep their places in the picture.
/// </summary>
sealed class BallView(MatchCamera camera)
{
    // How far away the ball is, as a share of the way to him, and how far from him the camera is.
    const float BallNear = 0.8f;
    const float LeastNear = 0.15f;
    const float Nearest = 85;
    const float Farthest = 640;

    // How much fits into the picture there. It opens for a ball that is so far before him, unless something lies over it: else he would run
    // straight towards us. While it needs no more than the most, a high ball is in it, so far below its top.
    const float Held = 26;
    const float Height = 28;
    const float Open = 36;
    const float AtHand = 30;
    const float Before = 80;
    const float Highest = 38;
    const float BelowTop = 4;

    // How far beside him the ball is seen, as a share of what fits into the picture's height: a man who runs to it shows his stride.
    const float BallBeside = 1.04f;
    const float MostAside = 70;

    // Both stand so much closer together where something lies over the picture.
    const float Together = 0.52f;

    // He stands so far beside the picture's middle, less the nearer the ball comes to his feet, and so far above its foot.
    const float ManAside = 13.5f;
    const float WithBall = 0.5f;
    const float AtHisFeet = 8;
    const float AboveFoot = 4.8f;

    // A ball on the grass is seen just below his feet, and one that flies so high beside his head.
    const float AtFeet = -1.2f;
    const float AtHead = 20;
    const float Flying = 16;

    // A camera in the grass sees men tower before the stands.
    const float Lowest = 1;
    const float InTheGrass = 2.2f;

    // How steeply it looks down at most: behind men there shall be people and sky, not grass.
    const float Steepest = 0.04f;

    /// <summary>A ball that is nearer to him no longer tells from where to look at them.</summary>
    public const float Grasp = 25;

    // Otherwise the camera comes round in about so many seconds.
    const float Haste = 0.04f;
    const float Slow = 0.6f;
    const float Free = 50;
    const float Rising = 0.07f;
    const float Round = 0.3f;

    // Degrees from his face.
    const float AtHisBack = 95;

    // Degrees beside his throw, on the side to which he turns his chest for it. From farther away it cuts there: coming round would take
    // longer than he does.
    const float OpenSide = 42;
    const float MostRound = 70;

    // While he looks after it the camera comes so near to the ball's way: it sees his face and both arms.
    const float FaceSide = 24;

    // It stays before the boards.
    const float BeforeBoards = 35;

    // So much grass there is before him at least, where he runs up to the rope. Who looks along the rope has to look over its wedges.
    const float LeastGrass = 40;
    const float OverRope = 4;

    // How far they reach into the field, where one looks across them.
    const float Wedges = 4;

    /// <summary>Who is nearer to the camera is left out, as a share of the way to him.</summary>
    public const float Clear = 0.85f;

    float yaw;
    float away;
    float high;
    float height;
    float side;
    float spread;
    float lead;
    bool isNew;
    Vector3? thrown;

    /// <summary>The picture is of him and his throw: whoever stands about behind him has nothing to do there.</summary>
    public bool IsHisAlone { get; private set; }

    /// <param name="man">Where he is.</param>
    /// <param name="way">From him towards where the ball will be seen.</param>
    /// <param name="best">Towards where he is best seen from.</param>
    /// <param name="isNarrow">Something lies over a part of the picture.</param>
    public void Begin(Vector3 man, Vector3 way, Vector3 best, bool isNarrow)
    {
        spread = isNarrow ? Together : 1;
        (isNew, IsHisAlone, thrown) = (true, false, null);
        away = 0;
        lead = side = Vector3.Dot(RightOf(way), best) < 0 ? 1 : -1;
        yaw = Angle.YawOf(way);
        yaw = Angle.YawOf(Beside(man, way));
    }

    /// <summary>Keeps the ball between us and him.</summary>
    public void Follow(Vector3 man, Vector3 ball, float seconds)
    {
        isNew = false;
        var off = (ball - man) with { Y = 0 };
        float haste = float.Lerp(Slow, Haste, Math.Clamp((off.Length() - Grasp) / Free, 0, 1));
        if (off.Length() > Grasp)
            TurnTo(Beside(man, off), haste, seconds);
        float gone = MathF.Max(Vector3.Dot(off, Way), 0);
        Film(man, gone, ball.Y, seconds);
    }

    /// <summary>He has it: looks at him from where he will throw it, as soon as he turns there.</summary>
    /// <param name="man">Where he is.</param>
    /// <param name="facing">Where his chest points.</param>
    /// <param name="aim">Where he will throw it.</param>
    /// <param name="seconds">Since the last picture.</param>
    public void Turn(Vector3 man, Vector3 facing, Vector3 aim, float seconds)
    {
        thrown = aim;
        var open = Vector3.Transform(aim, Angle.Yaw(OpenSide));
        bool hasTurned = MathF.Abs(Angle.Between(open, facing)) < AtHisBack;
        bool isBehindHim = !hasTurned && MathF.Abs(Angle.Between(Way, facing)) > AtHisBack; // he looks to the other wicket
        bool cuts = isBehindHim || (hasTurned && MathF.Abs(Angle.Between(Way, open)) > MostRound);
        IsHisAlone |= cuts || isNew;
        isNew = false;
        if (cuts)
            (yaw, lead) = (Angle.YawOf(hasTurned ? open : facing), WithBall);
        else if (hasTurned)
            TurnTo(open, Round, seconds);
        side = hasTurned ? 1 : side;
        Film(man, gone: 0, ballHeight: 0, seconds);
    }

    /// <summary>He has thrown it, and looks after it.</summary>
    public void LookAfter(Vector3 man, float seconds)
    {
        if (thrown is not { } aim)
            return;
        TurnTo(Vector3.Transform(aim, Angle.Yaw(FaceSide)), Round, seconds);
        Film(man, gone: 0, ballHeight: 0, seconds);
    }

    void TurnTo(Vector3 way, float haste, float seconds) => yaw += Angle.Between(Way, way) * (1 - MathF.Exp(-seconds / haste));

    // From so far beside the line to the ball, both keep their places in the picture.
    Vector3 Beside(Vector3 man, Vector3 ball)
    {
        float gone = MathF.Max(ball.Length(), Grasp);
        float near = MathF.Max(1 - gone / AwayFor(man, gone), LeastNear);
        float aside = float.RadiansToDegrees(MathF.Asin(MathF.Min(spread * BallBeside * HeightFor(gone) * near / gone, 1)));
        return Vector3.Transform(ball, Angle.Yaw(side * MathF.Min(aside, MostAside)));
    }

    /// <param name="gone">How far before him the ball is.</param>
    void Film(Vector3 man, float gone, float ballHeight, float seconds)
    {
        float wantedAway = AwayFor(man, gone);
        float part = away == 0 ? 1 : 1 - MathF.Exp(-seconds / Rising);
        away = float.Lerp(away, wantedAway, part);
        float near = Math.Clamp(1 - gone / wantedAway, LeastNear, BallNear);
        float seenAt = float.Lerp(AtFeet, AtHead, MathF.Min(ballHeight / Flying, 1));
        float wantedHigh =
            gone == 0 ? InTheGrass : Math.Clamp((ballHeight - near * seenAt) / (1 - near), Lowest, MathF.Max(Steepest * away, Lowest));
        float withBall = wantedHigh + (ballHeight - wantedHigh) / near + BelowTop + AboveFoot;
        bool isTooHigh = withBall > Highest; // he has the picture for himself until it comes down
        if (isTooHigh)
            wantedHigh = InTheGrass;
        high = float.Lerp(high, wantedHigh, part);
        height = float.Lerp(height, isTooHigh ? Held : MathF.Max(withBall, HeightFor(gone)), part);
        var right = RightOf(Way);
        float grass = MathF.Max(GrassBefore(man), LeastGrass);
        float outside = MathF.Max(away - grass + Wedges, 0);
        float overRope = outside > 0 ? MathF.Max(AboveFoot * outside / grass, OverRope * AlongRope(man + Way * away)) : 0;
        var eye = man + Way * away + Vector3.UnitY * MathF.Max(high, overRope);
        float apart = isTooHigh ? 0 : Math.Clamp((gone - AtHisFeet) / (Grasp + AtHand), 0, 1);
        lead = float.Lerp(lead, side * float.Lerp(WithBall, 1, apart), 1 - MathF.Exp(-seconds / Round));
        float fov = 2 * float.RadiansToDegrees(MathF.Atan(height / 2 / away));
        camera.LookAt(eye, man + right * (lead * spread * ManAside * height / Height) + Vector3.UnitY * (height / 2 - AboveFoot), fov);
    }

    float HeightFor(float gone) =>
        gone == 0 ? Held
        : spread < 1 ? Height
        : float.Lerp(Height, Open, Math.Clamp((gone - AtHand) / (Before - AtHand), 0, 1));

    float AwayFor(Vector3 man, float gone)
    {
        float room = GrassBefore(man) + BeforeBoards;
        return MathF.Min(Math.Clamp(gone / (1 - BallNear), Nearest, Farthest), MathF.Max(room, Nearest));
    }

    // From him to the rope, on the way to us.
    float GrassBefore(Vector3 man) => Boundary.DistanceFrom(Boundary.Within(man, margin: 1), yaw);

    // 0 for a look straight into the field, and 1 for one along the rope.
    float AlongRope(Vector3 eye) => Ease.Cross(Math.Clamp(2 - 2 * Vector3.Dot(Way, Boundary.OutwardsFrom(eye)), 0, 1));

    // From him to us.
    Vector3 Way => Vector3.Transform(Vector3.UnitZ, Angle.Yaw(yaw));

    // In the picture.
    static Vector3 RightOf(Vector3 way) => Sight.RightOf(Vector3.Normalize(way with { Y = 0 }));
}

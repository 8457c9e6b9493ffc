using System.Numerics;
using Zorvanta.Game.Art;
using Zorvanta.Game.BallPlay.Batting;
using Zorvanta.Game.Fielding;
using Zorvanta.Platform.Drawing;
using Zorvanta.Platform.Geometry;
using Zorvanta.Platform.Interface;
using Zorvanta.Platform.Motion;
using Zorvanta.Platform.Scenes;

namespace Zorvanta.Game.Presentation.Cameras;

/// <summary>
/// A hit for who only watches: the ball flies towards a long lens and grows, and beside it, behind, he who has hit it follows through and sets
/// off. One that goes behind his wicket flies off beside him, since he runs the other way.
/// </summary>
sealed class HitView(MatchCamera camera, Batsman striker, Fielder keeper)
{
    /// <summary>Seconds after the hit at which it begins: the touch itself is seen from near him.</summary>
    public const float AfterTouch = 0.13f;

    /// <summary>Seconds in which the ball comes near.</summary>
    public const float Flight = 1;

    // How far it has come by then, as a share of the way from him to us.
    const float Come = 0.62f;
    const float Nearest = 110;
    const float Farthest = 520;
    const float MostGrown = 6;

    // A ball that has gone less by then only lies about.
    const float Gentle = 90;

    // How far away the camera is from him when the ball flies off.
    const float BeforeHim = 300;

    // How far beside him the ball is seen, and degrees by which the camera leaves the ball's way for that at most.
    const float Beside = 11.5f;
    const float MostAside = 12;

    // How far beside him the keeper is seen at least, at best and at most; and where the picture has let him go.
    const float Narrowest = 11;
    const float Apart = 17;
    const float Widest = 25;
    const float Gone = 33;

    // So much of his face is seen at least, from -1, his back, to 1. Farther from us the keeper has turned his back, too.
    const float LeastFace = 0.35f;
    const float Turned = -0.2f;

    // The same of his chest when his stroke is over.
    const float LeastChest = 0.35f;

    // The same when he runs: from farther round one sees little but his back and his bat's edge.
    const float LeastOfRunner = 0.42f;

    // His feet are seen so far apart at least: one pad behind the other looks like a single leg. Then he is better seen from near.
    const float LeastStride = 3;

    // A ball on the grass is seen a little below his feet, and a higher one below his helmet, while the camera needn't rise farther for that.
    const float AtFeet = -0.6f;
    const float AtHead = 16;
    const float Lowest = 1.2f;
    const float Usual = 2.5f;
    const float Steepest = 0.06f;

    // Below his feet there is room for the score, and above bat and ball some air.
    const float Foot = -3.2f;
    const float Height = 23;
    const float Highest = 32;
    const float Over = 2;

    // What a man, a ball and the tip of a bat need to the picture's side.
    const float RoomOfMan = 8;
    const float RoomOfBall = 5;
    const float RoomOfBat = 4.5f;
    const float Aspect = 16 / 9f;

    // About the seconds in which the picture turns and opens for who is in it.
    const float Haste = 0.15f;

    // Who or what passes nearer before him is left out. His own wicket may stand there, unless one sees it as a post.
    const float Clear = 8;
    const float ClearOfWicket = 24;
    const float OnePost = 20;

    readonly Glide glide = new();
    float away;
    float side;

    // 1 when the ball comes towards us, and -1 when it flies off.
    float coming;
    bool isWithKeeper;
    Vector3 free;

    /// <summary>False if one would see his back, now or when he runs, one leg behind the other, or a ball that hardly moves.</summary>
    /// <param name="hit">Where the ball flies.</param>
    /// <param name="ball">Where it is.</param>
    /// <param name="soon">Where it will be at the end of that flight.</param>
    public bool Begin(Vector3 hit, Vector3 ball, Vector3 soon)
    {
        free = ball;
        var man = Place;
        var way = Vector3.Normalize(hit with { Y = 0 });
        coming = FaceFrom(way) > FaceFrom(-way) ? 1 : -1;
        if (
            FaceFrom(coming * way) < LeastFace
            || Vector3.Dot(striker.Body.ChestAfterStroke, coming * way) < LeastChest
            || -coming * way.Z < LeastOfRunner
            || StrideFrom(way) < LeastStride
            || Vector3.Distance(man, soon with { Y = 0 }) < Gentle
        )
            return false;
        away = coming > 0 ? Math.Clamp(Vector3.Distance(man, soon with { Y = 0 }) / Come, Nearest, Farthest) : BeforeHim;
        float left = FaultOfKeeper(-1);
        float right = FaultOfKeeper(1);
        isWithKeeper = MathF.Min(left, right) < Widest - Apart;
        // Without him, the wicket is on the other side.
        side =
            isWithKeeper ? (left < right ? -1 : 1)
            : Vector3.Dot(Sight.RightOf(coming * way), Vector3.UnitZ) > 0 ? -1
            : 1;
        glide.Begin(Of(man, ball).Moved(-man));
        return true;

        float FaultOfKeeper(float tried) => MathF.Abs(MathF.Abs(Across(keeper.Position - man, WayFor(way, MostAside / 2, tried))) - Apart);
    }

    /// <param name="ball">Where the ball is.</param>
    /// <param name="isHeld">Somebody has it, and swings his arms: the camera keeps to where he took it.</param>
    /// <param name="seconds">Since the last picture.</param>
    public void Film(Vector3 ball, bool isHeld, float seconds)
    {
        var man = Place;
        free = isHeld ? free : ball;
        var wanted = Of(man, free);
        var now = glide.Towards(wanted.Moved(-man), Haste, seconds).Moved(man) with { From = wanted.From };
        camera.LookAt(now.From, now.Target, now.Fov);
        var way = Vector3.Normalize((now.From - man) with { Y = 0 });
        var toKeeper = keeper.Position - man;
        bool isKeeperSeen = Vector3.Dot(keeper.Forward, way) > Turned && MathF.Abs(Across(toKeeper, way)) is > Narrowest and < Widest;
        camera.Leads = (FigureOf(striker), isKeeperSeen ? FigureOf(keeper) : null);
        camera.NearestPerson = away - Clear - (isKeeperSeen ? MathF.Max(Vector3.Dot(toKeeper, way), 0) : 0);
        camera.NearestThing = away + (Sight.MergedStumps(way, OnePost) > 0 ? ClearOfWicket : -ClearOfWicket);
    }

    // From -1, his back, to 1. He runs towards the bowler's end.
    float FaceFrom(Vector3 way) =>
        MathF.Min(Vector3.Dot(Vector3.Normalize(striker.Object.Require<Actor>().Facing(Bone.Chest) with { Y = 0 }), way), -way.Z);

    float StrideFrom(Vector3 way)
    {
        var body = striker.Body;
        return MathF.Abs(Vector3.Dot(body.Joint(Bone.LeftFoot) - body.Joint(Bone.RightFoot), Sight.RightOf(way)));
    }

    Framing Of(Vector3 man, Vector3 ball)
    {
        var toBall = (ball - man) with { Y = 0 };
        float gone = MathF.Max(toBall.Length(), 1);
        float size = SizeAt(coming * gone);
        float aside = float.RadiansToDegrees(MathF.Asin(MathF.Min(Beside / (gone * size), 1)));
        var way = WayFor(toBall / gone, MathF.Min(aside, MostAside), side);

        float eye = EyeFor(ball.Y, size);
        float top = MathF.Max(eye + (ball.Y - eye) * size, striker.Body.BatTip.Y) + Over;
        float seen = Math.Clamp(Across(toBall, way), -Widest, Widest);
        float other = isWithKeeper ? Across(keeper.Position - man, way) : 0;
        other *= Ease.Part(Gone - MathF.Abs(other), 0, Gone - Widest);
        float bat = Across(striker.Body.BatTip - man, way);
        float left = MathF.Min(MathF.Min(seen - RoomOfBall, other - RoomOfMan), MathF.Min(bat - RoomOfBat, -RoomOfMan));
        float right = MathF.Max(MathF.Max(seen + RoomOfBall, other + RoomOfMan), MathF.Max(bat + RoomOfBat, RoomOfMan));
        float height = Math.Clamp(MathF.Max(top - Foot, (right - left) / Aspect), Height, Highest);
        var middle = man + (left + right) / 2 * Sight.RightOf(way) + (Foot + height / 2) * Vector3.UnitY;
        return new(man + away * way + eye * Vector3.UnitY, middle, height);
    }

    // From there a ball in the grass is above the picture's foot, and a high one below its top.
    float EyeFor(float ball, float size)
    {
        if (size <= 1)
            return Usual;
        float lowest = (ball * size - AtHead) / (size - 1);
        float highest = (ball * size - AtFeet) / (size - 1);
        return Math.Clamp(MathF.Max(MathF.Min(Usual, highest), lowest), Lowest, MathF.Max(Steepest * away, Usual));
    }

    // From him to the camera, which sees the ball on that side of him.
    Vector3 WayFor(Vector3 toBall, float aside, float on) => Vector3.Transform(coming * toBall, Turn.Yaw(-on * coming * aside));

    // How far to the right of him something is seen.
    float Across(Vector3 off, Vector3 way) => Vector3.Dot(off, Sight.RightOf(way)) * SizeAt(Vector3.Dot(off, way));

    // How large something looks beside him, so much nearer to us.
    float SizeAt(float nearer) => away / MathF.Max(away - nearer, away / MostGrown);

    static Figure? FigureOf(Component man) => man.Object.Require<Actor>().Figure;

    Vector3 Place => striker.Object.Require<Actor>().Joint(Bone.Pelvis) with { Y = 0 };
}

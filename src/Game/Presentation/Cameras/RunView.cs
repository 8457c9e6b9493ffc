using System.Numerics;
using Zorvanta.Game.BallPlay.Batting;
using Zorvanta.Platform.Geometry;

namespace Zorvanta.Game.Presentation.Cameras;

/// <summary>
/// A batsman runs for his wicket, and behind him a throw comes in high above the stands. The camera goes along with him, low over the grass.
/// </summary>
static class RunView
{
    const float Fov = 42;
    const float Away = 44;
    const float Height = 5;

    /// <summary>Who stands nearer to the camera would hide him.</summary>
    public const float Before = 30;

    // Degrees between him and the ball, and how far up the middle of the picture is.
    const float Apart = 32;
    const float Up = 8;

    // Nearer or higher, for each unit that it is away, the ball would leave the picture.
    const float Nearest = 90;
    const float Steepest = 0.5f;

    // Degrees from which one doesn't see his face any more.
    const float MostTurned = 80;

    // So near his wicket he comes among those who wait there.
    const float LastSteps = 34;
    const float FewSteps = 20;

    /// <param name="side">1 for a ball to the right of him, -1 for one to his left.</param>
    public static Framing Of(Vector3 man, Vector3 ball, float side)
    {
        float yaw = Turn.YawOf(ball - man) - side * Apart;
        var eye = man - Vector3.Transform(Vector3.UnitZ, Turn.Yaw(yaw)) * Away + Vector3.UnitY * Height;
        var look = Vector3.Transform(Vector3.UnitZ, Turn.By(-Up, yaw + side * Apart / 2));
        return new(eye, eye + look * Away, 2 * MathF.Tan(float.DegreesToRadians(Fov / 2)) * Away);
    }

    /// <summary>Whoever of the two shows his face from there, and on which side of him the ball is; nobody who is about to be home.</summary>
    public static (Batsman Man, float Side)? Find(IEnumerable<Batsman> batsmen, Vector3 ball)
    {
        (Batsman, float)? best = null;
        float least = MostTurned;
        foreach (var man in batsmen)
        foreach (float side in (ReadOnlySpan<float>)[-1, 1])
        {
            var place = man.Object.Position;
            float turned = MathF.Abs(Turn.Between(WayOf(man), Of(place, ball, side).From - place));
            if (IsGood(man, ball) && WayOf(man).Length() > LastSteps + FewSteps && turned < least)
                (best, least) = ((man, side), turned);
        }
        return best;
    }

    /// <summary>He is on his way, and the ball is far enough away to be in the picture.</summary>
    public static bool IsGood(Batsman man, Vector3 ball)
    {
        float away = ((ball - man.Object.Position) with { Y = 0 }).Length();
        return man.CurrentState == Batsman.State.Run && WayOf(man).Length() > LastSteps && away > Nearest && ball.Y < Steepest * away;
    }

    static Vector3 WayOf(Batsman man) => ChasedPlay.WicketAt(man.Ends.TargetStump) - man.Object.Position;
}

using System.Numerics;
using Zorvanta.Game.BallPlay.Partners;
using Zorvanta.Platform.Physics;
using Zorvanta.Platform.Scenes;

namespace Zorvanta.Game.BallPlay.Flight;

/// <summary>The rope: tells when the ball touches it or flies over it.</summary>
sealed class Boundary : Component
{
    /// <summary>From the middle of the pitch to the rope, along x and along z.</summary>
    public const float HalfWidth = 580;
    public const float HalfLength = 648;

    // How far behind the rope the boards stand, how high boards and rope are, and how much of its speed a ball keeps when it jumps off
    // the boards.
    const float Boards = 40;
    const float BoardsHeight = 11;
    const float RopeHeight = 2.6f;
    const float Rebound = 0.12f;

    // The rope only slows it down, and it jumps over that: so much of its speed goes on, and up, which is at least enough to clear it.
    const float Onwards = 0.45f;
    const float Upwards = 0.18f;
    const float Clears = 24;

    /// <param name="margin">How far inside the rope it counts already.</param>
    public static bool IsOut(Vector3 place, float margin = 0) => Outwards(place, margin) > 1;

    /// <summary>The place itself if it lies far enough inside the rope, or else the nearest such place on the way to the middle.</summary>
    public static Vector3 Within(Vector3 place, float margin) => place / MathF.Max(Outwards(place, margin), 1);

    /// <summary>How far it is to the rope from a place of the field, in a direction of the world.</summary>
    public static float DistanceFrom(Vector3 place, float yaw)
    {
        var (sin, cos) = MathF.SinCos(yaw * MathF.PI / 180);
        Vector2 from = new(place.X / HalfWidth, place.Z / HalfLength);
        Vector2 way = new(sin / HalfWidth, cos / HalfLength);
        float along = Vector2.Dot(from, way);
        float squared = way.LengthSquared();
        return (MathF.Sqrt(along * along + squared * (1 - from.LengthSquared())) - along) / squared;
    }

    /// <summary>Square to the rope that is nearest to a place.</summary>
    public static Vector3 OutwardsFrom(Vector3 place) =>
        Vector3.Normalize(new(place.X / (HalfWidth * HalfWidth), 0, place.Z / (HalfLength * HalfLength)));

    // 0 in the middle, 1 at the margin.
    static float Outwards(Vector3 place, float margin) =>
        new Vector2(place.X / (HalfWidth - margin), place.Z / (HalfLength - margin)).Length();

    readonly OutsideVolume outside = new(HalfWidth, HalfLength);
    readonly OutsideVolume beyondBoards = new(HalfWidth + Boards, HalfLength + Boards);

    protected override void OnCreate()
    {
        var ball = Require<Ball>();
        var referee = Require<IBallReferee>();
        var sounds = ball.Object.Get<BallSounds>();
        outside.Entered += _ =>
        {
            referee.BallReachedBoundary(ball);
            if (ball.Height >= RopeHeight)
                return;
            sounds?.HitRope();
            ball.Deflect(ball.Velocity with { Y = 0 } * Onwards + MathF.Max(ball.Velocity.Length() * Upwards, Clears) * Vector3.UnitY);
        };
        beyondBoards.Entered += _ =>
        {
            if (ball.Height >= BoardsHeight)
                return;
            sounds?.HitBoards();
            var back = ball.Velocity * -Rebound;
            ball.Deflect(back with { Y = back.Length() });
        };
        Host.Physics.Add(outside);
        Host.Physics.Add(beyondBoards);
    }

    protected override void OnDestroy()
    {
        Host.Physics.Remove(outside);
        Host.Physics.Remove(beyondBoards);
    }
}

using System.Numerics;
using Zorvanta.Game.BallPlay.Partners;
using Zorvanta.Platform.Physics;
using Zorvanta.Platform.Scenes;

namespace Zorvanta.Game.BallPlay.Flight;

/// <summary>
/// The rope: tells when the ball touches it or flies over it. A ball that a fielder holds can't cross it: he has saved it, even if his arm
/// is over the rope.
/// </summary>
sealed class Boundary : Component
{
    /// <summary>From the middle of the pitch to the rope, along x and along z.</summary>
    public const float HalfWidth = 580;
    public const float HalfLength = 648;

    // How far behind the rope the boards stand, how high boards and rope are, and the share of its speed that a ball keeps when it bounces
    // off the boards.
    const float BoardsBehindRope = 40;
    const float BoardsHeight = 11;
    const float RopeHeight = 2.6f;
    const float SpeedOffBoards = 0.12f;

    // A ball that runs into the rope hops just over its cushion, falls on the grass behind it, and rolls out at the foot of the boards.
    const float UpwardSpeed = 26;
    const float ForwardSpeed = 48;

    /// <param name="margin">A place this far inside the rope counts as out already.</param>
    public static bool IsOut(Vector3 place, float margin = 0) => Outwards(place, margin) > 1;

    /// <summary>
    /// The place itself if it lies at least the margin inside the rope, or else the nearest such place on the way to the middle.
    /// </summary>
    public static Vector3 Within(Vector3 place, float margin) => place / MathF.Max(Outwards(place, margin), 1);

    /// <summary>How far the rope is from a place on the field, in a direction of the world.</summary>
    public static float DistanceFrom(Vector3 place, float yaw)
    {
        var (sin, cos) = MathF.SinCos(yaw * MathF.PI / 180);
        Vector2 from = new(place.X / HalfWidth, place.Z / HalfLength);
        Vector2 way = new(sin / HalfWidth, cos / HalfLength);
        float along = Vector2.Dot(from, way);
        float squared = way.LengthSquared();
        return (MathF.Sqrt(along * along + squared * (1 - from.LengthSquared())) - along) / squared;
    }

    /// <summary>The direction that leaves the field at a right angle to the rope.</summary>
    public static Vector3 OutwardsFrom(Vector3 place) =>
        Vector3.Normalize(new(place.X / (HalfWidth * HalfWidth), 0, place.Z / (HalfLength * HalfLength)));

    static float Outwards(Vector3 place, float margin) =>
        new Vector2(place.X / (HalfWidth - margin), place.Z / (HalfLength - margin)).Length();

    readonly OutsideVolume outside = new(HalfWidth, HalfLength);
    readonly OutsideVolume beyondBoards = new(HalfWidth + BoardsBehindRope, HalfLength + BoardsBehindRope);

    protected override void OnCreate()
    {
        var ball = Require<Ball>();
        var referee = Require<IBallReferee>();
        var sounds = ball.Object.Get<BallSounds>();
        outside.Entered += _ =>
        {
            if (ball.IsHolded)
                return;
            referee.BallReachedBoundary(ball);
            if (ball.Height >= RopeHeight)
                return;
            sounds?.HitRope();
            var along = ball.Velocity with { Y = 0 };
            ball.Deflect(along * (ForwardSpeed / MathF.Max(along.Length(), 1)) + Vector3.UnitY * UpwardSpeed);
        };
        beyondBoards.Entered += _ =>
        {
            if (ball.Height >= BoardsHeight)
                return;
            sounds?.HitBoards();
            var back = ball.Velocity * -SpeedOffBoards;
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

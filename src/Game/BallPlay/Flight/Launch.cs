using System.Numerics;

namespace Zorvanta.Game.BallPlay.Flight;

/// <summary>The place and velocity with which a ball sets off.</summary>
public readonly record struct Launch(Vector3 Origin, Vector3 Velocity)
{
    public static Launch To(Vector3 origin, Vector3 target, float seconds, Vector3 gravity) =>
        new(origin, (target - origin) / seconds - gravity * (0.5f * seconds));

    public Vector3 At(float seconds, Vector3 gravity) => Origin + Velocity * seconds + gravity * (0.5f * seconds * seconds);

    /// <summary>After how many seconds the ball comes down through this height. Null if it never gets there.</summary>
    public float? FallsThrough(float height, Vector3 gravity)
    {
        float fall = -gravity.Y;
        float squaredSpeed = Velocity.Y * Velocity.Y + 2 * fall * (Origin.Y - height);
        return squaredSpeed < 0 ? null : (Velocity.Y + MathF.Sqrt(squaredSpeed)) / fall;
    }
}

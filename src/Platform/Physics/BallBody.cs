using System.Numerics;

namespace Zorvanta.Platform.Physics;

/// <summary>A ball that flies, bounces and rolls by itself. A carrier moves it with <see cref="MoveTo"/>.</summary>
public sealed class BallBody
{
    // A slower ball doesn't bounce any more, but rolls.
    const float LeastBounceSpeed = 6;

    Vector3 previous;

    public float Radius { get; init; } = 0.36f;

    /// <summary>How much of the falling speed a bounce gives back. `Grip` is how much of the speed along the ground it keeps.</summary>
    public float Bounce { get; set; } = 0.45f;
    public float Grip { get; set; } = 0.80f;

    /// <summary>The speed that rolling over grass takes away, in units a second each second.</summary>
    public float RollingDrag { get; set; } = 30;

    public Vector3 Position { get; private set; }
    public Vector3 Velocity { get; set; }

    /// <summary>False while somebody carries the ball or steers its flight.</summary>
    public bool IsFree { get; set; }

    public bool IsRolling { get; private set; }

    public event Action? Landed;

    /// <summary>Moves the ball in this step, so that it touches what lies on the way.</summary>
    public void MoveTo(Vector3 position) => Position = position;

    /// <summary>Puts the ball somewhere without touching anything on the way.</summary>
    public void PutAt(Vector3 position) => Position = previous = position;

    internal void Fly(Vector3 gravity, float seconds)
    {
        if (!IsFree)
            return;
        if (IsRolling && Velocity.Y <= 0 && Position.Y <= Radius)
            Roll(seconds);
        else
            Fall(gravity, seconds);
    }

    /// <summary>The path since the last call. The next one starts where this ends.</summary>
    internal (Vector3 From, Vector3 To) TakePath()
    {
        var path = (previous, Position);
        previous = Position;
        return path;
    }

    void Roll(float seconds)
    {
        var along = Velocity with { Y = 0 };
        float speed = along.Length();
        float newSpeed = speed - RollingDrag * seconds;
        Velocity = newSpeed <= 0 ? Vector3.Zero : along * (newSpeed / speed);
        Position += Velocity * seconds;
    }

    void Fall(Vector3 gravity, float seconds)
    {
        IsRolling = false;
        Position += Velocity * seconds + gravity * (0.5f * seconds * seconds);
        Velocity += gravity * seconds;
        if (Position.Y > Radius || Velocity.Y >= 0)
            return;
        Position = Position with { Y = Radius };
        float up = -Velocity.Y * Bounce;
        IsRolling = up < LeastBounceSpeed;
        Velocity = new Vector3(Velocity.X * Grip, IsRolling ? 0 : up, Velocity.Z * Grip);
        Landed?.Invoke();
    }
}

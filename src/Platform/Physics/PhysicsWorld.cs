using System.Numerics;

namespace Zorvanta.Platform.Physics;

/// <summary>The balls, the ground at height 0, and the few spaces that notice the ball in play.</summary>
public sealed class PhysicsWorld
{
    readonly List<BallBody> balls = [];
    readonly List<Volume> volumes = [];
    readonly List<(float Part, Volume Volume)> touched = [];

    public Vector3 Gravity { get; set; } = new(0, -98.1f, 0);

    /// <summary>The ball in play, which is the first that was added; null outside a match. The others only fly and bounce.</summary>
    public BallBody? Ball => balls.Count > 0 ? balls[0] : null;

    /// <summary>While this is set, every ball hangs where it is.</summary>
    public bool IsSuspended { get; set; }

    public void Add(BallBody ball) => balls.Add(ball);

    public void Remove(BallBody ball) => balls.Remove(ball);

    public void Add(Volume volume) => volumes.Add(volume);

    public void Remove(Volume volume) => volumes.Remove(volume);

    /// <summary>Forgets balls and volumes, because every scene brings its own.</summary>
    internal void Clear()
    {
        volumes.Clear();
        balls.Clear();
        IsSuspended = false;
    }

    public void Fly(float seconds)
    {
        if (IsSuspended)
            return;
        for (int i = 0; i < balls.Count; i++)
            balls[i].Fly(Gravity, seconds);
    }

    /// <summary>Tells the volumes what the ball has touched since the last call, in the order of touching.</summary>
    public void Touch()
    {
        if (Ball is not { } ball)
            return;
        var (from, to) = ball.TakePath();
        touched.Clear();
        foreach (var volume in volumes)
            if (volume.Follow(from, to, ball.Radius) is { } part)
                touched.Add((part, volume));
        if (touched.Count > 1)
            touched.Sort(static (a, b) => a.Part.CompareTo(b.Part));
        for (int i = 0; i < touched.Count; i++)
            if (touched[i].Volume.IsOn)
                touched[i].Volume.Tell(Vector3.Lerp(from, to, touched[i].Part));
    }
}

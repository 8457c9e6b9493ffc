using System.Numerics;
using Zorvanta.Game.BallPlay;
using Zorvanta.Game.BallPlay.Flight;
using Zorvanta.Platform.Physics;

namespace Zorvanta.Game.Fielding;

/// <summary>Where the ball will be in the next seconds, as far as practised eyes can tell. Looked at anew when the ball goes another way.</summary>
public sealed class BallForecast
{
    public const float Step = 0.04f;
    const int Steps = 175;
    const float Surprise = 9; // squared units between what was expected and what is seen

    readonly Vector3[] places = new Vector3[Steps];
    readonly PhysicsWorld air = new();
    double since = double.MinValue, thrown;

    /// <summary>The step in which the ball first touches the ground; the last one when it never does.</summary>
    public int Landing { get; private set; }

    /// <summary>Where it will be after so many seconds from now.</summary>
    public Vector3 After(float seconds, double now)
    {
        float at = Math.Clamp((float)(now - since + seconds) / Step, 0, Steps - 1.001f);
        return Vector3.Lerp(places[(int)at], places[(int)at + 1], at % 1);
    }

    /// <summary>True when it will still be in the air after so many seconds from now.</summary>
    public bool IsInAir(float seconds, double now) => (now - since + seconds) / Step < Landing;

    /// <summary>Keeps the forecast true.</summary>
    public void Watch(Ball ball, double now)
    {
        bool isSameFlight = thrown == ball.ThrowTime && now - since < (Steps - 30) * Step;
        if (isSameFlight && Vector3.DistanceSquared(After(0, now), ball.Position) < Surprise) return;
        (since, thrown) = (now, ball.ThrowTime);
        Landing = Steps;
        var body = air.Ball = new BallBody { IsFree = true };
        body.PutAt(ball.Position);
        body.Velocity = ball.Velocity;
        int step = 0;
        body.Landed += () => Landing = Math.Min(Landing, step);
        if (ball.GroundPitchCount > 0) Landing = 0;
        var steered = new Queue<Ball.Destination>(ball.SteeredThrough);
        for (; step < Steps; step++)
        {
            places[step] = body.Position;
            air.Fly(Step);
            if (steered.Count == 0 || !Passes(places[step], body.Position, steered.Peek().position)) continue;
            // At a waypoint the flight goes on towards the next one.
            var reached = steered.Dequeue();
            body.PutAt(reached.position);
            if (steered.TryPeek(out var next)) body.Velocity = Launch.To(reached.position, next.position, next.reachTime, air.Gravity).Velocity;
        }
    }

    static bool Passes(Vector3 from, Vector3 to, Vector3 waypoint) => Vector3.Dot(waypoint - to, to - from) <= 0;
}

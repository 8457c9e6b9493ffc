using System.Numerics;
using Zorvanta.Game.BallPlay.Flight;
using Zorvanta.Platform.Physics;
using Zorvanta.Platform.Timing;

namespace Zorvanta.Game.Fielding.Chase;

/// <summary>
/// Where the ball will be in the next seconds, as experienced fielders can tell. It is worked out again when the ball changes its way.
/// </summary>
public sealed class BallForecast
{
    /// <summary>The seconds between two of the places that are worked out.</summary>
    public const float StepSeconds = 0.04f;

    public const float SecondsAhead = 7;

    const int StepCount = 250;

    // Squared. If the ball is farther than this from where the forecast has it, the forecast is worked out again.
    const float MostSqrError = 4;

    readonly Vector3[] places = new Vector3[StepCount];
    readonly BallBody body = new() { IsFree = true };
    readonly PhysicsWorld air = new();
    readonly Ball ball;
    readonly GameClock time;
    double madeAt = double.MinValue;
    double flightBegan;

    // The step that is being worked out, and the first in which the ball touches the ground. That is 0 if it has touched it already.
    int current;
    int landing;

    public BallForecast(Ball ball, GameClock time)
    {
        this.ball = ball;
        this.time = time;
        air.Add(body);
        body.Landed += () => landing = Math.Min(landing, current);
    }

    /// <summary>How often it has been worked out. As long as this stays the same, so do the places.</summary>
    public int Version { get; private set; }

    public bool EndsAtRope => Boundary.IsOut(places[^1]);

    public bool IsSix => landing > 0 && Boundary.IsOut(places[Math.Min(landing, StepCount - 1)]);

    public Vector3 After(float seconds)
    {
        float step = Math.Clamp(StepAt(seconds), 0, StepCount - 1.001f);
        return Vector3.Lerp(places[(int)step], places[(int)step + 1], step - (int)step);
    }

    /// <summary>How fast the ball will move over the ground.</summary>
    public Vector3 VelocityAfter(float seconds) => ((After(seconds + StepSeconds) - After(seconds)) / StepSeconds) with { Y = 0 };

    public bool IsInAir(float seconds) => StepAt(seconds) < landing;

    /// <summary>Where a delivery will get as far as this z. If it won't do so soon, the answer is where the ball is now.</summary>
    public Vector3 Crossing(float z)
    {
        for (float seconds = 0; seconds < 1.5f; seconds += StepSeconds)
        {
            var place = After(seconds);
            if (place.Z >= z)
                return place;
        }
        return ball.Position;
    }

    /// <summary>Works the forecast out again if the ball has left its way, or if the forecast ends too soon.</summary>
    public void Update()
    {
        bool isSameFlight = flightBegan == ball.ThrowTime && StepAt(SecondsAhead) < StepCount;
        if (isSameFlight && Vector3.DistanceSquared(After(0), ball.Position) < MostSqrError)
            return;
        Version++;
        madeAt = time.PhysicsNow;
        flightBegan = ball.ThrowTime;
        landing = ball.HasBounced ? 0 : StepCount;
        body.PutAt(ball.Position);
        body.Velocity = ball.Velocity;
        var waypoints = ball.WaypointsAhead;
        for (current = 0; current < StepCount; current++)
        {
            places[current] = body.Position;
            var (from, velocity) = (body.Position, body.Velocity);
            air.Fly(StepSeconds);
            if (waypoints.Length < 2 || Vector3.Dot((waypoints[0].position - body.Position) with { Y = 0 }, velocity) > 0)
                continue;
            // at a waypoint, the rest of the step leads towards the next one
            var (reached, next) = (waypoints[0].position, waypoints[1]);
            float used = ((reached - from) with { Y = 0 }).Length() / (velocity with { Y = 0 }).Length();
            body.PutAt(reached);
            body.Velocity = Launch.To(reached, next.position, next.reachTime, air.Gravity).Velocity;
            air.Fly(MathF.Max(StepSeconds - used, 0));
            landing = Math.Min(landing, current);
            waypoints = waypoints[1..];
        }
    }

    float StepAt(float seconds) => (float)(time.PhysicsNow - madeAt + seconds) / StepSeconds;
}

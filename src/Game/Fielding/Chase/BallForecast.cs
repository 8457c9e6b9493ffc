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
    public const float Step = 0.04f;

    public const float SecondsAhead = 7;

    const int Steps = 250;
    const float MostSqrError = 4; // squared: from this difference between forecast and ball on, it is worked out again

    readonly Vector3[] places = new Vector3[Steps];
    readonly BallBody body = new() { IsFree = true };
    readonly PhysicsWorld air = new();
    readonly Ball ball;
    readonly GameClock time;
    double since = double.MinValue;
    double thrown;

    // The step that is being worked out, and the first in which the ball touches the ground.
    int step;
    int landing;

    public BallForecast(Ball ball, GameClock time)
    {
        this.ball = ball;
        this.time = time;
        air.Add(body);
        body.Landed += () => landing = Math.Min(landing, step);
    }

    public int Looks { get; private set; }

    public bool EndsAtRope => Boundary.IsOut(places[^1]);

    public bool IsSix => landing > 0 && Boundary.IsOut(places[Math.Min(landing, Steps - 1)]);

    public Vector3 After(float seconds)
    {
        float at = Math.Clamp(StepAt(seconds), 0, Steps - 1.001f);
        return Vector3.Lerp(places[(int)at], places[(int)at + 1], at - (int)at);
    }

    public Vector3 VelocityAfter(float seconds) => ((After(seconds + Step) - After(seconds)) / Step) with { Y = 0 };

    public bool IsInAir(float seconds) => StepAt(seconds) < landing;

    public Vector3 Crossing(float z)
    {
        for (float seconds = 0; seconds < 1.5f; seconds += Step)
            if (After(seconds) is var place && place.Z >= z)
                return place;
        return ball.Position;
    }

    public void Watch()
    {
        bool isSameFlight = thrown == ball.ThrowTime && StepAt(SecondsAhead) < Steps;
        if (isSameFlight && Vector3.DistanceSquared(After(0), ball.Position) < MostSqrError)
            return;
        Looks++;
        since = time.Stepped;
        thrown = ball.ThrowTime;
        landing = ball.HasBounced ? 0 : Steps;
        body.PutAt(ball.Position);
        body.Velocity = ball.Velocity;
        var waypoints = ball.WaypointsAhead;
        for (step = 0; step < Steps; step++)
        {
            places[step] = body.Position;
            var (from, velocity) = (body.Position, body.Velocity);
            air.Fly(Step);
            if (waypoints.Length < 2 || Vector3.Dot((waypoints[0].position - body.Position) with { Y = 0 }, velocity) > 0)
                continue;
            // at a waypoint, the rest of the step leads towards the next one
            var (reached, next) = (waypoints[0].position, waypoints[1]);
            float used = ((reached - from) with { Y = 0 }).Length() / (velocity with { Y = 0 }).Length();
            body.PutAt(reached);
            body.Velocity = Launch.To(reached, next.position, next.reachTime, air.Gravity).Velocity;
            air.Fly(MathF.Max(Step - used, 0));
            landing = Math.Min(landing, step);
            waypoints = waypoints[1..];
        }
    }

    float StepAt(float seconds) => (float)(time.Stepped - since + seconds) / Step;
}

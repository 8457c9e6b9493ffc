using System.Numerics;
using System.Runtime.InteropServices;
using Zorvanta.Game.Foundation;
using Zorvanta.Platform.Physics;
using Zorvanta.Platform.Scenes;

namespace Zorvanta.Game.BallPlay.Flight;

/// <summary>
/// The match ball. A delivery is steered through timed waypoints, so that it pitches exactly where it was aimed. A shot or a throw flies by
/// itself.
/// </summary>
public sealed class Ball : Component, IBall
{
    public readonly record struct Destination(Vector3 position, float reachTime);

    /// <summary>
    /// A fake throw is steered through every waypoint. A real one is thrown at the first waypoint, and thrown again at each.
    /// </summary>
    public enum ThrowType
    {
        Fake,
        Real,
    }

    // Squared. A ball that passes a waypoint this near has reached it.
    const float ReachSqrRange = 5;

    readonly BallBody body = new();
    readonly List<Destination> destinations = [];
    int destinationPointer;
    ThrowType throwType;
    bool isSteered;
    Vector3 lastPosition;
    bool enableTrailEffects = true;
    bool enableBallIndicator;

    public Ball()
    {
        Prediction = new(this);
        Trace = new(this);
    }

    public BallPrediction Prediction { get; }
    public BallTrace Trace { get; }

    public Launch Leg { get; private set; }

    public Vector3 OriginPosition => Leg.Origin;
    public Vector3 Position => body.Position;
    public Vector3 Velocity => body.Velocity;
    public float VelocitySqrMagnitude => body.Velocity.LengthSquared();
    public float Radius => body.Radius;
    public float Height => body.Position.Y;

    public Vector3 Direction => body.Position - lastPosition;

    public int GroundPitchCount { get; set; }
    public bool HasBounced => GroundPitchCount > 0;
    public PlayerType Thrower { get; private set; }

    /// <summary>Where the hand is that has bowled it, so that its streak can begin there.</summary>
    public Vector3? BowlingHand { get; set; }

    public double ThrowTime { get; private set; }

    public bool IsStopped { get; private set; } = true;

    /// <summary>Whether somebody has it in his hands.</summary>
    public bool IsHolded { get; private set; }
    public bool IsAtRest => !IsHolded && VelocitySqrMagnitude < 1;

    public Vector3 NextTargetPosition => destinationPointer < destinations.Count ? destinations[destinationPointer].position : default;
    public IReadOnlyList<Destination> GetAllDestinations => destinations;

    /// <summary>The waypoints that are still to come. There are none once something has knocked the ball off its way.</summary>
    public ReadOnlySpan<Destination> WaypointsAhead =>
        isSteered || throwType == ThrowType.Real
            ? CollectionsMarshal.AsSpan(destinations)[Math.Min(destinationPointer, destinations.Count)..]
            : [];

    /// <summary>Shots and throws leave a trail; a delivery doesn't.</summary>
    public bool HasTrail => enableTrailEffects && !IsStopped && throwType == ThrowType.Real;

    public bool IsIndicated => enableBallIndicator && !IsStopped && (throwType == ThrowType.Real || !isSteered);

    public event Action? Pitched;

    protected override void OnCreate()
    {
        Host.Physics.Add(body);
        body.Landed += Land;
    }

    protected override void OnDestroy() => Host.Physics.Remove(body);

    public void Enable(bool enable) => Object.IsOn = enable;

    public void EnableTrail(bool enable) =>
        enableTrailEffects = enable && Host.Preferences.IsOn(GameData.PREFS_ENABLE_BALLTRAIL, otherwise: true);

    public void EnableBallIndicator(bool enable) => enableBallIndicator = enable;

    // The waypoints.

    /// <summary>Adds a waypoint. One on the ground is one where the ball touches it.</summary>
    public void AddDestination(Vector3 position, float reachTime) =>
        destinations.Add(new(position with { Y = MathF.Max(position.Y, body.Radius) }, reachTime));

    public void SetDestination(Vector3 position, float reachTime)
    {
        destinations.Clear();
        AddDestination(position, reachTime);
    }

    public void RemoveAllDestinations()
    {
        destinations.Clear();
        destinationPointer = 0;
    }

    /// <summary>Aims at the first waypoint again. List the waypoints first, and launch the ball then.</summary>
    public void Reset() => destinationPointer = 0;

    public void SetPosition(Vector3 position)
    {
        body.PutAt(position);
        lastPosition = position;
        Leg = Leg with { Origin = position };
    }

    /// <summary>Steers the ball through its waypoints; after the last one it flies on by itself.</summary>
    public void FakeThrow(PlayerType thrower)
    {
        BeginFlight(thrower, ThrowType.Fake);
        isSteered = destinations.Count > 0;
        body.IsFree = !isSteered;
        if (isSteered)
            BeginLeg();
    }

    public void Throw(PlayerType thrower)
    {
        BeginFlight(thrower, ThrowType.Real);
        body.IsFree = true;
        if (destinations.Count > 0)
            BeginLeg();
    }

    /// <summary>Sends the ball off the bat at one point, so that it lands at another after this time.</summary>
    public void Hit(Vector3 from, Vector3 to, float reachTime)
    {
        Stop();
        EnableTrail(true);
        SetPosition(from);
        SetDestination(to, reachTime);
        Reset();
        Throw(PlayerType.Batsman);
    }

    public void Stop()
    {
        isSteered = false;
        body.IsFree = false;
        body.Velocity = default;
        IsStopped = true;
    }

    public void Hold()
    {
        Stop();
        IsHolded = true;
    }

    public void Follow(Vector3 hand)
    {
        if (IsStopped)
            SetPosition(hand);
    }

    /// <summary>Moves a held ball with its hand, so that it touches what is on the way.</summary>
    public void Sweep(Vector3 through)
    {
        body.Velocity = through - body.Position;
        body.MoveTo(through);
    }

    /// <summary>The ball bounces off somebody or something, and flies on by itself.</summary>
    public void Deflect(Vector3 velocity)
    {
        RemoveAllDestinations();
        BallHitObstacle();
        body.Velocity = velocity;
    }

    /// <summary>The ball struck something in mid-flight: from here it flies by itself.</summary>
    public void BallHitObstacle()
    {
        isSteered = false;
        body.IsFree = !IsStopped;
    }

    /// <summary>Multiplies the velocity. A negative factor sends the ball back.</summary>
    public void Damp(float factor) => body.Velocity *= factor;

    void BeginFlight(PlayerType thrower, ThrowType type)
    {
        Thrower = thrower;
        ThrowTime = Time.Now;
        throwType = type;
        IsStopped = false;
        IsHolded = false;
        isSteered = false;
    }

    void BeginLeg()
    {
        var aim = destinations[destinationPointer];
        Leg = Launch.To(body.Position, aim.position, aim.reachTime, Gravity);
        body.Velocity = Leg.Velocity;
    }

    Vector3 Gravity => Host.Physics.Gravity;

    protected override void OnPhysicsStep()
    {
        if (!IsStopped)
        {
            if (isSteered)
                Steer();
            else if (throwType == ThrowType.Real)
                ThrowOnAtWaypoint();
            Trace.Step();
        }
        lastPosition = body.Position;
    }

    protected override void OnLateStep() => Object.Position = Position;

    void Steer()
    {
        float step = Time.Step;
        var (from, velocity) = (body.Position, body.Velocity);
        var to = from + velocity * step + Gravity * (0.5f * step * step);
        body.Velocity = velocity + Gravity * step;
        if (!PassesWaypoint(from, ref to))
        {
            body.MoveTo(to);
            return;
        }
        body.MoveTo(to);
        if (to.Y < body.Radius + 1)
            Land();
        if (destinationPointer + 1 < destinations.Count)
        {
            destinationPointer++;
            BeginLeg();
        }
        else
        {
            isSteered = false;
            body.IsFree = true;
        }
    }

    void ThrowOnAtWaypoint()
    {
        if (destinationPointer + 1 >= destinations.Count)
            return;
        var to = body.Position;
        if (!PassesWaypoint(lastPosition, ref to))
            return;
        body.MoveTo(destinations[destinationPointer].position);
        destinationPointer++;
        BeginLeg();
    }

    /// <summary>Whether the step passes the waypoint, however long the step is. If so, it ends at the point nearest to it.</summary>
    bool PassesWaypoint(Vector3 from, ref Vector3 to)
    {
        var way = to - from;
        var aim = destinations[destinationPointer].position;
        float part = way.LengthSquared() < 1e-6f ? 1 : Math.Clamp(Vector3.Dot(aim - from, way) / way.LengthSquared(), 0, 1);
        var nearest = from + way * part;
        bool willComeNearer = part >= 1 && Vector3.DistanceSquared(to, aim) > 0.25f;
        if (willComeNearer || Vector3.DistanceSquared(nearest, aim) >= ReachSqrRange)
            return false;
        to = nearest;
        return true;
    }

    void Land()
    {
        GroundPitchCount++;
        Pitched?.Invoke();
    }
}

using System.Numerics;
using SkiaSharp;
using Zorvanta.Game.BallPlay;
using Zorvanta.Game.BallPlay.Flight;
using Zorvanta.Platform.Drawing;
using Zorvanta.Platform.Interface.Painting;

namespace Zorvanta.Game.Umpiring.Reviews.Tracking;

/// <summary>
/// What ball tracking draws on the field: the lane between the wickets, the way that the ball came and would have gone, and its marks.
/// </summary>
sealed class TrackingMarks(Ball ball)
{
    const float HalfWicket = 1.14f;
    const float LaneEdge = 0.14f;

    // The way is there in full after this part of what is seen of it.
    const float Soft = 0.5f;

    // A broader one would hide his boots and hips, and the bails above which it goes by.
    const float Thin = 0.55f;
    const float Burst = 0.65f;

    // The burst on his pad stays as it is when he stands still.
    const float BurstAge = 0.35f;
    const float BurstTime = 0.12f;

    // The way is known at so few points that its bend would be beside the ball that pitches: nearer points than this give way to that.
    const float Bend = 2.5f;

    // So far behind the wicket one sees a ball that misses it.
    const float GoesOn = 9;
    const float Straight = 1;

    static readonly SKColor laneColor = new(84, 80, 140);

    readonly GlowingWay flown = new(Tone.Ball);
    readonly GlowingWay foreseen = new(Tone.Xp);

    // The ball's whole way, before and after it strikes him.
    readonly Trail before = new();
    readonly Trail after = new();
    readonly List<Prop> props = [];

    View View => ball.Host.View;

    BodyModel Lane =>
        field ??= GroundMarks.Stripes(
            Creases.Bowling,
            (-HalfWicket, LaneEdge - HalfWicket, SKColors.White),
            (LaneEdge - HalfWicket, HalfWicket - LaneEdge, laneColor),
            (HalfWicket - LaneEdge, HalfWicket, SKColors.White)
        );

    BodyModel Spot => field ??= GroundMarks.Rings((0.7f, 1, Tone.Ball));

    readonly List<Vector3> way = [];
    Vector3? pitched;
    Vector3? struck;
    Vector3? broken;
    float sinceStruck;

    public void Begin()
    {
        pitched = null;
        struck = broken = null;
        sinceStruck = 0;
        after.Points.Clear();
        flown.Put(View);
        foreseen.Put(View);
        Trace(before);
        Put(Lane, new(0, 0.04f, 0));
    }

    public void MarkPitch(Vector3 position)
    {
        pitched = position;
        Put(Spot, position with { Y = 0.08f });
        PutBall(position);
    }

    /// <param name="goesOn">From here on the ball's way is only foreseen, and has another colour.</param>
    public void MarkImpact(Vector3 position, bool goesOn)
    {
        struck = position;
        PutBall(position);
        if (!goesOn)
            return;
        before.Points[^1] = ball.Position;
        Trace(after);
    }

    /// <summary>Here it would have hit the wicket.</summary>
    public void MarkWicket(Vector3 position) => broken = position;

    /// <summary>Here it would have gone past the wicket: one sees it go on.</summary>
    public void MarkMiss(Vector3 position)
    {
        // From right before it, its way would point anywhere.
        after.Points.RemoveAll(point => point.Z > position.Z - Straight);
        if (after.Points.Count == 0)
            return;
        var end = position + GoesOn * Vector3.Normalize(position - after.Points[^1]);
        after.Points.Add(end);
        PutBall(end);
    }

    /// <summary>In every frame: the line grows with the ball, and begins where the picture does.</summary>
    /// <param name="hasStriker">He is in the picture.</param>
    public void Draw(Camera eye, float seconds, bool hasStriker)
    {
        way.Clear();
        way.AddRange(before.Points);
        int bounce = -1;
        if (pitched is { } pitch && (bounce = way.FindIndex(point => point.Z > pitch.Z - Bend)) >= 0)
        {
            way.RemoveAll(point => MathF.Abs(point.Z - pitch.Z) < Bend);
            way.Insert(bounce, pitch);
        }
        int first = way.Count - 1;
        while (first > 0 && IsSeen(eye, way[first - 1]))
            first--;
        int full = first + (int)(Soft * (way.Count - first));
        if (bounce > first)
            full = Math.Min(full, bounce);
        flown.Draw(way, first, full, Thin);
        foreseen.Draw(after.Points, 0, 0, Thin);
        View.Particles.Clear();
        sinceStruck += struck == null ? 0 : seconds;
        if ((hasStriker ? struck : broken) is { } hit)
            Sparks.Throw(View.Particles, hit, -Vector3.UnitZ, MathF.Min(sinceStruck / BurstTime, BurstAge), Burst);
    }

    public void Hide()
    {
        flown.Remove(View);
        foreseen.Remove(View);
        View.Particles.Clear();
        View.Props.RemoveAll(props.Contains);
        props.Clear();
    }

    static bool IsSeen(Camera eye, Vector3 point) => eye.Project(point, 16 / 9f) is { X: > 0.02f and < 0.98f, Y: > 0.03f and < 1, Z: > 0 };

    void Trace(Trail way)
    {
        ball.Trace.SetTraceRouteRenderer(way);
        ball.Trace.EnableTraceRoute(true);
    }

    void PutBall(Vector3 position)
    {
        if (ball.Object.Require<BallLook>().Prop is { } seen)
            Put(seen.Body, position);
    }

    void Put(BodyModel thing, Vector3 position)
    {
        props.Add(new(thing) { Place = Matrix4x4.CreateTranslation(position), Radius = Creases.Bowling });
        View.Props.Add(props[^1]);
    }
}

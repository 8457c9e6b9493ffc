using System.Numerics;
using SkiaSharp;
using Zorvanta.Game.BallPlay;
using Zorvanta.Game.BallPlay.Flight;
using Zorvanta.Platform.Drawing;
using Zorvanta.Platform.Interface.Painting;

namespace Zorvanta.Game.Umpiring.Reviews.Tracking;

/// <summary>
/// What ball tracking draws on the field: the lane between the wickets, the way that the ball took and would have taken, and its marks.
/// </summary>
sealed class TrackingMarks(Ball ball)
{
    const float HalfWicketWidth = 1.14f;
    const float LaneEdge = 0.14f;

    const float FadingShare = 0.5f;

    // How wide the way is drawn. More would hide the batsman's shoes and hips, and bails that the ball only just misses.
    const float WayWidth = 0.55f;

    const float BurstSize = 0.65f;

    // The burst stops at this share of its course, so that it stays to be seen. Its whole course would take so many seconds.
    const float BurstAge = 0.35f;
    const float BurstTime = 0.12f;

    // The recorded points of the way are few, and its bend would lie beside the place where the ball pitched. So points that are nearer to
    // that place than this are left out.
    const float LeastFromPitch = 2.5f;

    // A ball that misses is shown this far behind the wicket.
    const float ShownBehindWicket = 9;

    // Its direction is taken from a point at least this far before the wicket.
    const float LeastBeforeWicket = 1;

    static readonly SKColor laneColor = new(84, 80, 140);

    readonly GlowingTrail flown = new(Tone.Ball);
    readonly GlowingTrail foreseen = new(Tone.Xp);

    // The ball's way, before and after it strikes the batsman.
    readonly Trail before = new();
    readonly Trail after = new();
    readonly List<Prop> props = [];

    View View => ball.Host.View;

    BodyModel Lane =>
        field ??= GroundMarks.Stripes(
            Creases.Bowling,
            (-HalfWicketWidth, LaneEdge - HalfWicketWidth, SKColors.White),
            (LaneEdge - HalfWicketWidth, HalfWicketWidth - LaneEdge, laneColor),
            (HalfWicketWidth - LaneEdge, HalfWicketWidth, SKColors.White)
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

    /// <param name="goesOn">Whether the ball's way from here on is only expected, and drawn in another colour.</param>
    public void MarkImpact(Vector3 position, bool goesOn)
    {
        struck = position;
        PutBall(position);
        if (!goesOn)
            return;
        before.Points[^1] = ball.Position;
        Trace(after);
    }

    public void MarkWicket(Vector3 position) => broken = position;

    public void MarkMiss(Vector3 position)
    {
        // a point right before the wicket would give any direction
        after.Points.RemoveAll(point => point.Z > position.Z - LeastBeforeWicket);
        if (after.Points.Count == 0)
            return;
        var end = position + ShownBehindWicket * Vector3.Normalize(position - after.Points[^1]);
        after.Points.Add(end);
        PutBall(end);
    }

    /// <summary>Draws the way up to where the ball is now. It begins at the edge of the picture.</summary>
    public void Draw(Camera eye, float seconds, bool hasStriker)
    {
        way.Clear();
        way.AddRange(before.Points);
        int bounce = pitched is { } pitch ? PutBendAt(pitch) : -1;
        int first = way.Count - 1;
        while (first > 0 && IsSeen(eye, way[first - 1]))
            first--;
        int full = first + (int)(FadingShare * (way.Count - first));
        if (bounce > first)
            full = Math.Min(full, bounce);
        flown.Draw(way, first, full, WayWidth);
        foreseen.Draw(after.Points, 0, 0, WayWidth);
        View.Particles.Clear();
        sinceStruck += struck == null ? 0 : seconds;
        if ((hasStriker ? struck : broken) is { } hit)
            Sparks.Throw(View.Particles, hit, -Vector3.UnitZ, MathF.Min(sinceStruck / BurstTime, BurstAge), BurstSize);
    }

    // Makes the place where the ball pitched a point of its way. Returns the number of that point, or -1 if the way doesn't reach it.
    int PutBendAt(Vector3 pitch)
    {
        int bounce = way.FindIndex(point => point.Z > pitch.Z - LeastFromPitch);
        if (bounce < 0)
            return -1;
        way.RemoveAll(point => MathF.Abs(point.Z - pitch.Z) < LeastFromPitch);
        way.Insert(bounce, pitch);
        return bounce;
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

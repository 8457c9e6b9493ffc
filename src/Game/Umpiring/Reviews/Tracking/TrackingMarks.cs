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
    const float LineWidth = 0.8f;

    static readonly SKColor laneColor = new(84, 80, 140);

    readonly TraceLine flown = new(Tone.Ball, LineWidth);
    readonly TraceLine foreseen = new(Tone.Xp, LineWidth);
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

    public void Begin()
    {
        flown.Follow(ball);
        Put(Lane, new(0, 0.04f, 0));
    }

    public void MarkPitch(Vector3 position)
    {
        Put(Spot, position with { Y = 0.08f });
        PutBall(position);
    }

    /// <param name="goesOn">From here on the ball's way is only foreseen, and has another colour.</param>
    public void MarkImpact(Vector3 position, bool goesOn)
    {
        PutBall(position);
        if (!goesOn)
            return;
        flown.EndAt(ball.Position);
        foreseen.Follow(ball);
    }

    public void Hide()
    {
        flown.Hide(View);
        foreseen.Hide(View);
        View.Props.RemoveAll(props.Contains);
        props.Clear();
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

using System.Numerics;
using Zorvanta.Platform.Drawing;

namespace Zorvanta.Game.Umpiring.Reviews.Edges;

/// <summary>
/// Films bat and ball from close by while the third umpire looks for an edge, from another side each time the ball passes.
/// </summary>
sealed class EdgeCamera
{
    // The picture is moved up by this, so that the sound's trace has room below it.
    const float ShiftUp = 0.26f;

    // Everything this much farther away is out of focus, so that only striker and keeper are seen.
    const float SharpBehind = 32;

    // From is the second at which a view begins. First and Last are the camera's angles at its start and end, in degrees from the bowler's
    // end towards the side that the striker faces. At larger angles, the ball's way would lie across his legs, and at smaller ones the
    // keeper would hide the big screen.
    // csharpier-ignore
    static readonly (float From, float First, float Last, float Height, float Lens)[] views =
    [
        (0,    23, 26, 3,    15),
        (3.7f, 34, 31, 6,    11),
        (7.6f, 25, 28, 2,    20),
    ];

    static readonly Vector3 chest = new(0, 8, 0);
    const float GlovesRoom = 5;

    const float HeightShare = 0.89f;

    readonly FramingCamera[] cameras;
    readonly Vector3 middle;
    readonly float end;

    /// <param name="open">The side that the striker faces: 1 or -1.</param>
    public EdgeCamera(UltraEdgeBatsman striker, Vector3 keeper, float open, float end)
    {
        this.end = end;
        middle = striker.Spots[0].Place;
        cameras =
        [
            .. views.Select(view => new FramingCamera(
                new(180 + open * view.First, 180 + open * view.Last, view.Height, view.Lens),
                HeightShare,
                [.. striker.Spots, new(keeper + chest, GlovesRoom)]
            )),
        ];
        Film(0);
    }

    public Camera Eye { get; } = new() { Near = 4, Shift = new(0, ShiftUp) };

    public void Film(float seconds)
    {
        int view = Array.FindLastIndex(views, one => one.From <= seconds);
        float until = view + 1 < views.Length ? views[view + 1].From : end;
        cameras[view].Film(Eye, (seconds - views[view].From) / (until - views[view].From));
        Eye.BlurBeyond = Vector3.Distance(Eye.Position, middle) + SharpBehind;
    }
}

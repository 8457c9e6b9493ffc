using System.Numerics;
using Zorvanta.Game.Umpiring.Replays;
using Zorvanta.Platform.Drawing;

namespace Zorvanta.Game.Umpiring.Reviews.Edges;

/// <summary>
/// Stays close to bat and ball while the third umpire looks for an edge: each time the ball passes, it is seen from another side, with the striker's
/// face above it.
/// </summary>
sealed class EdgeCamera
{
    // He stands above the trace of the sound.
    const float Raised = 0.26f;

    // Nobody else is seen: so much farther away all is out of focus.
    const float Behind = 18;

    // From which second on; degrees from the bowler's end towards his open side, at the beginning and at the end.
    // From farther round, the ball's way would lie across his legs.
    // csharpier-ignore
    static readonly (float From, float First, float Last, float Height, float Lens)[] views =
    [
        (0,    16, 10, 3,    50),
        (3.7f, -12, -6, 5,   44),
        (7.6f, 20, 12, 2,    56),
    ];

    readonly ReplayCamera[] cameras;
    readonly Vector3 middle;
    readonly float end;

    /// <param name="striker">Whose bat and ball it looks at.</param>
    /// <param name="open">Which side his chest is turned to: 1 or -1.</param>
    /// <param name="end">How many seconds it lasts.</param>
    public EdgeCamera(UltraEdgeBatsman striker, float open, float end)
    {
        this.end = end;
        middle = striker.Spots[0].Place;
        cameras =
        [
            .. views.Select(view => new ReplayCamera(
                new(ReplaySubject.Wicket, view.Lens) { Size = 0.92f },
                new(180 + open * view.First, 180 + open * view.Last, view.Height, []),
                _ => striker.Spots,
                room: default
            )),
        ];
        Film(0);
    }

    public Camera Eye { get; } = new() { Near = 4, Shift = new(0, Raised) };

    public void Film(float seconds)
    {
        int view = Array.FindLastIndex(views, one => one.From <= seconds);
        float until = view + 1 < views.Length ? views[view + 1].From : end;
        cameras[view].Film(Eye, (seconds - views[view].From) / (until - views[view].From));
        Eye.BlurBeyond = Eye.FarthestPerson = Vector3.Distance(Eye.Position, middle) + Behind;
    }
}

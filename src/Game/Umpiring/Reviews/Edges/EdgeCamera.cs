using System.Numerics;
using Zorvanta.Platform.Drawing;

namespace Zorvanta.Game.Umpiring.Reviews.Edges;

/// <summary>
/// Stays close to bat and ball while the third umpire looks for an edge: each time the ball passes, it is seen from another side, between the striker
/// who fears for his wicket and the keeper who reaches for it.
/// </summary>
sealed class EdgeCamera
{
    // He stands above the trace of the sound.
    const float Raised = 0.26f;

    // The two are as large as each other by a long lens. Nobody else is seen: so much farther away all is out of focus.
    const float Behind = 32;

    // From which second on; degrees from the bowler's end towards his open side, at the beginning and at the end.
    // From farther round, the ball's way would lie across his legs; from farther ahead, the keeper would hide what the big screen says.
    // csharpier-ignore
    static readonly (float From, float First, float Last, float Height, float Lens)[] views =
    [
        (0,    23, 26, 3,    15),
        (3.7f, 34, 31, 6,    11),
        (7.6f, 25, 28, 2,    20),
    ];

    // The keeper's chest, and the room around it.
    static readonly Vector3 chest = new(0, 8, 0);
    const float Gloves = 5;

    // How much of the picture's height they take.
    const float Size = 0.89f;

    readonly FramingCamera[] cameras;
    readonly Vector3 middle;
    readonly float end;

    /// <param name="striker">Whose bat and ball it looks at.</param>
    /// <param name="keeper">Where he stands who may catch it.</param>
    /// <param name="open">Which side his chest is turned to: 1 or -1.</param>
    /// <param name="end">How many seconds it lasts.</param>
    public EdgeCamera(UltraEdgeBatsman striker, Vector3 keeper, float open, float end)
    {
        this.end = end;
        middle = striker.Spots[0].Place;
        cameras =
        [
            .. views.Select(view => new FramingCamera(
                new(180 + open * view.First, 180 + open * view.Last, view.Height, view.Lens),
                Size,
                [.. striker.Spots, new(keeper + chest, Gloves)]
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
        Eye.BlurBeyond = Vector3.Distance(Eye.Position, middle) + Behind;
    }
}

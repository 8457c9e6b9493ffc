using System.Numerics;
using Zorvanta.Game.BallPlay;
using Zorvanta.Game.Umpiring.Replays;
using Zorvanta.Platform.Drawing;
using Zorvanta.Platform.Geometry;

namespace Zorvanta.Game.Umpiring.Reviews.Tracking;

/// <summary>
/// Shows how the ball comes to the striker, strikes him and would have gone on: from low down and always past the bowler's side, so that
/// one sees his face, and behind him the stands and their lights.
/// </summary>
sealed class LBWCamera
{
    // He and the way of the ball stand above the findings.
    const float Raised = 0.14f;

    // What lies so far behind the wicket is out of focus.
    const float Behind = 24;

    // Degrees from the bowler's end towards the striker's open side, at the beginning and at the end; and how much of the ball's way up to
    // him is seen at least, if it doesn't pitch later. From farther ahead, that takes less room beside him.
    // csharpier-ignore
    static readonly (float First, float Last, float Height, float Lens, float Way, float Seconds)[] views =
    [
        (56, 66, 3,    30, 16, 3),
        (78, 68, 2.5f, 40, 16, 2),
        (44, 52, 5,    12, 44, 2),
        (66, 58, 2,    42, 14, 2),
    ];

    // The part of the first view in which the ball is on its way.
    const float Coming = 0.3f;

    // How far beside the picture's edge a ball has to be to be worth a picture.
    const float Edge = 0.1f;

    // A ball that has pitched farther away from him than this takes up less room beside him where one sees it from ahead.
    const float Far = 18;
    const float Ahead = -26;

    // By so many degrees a view is turned to where he makes the best picture.
    static readonly float[] turns = [0, -6, 6, -12, 12];

    readonly List<ReplayCamera> cameras = [];
    int view;
    float seen;

    public Camera Eye { get; } = new() { Near = 4, Shift = new(0, Raised) };

    /// <summary>On a beach, where sand without an end would hide the sea.</summary>
    public bool KeepsAllSharp { get; set; }

    /// <param name="coming">What has to be in the picture while the ball comes, the middle first.</param>
    /// <param name="spots">What has to be in it afterwards.</param>
    /// <param name="pitch">Where the ball has pitched.</param>
    /// <param name="open">Which side the striker's chest is turned to: 1 or -1.</param>
    public void Begin(List<Spot> coming, List<Spot> spots, Vector3 pitch, float open, StruckBatsman? striker)
    {
        (view, seen) = (0, 0);
        cameras.Clear();
        foreach (var (first, last, height, lens, way, _) in views)
        {
            var angle = new ReplayAngle(ReplaySubject.Wicket, lens) { Size = 0.94f };
            var pitched = new Spot(pitch with { Z = MathF.Max(pitch.Z, spots[0].Place.Z - way) }, 1);
            bool isFirst = cameras.Count == 0;
            float turn =
                spots[0].Place.Z - pitched.Place.Z > Far ? Ahead
                : striker == null ? 0
                : turns.MaxBy(turn => WorthFrom(first + turn) + WorthFrom(last + turn));
            cameras.Add(
                new(
                    angle,
                    new(SideAt(first + turn), SideAt(last + turn), height, []),
                    part => [.. isFirst && part < Coming ? coming : spots, pitched],
                    room: default
                )
            );

            float WorthFrom(float side)
            {
                var towardsEye = Turn.Ahead(SideAt(side));
                return striker!.WorthFrom((spots[0].Place + angle.Away * towardsEye) with { Y = height });
            }
        }
        Glide(0);

        float SideAt(float degrees) => 180 + open * degrees;
    }

    public bool Shows(Vector3 ball) => Eye.Project(ball, 16 / 9f) is { X: > Edge and < 1 - Edge, Y: > 0 and < 1, Z: > 0 };

    /// <summary>False when the last view has had its time.</summary>
    public bool NextView()
    {
        if (view == views.Length - 1)
            return false;
        view++;
        seen = 0;
        return true;
    }

    public void Glide(float seconds)
    {
        seen += seconds;
        cameras[view].Film(Eye, seen / views[view].Seconds);
        Eye.BlurBeyond = KeepsAllSharp ? 0 : Vector3.Distance(Eye.Position, new(0, 0, Creases.Bowling)) + Behind;
    }
}

using System.Numerics;
using Zorvanta.Game.BallPlay;
using Zorvanta.Game.Umpiring.Replays;
using Zorvanta.Platform.Drawing;
using Zorvanta.Platform.Geometry;

namespace Zorvanta.Game.Umpiring.Reviews.Tracking;

/// <summary>
/// Shows how the ball comes to the striker, strikes him and would have gone on. First from over the bowler's arm, down the stumps, and then
/// from low down beside the pitch, where one sees his face, and behind him the stands and their lights.
/// </summary>
sealed class LBWCamera
{
    // He and the way of the ball stand above the findings.
    const float Raised = 0.14f;

    // What lies so far behind the wicket is out of focus.
    const float Behind = 24;

    // Degrees from the bowler's end towards the striker's open side, at the beginning and at the end; and how much of the ball's way up to
    // him is seen at least, if it doesn't pitch later. From farther ahead, that takes less room beside him. The first two look down the stumps: at him, and at his wicket once he has gone.
    // csharpier-ignore
    static readonly (float First, float Last, float Height, float Lens, float Way, float Seconds)[] views =
    [
        (7,  5,  12,   11, 40, 2.1f),
        (5,  4,  10,   9,  0,  1.5f),
        (56, 66, 3,    30, 16, 2),
        (44, 52, 5,    12, 44, 2),
        (78, 68, 2.5f, 40, 16, 2),
    ];

    // Who only watches doesn't have to judge the line: he sees the man, the ball and the wicket from beside the pitch all the time.
    static readonly (float First, float Last, float Height, float Lens, float Way, float Seconds)[] shows =
    [
        (50, 56, 3.5f, 24, 30, 2.1f),
        (70, 64, 2.5f, 36, 16, 2),
        .. views[2..],
    ];

    // A ball that has pitched farther away from him than this takes up less room beside him where one sees it from ahead.
    const float Far = 18;
    const float Ahead = -26;

    // The view from which he has gone.
    const int Bare = 1;

    // The room below where it pitches, seen down the stumps.
    const float AboveFindings = 2.2f;

    // By so many degrees a view is turned to where he makes the best picture.
    static readonly float[] turns = [0, -6, 6, -12, 12];

    readonly List<ReplayCamera> cameras = [];
    bool isShow;
    int view;
    float seen;

    public Camera Eye { get; } = new() { Near = 4, Shift = new(0, Raised) };

    /// <summary>On a beach, where sand without an end would hide the sea.</summary>
    public bool KeepsAllSharp { get; set; }

    /// <param name="coming">What has to be in the picture while the ball comes, the middle first.</param>
    /// <param name="wicket">What has to be in it when he has gone.</param>
    /// <param name="spots">What has to be in the other views.</param>
    /// <param name="pitch">Where the ball has pitched.</param>
    /// <param name="open">Which side the striker's chest is turned to: 1 or -1.</param>
    /// <param name="isShow">Whoever sees it only watches the match.</param>
    public void Begin(
        List<Spot> coming,
        List<Spot> wicket,
        List<Spot> spots,
        Vector3 pitch,
        float open,
        StruckBatsman? striker,
        bool isShow
    )
    {
        this.isShow = isShow;
        (view, seen) = (0, 0);
        cameras.Clear();
        foreach (var (first, last, height, lens, way, _) in Views)
        {
            var angle = new ReplayAngle(ReplaySubject.Wicket, lens) { Size = 0.94f };
            var seen = cameras.Count switch
            {
                0 when isShow => [.. spots, .. coming], // he stands up straight while he waits
                _ when isShow => spots,
                0 => coming,
                Bare => wicket,
                _ => spots,
            };
            bool isAlong = !isShow && cameras.Count <= Bare;
            var pitched = new Spot(pitch with { Z = MathF.Max(pitch.Z, seen[0].Place.Z - way) }, isAlong ? AboveFindings : 1);
            float turn =
                isAlong ? 0
                : spots[0].Place.Z - pitched.Place.Z > Far ? Ahead
                : striker == null ? 0
                : turns.MaxBy(turn => WorthFrom(first + turn) + WorthFrom(last + turn));
            cameras.Add(new(angle, new(SideAt(first + turn), SideAt(last + turn), height, []), _ => [.. seen, pitched], room: default));

            float WorthFrom(float side)
            {
                var towardsEye = Turn.Ahead(SideAt(side));
                return striker!.WorthFrom((spots[0].Place + angle.Away * towardsEye) with { Y = height });
            }
        }
        Glide(0, isComing: true);

        float SideAt(float degrees) => 180 + open * degrees;
    }

    (float First, float Last, float Height, float Lens, float Way, float Seconds)[] Views => isShow ? shows : views;

    /// <summary>Whether he stands before the wicket at which it looks.</summary>
    public bool ShowsStriker => isShow || view != Bare;

    /// <summary>False when the last view has had its time.</summary>
    public bool NextView()
    {
        if (view == Views.Length - 1)
            return false;
        view = Math.Max(view, Bare) + 1;
        seen = 0;
        return true;
    }

    /// <param name="isComing">The ball is still on its way, and he waits for it.</param>
    public void Glide(float seconds, bool isComing)
    {
        seen += seconds;
        if (view < Bare && !isComing && seen > Views[view].Seconds)
            (view, seen) = (Bare, 0);
        cameras[view].Film(Eye, seen / Views[view].Seconds);
        Eye.BlurBeyond = KeepsAllSharp ? 0 : Vector3.Distance(Eye.Position, new(0, 0, Creases.Bowling)) + Behind;
    }
}

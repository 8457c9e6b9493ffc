using System.Numerics;
using Zorvanta.Game.BallPlay;
using Zorvanta.Platform.Drawing;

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

    // First and Last: the camera's way round the striker, in degrees from the bowler's end towards the side that his chest is turned to.
    // Way: how much of the ball's way to him is in the picture at least, even if the ball pitches later.
    // The first two views look down the stumps: at him, and at his wicket once he has gone.
    // csharpier-ignore
    static readonly (float First, float Last, float Height, float Lens, float Way, float Seconds)[] views =
    [
        (4,  3,  20,   6,  40, 4.5f),
        (5,  4,  10,   9,  0,  1.5f),
        (56, 66, 3,    30, 16, 2),
        (44, 52, 5,    12, 44, 2),
        (78, 68, 2.5f, 40, 16, 2),
    ];

    // A ball that has pitched farther away from him than this takes up less room beside him where one sees it from ahead.
    const float Far = 18;
    const float Ahead = -26;

    // The view from which he has gone, and for how many seconds one sees him struck before that.
    const int Bare = 1;
    const float Struck = 0.6f;

    // The room below where it pitches, seen down the stumps.
    const float AboveFindings = 2.2f;

    // How much of the picture's height he and the way of the ball take.
    const float Size = 0.94f;

    readonly List<FramingCamera> cameras = [];
    int view;
    float seen;
    float sinceCome;

    public Camera Eye { get; } = new() { Near = 4, Shift = new(0, Raised) };

    /// <summary>On a beach, where sand without an end would hide the sea.</summary>
    public bool KeepsAllSharp { get; set; }

    /// <param name="coming">What has to be in the picture while the ball comes, the middle first.</param>
    /// <param name="wicket">What has to be in it when he has gone.</param>
    /// <param name="spots">What has to be in the other views.</param>
    /// <param name="pitch">Where the ball has pitched.</param>
    /// <param name="open">Which side the striker's chest is turned to: 1 or -1.</param>
    public void Begin(List<Spot> coming, List<Spot> wicket, List<Spot> spots, Vector3 pitch, float open)
    {
        (view, seen, sinceCome) = (0, 0, 0);
        cameras.Clear();
        foreach (var (first, last, height, lens, way, _) in views)
        {
            List<Spot> subject = cameras.Count switch
            {
                0 => coming,
                Bare => wicket,
                _ => spots,
            };
            bool isAlong = cameras.Count <= Bare;
            var pitched = new Spot(pitch with { Z = MathF.Max(pitch.Z, subject[0].Place.Z - way) }, isAlong ? AboveFindings : 1);
            float turn = !isAlong && spots[0].Place.Z - pitched.Place.Z > Far ? Ahead : 0;
            cameras.Add(new(new(SideAt(first + turn), SideAt(last + turn), height, lens), Size, [.. subject, pitched]));
        }
        Glide(0, isComing: true);

        float SideAt(float degrees) => 180 + open * degrees;
    }

    /// <summary>Whether he stands before the wicket at which it looks.</summary>
    public bool ShowsStriker => view != Bare;

    /// <summary>False when the last view has had its time.</summary>
    public bool NextView()
    {
        if (view == views.Length - 1)
            return false;
        view = Math.Max(view, Bare) + 1;
        seen = 0;
        return true;
    }

    /// <param name="isComing">The ball is still on its way, and he waits for it.</param>
    public void Glide(float seconds, bool isComing)
    {
        seen += seconds;
        sinceCome += isComing ? 0 : seconds;
        if (view < Bare && sinceCome > Struck)
            (view, seen) = (Bare, 0);
        cameras[view].Film(Eye, seen / views[view].Seconds);
        Eye.BlurBeyond = KeepsAllSharp ? 0 : Vector3.Distance(Eye.Position, new(0, 0, Creases.Bowling)) + Behind;
    }
}

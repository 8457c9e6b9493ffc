using System.Numerics;
using Zorvanta.Game.BallPlay;
using Zorvanta.Platform.Drawing;

namespace Zorvanta.Game.Umpiring.Reviews.Tracking;

/// <summary>Films the ball as it comes to the striker, strikes him and would have gone on.</summary>
sealed class LBWCamera
{
    // The picture is moved up by this, so that the findings have room below it.
    const float ShiftUp = 0.14f;

    // Everything this far behind the wicket is out of focus.
    const float SharpBehind = 24;

    // First and Last: the camera's angles at its start and end, in degrees from the bowler's end towards the side that the striker faces.
    // Way: how much of the ball's way to him is at least in the picture. The first two views look down the pitch, at him and at his wicket
    // once he has gone.
    // csharpier-ignore
    static readonly (float First, float Last, float Height, float Lens, float Way, float Seconds)[] views =
    [
        (4,  3,  20,   6,  40, 4.5f),
        (5,  4,  10,   9,  0,  1.5f),
        (56, 66, 3,    30, 16, 2),
        (44, 52, 5,    12, 44, 2),
        (78, 68, 2.5f, 40, 16, 2),
    ];

    // If the ball has pitched farther away from him than this, the camera turns by so many degrees, and the ball's way takes less room.
    const float FarPitch = 18;
    const float TurnForFarPitch = -26;

    // The view in which he has gone, and how long he is still seen before it, after the ball has struck him.
    const int WicketView = 1;
    const float StruckSeconds = 0.6f;

    // The room below the point where the ball pitches, in the views down the pitch.
    const float RoomBelowPitch = 2.2f;

    const float HeightShare = 0.94f;

    readonly List<FramingCamera> cameras = [];
    int view;
    float seen;
    float sinceCome;

    public Camera Eye { get; } = new() { Near = 4, Shift = new(0, ShiftUp) };

    /// <summary>Whether nothing is out of focus. On a beach, the blur would hide the sea.</summary>
    public bool KeepsAllSharp { get; set; }

    /// <param name="coming">What must be in the picture while the ball comes, the middle first.</param>
    /// <param name="wicket">What must be in it once the striker has gone.</param>
    /// <param name="open">The side that the striker faces: 1 or -1.</param>
    public void Begin(List<Spot> coming, List<Spot> wicket, List<Spot> spots, Vector3 pitch, float open)
    {
        (view, seen, sinceCome) = (0, 0, 0);
        cameras.Clear();
        foreach (var (first, last, height, lens, way, _) in views)
        {
            List<Spot> subject = cameras.Count switch
            {
                0 => coming,
                WicketView => wicket,
                _ => spots,
            };
            bool isAlong = cameras.Count <= WicketView;
            var pitched = new Spot(pitch with { Z = MathF.Max(pitch.Z, subject[0].Place.Z - way) }, isAlong ? RoomBelowPitch : 1);
            float turn = !isAlong && spots[0].Place.Z - pitched.Place.Z > FarPitch ? TurnForFarPitch : 0;
            cameras.Add(new(new(SideAt(first + turn), SideAt(last + turn), height, lens), HeightShare, [.. subject, pitched]));
        }
        Glide(0, isComing: true);

        float SideAt(float degrees) => 180 + open * degrees;
    }

    public bool ShowsStriker => view != WicketView;

    public bool NextView()
    {
        if (view == views.Length - 1)
            return false;
        view = Math.Max(view, WicketView) + 1;
        seen = 0;
        return true;
    }

    /// <param name="isComing">Whether the ball hasn't reached the striker yet.</param>
    public void Glide(float seconds, bool isComing)
    {
        seen += seconds;
        sinceCome += isComing ? 0 : seconds;
        if (view < WicketView && sinceCome > StruckSeconds)
            (view, seen) = (WicketView, 0);
        cameras[view].Film(Eye, seen / views[view].Seconds);
        Eye.BlurBeyond = KeepsAllSharp ? 0 : Vector3.Distance(Eye.Position, new(0, 0, Creases.Bowling)) + SharpBehind;
    }
}

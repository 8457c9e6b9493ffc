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

    // The first two views look down the pitch: at the striker, and at his wicket once he is no longer shown.
    // csharpier-ignore
    static readonly View[] views =
    [
        new(4,  3,  20,   6,  40, 4.5f),
        new(5,  4,  10,   9,  0,  1.5f),
        new(56, 66, 3,    30, 16, 2),
        new(44, 52, 5,    12, 44, 2),
        new(78, 68, 2.5f, 40, 16, 2),
    ];
    const int WicketView = 1;

    // How long the striker is still shown after the ball has struck him.
    const float StruckSeconds = 0.6f;

    // If the ball has pitched farther away from him than this, the camera turns by so many degrees, and the ball's way takes less room.
    const float FarPitch = 18;
    const float TurnForFarPitch = -26;

    // The room below the point where the ball pitches, in the views down the pitch.
    const float RoomBelowPitch = 2.2f;

    const float HeightShare = 0.94f;

    readonly List<FramingCamera> cameras = [];
    int view;

    // The seconds since the view began, and since the ball struck him.
    float viewAge;
    float sinceStruck;

    public Camera Eye { get; } = new() { Near = 4, Shift = new(0, ShiftUp) };

    /// <summary>Whether nothing is out of focus. On a beach, the blur would hide the sea.</summary>
    public bool KeepsAllSharp { get; set; }

    /// <param name="coming">What must be in the picture while the ball comes, the middle first.</param>
    /// <param name="wicket">What must be in it once the striker has gone.</param>
    /// <param name="spots">What must be in it in the other views.</param>
    /// <param name="pitch">Where the ball has pitched.</param>
    /// <param name="open">The side that the striker faces: 1 or -1.</param>
    public void Begin(List<Spot> coming, List<Spot> wicket, List<Spot> spots, Vector3 pitch, float open)
    {
        (view, viewAge, sinceStruck) = (0, 0, 0);
        cameras.Clear();
        foreach (var one in views)
        {
            List<Spot> subject = cameras.Count switch
            {
                0 => coming,
                WicketView => wicket,
                _ => spots,
            };
            bool looksDownPitch = cameras.Count <= WicketView;
            var pitched = new Spot(
                pitch with
                {
                    Z = MathF.Max(pitch.Z, subject[0].Place.Z - one.BallsWay),
                },
                looksDownPitch ? RoomBelowPitch : 1
            );
            float turn = !looksDownPitch && spots[0].Place.Z - pitched.Place.Z > FarPitch ? TurnForFarPitch : 0;
            var arc = new CameraArc(SideAt(one.First + turn), SideAt(one.Last + turn), one.Height, one.Lens);
            cameras.Add(new(arc, HeightShare, [.. subject, pitched]));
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
        viewAge = 0;
        return true;
    }

    /// <param name="isComing">Whether the ball hasn't reached the striker yet.</param>
    public void Glide(float seconds, bool isComing)
    {
        viewAge += seconds;
        sinceStruck += isComing ? 0 : seconds;
        if (view < WicketView && sinceStruck > StruckSeconds)
            (view, viewAge) = (WicketView, 0);
        cameras[view].Film(Eye, viewAge / views[view].Seconds);
        Eye.BlurBeyond = KeepsAllSharp ? 0 : Vector3.Distance(Eye.Position, new(0, 0, Creases.Bowling)) + SharpBehind;
    }

    /// <param name="First">The camera's angle at the start, in degrees from the bowler's end towards the side that the striker
    /// faces.</param>
    /// <param name="Last">Its angle at the end.</param>
    /// <param name="Lens">As in <see cref="CameraArc"/>.</param>
    /// <param name="BallsWay">How much of the ball's way to the striker is at least in the picture.</param>
    readonly record struct View(float First, float Last, float Height, float Lens, float BallsWay, float Seconds);
}

/*
 * Draws a side view of the pitch through a camera of its own and lays red bands and arrows over
 * it. The constructor looks up the controllers and sets the camera once; after that, Show places
 * the inset and paints the overlays in order. IsWanted has to be true before Show is called,
 * because Show reads the batsmen without checking that a batting controller was found. The band
 * and the arrows share one answer to which end is in danger, so their colours agree.
 */
using System.Numerics;
using SkiaSharp;
using Zorvanta.Game.BallPlay;
using Zorvanta.Game.BallPlay.Batting;
using Zorvanta.Game.BallPlay.BattingInput;
using Zorvanta.Game.BallPlay.Flight;
using Zorvanta.Game.BallPlay.Stumps;
using Zorvanta.Game.Fielding;
using Zorvanta.Platform;
using Zorvanta.Platform.Drawing;
using Zorvanta.Platform.Interface;
using Zorvanta.Platform.Interface.Painting;

namespace Zorvanta.Game.Match.Screens.Hud;

/// <summary>
/// The pitch from the side, in the upper right corner: it shows the batsmen while they run, or while the player may send them. An arrow
/// over each tells where he runs. The end to which the ball comes is red until the batsman is home, and so is his arrow.
/// </summary>
sealed class RunnersPicture
{
    const float Width = 900;
    const float Height = 176;
    const float ArrowWidth = 64;
    const float ArrowHeight = 44;

    // The picture shows both wickets, with room for a stride behind each.
    const float Away = 430;
    const float Above = 95;
    const float FieldOfView = 5.9f;

    // Fielders between the camera and the pitch are left out.
    const float NearestPerson = 375;

    static readonly Vector3 overHead = new(0, 23, 0);

    readonly RunUI? runButton;
    readonly BattingController? batting;
    readonly FielderController? fielding;

    public RunnersPicture(Host host)
    {
        runButton = host.Scenes.Find<RunUI>();
        batting = host.Scenes.Find<BattingController>();
        fielding = host.Scenes.Find<FielderController>();
        var eye = Inset.Camera;
        eye.Position = new(-Away, Above, 0);
        eye.FieldOfView = FieldOfView;
        eye.NearestPerson = NearestPerson;
        eye.Near = Away / 4;
        eye.LookAt(new(0, 13, 0));
    }

    public Inset Inset { get; } = new();

    /// <summary>
    /// Without a batting controller or a current run this is false. Before the batsmen set off, the
    /// run button has to be shown as well.
    /// </summary>
    public bool IsWanted =>
        batting?.Running is { } running && (running.IsUnderWay || runButton is { IsShown: true }) && running.IsWorthRunning;

    public void Show(Ui ui)
    {
        var box = ScoreCorners.Map(ui).AtTop(Height).AtRight(Width);
        Inset.Visible = true;
        ui.Place(Inset, box);
        // Read once for the band and both arrows. It is null when no end is in danger, and then no
        // target equals it and the arrows keep their normal colour.
        var danger = EndInDanger;
        if (danger is { } end)
            ui.Show(new DangerLook(IsOnLeft: end == StumpLocation.Upper), box);
        ui.Show(new InsetFrame(), box);
        // A batsman who has reached his end, or who is in another state than running, gets no
        // arrow.
        foreach (var runner in batting!.Lineup.Both)
            if (runner is { CurrentState: Batsman.State.Run, Ends: { DestinationReached: false, TargetStump: var target } })
                ShowArrow(ui, box, runner.Object.Position + overHead, new(target == StumpLocation.Upper, target == danger));
    }

    void ShowArrow(Ui ui, Box box, Vector3 place, ArrowLook arrow)
    {
        // The projection gives fractions of the picture, which are scaled to the box: (0.5, 0.25)
        // in a box of 900 by 176 lies 450 from its left and 44 from its top. The aspect ratio
        // passed here has to match that of the box, or the arrows drift away from the batsmen.
        var spot = Inset.Camera.Project(place, Width / Height);
        ui.Show(arrow, new Box(box.Left + spot.X * box.Width, box.Top + spot.Y * box.Height, 0, 0).Centered(ArrowWidth, ArrowHeight));
    }

    /// <summary>
    /// An end counts only while a run is under way, the ball is bound for a known end and the
    /// batsman is not yet inside the crease there.
    /// </summary>
    StumpLocation? EndInDanger =>
        batting is { Running: { IsUnderWay: true } running } && EndOfBall is { } end && !running.BatsmanInsideCrease(end) ? end : null;

    // Where the ball is, or where it is thrown.
    StumpLocation? EndOfBall
    {
        get
        {
            // A fielder with the ball comes before a throw. The end that he guards is preferred,
            // and the wickets choose one for him only if he guards none.
            if (fielding?.Pursuit.Holder is { } holder)
                return holder.GuardedEnd ?? fielding.Wickets.EndFor(holder);
            return fielding?.Pursuit.ThrownTo;
        }
    }

    readonly record struct DangerLook(bool IsOnLeft) : ILook
    {
        public void Paint(SKCanvas canvas, float width, float height)
        {
            const float wide = 150;
            const float bar = 16;
            float left = IsOnLeft ? 0 : width - wide;
            canvas.Box(left, 0, wide, height, Tone.Danger.Fade(0.35f));
            canvas.Box(IsOnLeft ? 0 : width - bar, 0, bar, height, Tone.Danger);
        }
    }

    readonly record struct ArrowLook(bool IsToLeft, bool IsInDanger) : ILook
    {
        public void Paint(SKCanvas canvas, float width, float height)
        {
            const float rim = 4;
            // The path below points to the right, so the canvas is mirrored about its centre for a
            // batsman who runs to the left.
            if (IsToLeft)
                canvas.Scale(-1, 1, width / 2, height / 2);
            using var outline = new SKPathBuilder();
            outline.MoveTo(rim, height * 0.3f);
            outline.LineTo(width * 0.5f, height * 0.3f);
            outline.LineTo(width * 0.5f, rim);
            outline.LineTo(width - rim, height / 2);
            outline.LineTo(width * 0.5f, height - rim);
            outline.LineTo(width * 0.5f, height * 0.7f);
            outline.LineTo(rim, height * 0.7f);
            outline.Close();
            using var arrow = outline.Detach();
            // The stroke is 8 wide and centred on the path. The face is painted after it and
            // covers the inner half, which leaves an edge of 4; the path keeps that distance from
            // the box to make room for it.
            using var edge = Brush.Stroke(Tone.Night, 2 * rim);
            using var face = Brush.Fill(IsInDanger ? Tone.Danger : Tone.Chalk);
            canvas.DrawPath(arrow, edge);
            canvas.DrawPath(arrow, face);
        }
    }
}

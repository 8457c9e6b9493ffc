/*
 * Turns the marker's state into what the bowling player sees, and takes the confirm key. OnCreate
 * hands two trails and, if there is a window, a ring to the view; afterwards the same objects are
 * changed in place. While IsOpen holds, OnLateStep has ShowWay rebuild the trails from
 * BowlingController.Foresee, and OnShow asks Foresee again for the length and wide labels. The
 * ring follows Position in each late step, but takes its visibility and body from isShown and
 * isAttackBall when ShowMarks runs, so a change to either needs that call.
 */
using System.Numerics;
using SkiaSharp;
using Zorvanta.Game.BallPlay.Stumps;
using Zorvanta.Platform.Drawing;
using Zorvanta.Platform.Input;
using Zorvanta.Platform.Interface;

namespace Zorvanta.Game.BallPlay.Deliveries;

// What one sees of it: a ring on the pitch, the way that the ball would take from there past the stumps, and a few words.
public sealed partial class PitchIndicator
{
    const float GROUND_INDICATOR_IDLE_SCALE = 1,
        GROUND_INDICATOR_MOVEMENT_SCALE = 2,
        GROUND_INDICATOR_SCALE_SPEED = 2;
    const float Radius = 4,
        MarkHeight = 0.12f;
    const int WayPoints = 24,
        GatePoints = 20;

    static readonly Rgba chalk = new(250, 248, 255),
        danger = new(255, 75, 51);
    static readonly Shortcut confirm = new(Key.Enter, PadButton.A);
    /// <summary>
    /// Indexed by the length from Foresee, cast to int, so the order must match the values of that
    /// enum.
    /// </summary>
    static readonly string[] lengthNames = ["", "YORKER", "FULL", "GOOD LENGTH", "SHORT", "BOUNCER"];

    // From the pitch to the stumps, and a ring around the point where the ball passes them.
    readonly Trail way =
            new()
            {
                Width = 0.8f,
                Fades = false,
                Visible = false,
            },
        gate =
            new()
            {
                Width = 0.45f,
                Fades = false,
                Visible = false,
            };

    BowlingController bowling = null!;
    Lesson lesson = null!;
    StumpController? stumps;
    Prop? ring;
    BodyModel? plainRing,
        attackRing;
    bool isAttackBall;
    float groundScale = GROUND_INDICATOR_IDLE_SCALE;

    protected override void OnCreate()
    {
        bowling = Object.Get<BowlingController>()!;
        lesson = new Lesson(Host, "bowling", 6);
        stumps = Host.Scenes.Find<StumpController>();
        Host.View.Trails.AddRange([way, gate]);
        // Without a window the ring and its bodies stay null, which is why ShowMarks and
        // OnLateStep test the ring first.
        if (!Host.HasWindow)
            return;
        plainRing = GroundMarks.Rings((0, 0.5f, Tone.Coin), (0.74f, 1, Tone.Chalk));
        attackRing = GroundMarks.Rings((0, 0.5f, Tone.Danger), (0.74f, 1, Tone.Danger));
        ring = new Prop(plainRing);
        Host.View.Props.Add(ring);
        ShowMarks();
    }

    protected override void OnSwitchedOff() => Enable(false);

    protected override void OnLateStep()
    {
        way.Visible = gate.Visible = IsOpen;
        if (IsOpen)
            ShowWay();
        // A quarter of groundScale counts, so the radius is 4 at rest and 5 at full growth.
        // Scaling comes before translation, or it would multiply the position too.
        if (ring is { Visible: true })
            ring.Place =
                Matrix4x4.CreateScale(Radius * (0.75f + 0.25f * groundScale))
                * Matrix4x4.CreateTranslation(Position with { Y = MarkHeight });
    }

    void ShowMarks()
    {
        if (ring == null)
            return;
        ring.Visible = isShown;
        ring.Body = isAttackBall ? attackRing! : plainRing!;
    }

    void GrowMarks()
    {
        float goal = indicatorMoving ? GROUND_INDICATOR_MOVEMENT_SCALE : GROUND_INDICATOR_IDLE_SCALE;
        // Covers a share of the remaining gap in each frame, so growth slows towards the goal. The
        // cap of 1 keeps a long frame from overshooting: 0.6 seconds would otherwise give a share
        // of 1.2.
        groundScale += (goal - groundScale) * MathF.Min(1, GROUND_INDICATOR_SCALE_SPEED * Time.Delta);
    }

    /// <summary>The ball's way from the pitch on; red when the umpire would call it wide.</summary>
    void ShowWay()
    {
        var (_, target, speedRatio) = bowling.Foresee(Position, CurrentDirection);
        way.Color = gate.Color = IsWide(target) ? danger : chalk;

        float seconds = speedRatio * bowling.GetLastBowling().TimeAt(0.5f);
        var bounce = Launch.To(Position with { Y = MarkHeight }, target, seconds, Host.Physics.Gravity);
        way.Points.Clear();
        // Dividing by 23 for 24 points puts the first point at time zero and the last at the full
        // flight time, so the line runs right up to the target.
        for (int i = 0; i < WayPoints; i++)
            way.Points.Add(bounce.At(seconds * i / (WayPoints - 1), Host.Physics.Gravity));
        gate.Points.Clear();
        // Runs to 20 inclusive, because the last of the 21 points repeats the first and closes the
        // ring.
        for (int i = 0; i <= GatePoints; i++)
        {
            var (x, y) = MathF.SinCos(i * MathF.Tau / GatePoints);
            gate.Points.Add(target + new Vector3(x, y, 0) * 1.3f);
        }
    }

    /// <summary>
    /// With no stump controller in the scene the comparison is null == false, which is false, so
    /// nothing is marked as wide.
    /// </summary>
    bool IsWide(Vector3 target) => stumps?.IsRightBall(Position, target) == false;

    protected override void OnShow(Ui ui)
    {
        if (!IsOpen)
            return;
        var (length, target, _) = bowling.Foresee(Position, CurrentDirection);
        Label(ui, lengthNames[(int)length], Position + new Vector3(Radius * 1.5f, 0, 0), Tone.Chalk, Tone.Night);
        if (isAttackBall)
            Label(ui, "ATTACK BALL", Position + new Vector3(Radius * 1.5f, 4, 0), Tone.Danger, Tone.Chalk);
        if (IsWide(target))
            Label(ui, "WIDE", target + new Vector3(2, 0, 0), Tone.Danger, Tone.Chalk);

        var (move, choose) = ui.LastUsed switch
        {
            Device.Keys => ("Arrows", "Enter"),
            Device.Pad => ("Stick", "A"),
            _ => ("Drag", "Let go"),
        };
        if (!lesson.IsLearned)
        {
            float left = ui.Window.Left + Space.Margin,
                foot = ui.Window.Bottom;
            ui.Show(new HintLook(choose, "Bowl on this line"), left + 12, foot - 396, 400, 52);
            ui.Show(new HintLook(move, "Move the marker"), left, foot - 336, 400, 52);
        }
        ui.Field.TakeKeys();
        // Choosing sets selected, which makes IsOpen false, so the labels and this key stop until
        // the marker opens again.
        if (ui.WasPressed(confirm))
            Choose();
    }

    /// <summary>A word beside a point of the world.</summary>
    void Label(Ui ui, string text, Vector3 place, SKColor face, SKColor word)
    {
        // Nothing is drawn for an empty text, or for a point to which the camera gives no spot on
        // the screen.
        if (text.Length == 0 || ui.SpotOf(Host.View.Camera, place) is not { } spot)
            return;
        const float height = 40;
        // The box starts at the spot and is centred on it in height. The 44 extra units leave 22
        // on each side of the centred text.
        ui.Show(new LabelLook(text, face, word), spot.X, spot.Y - height / 2, Face.Label.Measure(text) + 44, height);
    }

    readonly record struct LabelLook(string Text, SKColor Face, SKColor Word) : ILook
    {
        public void Paint(SKCanvas canvas, float width, float height)
        {
            canvas.Slab(0, 0, width, height, Face);
            // The full name is needed because the record's own Face, a colour, hides the type that
            // holds the fonts.
            canvas.Write(Text, width / 2, height / 2, Platform.Interface.Face.Label, Word, Align.Center);
        }
    }
}

/*
 * Draws the marker and foretells the ball from where it stands. OnCreate builds the props once,
 * ShowMarks sets which are visible and in which colour, and OnLateStep places them in each step
 * while the ring is shown. LayArrows and OnShow both ask the bowling controller's Foresee with the
 * same position and direction, so the arrows and the words agree. OnShow also takes the confirming
 * key and calls Choose. Without a window there are no props, and the methods that use them allow
 * for that.
 */
using System.Numerics;
using SkiaSharp;
using Zorvanta.Platform.Drawing;
using Zorvanta.Platform.Input;
using Zorvanta.Platform.Interface;

namespace Zorvanta.Game.BallPlay;

// What one sees of it: a ring on the pitch, arrows to where the ball will pass the stumps, and words for who is new to it.
public sealed partial class PitchIndicator
{
    const float GROUND_INDICATOR_IDLE_SCALE = 1, GROUND_INDICATOR_MOVEMENT_SCALE = 2, GROUND_INDICATOR_SCALE_SPEED = 2;
    const float Radius = 3.2f, MarkHeight = 0.12f;
    const int Arrows = 5;

    static readonly Shortcut confirm = new(Key.Enter, PadButton.A);
    /// <summary>
    /// Indexed by the number of a BallLength, so both must keep the same order. UnKnown gives the
    /// empty text, for which Label shows nothing.
    /// </summary>
    static readonly string[] lengthNames = ["", "YORKER", "FULL", "GOOD LENGTH", "SHORT", "BOUNCER"];

    BowlingController bowling = null!;
    StumpController? stumps;
    Prop? ring;
    Prop[] arrows = [];
    BodyModel? plainRing, attackRing, plainArrow, wideArrow;
    bool isAttackBall;
    float groundScale = GROUND_INDICATOR_IDLE_SCALE;

    protected override void OnCreate()
    {
        bowling = Object.Get<BowlingController>()!;
        stumps = Host.Scenes.Find<StumpController>();
        if (!Host.HasWindow) return;
        // The outer radius is 1, so that the scale in OnLateStep is the real size on the pitch.
        plainRing = GroundMarks.Rings((0, 0.26f, Tone.Coin), (0.5f, 0.68f, Tone.Coin), (0.84f, 1, Tone.Chalk));
        attackRing = GroundMarks.Rings((0, 0.34f, Tone.Danger), (0.46f, 0.72f, Tone.Danger), (0.84f, 1, Tone.Danger));
        (plainArrow, wideArrow) = (GroundMarks.Arrow(Tone.Chalk), GroundMarks.Arrow(Tone.Danger));
        ring = new Prop(plainRing);
        arrows = [.. Enumerable.Range(0, Arrows).Select(_ => new Prop(plainArrow))];
        Host.View.Props.AddRange([ring, .. arrows]);
        ShowMarks();
    }

    protected override void OnSwitchedOff() => Enable(false);

    protected override void OnLateStep()
    {
        if (ring is not { Visible: true }) return;
        // The ring grows by only a quarter of groundScale's change: scale 1 gives a radius of 3.2,
        // scale 2 gives 4. Scaling comes before moving, or the position would be scaled too.
        ring.Place = Matrix4x4.CreateScale(Radius * (0.75f + 0.25f * groundScale)) * Matrix4x4.CreateTranslation(Position with { Y = MarkHeight });
        if (IsOpen) LayArrows();
    }

    void ShowMarks()
    {
        if (ring == null) return;
        ring.Visible = isShown;
        ring.Body = isAttackBall ? attackRing! : plainRing!;
        foreach (var arrow in arrows) arrow.Visible = isShown && !autoSelect;
    }

    void GrowMarks()
    {
        float goal = indicatorMoving ? GROUND_INDICATOR_MOVEMENT_SCALE : GROUND_INDICATOR_IDLE_SCALE;
        // Covers a share of the remaining way, 1/30 of it in a step of 1/60 second. The limit of 1
        // keeps a step longer than half a second from overshooting the goal.
        groundScale += (goal - groundScale) * MathF.Min(1, GROUND_INDICATOR_SCALE_SPEED * Time.Delta);
    }

    /// <summary>The arrows stream from the marker to the stumps, red when the umpire would call the ball wide.</summary>
    void LayArrows()
    {
        var (_, target) = bowling.Foresee(Position, CurrentDirection);
        var way = target with { Y = 0 } - Position;
        // The arrow model points along z, so the angle is measured from z towards x: a way along x
        // gives a quarter turn.
        var turn = Matrix4x4.CreateRotationY(MathF.Atan2(way.X, way.Z));
        bool isWide = IsWide(target);
        // Runs from 0 to 1, 1.2 times a second. When it starts again, each arrow stands where the
        // next one just was (arrow 0 at nearly 0.2, arrow 1 at 0.2), so the stream shows no jump.
        float stream = (float)(Time.Wall * 1.2 % 1);
        for (int i = 0; i < arrows.Length; i++)
        {
            float part = (i + stream) / arrows.Length;
            arrows[i].Body = isWide ? wideArrow! : plainArrow!;
            // Arrows grow in and shrink away at the ends: the inner factor is 0.2 at part 0 and
            // reaches 1 at about 0.13. They start 12% along the way, clear of the marker's centre.
            arrows[i].Place = Matrix4x4.CreateScale(1.5f * MathF.Min(1, 6 * MathF.Min(part, 1 - part) + 0.2f)) * turn
                * Matrix4x4.CreateTranslation(Position + way * (0.12f + 0.88f * part) + new Vector3(0, MarkHeight, 0));
        }
    }

    /// <summary>
    /// Without a stump controller the comparison is null == false, which is false, so no ball is
    /// shown as wide.
    /// </summary>
    bool IsWide(Vector3 target) => stumps?.IsRightBall(Position, target) == false;

    protected override void OnShow(Ui ui)
    {
        if (!IsOpen) return;
        var (length, target) = bowling.Foresee(Position, CurrentDirection);
        Label(ui, lengthNames[(int)length], Position + new Vector3(Radius * 1.6f, 0, 0), Tone.Chalk, Tone.Night);
        if (IsWide(target)) Label(ui, "WIDE", target with { Y = 0 }, Tone.Danger, Tone.Chalk);

        var (move, choose) = ui.LastUsed switch
        {
            Device.Keys => ("Arrows", "Enter"),
            Device.Pad => ("Stick", "A"),
            _ => ("Drag", "Let go"),
        };
        ui.Show(new HintLook(choose, "Bowl on this line"), Space.Margin + 12, 684, 400, 52);
        ui.Show(new HintLook(move, "Move the marker"), Space.Margin, 744, 400, 52);

        ui.Field.TakeKeys();
        if (ui.WasPressed(confirm)) Choose();
    }

    /// <summary>A word beside a point of the pitch.</summary>
    void Label(Ui ui, string text, Vector3 place, SKColor face, SKColor word)
    {
        // The projected x and y are fractions of the window, so 0.5 lands in its middle; a point
        // with no positive depth is dropped.
        var spot = Host.View.Camera.Project(place, ui.Window.Width / ui.Window.Height);
        if (spot.Z <= 0 || text.Length == 0) return;
        const float height = 40;
        ui.Show(new LabelLook(text, face, word), ui.Window.Left + spot.X * ui.Window.Width, ui.Window.Top + spot.Y * ui.Window.Height - height / 2,
            Face.Label.Measure(text) + 44, height);
    }

    readonly record struct LabelLook(string Text, SKColor Face, SKColor Word) : ILook
    {
        public void Paint(SKCanvas canvas, float width, float height)
        {
            canvas.Slab(0, 0, width, height, Face);
            // The full name is needed because the record's own Face, a colour, hides the type.
            canvas.Write(Text, width / 2, height / 2, Platform.Interface.Face.Label, Word, Align.Center);
        }
    }
}

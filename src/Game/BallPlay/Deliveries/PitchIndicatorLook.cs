/*
 * Draws the marker from the state that PitchIndicator keeps, and passes the confirm key back to it
 * through Choose. OnCreate registers the trails, the light and, if there is a window, the two
 * props; OnLateStep then updates them in place. It settles hasPitched first, because the light and
 * the ring both depend on it. A human batsman gets the light and, once the marker has settled, the
 * word for the length; a player who is choosing a point gets the ball's way, its labels and the
 * key. Both the trails and the labels rest on Planner.Foresee for the same position and line.
 */
using System.Numerics;
using SkiaSharp;
using Zorvanta.Game.BallPlay.Batting;
using Zorvanta.Game.BallPlay.Flight;
using Zorvanta.Game.BallPlay.Partners;
using Zorvanta.Game.BallPlay.Stumps;
using Zorvanta.Game.Foundation;
using Zorvanta.Platform;
using Zorvanta.Platform.Drawing;
using Zorvanta.Platform.Input;
using Zorvanta.Platform.Interface;
using Zorvanta.Platform.Interface.Handling;
using Zorvanta.Platform.Interface.Painting;
using Zorvanta.Platform.Interface.Widgets;
using Zorvanta.Platform.Scenes;

namespace Zorvanta.Game.BallPlay.Deliveries;

/// <summary>Draws the marker: a ring on the pitch, the way that the ball would take from there, and a few words.</summary>
sealed class PitchIndicatorLook : Component
{
    const float GROUND_INDICATOR_IDLE_SCALE = 1;
    const float GROUND_INDICATOR_MOVEMENT_SCALE = 2;
    const float GROUND_INDICATOR_SCALE_SPEED = 2;
    const float VISUAL_INDICATOR_SCALE_SPEED = 5;
    const float Radius = 4;
    const float MarkHeight = 0.12f;

    // For a low camera, the ring is stretched away from it until it looks this high for its width.
    const float LeastHeightShare = 0.085f;
    /// <summary>
    /// Limits the stretch, which would otherwise grow without a useful end as the camera sinks
    /// towards the ground.
    /// </summary>
    const float MostStretch = 4;

    const int WayPoints = 24;
    const int GatePoints = 20;
    const float HintWidth = 340;

    // For this long after the marker has opened, Enter is still meant for what the player has just skipped.
    const float SkippingSeconds = 0.4f;

    static readonly Rgba danger = new(255, 75, 51);
    static readonly Rgba sun = new(Tone.Coin.Red, Tone.Coin.Green, Tone.Coin.Blue);
    static readonly Shortcut confirm = new(Key.Enter, PadButton.A);
    /// <summary>
    /// Both Foresee and BallLengthIndicator give a length that is cast to int as the index here, so
    /// the order must follow that enum.
    /// </summary>
    static readonly string[] lengthNames = ["", "YORKER", "FULL", "GOOD LENGTH", "SHORT", "BOUNCER"];

    // The way from the pitch to the stumps, and a ring around the point at which the ball passes them.
    readonly Trail way = new()
    {
        Width = 0.8f,
        Fades = false,
        Visible = false,
    };
    readonly Trail gate = new()
    {
        Width = 0.45f,
        Fades = false,
        Visible = false,
    };

    /// <summary>
    /// The colour of the way and the gate for a ball that isn't wide. It is taken from the ground's
    /// ink, so it can't be a constant as danger is.
    /// </summary>
    Rgba plain;
    Prop? ring;
    Prop? halo;
    PitchLight light = null!;
    BodyModel? plainRing;
    BodyModel? attackRing;
    float groundScale = GROUND_INDICATOR_IDLE_SCALE;
    float haloScale;
    /// <summary>
    /// Latches once the ball's Z exceeds the marker's, and clears when the ball is stopped. With
    /// the marker at Z 44, a ball that reaches 50 sets it, and a hit back to 30 leaves it set.
    /// </summary>
    bool hasPitched;

    /// <summary>
    /// Softens the growth: groundScale goes from 1 to 2, but the ring only from 1 to 1.25 times
    /// Radius. The light uses the same factor, so that it stands on the ring's edge.
    /// </summary>
    float RingScale => 0.75f + 0.25f * groundScale;

    /// <summary>
    /// This and the other partners are looked up at first use and then kept, so OnCreate doesn't
    /// depend on them.
    /// </summary>
    PitchIndicator Marker => field ??= Require<PitchIndicator>();
    BowlingController Bowling => field ??= Require<BowlingController>();
    IPlayScreen PlayScreen => field ??= Require<IPlayScreen>();
    IDeliveryCamera Camera => field ??= Require<IDeliveryCamera>();

    bool IsForBatsman => !Batting.GetStriker().IsAutoPlay;

    /// <summary>
    /// The marker may be shown while the camera looks at something other than play, so both must
    /// hold.
    /// </summary>
    bool IsInView => Marker.IsShown && Camera.ShowsPlay;

    // While the computer plays both sides, nobody needs the marker.
    bool IsForAnybody => IsInView && (IsForBatsman || Bowling.IsPlayedByHand);

    BattingController Batting => field ??= Require<BattingController>();
    Bowler Bowler => field ??= Require<Bowler>();
    Ball Ball => field ??= Require<Ball>();
    StumpController Stumps => field ??= Require<StumpController>();

    protected override void OnCreate()
    {
        Host.View.Trails.AddRange([way, gate]);
        light = new(Host.View);
        var ink = GroundMarks.Ink(Host.Preferences);
        plain = new(ink.Red, ink.Green, ink.Blue);
        // The trails and the light exist even without a window, but the props stay null, and later
        // steps test for that.
        if (!Host.HasWindow)
            return;
        plainRing = GroundMarks.Rings((0, 0.5f, ChosenGround.IsBeach(Host.Preferences) ? Tone.Chalk : Tone.Coin), (0.74f, 1, ink));
        attackRing = GroundMarks.Rings((0, 0.5f, Tone.Danger), (0.74f, 1, Tone.Danger));
        ring = new Prop(plainRing);
        // The halo begins at 1.3 times Radius, or 5.2 units at full size, so it stays clear of the
        // ring, which grows to 5 at most.
        halo = new Prop(GroundMarks.Rings((1.3f, 1.42f, ink), (1.6f, 1.66f, ink)));
        Host.View.Props.AddRange(ring, halo);
    }

    /// <summary>
    /// The view holds the trails and props in its own lists, so they have to be hidden here one by
    /// one.
    /// </summary>
    protected override void OnSwitchedOff()
    {
        way.Visible = gate.Visible = false;
        light.Hide();
        ring?.Visible = false;
        halo?.Visible = false;
    }

    protected override void OnLateStep()
    {
        // once the ball has pitched the marker is gone, even if the ball is hit back
        hasPitched = !Ball.IsStopped && (hasPitched || Ball.Position.Z > Marker.Position.Z);
        // IsOpen is false while the computer moves the marker, so the batsman never sees which way
        // its ball will turn.
        way.Visible = gate.Visible = Marker.IsOpen && IsInView;
        if (Marker.IsOpen)
            ShowWay();
        if (IsInView && IsForBatsman && !hasPitched)
            light.Show(Marker.Position, Radius * RingScale, Marker.IsAttackBall ? danger : sun, Host.View.Camera.Position);
        else
            light.Hide();
        if (ring != null && halo != null)
        {
            ShowRing(ring);
            ShowHalo(halo);
        }
    }

    void ShowRing(Prop prop)
    {
        float goal = Marker.IsMoving ? GROUND_INDICATOR_MOVEMENT_SCALE : GROUND_INDICATOR_IDLE_SCALE;
        // Eased even while the ring is hidden, so the size follows the marker's movement and not
        // the ring's visibility.
        groundScale += (goal - groundScale) * MathF.Min(1, GROUND_INDICATOR_SCALE_SPEED * Time.Delta);
        prop.Visible = IsForAnybody && !hasPitched;
        prop.Body = Marker.IsAttackBall ? attackRing! : plainRing!;
        prop.Place = OnPitch(Radius * RingScale);
    }

    void ShowHalo(Prop prop)
    {
        haloScale += ((Marker.IsMoving ? 1 : 0) - haloScale) * MathF.Min(1, VISUAL_INDICATOR_SCALE_SPEED * Time.Delta);
        // Easing brings the scale ever closer to zero without a clean end, so a small remainder
        // counts as gone. At 60 frames a second the first moving frame gives about 0.083, which
        // already shows the halo.
        prop.Visible = IsForAnybody && haloScale > 0.05f;
        prop.Place = OnPitch(Radius * haloScale);
    }

    Matrix4x4 OnPitch(float radius)
    {
        var place = Marker.Position with { Y = MarkHeight };
        var look = place - Host.View.Camera.Position;
        // The sine of the angle at which the camera looks down on the mark. The floor of 0.01
        // keeps the division below from meeting zero or a negative number when the camera is level
        // with the mark or under it.
        float seen = MathF.Max(-look.Y, 0.01f) / look.Length();
        // A camera 5 units above the mark and 100 away sees 0.05, which gives a stretch of 1.7. At
        // 2 units up the result of 4.25 is cut to 4, and from a share of 0.085 upwards the ring
        // stays round.
        float drawnOut = Math.Clamp(LeastHeightShare / seen, 1, MostStretch);
        // The order matters: the stretch is along the model's own Z, the turn then points that
        // axis away from the camera, and only then is the ring moved to its place.
        return Matrix4x4.CreateScale(radius, radius, radius * drawnOut)
            * Matrix4x4.CreateRotationY(MathF.Atan2(look.X, look.Z))
            * Matrix4x4.CreateTranslation(place);
    }

    /// <summary>The ball's way from the pitch on. It is red if the ball would be a wide.</summary>
    void ShowWay()
    {
        var (_, target, timeShare) = Bowling.Planner.Foresee(Marker.Position, Marker.CurrentDirection);
        way.Color = gate.Color = IsWide(target) ? danger : plain;

        // Foresee gives the time after the pitch as a share, so it is multiplied by a time from
        // the last bowling to get seconds. Launch.To then finds the flight that meets the target
        // in that time.
        float seconds = timeShare * Bowling.GetLastBowling().TimeAt(0.5f);
        var bounce = Launch.To(Marker.Position with { Y = MarkHeight }, target, seconds, Host.Physics.Gravity);
        way.Points.Clear();
        for (int i = 0; i < WayPoints; i++)
            way.Points.Add(bounce.At(seconds * i / (WayPoints - 1), Host.Physics.Gravity));
        gate.Points.Clear();
        for (int i = 0; i <= GatePoints; i++)
        {
            var (x, y) = MathF.SinCos(i * MathF.Tau / GatePoints);
            // The ring stands upright, across the pitch, with a radius of 1.3 around the target.
            gate.Points.Add(target + new Vector3(x, y, 0) * 1.3f);
        }
    }

    bool IsWide(Vector3 target) => !Stumps.IsRightBall(Marker.Position, target);

    protected override void OnShow(Ui ui)
    {
        if (!PlayScreen.IsGameUIShown)
            return;
        // Needs a settled marker, while the part below needs an open one. The two exclude each
        // other through selected, so the length isn't written twice.
        if (Marker.IsSettled && IsForBatsman && Ball.IsStopped)
            ShowLength(ui);
        if (!Marker.IsOpen)
            return;
        var (length, target, _) = Bowling.Planner.Foresee(Marker.Position, Marker.CurrentDirection);
        Label(ui, lengthNames[(int)length], Marker.Position + new Vector3(Radius * 1.5f, 0, 0), Tone.Chalk, Tone.Night);
        if (Marker.IsAttackBall)
            Label(ui, "ATTACK BALL", Marker.Position + new Vector3(Radius * 1.5f, 4, 0), Tone.Danger, Tone.Chalk);
        if (IsWide(target))
            Label(ui, "WIDE", target + new Vector3(2, 0, 0), Tone.Danger, Tone.Chalk);
        if (Marker.WasLetGoTooSoon)
            ui.Show(new HintLook("Hold", "A moment longer"), ScoreCorners.Above(ui, HintLook.Height).AtRight(HintWidth));

        ui.Field.TakeKeys();
        // Choose can't be undone for this ball, so a key press that was meant for a hint or a
        // skipped scene must not get through to it.
        if (ui.WasPressed(confirm) && !Marker.IsBeingExplained && Marker.Age > SkippingSeconds)
            Marker.Choose();
    }

    /// <summary>
    /// The batsman reads the ball's length while the bowler runs in. The word stands on the side that the bowler leaves free.
    /// </summary>
    void ShowLength(Ui ui)
    {
        string length = lengthNames[(int)BallLengthIndicator.GetBallLength(Marker.Position, Bowler.IsSpinBowler)];
        var eye = Host.View.Camera;
        // A positive product means that the bowler is to the right of the marker as the camera
        // sees it, so the word goes to the left.
        bool isOnLeft = Vector3.Dot(Bowler.Object.Position - Marker.Position, eye.Right) > 0;
        // Moves 6 units along the camera's own right, not the world's X, so the word stands beside
        // the ring from any viewing angle.
        var beside = eye.Right * (Radius * (isOnLeft ? -1.5f : 1.5f));
        Label(ui, length, Marker.Position + beside, Tone.Coin, Tone.Night, isOnLeft);
    }

    void Label(Ui ui, string text, Vector3 place, SKColor face, SKColor word, bool isOnLeft = false)
    {
        if (text.Length == 0 || ui.SpotOf(Host.View.Camera, place) is not { } spot)
            return;
        const float height = 40;
        float width = Face.Label.Measure(text) + 44;
        // On the left the box ends at the spot instead of starting there, so a longer word grows
        // away from the ring and not over it.
        ui.Show(new LabelLook(text, face, word), spot.X - (isOnLeft ? width : 0), spot.Y - height / 2, width, height);
    }

    readonly record struct LabelLook(string Text, SKColor Face, SKColor Word) : ILook
    {
        public void Paint(SKCanvas canvas, float width, float height)
        {
            canvas.Slab(0, 0, width, height, Face);
            // Face alone would mean the record's colour here, so the type with the fonts needs its
            // longer name.
            canvas.Write(Text, width / 2, height / 2, Platform.Interface.Painting.Face.Label, Word, Align.Center);
        }
    }
}

using System.Numerics;
using SkiaSharp;
using Zorvanta.Game.BallPlay.Flight;
using Zorvanta.Game.Fielding.Fields;
using Zorvanta.Game.Foundation.Services;
using Zorvanta.Game.Presentation.Cameras;
using Zorvanta.Platform;
using Zorvanta.Platform.Geometry;
using Zorvanta.Platform.Input;
using Zorvanta.Platform.Interface;
using Zorvanta.Platform.Interface.Handling;
using Zorvanta.Platform.Interface.Painting;

namespace Zorvanta.Game.Match.Screens.FieldSetting;

/// <summary>Moves a fielder's marker: a finger drags it, or one press picks it up and another puts it down.</summary>
/// <param name="placed">Called when a fielder was put down in a new place where he may stand.</param>
sealed class MarkerMover(Host host, FieldPlacement fielding, PanZoomCamera view, FieldRules rules, Action<FielderMarker> placed)
{
    // Canvas units a second. A tap on a key moves a marker a little, and holding the key makes it faster.
    const float SlowestPush = 140;
    const float FastestPush = 620;
    const float SecondsToFastest = 0.6f;

    // A marker that moved no farther than this was only touched.
    const float LeastMove = 2;

    static readonly ControlName putDown = "put down";

    readonly Vector3[] others = new Vector3[FieldRules.TOTAL_SELECTABLE_FIELDERS - 1];

    // The marker on which a finger rests.
    FielderMarker? gripped;

    // The marker that had the focus, itself or its row, in the last frame, and the one that has it so far in this frame.
    FielderMarker? chosen;
    FielderMarker? focused;

    // From the finger's place on the ground to the marker that it drags.
    Vector3 clickDiff;

    Vector2 lastPointer;
    float pushedFor;
    double refusedAt = double.NegativeInfinity;
    bool mayStand = true;

    /// <summary>In the usual order of a field: from slip round the off side to fine leg.</summary>
    public FielderMarker[] Markers { get; } =
    [
        .. fielding
            .Placeable.OrderByDescending(fielder => Turn.YawOf(fielding.PostOf(fielder) - fielding.StrikerPlace))
            .Select((fielder, index) => new FielderMarker(fielding, fielder, index + 1)),
    ];

    public FieldRules Rules => rules;

    public FielderMarker? Held { get; private set; }

    /// <summary>Whether the held marker was picked up with a press, so that no finger drags it.</summary>
    public bool IsCarried { get; private set; }

    public bool IsDragging => Held != null && !IsCarried;

    /// <summary>Where the other eight fielders stand.</summary>
    public ReadOnlySpan<Vector3> Others => others;

    /// <summary>The last reason why a fielder couldn't stand where his marker was held.</summary>
    public string Objection { get; private set; } = "";

    /// <summary>Whether the objection is shown. It stays for a moment after the marker has gone back.</summary>
    public bool ShowsObjection => Held != null ? !mayStand : host.Time.Wall < refusedAt + TransitionTimes.Notice;

    public bool WantsToCancel => host.Controls.Mouse.WasPressed(MouseButton.Right);

    public SKColor? LightOf(FielderMarker marker)
    {
        if (marker == Held)
            return mayStand ? Tone.Good : Tone.Danger;
        return marker == chosen && Held == null ? Tone.Chalk : null;
    }

    /// <summary>Begins a frame, in which a finger drags the marker that it landed on. After a cancel it has to be lifted first.</summary>
    public void Drag(Ui ui)
    {
        chosen = focused;
        focused = null;
        var last = gripped;
        gripped = null;
        foreach (var marker in Markers)
        {
            if (!marker.IsGripped(ui, out var finger, out var before))
                continue;
            gripped = marker;
            if (last == null && Held == null)
            {
                MiscManager.PlayButtonClickSound();
                PickUp(marker, carried: false);
                clickDiff = marker.Place - GroundAt(ui, before);
            }
            if (marker == Held)
                MoveTo(GroundAt(ui, finger) + clickDiff);
            break;
        }
        if (IsDragging && gripped != Held)
            Drop();
    }

    /// <summary>Nothing else on the screen reacts while a marker is carried.</summary>
    public void Carry(Ui ui)
    {
        if (Held is not { } marker || !IsCarried)
            return;
        var controls = host.Controls;
        ui.BeginPanel("carried man");
        ui.Control(putDown, ui.Window, out bool isPutDown, first: true);
        bool isTouched = ui.IsHeld(putDown, out var finger);
        var pointer = isTouched ? finger : ui.ToCanvas(controls.Pointer);
        if ((isTouched || controls.Pointer != lastPointer) && pointer.X > FieldSheet.Edge)
            MoveTo(GroundAt(ui, pointer));
        lastPointer = controls.Pointer;
        Push(marker, controls.Push, ui.Seconds);
        if (ui.Back() || WantsToCancel)
            PutBack();
        else if (isPutDown)
            Drop();
        ui.EndPanel();
    }

    /// <summary>Reacts to a press on a row or a marker. If keys or pad choose one, the view follows it.</summary>
    public void React(Ui ui, FielderMarker marker, ControlState state, bool clicked)
    {
        if (state is ControlState.Focused or ControlState.Down)
        {
            focused = marker;
            if (marker != chosen && ui.LastUsed != InputDevice.Pointer)
                view.Follow(fielding.ForStriker(marker.Place));
        }
        if (clicked && Held == null && !marker.IsGripped(ui, out _, out _))
            PickUp(marker, carried: true);
    }

    public void PutBack()
    {
        Held?.FollowField();
        Held = null;
    }

    void Push(FielderMarker marker, Vector2 push, float seconds)
    {
        pushedFor = push == default ? 0 : pushedFor + seconds;
        if (push == default)
            return;
        float step = float.Lerp(SlowestPush, FastestPush, Ease.Part(pushedFor, 0, SecondsToFastest)) * view.UnitsPerCanvasUnit * seconds;
        MoveTo(marker.Place + fielding.ForStriker(new(push.X, 0, -push.Y)) * step);
        view.Follow(fielding.ForStriker(marker.Place));
    }

    void PickUp(FielderMarker marker, bool carried)
    {
        Held = marker;
        IsCarried = carried;
        lastPointer = host.Controls.Pointer;
        refusedAt = double.NegativeInfinity;
        int count = 0;
        foreach (var other in Markers)
            if (other != marker)
                others[count++] = other.Place;
        MoveTo(marker.Place);
    }

    void MoveTo(Vector3 place)
    {
        Held!.Hold(place);
        string? whyNot = rules.WhyNot(Held.Place, others);
        mayStand = whyNot == null;
        Objection = whyNot ?? Objection;
    }

    /// <summary>The fielder runs to where his marker is let go. If he may not stand there, the marker goes back to him.</summary>
    void Drop()
    {
        if (!mayStand)
            refusedAt = host.Time.Wall;
        else if (Vector3.Distance(Held!.Place, fielding.PostOf(Held.Fielder)) > LeastMove)
            placed(Held);
        PutBack();
    }

    /// <summary>The place under a point of the canvas, as for a right-handed striker.</summary>
    Vector3 GroundAt(Ui ui, Vector2 spot) => fielding.ForStriker(ui.GroundAt(host.View.Camera, spot));
}

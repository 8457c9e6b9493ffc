using System.Numerics;
using Zorvanta.Game.BallPlay;
using Zorvanta.Game.Fielding.Fields;
using Zorvanta.Game.Foundation.Services;
using Zorvanta.Platform.Input;
using Zorvanta.Platform.Interface;

namespace Zorvanta.Game.Match.FieldSetting;

// How a man is moved. A finger drags his marker and lets go; or he is picked up with a press, carried, and put down with another.
public sealed partial class FieldingProfileSelector
{
    // Canvas units a second: a tap on a key nudges him, and holding it gets him across the ground.
    const float SlowCarry = 140,
        FastCarry = 620,
        SecondsToFast = 0.6f;

    // A marker that moved less than this was only touched.
    const float Nudge = 2;

    static readonly ControlName putDown = "put down";

    readonly Vector3[] others = new Vector3[FieldRules.TOTAL_SELECTABLE_FIELDERS - 1];

    // The man in hand, and the one on whom a finger rests.
    FielderMarker? held,
        gripped;

    // The man whose row or marker has the focus: as the last frame ended, and so far in this one.
    FielderMarker? chosen,
        focused;

    bool isCarried;
    Vector3 clickDiff;
    Vector2 lastPointer;
    float pushedFor;

    /// <summary>Why the man in hand can't stand where he is held.</summary>
    string? objection;

    bool WantsToCancel => Host.Controls.Mouse.WasPressed(MouseButton.Right);

    /// <summary>The finger that landed on a marker drags it. After a cancel it has to be lifted before it can take one again.</summary>
    void Drag(Ui ui)
    {
        var before = gripped;
        gripped = null;
        foreach (var marker in fielderMarkers)
        {
            if (!marker.IsGripped(ui, out var finger))
                continue;
            gripped = marker;
            var under = GroundAt(ui, finger);
            if (before == null && held == null)
            {
                PickUp(marker, carried: false);
                clickDiff = marker.Place - under;
            }
            if (marker == held)
                MoveTo(under + clickDiff);
            break;
        }
        if (held != null && !isCarried && gripped != held)
            Drop();
    }

    /// <summary>Nothing else on the screen answers while a man is carried.</summary>
    void Carry(Ui ui, FielderMarker marker)
    {
        ui.BeginPanel("carried man");
        var (window, controls) = (ui.Window, Host.Controls);
        ui.Control(putDown, window.Left, window.Top, window.Width, window.Height, out bool isPutDown, first: true);
        bool isTouched = ui.IsHeld(putDown, out var finger);
        var pointer = isTouched ? finger : ui.ToCanvas(controls.Pointer);
        if ((isTouched || controls.Pointer != lastPointer) && pointer.X > SheetEdge)
            MoveTo(GroundAt(ui, pointer));
        lastPointer = controls.Pointer;

        var push = controls.Push;
        pushedFor = push == default ? 0 : pushedFor + ui.Seconds;
        if (push != default)
        {
            float step = float.Lerp(SlowCarry, FastCarry, Ease.Part(pushedFor, 0, SecondsToFast)) * Camera.PanZoom.Grain * ui.Seconds;
            MoveTo(marker.Place + fielding.ForStriker(new(push.X, 0, -push.Y)) * step);
            Camera.PanZoom.Follow(fielding.ForStriker(marker.Place));
        }
        if (ui.Back() || WantsToCancel)
            PutBack();
        else if (isPutDown)
            Drop();
        ui.EndPanel();
    }

    /// <summary>What a press on his row or his marker does. Keys and pad bring the man whom they choose into the picture.</summary>
    void Answer(Ui ui, FielderMarker marker, ControlState state, bool clicked)
    {
        if (state is ControlState.Focused or ControlState.Down)
        {
            focused = marker;
            if (marker != chosen && ui.LastUsed != Device.Pointer)
                Camera.PanZoom.Follow(fielding.ForStriker(marker.Place));
        }
        if (clicked && held == null && !marker.IsGripped(ui, out _))
            PickUp(marker, carried: true);
    }

    /// <summary>The view stands still while a man is dragged, so that one drag never moves both.</summary>
    void LookAround(Ui ui)
    {
        if (!Camera.IsAbove || (held != null && !isCarried))
            return;
        Camera.PanZoom.Steer(ui, Host.Controls, ui.IsHeld(Ground, out var finger) ? finger : null);
    }

    void PickUp(FielderMarker marker, bool carried)
    {
        MiscManager.PlayButtonClickSound();
        (held, isCarried, lastPointer) = (marker, carried, Host.Controls.Pointer);
        int count = 0;
        foreach (var other in fielderMarkers)
            if (other != marker)
                others[count++] = other.Place;
        MoveTo(marker.Place);
    }

    void MoveTo(Vector3 place)
    {
        held!.Hold(place);
        objection = rules.WhyNot(held.Place, others);
    }

    /// <summary>He runs to where his marker is let go. Where he may not stand, the marker goes back to him.</summary>
    void Drop()
    {
        if (objection != null)
            Complain(objection);
        else if (Vector3.Distance(held!.Place, fielding.PostOf(held.Fielder)) > Nudge)
        {
            MiscManager.PlayButtonClickSound();
            FielderChangedPosition(held);
        }
        PutBack();
    }

    void PutBack()
    {
        held?.FollowField();
        (held, objection) = (null, null);
    }

    /// <summary>The place under a spot of the canvas, for a right-handed striker.</summary>
    Vector3 GroundAt(Ui ui, Vector2 spot) => fielding.ForStriker(ui.GroundAt(Host.View.Camera, spot));
}

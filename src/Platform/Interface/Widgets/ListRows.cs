using SkiaSharp;
using Zorvanta.Platform.Interface.Handling;

namespace Zorvanta.Platform.Interface.Widgets;

/// <summary>Hands out the visible rows of a list, and one more at either end for the focus to move to.</summary>
public struct ListRows : IDisposable
{
    // Room for the frame of a focused row.
    const float Frame = 12;

    // From so far away, rows slide in.
    const float ArrivalDistance = 80;

    readonly ScrollList list;
    readonly Ui ui;
    readonly string name;
    readonly SKRect box;
    readonly ControlState carouselState;
    readonly bool carouselClicked;
    readonly int first;
    readonly float age;
    int next;

    internal ListRows(ScrollList list, Ui ui, string name, SKRect box)
    {
        this.list = list;
        this.ui = ui;
        this.name = name;
        this.box = box;
        if (list.Snaps)
            carouselState = HandleCarousel(out carouselClicked);
        else
            ui.Surface(name, box);
        next = list.UnwrappedAt(0) - 1;
        if (!list.Loops)
            next = Math.Max(next, 0);
        first = next;
        age = ui.Since(name);
    }

    public ListRow Current { get; private set; }

    public readonly ListRows GetEnumerator()
    {
        Clip(ControlState.Normal, box);
        return this;
    }

    public bool MoveNext()
    {
        int unwrapped = next++;
        int index = list.Loops && list.Count > 0 ? list.Wrap(unwrapped) : unwrapped;
        float start = unwrapped * list.Size - list.Position;
        float length = list.Size - list.Gap;
        if (index >= list.Count || start > list.VisibleLength + list.Size)
            return false;
        var place = list.IsSideways
            ? new SKRect(box.Left + start, box.Top, box.Left + start + length, box.Bottom)
            : new SKRect(box.Left, box.Top + start, box.Right, box.Top + start + length);
        Current =
            !list.Snaps ? HandleRow(index, place)
            : unwrapped == list.UnwrappedAt(list.VisibleLength / 2) ? new(index, place, carouselState, carouselClicked)
            : new(index, place, ControlState.Normal, false);
        ui.EndClip();
        Clip(Current.State, place);
        return true;
    }

    public readonly void Dispose() => ui.EndClip();

    /// <summary>Cuts rows at the ends of the list, but leaves room for the frame of a focused row that is fully visible.</summary>
    readonly void Clip(ControlState state, SKRect place)
    {
        float frame = state == ControlState.Focused && box.Contains(place) ? Frame : 0;
        float along = list.IsSideways ? frame : Frame;
        float across = list.IsSideways ? Frame : frame;
        ui.BeginClip(((Box)box).Inset(-along, -across));
    }

    /// <summary>In a plain list each row is a control, named after the list and its index. Rows arrive one after the other.</summary>
    readonly ListRow HandleRow(int index, SKRect place)
    {
        var (away, seen) = Ease.Enter(age, index - first, ArrivalDistance);
        if (!list.IsSideways)
            place.Offset(-away, 0);
        ControlName row = (name, index);
        var state = ui.Control(row, place, out bool clicked);
        if (ui.Focus == row && ui.LastUsed != InputDevice.Pointer)
            list.Follow(row, index);
        return new(index, place, state, clicked, seen);
    }

    /// <summary>A carousel is a single control. A tap beside the chosen row brings the tapped row to the middle.</summary>
    readonly ControlState HandleCarousel(out bool clicked)
    {
        var keeps = list.IsSideways ? KeptDirections.Left | KeptDirections.Right : KeptDirections.Up | KeptDirections.Down;
        var state = ui.Control(name, box, out clicked, keeps: keeps);
        if (ui.Focus == name && ui.IsOnTop && ui.Step != 0)
            list.Step(ui.Step);
        if (!clicked || !ui.IsHeld(name, out var place))
            return state;
        int tapped = list.UnwrappedAt(list.IsSideways ? place.X - box.Left : place.Y - box.Top);
        clicked = tapped == list.UnwrappedAt(list.VisibleLength / 2);
        if (!clicked)
            list.Aim(tapped);
        return state;
    }
}

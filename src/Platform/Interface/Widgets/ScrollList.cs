using Zorvanta.Platform.Interface.Handling;

namespace Zorvanta.Platform.Interface.Widgets;

/// <summary>
/// The one list behind every list, table and carousel. Keep one as long as its screen lives, and show its visible rows in each frame:
/// <code>foreach (var row in squad.Rows(ui, Layout.Content)) ui.Show(new PlayerRow(players[row.Index], row.State), row);</code>
/// It follows the wheel, a drag with a throw, the arrow keys and the pad. A list that snaps is a carousel: it comes to rest with one row in
/// its middle, the chosen one.
/// </summary>
public sealed class ScrollList(string name)
{
    // In so many seconds, a thrown list loses two thirds of its speed.
    const float ThrowSeconds = 0.35f;

    // A finger that moves less than this, in canvas units, only taps.
    const float MostTapDistance = 12;

    const float WheelStep = 160;

    // Canvas units a second: a slower list has stopped, and a touch on a faster one only stops it.
    const float StoppedSpeed = 20;
    const float ThrownSpeed = 300;

    Finger? finger;
    ControlName followed;
    float dragged;
    float speed;
    float? target;

    /// <summary>The height of a row with its gap, or the width if the list goes sideways.</summary>
    public required float Size { get; set; }

    public int Count { get; set; }
    public float Gap { get; init; } = 6;
    public bool IsSideways { get; init; }

    /// <summary>Whether the first row follows the last one again.</summary>
    public bool Loops { get; init; }

    public bool Snaps { get; init; }

    /// <summary>How far the list has been moved. In a list that loops it runs on past the last row.</summary>
    public float Position { get; private set; }

    /// <summary>The height of the part that is seen, or its width if the list goes sideways.</summary>
    public float VisibleLength { get; private set; }

    public bool IsMoving => finger != null || speed != 0 || target != null;

    /// <summary>The row in the middle, and the one that will be there when the list has come to rest.</summary>
    public int Chosen => IndexAt(VisibleLength / 2);

    public int Aimed => IndexAt(VisibleLength / 2 + (target ?? Position) - Position);

    /// <summary>The row at a distance from the start of the visible part, or -1.</summary>
    public int IndexAt(float distance)
    {
        int unwrapped = UnwrappedAt(distance);
        return Loops && Count > 0 ? Wrap(unwrapped)
            : unwrapped >= 0 && unwrapped < Count ? unwrapped
            : -1;
    }

    public void Jump(int index)
    {
        speed = 0;
        target = null;
        Position = Clamp(Place(index));
    }

    /// <summary>Moves a row to its place, by the shorter way in a list that loops.</summary>
    public void GlideTo(int index)
    {
        int now = Nearest(Position);
        int rows = index - (Loops ? Wrap(now) : now);
        if (Loops && Math.Abs(rows) > Count / 2)
            rows -= Math.Sign(rows) * Count;
        Aim(now + rows);
    }

    public ListRows Rows(Ui ui, Box box)
    {
        FitVisiblePart(IsSideways ? box.Width : box.Height);
        Drag(ui, box);
        if (ui.IsOnTop && ui.Input.Pointers.IsMouseIn(box))
            Roll(ui.Input.Controls.Wheel);
        Move(ui.Seconds);
        return new(this, ui, name, box);
    }

    internal int Wrap(int unwrapped) => (unwrapped % Count + Count) % Count;

    /// <summary>
    /// Like <see cref="IndexAt"/>, but unwrapped: in a list that loops, it counts on past the last row. <see cref="Wrap"/> gives the index.
    /// </summary>
    internal int UnwrappedAt(float distance) => (int)MathF.Floor((Position + distance) / Size);

    internal void Aim(int unwrapped)
    {
        speed = 0;
        target = Clamp(Place(unwrapped));
    }

    public void Step(int rows) => Aim(Nearest(target ?? Position) + rows);

    /// <summary>Scrolls to the row that keys or pad have reached.</summary>
    internal void Follow(ControlName row, int index)
    {
        if (row == followed)
            return;
        followed = row;
        float start = index * Size;
        float from = target ?? Position;
        if (start < from)
            target = start;
        if (start + Size > from + VisibleLength)
            target = start + Size - VisibleLength;
    }

    void FitVisiblePart(float length)
    {
        if (length == VisibleLength)
            return;
        int chosen = Math.Max(Chosen, 0);
        VisibleLength = length;
        if (Snaps)
            Jump(chosen);
    }

    void Drag(Ui ui, Box box)
    {
        if (finger == null)
        {
            finger = ui.IsOnTop ? ui.Input.Pointers.LandedIn(box) : null;
            if (finger == null)
                return;
            if (MathF.Abs(speed) > ThrownSpeed)
                finger.LetGo(); // the touch only stops the list
            dragged = speed = 0;
            target = null;
        }
        var moved = finger.Place - finger.Before;
        float step = -(IsSideways ? moved.X : moved.Y);
        dragged += step;
        if (MathF.Abs(dragged) > MostTapDistance)
        {
            finger.LetGo();
            Position = Clamp(Position + step);
            speed += (step / MathF.Max(ui.Seconds, 0.001f) - speed) * 0.5f;
        }
        if (finger.IsDown)
            return;
        finger = null;
        if (Snaps)
            Aim(Nearest(Position + speed * ThrowSeconds / 2));
    }

    void Roll(float wheel)
    {
        if (wheel == 0)
            return;
        if (Snaps)
            Step(-MathF.Sign(wheel));
        else
            target = Clamp((target ?? Position) - wheel * WheelStep);
    }

    void Move(float seconds)
    {
        if (finger != null)
            return;
        if (target is { } goal)
        {
            float missing = (goal - Position) * MathF.Pow(0.01f, seconds / TransitionTimes.Enter);
            Position = goal - missing;
            if (MathF.Abs(missing) > 0.5f)
                return;
            Position = Clamp(goal);
            target = null;
        }
        Position = Clamp(Position + speed * seconds);
        speed = MathF.Abs(speed) < StoppedSpeed ? 0 : speed * MathF.Exp(-seconds / ThrowSeconds);
    }

    int Nearest(float position) => (int)MathF.Round((position - Place(0)) / Size);

    float Place(int unwrapped) => unwrapped * Size - (Snaps ? (VisibleLength - Size) / 2 : 0);

    float Clamp(float position) =>
        Loops ? position
        : Snaps ? Math.Clamp(position, Place(0), Place(Math.Max(Count - 1, 0)))
        : Math.Clamp(position, 0, MathF.Max(0, Count * Size - Gap - VisibleLength));
}

using System.Numerics;

namespace Zorvanta.Game.BallPlay.Deliveries;

// How the player moves the marker: a drag anywhere on the field, the arrow keys, or the pad's left stick.
public sealed partial class PitchIndicator
{
    // A drag moves as much on every window and at every frame rate: units for each unit of the canvas.
    const float PITCH_SELECTION_TOUCH_SENSITIVITY = 7,
        DragStep = PITCH_SELECTION_TOUCH_SENSITIVITY / 60;

    const float KeySpeed = 32;

    void ReadHands()
    {
        var field = Host.Ui.Field;
        if (field.Began)
            Pressed();
        if (IsActive)
        {
            Dragged(field.Step);
            if (field.Ended)
                Released();
            else if (!field.IsHeld)
                IsActive = indicatorMoving = false; // a panel has opened above the field
            return;
        }
        var push = Host.Controls.Push;
        indicatorMoving = push != default;
        Move(push * (KeySpeed * Time.Delta));
    }

    void Pressed()
    {
        IsActive = indicatorMoving = true;
        pressTime = Time.Now;
    }

    void Dragged(Vector2 step) => Move(step * DragStep);

    /// <summary>A short touch chooses nothing.</summary>
    void Released()
    {
        IsActive = indicatorMoving = false;
        if (Time.Now - pressTime > PITCH_SELECTION_MIN_TIME)
            Choose();
    }

    /// <summary>Moves as the hand does: x to the right, y towards the player. A step over the edge is dropped.</summary>
    void Move(Vector2 step)
    {
        var next = Position + new Vector3(step.X, 0, -step.Y);
        if (MathF.Abs(next.X) <= HalfWidth && next.Z is >= Shortest and <= Fullest)
            Position = next;
    }
}

using System.Numerics;
using Zorvanta.Platform.Interface.Handling;

namespace Zorvanta.Game.BallPlay.BattingInput;

/// <summary>
/// Reads the finger or the mouse on the open field: small moves step to the ball's line, and the whole way is the direction of the shot.
/// </summary>
public sealed class SwipeController
{
    /// <summary>A touch begins or ends, or moves a little in a direction.</summary>
    public enum Touch
    {
        Begin,
        End,
        Up = 2,
        Down,
        Right,
        Left,
    }

    /// <summary>The player looks from behind the striker: everything on the screen lies the other way round.</summary>
    public bool ReverseAngle { get; set; }

    public event Action<Touch>? Moved;

    /// <summary>The shot: 0 is up the screen, 90 to the right, from 0 up to 360.</summary>
    public event Action<float>? Swiped;

    public void CheckInput(FieldGesture field)
    {
        if (field.Began)
            Moved?.Invoke(Touch.Begin);
        if (field.IsHeld && field.Step != default)
            Moved?.Invoke(DirectionOf(ReverseAngle ? -field.Step : field.Step));
        if (!field.Ended)
            return;
        Moved?.Invoke(Touch.End);
        Swiped?.Invoke(AngleOf(field.Swipe));
    }

    static Touch DirectionOf(Vector2 step)
    {
        if (MathF.Abs(step.X) > MathF.Abs(step.Y))
            return step.X > 0 ? Touch.Right : Touch.Left;
        return step.Y < 0 ? Touch.Up : Touch.Down;
    }

    float AngleOf(Vector2 way)
    {
        float angle = way == default ? 0 : MathF.Atan2(way.X, -way.Y) * 180 / MathF.PI;
        return (angle + (ReverseAngle ? 540 : 360)) % 360;
    }
}

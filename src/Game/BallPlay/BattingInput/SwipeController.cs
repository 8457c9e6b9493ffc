using System.Numerics;
using Zorvanta.Platform.Interface.Handling;

namespace Zorvanta.Game.BallPlay.BattingInput;

/// <summary>Reads the finger or the mouse on the open field. Small moves step to the ball's line, and a whole swipe is a shot.</summary>
public sealed class SwipeController
{
    /// <summary>What a finger does on the field: it begins and ends a touch, and meanwhile moves in a direction.</summary>
    public enum Touch
    {
        Begin,
        End,
        Up,
        Down,
        Right,
        Left,
    }

    /// <summary>Whether the player looks from behind the striker, so that everything on the screen is turned round.</summary>
    public bool ReverseAngle { get; set; }

    public event Action<Touch>? Moved;

    /// <summary>Raised for a shot, with its angle: 0 points up the screen, 90 to the right.</summary>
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

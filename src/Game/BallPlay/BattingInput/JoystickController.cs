using Zorvanta.Game.BallPlay.Batting;
using Zorvanta.Platform.Input;
using Zorvanta.Platform.Scenes;
using Touch = Zorvanta.Game.BallPlay.BattingInput.SwipeController.Touch;

namespace Zorvanta.Game.BallPlay.BattingInput;

/// <summary>
/// Bats with a game pad: the left stick steps to the line, the right one points the shot, and the right trigger lofts it.
/// </summary>
public sealed class JoystickController : Component
{
    const float DEAD_ZONE = 0.01f,
        Push = 0.1f;

    // The stick has chosen once its direction has stood still, within so many degrees, for so many frames.
    const float STABILIZATION_VALUE = 1;
    const int THRESHOLD_COUNT = 10;

    BattingController batting = null!;
    LoftToggle loft = null!;
    float shotAngle,
        change;
    int steadyFrames;
    bool isShotChosen,
        isMoving;

    /// <summary>A new ball: a new shot.</summary>
    public void Reset()
    {
        isShotChosen = false;
        steadyFrames = 0;
    }

    protected override void OnCreate() => (batting, loft) = (Require<BattingController>(), Require<LoftToggle>());

    protected override void OnFrame()
    {
        var controls = Host.Controls;
        if (!controls.HasPad)
            return;
        ReadShot(controls);
        Step(controls.LeftStick.X);
        if (controls.Pad.WasPressed(PadButton.RightTrigger))
            loft.IsOn = true;
        if (controls.Pad.WasReleased(PadButton.RightTrigger))
            loft.IsOn = false;
    }

    void ReadShot(Controls controls)
    {
        var stick = controls.RightStick;
        if (isShotChosen || (MathF.Abs(stick.X) <= DEAD_ZONE && MathF.Abs(stick.Y) <= DEAD_ZONE))
            return;
        float angle = MathF.Atan2(stick.Y, stick.X) * 180 / MathF.PI + 90;
        if (angle < 0)
            angle += 360;
        float changeNow = MathF.Abs(angle - shotAngle);
        if (MathF.Abs(changeNow - change) < STABILIZATION_VALUE)
            steadyFrames++;
        (shotAngle, change) = (angle, changeNow);
        if (steadyFrames <= THRESHOLD_COUNT)
            return;
        isShotChosen = true;
        batting.PlayShot(angle);
    }

    void Step(float way)
    {
        if (MathF.Abs(way) > Push)
        {
            if (!isMoving)
                batting.MoveStriker(Touch.Begin);
            batting.MoveStriker(way < 0 ? Touch.Left : Touch.Right);
        }
        else if (isMoving)
            batting.MoveStriker(Touch.End);
        isMoving = MathF.Abs(way) > Push;
    }
}

using System.Numerics;
using Zorvanta.Game.BallPlay.Batting;
using Zorvanta.Game.BallPlay.Flight;
using Zorvanta.Game.BallPlay.Partners;
using Zorvanta.Platform.Scenes;
using Touch = Zorvanta.Game.BallPlay.BattingInput.SwipeController.Touch;

namespace Zorvanta.Game.BallPlay.BattingInput;

/// <summary>Bats with a game pad: the left stick steps to the ball's line, and the right stick points the way of the shot.</summary>
sealed class JoystickController : Component
{
    public const float DEAD_ZONE = 0.01f;
    const float LeastTiltToStep = 0.1f;

    // A direction is chosen when the stick has stayed within these degrees for this many frames.
    const float STABILIZATION_VALUE = 1;
    const int THRESHOLD_COUNT = 10;

    readonly HandMovement thumb = new();

    float shotAngle;
    float change;
    int steadyFrames;
    bool isShotChosen;
    bool isMoving;

    public void Reset()
    {
        isShotChosen = false;
        steadyFrames = 0;
    }

    BattingController Batting => field ??= Require<BattingController>();
    IDeliveryCamera Camera => field ??= Require<IDeliveryCamera>();
    Ball Ball => field ??= Require<Ball>();

    protected override void OnFrame()
    {
        var controls = Host.Controls;
        if (controls.HasPad)
            ReadShot(controls.RightStick);
        Step(Camera.ReversesSwipes ? -controls.LeftStick.X : controls.LeftStick.X);
    }

    void ReadShot(Vector2 stick)
    {
        bool isTilted = MathF.Abs(stick.X) > DEAD_ZONE || MathF.Abs(stick.Y) > DEAD_ZONE;
        thumb.Follow(isTilted, Ball.Position, Time.WallDelta, Host.FollowsPicture);

        // a stick that is moved before the ball comes doesn't use up the shot
        if (isShotChosen || !isTilted || !Batting.IsBallComing)
            return;
        float angle = MathF.Atan2(stick.Y, stick.X) * 180 / MathF.PI + 90;
        if (angle < 0)
            angle += 360;
        float changeNow = MathF.Abs(angle - shotAngle);
        if (MathF.Abs(changeNow - change) < STABILIZATION_VALUE)
            steadyFrames++;
        shotAngle = angle;
        change = changeNow;
        if (steadyFrames <= THRESHOLD_COUNT)
            return;
        isShotChosen = true;
        Batting.PlayShot(angle + (Camera.ReversesSwipes ? 180 : 0), thumb.BallSeenAt);
    }

    void Step(float way)
    {
        if (MathF.Abs(way) > LeastTiltToStep)
        {
            if (!isMoving)
                Batting.MoveStriker(Touch.Begin);
            Batting.MoveStriker(way < 0 ? Touch.Left : Touch.Right);
        }
        else if (isMoving)
            Batting.MoveStriker(Touch.End);
        isMoving = MathF.Abs(way) > LeastTiltToStep;
    }
}

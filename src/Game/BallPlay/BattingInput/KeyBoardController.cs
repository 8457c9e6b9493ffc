using System.Numerics;
using Zorvanta.Game.BallPlay.Batting;
using Zorvanta.Platform.Input;
using Zorvanta.Platform.Scenes;
using Touch = Zorvanta.Game.BallPlay.BattingInput.SwipeController.Touch;

namespace Zorvanta.Game.BallPlay.BattingInput;

/// <summary>Bats with the arrow keys: before the ball they step to its line, afterwards they are the direction of the shot, two together a slanting one.</summary>
public sealed class KeyBoardController : Component
{
    // Nobody presses two keys at once: the second has so many seconds to join the first.
    const float KEY_PRESS_TIME = 0.05f;

    BattingController batting = null!;
    IDeliveryCamera camera = null!;
    Ball ball = null!;
    Vector2 shot;

    // The first key times the shot.
    Vector3 ballAtFirstKey;
    float waited;
    bool isMoving;

    protected override void OnCreate() =>
        (batting, ball, camera) = (Require<BattingController>(), Require<Ball>(), Require<IDeliveryCamera>());

    protected override void OnFrame()
    {
        if (!batting.IsPlayerFacing)
            return;
        Host.Ui.Field.TakeKeys();
        if (batting.IsBallInTheAir)
            ReadShot();
        else
        {
            shot = default;
            Step();
        }
    }

    void ReadShot()
    {
        var keys = Host.Controls.Keys;
        if (shot == default)
            (waited, ballAtFirstKey) = (0, ball.Position);
        else
            waited += Time.WallDelta;
        if (keys.WasPressed(Key.Left))
            shot.X = -1;
        if (keys.WasPressed(Key.Right))
            shot.X = 1;
        if (keys.WasPressed(Key.Up))
            shot.Y = 1;
        if (keys.WasPressed(Key.Down))
            shot.Y = -1;
        bool isComplete = shot.X != 0 && shot.Y != 0;
        if (shot == default || (!isComplete && waited < KEY_PRESS_TIME))
            return;
        batting.PlayShot(MathF.Atan2(shot.X, shot.Y) * 180 / MathF.PI + (camera.ReversesSwipes ? 180 : 0), ballAtFirstKey);
        shot = default;
    }

    void Step()
    {
        var keys = Host.Controls.Keys;
        int way = (keys.IsDown(Key.Right) ? 1 : 0) - (keys.IsDown(Key.Left) ? 1 : 0);
        if (camera.ReversesSwipes)
            way = -way;
        if (way != 0)
            batting.MoveStriker(way < 0 ? Touch.Left : Touch.Right);
        else if (isMoving)
            batting.MoveStriker(Touch.End);
        isMoving = way != 0;
    }
}

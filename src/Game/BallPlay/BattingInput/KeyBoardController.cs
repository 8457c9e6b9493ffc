using System.Numerics;
using Zorvanta.Game.BallPlay.Batting;
using Zorvanta.Game.BallPlay.Flight;
using Zorvanta.Game.BallPlay.Partners;
using Zorvanta.Platform.Input;
using Zorvanta.Platform.Scenes;
using Touch = Zorvanta.Game.BallPlay.BattingInput.SwipeController.Touch;

namespace Zorvanta.Game.BallPlay.BattingInput;

/// <summary>
/// Bats with the arrow keys. Before the ball is bowled they step to its line, and then they give the direction of the shot.
/// </summary>
sealed class KeyBoardController : Component
{
    // Nobody presses two keys at exactly the same time: the second may follow this much later.
    const float KEY_PRESS_TIME = 0.05f;

    Vector2 shot;

    // The shot is timed by the ball that the player saw when he pressed the first key.
    Vector3 ballAtFirstKey;
    float waited;
    bool isMoving;

    BattingController Batting => field ??= Require<BattingController>();

    bool IsBallNearlyPast => Ball.Position.Z + Ball.Velocity.Z * 2 * KEY_PRESS_TIME > Batting.GetStriker().Object.Position.Z;

    IDeliveryCamera Camera => field ??= Require<IDeliveryCamera>();
    Ball Ball => field ??= Require<Ball>();

    protected override void OnFrame()
    {
        if (!Batting.IsPlayerFacing)
            return;
        Host.Ui.Field.TakeKeys();
        if (Batting.IsBallComing)
            ReadShot();
        else
        {
            shot = default;
            ballAtFirstKey = Ball.Position;
            Step();
        }
    }

    void ReadShot()
    {
        var keys = Host.Controls.Keys;
        if (shot == default)
        {
            waited = 0;
            if (Host.FollowsPicture)
                ballAtFirstKey = Ball.Position;
        }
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
        if (shot == default || (!isComplete && waited < KEY_PRESS_TIME && !IsBallNearlyPast))
            return;
        Batting.PlayShot(MathF.Atan2(shot.X, shot.Y) * 180 / MathF.PI + (Camera.ReversesSwipes ? 180 : 0), ballAtFirstKey);
        shot = default;
    }

    void Step()
    {
        var keys = Host.Controls.Keys;
        int way = (keys.IsDown(Key.Right) ? 1 : 0) - (keys.IsDown(Key.Left) ? 1 : 0);
        if (Camera.ReversesSwipes)
            way = -way;
        if (way != 0)
            Batting.MoveStriker(way < 0 ? Touch.Left : Touch.Right);
        else if (isMoving)
            Batting.MoveStriker(Touch.End);
        isMoving = way != 0;
    }
}

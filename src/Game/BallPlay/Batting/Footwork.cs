using System.Numerics;
using Zorvanta.Platform.Timing;
using Touch = Zorvanta.Game.BallPlay.BattingInput.SwipeController.Touch;

namespace Zorvanta.Game.BallPlay.Batting;

/// <summary>The striker's steps in his crease: to the line before the ball is bowled, and back behind the crease after a stroke.</summary>
/// <param name="guard">Where he takes guard.</param>
public sealed class Footwork(Batsman batsman, Vector3 guard)
{
    const float MAX_MOVEMENT_SQR_RANGE = 250;

    // Seconds in which the bat goes up.
    const float BackLift = 0.4f;

    Touch movement = Touch.End;
    double nextMovement;

    BatsmanBody Body => batsman.Body;
    GameClock Time => batsman.Host.Time;

    /// <summary>Begins, steers or ends his shuffle. Once the ball is bowled he only settles.</summary>
    public void Move(Touch direction)
    {
        if (batsman.IsBallDelivered)
        {
            if (movement != Touch.End)
                Body.Play("shuffle_end", Batsman.Ease);
            movement = Touch.End;
            return;
        }
        if (direction == movement && Time.Now < nextMovement)
            return;
        if (MotionFor(direction) is { } motion)
        {
            if (direction != movement)
                Body.Play(motion, Batsman.Ease);
            nextMovement = Time.Now + Body.Manners.ShuffleTime;
        }
        movement = direction;
    }

    internal void Reset() => movement = Touch.End;

    /// <summary>The bowler is near: a last tap, and up goes the bat, unless he is on his way across the crease.</summary>
    internal void PickUpBat() => Lift("pick_up", Batsman.Ease);

    /// <summary>The ball is bowled: if his bat is still down, it goes up now.</summary>
    internal void LiftBat() => Lift("lifted", BackLift);

    void Lift(string how, float fade)
    {
        string now = Body.Motion.Current;
        bool isUp = now == Body.Manners.Motion("pick_up") || now == Body.Manners.Motion("lifted");
        if (batsman.IsStriker && movement == Touch.End && !isUp)
            Body.Play(how, fade);
    }

    /// <summary>One frame of the shuffle. Seen from the bowler's end, he goes the way that the player pointed.</summary>
    internal void Step()
    {
        if (movement is not (Touch.Left or Touch.Right))
            return;
        var feet = batsman.Object;
        int way = movement == Touch.Right ? 1 : -1;
        var place = feet.Position - feet.Place.Right * (way * Time.Delta * Body.Manners.WalkSpeed);
        float before = Vector3.DistanceSquared(feet.Position, guard);
        float after = Vector3.DistanceSquared(place, guard);
        if (after < MAX_MOVEMENT_SQR_RANGE || after < before)
            feet.Position = place;
    }

    /// <summary>If he has stepped out to the ball and doesn't run, he goes back behind his crease as soon as his stroke is over.</summary>
    internal void RegainGround()
    {
        string stepBack = Body.Manners.Motion("step_back");
        bool isOut = batsman.Object.Position.Z < Creases.Popping;
        if (Body.Motion.Current != stepBack)
        {
            bool isIdle = Body.Motion.Current == Body.Manners.Motion("watch") || Body.Motion.Current == Body.Manners.Motion("hope");
            if (isOut && isIdle)
                Body.PlayMotion(stepBack, 2 * Batsman.Ease);
        }
        else if (isOut)
            batsman.Object.Position += Vector3.UnitZ * (Body.Library[stepBack].Pace * Time.Delta);
        else
            Body.Play("watch", Batsman.Ease);
    }

    string? MotionFor(Touch direction) =>
        direction switch
        {
            Touch.Begin => "shuffle_begin",
            Touch.End => "shuffle_end",
            Touch.Right => batsman.IsLeftHand ? "shuffle_left" : "shuffle_right",
            Touch.Left => batsman.IsLeftHand ? "shuffle_right" : "shuffle_left",
            _ => null,
        };
}

using System.Numerics;
using Zorvanta.Platform.Timing;
using Touch = Zorvanta.Game.BallPlay.BattingInput.SwipeController.Touch;

namespace Zorvanta.Game.BallPlay.Batting;

/// <summary>The striker's steps in his crease: to the line before the ball is bowled, and back behind the crease after a stroke.</summary>
public sealed class Footwork(Batsman batsman, Vector3 guard)
{
    const float MAX_MOVEMENT_SQR_RANGE = 250;

    const float BatLiftSeconds = 0.4f;

    // In this time he goes over from watching the ball to leaning on his bat.
    const float RestSeconds = 0.6f;

    // What he does after a stroke while he needn't run. When he was beaten, he takes his guard anew.
    static readonly string[] idling = ["watch", "hope", "stance"];

    Touch movement = Touch.End;
    double nextMovement;

    BatsmanBody Body => batsman.Body;
    GameClock Time => batsman.Host.Time;

    public void Move(Touch direction)
    {
        if (batsman.IsBallDelivered)
        {
            if (movement != Touch.End)
                Body.Play("shuffle_end", Batsman.FadeSeconds);
            movement = Touch.End;
            return;
        }
        if (direction == movement && Time.Now < nextMovement)
            return;
        if (MotionFor(direction) is { } motion)
        {
            if (direction != movement)
                Body.Play(motion, Batsman.FadeSeconds);
            nextMovement = Time.Now + Body.Manners.ShuffleTime;
        }
        movement = direction;
    }

    internal void Reset() => movement = Touch.End;

    /// <summary>The bowler is near: he taps the ground once more and lifts his bat, unless he is moving across the crease.</summary>
    internal void PickUpBat() => Lift("pick_up", Batsman.FadeSeconds);

    /// <summary>The ball is bowled: if his bat is still down, he lifts it now.</summary>
    internal void LiftBat() => Lift("lifted", BatLiftSeconds);

    void Lift(string how, float fade)
    {
        string now = Body.Motion.Current;
        bool isUp = now == Body.Manners.Motion("pick_up") || now == Body.Manners.Motion("lifted");
        if (batsman.IsStriker && movement == Touch.End && !isUp)
            Body.Play(how, fade);
    }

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

    /// <summary>Walks him back behind the crease when his stroke is over, if it took him out of it and he doesn't run.</summary>
    internal void RegainGround()
    {
        string stepBack = Body.Manners.Motion("step_back");
        bool isOut = batsman.Object.Position.Z < Creases.Popping;
        if (Body.Motion.Current != stepBack)
        {
            if (isOut && Array.Exists(idling, how => Body.Motion.Current == Body.Manners.Motion(how)))
                Body.PlayMotion(stepBack, 2 * Batsman.FadeSeconds);
        }
        else if (isOut)
            batsman.Object.Position += Vector3.UnitZ * (Body.Library[stepBack].Pace * Time.Delta);
        else
            Body.Play("watch", Batsman.FadeSeconds);
    }

    /// <summary>Leans on his bat, once he is behind the crease and has seen enough of the ball.</summary>
    internal void Rest()
    {
        if (batsman.Object.Position.Z >= Creases.Popping && Body.Motion.Current == Body.Manners.Motion("watch"))
            Body.Play("rest_at_crease", RestSeconds);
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

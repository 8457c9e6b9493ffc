using System.Numerics;
using Zorvanta.Platform.Motion;
using State = Zorvanta.Game.Fielding.Fielder.State;

namespace Zorvanta.Game.Fielding.Players;

/// <summary>What a fielder does when nothing more can come of a ball: he strolls back to his place, or shines the ball.</summary>
sealed class Stroll(Fielder man, FielderController side, FielderLegs legs, FielderHands hands)
{
    /// <summary>How somebody stands who has nothing to do.</summary>
    public const string Standing = "field_stand";

    // The fielders don't all notice at the same moment that the ball is over. They do so in this many groups, one after another.
    const int Groups = 5;
    const float SecondsBetweenGroups = 0.12f;

    // The bowler strolls towards his mark. It is so far away that he never gets there before the next ball.
    const float BowlersMarkZ = -300;

    /// <summary>Whether he has noticed that the ball is over, and has nothing left to finish.</summary>
    /// <param name="number">His number among the fielders.</param>
    public bool IsDue(int number) =>
        side.Pursuit.SecondsSettled > (1 + number % Groups) * SecondsBetweenGroups
        && man.CurrentState is not (State.Idle or State.TakePosition or State.AcquireTarget)
        && hands.Gathering == 0
        && !man.Arm.IsSwinging
        && !man.Reactions.IsRueing;

    /// <param name="home">His place in the field.</param>
    public void GoOn(Vector3 home)
    {
        var place =
            man.IsKeeper ? side.Field.KeeperPlace.Position
            : man.IsBowler ? man.Position with { Z = BowlersMarkZ }
            : home;
        if (legs.Speed > FielderLegs.Walk)
            legs.PullUp(FielderLegs.EaseOff);
        else if (Vector3.Distance(place, man.Position) > FielderLegs.FewStepsDistance)
            legs.Go(place, FielderLegs.Walk, man.IsBowler && hands.HoldingHand == Bone.RightHand ? "bowl_walk_back" : "walk");
        else
            legs.Rest(hands.HoldingHand is { } hand ? WithBall(hand) : Standing);
    }

    string WithBall(Bone hand) => (hand == Bone.LeftHand ? "left_" : "") + (man.IsKeeper ? "keeper_has_it" : "ball_over");
}

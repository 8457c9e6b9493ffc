using System.Numerics;
using Zorvanta.Platform.Motion;
using State = Zorvanta.Game.Fielding.Fielder.State;

namespace Zorvanta.Game.Fielding.Players;

/// <summary>What a fielder does when nothing more can come of a ball: he straightens up, and strolls back to his place or shines the ball.</summary>
sealed class Stroll(Fielder man, FielderController side, FielderLegs legs, FielderHands hands)
{
    /// <summary>How somebody stands who has nothing to do.</summary>
    public const string Standing = "field_stand";

    // Not everybody sees at the same moment that the ball is over. Each of these men needs so much longer than the one before.
    const float DoubtSeconds = 0.12f;
    const int Doubters = 5;

    // The bowler goes this way to his mark. He never gets there before the next ball.
    const float BowlersMark = -300;

    /// <param name="number">Of this man among all who field.</param>
    public bool IsDue(int number) =>
        side.Pursuit.SecondsOver > (1 + number % Doubters) * DoubtSeconds
        && man.CurrentState is not (State.Idle or State.TakePosition or State.AcquireTarget)
        && hands.Gathering == 0
        && !man.Reactions.IsRueing;

    /// <param name="home">His place in the field.</param>
    public void GoOn(Vector3 home)
    {
        var place =
            man.IsKeeper ? side.Field.KeeperPlace.Position
            : man.IsBowler ? man.Position with { Z = BowlersMark }
            : home;
        if (legs.Pace > FielderLegs.Walk)
            legs.PullUp();
        else if (Vector3.Distance(place, man.Position) > FielderLegs.FewStepsDistance)
            legs.Go(place, FielderLegs.Walk, man.IsBowler && hands.HoldingHand == Bone.RightHand ? "bowl_walk_back" : "walk");
        else
            legs.Rest(hands.HoldingHand is { } hand ? WithBall(hand) : Standing);
    }

    string WithBall(Bone hand) => (hand == Bone.LeftHand ? "left_" : "") + (man.IsKeeper ? "keeper_has_it" : "ball_over");
}

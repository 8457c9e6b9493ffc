using Zorvanta.Game.BallPlay.Flight;
using Zorvanta.Game.BallPlay.Partners;

namespace Zorvanta.Game.Fielding;

/// <summary>Reports from the fielding side to the referee.</summary>
interface IFieldingReferee
{
    /// <summary>A fielder holds the ball. He may have caught it, or picked it up from the ground.</summary>
    void BallCaughtByFielder(IFielder fielder, IBall ball);

    /// <summary>The ball has jumped out of a fielder's hands.</summary>
    void BallMissedByFielder(float fielderBallSqrRange);

    /// <summary>Whoever guards a wicket holds the ball.</summary>
    void FielderCheckStumpHit(IFielder fielder, IBall ball, bool noball);

    void OverThrow(IBall ball);
}

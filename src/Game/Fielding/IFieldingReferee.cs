using Zorvanta.Game.BallPlay.Flight;
using Zorvanta.Game.BallPlay.Partners;

namespace Zorvanta.Game.Fielding;

/// <summary>Reports from the fielding side to the referee.</summary>
interface IFieldingReferee
{
    void BallCaughtByFielder(IFielder fielder, IBall ball);

    void BallMissedByFielder(float fielderBallSqrRange);

    /// <summary>Whoever guards a wicket holds the ball.</summary>
    void FielderCheckStumpHit(IFielder fielder, IBall ball, bool noball);

    void OverThrow(IBall ball);
}

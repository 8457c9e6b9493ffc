using Zorvanta.Game.BallPlay.Flight;
using Zorvanta.Game.BallPlay.Partners;

namespace Zorvanta.Game.Fielding;

/// <summary>Reports from the fielding side to the referee.</summary>
interface IFieldingReferee
{
    void BallCaughtByFielder(IFielder fielder, IBall ball);

    void BallMissedByFielder(float fielderBallSqrRange);

    /// <summary>The man at a wicket holds the ball.</summary>
    void FielderCheckStumpHit(IFielder fielder, IBall ball, bool noball);

    /// <summary>A throw has run past the stumps.</summary>
    void OverThrow(IBall ball);
}

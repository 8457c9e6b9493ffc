using Zorvanta.Game.BallPlay.Flight;
using Zorvanta.Game.BallPlay.Stumps;

namespace Zorvanta.Game.BallPlay.Partners;

/// <summary>Reports about the ball from the stumps, the space behind them and the rope.</summary>
interface IBallReferee
{
    void StumpHit(IStump stump, IBall ball);

    /// <summary>It has come past the striker within his reach.</summary>
    void BallReached(IBall ball);

    /// <summary>It has gone by where he couldn't reach it.</summary>
    void BallOutOfPitch(IBall ball);

    void BallReachedBoundary(IBall ball);
}

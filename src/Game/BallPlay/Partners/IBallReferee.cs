using Zorvanta.Game.BallPlay.Flight;
using Zorvanta.Game.BallPlay.Stumps;

namespace Zorvanta.Game.BallPlay.Partners;

/// <summary>Reports what the ball does at the stumps, behind them and at the boundary.</summary>
interface IBallReferee
{
    void StumpHit(IStump stump, IBall ball);

    /// <summary>The ball has gone past the striker, who could have reached it.</summary>
    void BallReached(IBall ball);

    /// <summary>The ball has gone past where the striker couldn't reach it.</summary>
    void BallOutOfPitch(IBall ball);

    void BallReachedBoundary(IBall ball);
}

using Zorvanta.Game.BallPlay;

namespace Zorvanta.Game.Umpiring.Reviews;

/// <summary>
/// Shows the side that has lost a decision making up its mind. A scene goes on until the next one, or until it is stopped.
/// </summary>
interface IReviewScenes
{
    /// <summary>They put their heads together.</summary>
    void Confer(Team side);

    /// <summary>One of them makes the sign.</summary>
    void AskForReview(Team side);

    /// <summary>Below the big screen, the batsman and the bowler wait for what it will say.</summary>
    void AwaitVerdict(int batsmanId);

    /// <summary>Now it says so behind them.</summary>
    void TakeVerdict(int batsmanId, bool isOut);

    void StopScene();
}

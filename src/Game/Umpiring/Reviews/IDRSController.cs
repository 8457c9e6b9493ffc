using Zorvanta.Game.BallPlay;
using Zorvanta.Game.BallPlay.Flight;
using Zorvanta.Game.Umpiring.Replays;

namespace Zorvanta.Game.Umpiring.Reviews;

/// <summary>Reviews and the third umpire.</summary>
interface IDRSController
{
    /// <summary>The verdict on the last catch behind.</summary>
    bool IsThirdUmpireGivenOut { get; }

    /// <summary>
    /// Offers a review to the side that lost the decision. A reviewed LBW ends in the match engine's DRSResult;
    /// everything else calls back.
    /// </summary>
    void WaitForLBWAppeal(IBall ball, int batsmanId, DRSController.Result umpireDecision, DRSController.DRSType drsType, Action callback);

    /// <summary>The umpire asks whether there was an edge.</summary>
    void CheckThirdUmpire(int batsmanId, DRSController.Result umpireDecision, Action callback);

    /// <summary>Shows a verdict that is already known, then reports it to the match engine.</summary>
    void ShowResult(
        int batsmanId,
        DRSController.Result umpireDecision,
        DRSController.Result result,
        WicketType wicketType,
        ReplayController.ReplayType replayType
    );
}

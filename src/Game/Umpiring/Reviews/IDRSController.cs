using Zorvanta.Game.BallPlay;
using Zorvanta.Game.BallPlay.Flight;
using Zorvanta.Game.Umpiring.Replays;

namespace Zorvanta.Game.Umpiring.Reviews;

/// <summary>Reviews and the third umpire.</summary>
interface IDRSController
{
    bool IsThirdUmpireGivenOut { get; }

    /// <summary>
    /// Offers a review of an LBW or an edge to the side that has lost the decision. A reviewed LBW is reported with <see
    /// cref="IReviewReferee.DRSResult"/>. Everything else calls back.
    /// </summary>
    void WaitForLBWAppeal(IBall ball, int batsmanId, DRSController.Result umpireDecision, DRSController.DRSType drsType, Action callback);

    void CheckThirdUmpire(int batsmanId, DRSController.Result umpireDecision, Action callback);

    /// <summary>Shows a verdict that is already known, and then reports it.</summary>
    void ShowResult(
        int batsmanId,
        DRSController.Result umpireDecision,
        DRSController.Result result,
        WicketType wicketType,
        ReplayController.ReplayType replayType
    );
}

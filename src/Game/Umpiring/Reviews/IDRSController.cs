using Zorvanta.Game.BallPlay;
using Zorvanta.Game.BallPlay.Flight;
using Zorvanta.Game.Umpiring.Replays;

namespace Zorvanta.Game.Umpiring.Reviews;

/// <summary>Reviews and the third umpire.</summary>
interface IDRSController
{
    /// <summary>Whether the last catch behind the wicket was given out.</summary>
    bool IsThirdUmpireGivenOut { get; }

    /// <summary>
    /// Offers a review to the side that has lost the decision. A reviewed LBW is reported with <see cref="IReviewReferee.DRSResult"/>.
    /// Everything else calls back.
    /// </summary>
    void WaitForLBWAppeal(IBall ball, int batsmanId, DRSController.Result umpireDecision, DRSController.DRSType drsType, Action callback);

    /// <summary>The umpire asks whether there was an edge.</summary>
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

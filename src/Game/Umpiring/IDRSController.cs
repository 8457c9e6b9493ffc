using Zorvanta.Game.BallPlay;
using Zorvanta.Game.Match;

namespace Zorvanta.Game.Umpiring;

/// <summary>Reviews and the third umpire.</summary>
public interface IDRSController
{
    /// <summary>The verdict on the last catch behind.</summary>
    bool IsThirdUmpireGivenOut { get; }

    /// <summary>
    /// Offers a review to the side that lost the decision. A reviewed LBW ends in <see cref="MatchManager.DRSResult"/>;
    /// everything else calls back.
    /// </summary>
    void WaitForLBWAppeal(IBall ball, int batsmanId, DRSController.Result umpireDecision, DRSController.DRSType drsType, Action callback);

    /// <summary>The umpire asks whether there was an edge.</summary>
    void CheckThirdUmpire(int batsmanId, DRSController.Result umpireDecision, Action callback);

    /// <summary>Shows a verdict that is already known, then reports it to <see cref="MatchManager.DRSResult"/>.</summary>
    void ShowResult(
        int batsmanId,
        DRSController.Result umpireDecision,
        DRSController.Result result,
        MatchManager.WicketType wicketType,
        ReplayController.ReplayType replayType
    );

    /// <summary>Stands in where there is no third umpire: nobody reviews, and the umpire's word stands.</summary>
    sealed class Silent(MatchManager match) : IDRSController
    {
        public bool IsThirdUmpireGivenOut { get; private set; }

        public void WaitForLBWAppeal(
            IBall ball,
            int batsmanId,
            DRSController.Result umpireDecision,
            DRSController.DRSType drsType,
            Action callback
        ) => CheckThirdUmpire(batsmanId, umpireDecision, callback);

        public void CheckThirdUmpire(int batsmanId, DRSController.Result umpireDecision, Action callback)
        {
            IsThirdUmpireGivenOut = umpireDecision == DRSController.Result.Out;
            callback();
        }

        public void ShowResult(
            int batsmanId,
            DRSController.Result umpireDecision,
            DRSController.Result result,
            MatchManager.WicketType wicketType,
            ReplayController.ReplayType replayType
        ) => match.DRSResult(result, umpireDecision, batsmanId, wicketType);
    }
}

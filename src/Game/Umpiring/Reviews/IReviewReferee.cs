using Zorvanta.Game.BallPlay;

namespace Zorvanta.Game.Umpiring.Reviews;

/// <summary>The match engine, as the reviews see it.</summary>
interface IReviewReferee
{
    BatsmanScore GetStrikerPlayerScoreInfo();

    /// <summary>The verdict on a reviewed LBW, or on a run-out about which the umpire has asked.</summary>
    void DRSResult(DRSController.Result result, DRSController.Result umpireDecision, int batsmanId, WicketType wicketType);
}

using Zorvanta.Game.BallPlay;

namespace Zorvanta.Game.Umpiring.Reviews;

/// <summary>The match engine, as the third umpire knows it.</summary>
interface IReviewReferee
{
    BatsmanScore GetStrikerPlayerScoreInfo();

    /// <summary>The verdict on a reviewed LBW or a referred run-out.</summary>
    void DRSResult(DRSController.Result result, DRSController.Result umpireDecision, int batsmanId, WicketType wicketType);
}

/*
 * Settles every review at once in favour of the umpire's decision. An appeal takes the same path
 * as a direct check, which keeps the decision and then calls back.
 */
using Zorvanta.Game.BallPlay;
using Zorvanta.Game.BallPlay.Flight;
using Zorvanta.Game.Match.Rules;
using Zorvanta.Game.Umpiring.Replays;
using Zorvanta.Game.Umpiring.Reviews;
using Zorvanta.Platform.Scenes;

namespace Zorvanta.Game.Tests.Match.Doubles;

/// <summary>Stands in where there is no third umpire: nobody reviews, and the umpire's word stands.</summary>
sealed class NoReviews : Component, IDRSController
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
        // The flag is set before the callback, which may already read it.
        IsThirdUmpireGivenOut = umpireDecision == DRSController.Result.Out;
        callback();
    }

    /// <summary>
    /// Nothing is shown, but the match manager must still hear the result, or the match would not
    /// go on. Its method takes the result before the umpire's decision, the reverse of the order
    /// here.
    /// </summary>
    public void ShowResult(
        int batsmanId,
        DRSController.Result umpireDecision,
        DRSController.Result result,
        WicketType wicketType,
        ReplayController.ReplayType replayType
    ) => Require<MatchManager>().DRSResult(result, umpireDecision, batsmanId, wicketType);
}

/*
 * Turns the third umpire's verdict into the end of the ball. An Out first holds the wicket, which
 * ApplyHeldWicket enters later; then Decide gets the signals, words and scene that follow. A ball
 * already decided ignores the verdict.
 */
using Zorvanta.Game.BallPlay;
using DRS = Zorvanta.Game.Umpiring.DRSController;
using Scene = Zorvanta.Game.Presentation.IntermediatCutScene.Scene;
using Signal = Zorvanta.Game.Umpiring.Umpire.Signal;

namespace Zorvanta.Game.Match;

// A reviewed LBW or a close run-out comes back from the third umpire.
public sealed partial class MatchManager
{
    public void DRSResult(DRS.Result result, DRS.Result umpireDecision, int batsmanId, WicketType wicketType)
    {
        if (isDecided)
            return;
        bool isOut = result == DRS.Result.Out;
        // None means the field umpire gave no decision, so there is nothing to revoke. Given Out
        // but found NotOut, the signals are RevokeDecision, NotOut and then any extra.
        bool isOverturned = umpireDecision != DRS.Result.None && umpireDecision != result;
        pendingAction = null;
        if (isOut)
            Hold(batsmanId, wicketType);
        Signal[] revoked = isOverturned ? [Signal.RevokeDecision] : [];
        var after = new AfterBallSequence([.. revoked, isOut ? Signal.Out : Signal.NotOut, .. ExtraSignal])
        {
            IsOut = isOut,
            Says =
                !isOut ? Comment.NotOut
                : isOverturned ? null
                : Comment.Out,
            Scene =
                isOut ? null
                : ballType == BallType.Wide || (isOverturned && !IsNoBall) ? Scene.CaptainNotHappy
                : Scene.BowlerNotHappy,
        };
        Decide(
            after,
            0,
            !isOut ? BallResult.None
                : wicketType == WicketType.RunOut ? BallResult.Wicket_StumpHit
                : BallResult.LBW
        );
    }
}

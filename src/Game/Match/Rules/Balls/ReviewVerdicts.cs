/*
 * Turns the third umpire's answer into the final outcome of the ball. DRSResult compares it with
 * the decision on the field, then Out or NotOut sets or clears the pending wicket and hands
 * signals, words and scene to BallOutcomes.
 */
using Zorvanta.Game.BallPlay;
using Zorvanta.Game.Match.Rules.Engine;
using DRS = Zorvanta.Game.Umpiring.Reviews.DRSController;
using Scene = Zorvanta.Game.Presentation.CutScenes.BetweenBalls.IntermediatCutScene.Scene;
using Signal = Zorvanta.Game.Umpiring.Umpire.Signal;

namespace Zorvanta.Game.Match.Rules.Balls;

/// <summary>What follows from the third umpire's answer to a reviewed LBW or a close run-out.</summary>
sealed class ReviewVerdicts(MatchEngine engine) : EnginePart(engine)
{
    public void DRSResult(DRS.Result result, DRS.Result umpireDecision, int batsmanId, WicketType wicketType)
    {
        if (InPlay.IsDecided)
            return;
        // None means there was no decision to overturn. With Out on the field and NotOut as the
        // answer, the signals are RevokeDecision, then NotOut.
        bool isOverturned = umpireDecision != DRS.Result.None && umpireDecision != result;
        if (result == DRS.Result.Out)
            Out(batsmanId, wicketType, isOverturned);
        else
            NotOut(isOverturned);
    }

    void Out(int batsmanId, WicketType wicketType, bool isOverturned)
    {
        // Set before Decide, because RunRules refuses further runs once a decided ball has a
        // wicket pending.
        InPlay.PendingWicket = (batsmanId, wicketType);
        var after = Signals(Signal.Out, isOverturned) with { IsOut = true, Says = isOverturned ? null : Comment.Out };
        BallOutcomes.Decide(after, 0, wicketType == WicketType.RunOut ? BallResult.Wicket_StumpHit : BallResult.LBW);
    }

    void NotOut(bool isOverturned)
    {
        InPlay.PendingWicket = null;
        // An overturned good ball shows the captain, but an overturned no-ball or an upheld not
        // out shows the bowler. A wide shows the captain either way.
        var scene = InPlay.IsWide || (isOverturned && !InPlay.IsNoBall) ? Scene.CaptainNotHappy : Scene.BowlerNotHappy;
        BallOutcomes.Decide(Signals(Signal.NotOut, isOverturned) with { Says = Comment.NotOut, Scene = scene }, 0, BallResult.None);
    }

    OutcomeSequence Signals(Signal verdict, bool isOverturned) =>
        isOverturned ? new([Signal.RevokeDecision, verdict, .. InPlay.ExtraSignal]) : new([verdict, .. InPlay.ExtraSignal]);
}

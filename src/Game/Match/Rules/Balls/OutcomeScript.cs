/*
 * Builds the OutcomeSequence for a boundary, a wicket or a failed appeal, and shows nothing
 * itself. Each method starts from a base sequence and uses with-expressions to copy it with
 * changes for a wide, a no-ball or byes. The kind of ball is read from InPlay at the moment of the
 * call, so a method must be called while that ball is still the one in play.
 */
using Zorvanta.Game.BallPlay;
using Zorvanta.Game.Foundation;
using Zorvanta.Game.Match.Rules.Engine;
using Zorvanta.Game.Match.Scorecard;
using CurtainEvent = Zorvanta.Game.Screens.Curtain.EventType;
using ReplayType = Zorvanta.Game.Umpiring.Replays.ReplayController.ReplayType;
using Scene = Zorvanta.Game.Presentation.CutScenes.BetweenBalls.IntermediatCutScene.Scene;
using Signal = Zorvanta.Game.Umpiring.Umpire.Signal;

namespace Zorvanta.Game.Match.Rules.Balls;

/// <summary>Which signals, words, replay and cut scene follow when the ball has crossed the rope or broken a wicket.</summary>
sealed class OutcomeScript(MatchEngine engine) : EnginePart(engine)
{
    const float SignalDelaySeconds = 2;

    /// <summary>
    /// Built anew on each read, with not out first and the signal for a wide or no-ball after it.
    /// </summary>
    OutcomeSequence TurnedDown => OutcomeSequence.TurnedDown(InPlay.ExtraSignal);

    public OutcomeSequence Six(RunType countsAs)
    {
        var six = new OutcomeSequence(Signal.Sixer)
        {
            Delay = SignalDelaySeconds,
            Replay = ReplayType.Boundry,
            Curtain = CurtainEvent.Sixer,
        };
        // Tested before countsAs, because a six hit off a no-ball counts as Secured and would
        // otherwise lose the no-ball signal. Unlike in Four, the curtain is reset as well.
        if (InPlay.IsNoBall)
            return six with
            {
                Signals = [Signal.Sixer, InPlay.NoBallSignal],
                Replay = ReplayType.NoBall,
                Curtain = default,
                Scene = Scene.CaptainNotHappy,
            };
        // A wide or a bye is signalled before the six. Only sixes that are neither, such as those
        // off the bat, can be celebrated, and then the scene is marked to come first.
        return countsAs switch
        {
            RunType.Wide => six with { Signals = [Signal.Wide, Signal.Sixer], Scene = Scene.BowlerNotHappy },
            RunType.Byes => six with { Signals = [Signal.Bye, Signal.Sixer] },
            _ when Mode.CelebratesSixes => six with
            {
                Scene = LooksRandom.Chance(60) ? Scene.Dugout : Scene.BatsmenDiscussion,
                SceneFirst = true,
            },
            _ => six,
        };
    }

    public OutcomeSequence Four(RunType countsAs)
    {
        var four = new OutcomeSequence(Signal.Boundary)
        {
            Delay = SignalDelaySeconds,
            Replay = ReplayType.Boundry,
            Curtain = CurtainEvent.Four,
        };
        return countsAs switch
        {
            _ when InPlay.IsNoBall => four with { Signals = [Signal.Boundary, InPlay.NoBallSignal], Replay = ReplayType.NoBall },
            RunType.Wide => four with { Signals = [Signal.Wide, Signal.Boundary], Scene = Scene.BowlerNotHappy },
            RunType.Byes => four with { Signals = [Signal.Bye, Signal.Boundary] },
            _ => four,
        };
    }

    /// <summary>
    /// Takes no extra signal, unlike RunOut, since a no-ball spares the striker from being bowled.
    /// </summary>
    public OutcomeSequence Bowled() => OutcomeSequence.Wicket(ReplayType.Bowled) with { Delay = SignalDelaySeconds, Says = Comment.Out };

    /// <summary>
    /// A run-out stands even off a wide or a no-ball, so that signal follows the one for out.
    /// </summary>
    public OutcomeSequence RunOut() =>
        OutcomeSequence.Wicket(InPlay.IsNoBall ? ReplayType.NoBall : ReplayType.StumpHit, InPlay.ExtraSignal) with
        {
            Delay = SignalDelaySeconds,
            Says = Comment.RunOut,
        };

    public OutcomeSequence NotRunOut()
    {
        // TurnedDown would break off the commentator. Here its line is queued instead, behind what
        // is already being said.
        var notOut = TurnedDown with { Interrupts = false };
        return InPlay switch
        {
            { IsNoBall: true } => notOut with { Replay = ReplayType.NoBall, Scene = Scene.CaptainNotHappy },
            { IsWide: true } => notOut with { Scene = Scene.BowlerNotHappy },
            _ => notOut with { Replay = ReplayType.StumpHit, Scene = Scene.CaptainNotHappy },
        };
    }

    /// <summary>After a wide or a no-ball that broke the wicket of a batsman who can't be out.</summary>
    public OutcomeSequence WicketBrokenInVain(bool byDelivery, bool isAppealed)
    {
        // The appeal needs its answer first, so this is the only branch that signals not out. A
        // wide gets no replay.
        if (isAppealed)
            return TurnedDown with { Replay = InPlay.IsNoBall ? ReplayType.NoBall : null, Scene = Scene.CaptainNotHappy };
        var after = new OutcomeSequence(InPlay.ExtraSignal) { Delay = SignalDelaySeconds, Scene = Scene.BowlerNotHappy };
        if (!InPlay.IsNoBall)
            return after with { Says = Comment.Wide, Interrupts = true };
        // When the delivery itself broke the wicket, no line is spoken and the bowler's scene from
        // above stays. After any other break, the no-ball is called out loud and the captain is
        // shown.
        if (byDelivery)
            return after with { Replay = ReplayType.NoBall };
        return after with { Replay = ReplayType.NoBall, Says = Comment.NoBall, Interrupts = true, Scene = Scene.CaptainNotHappy };
    }
}

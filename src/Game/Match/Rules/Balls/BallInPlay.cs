using Zorvanta.Game.BallPlay;
using Zorvanta.Game.BallPlay.Flight;
using Zorvanta.Game.Match.Scorecard;
using Zorvanta.Platform;
using Zorvanta.Platform.Timing;
using static Zorvanta.Game.Match.Rules.MatchManager;
using Signal = Zorvanta.Game.Umpiring.Umpire.Signal;

namespace Zorvanta.Game.Match.Rules.Balls;

/// <summary>
/// One ball, from the moment when everybody is ready for it until it is over. All calls that wait for it are dropped when it ends, so
/// nothing of one ball can reach into the next.
/// </summary>
sealed class BallInPlay(Host host)
{
    readonly List<State> states = [State.Ready];
    readonly List<int> fieldersInvolved = [];
    DelayedCall? ballResultCallback;

    /// <summary>All that it has gone through, in order.</summary>
    public IReadOnlyList<State> States => states;

    public State State => states[^1];
    public BallType Type { get; set; }

    /// <summary>The ids of the fielders who have had it in their hands, one after the other.</summary>
    public IReadOnlyList<int> FieldersInvolved => fieldersInvolved;

    public bool HasEnded { get; private set; }

    /// <summary>Its outcome can't change any more.</summary>
    public bool IsDecided { get; private set; }

    /// <summary>The umpire is asked: until he and the reviews have answered, nothing else can happen to it.</summary>
    public bool IsAppealed { get; private set; }

    /// <summary>A fielder has it in his hands.</summary>
    public bool IsHeld { get; set; }

    /// <summary>A fielder has had it in his hands, and it has not got away since.</summary>
    public bool IsUnderControl { get; private set; }

    /// <summary>Everybody goes back to his place. The wicket may still be broken, and a run be stolen.</summary>
    public bool IsCalledDead { get; set; }

    /// <summary>The player has seen enough of it, and wants to play on.</summary>
    public bool IsSeenEnough { get; set; }

    /// <summary>Its wicket was broken when nobody had to fear that.</summary>
    public bool IsBrokenInVain { get; set; }

    /// <summary>It is past the striker, or dead at his end. Until the next ball a side may change hands.</summary>
    public bool IsFaced { get; set; }

    public bool HasHitBatsman { get; set; }

    /// <summary>Its wide or no-ball is on the scorecard.</summary>
    public bool IsExtraCounted { get; set; }

    /// <summary>Runs that the batsmen have run since the last over-throw.</summary>
    public int RunsRun { get; set; }

    public RunType RunsRunAs { get; set; }

    /// <summary>These don't count if somebody is run out.</summary>
    public int RunsSinceWicketBroke { get; set; }

    /// <summary>A dismissal that is held back while it is shown.</summary>
    public (int BatsmanId, WicketType How)? PendingWicket { get; set; }

    /// <summary>The card of the batsman whom it has got out.</summary>
    public BatsmanScore? Dismissed { get; set; }

    /// <summary>Ends it when nothing happens to it for too long.</summary>
    public DelayedCall? Timeout { get; set; }

    /// <summary>What is shown of it when it is over.</summary>
    public OutcomeSequence After { get; set; } = new();

    /// <summary>When its latest outcome was recorded, in game time.</summary>
    public double ResultTime { get; set; }

    /// <summary>It can't end an over: it doesn't count, or the next over has its bowler already.</summary>
    public bool LeavesOverOpen
    {
        get => field || IsNoBall || IsWide;
        private set;
    }

    public bool IsNoBall => Type is BallType.NoBall or BallType.NoBallFreeHit;
    public bool IsWide => Type == BallType.Wide;
    public bool WasBowled => Has(State.BallDelivered);
    public bool WasPlayed => Has(State.BallPlayed);

    public bool IsDead =>
        IsDecided
        || IsAppealed
        || states.Exists(static state => state is State.LBW_BodyHit or State.Out or State.StumpHit or State.Sixer or State.Boundary);

    public Signal NoBallSignal => Type == BallType.NoBallFreeHit ? Signal.NoBallFreeHit : Signal.NoBall;

    /// <summary>The signal that the umpire gives besides any other after a wide or a no-ball.</summary>
    public Signal[] ExtraSignal =>
        IsNoBall ? [NoBallSignal]
        : IsWide ? [Signal.Wide]
        : [];

    public BallResult[] ExtraResult =>
        IsNoBall ? [BallResult.NoBall]
        : IsWide ? [BallResult.Wide]
        : [];

    /// <summary>Takes the place of the last ball before there was one.</summary>
    public static BallInPlay Unseen(Host host) => new(host) { HasEnded = true, IsDecided = true };

    /// <summary>Stands for the last ball of a score that was saved, simulated or given, with what the scorecard knows of it.</summary>
    public static BallInPlay LastOn(Host host, ScoreController card)
    {
        bool isOverOpen = card.IsBowlerBowling();
        var ball = Unseen(host);
        ball.LeavesOverOpen = isOverOpen;
        if (card.IsBatsmanOut(card.StrikerId) || card.IsBatsmanOut(card.NonStrikerId))
            ball.Enter(State.Out);
        else if (!isOverOpen)
            ball.Enter(State.OverComplete);
        return ball;
    }

    public bool Has(State state) => states.Contains(state);

    public void Enter(State state) => states.Add(state);

    public void GatheredBy(int fielderId)
    {
        Enter(State.BallCaught);
        if (fieldersInvolved is not [.., var last] || last != fielderId)
            fieldersInvolved.Add(fielderId);
        IsHeld = true;
        IsUnderControl = true;
    }

    /// <summary>A throw has run on past the stumps.</summary>
    public void GotAway()
    {
        IsHeld = false;
        IsUnderControl = false;
        RunsRun = 0;
    }

    public void Appeal()
    {
        IsAppealed = true;
        Timeout?.Cancel();
    }

    public void Decide()
    {
        IsDecided = true;
        IsSeenEnough = false; // of what came before
        Timeout?.Cancel();
    }

    /// <summary>Goes on with this step after a delay, in place of the one that was waiting.</summary>
    public void ContinueAfter(float seconds, Action step)
    {
        CancelNextStep();
        ballResultCallback = Later(seconds, step);
    }

    public void CancelNextStep() => ballResultCallback?.Cancel();

    public void HurryNextStep() => ballResultCallback?.CallSoon();

    public DelayedCall Later(float seconds, Action step) => host.Calls.After(this, seconds, Step(step));

    public void Run(IEnumerator<Wait> routine) => host.Routines.Start(this, routine);

    /// <summary>A step that is dropped when the ball is over by then: replays and signals can outlive it.</summary>
    public Action Step(Action step) =>
        () =>
        {
            if (!HasEnded)
                step();
        };

    public void End()
    {
        HasEnded = true;
        IsDecided = true;
        host.Calls.CancelAll(this);
        host.Routines.StopAll(this);
    }
}

using Zorvanta.Game.BallPlay;
using Zorvanta.Game.BallPlay.Flight;
using Zorvanta.Game.Match.Scorecard;
using Zorvanta.Platform;
using Zorvanta.Platform.Timing;
using static Zorvanta.Game.Match.Rules.MatchManager;
using Signal = Zorvanta.Game.Umpiring.Umpire.Signal;

namespace Zorvanta.Game.Match.Rules.Balls;

/// <summary>
/// One ball, from the moment when everybody is ready for it until it is over. Calls that still wait for it then are dropped, so that
/// nothing of it reaches into the next ball.
/// </summary>
sealed class BallInPlay(Host host)
{
    readonly List<State> states = [State.Ready];
    readonly List<int> fieldersInvolved = [];
    DelayedCall? nextStep;

    public IReadOnlyList<State> States => states;

    public State State => states[^1];
    public BallType Type { get; set; }

    /// <summary>The ids of the fielders who have had it in their hands, in that order.</summary>
    public IReadOnlyList<int> FieldersInvolved => fieldersInvolved;

    public bool HasEnded { get; private set; }

    /// <summary>Whether its outcome is final.</summary>
    public bool IsDecided { get; private set; }

    /// <summary>Whether the fielders have appealed. Nothing else can happen to it until the umpire and any review have answered.</summary>
    public bool IsAppealed { get; private set; }

    public bool IsHeld { get; set; }

    /// <summary>Whether a fielder has had it in his hands, and it hasn't run past the stumps since.</summary>
    public bool IsUnderControl { get; private set; }

    /// <summary>Whether everybody walks back to his place. A wicket can still be broken meanwhile, and a run stolen.</summary>
    public bool IsBeingReturned { get; set; }

    /// <summary>Whether the player has asked for the next ball, so that replays and scenes of this one are left out.</summary>
    public bool IsSkipped { get; set; }

    /// <summary>
    /// Whether it is past the striker, or dead at his end. From then on the player may hand his side to the computer, or take it back.
    /// </summary>
    public bool IsFaced { get; set; }

    public bool HasHitBatsman { get; set; }

    public bool IsExtraCounted { get; set; }

    /// <summary>
    /// What the batsmen have run, since the last over-throw if there was one. A four voids only these runs, so those before an over-throw
    /// count on top of it.
    /// </summary>
    public int RunsSinceOverThrow { get; set; }

    public RunType RunsRunAs { get; set; }

    /// <summary>Runs that don't count if somebody is run out.</summary>
    public int RunsSinceWicketBroke { get; set; }

    /// <summary>A dismissal that is being shown, and isn't on the scorecard yet.</summary>
    public (int BatsmanId, WicketType How)? PendingWicket { get; set; }

    public BatsmanScore? Dismissed { get; set; }

    public DelayedCall? Timeout { get; set; }

    /// <summary>What is shown of it when it is over.</summary>
    public OutcomeSequence After { get; set; } = new();

    /// <summary>When its latest outcome was recorded, in game time.</summary>
    public double ResultTime { get; set; }

    /// <summary>Whether it can't end an over, because it doesn't count. See also <see cref="LastOn"/>.</summary>
    public bool LeavesOverOpen
    {
        get => field || IsNoBall || IsWide;
        private set;
    }

    public bool IsNoBall => Type is BallType.NoBall or BallType.NoBallFreeHit;
    public bool IsWide => Type == BallType.Wide;
    public bool WasBowled => Has(State.BallDelivered);

    /// <summary>Whether it came off his bat.</summary>
    public bool WasHit { get; set; }

    /// <summary>Whether whatever is reported of it from now on comes too late.</summary>
    public bool IsDead =>
        IsDecided
        || IsAppealed
        || states.Exists(static state => state is State.LBW_BodyHit or State.Out or State.StumpHit or State.Sixer or State.Boundary);

    public Signal NoBallSignal => Type == BallType.NoBallFreeHit ? Signal.NoBallFreeHit : Signal.NoBall;

    /// <summary>The signal for a wide or a no-ball, which the umpire gives in addition to any other.</summary>
    public Signal[] ExtraSignal =>
        IsNoBall ? [NoBallSignal]
        : IsWide ? [Signal.Wide]
        : [];

    public BallResult[] ExtraResult =>
        IsNoBall ? [BallResult.NoBall]
        : IsWide ? [BallResult.Wide]
        : [];

    /// <summary>Stands for the last ball as long as none was bowled.</summary>
    public static BallInPlay OfNoDelivery(Host host) => new(host) { HasEnded = true, IsDecided = true };

    /// <summary>Stands for the last ball of a score that was saved, simulated or given, as far as the scorecard knows it.</summary>
    public static BallInPlay LastOn(Host host, ScoreController card)
    {
        bool isOverOpen = card.IsBowlerBowling();
        var ball = OfNoDelivery(host);
        ball.LeavesOverOpen = isOverOpen; // The next over may have its bowler already.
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
        RunsSinceOverThrow = 0;
    }

    public void Appeal()
    {
        IsAppealed = true;
        Timeout?.Cancel();
    }

    public void Decide()
    {
        IsDecided = true;
        IsSkipped = false; // The player asked to skip only what came before.
        Timeout?.Cancel();
    }

    /// <summary>Calls this step after a delay, in place of the one that was waiting.</summary>
    public void ContinueAfter(float seconds, Action step)
    {
        CancelNextStep();
        nextStep = Later(seconds, step);
    }

    public void CancelNextStep() => nextStep?.Cancel();

    public void HurryNextStep() => nextStep?.CallSoon();

    public DelayedCall Later(float seconds, Action step) => host.Calls.After(this, seconds, Step(step));

    public void Run(IEnumerator<Wait> routine) => host.Routines.Start(this, routine);

    /// <summary>Wraps a step so that it does nothing once the ball is over. Replays and signals can outlast a ball.</summary>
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

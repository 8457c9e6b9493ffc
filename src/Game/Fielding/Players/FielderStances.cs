using State = Zorvanta.Game.Fielding.Fielder.State;

namespace Zorvanta.Game.Fielding.Players;

/// <summary>In which motion a fielder waits for the ball, watches it and runs.</summary>
sealed class FielderStances(Fielder man, FielderController side)
{
    static readonly (string Waiting, string Rising)[] crouches =
    [
        ("field_close", "field_close_rise"),
        ("field_close_2", "field_close_2_rise"),
        ("field_close_3", "field_close_3_rise"),
    ];

    public string BeforeDelivery =>
        man.IsKeeper ? KeepersCrouch
        : man.IsCloseCatcher ? "field_hands_on_knees"
        : Stroll.Standing;

    public string KeepersCrouch => side.Field.IsSpinBowling ? "keeper_ready_slow" : "keeper_ready_fast";

    /// <summary>Fielders who crouch beside each other do it in different ways.</summary>
    public (string Waiting, string Rising) Crouch => crouches[man.Number % crouches.Length];

    public string Watching =>
        man.IsBeaten ? Gazing
        : man.IsKeeper ? "keeper_watch"
        : man.Hands.HasThrown ? "field_thrown"
        : "field_watch";

    public string Catching =>
        man.IsBeaten ? Gazing
        : side.Pursuit.IsHigh ? "field_under_ball"
        : man.IsKeeper ? "field_ready"
        : "field_await";

    public string BackingUp => man.IsBeaten ? Gazing : "field_ready";

    /// <summary>At a wicket, he calls for a throw, and holds out his hands when it comes near.</summary>
    public string AtStumps =>
        man.IsBeaten ? FielderLegs.Beaten
        : !AwaitsThrow ? Watching
        : man.IsThrowHis && man.IsBallNear ? (man.StumpsAreOnHisLeft ? "left_stumps_wait" : "stumps_wait")
        : man.StumpsAreOnHisLeft ? FielderLegs.CallingLeft
        : FielderLegs.Calling;

    /// <summary>The motion with which he runs to his ball or to a wicket. Null means his usual run.</summary>
    public string? Run =>
        man.CurrentState switch
        {
            State.MoveToStump or State.WaitToStumpHit when AwaitsThrow => man.StumpsAreOnHisLeft ? "left_stumps_run" : "stumps_run",
            State.MoveTowardsBall when side.Pursuit.IsHigh => "field_run_watching",
            State.MoveTowardsBall when man.IsBendingDown => "field_run_down",
            _ => null,
        };

    // After a ball that is lost.
    string Gazing => man.IsKeeper ? "keeper_gaze" : "field_gaze";

    /// <summary>Whether a throw may come to his wicket. While nobody runs, he calls for none.</summary>
    bool AwaitsThrow => man.IsThrowHis || (side.Pursuit.ThrownTo == null && side.Wickets.IsRunOn);
}

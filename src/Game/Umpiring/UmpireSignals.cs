using Signal = Zorvanta.Game.Umpiring.Umpire.Signal;

namespace Zorvanta.Game.Umpiring;

/// <summary>How each signal is given: its motion, how long it is held, and the word that fills the screen with it.</summary>
static class UmpireSignals
{
    static readonly (string Motion, float Seconds, VisualAnimations.Result? Shout)[] signals =
    [
        ("umpire_out", 2.2f, VisualAnimations.Result.Out),
        ("umpire_not_out", 1.8f, null),
        ("umpire_boundary", 2.4f, VisualAnimations.Result.Boundary),
        ("umpire_six", 2.3f, VisualAnimations.Result.Sixer),
        ("umpire_wide", 2, null),
        ("umpire_no_ball", 1.9f, null),
        ("umpire_free_hit", 3.4f, null),
        ("umpire_bye", 2, null),
        ("umpire_revoke", 2.2f, null),
        ("umpire_replay", 2.4f, null),
    ];

    public static (string Motion, float Seconds, VisualAnimations.Result? Shout) Of(Signal signal) => signals[(int)signal];
}

using Signal = Zorvanta.Game.Umpiring.Umpire.Signal;

namespace Zorvanta.Game.Umpiring;

/// <summary>How each signal is given: its motion, how long it is held, and the word that fills the screen with it.</summary>
static class UmpireSignals
{
    // csharpier-ignore
    static readonly UmpireSignal[] signals =
    [
        new("umpire_out", 2.2f, VisualAnimations.Result.Out),
        new("umpire_not_out", 1.8f),
        new("umpire_boundary", 2.4f, VisualAnimations.Result.Boundary),
        new("umpire_six", 2.3f, VisualAnimations.Result.Sixer),
        new("umpire_wide", 2),
        new("umpire_no_ball", 1.9f),
        new("umpire_free_hit", 3.4f),
        new("umpire_bye", 2),
        new("umpire_revoke", 2.2f),
        new("umpire_replay", 2.4f),
    ];

    public static UmpireSignal Of(Signal signal) => signals[(int)signal];

    public sealed record UmpireSignal(string Motion, float Seconds, VisualAnimations.Result? Shout = null);
}

using Signal = Zorvanta.Game.Umpiring.Umpire.Signal;

namespace Zorvanta.Game.Umpiring;

/// <summary>How each signal is given: its motion, how long it lasts, and the words that explain it.</summary>
static class UmpireSignals
{
    // csharpier-ignore
    static readonly UmpireSignal[] signals =
    [
        new("umpire_out", 2.2f, VisualAnimations.Result.Out),
        new("umpire_not_out", 1.8f) { Words = "NOT OUT" },
        new("umpire_boundary", 2, VisualAnimations.Result.Boundary),
        new("umpire_six", 2.3f, VisualAnimations.Result.Sixer),
        new("umpire_wide", 2) { Words = "WIDE" },
        new("umpire_no_ball", 1.9f) { Words = "NO-BALL" },
        new("umpire_free_hit", 3.4f) { Words = "NO-BALL, FREE HIT" },
        new("umpire_bye", 2) { Words = "BYE" },
        new("umpire_revoke", 2.2f) { Words = "DECISION REVERSED" },
        new("umpire_replay", 1.9f) { Words = "THIRD UMPIRE" },
    ];

    public static UmpireSignal Of(Signal signal) => signals[(int)signal];

    /// <param name="Shout">The large word for it. Without one, the <see cref="Words"/> are shown.</param>
    public sealed record UmpireSignal(string Motion, float Seconds, VisualAnimations.Result? Shout = null)
    {
        public string Words { get; init; } = "";
    }
}

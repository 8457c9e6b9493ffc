using System.Numerics;
using Signal = Zorvanta.Game.Umpiring.Umpire.Signal;

namespace Zorvanta.Game.Umpiring;

/// <summary>How each signal is given and filmed: its motion, how long it is held, and the word that fills the screen with it.</summary>
static class UmpireSignals
{
    // From his feet, as he faces. Each has a floodlight behind him, and room for the word on the left.
    static readonly Shot[] tall = [new(new(14, 8, 25), new(3.8f, 17.7f, -2.1f), 31), new(new(-14, 8, 25), new(3.8f, 17.7f, 2.1f), 31)];
    static readonly Shot[] wide = [new(new(-10, 9, 28), new(1.7f, 14.8f, 0.6f), 27), new(new(10, 9, 28), new(1.7f, 14.8f, -0.6f), 27)];
    static readonly Shot[] near = [new(new(12, 12, 20), new(3, 14.8f, -1.8f), 27), new(new(-11, 8, 22), new(3.4f, 15.4f, 1.7f), 30)];

    // csharpier-ignore
    static readonly UmpireSignal[] signals =
    [
        new("umpire_out", 2.2f, tall, VisualAnimations.Result.Out),
        new("umpire_not_out", 1.8f, near),
        new("umpire_boundary", 2.4f, near, VisualAnimations.Result.Boundary),
        new("umpire_six", 2.3f, tall, VisualAnimations.Result.Sixer),
        new("umpire_wide", 2, wide),
        new("umpire_no_ball", 1.9f, wide),
        new("umpire_free_hit", 3.4f, tall),
        new("umpire_bye", 2, tall),
        new("umpire_revoke", 2.2f, near),
        new("umpire_replay", 2.4f, near),
    ];

    public static UmpireSignal Of(Signal signal) => signals[(int)signal];

    public readonly record struct Shot(Vector3 Eye, Vector3 Target, float FieldOfView);

    public sealed record UmpireSignal(string Motion, float Seconds, Shot[] Shots, VisualAnimations.Result? Shout = null);
}

namespace Zorvanta.Game.Umpiring.Replays;

/// <summary>How somebody is filmed.</summary>
/// <param name="Subject">Who or what fills the picture.</param>
/// <param name="Lens">How much the camera sees from bottom to top, in degrees: the more, the nearer it is.</param>
/// <param name="IsClose">Whether his legs are left out.</param>
readonly record struct ReplayAngle(ReplaySubject Subject, float Lens = 36, bool IsClose = false);

/// <summary>Whom or what a replay shows.</summary>
enum ReplaySubject
{
    Striker,
    Holder,
    Bowler,
    FrontFoot,
    Thrower,

    /// <summary>Whoever runs to the broken wicket, with that wicket.</summary>
    Runner,

    /// <summary>The same man alone.</summary>
    BeatenRunner,
    Chaser,
    Wicket,
}

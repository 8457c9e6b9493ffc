namespace Zorvanta.Game.Umpiring.Replays;

/// <summary>How somebody is filmed: low enough to have the stands and the sky behind him.</summary>
/// <param name="Subject">Who or what fills the picture.</param>
/// <param name="Away">How far from him the camera is.</param>
/// <param name="Height">How high the camera is.</param>
/// <param name="IsClose">Whether his legs are left out.</param>
readonly record struct ReplayAngle(ReplaySubject Subject, float Away, float Height, bool IsClose = false);

/// <summary>Whom or what a replay shows.</summary>
enum ReplaySubject
{
    Striker,
    Holder,
    Bowler,
    FrontFoot,
    Thrower,
    Runner,
    Chaser,
    Wicket,
}

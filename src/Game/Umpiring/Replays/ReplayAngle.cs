namespace Zorvanta.Game.Umpiring.Replays;

/// <summary>How somebody is filmed: the camera glides round him, low enough to have the stands and the sky behind him.</summary>
/// <param name="Subject">Who or what fills the picture.</param>
/// <param name="Aside">Degrees from where he faces; above 0 on the side to which the ball goes.</param>
/// <param name="Away">How far from him the camera is.</param>
/// <param name="Height">How high the camera is.</param>
/// <param name="IsClose">Whether his legs are left out.</param>
readonly record struct ReplayAngle(ReplaySubject Subject, float Aside, float Away, float Height, bool IsClose = false);

/// <summary>Whom or what a replay shows.</summary>
enum ReplaySubject
{
    Striker,
    Holder,
    Bowler,
    Runner,
    Chaser,
    Wicket,
}

namespace Zorvanta.Game.Match.Screens.Hud;

/// <summary>What has become of a shot so far.</summary>
enum ShotFate
{
    Missed,
    OnItsWay,

    /// <summary>A fielder has had the ball.</summary>
    Stopped,
}

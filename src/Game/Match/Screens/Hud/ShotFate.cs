namespace Zorvanta.Game.Match.Screens.Hud;

/// <summary>What has become of the latest ball, as the screen tells it.</summary>
enum ShotFate
{
    Missed,
    OnItsWay,

    /// <summary>A fielder has had the ball.</summary>
    Stopped,
}

namespace Zorvanta.Game.Match.Screens.Hud;

enum ShotFate
{
    Missed,
    OnItsWay,

    /// <summary>A fielder has had the ball.</summary>
    Stopped,
}

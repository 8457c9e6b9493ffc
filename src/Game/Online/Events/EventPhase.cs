namespace Zorvanta.Game.Online.Events;

/// <summary>Where a live event, or one of its matches, stands for the player.</summary>
enum EventPhase
{
    YetToOpen,
    Open,
    Won,
    Lost,
    Tied,
    Expired,
}

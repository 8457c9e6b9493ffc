/*
 * Where a live event or match stands for the player.
 */
namespace Zorvanta.Game.Online.Events;

enum EventPhase
{
    YetToOpen,
    Open,
    Won,
    Lost,
    Tied,
    Expired,
}

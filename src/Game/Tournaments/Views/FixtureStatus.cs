namespace Zorvanta.Game.Tournaments.Views;

/// <summary>The status of one of the player's matches. The first that isn't finished is the ongoing one.</summary>
enum FixtureStatus
{
    Finished,
    Ongoing,
    Upcoming,
}

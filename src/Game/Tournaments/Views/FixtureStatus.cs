namespace Zorvanta.Game.Tournaments.Views;

/// <summary>Where one of the player's matches stands. The first that is not finished is the ongoing one.</summary>
enum FixtureStatus
{
    Finished,
    Ongoing,
    Upcoming,
}

using Zorvanta.Game.FrontEnd.Home;
using Zorvanta.Game.Tournaments.Kinds;
using Zorvanta.Platform.Scenes;

namespace Zorvanta.Game.Tournaments.Saving;

/// <summary>Tells the lists of the home scene which tournaments are running, and where a prize waits.</summary>
sealed class CupNews : Component, ICupNews
{
    public string TagOf(int format) => TournamentKinds.Of(format) is { } kind ? new SavedTournamentChecker(kind).Tag : "";
}

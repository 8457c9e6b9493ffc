using Zorvanta.Game.FrontEnd.Home;
using Zorvanta.Game.Tournaments.Kinds;
using Zorvanta.Platform.Scenes;

namespace Zorvanta.Game.Tournaments.Saving;

/// <summary>Tells the home scene which tournaments are in progress, and which have a prize for the player.</summary>
sealed class CupNews : Component, ICupNews
{
    public string TagOf(int format) => TournamentKinds.Of(format) is { } kind ? new SavedTournament(kind).Tag : "";
}

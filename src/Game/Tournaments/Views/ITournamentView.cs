using Zorvanta.Platform.Interface;

namespace Zorvanta.Game.Tournaments.Views;

/// <summary>One way to look at a tournament: what stands under a tab of the fixtures screen.</summary>
interface ITournamentView
{
    string Tab { get; }

    /// <summary>Builds the rows from the tournament as it stands. Called each time the view comes up.</summary>
    void InitData();

    void Show(Ui ui, Box box);
}

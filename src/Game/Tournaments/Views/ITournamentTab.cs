using Zorvanta.Platform.Interface;

namespace Zorvanta.Game.Tournaments.Views;

/// <summary>A tab of the fixtures screen.</summary>
interface ITournamentTab
{
    string Name { get; }

    /// <summary>Called each time the tab is opened, to read the present state of the tournament.</summary>
    void InitData();

    void Show(Ui ui, Box box);
}

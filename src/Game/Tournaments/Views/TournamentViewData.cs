using Zorvanta.Game.Foundation;
using Zorvanta.Game.Foundation.Squads;
using Zorvanta.Game.Screens;
using Zorvanta.Game.Tournaments.Rules;
using Zorvanta.Platform;

namespace Zorvanta.Game.Tournaments.Views;

/// <summary>What all views of a tournament need: its state, its colours, and the names and badges of its teams.</summary>
sealed class TournamentViewData(Host host, FixtureManager manager)
{
    readonly XMLGamePlayers squads = host.Scenes.Require<XMLGamePlayers>();

    public FixtureManager Manager => manager;

    public Tournament Tournament => manager.Tournament;

    public Competition Competition { get; } = manager.Kind.Competition;

    public Entrant EntrantOf(string id)
    {
        var team = squads.GetTeam(manager.Tournament.TeamTypeOf(id), id);
        return new(id, team.name, TeamBadge.Of(host, team.flag), id == Tournament.MyTeamName);
    }
}

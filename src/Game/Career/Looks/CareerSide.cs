using Zorvanta.Game.Career.Rules;
using Zorvanta.Game.Foundation.Squads;
using Zorvanta.Game.Screens;
using Zorvanta.Platform;

namespace Zorvanta.Game.Career.Looks;

/// <summary>A team as the career's pages show it.</summary>
/// <param name="Short">Such as "LOCH" or "IND A".</param>
readonly record struct CareerSide(TeamBadge Badge, string Short, string Name, int Batting, int Bowling)
{
    public static CareerSide Of(Host host, string teamType, string teamId)
    {
        var team = host.Scenes.Require<XMLGamePlayers>().GetTeam(teamType, teamId);
        return new(TeamBadge.Of(host, team.flag), TeamTypes.ShortName(teamType, teamId), team.name, team.battingRank, team.bowlingRank);
    }
}

using Zorvanta.Game.Foundation;
using Zorvanta.Game.Foundation.Squads;
using Zorvanta.Protocol;

namespace Zorvanta.Game.Multiplayer.Lobby;

/// <summary>A player of a duel, with a team that the game has.</summary>
sealed record Duelist(string Name, XMLGamePlayers.Team Team)
{
    /// <summary>Null when he names a team that can't be chosen for a duel.</summary>
    public static Duelist? Of(RoomMember member, XMLGamePlayers squads)
    {
        var table = member.Properties;
        var team = squads.GetTeam(table.TEAM_TYPE, table.TEAM_ID);
        bool isKnown = GameData.QuickMatchTeamTypes.Contains(table.TEAM_TYPE) && team.id == table.TEAM_ID;
        return isKnown ? new(string.Concat(member.DisplayName.Where(IsPlain)), team) : null;
    }

    /// <summary>The team that fields against another. No team can play itself, so another of its type then takes the field.</summary>
    public XMLGamePlayers.Team FieldingAgainst(string teamId, XMLGamePlayers squads) =>
        Team.id != teamId ? Team : squads.GetTeamsFromTeamType(Team.teamType).First(team => team.id != teamId);

    static bool IsPlain(char letter) => char.IsLetterOrDigit(letter) || letter is >= ' ' and <= '~';
}

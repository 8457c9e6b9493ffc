using Zorvanta.Game.Foundation;
using Zorvanta.Game.Foundation.Squads;
using Zorvanta.Protocol;

namespace Zorvanta.Game.Multiplayer.Lobby;

/// <summary>A player of a duel, and his team.</summary>
sealed record Duelist(string Name, XMLGamePlayers.Team Team)
{
    /// <summary>Returns null if his team can't be chosen for a duel.</summary>
    public static Duelist? Of(RoomMember member, XMLGamePlayers squads)
    {
        var table = member.Properties;
        var team = squads.GetTeam(table.TEAM_TYPE, table.TEAM_ID);
        bool isKnown = GameData.QuickMatchTeamTypes.Contains(table.TEAM_TYPE) && team.id == table.TEAM_ID;
        return isKnown ? new(string.Concat(member.DisplayName.Where(IsPlain)), team) : null;
    }

    /// <summary>The team that fields against another. If both are the same, another team of its type takes its place.</summary>
    public XMLGamePlayers.Team FieldingAgainst(string teamId, XMLGamePlayers squads) =>
        Team.id != teamId ? Team : squads.GetTeamsFromTeamType(Team.teamType).First(team => team.id != teamId);

    static bool IsPlain(char letter) => char.IsLetterOrDigit(letter) || letter is >= ' ' and <= '~';
}

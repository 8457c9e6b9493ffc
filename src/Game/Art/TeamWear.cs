using Zorvanta.Game.Art.Bodies;
using Zorvanta.Game.Foundation;
using Zorvanta.Game.Foundation.Squads;

namespace Zorvanta.Game.Art;

/// <summary>What a player of a team looks like: his face, his team's colours, his name and his number.</summary>
static class TeamWear
{
    const string AnyTeamType = "ODI";

    public static (Person Person, Dress Dress) Of(Studio studio, XMLGamePlayers.Player player, XMLGamePlayers.Team team, Outfit outfit)
    {
        string path = ResourcePaths.Costume(team.teamType == "" ? AnyTeamType : team.teamType, team.id);
        var dress = studio.InMatch(path) is { } costume ? new Dress(costume) : Dress.Practice;
        return (People.Of(player.faceId, team.id), dress with { Outfit = outfit, Name = player.jerseyName, Number = player.jerseyNum });
    }

    /// <inheritdoc cref="Of"/>
    public static (Person Person, Dress Dress, Headgear Headgear) Dressed(
        Studio studio,
        XMLGamePlayers.Player player,
        XMLGamePlayers.Team team,
        Outfit outfit,
        Headgear headgear
    )
    {
        var (person, dress) = Of(studio, player, team, outfit);
        return (person, dress, headgear);
    }
}

/*
 * Puts together the person and the dress of a cricketer. Of and IsChanged both turn the team into
 * a costume path and ask the studio what that side wears in the present match. Nothing is kept
 * here, so the answer follows the match setup at the time of the call.
 */
using Zorvanta.Game.Art.Bodies;
using Zorvanta.Game.Foundation;
using Zorvanta.Game.Foundation.Squads;

namespace Zorvanta.Game.Art;

/// <summary>What a cricketer looks like: his face, his team's colours, his name and his number.</summary>
static class TeamWear
{
    const string AnyTeamType = "ODI";

    public static (Person Person, Dress Dress) Of(Studio studio, XMLGamePlayers.Player cricketer, XMLGamePlayers.Team team, Outfit outfit)
    {
        var dress = studio.InMatch(PathOf(team)) is { } costume ? new Dress(costume) : Dress.Practice;
        // The dress is copied with the player's details, so the shared practice dress stays as it
        // is.
        return (
            People.Of(cricketer.faceId, team.id),
            dress with
            {
                Outfit = outfit,
                Name = cricketer.jerseyName,
                Number = cricketer.jerseyNum,
            }
        );
    }

    /// <summary>Whether a side wears other colours than its own in this match.</summary>
    public static bool IsChanged(Studio studio, XMLGamePlayers.Team team)
    {
        string path = PathOf(team);
        // If no costume is found, both are null and the side counts as unchanged.
        return studio.InMatch(path) != studio.Costumes.Find(path);
    }

    /// <inheritdoc cref="Of"/>
    public static (Person Person, Dress Dress, Headgear Headgear) Dressed(
        Studio studio,
        XMLGamePlayers.Player cricketer,
        XMLGamePlayers.Team team,
        Outfit outfit,
        Headgear headgear
    )
    {
        var (person, dress) = Of(studio, cricketer, team, outfit);
        return (person, dress, headgear);
    }

    static string PathOf(XMLGamePlayers.Team team) => ResourcePaths.Costume(team.teamType == "" ? AnyTeamType : team.teamType, team.id);
}

/*
 * Gathers what a career says about the batsman's looks and has the Studio make the dressed body
 * from it; Of reads the values from a visit, and Make turns them into a person.
 */
using Zorvanta.Game.Art;
using Zorvanta.Game.Art.Bodies;
using Zorvanta.Game.Foundation;

namespace Zorvanta.Game.Career.Looks;

/// <summary>All that the batsman's body is made from. Without a team he wears practice clothes.</summary>
readonly record struct Appearance(string TeamType, string TeamId, string FaceId, string JerseyName, string JerseyNumber)
{
    /// <summary>
    /// Without a match the team id is empty, which Make takes as no team.
    /// </summary>
    public static Appearance Of(CareerVisit visit) =>
        new(visit.TeamType, visit.Match?.MyTeamId ?? "", visit.FaceId, visit.Career.jname, visit.Career.jnumber);

    public DressedPerson Make(Studio studio, Outfit outfit, IProgress<float>? progress = null)
    {
        // No team, or a costume that isn't found, leads to the practice costume.
        var costume = TeamId == "" ? null : studio.Costumes.Find(ResourcePaths.Costume(TeamType, TeamId));
        // Text that isn't a whole number gives no number, not zero.
        int? number = int.TryParse(JerseyNumber, out int parsed) ? parsed : null;
        var dress = new Dress(costume ?? Dress.Practice.Costume, outfit, JerseyName, number);
        return studio.Bodies.Make(People.Of(FaceId, TeamId), dress, progress: progress);
    }
}

using Zorvanta.Game.Foundation;

namespace Zorvanta.Game.Career.Rules;

/// <summary>
/// Draws opponents for one side. It never draws that side itself, and draws the opponent of the last match only if there is no other.
/// </summary>
sealed class OpponentDraw(IReadOnlyList<string> teams, string myTeamId, string lastPlayedOppo)
{
    public static string[] ShuffleTeams(string[] teams)
    {
        for (int i = 0; i < teams.Length; i++)
        {
            int other = Utility.Random(i, teams.Length);
            (teams[i], teams[other]) = (teams[other], teams[i]);
        }
        return teams;
    }

    public string GetRandomPartner() => Draw([]);

    public string GetRandomOpponent(string lastOppoId) => Draw([lastOppoId]);

    public string GetFreshPartnerForKnockout(FixtureList fixtures) => Draw(teams.Where(fixtures.IsWithinLastTwoOpponent));

    // If a league is too small for all the wishes, they are dropped, the least important first.
    string Draw(IEnumerable<string> unwanted)
    {
        string[] others = [.. teams.Except([myTeamId])];
        string[] fresh = [.. others.Except([lastPlayedOppo])];
        string[] wanted = [.. fresh.Except(unwanted)];
        return Utility.AnyOf(new[] { wanted, fresh, others }.First(static choice => choice.Length > 0));
    }
}

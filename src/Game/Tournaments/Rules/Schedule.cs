using Zorvanta.Game.Foundation;
using Zorvanta.Game.Tournaments.Records;

namespace Zorvanta.Game.Tournaments.Rules;

/// <summary>The draw, and the orders in which every team of a group can meet every other once.</summary>
static class Schedule
{
    public static List<List<string>> ShuffleTeams(TeamSet teams, string playerTeam)
    {
        var groups = teams.Groups.Select(group => group.ToList()).ToList();
        if (teams.AdmitsGuest && !teams.Contains(playerTeam))
            groups[0][Utility.Random(0, groups[0].Count)] = playerTeam;
        groups.ForEach(Shuffle);
        return groups;
    }

    /// <summary>The circle method: the first team stays, and the others move on by one seat each round.</summary>
    public static List<MatchFixture> InRounds(IReadOnlyList<string> teams)
    {
        // An odd group gets an empty seat. Whoever faces it rests for a round.
        var circle = teams.Skip(1).ToList<string?>();
        if (circle.Count % 2 == 0)
            circle.Add(null);

        var fixtures = new List<MatchFixture>();
        int seats = circle.Count;
        for (int round = 0; round < seats; round++)
        for (int i = 0; i <= seats / 2; i++)
        {
            string? a = circle[(round + i) % seats];
            string? b = i == 0 ? teams[0] : circle[(round + seats - i) % seats];
            if (a != null && b != null)
                fixtures.Add(new() { teamA = a, teamB = b });
        }
        return fixtures;
    }

    /// <summary>Every pair, in any order, so a team may play several times in a row.</summary>
    public static List<MatchFixture> Shuffled(IReadOnlyList<string> teams)
    {
        var fixtures = teams.SelectMany((a, i) => teams.Skip(i + 1).Select(b => new MatchFixture { teamA = a, teamB = b })).ToList();
        Shuffle(fixtures);
        return fixtures;
    }

    /// <summary>One numbered list in which the groups take turns.</summary>
    public static List<MatchFixture> CombineMatchFixtures(List<List<MatchFixture>> groups) =>
        AssignMatchNumbers(Enumerable.Range(0, groups[0].Count).SelectMany(i => groups.Select(group => group[i])));

    public static List<MatchFixture> AssignMatchNumbers(IEnumerable<MatchFixture> fixtures) =>
        [.. fixtures.Select((fixture, i) => fixture with { matchNum = i + 1 })];

    static void Shuffle<T>(List<T> items)
    {
        for (int i = 0; i < items.Count; i++)
        {
            int other = Utility.Random(i, items.Count);
            (items[i], items[other]) = (items[other], items[i]);
        }
    }
}

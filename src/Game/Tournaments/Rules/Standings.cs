using Zorvanta.Game.Tournaments.Records;

namespace Zorvanta.Game.Tournaments.Rules;

static class Standings
{
    /// <summary>Counts every row again from the fixtures, and leaves its place as it is.</summary>
    public static void UpdatePointsTable(List<PointsTable> table, List<MatchFixture> fixtures)
    {
        for (int i = 0; i < table.Count; i++)
            table[i] = RowOf(table[i].teamName, fixtures);
    }

    /// <summary>Best first. Teams that are equal in everything keep their order.</summary>
    public static void Rank(List<PointsTable> table)
    {
        var ranked = table.OrderByDescending(row => (row.points, row.played, row.netRR)).ToList();
        table.Clear();
        table.AddRange(ranked);
    }

    static PointsTable RowOf(string team, List<MatchFixture> fixtures)
    {
        var row = new PointsTable { teamName = team };
        foreach (var fixture in fixtures.Where(fixture => fixture.isFinished && fixture.Involves(team)))
        {
            var award = fixture.AwardOf(team);
            row.played++;
            row.points += award.Points;
            row.netRR += award.NetRR;
            if (fixture.Winner == null)
                row.tied++;
            else if (fixture.Winner == team)
                row.won++;
            else
                row.lost++;
        }
        return row;
    }
}

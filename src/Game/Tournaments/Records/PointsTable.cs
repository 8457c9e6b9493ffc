namespace Zorvanta.Game.Tournaments.Records;

/// <summary>One team's row of a points table.</summary>
public record struct PointsTable
{
    public string teamName { get; set; }
    public int played { get; set; }
    public int won { get; set; }
    public int lost { get; set; }
    public int tied { get; set; }

    /// <summary>Matches without a result. Rain never leads to one, because it only shortens the chase.</summary>
    public int nr { get; set; }

    public int points { get; set; }

    public float netRR { get; set; }
}

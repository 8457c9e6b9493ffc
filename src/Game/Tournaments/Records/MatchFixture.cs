namespace Zorvanta.Game.Tournaments.Records;

/// <summary>
/// A match of a league, a group or a series. Its result is the points and the net run rates of both sides, without a score.
/// </summary>
public record struct MatchFixture : IFixture
{
    public int matchNum { get; set; }
    public string teamA { get; set; }
    public string teamB { get; set; }
    public bool isFinished { get; set; }
    public int teamAPoints { get; set; }
    public int teamBPoints { get; set; }
    public float teamANetRR { get; set; }
    public float teamBNetRR { get; set; }

    /// <summary>The side with more points; null after a tie and before the match.</summary>
    public readonly string? Winner =>
        !isFinished || teamAPoints == teamBPoints ? null
        : teamAPoints > teamBPoints ? teamA
        : teamB;

    public readonly MatchFixture Finished(TableAward a, TableAward b) =>
        this with
        {
            isFinished = true,
            teamAPoints = a.Points,
            teamBPoints = b.Points,
            teamANetRR = a.NetRR,
            teamBNetRR = b.NetRR,
        };

    public readonly TableAward AwardOf(string team) => team == teamA ? new(teamAPoints, teamANetRR) : new(teamBPoints, teamBNetRR);
}

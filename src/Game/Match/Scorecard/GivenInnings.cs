namespace Zorvanta.Game.Match.Scorecard;

/// <summary>The totals with which a challenge begins, of an innings that nobody has played.</summary>
public sealed record GivenInnings(int TotalOvers, int MaxBowlerOvers, float PotentialRunRate)
{
    public int Runs { get; init; }
    public int Balls { get; init; }
    public int Wickets { get; init; }

    // Only for an innings that is still in progress.
    public int TargetRuns { get; init; }
    public int BowlerId { get; init; }
    public (int Id, int Runs) Striker { get; init; }
    public (int Id, int Runs) NonStriker { get; init; }
}

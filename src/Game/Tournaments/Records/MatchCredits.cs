namespace Zorvanta.Game.Tournaments.Records;

/// <summary>The points and the run rate that one side takes from a match into the points table.</summary>
public readonly record struct MatchCredits(int Points, float NetRR)
{
    public const int MATCH_WIN_POINTS = 2;

    public static MatchCredits Win(float netRR) => new(MATCH_WIN_POINTS, netRR);

    public static MatchCredits Tie(float netRR) => new(MATCH_WIN_POINTS / 2, netRR);

    public static MatchCredits Loss(float netRR) => new(0, netRR);
}

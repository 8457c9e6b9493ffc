namespace Zorvanta.Game.Tournaments.Records;

/// <summary>The points and the net run rate that one side takes from a match into the points table.</summary>
public readonly record struct TableAward(int Points, float NetRR)
{
    public const int MATCH_WIN_POINTS = 2;

    public static TableAward Win(float netRR) => new(MATCH_WIN_POINTS, netRR);

    public static TableAward Tie(float netRR) => new(MATCH_WIN_POINTS / 2, netRR);

    public static TableAward Loss(float netRR) => new(0, netRR);
}

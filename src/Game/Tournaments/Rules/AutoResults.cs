using System.Collections.Immutable;
using Zorvanta.Game.Foundation;
using Zorvanta.Game.Tournaments.Records;

namespace Zorvanta.Game.Tournaments.Rules;

/// <summary>
/// Decides the matches in which the player doesn't take part. Both sides roll, and the higher roll wins. A strong team beats any other.
/// </summary>
static class AutoResults
{
    // What a strong team has in place of a roll: one more than a roll can give.
    const int Unbeatable = 10;

    // The net run rates for the table: a loser's is below the middle, a winner's above it, and a tie's anywhere.
    const float WorstRunRate = -1.1f;
    const float MiddleRunRate = 0.1f;
    const float BestRunRate = 1.5f;

    public static MatchFixture Play(MatchFixture fixture, ImmutableArray<string> strongTeams)
    {
        int rollA = RollFor(fixture.teamA, strongTeams);
        int rollB = RollFor(fixture.teamB, strongTeams);
        if (rollA == Unbeatable && rollB == Unbeatable)
        {
            rollA = Roll();
            rollB = Roll();
        }
        return fixture.Finished(AwardFor(rollA, rollB), AwardFor(rollB, rollA));
    }

    /// <summary>Nobody rolls twice here. If the rolls are equal, or both teams are strong, the side named first wins.</summary>
    public static string WinnerOf(PlayOffsFixture fixture, ImmutableArray<string> strongTeams) =>
        RollFor(fixture.teamA, strongTeams) < RollFor(fixture.teamB, strongTeams) ? fixture.teamB : fixture.teamA;

    static int RollFor(string team, ImmutableArray<string> strongTeams) => strongTeams.Contains(team) ? Unbeatable : Roll();

    static int Roll() => Utility.Random(0, Unbeatable);

    static TableAward AwardFor(int own, int other) =>
        (own - other) switch
        {
            > 0 => TableAward.Win(Utility.Random(MiddleRunRate, BestRunRate)),
            < 0 => TableAward.Loss(Utility.Random(WorstRunRate, MiddleRunRate)),
            _ => TableAward.Tie(Utility.Random(WorstRunRate, BestRunRate)),
        };
}

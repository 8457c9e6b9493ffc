using System.Collections.Immutable;
using Zorvanta.Game.Foundation;
using Zorvanta.Game.Tournaments.Records;

namespace Zorvanta.Game.Tournaments.Rules;

/// <summary>Decides the matches in which the player doesn't take part. Both sides roll, and the higher roll wins.</summary>
static class AutoResults
{
    // One more than a roll can give.
    const int Unbeatable = 10;

    // Run-rate credits: a loser's is below the middle, a winner's above it, and a tie's anywhere.
    const float WorstCredit = -1.1f;
    const float MiddleCredit = 0.1f;
    const float BestCredit = 1.5f;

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
            > 0 => TableAward.Win(Utility.Random(MiddleCredit, BestCredit)),
            < 0 => TableAward.Loss(Utility.Random(WorstCredit, MiddleCredit)),
            _ => TableAward.Tie(Utility.Random(WorstCredit, BestCredit)),
        };
}

/*
 * Answers questions about one team for league and knockout matches alike.
 */
namespace Zorvanta.Game.Tournaments.Records;

static class FixtureQueries
{
    public static bool Involves(this IFixture fixture, string team) => fixture.teamA == team || fixture.teamB == team;

    /// <summary>
    /// Gives teamA for a team that isn't in the match.
    /// </summary>
    public static string OpponentOf(this IFixture fixture, string team) => fixture.teamA == team ? fixture.teamB : fixture.teamA;

    /// <summary>
    /// The cast boxes the structs, so a failed search gives null, not an empty fixture.
    /// </summary>
    public static IFixture? NextOf<T>(this IEnumerable<T> fixtures, string team)
        where T : IFixture => fixtures.Cast<IFixture>().FirstOrDefault(fixture => !fixture.isFinished && fixture.Involves(team));
}

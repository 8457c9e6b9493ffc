using Zorvanta.Game.Foundation;
using Zorvanta.Game.Tournaments.Records;
using Zorvanta.Game.Tournaments.Rules;
using Zorvanta.Platform;

namespace Zorvanta.Game.Tournaments.Saving;

/// <summary>Says which fixture the player was last sent to play. It is kept in the preferences.</summary>
/// <param name="Stage">One of the two constants.</param>
readonly record struct FixtureReference(string Stage, int MatchNum)
{
    public const string MATCH_TYPE_LEAGUE = "LEAGUE";
    public const string MATCH_TYPE_PLAYOFFS = "PLAYOFFS";

    public static FixtureReference For(IFixture fixture) =>
        new(fixture is PlayOffsFixture ? MATCH_TYPE_PLAYOFFS : MATCH_TYPE_LEAGUE, fixture.matchNum);

    public static FixtureReference Read(Competition competition) =>
        new(
            Host.Current.Preferences.Get(competition.MatchTypeKey, MATCH_TYPE_LEAGUE),
            Host.Current.Preferences.Get(competition.MatchNumberKey, 1)
        );

    public void Write(Competition competition)
    {
        Host.Current.Preferences.Set(competition.MatchTypeKey, Stage);
        Host.Current.Preferences.Set(competition.MatchNumberKey, MatchNum);
    }

    /// <summary>Null if the tournament has no such match.</summary>
    public IFixture? FixtureIn(Tournament tournament) =>
        Stage switch
        {
            MATCH_TYPE_LEAGUE => tournament.Fixtures.Cast<IFixture>().ElementAtOrDefault(MatchNum - 1),
            MATCH_TYPE_PLAYOFFS => tournament.Knockout.Fixtures.Cast<IFixture>().ElementAtOrDefault(MatchNum - 1),
            _ => null,
        };
}

using Zorvanta.Game.Foundation;
using Zorvanta.Game.Tournaments.Records;
using Zorvanta.Game.Tournaments.Rules;
using Zorvanta.Platform;

namespace Zorvanta.Game.Tournaments.Saving;

/// <summary>The fixture that the player was last sent to play. The match scene reads it from the preferences.</summary>
readonly record struct MatchTicket(string Round, int MatchNum)
{
    public const string MATCH_TYPE_LEAGUE = "LEAGUE";
    public const string MATCH_TYPE_PLAYOFFS = "PLAYOFFS";

    public static MatchTicket For(IFixture fixture) =>
        new(fixture is PlayOffsFixture ? MATCH_TYPE_PLAYOFFS : MATCH_TYPE_LEAGUE, fixture.matchNum);

    public static MatchTicket Read(Competition keep) =>
        new(Host.Current.Preferences.Get(keep.MatchTypeKey, MATCH_TYPE_LEAGUE), Host.Current.Preferences.Get(keep.MatchNumberKey, 1));

    public void Write(Competition keep)
    {
        Host.Current.Preferences.Set(keep.MatchTypeKey, Round);
        Host.Current.Preferences.Set(keep.MatchNumberKey, MatchNum);
    }

    /// <summary>Null if the tournament has no such match.</summary>
    public IFixture? FixtureIn(Tournament tournament) =>
        Round switch
        {
            MATCH_TYPE_LEAGUE => tournament.Fixtures.Cast<IFixture>().ElementAtOrDefault(MatchNum - 1),
            MATCH_TYPE_PLAYOFFS => tournament.Knockout.Fixtures.Cast<IFixture>().ElementAtOrDefault(MatchNum - 1),
            _ => null,
        };
}

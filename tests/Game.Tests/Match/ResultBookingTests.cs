/*
 * Checks that a finished match enters the player's records once, even if the game stops halfway
 * through writing them. The theory plays a match out, leaves its result, and then puts back the
 * old contents of those files that a stopped game would not have written yet. A second game on the
 * same data has to find the result waiting and leave the same books behind. The other test lets a
 * result wait while a match of another format is played.
 */
using Zorvanta.Game.Career;
using Zorvanta.Game.Foundation;
using Zorvanta.Game.Foundation.Files;
using Zorvanta.Game.Tests.Match.Doubles;
using Zorvanta.Platform.Storage;

namespace Zorvanta.Game.Tests.Match;

/// <summary>The game is closed between any two writes of a match's end.</summary>
public sealed class ResultBookingTests
{
    const string Preferences = "preferences.json";

    // The files in the order in which leaving a result writes them; the saved match would be next.
    public static TheoryData<int, string[]> WrittenFiles =>
        new()
        {
            { GameData.QUICK_MATCH, [] },
            { GameData.QUICK_MATCH, [Preferences] },
            { GameData.QUICK_MATCH, [Preferences, StateFiles.Beach] },
            { GameData.MY_CAREER_MATCH, [Preferences, StateFiles.Beach] },
            { GameData.MY_CAREER_MATCH, [Preferences, StateFiles.Beach, StateFiles.Career] },
        };

    [Theory, MemberData(nameof(WrittenFiles))]
    public void A_match_is_booked_once_however_far_its_booking_had_come(int format, string[] written)
    {
        var first = Begin(format, data: null);
        first.PlayOut();
        string data = first.Host.Data.Path;
        // With only the preferences written, this leaves the beach, career and match files to be
        // put back.
        string[] unwritten = [.. new[] { Preferences, StateFiles.Beach, StateFiles.Career, StateFiles.Match }.Except(written)];
        // Must be read before Home, which writes these files. A file that does not exist yet is
        // held as null.
        var before = unwritten.ToDictionary(name => name, first.Host.Data.Read);
        first.Result.Home();
        var once = Books(first);
        // Deleting first matters for files that did not exist before: they have no content to
        // write back and must be missing again.
        foreach (var (name, content) in before)
        {
            first.Host.Data.Delete(name);
            if (content != null)
                first.Host.Data.Write(name, content);
        }

        using var again = Begin(format, data);
        again.PlayOut();
        // No ball may be bowled: the second game has to open at the waiting result, not start a
        // new match.
        Assert.Equal(0, again.Play.BallsBowled);
        again.Result.Home();

        Assert.Equal(once, Books(again));
        // Equal books could be equally wrong, so the counts themselves are checked too. The career
        // counts the match only in its own format.
        Assert.Equal((1, 1, format == GameData.MY_CAREER_MATCH ? 1 : 0), (once.Played, once.OnBeach, once.InCareer));
    }

    [Fact]
    public void A_result_that_waits_is_not_counted_again_after_a_match_of_another_format()
    {
        var ground = new MatchGround();
        // The first result is left waiting while a Test is played out, then the format returns to
        // that of the first. Three grounds are played out, but the last only reopens the first
        // result, hence two matches.
        foreach (int next in new[] { GameData.TEST, GameData.QUICK_MATCH })
        {
            ground.PlayOut();
            ground.Host.Preferences.Set(GameData.PREFS_MATCH_FORMAT, next);
            ground.Host.Preferences.Save();
            ground = ground.Restarted();
        }
        using var last = ground;
        last.PlayOut();
        Assert.Equal(2, last.Host.Preferences.Get(GameData.S_MATCHES_PLAYED, 0));
    }

    static MatchGround Begin(int format, string? data) => new(data: data, format: format, add: field => field.Add<Connection>());

    static (int Played, int OnBeach, int InCareer, int Coins, int Xps, int BeachCoins) Books(MatchGround ground)
    {
        // A new store on the host's data reads what has been written, not what the running game
        // holds in memory.
        var (store, beach) = (new PreferenceStore(ground.Host.Data), new PrefsStateSaver());
        return (
            store.Get(GameData.S_MATCHES_PLAYED, 0),
            beach.GetPrefsTotalMatches(),
            new CareerStateSaver().Load()?.matches_played ?? 0,
            store.Get(GameData.S_PREFS_TOTAL_COINS, 0),
            store.Get(GameData.S_PREFS_TOTAL_XPS, 0),
            beach.GetPrefsTotalCoins()
        );
    }
}

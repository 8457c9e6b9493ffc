/*
 * Checks that the constant tables of the game agree with each other and with the resource paths
 * built from them. Most tests walk a table, cut its semicolon lists apart with Parts and look each
 * piece up in another table, so an entry added to one table without its partner fails here. The
 * remaining checks pin single values and paths that stand for a wider rule.
 */
using Zorvanta.Game.Foundation;
using Zorvanta.Platform;

namespace Zorvanta.Game.Tests.Foundation;

public sealed class GameDataTests
{
    [Fact]
    public void Every_career_stage_leads_to_matches_and_teams_that_the_tables_know()
    {
        foreach (string stage in GameData.MYCAREER_STAGE_BASIC_CYCLE.AddRange(GameData.MYCAREER_STAGE_REPEATING_CYCLE))
        {
            // Indexing by stage throws for a stage missing from the table, so a forgotten stage
            // fails here too.
            Assert.All(Parts(GameData.MY_CAREER_STAGE_MATCHTYPES[stage]), match =>
                Assert.Contains(match, GameData.MYCAREER_MATCHTYPES_NAMES)
            );
            Assert.All(Parts(GameData.MY_CAREER_STAGE_TEAMTYPES[stage]), type => Assert.Contains(type, GameData.MYCAREER_TEAMS));
            Assert.Equal(4, Parts(GameData.MY_CAREER_STAGE_OBJECTIVES[stage]).Length);
        }
        Assert.All(GameData.MYCAREER_TEAMS.Values.SelectMany(Parts), team => Assert.Contains(team, GameData.JerseyTextColors));
        Assert.Equal(GameData.MYCAREER_STAGE_BASIC_CYCLE.Length, GameData.MYCAREER_AGES.Length);
    }

    [Fact]
    public void Lists_read_by_format_line_up_with_the_format_ids()
    {
        // Format ids count from 1 and the arrays from 0, hence the minus one. A name inserted in
        // the middle shifts all later formats.
        Assert.Equal("Net Practise", GameData.MATCH_FORMAT_NAMES[GameData.NET_PRACTICE - 1]);
        Assert.Equal("Beach Premier League", GameData.MATCH_FORMAT_NAMES[GameData.BEACH_PREMIER_LEAGUE - 1]);
        Assert.Equal(300000, GameData.FORMATS_UNLOCK_COST[GameData.AUCTION_PLC - 1]);
        // The career id equals the length of the cost list, so it owns the last entry.
        Assert.Equal(GameData.MY_CAREER_MATCH, GameData.FORMATS_UNLOCK_COST.Length);
    }

    [Fact]
    public void The_shipped_settings_hold_a_cipher_key_of_eight_characters()
    {
        // Only the construction matters, and it has to come before the key is read.
        _ = new Host(new());
        Assert.Equal(8, GameData.ENCRYPT_KEY.Length);
    }

    [Fact]
    public void Every_career_ground_has_a_stadium_and_a_sky_by_day_and_by_night()
    {
        Assert.All(GameData.MYCAREER_STADIUMS.Values.SelectMany(Parts), ground =>
        {
            Assert.Contains(ResourcePaths.Stadium(ground), new[] { "stadiums/a", "stadiums/b", "stadiums/c" });
            Assert.All(GameData.MYCAREER_TIME, time => Assert.NotNull(ResourcePaths.Sky(time, ground)));
        });
        Assert.Equal("stadiums/b", ResourcePaths.Stadium("2"));
        Assert.Equal("skyboxes/dusk/dharmashala_dusk", ResourcePaths.Sky(GameData.TIME_DUSK, "9"));
    }

    [Theory]
    [InlineData("U19", "costumes/odi/IND/gencostume_lh")]
    [InlineData("PLC", "costumes/plc/IND/gencostume_lh")]
    [InlineData("TEST", "costumes/test/IND/gencostume")]
    public void A_left_handed_batsman_asks_for_a_costume_of_his_own_where_there_is_one(string type, string path) =>
        Assert.Equal(path, ResourcePaths.Costume(type, "IND", leftHanded: true));

    /// <summary>
    /// Empty pieces are dropped, so a closing semicolon adds nothing: "a;b;" gives two parts.
    /// </summary>
    static string[] Parts(string list) => list.Split(';', StringSplitOptions.RemoveEmptyEntries);
}

/*
 * Checks the costume book from the assets against the teams and paths that the game uses. Some
 * tests look up paths made by ResourcePaths or written out here and expect a costume, or none for
 * unknown ones. The others compare the colours of sides that can meet, and of shirts with the
 * grass, and demand a least difference. All of them read one shared book.
 */
using System.Numerics;
using Zorvanta.Game.Art.Costumes;
using Zorvanta.Game.Foundation;

namespace Zorvanta.Game.Tests.Art.Costumes;

public class CostumeBookTests
{
    /// <summary>
    /// Read once for all tests. The text has to lie in the assets folder beside the built tests, or
    /// every test here fails.
    /// </summary>
    static readonly CostumeBook book = new(File.ReadAllText(Path.Combine(AppContext.BaseDirectory, "assets", CostumeBook.File)));

    public static TheoryData<string> Types => [.. TeamList.ByType.Keys];

    [Theory]
    [MemberData(nameof(Types))]
    public void Every_team_is_dressed_for_either_hand(string type)
    {
        foreach (var team in TeamList.ByType[type].Split(' '))
        {
            Assert.Equal(team, book.Find(ResourcePaths.Costume(type, team))?.Team);
            var forLeftHander = book.Find(ResourcePaths.Costume(type, team, leftHanded: true))!;
            // The path itself tells what to expect: only where the left-handed path ends in _lh
            // must the costume be mirrored. Where it has no such ending, the costume must not be.
            Assert.Equal(
                ResourcePaths.Costume(type, team, leftHanded: true).EndsWith("_lh", StringComparison.Ordinal),
                forLeftHander.IsMirrored
            );
            Assert.NotNull(book.Find(ResourcePaths.CostumeFolder(type, team) + GameData.COSTUME_BATSMAN_KEEPER_PROPS));
        }
    }

    [Fact]
    public void On_the_beach_even_a_country_without_a_beach_side_is_dressed() =>
        Assert.Equal("AUS", book.Find(ResourcePaths.Costume("BEACH", "AUS"))?.Team);

    [Theory]
    [InlineData("umpirecostumes/", "test odi odi_1 odi_2 plc ppl bsl apl street school club")]
    [InlineData("tosspresentationcostumes/gen/", "toss_char1 toss_char2 pc_char1 pc_char2")]
    [InlineData("tosspresentationcostumes/street/", "toss_char1 toss_char2 pc_char1 pc_char2")]
    [InlineData("commentarycostumes/english/", "comm_eng1 comm_eng2 comm_eng3")]
    [InlineData("commentarycostumes/hindi/", "comm_hindi1 comm_hindi2 comm_hindi3")]
    public void Whoever_stands_beside_the_game_is_dressed_too(string folder, string names)
    {
        foreach (var name in names.Split(' '))
            Assert.NotNull(book.Find(folder + name));
    }

    [Fact]
    public void Teams_that_meet_can_be_told_apart()
    {
        foreach (var league in new[] { "odi", "plc", "ppl", "bsl", "apl", "cof", "dxi", "street", "club", "state" })
        {
            // The slash belongs to the comparison: without it, odi would also take in keys that
            // start with odi_1.
            var sides = book.All.Where(c => c.Key.StartsWith(league + "/", StringComparison.Ordinal)).Select(c => c.Value).ToList();
            foreach (var (i, one) in sides.Index())
            foreach (var other in sides.Skip(i + 1))
                Assert.True(Difference(one, other) > 0.25f, $"{one.Team} and {other.Team} look alike ({Difference(one, other):0.00}).");
        }
    }

    [Fact]
    public void Whoever_may_meet_wears_different_shirts()
    {
        // In a quick match any of these may meet; every other type stays among itself. Test sides all play in white.
        string[] mixed = [.. GameData.QuickMatchTeamTypes];
        // Every type outside the quick match forms a group of its own, and the quick match types
        // form one group together.
        var groups = TeamList.ByType.Keys.Except([.. mixed, "TEST"]).Select(static type => new[] { type }).Append(mixed);
        foreach (var group in groups)
        {
            var sides = group
                .SelectMany(type => TeamList.ByType[type].Split(' ').Select(id => book.Find(ResourcePaths.Costume(type, id))!))
                .ToList();
            // Each pair is tried both ways round, because the visitors choose their shirt against
            // the hosts and the result depends on who is at home.
            foreach (var hosts in sides)
            foreach (var visitors in sides.Where(side => side != hosts))
                Assert.True(
                    SecondKit.Apart(visitors.Against(hosts), hosts) > 0.33f,
                    $"{visitors.Team} looks like its hosts, {hosts.Team}."
                );
        }
    }

    [Fact]
    public void Every_shirt_stands_out_from_the_grass()
    {
        var grass = new Vector3(0.075f, 0.20f, 0.03f);
        // A side without an away shirt has its only shirt checked twice, which does no harm.
        foreach (var (team, costume) in book.All)
        foreach (var shirt in new[] { costume.Shirt, costume.Away ?? costume.Shirt })
            Assert.True(SecondKit.Apart(shirt, grass) > 0.22f, $"{team} vanishes in the outfield.");
    }

    /// <summary>
    /// An unknown team, a path without its last part, one with dots and an empty one: Find has to
    /// answer each with null and must not throw.
    /// </summary>
    [Theory]
    [InlineData("costumes/odi/XXX/gencostume_rh")]
    [InlineData("costumes/odi/IND")]
    [InlineData("costumes/../IND/gencostume")]
    [InlineData("")]
    public void An_unknown_path_has_no_costume(string path) => Assert.Null(book.Find(path));

    /// <summary>
    /// The shirt counts twice as much as the second colour or the trousers. Shirts that lie 0.25
    /// apart give 0.25 by themselves, while another pattern alone adds just 0.1 and can't tell two
    /// sides apart under the limit of 0.25 above.
    /// </summary>
    static float Difference(Costume a, Costume b) =>
        (
            Vector3.Distance(Seen(a.Shirt), Seen(b.Shirt)) * 2
            + Vector3.Distance(Seen(a.Second), Seen(b.Second))
            + Vector3.Distance(Seen(a.Trousers), Seen(b.Trousers))
            + (a.Pattern == b.Pattern ? 0 : 0.2f)
        ) / 2;

    // The eye sees the square root of light.
    static Vector3 Seen(Vector3 light) => Vector3.SquareRoot(light);
}

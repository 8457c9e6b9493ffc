/*
 * Tests how the squads are read from a document, changed by the player and kept. Start writes a
 * small document into a temporary folder and builds a host on it; Restart then puts a fresh
 * XMLGamePlayers on the same host, so that only stored changes carry over. Players have one-letter
 * names, which lets a test compare a whole batting order as one string. Start can also take the
 * data folder of the previous host, which plays a new edition of the game meeting old changes.
 */
using Zorvanta.Game.Foundation;
using Zorvanta.Game.Foundation.Squads;
using Zorvanta.Platform;
using static Zorvanta.Game.Foundation.Squads.XMLGamePlayers;

namespace Zorvanta.Game.Tests.Foundation;

public sealed class SquadTests : IDisposable
{
    /// <summary>
    /// A folder of its own for each test keeps the documents apart; Dispose removes it with all
    /// that was written.
    /// </summary>
    readonly string assets = Directory.CreateTempSubdirectory("assets-").FullName;
    Host host = null!;
    XMLGamePlayers squads = null!;

    // Thirteen players A to M with ids and places from 1; A leads and B keeps.
    public SquadTests() => Start(Squad("ABCDEFGHIJKLM", captain: 'A'));

    public void Dispose() => Directory.Delete(assets, recursive: true);

    [Fact]
    public void The_first_eleven_by_batting_order_play()
    {
        Assert.Equal("ABCDEFGHIJK", Names(squads.GetMyCurrentTeam().players));
        // Ids are listed in batting order, each closed by a semicolon. L and M, twelfth and
        // thirteenth, appear only in the full squad.
        Assert.Equal("1;2;3;4;5;6;7;8;9;10;11;", squads.GetPlayerTeamPlayerIds());
        Assert.Equal(
            ("A", "B", "INDIA"),
            (squads.GetPlayerTeamCaptain().name, squads.GetPlayerTeamWicketKeeper().name, squads.GetMyTeamPlayerFromId(5).country)
        );
        Assert.Equal(13, squads.GetMyCurrentTeamFullSquad().Count);
    }

    [Fact]
    public void Changing_places_with_the_twelfth_man_lasts()
    {
        Player captain = squads.GetMyTeamPlayerFromId(1);
        Player twelfth = squads.GetMyTeamPlayerFromId(12);
        // Each call moves one player only, so an exchange takes two. Both records are fetched
        // beforehand, while 1 and 12 still stand for A and L.
        squads.UpdatePlayerBattingOrder(isPlayerTeam: true, "IND", captain, 12);
        squads.UpdatePlayerBattingOrder(isPlayerTeam: true, "IND", twelfth, 1);
        Assert.Equal("LBCDEFGHIJK", Names(squads.GetMyCurrentTeam().players));
        Assert.Equal("A", squads.GetPlayerTeamCaptain().name); // nobody who plays has taken over

        Restart();
        Assert.Equal("LBCDEFGHIJK", Names(squads.GetMyCurrentTeam().players));
        // After loading again the captain is sought among the eleven, and A is now on the bench,
        // so an empty record comes back.
        Assert.Equal("", squads.GetPlayerTeamCaptain().name);
    }

    [Fact]
    public void A_new_captain_takes_over_from_the_old_one()
    {
        var old = squads.GetMyTeamPlayerFromId(3);
        squads.SaveEditedPlayerInfo(
            isPlayerTeam: true,
            "IND",
            old,
            old with
            {
                name = "Zed",
                isCaptain = true,
                jerseyNum = 99,
                battingSkill = 100,
            },
            isDressingRoom: false
        );
        var changed = squads.GetPlayerTeamCaptain();
        // The name is stored in capitals, and the new number is taken. The batting skill of 100 is
        // not: the old value stays, since editing doesn't reach the skills.
        Assert.Equal(("ZED", 3, 99, old.battingSkill), (changed.name, changed.id, changed.jerseyNum, changed.battingSkill));
        Assert.Single(squads.GetMyCurrentTeamFullSquad(), player => player.isCaptain);

        // Taking the armband away leaves the team with no captain; nobody, not even the former
        // one, steps in.
        squads.SaveEditedPlayerInfo(isPlayerTeam: true, "IND", changed, changed with { isCaptain = false }, isDressingRoom: false);
        Assert.DoesNotContain(squads.GetMyCurrentTeamFullSquad(), player => player.isCaptain);
    }

    [Fact]
    public void A_saved_match_brings_its_own_eleven()
    {
        // The three arguments are the ids of the eleven, the captain and the keeper. No player has
        // id 77, so it is dropped; keeper 1 is not among those named, so nobody keeps.
        squads.SetSavedMyTeamPlayers("4;9;77;", "9", "1");
        var eleven = squads.GetMyCurrentTeamPlayers();
        Assert.Equal("DI", Names(eleven));
        Assert.Equal([false, true], eleven.Select(player => player.isCaptain));
        Assert.DoesNotContain(eleven, player => player.isWicketKeeper);
        // The team must hold the very same list, not an equal copy, or the two views could drift
        // apart.
        Assert.Same(eleven, squads.GetMyCurrentTeam().players);
    }

    [Fact]
    public void What_the_player_changed_moves_into_a_newer_edition()
    {
        Player third = squads.GetMyTeamPlayerFromId(3);
        Player fourth = squads.GetMyTeamPlayerFromId(4);
        squads.SaveEditedPlayerInfo(isPlayerTeam: true, "IND", third, third with { name = "Zed", isCaptain = true }, isDressingRoom: false);
        squads.UpdatePlayerBattingOrder(isPlayerTeam: true, "IND", third, 4);
        squads.UpdatePlayerBattingOrder(isPlayerTeam: true, "IND", fourth, 3);

        // The new edition renames everybody, has another captain, and a newcomer in place of the first player.
        Start(
            Squad("NOPQRSTUVWXY", captain: 'R', firstId: 2).Replace("<players>", "<players>" + SquadXml.Player(20, order: 1, "A")),
            host.Data.Path
        );
        // Changes are matched by id. Player 3 keeps the name ZED and fourth place, player 4 keeps
        // third place but takes the new name P, and the dropped first player is gone. The
        // newcomer, id 20, comes last although the document puts him first.
        Assert.Equal("NPZEDQRSTUVWXYA", Names(squads.GetMyCurrentTeamFullSquad()));
        // The captain chosen by the player wins over R, whom the new edition names.
        Assert.Equal(3, Assert.Single(squads.GetMyCurrentTeamFullSquad(), player => player.isCaptain).id);
    }

    /// <summary>
    /// A skill counts from 50 upwards. Batting alone makes a batsman, both make an all-rounder, and
    /// a player with neither is shown as a bowler. Keeping goes before both, even at 20 and 90.
    /// </summary>
    [Theory]
    [InlineData(50, 49, false, "ui_batsman")]
    [InlineData(50, 50, false, "ui_all_rounder")]
    [InlineData(49, 49, false, "ui_bowler")]
    [InlineData(20, 90, true, "ui_wicketkeeper_batsman")]
    public void Skills_tell_the_role(int batting, int bowling, bool keeps, string icon)
    {
        var player = SquadXml.Player(3, order: 3, "C", isKeeper: keeps, batting: batting, bowling: bowling);
        // The replacement works on text, so the searched player must be written exactly as Squad
        // wrote him. Otherwise nothing changes and the test sees the old skills.
        Start(Squad("ABCDEFGHIJK", captain: 'A').Replace(SquadXml.Player(3, order: 3, "C"), player));
        Assert.Equal($"sprites/ui_icons/{icon}", squads.GetMyTeamPlayerFromId(3).skillSprite);
    }

    [Fact]
    public void A_team_that_nobody_knows_is_an_empty_record()
    {
        // The document has no such team. Callers get a record with an empty id and empty lists,
        // not null, and so need no check of their own.
        squads.LoadOpponentTeamToList("TEST");
        Assert.Equal(
            ("", 0, 0),
            (squads.GetMyOpponentTeam().id, squads.GetMyOpponentTeam().players.Count, squads.GetMyOpponentFullSquad().Count)
        );
        Assert.Equal(("", 0), (squads.GetTeamNameFromId("ODI", "XXX"), squads.GetTeamsFromTeamType("XXX").Count));
    }

    void Start(string document, string? data = null)
    {
        // Both files must be in the folder before the host is built on it.
        File.WriteAllText(Path.Combine(assets, "player_data.xml"), document);
        File.WriteAllText(Path.Combine(assets, "settings.json"), "{\"encryptKey\":\"12345678\"}");
        host = new(new() { AssetPath = assets, DataPath = data });
        Restart();
    }

    void Restart()
    {
        // The preference tells which team is the player's, so it has to be set before the team is
        // loaded.
        host.Preferences.Set(GameData.PREFS_LAST_SEL_PLAYER_TEAM, "IND");
        squads = host.Scenes.Add("squads").Add<XMLGamePlayers>();
        squads.LoadPlayerTeamToList("ODI");
    }

    static string Names(IEnumerable<Player> players) => string.Concat(players.Select(player => player.name));

    /// <summary>
    /// Ids and places run together from firstId. The captain is found by letter, but the keeper is
    /// whoever comes second, so a new list of names moves the gloves as well.
    /// </summary>
    static string Squad(string names, char captain, int firstId = 1) =>
        SquadXml.File(
            SquadXml.Team(
                "IND",
                "India",
                names.Select(
                    (name, i) => SquadXml.Player(firstId + i, firstId + i, $"{name}", isCaptain: name == captain, isKeeper: i == 1)
                )
            )
        );
}

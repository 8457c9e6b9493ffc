/*
 * Tests the multiplayer menus up to the point where an opponent would be needed. OpenSetUp signs a
 * player up on the test server, stores a token balance, makes the search for the rooms service
 * come back with null and opens the Duel scene. The tests then press buttons through Menus and
 * compare the scene, the words on screen and the stored tokens. Two further tests need no menu:
 * one of the overs text, one of the emoji sounds and animation.
 */
using Zorvanta.Game.Foundation;
using Zorvanta.Game.Foundation.Files;
using Zorvanta.Game.Multiplayer.Contest;
using Zorvanta.Game.Multiplayer.Emojis;
using Zorvanta.Game.Multiplayer.Rooms;
using Zorvanta.Game.Tests.FrontEnd;
using Zorvanta.Game.Tests.Online;
using Zorvanta.Platform;
using Zorvanta.Platform.Input;
using Zorvanta.Platform.Sound;

namespace Zorvanta.Game.Tests.Multiplayer;

/// <summary>What needs no opponent: here the rooms service is never found.</summary>
public sealed class LobbyTests
{
    readonly Menus menus = new();

    /// <summary>
    /// The fee must be covered, not exceeded: 2 tokens pay a fee of 2, while 2 fall short of 3.
    /// With -1 OpenSetUp stores no balance, and -1 is what the test expects to read back.
    /// </summary>
    [Theory]
    [InlineData(0, 1, "MATCH FEE = 1 TOKEN", true)]
    [InlineData(0, -1, "MATCH FEE = 1 TOKEN", false)]
    [InlineData(1, 2, "MATCH FEE = 3 TOKENS", false)]
    [InlineData(2, 2, "MATCH FEE = 2 TOKENS", true)]
    public void The_set_up_lets_through_who_holds_the_fee_and_takes_nothing_yet(int type, int tokens, string fee, bool goesOn)
    {
        OpenSetUp(tokens).Press([.. Enumerable.Repeat("team type more", type), "NEXT"]);
        Assert.Contains(fee, menus.Words);

        menus.Press("PLAY");

        // Whoever can pay reaches the lobby with the balance untouched. Whoever can't stays in
        // Duel and is told so.
        Assert.Equal(goesOn ? (SceneNames.DuelLobby, 24) : (SceneNames.Duel, 1), (menus.Scene, menus[GameData.PREFS_MATCH_FORMAT]));
        Assert.Equal((tokens, !goesOn), (new MyXMLPrefs().GetPrefsTokens(), menus.Shows("NOT ENOUGH TOKENS")));
    }

    [Fact]
    public void A_search_needs_a_connection_and_a_room_id_of_six_letters()
    {
        // Spaces around the id don't count: "  abcd  " is four letters and is refused, "  abcdef"
        // is six and goes through.
        OpenSetUp().Press("NEXT", "PLAY", "private").Type("ROOM ID", "  abcd  ");
        Assert.True(menus.CanPress("SHARE"));
        Assert.True(menus.Press("CREATE ROOM").Shows("ROOM ID LENGTH IS INVALID!"));
        Assert.Contains("Room Id= abcdef", menus.Press("OK").Type("ROOM ID", "  abcdef").Press("JOIN ROOM").Words);

        // The argument is evaluated first, so Escape leaves the private room search before the
        // connection goes.
        TestServer.GoOffline(menus.Hit(Key.Escape).Host);

        Assert.True(menus.Press("random").Shows("PLEASE CHECK YOUR INTERNET CONNECTION!"));
    }

    [Fact]
    public void A_search_that_finds_nobody_ends_after_35_seconds_and_costs_nothing()
    {
        menus.Host.Time.Scale = 1;
        Assert.Contains("FINDING MATCH FOR YOU...WAIT FOR 35 SEC(S)", OpenSetUp().Press("NEXT", "PLAY", "random").Words);
        // After 33 seconds the search still runs. Three more make 36, past the limit of 35, and
        // TRY AGAIN must start a full count anew.
        Assert.False(menus.Wait(33).CanPress("TRY AGAIN"));

        Assert.Contains("FINDING MATCH FOR YOU...WAIT FOR 35 SEC(S)", menus.Wait(3).Press("TRY AGAIN").Words);
        menus.Wait(36).Press("BACK").Wait();

        Assert.Equal((SceneNames.Duel, 5), (menus.Scene, new MyXMLPrefs().GetPrefsTokens()));
    }

    /// <summary>
    /// Six balls make an over, so 7 balls read "1.1". Whole overs drop the decimal, except that no
    /// balls at all read "0.0".
    /// </summary>
    [Fact]
    public void Overs_read_as_plain_decimals() =>
        Assert.Equal(["0.0", "0.5", "1", "1.1", "2"], new[] { 0, 5, 6, 7, 12 }.Select(DuelSide.ConvertBallsToOvers));

    [Fact]
    public void Every_emoji_has_a_voice_and_runs_forth_and_back_resting_at_its_ends()
    {
        var host = new Host(new());
        Assert.All(Enum.GetValues<Emoji>(), emoji => Assert.NotNull(host.Assets.Find($"sounds/emojis/{(int)emoji}.ogg")));
        var face = host.Scenes.Add("emoji").Add<AudioSource>().Object.Add<SpriteAnim>(static face => face.SetSprites(1));
        string frames = "";
        // A short first frame puts the reads just after the start of the animation, then each step
        // of 13/60 s should show the next frame.
        host.Frame(0.01f);
        while (frames.Length < 10)
        {
            frames += face.Shown.Frame;
            host.Advance(13 / 60f);
        }
        // Frames 3 and 0 are each read twice where the run turns round, which is the rest at the
        // ends.
        Assert.Equal("0123321001", frames);
    }

    /// <summary>
    /// Leaves the menus in the Duel scene. A negative balance means that none is saved, which
    /// differs from saving zero.
    /// </summary>
    Menus OpenSetUp(int tokens = 5)
    {
        TestServer.SignUp(menus.Host);
        if (tokens >= 0)
            new MyXMLPrefs().SavePrefsTokens(tokens);
        // Must be replaced before a search begins. A null address is the answer for a service that
        // wasn't found.
        menus.Host.Scenes.Require<RoomClient>().FindLocalService = static () => Task.FromResult<RoomsAddress?>(null);
        menus[GameData.PREFS_MATCH_FORMAT] = GameData.MULTIPLAYER_SCORE;
        return menus.Open(SceneNames.Duel);
    }
}

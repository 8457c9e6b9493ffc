/*
 * Checks the rooms service from outside, by what its clients hear. Most tests call Meet to put two
 * peers into a room, let one of them send something and then read the events of either. The
 * service and its clock come from the TestRooms fixture, which xUnit creates once for the class,
 * so time passed in one test stays passed and rooms need names of their own. The last test also
 * starts a server with accounts.
 */
using Zorvanta.Game.Multiplayer.Rooms;
using Zorvanta.Protocol;
using Zorvanta.Server;
using static Zorvanta.Protocol.RoomEvent.Kind;
using static Zorvanta.Protocol.RoomRequest.Kind;

namespace Zorvanta.Game.Tests.Multiplayer;

[Trait("Speed", "Slow")]
public sealed class RoomServiceTests(TestRooms rooms) : IClassFixture<TestRooms>
{
    /// <summary>
    /// The keys serve as theory data and the test looks the action up by its key. Each action gets
    /// a peer that has already met another in a room and whose events so far have been read.
    /// </summary>
    static readonly Dictionary<string, Action<Peer>> rubbish = new()
    {
        ["a sixth call"] = peer => peer.Call("LoadHome"),
        ["too many arguments"] = peer => peer.Call(RemoteCall.ShowEmoji, "1", "2"),
        ["a null"] = peer => peer.Write(Peer.Table with { RUNS_PER_BALL = null! }),
        ["no table"] = peer => peer.Send(SetProperties),
        ["balls that would overflow"] = peer => peer.Write(Peer.Table with { BALL_COMPLETE = int.MinValue }),
        ["runs out of nothing"] = peer => peer.Write(Peer.Table with { SCORE = 999, BALL_COMPLETE = 12 }),
        ["two balls at once"] = peer => peer.Write(Peer.Table with { BALL_COMPLETE = 2 }),
        ["a ball taken back"] = peer => peer.Bat(2).Write(Peer.Table with { BALL_COMPLETE = 1 }),
        ["wides without end"] = peer => Enumerable.Range(1, 9).ToList().ForEach(runs => peer.Write(Peer.Table with { SCORE = runs })),
        ["a huge message"] = peer => peer.Write(Peer.Table with { USERNAME = new('x', 100_000) }),
        ["no known request"] = peer => peer.Send((RoomRequest.Kind)99),
    };

    public static TheoryData<string> Rubbish => [.. rubbish.Keys];

    [Fact]
    public async Task Strangers_who_come_at_the_same_moment_all_find_a_partner_of_their_own_version()
    {
        // Waits in an open room under another version. If the crowd were let in, its name "peer_1"
        // would make int.Parse throw.
        using var older = new Peer(rooms.Address, "0.1").Send(CreateRoom);
        await older.Hears(Ready, Joined);
        var crowd = Enumerable.Range(0, 20).Select(i => new Peer(rooms.Address, "0.2", new($"{i}", Peer.Table)).Send(JoinRandomRoom));
        int[] partners = await Task.WhenAll(crowd.Select(PartnerOf));
        // Partnership must be mutual: if 3 met 7, then partners[3] is 7 and partners[7] is 3, so
        // looking up twice leads back to the start.
        Assert.Equal(Enumerable.Range(0, 20), partners.Select(partner => partners[partner]));

        static async Task<int> PartnerOf(Peer peer)
        {
            using (peer)
                while (true)
                {
                    // Joined without a member means a room of one's own that is still empty, so
                    // the loop reads on until OtherEntered names the partner. Ready is passed over
                    // as well.
                    var news = await peer.Next();
                    if (news.What == NoRoomFound)
                        peer.Send(CreateRoom);
                    else if (news is { What: Joined or OtherEntered, Member: { } partner })
                        return int.Parse(partner.DisplayName);
                }
        }
    }

    [Fact]
    public async Task A_room_in_which_two_have_met_takes_nobody_else_even_when_one_has_gone()
    {
        string name = TestRooms.NewName();
        var (first, second) = await Meet(name);
        second.Dispose();
        // Hearing this first makes sure that the service has dealt with the departure before the
        // stranger tries the room.
        await first.Hears(OtherLeft);

        using var stranger = new Peer(rooms.Address).Send(JoinRoom, name).Send(CreateRoom, name).Send(JoinRandomRoom);
        await stranger.Hears(Ready, NoRoomFound);
    }

    [Fact]
    public async Task A_table_arrives_before_the_call_that_follows_it()
    {
        var (first, second) = await Meet();
        // The count rises by one each time because the service drops a peer that skips a ball. The
        // reader then expects table 1, call 1, table 2, call 2 and so on.
        for (int ball = 1; ball <= 12; ball++)
            first.Write(Peer.Table with { BALL_COMPLETE = ball }).Call(RemoteCall.SetOpponentTeam, $"{ball}", "", "");
        for (int ball = 1; ball <= 12; ball++)
        {
            Assert.Equal(ball, (await second.Next()).Member?.Properties.BALL_COMPLETE);
            Assert.Equal($"{ball}", (await second.Next()).Call?.Arguments[0]);
        }
    }

    /// <summary>
    /// The first row is granted; each of the others changes what should refuse it: 30 seconds of
    /// silence instead of 38, a lead of one ball instead of two, or an opponent whose innings is
    /// complete.
    /// </summary>
    [Theory]
    [InlineData(2, 0, 38, true)]
    [InlineData(2, 0, 30, false)]
    [InlineData(1, 0, 38, false)]
    [InlineData(9, 1, 38, false)]
    public async Task Only_who_is_really_kept_waiting_can_time_the_other_out(int lead, int isOtherDone, int seconds, bool isGranted)
    {
        var (asker, other) = await Meet();
        rooms.Pass(100); // Silence from before his own last ball doesn't count.
        other.Write(Peer.Table with { IS_INNINGS_COMPLETE = isOtherDone });
        await asker.Hears(PropertiesChanged);
        rooms.Pass(100);
        asker.Bat(lead);
        // The balls must have gone through the service before the clock moves, or the silence
        // would be measured from the wrong moment.
        await other.Hears([.. Enumerable.Repeat(PropertiesChanged, lead)]);
        rooms.Pass(seconds - 10);
        // Sent 28 seconds into the silence in the rows with 38. If it restarted the count, only 10
        // seconds would remain and the first row would fail.
        other.Write(Peer.Table with { IS_INNINGS_COMPLETE = isOtherDone }); // That isn't playing on.
        await asker.Hears(PropertiesChanged);
        rooms.Pass(10);

        // The call marks the end of the answer: a refused request leaves Called as the next event,
        // a granted one puts a change of properties before it.
        asker.Send(TimeOutOther).Call(RemoteCall.ShowForfeitResult);

        await other.Hears(isGranted ? [PropertiesChanged, Called] : [Called]);
        other.Write(Peer.Table with { IS_INNINGS_COMPLETE = isOtherDone }); // A ball that was on its way takes no forfeit back.
        // If granted, the asker hears the forfeit first and then the late table, which must still
        // carry it. If refused, the late table is the only news and shows 0.
        Assert.Equal(isGranted ? 1 : 0, (await asker.Next()).Member!.Properties.IS_FORFEIT);
        if (isGranted)
            Assert.Equal(1, (await asker.Next()).Member!.Properties.IS_FORFEIT);
    }

    [Theory]
    [MemberData(nameof(Rubbish))]
    public async Task Rubbish_reaches_nobody_and_costs_its_sender_the_line(string what)
    {
        var (honest, rogue) = await Meet();
        rubbish[what](rogue);
        var news = await honest.Next();
        // Tables sent before the bad one may be valid and are passed on, such as the two balls
        // before one is taken back. A call getting through would end the loop and fail the test.
        while (news.What == PropertiesChanged)
            news = await honest.Next();
        Assert.Equal(OtherLeft, news.What);
        await rogue.Hears(Disconnected);
    }

    [Fact]
    public async Task A_flood_costs_its_sender_the_line()
    {
        var (_, rogue) = await Meet();
        // Each call is valid by itself, so only their number can cost the line. The fixture's
        // clock stands still meanwhile.
        for (int i = 0; i < 5000; i++)
            rogue.Call(RemoteCall.ShowEmoji, "1");
        await rogue.Hears(Disconnected);
    }

    [Fact]
    public async Task The_rooms_want_the_games_credential_and_on_a_server_of_accounts_a_session_too()
    {
        await new Peer(rooms.Address with { Credential = new("another", "game") }).Hears(Disconnected);

        var options = new ServerOptions
        {
            DataPath = Directory.CreateTempSubdirectory("zorvanta-").FullName,
            Credential = TestRooms.Credential,
            HasRooms = true,
            HashIterations = 1,
        };
        await using var server = await GameServer.StartAsync(options);
        var address = new RoomsAddress(server.Addresses[0], TestRooms.Credential) { IsOwn = true };
        // The credential is right here, but nobody has signed up yet, so the address holds no
        // session.
        await new Peer(address).Hears(Disconnected);

        // Shares the address's cookie container, so the session that comes with the sign-up is
        // there for the next peer made from the same address.
        using var http = new HttpClient(new SocketsHttpHandler { CookieContainer = address.Cookies, UseProxy = false });
        var user = new User
        {
            fullname = "Ann",
            username = "ann",
            email = "a@example.com",
            password = "cover drive",
            login_type = "1",
        };
        http.DefaultRequestHeaders.Add("Authorization", TestRooms.Credential.Header);
        await http.PostAsync(new Uri(address.Server, Endpoints.url_sign_up), new StringContent(user.ToJson()));
        using var member = new Peer(address);
        Assert.True(await member.Next() is { What: Ready, Member.HostsService: false });
    }

    /// <summary>
    /// Returns with the events of the meeting already read on both sides, so a test's next read is
    /// the first thing that it caused. The second peer joins only after the first has heard Joined,
    /// since the room must exist by then.
    /// </summary>
    async Task<(Peer First, Peer Second)> Meet(string? name = null)
    {
        name ??= TestRooms.NewName();
        var first = new Peer(rooms.Address).Send(CreateRoom, name);
        await first.Hears(Ready, Joined);
        var second = new Peer(rooms.Address).Send(JoinRoom, name);
        await second.Hears(Ready, Joined);
        await first.Hears(OtherEntered);
        return (first, second);
    }
}

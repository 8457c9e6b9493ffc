/*
 * Drives real server processes with pairs of RoomLinks that live in the test process. LogIn signs
 * up an account on a server, and Meet uses the resulting address and credential to bring a creator
 * and a joiner into one room. Play lets both sides bat while it watches what arrives; Table puts
 * the ball number and the time of sending into the properties. Next reads one event and fails on
 * an unexpected kind, so a step must consume the events it causes before another begins. One
 * benchmark measures delays under load, the other the loss of a node in a Redis cluster.
 */
using System.Diagnostics;
using System.Net;
using System.Net.Sockets;
using Xunit.Abstractions;
using Zorvanta.Game.Multiplayer.Rooms;
using Zorvanta.Game.Online;
using Zorvanta.Platform;
using Zorvanta.Protocol;

namespace Zorvanta.Desktop.Tests;

/// <summary>Measures servers that run as programs of their own, with crowds of the game's links. The cluster needs redis-server.</summary>
public sealed class RoomsBenchmark(ITestOutputHelper output)
{
    static readonly TimeSpan patience = TimeSpan.FromMinutes(2);

    // The shortest possible ball. One that is left alone takes a little longer.
    static readonly TimeSpan ball = TimeSpan.FromSeconds(5);

    readonly Host host = new(new());

    [Benchmark]
    public async Task A_thousand_duels_at_once_lose_nothing_and_deliver_within_twenty_round_trips_or_fifty_milliseconds()
    {
        using var server = Start();
        var node = await LogIn(server);
        await RoundTrip(await Meet(node, node)); // compiles both ends
        double lone = await RoundTrip(await Meet(node, node));
        var duels = await Meet(1000, _ => (node, node));

        double[] delays = await Play(duels);

        double median = delays[delays.Length / 2];
        // 1000 duels have 2000 players with 12 balls each, so this is index 23760 of 24000 sorted
        // delays, and the slowest one percent doesn't count.
        double slowest = delays[delays.Length * 99 / 100];
        output.WriteLine($"Round trip alone {lone:0.00} ms; {delays.Length} balls in {median:0.0} ms, 99 % in {slowest:0.0} ms");
        // A lone round trip of 1 ms allows 50 ms, and one of 4 ms allows 80 ms.
        Assert.InRange(slowest, 0, Math.Max(20 * lone, 50));
    }

    [Benchmark]
    public async Task When_a_node_is_killed_its_players_and_their_opponents_are_told_within_ten_seconds_and_the_others_play_on()
    {
        string port = FreePort();
        using var redis = Process.Start(
            new ProcessStartInfo("redis-server", ["--bind", "127.0.0.1", "--port", port, "--save", "", "--loglevel", "warning"])
        )!;
        try
        {
            using var first = Start(("serverRedis", $"127.0.0.1:{port}"));
            var doomed = await LogIn(first);
            using var second = Start(("serverRedis", $"127.0.0.1:{port}"));
            var lasting = await LogIn(second);
            var untouched = await Meet(100, _ => (lasting, lasting));
            // Even duels have their creator on the lasting node, odd ones their joiner, so the
            // kill cuts off players in both roles.
            var split = await Meet(100, i => i % 2 == 0 ? (lasting, doomed) : (doomed, lasting));
            // Shows that properties and calls cross between the nodes before one of them is
            // killed.
            await Play(split, balls: 1);

            var playing = Play(untouched, balls: 4);
            // The 200 players start within 4.975 s, so all have batted once before the kill, and
            // the last of their four balls comes about 15 s after it.
            await Task.Delay(ball);
            first.Kill();
            var since = Stopwatch.StartNew();
            await Task.WhenAll(
                split.Select((duel, i) => i % 2 == 0 ? AssertParted(duel[0], duel[1], i < 50) : AssertParted(duel[1], duel[0], i < 50))
            );
            // Next waits for up to two minutes, so a notice that comes after 20 s is still
            // measured and printed before the limit of ten seconds fails it.
            double told = since.Elapsed.TotalSeconds;

            output.WriteLine($"All were told in {told:0.0} s; the slowest ball of the other duels took {(await playing)[^1]:0} ms");
            Assert.InRange(told, 0, 10);
            await Meet(lasting, lasting);
        }
        finally
        {
            // Disposing a Process only releases the handle, and redis-server would run on.
            redis.Kill();
        }

        static async Task AssertParted(RoomLink survivor, RoomLink lost, bool batsOn)
        {
            // In half of the duels the survivor still sends something, in the other half it stays
            // silent, so the news must come with and without traffic.
            if (batsOn)
                survivor.Send(Table(1));
            await Next(lost, RoomEvent.Kind.Disconnected);
            await Next(survivor, RoomEvent.Kind.OtherLeft);
        }
    }

    static ServerProcess Start(params (string, string)[] settings) =>
        new(Directory.CreateTempSubdirectory("zorvanta-").FullName, [("serverRequestsPerMinute", "100000"), .. settings]);

    static string FreePort()
    {
        // Port 0 makes the system choose a free port. It is released on return, so that
        // redis-server can take it.
        using var probe = new TcpListener(IPAddress.Loopback, 0);
        probe.Start();
        return $"{((IPEndPoint)probe.LocalEndpoint).Port}";
    }

    static RoomRequest Table(int balls) =>
        new(RoomRequest.Kind.SetProperties)
        {
            Properties = new() { BALL_COMPLETE = balls, USERNAME = $"{Stopwatch.GetTimestamp()}" },
        };

    static async Task<RoomEvent> Next(RoomLink player, RoomEvent.Kind expected)
    {
        var news = await player.Events.ReadAsync().AsTask().WaitAsync(patience);
        Assert.Equal(expected, news.What);
        return news;
    }

    static async Task<RoomLink[]> Meet(RoomsAddress creator, RoomsAddress joiner)
    {
        string name = Guid.NewGuid().ToString();
        // The elements are awaited in order, so the room exists before the joiner asks for it.
        RoomLink[] duel = [await Enter(creator, RoomRequest.Kind.CreateRoom), await Enter(joiner, RoomRequest.Kind.JoinRoom)];
        await Next(duel[0], RoomEvent.Kind.OtherEntered);
        return duel;

        async Task<RoomLink> Enter(RoomsAddress node, RoomRequest.Kind how)
        {
            var player = new RoomLink(() => Task.FromResult<RoomsAddress?>(node), "1.0", new("player", new()));
            player.Send(new(how) { Name = name });
            await Next(player, RoomEvent.Kind.Ready);
            await Next(player, RoomEvent.Kind.Joined);
            return player;
        }
    }

    static async Task<RoomLink[][]> Meet(int count, Func<int, (RoomsAddress Creator, RoomsAddress Joiner)> nodes)
    {
        var duels = new RoomLink[count][];
        // The rooms open in parallel, but a duel keeps its index, and the node benchmark tells by
        // that index which player survives.
        await Parallel.ForAsync(0, count, async (i, _) => duels[i] = await Meet(nodes(i).Creator, nodes(i).Joiner));
        return duels;
    }

    /// <summary>The median in milliseconds.</summary>
    static async Task<double> RoundTrip(RoomLink[] duel)
    {
        var times = new double[60];
        for (int i = 0; i < times.Length; i++)
        {
            long start = Stopwatch.GetTimestamp();
            duel[0].Send(Table(i));
            await Next(duel[1], RoomEvent.Kind.PropertiesChanged);
            duel[1].Send(Table(i));
            await Next(duel[0], RoomEvent.Kind.PropertiesChanged);
            times[i] = Stopwatch.GetElapsedTime(start).TotalMilliseconds;
        }
        return times.Order().ElementAt(times.Length / 2);
    }

    /// <summary>Everybody bats. Returns the milliseconds in which each ball has reached the other player, in rising order.</summary>
    static async Task<double[]> Play(RoomLink[][] duels, int balls = 12)
    {
        RoomLink[] players = [.. duels.SelectMany(static duel => duel)];
        var watching = Task.WhenAll(players.Select(player => Task.Run(() => Watch(player))));
        // The starts are spread over the length of one ball, so the sends don't come in bursts: of
        // 2000 players, number 1000 begins after 2.5 s.
        await Task.WhenAll(players.Select((player, i) => Task.Run(() => Bat(player, ball * i / players.Length))));
        return [.. (await watching).SelectMany(static delays => delays).Order()];

        async Task Bat(RoomLink player, TimeSpan start)
        {
            for (int i = 0; i < balls; i++)
            {
                await Task.Delay(i == 0 ? start : ball);
                player.Send(Table(i));
                player.Send(new(RoomRequest.Kind.Call) { Call = new(RemoteCall.UpdateBothPlayersData) });
            }
        }

        async Task<double[]> Watch(RoomLink player)
        {
            var delays = new double[balls];
            for (int i = 0; i < balls; i++)
            {
                // The properties must arrive before the call, in the order in which Bat sent them.
                var table = (await Next(player, RoomEvent.Kind.PropertiesChanged)).Member!.Properties;
                await Next(player, RoomEvent.Kind.Called);
                // The opponent took this timestamp in the same process, so the two readings share
                // one clock.
                delays[i] = Stopwatch.GetElapsedTime(long.Parse(table.USERNAME)).TotalMilliseconds;
                Assert.Equal(i, table.BALL_COMPLETE);
            }
            return delays;
        }
    }

    /// <summary>
    /// Start gives each server its own data folder, so the same Ann can sign up on both nodes of
    /// the cluster.
    /// </summary>
    async Task<RoomsAddress> LogIn(ServerProcess server)
    {
        var address = await server.Address();
        using var connection = new ServerConnection(Task.FromResult<Uri?>(address), host.Settings) { RequestLimit = patience };
        await connection.Post(Endpoints.url_sign_up, ServerCommandTests.Ann.ToJson());
        return new(address, connection.Credential) { Cookies = connection.Cookies };
    }
}

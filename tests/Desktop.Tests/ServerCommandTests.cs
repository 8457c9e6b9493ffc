/*
 * Starts the server four times on one data folder and kills it each time while a player's run
 * count is being raised. The count of confirmed raises outlives each server, so the next start can
 * be checked against it. Post sends a record as JSON and reads the answer back.
 */
using Zorvanta.Game.Online;
using Zorvanta.Platform;
using Zorvanta.Protocol;

namespace Zorvanta.Desktop.Tests;

/// <summary>Tests the server as a program of its own, with the game's connection at the other end.</summary>
public sealed class ServerCommandTests
{
    internal static readonly User Ann = new()
    {
        fullname = "Ann",
        username = "ann",
        email = "ann@example.com",
        password = "cover drive",
        login_type = "1",
    };

    readonly string folder = Directory.CreateTempSubdirectory("zorvanta-").FullName;
    readonly Host host = new(new());

    [Fact]
    public async Task Killed_in_the_middle_of_its_work_the_server_has_lost_nothing_that_it_confirmed()
    {
        int confirmed = 0;
        for (int life = 0; life < 4; life++)
        {
            using var server = new ServerProcess(folder);
            using var connection = new ServerConnection(Task.FromResult<Uri?>(await server.Address()), host.Settings)
            {
                RequestLimit = TimeSpan.FromMinutes(2),
            };
            var totals = (await Post(connection, life == 0 ? Endpoints.url_sign_up : Endpoints.url_login, Ann))!.result.user_setting!;
            Assert.InRange(Wire.Number(totals.runs_scored), confirmed, confirmed + 1); // the last may be stored and not yet confirmed

            for (int pushes = 1; ; pushes++)
            {
                // The total is sent whole, not as a step. If the killed server had stored one more
                // than it confirmed, this sends the same number again and both counts agree.
                totals.runs_scored = Wire.Text(confirmed + 1);
                // A missing answer fails this pattern too, so a dead server ends the loop.
                if (await Post(connection, Endpoints.url_user_settings, totals) is not { response_code: "10013" })
                    break;
                confirmed++;
                // The kill comes 0, 3, 6 or 9 ms after the twentieth confirmed push, while more
                // are under way.
                if (pushes == 20)
                    _ = Task.Delay(life * 3).ContinueWith(_ => server.Kill(), TaskScheduler.Default);
            }
        }
        // Four lives with at least 20 confirmed pushes each make 80.
        Assert.InRange(confirmed, 80, int.MaxValue);
    }

    static async Task<Response?> Post(ServerConnection connection, string path, WireRecord request) =>
        Wire.Read<Response>((await connection.Post(path, request.ToJson())).Text ?? "");
}

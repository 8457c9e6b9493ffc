/*
 * Defines the "server" command and carries it out. Run reads the settings in the data folder, puts
 * the command line's addresses over them, checks these and keeps the server up until Interrupted
 * sees a signal. The exit code is 0 after a requested stop, and 1 if an address is wrong or the
 * server fails with one of the listed exceptions.
 */
using System.CommandLine;
using System.Data.Common;
using System.Net;
using System.Runtime.InteropServices;
using Microsoft.AspNetCore.Http;
using Microsoft.Extensions.Logging;
using Zorvanta.Desktop.Commands;
using Zorvanta.Platform;
using Zorvanta.Platform.Storage;
using Zorvanta.Server;

namespace Zorvanta.Desktop.Online;

/// <summary>Runs the game server alone, for many players, until it is told to stop.</summary>
static class ServerCommand
{
    public static Command Create()
    {
        var urls = Options.WithDefault("--urls", "Where to listen, parted by semicolons", "http://localhost:5280");
        var data = Options.WithDefault("--data", "The folder for its records and settings", DataFolder.OfSystem("Zorvanta Server"));
        var command = new Command("server", "Run the game server alone, without window or sound") { urls, data };
        command.SetAction(given => Run(given.GetRequiredValue(urls), new DataFolder(given.GetRequiredValue(data))));
        return command;
    }

    static async Task<int> Run(string urls, DataFolder folder)
    {
        var settings = new Settings(new AssetFolder(new HostOptions().AssetPath), folder, new Log(Console.Error));
        var options = ServerSettings.Read(settings, folder.Path) with
        {
            Urls = urls,
            HasRooms = true,
            // The host would repeat why the server can't start.
            Logging = static log => log.AddSimpleConsole().AddFilter("Microsoft.Extensions.Hosting.Internal.Host", LogLevel.None),
        };
        if (Array.Find(urls.Split(';'), static url => !IsAddress(url)) is { } wrong)
        {
            await Console.Error.WriteLineAsync($"The server can't listen on \"{wrong}\". An address looks like http://localhost:5280.");
            return 1;
        }
        try
        {
            await using var server = await GameServer.StartAsync(options);
            Console.WriteLine($"Listening on {string.Join(" and ", server.Addresses)}");
            // The server lives until this returns. Leaving the block then disposes of it before
            // the program ends.
            await Interrupted();
            return 0;
        }
        catch (Exception e)
            when (e
                    is IOException
                        or InvalidDataException
                        or InvalidOperationException
                        or ArgumentException
                        or FormatException
                        or DbException
            )
        {
            await Console.Error.WriteLineAsync($"The server can't start: {e.Message}");
            return 1;
        }
    }

    static bool IsAddress(string url)
    {
        try
        {
            // Parse lets a port such as 70000 through, so the comparison with 65535 has to catch
            // it. Text without a scheme makes Parse throw instead.
            return BindingAddress.Parse(url).Port <= IPEndPoint.MaxPort;
        }
        catch (FormatException)
        {
            return false;
        }
    }

    static async Task Interrupted()
    {
        // With this option the shutdown after the await doesn't run inside the signal handler,
        // which can return at once.
        var stop = new TaskCompletionSource(TaskCreationOptions.RunContinuationsAsynchronously);
        using var byKeys = PosixSignalRegistration.Create(PosixSignal.SIGINT, Stop);
        using var bySystem = PosixSignalRegistration.Create(PosixSignal.SIGTERM, Stop);
        await stop.Task;

        // The first signal gets true, which cancels the system's default and leaves time for an
        // orderly stop. A second one gets false, so the default applies and ends the program even
        // if the stop hangs.
        void Stop(PosixSignalContext signal) => signal.Cancel = stop.TrySetResult();
    }
}

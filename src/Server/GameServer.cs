using Microsoft.AspNetCore.Builder;
using Microsoft.AspNetCore.Hosting;
using Microsoft.AspNetCore.Identity;
using Microsoft.Extensions.Configuration;
using Microsoft.Extensions.DependencyInjection;
using Microsoft.Extensions.Hosting;
using Microsoft.Extensions.Logging;
using Zorvanta.Server.Accounts;
using Zorvanta.Server.Campaigns;
using Zorvanta.Server.Careers;
using Zorvanta.Server.Events;
using Zorvanta.Server.Http;
using Zorvanta.Server.Rankings;
using Zorvanta.Server.Rooms;
using Zorvanta.Server.Storage;
using Zorvanta.Server.Storage.Tables;

namespace Zorvanta.Server;

/// <summary>A running game server, inside the game for a single player, or on a machine of its own for many.</summary>
public sealed class GameServer : IAsyncDisposable
{
    readonly WebApplication app;

    GameServer(WebApplication app) => this.app = app;

    /// <summary>The addresses at which it listens, with their real ports.</summary>
    public IReadOnlyList<Uri> Addresses => [.. app.Urls.Select(url => new Uri(url))];

    internal IServiceProvider Services => app.Services;

    /// <summary>Brings the tables up to date, reads events and campaigns, and listens.</summary>
    public static Task<GameServer> StartAsync(ServerOptions options, CancellationToken cancel = default)
    {
        var builder = CreateBuilder(options);
        AddServices(builder.Services, options);
        if (options.HasRooms)
            builder.Services.AddRooms(options);
        return Listen(builder.Build(), Prepare, cancel);

        Task Prepare(WebApplication app)
        {
            app.UseRouting();
            app.UseRateLimiter();
            app.UseAuthentication();
            Routes.Map(app);
            if (options.HasRooms)
                app.MapRooms(needsLogIn: true);
            return GameDatabase.MigrateAsync(app.Services, cancel);
        }
    }

    /// <summary>Starts only the rooms of duels, for the copies of the game on one machine.</summary>
    public static Task<GameServer> StartRoomsAsync(ServerOptions options, CancellationToken cancel = default)
    {
        var builder = CreateBuilder(options);
        builder.Services.AddRooms(options);
        return Listen(builder.Build(), Prepare, cancel);

        static Task Prepare(WebApplication app)
        {
            app.MapRooms(needsLogIn: false);
            return Task.CompletedTask;
        }
    }

    /// <summary>Answers the requests that it is working on, and stops.</summary>
    public async ValueTask DisposeAsync()
    {
        await app.StopAsync();
        await app.DisposeAsync();
    }

    static async Task<GameServer> Listen(WebApplication app, Func<WebApplication, Task> prepare, CancellationToken cancel)
    {
        try
        {
            await prepare(app);
            await app.StartAsync(cancel);
            return new GameServer(app);
        }
        catch
        {
            await app.StopAsync(cancel); // The rooms have started already when binding the port fails.
            await app.DisposeAsync();
            throw;
        }
    }

    /// <summary>A web host without services. It watches no files, and doesn't handle the process's signals.</summary>
    static WebApplicationBuilder CreateBuilder(ServerOptions options)
    {
        var builder = WebApplication.CreateEmptyBuilder(new());
        builder.Configuration.AddEnvironmentVariables("ZORVANTA_"); // such as ZORVANTA_Kestrel__Certificates__Default__Path for https
        builder.WebHost.UseUrls(options.Urls);
        builder.WebHost.UseKestrel(kestrel =>
        {
            kestrel.Configure(builder.Configuration.GetSection("Kestrel"));
            kestrel.AddServerHeader = false;
            kestrel.Limits.MaxRequestBodySize = RequestGate.LargestBody;
        });
        options.Logging?.Invoke(builder.Logging.SetMinimumLevel(LogLevel.Warning));
        builder.Services.AddRoutingCore().AddSingleton(options).AddSingleton<IHostLifetime, OwnedLifetime>();
        return builder;
    }

    static void AddServices(IServiceCollection services, ServerOptions options)
    {
        services.AddDbContextPool<GameDatabase>(database => GameDatabase.Choose(database, options));
        services.AddSessions(options);
        services.AddRateLimits(options);
        services.Configure<PasswordHasherOptions>(hasher => hasher.IterationCount = options.HashIterations);
        services.AddSingleton<IPasswordHasher<StoredAccount>, PasswordHasher<StoredAccount>>();
        services.AddSingleton(new EventCalendar(ContentFile.Read<EventPlan>(options, "events.json")));
        services.AddSingleton(ContentFile.Read<Campaign>(options, "campaigns.json"));
        services.AddSingleton<GuessLimit>();
        services.AddSingleton<KnownDevices>();
        services.AddScoped<AccountService>();
        services.AddScoped<ScoreKeeper>();
        services.AddScoped<RankingService>();
        services.AddScoped<EventService>();
        services.AddScoped<CampaignService>();
        services.AddScoped<CareerService>();
        services.AddScoped<FriendService>();
    }
}

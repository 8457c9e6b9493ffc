using Microsoft.Extensions.Hosting;

namespace Zorvanta.Server;

/// <summary>
/// The code that starts the server also stops it. The framework's own lifetime would take Ctrl+C away from the game around it.
/// </summary>
sealed class OwnedLifetime : IHostLifetime
{
    public Task WaitForStartAsync(CancellationToken cancellationToken) => Task.CompletedTask;

    public Task StopAsync(CancellationToken cancellationToken) => Task.CompletedTask;
}

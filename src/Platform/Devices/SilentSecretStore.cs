using System.Collections.Concurrent;

namespace Zorvanta.Platform.Devices;

/// <summary>Keeps secrets in memory, for as long as it lives.</summary>
sealed class SilentSecretStore : ISecretStore
{
    readonly ConcurrentDictionary<string, string> secrets = [];

    public Task<string> Read(string name) => Task.FromResult(secrets.GetValueOrDefault(name, ""));

    public void Write(string name, string secret) => secrets[name] = secret;
}

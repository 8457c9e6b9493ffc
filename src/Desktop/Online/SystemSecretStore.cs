using System.Text;
using Microsoft.Identity.Client.Extensions.Msal;
using Zorvanta.Platform.Devices;
using Zorvanta.Platform.Storage;

namespace Zorvanta.Desktop.Online;

/// <summary>
/// Uses Windows' data protection, the macOS keychain or the Linux keyring. Without one, nothing is stored: a password never lies in a plain
/// file.
/// </summary>
/// <param name="installation">Keeps the secrets of two data folders apart.</param>
sealed class SystemSecretStore(DataFolder folder, string installation) : ISecretStore
{
    Task last = Task.CompletedTask;

    public Task<string> Read(string name) => InTurn(name, static entry => Encoding.UTF8.GetString(entry.ReadData()));

    public void Write(string name, string secret) => InTurn(name, entry =>
        {
            if (secret == "")
                entry.Clear(ignoreExceptions: true);
            else
                entry.WriteData(Encoding.UTF8.GetBytes(secret));
            return "";
        });

    /// <summary>Runs on another thread, after everything that was asked before.</summary>
    Task<string> InTurn(string name, Func<Storage, string> use)
    {
        lock (folder)
        {
            var next = last.ContinueWith(_ => Use(name, use), TaskScheduler.Default);
            last = next;
            return next;
        }
    }

    string Use(string name, Func<Storage, string> use)
    {
        try
        {
            var place = new StorageCreationPropertiesBuilder($"{name}.secret", folder.Path)
                .WithMacKeyChain("Zorvanta", $"{installation}/{name}")
                .WithLinuxKeyring("game.zorvanta", "default", "Zorvanta", new("installation", installation), new("name", name));
            var entry = Storage.Create(place.Build());
            entry.VerifyPersistence();
            return use(entry);
        }
        catch (Exception e) when (e is not OutOfMemoryException) // each system fails in a way of its own
        {
            return "";
        }
    }
}

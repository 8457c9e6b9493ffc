namespace Zorvanta.Platform.Devices;

/// <summary>The system's store for passwords. It may ask the player before it opens, so nothing here waits for it.</summary>
public interface ISecretStore
{
    /// <summary>The secret that was last written under the name. Empty when there is none, or no store.</summary>
    Task<string> Read(string name);

    /// <summary>An empty secret removes the entry.</summary>
    void Write(string name, string secret);
}

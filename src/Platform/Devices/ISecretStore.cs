namespace Zorvanta.Platform.Devices;

/// <summary>The system's store for passwords. It may ask the player before it opens, so nobody waits for it.</summary>
public interface ISecretStore
{
    /// <summary>Reads the secret under a name. It is empty if there is none, or no store.</summary>
    Task<string> Read(string name);

    void Write(string name, string secret);
}

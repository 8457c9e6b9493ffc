using System.Text;

namespace Zorvanta.Protocol;

/// <summary>The two keys that every request carries. They are in every copy of the game, so they prove nobody: sessions do that.</summary>
public sealed class ServiceCredential(string myAccessKey, string mySecretKey)
{
    /// <summary>The value of the Authorization header.</summary>
    public string Header { get; } = "Basic " + Convert.ToBase64String(Encoding.UTF8.GetBytes($"{myAccessKey}:{mySecretKey}"));
}

using System.Text;

namespace Zorvanta.Protocol;

/// <summary>The two keys of every request. Every copy of the game has them, so they don't prove who asks. Sessions do that.</summary>
public sealed class ServiceCredential(string myAccessKey, string mySecretKey)
{
    public string Header { get; } = "Basic " + Convert.ToBase64String(Encoding.UTF8.GetBytes($"{myAccessKey}:{mySecretKey}"));
}

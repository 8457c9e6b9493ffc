using System.Net;
using Zorvanta.Platform.Devices;
using Zorvanta.Protocol;

namespace Zorvanta.Game.Online;

/// <summary>
/// Keeps the cookie by which the server knows this machine until the next run, so that the player can log in while strangers guess his
/// password. It is stored beside the password, and sent only to the server that has issued it.
/// </summary>
sealed class DeviceMemory(ISecretStore secrets, CookieContainer cookies, Uri server)
{
    const string SecretName = "KNOWN_DEVICE";

    // The system may ask the player before it opens its store of secrets. If he doesn't answer in time, he logs in without the cookie.
    static readonly TimeSpan longestWait = TimeSpan.FromSeconds(3);

    string? Cookie => cookies.GetCookies(server)[DeviceCookie.Name]?.Value;

    public async Task Restore()
    {
        if (Cookie != null)
            return;
        try
        {
            string[] kept = (await secrets.Read(SecretName).WaitAsync(longestWait)).Split(' ');
            if (kept is [var host, var value] && host == server.Host)
                cookies.Add(server, new Cookie(DeviceCookie.Name, value, "/"));
        }
        catch (Exception e) when (e is TimeoutException or CookieException) { }
    }

    public void Keep()
    {
        if (Cookie is { } value)
            secrets.Write(SecretName, $"{server.Host} {value}");
    }
}

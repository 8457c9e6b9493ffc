using System.Security.Cryptography;
using Microsoft.AspNetCore.DataProtection;
using Microsoft.AspNetCore.Http;

namespace Zorvanta.Server.Accounts;

/// <summary>
/// Tells an account's owner from strangers who guess at his password: every machine that has logged in gets a cookie that only the servers can
/// write and read. It opens nothing, but its wrong passwords are counted apart.
/// </summary>
sealed class KnownDevices(IDataProtectionProvider keys)
{
    const int MostAccounts = 10;

    // No name holds it.
    const char Separator = '\0';

    static readonly TimeSpan lifetime = TimeSpan.FromDays(365);

    readonly IDataProtector protector = keys.CreateProtector(nameof(KnownDevices));

    /// <summary>Under which name the wrong passwords for an account are counted: that of the machine if it is known, else all strangers'.</summary>
    public string GuesserOf(HttpContext http, string nameKey)
    {
        var (device, accounts) = Read(http);
        return accounts.Contains(nameKey) ? $"{device}{Separator}{nameKey}" : nameKey;
    }

    /// <summary>The player has just proved who he is.</summary>
    public void Remember(HttpContext http, string nameKey)
    {
        var (device, accounts) = Read(http);
        string[] latest = [.. accounts.Where(account => account != nameKey).TakeLast(MostAccounts - 1), nameKey];
        var cookie = new CookieOptions
        {
            HttpOnly = true,
            Secure = http.Request.IsHttps,
            SameSite = SameSiteMode.Lax,
            MaxAge = lifetime,
        };
        http.Response.Cookies.Append(DeviceCookie.Name, protector.Protect(string.Join(Separator, [device, .. latest])), cookie);
    }

    /// <summary>A new device without accounts stands for a cookie that is missing or that no server has written.</summary>
    (string Device, string[] Accounts) Read(HttpContext http)
    {
        try
        {
            if (http.Request.Cookies[DeviceCookie.Name] is { } cookie)
            {
                string[] words = protector.Unprotect(cookie).Split(Separator);
                return (words[0], words[1..]);
            }
        }
        catch (CryptographicException) { }
        return ($"{Guid.NewGuid():N}", []);
    }
}

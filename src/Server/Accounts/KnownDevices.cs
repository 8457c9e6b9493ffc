using System.Security.Cryptography;
using Microsoft.AspNetCore.DataProtection;
using Microsoft.AspNetCore.Http;

namespace Zorvanta.Server.Accounts;

/// <summary>
/// Tells an account's owner from strangers who guess his password. Every machine that has logged in gets an encrypted cookie. It opens no
/// account, but wrong passwords from that machine are counted apart from those of strangers.
/// </summary>
sealed class KnownDevices(IDataProtectionProvider keys)
{
    const int MostAccounts = 10;

    // No user name contains it.
    const char Separator = '\0';

    static readonly TimeSpan lifetime = TimeSpan.FromDays(365);

    readonly IDataProtector protector = keys.CreateProtector(nameof(KnownDevices));

    /// <summary>Under which name wrong passwords are counted: each known machine has one, and all strangers share one.</summary>
    public string GuesserOf(HttpContext http, string nameKey)
    {
        var (device, accounts) = Read(http);
        return accounts.Contains(nameKey) ? $"{device}{Separator}{nameKey}" : nameKey;
    }

    /// <summary>Makes this machine known for an account whose password it has just sent.</summary>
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

    /// <summary>If the cookie is missing or forged, this is a new machine without accounts.</summary>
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

using System.Globalization;
using System.Security.Claims;
using System.Security.Cryptography.X509Certificates;
using Microsoft.AspNetCore.Authentication;
using Microsoft.AspNetCore.Authentication.Cookies;
using Microsoft.AspNetCore.DataProtection;
using Microsoft.AspNetCore.DataProtection.KeyManagement;
using Microsoft.AspNetCore.Http;
using Microsoft.Extensions.DependencyInjection;
using Microsoft.Extensions.Logging;
using Zorvanta.Server.Storage;

namespace Zorvanta.Server.Http;

/// <summary>A cookie tells whose request it is. Its keys lie in the database, so it holds on every node and over a restart.</summary>
static class Sessions
{
    const string Scheme = CookieAuthenticationDefaults.AuthenticationScheme;

    public static void AddSessions(this IServiceCollection services, ServerOptions options)
    {
        var keys = services.AddDataProtection().SetApplicationName("Zorvanta").PersistKeysToDbContext<GameDatabase>();
        if (options.KeyCertificate != "")
            keys.ProtectKeysWithCertificate(X509Certificate2.CreateFromPemFile(options.KeyCertificate));
        else if (options.ConnectionString == "")
            services.AddLogging(static log => log.AddFilter(typeof(XmlKeyManager).FullName, LogLevel.Error)); // nobody else can read the file
        services.AddAuthentication(Scheme).AddCookie(session => session.Cookie.Name = "zorvanta_session");
    }

    public static Task BeginSession(this HttpContext http, long accountId) =>
        http.SignInAsync(new ClaimsPrincipal(new ClaimsIdentity([new Claim(ClaimTypes.NameIdentifier, Wire.Text(accountId))], Scheme)));

    /// <summary>The account that is logged in, if any.</summary>
    public static long? AccountId(this HttpContext http) =>
        long.TryParse(http.User.FindFirstValue(ClaimTypes.NameIdentifier), CultureInfo.InvariantCulture, out long id) ? id : null;
}

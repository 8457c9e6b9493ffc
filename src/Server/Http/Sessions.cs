/*
 * Sets up the session cookie, issues it, reads the account from it and ends it early. The cookie
 * carries the account id and a random session id, and no list of live sessions is kept. Only ended
 * ones are stored: EndSession adds them, and RejectEnded looks them up when a cookie is validated.
 */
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
using Zorvanta.Server.Storage.Tables;

namespace Zorvanta.Server.Http;

/// <summary>Recognises users by a cookie. Its keys are in the database, so it is valid on every node and after a restart.</summary>
static class Sessions
{
    const string Scheme = CookieAuthenticationDefaults.AuthenticationScheme;

    /// <summary>
    /// Serves both as the cookie's life and as the time that an ended session is remembered. The
    /// second must not be shorter, or an ended cookie would work again.
    /// </summary>
    static readonly TimeSpan lifetime = TimeSpan.FromDays(14);

    public static void AddSessions(this IServiceCollection services, ServerOptions options)
    {
        // Nodes must share the application name as well as the keys, or they can't read each
        // other's cookies.
        var keys = services.AddDataProtection().SetApplicationName("Zorvanta").PersistKeysToDbContext<GameDatabase>();
        // Given one path, this reads the certificate and its private key from the same file, so
        // the file must hold both.
        if (options.KeyCertificate != "")
            keys.ProtectKeysWithCertificate(X509Certificate2.CreateFromPemFile(options.KeyCertificate));
        else if (options.ConnectionString == "")
            // The key manager warns of an unencrypted file, which nobody else can read.
            services.AddLogging(static log => log.AddFilter(typeof(XmlKeyManager).FullName, LogLevel.Error));
        services
            .AddAuthentication(Scheme)
            .AddCookie(static session =>
            {
                session.Cookie.Name = "zorvanta_session";
                session.ExpireTimeSpan = lifetime;
                session.Events.OnValidatePrincipal = RejectEnded;
            });
    }

    public static Task BeginSession(this HttpContext http, long accountId)
    {
        // The random id belongs to one login, so ending it leaves the account's sessions on other
        // devices alone.
        Claim[] claims = [new(ClaimTypes.NameIdentifier, Wire.Text(accountId)), new(ClaimTypes.Sid, $"{Guid.NewGuid():N}")];
        return http.SignInAsync(new ClaimsPrincipal(new ClaimsIdentity(claims, Scheme)));
    }

    /// <summary>Makes the session's cookie invalid, and so any stolen copy of it.</summary>
    public static async Task EndSession(this HttpContext http, GameDatabase database, DateTimeOffset now)
    {
        long time = now.ToUnixTimeSeconds();
        // Rows past their time can go, since the cookies they block have expired by then.
        await database.EndedSessions.Where(session => session.ForgetAfter < time).ExecuteDeleteAsync();
        // Signing out only tells the browser to drop its cookie. This row is what stops a copy.
        if (http.User.FindFirstValue(ClaimTypes.Sid) is { } id)
            await database.TryAdd(new EndedSession { Id = id, ForgetAfter = (now + lifetime).ToUnixTimeSeconds() });
        await http.SignOutAsync(Scheme);
    }

    /// <summary>
    /// Null if nobody is logged in or the claim isn't a number.
    /// </summary>
    public static long? AccountId(this HttpContext http) =>
        long.TryParse(http.User.FindFirstValue(ClaimTypes.NameIdentifier), CultureInfo.InvariantCulture, out long id) ? id : null;

    /// <summary>
    /// A rejected request goes on without a user, so AccountId gives null for it. The database
    /// comes from the request's services because this handler outlives any single request.
    /// </summary>
    static async Task RejectEnded(CookieValidatePrincipalContext session)
    {
        var database = session.HttpContext.RequestServices.GetRequiredService<GameDatabase>();
        if (session.Principal?.FindFirstValue(ClaimTypes.Sid) is { } id && await database.EndedSessions.AnyAsync(ended => ended.Id == id))
            session.RejectPrincipal();
    }
}

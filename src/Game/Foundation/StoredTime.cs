using System.Globalization;
using Zorvanta.Platform;

namespace Zorvanta.Game.Foundation;

/// <summary>Moments in the preference store, for waits that go on while the game is closed.</summary>
static class StoredTime
{
    public static void Stamp(string key) =>
        Host.Current.Preferences.Set(key, Host.Current.Time.Calendar().ToString("O", CultureInfo.InvariantCulture));

    public static TimeSpan? Since(string key)
    {
        string stored = Host.Current.Preferences.Get(key, "");
        if (!DateTime.TryParseExact(stored, "O", CultureInfo.InvariantCulture, DateTimeStyles.RoundtripKind, out var moment))
            return null;
        // In universal time, so that summer time neither shortens nor lengthens a wait.
        var since = Host.Current.Time.Calendar().ToUniversalTime() - moment.ToUniversalTime();
        return since >= TimeSpan.Zero ? since : null; // a clock that was set back must not make a wait last for months
    }
}

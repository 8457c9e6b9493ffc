using System.Globalization;
using Zorvanta.Platform.Storage;

namespace Zorvanta.Game.Career.Challenges;

/// <summary>How far the player has come through a list. The numbers are stored as text, and begin at 1.</summary>
static class Unlocks
{
    public static int Unlocked(this PreferenceStore store, string key) =>
        int.TryParse(store.Get(key, "1"), CultureInfo.InvariantCulture, out int id) ? id : 1;

    public static void Unlock(this PreferenceStore store, string key, int id) => store.Set(key, id.ToString(CultureInfo.InvariantCulture));
}

using Zorvanta.Platform.Storage;

namespace Zorvanta.Game.Foundation;

/// <summary>The player's energy. Each challenge takes one bar, and <see cref="EnergyRefill"/> brings them all back after a wait.</summary>
static class Energy
{
    public static int Bars(PreferenceStore store) => store.Get(GameData.PREFS_TOTAL_ENERGY, GameData.TOTAL_ENERGY_BARS);

    public static void Refill(PreferenceStore store) => store.Set(GameData.PREFS_TOTAL_ENERGY, GameData.TOTAL_ENERGY_BARS);

    /// <summary>Gives or takes a bar. More than all bars can't be had.</summary>
    public static void Add(PreferenceStore store, int bars) =>
        store.Set(GameData.PREFS_TOTAL_ENERGY, Math.Min(Bars(store) + bars, GameData.TOTAL_ENERGY_BARS));
}

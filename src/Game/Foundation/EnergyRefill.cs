using Zorvanta.Platform;
using Zorvanta.Platform.Scenes;

namespace Zorvanta.Game.Foundation;

/// <summary>Refills the energy once the player has rested long enough since the last spent bar.</summary>
sealed class EnergyRefill : Component
{
    /// <summary>Despite its name, this is the time that has passed since a bar was last spent; zero if none is known.</summary>
    public static TimeSpan GetRemainingEnergyRefillTime() => StoredTime.Since(GameData.PREFS_LAST_SAVED_ENERGY_TIME) ?? TimeSpan.Zero;

    /// <summary>Minutes and seconds until the energy is full.</summary>
    public static string GetRefillCountdown()
    {
        int seconds = Math.Max((int)Math.Round(GameData.ENERGY_REFILL_WAIT_SECS - GetRemainingEnergyRefillTime().TotalSeconds), 0);
        return $"{seconds / 60:00}:{seconds % 60:00}";
    }

    /// <summary>Takes one bar, and restarts the wait for the refill. Returns false if there is none.</summary>
    public static bool SpendEnergy()
    {
        var store = Host.Current.Preferences;
        if (Energy.Bars(store) < 1)
            return false;
        Transaction.Run(() =>
        {
            Energy.Add(store, -1);
            StoredTime.Stamp(GameData.PREFS_LAST_SAVED_ENERGY_TIME);
        });
        return true;
    }

    public void Init()
    {
        if (StoredTime.Since(GameData.PREFS_LAST_SAVED_ENERGY_TIME) == null)
            Energy.Refill(Host.Preferences);
        else
            RefillEnergyBasedOnTime();
    }

    public void RefillEnergyBasedOnTime()
    {
        if (GetRemainingEnergyRefillTime().TotalSeconds >= GameData.ENERGY_REFILL_WAIT_SECS)
            Energy.Refill(Host.Preferences);
    }

    protected override void OnCreate() => Init();
}

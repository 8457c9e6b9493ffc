using Zorvanta.Game.Foundation;
using Zorvanta.Platform;
using Zorvanta.Platform.Drawing;

namespace Zorvanta.Game.Screens.Settings;

/// <summary>How much work goes into a frame. It is first chosen to suit the machine, and from then on by the player.</summary>
static class GraphicsLevel
{
    public const int Low = 1;
    public const int Medium = 2;
    public const int High = 3;

    public static int Stored(Host host) => host.Preferences.Get(GameData.PREFS_GRAPHICS_LEVEL, High);

    public static bool IsChosen(Host host) => host.Preferences.IsOn(GameData.FIRSTTIME_GRAPHICS_SETUP);

    /// <summary>Applies the stored level. The first time, that is the one that suits the machine.</summary>
    public static void ApplyFirstOrStored(Host host)
    {
        Apply(host, IsChosen(host) ? Stored(host) : Suitable(host));
        host.Preferences.Switch(GameData.FIRSTTIME_GRAPHICS_SETUP, true);
    }

    /// <summary>Does nothing for a number that is no level.</summary>
    public static void Apply(Host host, int level)
    {
        if (level is < Low or > High)
            return;
        host.Device.Quality = (Quality)(level - Low);
        host.Preferences.Set(GameData.PREFS_GRAPHICS_LEVEL, level);
    }

    // Processors can't draw shadows fast enough for a game, however many there are.
    static int Suitable(Host host) =>
        host.Device switch
        {
            { HasGraphicsCard: false } or { ProcessorCount: <= 4 } => Low,
            { ProcessorCount: < 8 } => Medium,
            _ => High,
        };
}

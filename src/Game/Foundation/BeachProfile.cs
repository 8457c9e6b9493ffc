using Zorvanta.Platform.Storage;

namespace Zorvanta.Game.Foundation;

/// <summary>
/// Makes the game one of beach cricket, by overriding what the screens have chosen. The build's setting "beachProfile" switches it off.
/// </summary>
static class BeachProfile
{
    static readonly (string Key, int Value)[] preferences =
    [
        (GameData.PREFS_ACTION_REPLAY, 1),
        (GameData.PREFS_ENABLE_BALLTRAIL, 0),
        (GameData.PREFS_ENABLE_CHEERLEADERS, 0),
        (GameData.PREFS_HAWK_EYE, 0),
        (GameData.PREFS_WAGON_WHEEL, 0),
    ];

    public static bool IsOn(Settings settings) => settings.Switch("beachProfile", true);

    public static void Apply(PreferenceStore store)
    {
        MatchSetup.Choose(store, pitchType: GameData.PITCH_DEAD, matchTime: GameData.TIME_DUSK);
        foreach (var (key, value) in preferences)
            store.Set(key, value);
    }
}

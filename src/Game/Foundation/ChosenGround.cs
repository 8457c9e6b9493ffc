using System.Globalization;
using Zorvanta.Platform.Storage;

namespace Zorvanta.Game.Foundation;

/// <summary>
/// Beaches and stadiums share the key of the chosen ground, and their ids overlap. A second key names the format for which a beach was
/// chosen.
/// </summary>
static class ChosenGround
{
    public static bool IsBeach(PreferenceStore store) => store.Get(GameData.PREFS_BEACH_FORMAT, 0) == MatchSetup.FormatIn(store);

    /// <summary>Empty if none has been chosen yet.</summary>
    public static string Id(PreferenceStore store) => store.Get(GameData.PREFS_SELECTED_STADIUM, "");

    /// <summary>Whether it is a street, or the ground of a school or club, which has no stands and only one pitch.</summary>
    public static bool IsRough(string stadiumId) => stadiumId is "3" or "12" or "13";

    /// <summary>On beaches and rough grounds, only a few dozen people stand round the field.</summary>
    public static bool HasStands(PreferenceStore store) => !IsBeach(store) && !IsRough(store.Get(GameData.PREFS_SELECTED_STADIUM, "1"));

    public static int BeachNumber(PreferenceStore store) =>
        int.TryParse(Id(store), CultureInfo.InvariantCulture, out int number) ? number : 1;

    public static void ChooseBeach(PreferenceStore store, int number) =>
        Restore(store, number.ToString(CultureInfo.InvariantCulture), isBeach: true, MatchSetup.FormatIn(store));

    public static void ChooseStadium(PreferenceStore store, string id) => Restore(store, id, isBeach: false, MatchSetup.FormatIn(store));

    /// <summary>Chooses the ground of a saved match, whose format may not be the stored one yet.</summary>
    public static void Restore(PreferenceStore store, string id, bool isBeach, int format)
    {
        MatchSetup.Choose(store, stadiumId: id);
        store.Set(GameData.PREFS_BEACH_FORMAT, isBeach ? format : 0);
    }
}

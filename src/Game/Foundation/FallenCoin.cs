using Zorvanta.Platform.Storage;

namespace Zorvanta.Game.Foundation;

/// <summary>
/// How the toss of the coming match ended. It is kept until that match has begun, so that nobody can toss again by leaving.
/// </summary>
static class FallenCoin
{
    const string Key = "PREFS_FALLEN_COIN_";

    /// <summary>Empty as long as nobody has tossed for a match of this kind between these two teams.</summary>
    public static string Read(PreferenceStore store)
    {
        string match = MatchIn(store);
        string kept = store.Get(KeyIn(store), "");
        return kept.StartsWith(match, StringComparison.Ordinal) ? kept[match.Length..] : "";
    }

    public static void Keep(PreferenceStore store, string toss) => store.Set(KeyIn(store), MatchIn(store) + toss);

    public static void PickUp(PreferenceStore store)
    {
        if (store.Has(KeyIn(store)))
            store.Set(KeyIn(store), "");
    }

    static string KeyIn(PreferenceStore store) => $"{Key}{MatchSetup.FormatIn(store)}";

    static string MatchIn(PreferenceStore store)
    {
        var (opponent, player) = MatchSetup.SidesIn(store);
        return $"{player} {opponent} ";
    }
}

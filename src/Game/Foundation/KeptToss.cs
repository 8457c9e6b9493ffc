using Zorvanta.Platform.Storage;

namespace Zorvanta.Game.Foundation;

/// <summary>
/// The result of the toss for the next match. It is kept until that match has begun, so that nobody can leave and toss again.
/// </summary>
static class KeptToss
{
    const string KeyPrefix = "PREFS_FALLEN_COIN_";

    /// <summary>The result, or an empty text if there was no toss for a match of this format between these teams.</summary>
    public static string Read(PreferenceStore store)
    {
        string teams = TeamsIn(store);
        string kept = store.Get(KeyIn(store), "");
        return kept.StartsWith(teams, StringComparison.Ordinal) ? kept[teams.Length..] : "";
    }

    public static void Keep(PreferenceStore store, string toss) => store.Set(KeyIn(store), TeamsIn(store) + toss);

    public static void Forget(PreferenceStore store)
    {
        if (store.Has(KeyIn(store)))
            store.Set(KeyIn(store), "");
    }

    static string KeyIn(PreferenceStore store) => $"{KeyPrefix}{MatchSetup.FormatIn(store)}";

    static string TeamsIn(PreferenceStore store)
    {
        var (opponent, player) = MatchSetup.SidesIn(store);
        return $"{player} {opponent} ";
    }
}

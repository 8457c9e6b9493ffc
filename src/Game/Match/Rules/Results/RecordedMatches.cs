namespace Zorvanta.Game.Match.Rules.Results;

/// <summary>
/// Which matches a record holds already, as a text that is stored in it. Only one match of a format can be under way, so the last of
/// each format is all there is to remember.
/// </summary>
static class RecordedMatches
{
    /// <summary>An id that no other match has.</summary>
    public static string NewId(int format) => FormattableString.Invariant($"{format}-{Guid.NewGuid():N}");

    public static bool Hold(string booked, string matchId) => booked.Split(';').Contains(matchId);

    public static string With(string booked, string matchId)
    {
        var others = booked.Split(';', StringSplitOptions.RemoveEmptyEntries).Where(id => FormatOf(id) != FormatOf(matchId));
        return string.Join(';', others.Append(matchId));
    }

    static string FormatOf(string matchId) => matchId.Split('-')[0];
}

namespace Zorvanta.Game.Match.Rules.Results;

/// <summary>
/// Tells which matches a record has already, from a text that is stored in it. Only one match of a format can be in progress, so the text
/// only holds the last one of each format.
/// </summary>
static class RecordedMatches
{
    public static string NewId(int format) => FormattableString.Invariant($"{format}-{Guid.NewGuid():N}");

    public static bool Hold(string booked, string matchId) => booked.Split(';').Contains(matchId);

    public static string With(string booked, string matchId)
    {
        var others = booked.Split(';', StringSplitOptions.RemoveEmptyEntries).Where(id => FormatOf(id) != FormatOf(matchId));
        return string.Join(';', others.Append(matchId));
    }

    static string FormatOf(string matchId) => matchId.Split('-')[0];
}

using Zorvanta.Game.Foundation;

namespace Zorvanta.Game.Match.Career;

/// <summary>
/// Reads a career's texts: the fixture of a stage, one entry for each match with the opponent, "_" and 0 not played, 1 won,
/// 2 lost or tied, each followed by ":"; and the cups won.
/// </summary>
public static class CareerStages
{
    static readonly string[] knockouts = ["_QF", "_SF", "_F", "_E"];

    /// <summary>The stages of the first run, then the repeating ones round and round.</summary>
    public static string GetStageId(int stageNum)
    {
        var (first, again) = (GameData.MYCAREER_STAGE_BASIC_CYCLE, GameData.MYCAREER_STAGE_REPEATING_CYCLE);
        int place = Math.Max(stageNum, 1) - 1;
        return place < first.Length ? first[place] : again[(place - first.Length) % again.Length];
    }

    public static bool IsTournamentStage(string stageId) => EndsWith(stageId, "_TP") || EndsWith(stageId, "_TC");

    public static bool IsSeriesStage(string stageId) => stageId is "ODIS_TP" or "ODIS_TC" or "T20S_TP" or "T20S_TC";

    /// <summary>The matches before the first knockout.</summary>
    public static int GetLeagueMatchesCount(string[] matchTypes)
    {
        int place = Array.FindIndex(matchTypes, type => knockouts.Any(end => EndsWith(type, end)));
        return place < 0 ? matchTypes.Length : place;
    }

    /// <summary>The side has won the stage's tournament, or is out of it.</summary>
    public static bool IsTournamentComplete(string stageId, string fixture, string[] matchTypes)
    {
        string[] entries = Split(fixture, ':');
        int league = GetLeagueMatchesCount(matchTypes),
            played = 0,
            wins = 0;
        for (int i = 0; i < Math.Min(entries.Length, matchTypes.Length); i++)
        {
            bool isWon = EndsWith(entries[i], "_1"),
                isLost = EndsWith(entries[i], "_2");
            if (isWon && EndsWith(matchTypes[i], "_F"))
                return true;
            if (isLost && (i >= league || EndsWith(matchTypes[i], "_Q2")))
                return true;
            if (isWon || isLost)
                played++;
            if (isWon && i < league)
                wins++;
        }
        if (league == 0 || played != league)
            return false;
        return wins * 2 < league || IsSeriesStage(stageId);
    }

    /// <summary>What kind of match comes next.</summary>
    public static string GetTournamentMatchType(string stageId, string fixture)
    {
        string[] types = MatchTypes(stageId);
        int next = Array.FindIndex(Split(fixture, ':'), entry => EndsWith(entry, "_0"));
        return types[next < 0 ? ^1 : Math.Min(next, types.Length - 1)];
    }

    /// <summary>Enters the result of the next match.</summary>
    public static string GetUpdatedResultInStageFixture(string fixture, string opponentId, int resultCode)
    {
        string[] entries = Split(fixture, ':');
        if (entries.Length == 0)
            return fixture;
        int next = Array.FindIndex(entries, entry => EndsWith(entry, "_0"));
        entries[next < 0 ? ^1 : next] = $"{opponentId.ToUpperInvariant()}_{resultCode}";
        return string.Concat(entries.Select(entry => entry + ":"));
    }

    /// <summary>Counts one cup more for a stage. The list says "STAGE=2:OTHER=0".</summary>
    public static string GetTournamentsWonList(string tournamentsList, string stageId)
    {
        string cup = stageId is ['B', 'S', 'L', ..] or ['P', 'P', 'L', ..] or ['P', 'L', 'C', ..] ? stageId[..^3] : stageId;
        return string.Join(
            ':',
            tournamentsList
                .Split(':')
                .Select(entry =>
                {
                    string[] parts = entry.Split('=');
                    bool isCup = parts.Length == 2 && parts[0].Trim().StartsWith(cup, StringComparison.OrdinalIgnoreCase);
                    return isCup && int.TryParse(parts[1], out int count) ? $"{parts[0]}={count + 1}" : entry;
                })
        );
    }

    public static string[] MatchTypes(string stageId) => Split(GameData.MY_CAREER_STAGE_MATCHTYPES[stageId], ';');

    static string[] Split(string list, char separator) => list.Split(separator, StringSplitOptions.RemoveEmptyEntries);

    static bool EndsWith(string text, string end) => text.EndsWith(end, StringComparison.Ordinal);
}

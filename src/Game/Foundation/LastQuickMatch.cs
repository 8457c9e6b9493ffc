using System.Globalization;
using Zorvanta.Platform.Storage;

namespace Zorvanta.Game.Foundation;

/// <summary>The quick match that was played last. The next one begins with its sides and settings, or repeats it.</summary>
static class LastQuickMatch
{
    const string Key = "PREFS_LAST_QUICK_MATCH";

    // Set on the way to a rematch, which asks as little as possible.
    const string RematchKey = "PREFS_REMATCH";

    public static void Remember(PreferenceStore store)
    {
        var match = MatchSetup.Read(store);
        int[] numbers = [match.TotalOvers, match.Difficulty, match.PitchType, match.MatchTime];
        store.SetList(
            Key,
            [
                match.PlayerTeamType,
                match.PlayerTeamId,
                match.OpponentTeamType,
                match.OpponentTeamId,
                match.StadiumId,
                .. numbers.Select(static number => number.ToString(CultureInfo.InvariantCulture)),
            ]
        );
    }

    public static MatchSetup? Read(PreferenceStore store)
    {
        if (store.GetList(Key) is not [var type, var team, var otherType, var otherTeam, var stadium, .. var terms])
            return null;
        int[] numbers = [.. terms.Select(static text => int.TryParse(text, CultureInfo.InvariantCulture, out int number) ? number : 0)];
        if (numbers is not [var overs, var difficulty, var pitch, var time])
            return null;
        return new()
        {
            PlayerTeamType = type,
            PlayerTeamId = team,
            OpponentTeamType = otherType,
            OpponentTeamId = otherTeam,
            StadiumId = stadium,
            TotalOvers = overs,
            Difficulty = difficulty,
            PitchType = pitch,
            MatchTime = time,
        };
    }

    public static void AskForRematch(PreferenceStore store) => store.Switch(RematchKey, true);

    /// <summary>Whether a rematch was asked for. The next call returns false.</summary>
    public static bool TakeRematch(PreferenceStore store) => store.TurnOff(RematchKey);
}

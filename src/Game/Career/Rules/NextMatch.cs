/*
 * Carries one planned career match from the planner to the preferences and back. MatchPlanner
 * fills in the required values, WriteTo stores them through MatchSetup together with two career
 * keys, and ReadFrom builds an equal match from the store. Fixtures is not part of that round
 * trip, so it is null on a match that was read back.
 */
using Zorvanta.Game.Foundation;
using Zorvanta.Platform.Storage;

namespace Zorvanta.Game.Career.Rules;

/// <summary>The match that the batsman plays next. Both sides are of one team type.</summary>
sealed record NextMatch
{
    static readonly MatchSetup unchosen = new()
    {
        PlayerTeamType = "STREET",
        PlayerTeamId = "LOCH",
        OpponentTeamId = "THUB",
        TotalOvers = 20,
        Difficulty = GameData.DIFF_MEDIUM,
        StadiumId = "3",
        PitchType = 2,
    };

    public required string TeamType { get; init; }
    public required string MyTeamId { get; init; }
    public required string OppTeamId { get; init; }
    public required string MatchType { get; init; }
    public required int Overs { get; init; }
    public required int Difficulty { get; init; }
    public required string StadiumId { get; init; }
    public required int PitchType { get; init; }
    public required int MatchTime { get; init; }

    /// <summary>The tournament to which the match belongs, with this match's opponent filled in; null for a single match.</summary>
    public FixtureList? Fixtures { get; init; }

    /// <summary>Tells what he plays, in one of two sentences.</summary>
    public string Describe()
    {
        // Twenty overs give "T20 ", while 5 overs give "5.0 Overs ". A match type without a name
        // adds an empty text, not an error.
        string what = (Overs == 20 ? "T20 " : $"{Overs}.0 Overs ") + MatchTypes.Name(MatchType);
        return LooksRandom.Chance(40) ? $"Play a {what} for {MyTeamId}" : $"Represent {MyTeamId} for a {what}";
    }

    /// <summary>
    /// Only the player's team type is read, because WriteTo stores the same type for both sides. A
    /// missing or empty match type becomes the friendly "FM".
    /// </summary>
    public static NextMatch ReadFrom(PreferenceStore store)
    {
        var chosen = MatchSetup.Read(store, unchosen);
        return new()
        {
            TeamType = chosen.PlayerTeamType,
            MyTeamId = chosen.PlayerTeamId,
            OppTeamId = chosen.OpponentTeamId,
            MatchType = store.Get(GameData.S_MYCAREER_MATCHTYPE, "") is { Length: > 0 } type ? type : "FM",
            Overs = chosen.TotalOvers,
            Difficulty = chosen.Difficulty,
            StadiumId = chosen.StadiumId,
            PitchType = chosen.PitchType,
            MatchTime = chosen.MatchTime,
        };
    }

    public void WriteTo(PreferenceStore store)
    {
        MatchSetup.Choose(
            store,
            GameData.MY_CAREER_MATCH,
            TeamType,
            MyTeamId,
            TeamType,
            OppTeamId,
            Overs,
            Difficulty,
            StadiumId,
            PitchType,
            MatchTime
        );
        // The opponent is noted as soon as the match is stored, not when it ends.
        store.Set(GameData.PREFS_LAST_PLAYED_OPPO, OppTeamId);
        store.Set(GameData.S_MYCAREER_MATCHTYPE, MatchType);
    }
}

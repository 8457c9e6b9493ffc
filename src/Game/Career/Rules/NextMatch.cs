using Zorvanta.Game.Foundation;
using Zorvanta.Platform.Storage;

namespace Zorvanta.Game.Career.Rules;

/// <summary>The match that the batsman plays next. Both sides are of one team type.</summary>
public sealed record NextMatch
{
    public required string TeamType { get; init; }
    public required string MyTeamId { get; init; }
    public required string OppTeamId { get; init; }
    public required string MatchType { get; init; }
    public required int Overs { get; init; }
    public required int Difficulty { get; init; }
    public required string StadiumId { get; init; }
    public required int PitchType { get; init; }
    public required int MatchTime { get; init; }

    /// <summary>The tournament that the match belongs to, with this match's opponent filled in; null for a single match.</summary>
    public FixtureList? Fixtures { get; init; }

    /// <summary>The match in one sentence, worded in one of two ways.</summary>
    public string Describe()
    {
        string what = (Overs == 20 ? "T20 " : $"{Overs}.0 Overs ") + MatchTypes.Name(MatchType);
        return Variety.Chance(40) ? $"Play a {what} for {MyTeamId}" : $"Represent {MyTeamId} for a {what}";
    }

    /// <summary>The match that the set-up keys hold.</summary>
    public static NextMatch ReadFrom(PreferenceStore store) =>
        new()
        {
            TeamType = store.Get(GameData.PREFS_LAST_SEL_PLAYER_TEAM_TYPE, "STREET"),
            MyTeamId = store.Get(GameData.PREFS_LAST_SEL_PLAYER_TEAM, "LOCH"),
            OppTeamId = store.Get(GameData.PREFS_LAST_SEL_OPPONENT_TEAM, "THUB"),
            MatchType = store.Get(GameData.S_MYCAREER_MATCHTYPE, "") is { Length: > 0 } type ? type : "FM",
            Overs = store.Get(GameData.PREFS_MATCH_OVERS, 20),
            Difficulty = store.Get(GameData.PREFS_MATCH_DIFFICULTY, GameData.DIFF_MEDIUM),
            StadiumId = store.Get(GameData.PREFS_SELECTED_STADIUM, "3"),
            PitchType = store.Get(GameData.PREFS_PITCH_TYPE, 2),
            MatchTime = store.Get(GameData.PREFS_MATCH_TIME, GameData.TIME_DAY),
        };

    /// <summary>Hands the match to the match scene.</summary>
    public void WriteTo(PreferenceStore store)
    {
        store.Set(GameData.PREFS_MATCH_FORMAT, GameData.MY_CAREER_MATCH);
        store.Set(GameData.PREFS_LAST_SEL_PLAYER_TEAM_TYPE, TeamType);
        store.Set(GameData.PREFS_LAST_SEL_PLAYER_TEAM, MyTeamId);
        store.Set(GameData.PREFS_LAST_SEL_OPPONENT_TEAM_TYPE, TeamType);
        store.Set(GameData.PREFS_LAST_SEL_OPPONENT_TEAM, OppTeamId);
        store.Set(GameData.PREFS_LAST_PLAYED_OPPO, OppTeamId);
        store.Set(GameData.S_MYCAREER_MATCHTYPE, MatchType);
        store.Set(GameData.PREFS_MATCH_OVERS, Overs);
        store.Set(GameData.PREFS_MATCH_DIFFICULTY, Difficulty);
        store.Set(GameData.PREFS_SELECTED_STADIUM, StadiumId);
        store.Set(GameData.PREFS_PITCH_TYPE, PitchType);
        store.Set(GameData.PREFS_MATCH_TIME, MatchTime);
    }
}

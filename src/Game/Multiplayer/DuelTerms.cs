using Zorvanta.Game.Foundation;
using Zorvanta.Platform.Storage;

namespace Zorvanta.Game.Multiplayer;

/// <summary>What the player has chosen for his duel, and what that costs.</summary>
static class DuelTerms
{
    public static string TeamType(PreferenceStore chosen) => chosen.Get(GameData.PREFS_LAST_SEL_PLAYER_TEAM_TYPE, "ODI");

    public static string TeamId(PreferenceStore chosen) => chosen.Get(GameData.PREFS_LAST_SEL_PLAYER_TEAM, "IND");

    /// <summary>In tokens. Only a win brings it back.</summary>
    public static int Fee(string teamType) =>
        teamType switch
        {
            "ODI" => GameData.MP_NORMAL_TOKENFEE,
            "DXI" => GameData.MP_EXTRA_TOKENFEE,
            _ => GameData.MP_SPL_TOKENFEE,
        };

    public static string Tokens(int count) => count == 1 ? "1 TOKEN" : $"{count} TOKENS";
}

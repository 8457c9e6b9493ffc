using Zorvanta.Game.Foundation;
using Zorvanta.Platform.Storage;

namespace Zorvanta.Game.Multiplayer;

/// <summary>The player's choices for his duel, and their price.</summary>
static class DuelTerms
{
    static readonly MatchSetup unchosen = new() { PlayerTeamId = "IND", OpponentTeamId = "AUS" };

    public static MatchSetup Chosen(PreferenceStore store) => MatchSetup.Read(store, unchosen);

    /// <summary>The fee in tokens. The winner gets it back.</summary>
    public static int Fee(string teamType) =>
        teamType switch
        {
            "ODI" => GameData.MP_NORMAL_TOKENFEE,
            "DXI" => GameData.MP_EXTRA_TOKENFEE,
            _ => GameData.MP_SPL_TOKENFEE,
        };

    public static string Tokens(int count) => count == 1 ? "1 TOKEN" : $"{count} TOKENS";
}

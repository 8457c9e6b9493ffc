namespace Zorvanta.Game.Match.Rules.Saving;

/// <summary>The elevens, captains and keepers, as the saved match keeps them.</summary>
public sealed record TeamPlayersInfo(
    int playerCaptainId,
    int opponentCaptainId,
    int playerWicketKeeperId,
    int opponentWicketKeeperId,
    string playerTeamPlayerIds,
    string opponentTeamPlayerIds
);

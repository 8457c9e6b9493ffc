namespace Zorvanta.Game.Match.Rules.Saving;

/// <summary>Who plays, as the saved match keeps it.</summary>
public sealed record TeamPlayersInfo(
    int playerCaptainId,
    int opponentCaptainId,
    int playerWicketKeeperId,
    int opponentWicketKeeperId,
    string playerTeamPlayerIds,
    string opponentTeamPlayerIds
);

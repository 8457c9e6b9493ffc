namespace Zorvanta.Game.Foundation.Squads;

/// <summary>The player's changes to squads. They are saved at once, and are valid for all later matches.</summary>
public sealed partial class XMLGamePlayers
{
    /// <summary>
    /// Gives a cricketer another place in the batting order. Two cricketers change places by two calls. The first eleven places play.
    /// </summary>
    public void UpdatePlayerBattingOrder(bool isPlayerTeam, string teamId, Player playerObj, int newBattingOrder)
    {
        var squads = ReadDocument();
        if (squads.FindCricketer(playerObj.teamType, teamId, playerObj.id) is { } cricketer)
            SquadEdits.SetOrder(cricketer, newBattingOrder);
        squads.Save();
        Reload(isPlayerTeam, playerObj.teamType);
    }

    public void SwapPlayers(Player fromPlayer, Player toPlayer, bool isPlayerTeam)
    {
        UpdatePlayerBattingOrder(isPlayerTeam, fromPlayer.teamId, fromPlayer, toPlayer.battingOrder);
        UpdatePlayerBattingOrder(isPlayerTeam, toPlayer.teamId, toPlayer, fromPlayer.battingOrder);
    }

    /// <summary>Writes the new record over the old one. The dressing room reloads its squad itself.</summary>
    public void SaveEditedPlayerInfo(bool isPlayerTeam, string teamId, Player playerObj, Player newPlayerObj, bool isDressingRoom)
    {
        var squads = ReadDocument();
        if (squads.FindCricketer(playerObj.teamType, teamId, playerObj.id) is { } cricketer)
            SquadDocument.Write(cricketer, newPlayerObj);
        if (newPlayerObj.isCaptain)
            CheckAndModifyDuplicateCaptains(newPlayerObj.teamType, newPlayerObj.teamId, newPlayerObj.id);
        if (newPlayerObj.isWicketKeeper)
            CheckAndModifyDuplicateWicketKeepers(newPlayerObj.teamType, newPlayerObj.teamId, newPlayerObj.id);
        squads.Save();
        if (!isDressingRoom)
            Reload(isPlayerTeam, playerObj.teamType);
    }

    /// <summary>A team has only one captain, so the others lose that mark.</summary>
    public void CheckAndModifyDuplicateCaptains(string teamType, string teamId, int updatedPlayerId) =>
        ClearMark("captain", teamType, teamId, updatedPlayerId);

    public void CheckAndModifyDuplicateWicketKeepers(string teamType, string teamId, int updatedPlayerId) =>
        ClearMark("wicketkeeper", teamType, teamId, updatedPlayerId);

    public void SaveTeamToXML(Team team)
    {
        var squads = ReadDocument();
        if (squads.Find(team.teamType, team.id) is (var element, _))
            SquadDocument.Write(element, team);
        squads.Save();
    }

    void ClearMark(string mark, string teamType, string teamId, int keptId)
    {
        if (document?.Find(teamType, teamId) is (var team, _))
            SquadDocument.ClearMark(team, mark, keptId);
    }

    void Reload(bool isPlayerTeam, string teamType)
    {
        if (isPlayerTeam)
            LoadPlayerTeamToList(teamType);
        else
            LoadOpponentTeamToList(teamType);
    }
}

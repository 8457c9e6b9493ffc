using System.Globalization;

namespace Zorvanta.Game.Foundation.Squads;

/// <summary>The elevens, the captains and the keepers of both sides.</summary>
public sealed partial class XMLGamePlayers
{
    /// <summary>The first eleven of a squad by batting order. The side gets their ids, and the captain and keeper among them.</summary>
    public List<Player> GetPlayingXI(List<Player> squad, bool isPlayerTeam) => SideOf(isPlayerTeam).FormEleven(squad);

    public List<Player> GetMyCurrentTeamPlayers() => mine.Team.players;

    public void SetMyCurrentTeamPlayers(List<Player> players) => mine.Team.players = players;

    public Player GetPlayerTeamCaptain() => mine.Captain;

    public Player GetOpponentTeamCaptain() => opponent.Captain;

    public Player GetPlayerTeamWicketKeeper() => mine.Keeper;

    public Player GetOpponentTeamWicketKeeper() => opponent.Keeper;

    public void SetPlayerTeamCaptain(Player cricketer) => mine.Captain = cricketer;

    public void SetPlayerTeamWicketKeeper(Player cricketer) => mine.Keeper = cricketer;

    public void SetPlayerTeamCaptain(string id) => mine.Captain = mine.Find(Id(id));

    public void SetPlayerTeamWicketKeeper(string id) => mine.Keeper = mine.Find(Id(id));

    public void SetOpponentTeamCaptain(string id) => opponent.Captain = opponent.Find(Id(id));

    public void SetOpponentTeamWicketKeeper(string id) => opponent.Keeper = opponent.Find(Id(id));

    // The elevens as the saved match stores them: ids in batting order, with ";" after each.
    public string GetPlayerTeamPlayerIds() => mine.Ids;

    public string GetOpponentTeamPlayerIds() => opponent.Ids;

    public void SetPlayerTeamPlayerIds(string ids) => mine.Ids = ids;

    public void SetOpponentTeamPlayerIds(string ids) => opponent.Ids = ids;

    /// <summary>Restores the eleven of a saved match, in its order and with its captain and keeper.</summary>
    public void SetSavedMyTeamPlayers(string ids, string capId, string wkId) => mine.Restore(ids, Id(capId), Id(wkId));

    public void SetSavedOpponentTeamPlayers(string ids, string capId, string wkId) => opponent.Restore(ids, Id(capId), Id(wkId));

    public void SetPlayerTeamCaptainAndWicketKeeper(int capId, int wkId) => mine.Appoint(capId, wkId);

    public void SetOpponentTeamCaptainAndWicketKeeper(int capId, int wkId) => opponent.Appoint(capId, wkId);

    SquadSide SideOf(bool isPlayerTeam) => isPlayerTeam ? mine : opponent;

    /// <summary>0, which is nobody, for a text that is no id.</summary>
    static int Id(string text) => int.TryParse(text, CultureInfo.InvariantCulture, out int id) ? id : 0;
}

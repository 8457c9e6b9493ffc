using static Zorvanta.Game.Foundation.Squads.XMLGamePlayers;

namespace Zorvanta.Game.Foundation.Squads;

/// <summary>One of the two sides of a match.</summary>
sealed class SquadSide
{
    public const int Eleven = 11;

    public Team Team;

    public List<Player> Squad = [];

    public Player Captain;
    public Player Keeper;

    /// <summary>The ids of the eleven as the saved match stores them, with ";" after each.</summary>
    public string Ids = "";

    public Player Find(int id) => Squad.FirstOrDefault(cricketer => cricketer.id == id);

    /// <summary>The first eleven of a squad by batting order play. A captain or keeper among them replaces the one before.</summary>
    public List<Player> FormEleven(List<Player> squad)
    {
        if (squad.Count < Eleven)
            throw new InvalidOperationException($"{Team.name} has {squad.Count} players; a side needs {Eleven}.");
        List<Player> eleven = [.. squad.OrderBy(cricketer => cricketer.battingOrder).Take(Eleven)];
        NoteCaptainAndKeeper(eleven);
        Ids = string.Concat(eleven.Select(cricketer => $"{cricketer.id};"));
        return eleven;
    }

    public void NoteCaptainAndKeeper(List<Player> among)
    {
        foreach (var cricketer in among)
        {
            if (cricketer.isCaptain)
                Captain = cricketer;
            if (cricketer.isWicketKeeper)
                Keeper = cricketer;
        }
    }

    /// <summary>Restores the eleven of a saved match, whatever the squad says now.</summary>
    public void Restore(string ids, int captainId, int keeperId)
    {
        Team.players = [.. ids.Split(';').SelectMany(id => Squad.Where(cricketer => $"{cricketer.id}" == id).Take(1))];
        Appoint(captainId, keeperId);
    }

    public void Appoint(int captainId, int keeperId)
    {
        var eleven = Team.players;
        for (int i = 0; i < eleven.Count; i++)
            eleven[i] = eleven[i] with { isCaptain = eleven[i].id == captainId, isWicketKeeper = eleven[i].id == keeperId };
    }
}

using Zorvanta.Game.Foundation.Squads;

namespace Zorvanta.Game.Match.Scorecard;

/// <summary>A team's record before the first ball: a batting card and a bowling card for each player.</summary>
static class BlankCards
{
    public static Score.Team For(XMLGamePlayers.Team squad)
    {
        var team = new Score.Team { team = squad };
        foreach (var player in squad.players)
        {
            team.batsmenScore[player.id] = new()
            {
                id = player.id,
                name = player.name,
                country = player.country,
                isCaptain = player.isCaptain,
            };
            team.bowlersInfo[player.id] = new()
            {
                id = player.id,
                name = player.name,
                country = player.country,
            };
        }
        return team;
    }
}

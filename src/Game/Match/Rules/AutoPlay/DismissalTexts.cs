using Zorvanta.Game.Foundation;
using Zorvanta.Game.Foundation.Squads;

namespace Zorvanta.Game.Match.Rules.AutoPlay;

/// <summary>How a batsman of a simulated innings got out.</summary>
static class DismissalTexts
{
    public static string Any(XMLGamePlayers.Player bowler, List<XMLGamePlayers.Player> players) =>
        Utility.Random(1, 6) switch
        {
            1 => $"[B] {bowler.name}",
            2 => $"[C]&[B] {bowler.name}",
            3 => $"[LBW] {bowler.name}",
            4 => $"[RUNOUT] {Keeper(players).name}/{Fielder(bowler, players).name}",
            _ => $"[C] {Fielder(bowler, players).name} [B] {bowler.name}",
        };

    static XMLGamePlayers.Player Keeper(List<XMLGamePlayers.Player> players) =>
        players.FirstOrDefault(player => player.isWicketKeeper, players[0]);

    static XMLGamePlayers.Player Fielder(XMLGamePlayers.Player bowler, List<XMLGamePlayers.Player> players) =>
        players
            .Skip(Utility.Random(0, players.Count))
            .Concat(players)
            .FirstOrDefault(player => player.id != bowler.id && !player.isWicketKeeper, players[0]);
}

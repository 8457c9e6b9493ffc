using Zorvanta.Game.Foundation;
using Zorvanta.Game.Foundation.Squads;

namespace Zorvanta.Game.Match.Rules.AutoPlay;

/// <summary>How a batsman of a simulated innings got out.</summary>
static class DismissalTexts
{
    /// <param name="hasLbw">Whether batsmen can be leg before wicket in this match. Where they can't, they are bowled.</param>
    public static string Any(XMLGamePlayers.Player bowler, List<XMLGamePlayers.Player> players, bool hasLbw) =>
        Utility.Random(1, 6) switch
        {
            3 when hasLbw => $"[LBW] {bowler.name}",
            1 or 3 => $"[B] {bowler.name}",
            2 => $"[C]&[B] {bowler.name}",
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

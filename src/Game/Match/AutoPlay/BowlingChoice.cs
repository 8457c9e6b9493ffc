using Zorvanta.Game.Foundation;
using Zorvanta.Game.Foundation.Squads;
using Zorvanta.Game.Match.Scorecard;

namespace Zorvanta.Game.Match.AutoPlay;

/// <summary>The computer's choice of the next bowler.</summary>
static class BowlingChoice
{
    // From this skill on a player is trusted with the ball.
    const float LeastSkill = 50;

    /// <summary>A side's bowlers. If it hasn't two of them, everybody but the keeper may have to bowl.</summary>
    public static List<XMLGamePlayers.Player> Candidates(List<XMLGamePlayers.Player> players)
    {
        var fielders = players.FindAll(player => !player.isWicketKeeper);
        var bowlers = fielders.FindAll(player => player.bowlingSkill >= LeastSkill);
        return bowlers.Count > 1 ? bowlers : fielders;
    }

    /// <summary>
    /// From a random place on, the first who may bowl: not the bowler of the last over, and nobody over his quota. Whoever has so many
    /// overs left that he must bowl every other one comes first, or the innings would end without a bowler. If nobody may, the one with the
    /// fewest overs.
    /// </summary>
    /// <param name="oversLeft">Overs of the innings that are still to be bowled.</param>
    public static Score.BowlersInfo Next(List<Score.BowlersInfo> bowlers, int lastBowlerId, int quota, int oversLeft)
    {
        var others = bowlers.FindAll(bowler => bowler.id != lastBowlerId);
        int start = Utility.Random(0, others.Count);
        var inTurn = others.Skip(start).Concat(others.Take(start)).ToList();
        return inTurn.Find(bowler => (quota - bowler.overs) * 2 > oversLeft)
            ?? inTurn.Find(bowler => bowler.overs < quota)
            ?? inTurn.MinBy(bowler => bowler.overs)!;
    }
}

using Zorvanta.Game.Foundation;
using Zorvanta.Game.Foundation.Squads;
using Zorvanta.Game.Match.Scorecard;

namespace Zorvanta.Game.Match.Simulator;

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
    /// From a random place on, the first who may bowl: not the bowler of the last over, and nobody over his quota. If nobody may, the one
    /// with the fewest overs.
    /// </summary>
    public static Score.BowlersInfo Next(List<Score.BowlersInfo> bowlers, int lastBowlerId, int quota)
    {
        var others = bowlers.FindAll(bowler => bowler.id != lastBowlerId);
        int start = Utility.Random(0, others.Count);
        var inTurn = others.Skip(start).Concat(others.Take(start)).ToList();
        return inTurn.Find(bowler => bowler.overs < quota) ?? inTurn.MinBy(bowler => bowler.overs)!;
    }
}

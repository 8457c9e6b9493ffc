using Zorvanta.Game.Foundation;
using Zorvanta.Game.Foundation.Squads;
using Zorvanta.Game.Match.Scorecard;

namespace Zorvanta.Game.Match.Rules.Balls;

/// <summary>Who may bowl the next over, and whom the computer chooses for it.</summary>
static class NextBowler
{
    /// <summary>A side's bowlers. If it hasn't two of them, everybody but the keeper may have to bowl.</summary>
    public static List<XMLGamePlayers.Player> Candidates(List<XMLGamePlayers.Player> players)
    {
        var fielders = players.FindAll(player => !player.isWicketKeeper);
        var bowlers = fielders.FindAll(player => player.bowlingSkill >= XMLGamePlayers.Player.Skilled);
        return bowlers.Count > 1 ? bowlers : fielders;
    }

    public static bool MayBowl(Score.BowlersInfo bowler, int lastBowlerId, int quota) =>
        !HasBowledQuota(bowler, quota) && !MustRest(bowler, lastBowlerId);

    public static bool HasBowledQuota(Score.BowlersInfo bowler, int quota) => bowler.overs >= quota;

    /// <summary>Nobody bowls two overs in a row, but everybody finishes his over.</summary>
    public static bool MustRest(Score.BowlersInfo bowler, int lastBowlerId) => bowler.id == lastBowlerId && !bowler.isBowling;

    /// <summary>
    /// The first who may bowl, from a random place in the list. A bowler is skipped if the last overs would then lack one. If nobody may
    /// bowl, it is the one with the fewest overs.
    /// </summary>
    /// <param name="oversLeft">Overs of the innings that are still to be bowled, the coming one included.</param>
    public static Score.BowlersInfo GetNextBowler(List<Score.BowlersInfo> bowlers, int lastBowlerId, int quota, int oversLeft)
    {
        int start = Utility.Random(0, bowlers.Count);
        var inTurn = bowlers.Skip(start).Concat(bowlers.Take(start)).ToList();
        var eligible = inTurn.FindAll(bowler => MayBowl(bowler, lastBowlerId, quota));
        return eligible.Find(LeavesEnough) ?? eligible.FirstOrDefault() ?? WhoHasBowledLeast();

        // Of the overs after this one, a bowler can bowl every second one at most, and the chosen one can't bowl the first.
        bool LeavesEnough(Score.BowlersInfo chosen)
        {
            int after = Math.Max(oversLeft - 1, 0);
            int byOthers = bowlers.Where(bowler => bowler != chosen).Sum(bowler => Math.Clamp(quota - bowler.overs, 0, (after + 1) / 2));
            return byOthers + Math.Min(quota - chosen.overs - 1, after / 2) >= after;
        }

        Score.BowlersInfo WhoHasBowledLeast() =>
            inTurn.Where(bowler => bowler.id != lastBowlerId).MinBy(bowler => bowler.overs) ?? inTurn[0];
    }
}

/*
 * Treats four counters as one value, so that goals and totals can be added, subtracted and
 * compared together. CareerStage sums the stages' goals with +, and StageProgress tests his totals
 * with Reaches and takes off the earlier goals with -.
 */
namespace Zorvanta.Game.Career.Rules;

/// <summary>The four things that a stage asks for, as its objectives or as what the batsman has done towards them.</summary>
readonly record struct ObjectiveCounts(int Runs, int Sixes, int Fours, int Awards)
{
    public static ObjectiveCounts Of(MyCareerState career) => new(career.runs_scored, career.sixes, career.fours, career.momawards_won);

    /// <summary>
    /// Subtracts the totals kept from before the match: 540 runs now and 500 then give 40.
    /// </summary>
    public static ObjectiveCounts OfLastMatch(MyCareerState career) =>
        Of(career)
        - new ObjectiveCounts(
            career.runs_scored_untillastmatch,
            career.sixes_untillastmatch,
            career.fours_untillastmatch,
            career.momawards_won_untillastmatch
        );

    /// <summary>
    /// For example, 40 runs, 2 sixes, 3 fours and 1 award give 40 + 6 + 6 + 50 = 102.
    /// </summary>
    public int XPs => Runs + 3 * Sixes + 2 * Fours + 50 * Awards;

    public bool Reaches(ObjectiveCounts goal) => Runs >= goal.Runs && Sixes >= goal.Sixes && Fours >= goal.Fours && Awards >= goal.Awards;

    public static ObjectiveCounts operator +(ObjectiveCounts a, ObjectiveCounts b) =>
        new(a.Runs + b.Runs, a.Sixes + b.Sixes, a.Fours + b.Fours, a.Awards + b.Awards);

    public static ObjectiveCounts operator -(ObjectiveCounts a, ObjectiveCounts b) =>
        new(a.Runs - b.Runs, a.Sixes - b.Sixes, a.Fours - b.Fours, a.Awards - b.Awards);
}

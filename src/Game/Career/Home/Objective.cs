/*
 * Pairs what the stage demands with what has been done and what the last match added. Both
 * NextMatchTab and MyCareerLevelup call Of and show the goals in the order it returns them.
 */
using Zorvanta.Game.Art.Signs;
using Zorvanta.Game.Career.Looks;
using Zorvanta.Game.Career.Rules;
using Zorvanta.Platform.Interface.Painting;

namespace Zorvanta.Game.Career.Home;

/// <summary>One of the four things that a stage asks for, in words.</summary>
/// <param name="Gain">What his latest match has brought him.</param>
readonly record struct Objective(string Task, string Unit, Icon Icon, int Done, int Goal, int Gain)
{
    /// <summary>
    /// Going past the goal counts too, and a goal of 0 is complete from the start.
    /// </summary>
    public bool IsComplete => Done >= Goal;

    public float Share => StageProgress.Share(Done, Goal);

    /// <summary>
    /// Reads, for example, "SCORE 500 RUNS" with "(120 / 500)" beside it.
    /// </summary>
    public MeterLook Meter => new($"{Task} {Goal} {Unit}", $"({Done} / {Goal})", Share, IsComplete ? Tone.Good : Tone.Xp);

    public static Objective[] Of(CareerVisit visit)
    {
        var done = visit.Progress.Done;
        var goal = visit.Stage.Objectives;
        var gain = ObjectiveCounts.OfLastMatch(visit.Career);
        return
        [
            new("SCORE", "RUNS", Icon.Run, done.Runs, goal.Runs, gain.Runs),
            new("HIT", "SIXERS", Icon.Loft, done.Sixes, goal.Sixes, gain.Sixes),
            new("HIT", "BOUNDARIES", Icon.Bat, done.Fours, goal.Fours, gain.Fours),
            new("WIN", "MoM AWARDS", Icon.Star, done.Awards, goal.Awards, gain.Awards),
        ];
    }
}

using Zorvanta.Game.Art.Signs;
using Zorvanta.Game.Career.Looks;
using Zorvanta.Game.Career.Rules;
using Zorvanta.Platform.Interface;

namespace Zorvanta.Game.Career.Home;

/// <summary>One of the four things that a stage asks for, in words.</summary>
readonly record struct Objective(string Task, string Unit, Icon Icon, int Done, int Goal)
{
    public bool IsComplete => Done >= Goal;

    public float Share => StageProgress.Share(Done, Goal);

    public MeterLook Meter => new($"{Task} {Goal} {Unit}", $"({Done} / {Goal})", Share, IsComplete ? Tone.Good : Tone.Xp);

    public static Objective[] Of(StageProgress progress)
    {
        var (done, goal) = (progress.Done, progress.Stage.Objectives);
        return
        [
            new("SCORE", "RUNS", Icon.Run, done.Runs, goal.Runs),
            new("HIT", "SIXERS", Icon.Loft, done.Sixes, goal.Sixes),
            new("HIT", "BOUNDARIES", Icon.Bat, done.Fours, goal.Fours),
            new("WIN", "MoM AWARDS", Icon.Star, done.Awards, goal.Awards),
        ];
    }
}

/*
 * Checks how Steps moves through a lazy sequence, in which calling the callback given to a step
 * brings on the next one. Walk notes each step as it is taken and keeps its callback, so that a
 * test can call it twice or too late.
 */
using Zorvanta.Game.Match.Rules.Engine;

namespace Zorvanta.Game.Tests.Match;

public sealed class StepsTests
{
    readonly Steps steps = new();
    readonly List<string> taken = [];
    readonly Dictionary<string, Action> answers = [];

    [Fact]
    public void Who_answers_twice_or_too_late_moves_nothing()
    {
        steps.Start(Walk("signal", "replay", "scene"));
        answers["signal"]();
        answers["signal"]();
        Assert.Equal(["signal", "replay"], taken);

        steps.Start(Walk("rain"));
        answers["replay"]();
        Assert.Equal(["signal", "replay", "rain"], taken);
    }

    [Fact]
    public void A_step_that_sets_off_other_steps_is_the_last_of_its_own()
    {
        steps.Start(Interrupted());
        steps.EndStep();
        Assert.Equal(["end of the match", "result"], taken);
    }

    IEnumerable<Step> Interrupted()
    {
        // This replaces the sequence that is just being read, so "next ball" is never taken.
        steps.Start(Walk("end of the match", "result"));
        yield return _ => taken.Add("next ball");
    }

    IEnumerable<Step> Walk(params string[] names)
    {
        foreach (string name in names)
            yield return then =>
            {
                taken.Add(name);
                answers[name] = then;
            };
    }
}

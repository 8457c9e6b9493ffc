using Zorvanta.Game.Match.Headless.People;

namespace Zorvanta.Game.Tests.Match;

/// <summary>Real matches at a window's pace, watched by somebody who knows the laws.</summary>
public class LawTests
{
    /// <summary>Half of them are played by hand, with a run at every contact.</summary>
    [Fact]
    public void Nobody_who_knows_the_laws_has_anything_to_object() => ManyMatches.Play(8, seed =>
        {
            using var match = new PacedMatch
            {
                Seed = seed,
                Difficulty = 1 + seed % 3,
                IsBeach = seed % 4 == 0,
                Player = seed % 2 == 0 ? null : Skill.All[seed % 3],
                Habits = new(Runs: true),
            };
            match.Begin();
            match.Play();
            match.Watcher.JudgeResult();
            return match.Watcher.Breaches;
        });

    [Fact]
    public void Who_bowls_meets_the_same_match_again_with_its_seed()
    {
        Assert.Equal(Story(drawsOfLooks: 0), Story(drawsOfLooks: 1));

        static string Story(int drawsOfLooks)
        {
            using var match = new PacedMatch { Seed = 7, Player = Skill.Good };
            match.Begin();
            for (int i = 0; i < drawsOfLooks; i++)
                match.Host.LooksRandom.Next();
            match.Play();
            return $"{match.Result.Info} {string.Join(' ', match.Watcher.Story)}";
        }
    }
}

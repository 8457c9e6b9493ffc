/*
 * Plays a paced match into its second innings, resets that to a chase of a single run, and checks
 * that the loudest second of the recorded sound lies near the winning moment.
 */
using Zorvanta.Game.Match.Scorecard;

namespace Zorvanta.Game.Tests.Match;

public sealed class WinningHitTests
{
    [Fact]
    public void The_loudest_second_of_a_match_is_that_of_the_hit_that_wins_it()
    {
        var sound = new SoundRecording();
        using var game = new PacedMatch
        {
            Seed = 2, // The player's side chases, so the crowd wants this win.
            Speakers = sound,
        };
        game.Begin();
        game.PlayUntil(() => game.Match.Engine.Progress.IsChase);
        game.Match.Engine.Scorer.InningsReset(
            totalOvers: 2,
            totalWickets: Score.MAX_WICKETS,
            targetRuns: 1,
            potentialRunRate: 6,
            Innings.Second,
            resetScore: true
        );

        double won = 0;
        // Keeps the last time at which a run was still needed. It returns false so that it never
        // stops the play.
        game.PlayUntil(() =>
        {
            if (game.Match.RunsNeeded > 0) // a catch has taken the run back
                won = sound.Seconds;
            return false;
        });

        Assert.InRange(sound.LoudestSecond, won - 0.5, won + 2);
    }
}

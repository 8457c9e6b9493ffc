/*
 * Plays first innings in steps of a sixtieth of a second, seed after seed, until one yields a
 * caught ball, and then reads the words on the screen.
 */
using Zorvanta.Game.BallPlay.Batting;
using Zorvanta.Game.Match.Headless.People;

namespace Zorvanta.Game.Tests.Match;

public class ShotAdviceTests
{
    [Fact]
    public void Who_may_have_edged_the_ball_is_not_told_that_it_was_out_of_reach()
    {
        for (int seed = 1; seed < 60; seed += 2) // in these he bats first
        {
            using var match = new PacedMatch
            {
                Seed = seed,
                Player = Skill.Good,
                IsBeach = false,
            };
            match.Begin();
            var batting = match.Host.Scenes.Require<BattingController>();
            while (!batting.IsBallCaughtOut && match.Match.GetScoreController().Innings == 1)
                match.Play(seconds: 1 / 60.0);
            // The innings ended without such a ball, so this seed proves nothing and the next is
            // tried.
            if (!batting.IsBallCaughtOut)
                continue;
            match.Play(seconds: 0.5);
            Assert.DoesNotContain("OUT OF REACH", match.Host.Ui.Words);
            return;
        }
        Assert.Fail("Nobody has edged a ball.");
    }
}

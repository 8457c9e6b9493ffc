/*
 * Drives a celebration in steps of a twentieth of a second and reads the joy it leaves in a crowd
 * that both share. The two sides get opposite moods, and both must be back at exactly zero after
 * three seconds of run-in.
 */
using Zorvanta.Game.Match.Screens.Stadium;
using Zorvanta.Platform.Drawing;

namespace Zorvanta.Game.Tests.Match;

public class CelebrationTests
{
    readonly Crowd crowd = new();
    readonly Celebration celebration;

    public CelebrationTests() => celebration = new(crowd);

    [Fact]
    public void What_delights_one_side_pains_the_other_until_the_bowler_runs_in()
    {
        celebration.Begin(joy: -1, number: 0);
        Wait(2, isBowlerRunningIn: false);

        Assert.InRange(crowd.HomeJoy, -1, -0.8f);
        Assert.InRange(crowd.AwayJoy, 0.8f, 1);

        Wait(3, isBowlerRunningIn: true);

        Assert.Equal((0, 0), (crowd.HomeJoy, crowd.AwayJoy));
    }

    void Wait(float seconds, bool isBowlerRunningIn)
    {
        for (float time = 0; time < seconds; time += 0.05f)
            celebration.Advance(0.05f, suspense: 0, isBowlerRunningIn);
    }
}

/*
 * Checks on which side of 0.2 the tension falls: 6 needed off 6 balls lies above it, while 1 off
 * 12, 30 off 30 and nothing needed do not.
 */
using Zorvanta.Game.Match.Screens.Stadium;

namespace Zorvanta.Game.Tests.Match;

public class CloseFinishTests
{
    [Theory]
    [InlineData(6, 6, true)]
    [InlineData(1, 1, true)]
    [InlineData(1, 12, false)]
    [InlineData(40, 6, false)]
    [InlineData(30, 30, false)]
    [InlineData(0, 3, false)]
    public void Only_the_end_of_an_open_chase_keeps_the_crowd_on_edge(int runsNeeded, int ballsLeft, bool isTense) =>
        Assert.Equal(isTense, CloseFinish.Tension(runsNeeded, ballsLeft) > 0.2f);
}

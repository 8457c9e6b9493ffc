/*
 * Checks that GameClock stands at 0 while anybody holds it and returns to its PlayScale with the
 * last holder.
 */
using Zorvanta.Platform.Timing;

namespace Zorvanta.Platform.Tests.Timing;

public class GameClockTests
{
    [Fact]
    public void The_game_stands_still_until_the_last_holder_lets_go_and_then_plays_at_its_scale()
    {
        var clock = new GameClock { PlayScale = 1.15f, Scale = 0.25f };
        clock.Hold("pause");
        clock.Hold("settings");
        // Set during a hold, this is lost: the clock resumes at 1.15.
        clock.Scale = 2.5f;
        clock.LetGo("pause");
        Assert.Equal(0, clock.Scale);
        clock.LetGo("settings");
        Assert.Equal(1.15f, clock.Scale);

        clock.Scale = 0.25f;
        clock.LetGo("settings"); // a holder that holds nothing changes nothing
        Assert.Equal(0.25f, clock.Scale);
    }
}

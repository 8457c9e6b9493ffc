using Zorvanta.Game.Art;
using Zorvanta.Game.BallPlay.Flight;
using Zorvanta.Game.Match.Rules;
using Zorvanta.Game.Tests.Fielding;
using Zorvanta.Game.Umpiring.Replays;

namespace Zorvanta.Game.Tests.Match;

public sealed class GarbageTests
{
    // What happens makes a little: a delayed call, a new text. What merely goes on must make none.
    [Fact]
    public void Only_the_few_frames_of_a_ball_in_which_something_happens_make_garbage()
    {
        using var ground = new FieldingGround(showsScreens: true);
        var (host, match) = (ground.Host, ground.Match);
        host.Scenes.Require<ReplayController>().ShowsReplays = true;
        host.Scenes.Require<BallLook>().Show(Studio.Of(host).Things.Ball());
        int frames = 0;
        int withGarbage = 0;
        for (int i = 0; i < 90 * 60; i++)
        {
            long before = GC.GetAllocatedBytesForCurrentThread();
            host.Frame(1 / 60f);
            if (match is not { IsGameUIShown: true, CurrentState: MatchManager.State.BallDelivered or MatchManager.State.BallPlayed })
                continue;
            frames++;
            withGarbage += GC.GetAllocatedBytesForCurrentThread() > before ? 1 : 0;
        }
        Assert.InRange(frames, 600, int.MaxValue);
        Assert.InRange(withGarbage, 0, frames / 8);
    }
}

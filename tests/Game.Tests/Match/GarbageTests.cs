/*
 * Plays a match with screens, replays and a drawn ball for 90 seconds at 60 frames each, and
 * measures what every frame allocates. Only frames of live play count, and fewer than one in eight
 * of them may allocate.
 */
using Zorvanta.Game.Art;
using Zorvanta.Game.BallPlay.Flight;
using Zorvanta.Game.Match.Rules;
using Zorvanta.Game.Tests.Fielding;
using Zorvanta.Game.Umpiring.Replays;

namespace Zorvanta.Game.Tests.Match;

public sealed class GarbageTests
{
    const int PlayedFrames = 90 * 60;
    /// <summary>
    /// Ten seconds of live play at least; with hardly any frames counted, the share would prove
    /// nothing.
    /// </summary>
    const int LeastFramesOfPlay = 600;

    // A frame in which something happens may allocate, such as for a delayed call or a new text. Ten frames in a hundred do.
    const double MostWithGarbage = 0.125;

    [Fact]
    public void Only_the_few_frames_of_a_ball_in_which_something_happens_make_garbage()
    {
        using var ground = new FieldingGround(showsScreens: true);
        var (host, match) = (ground.Host, ground.Match);
        host.Scenes.Require<ReplayController>().ShowsReplays = true;
        host.Scenes.Require<BallLook>().Show(Studio.Of(host).Things.Ball()); // otherwise its trail isn't drawn either
        int framesOfPlay = 0;
        List<string> garbage = [];
        for (int frame = 0; frame < PlayedFrames; frame++)
        {
            // The counter covers this thread alone, so work on other threads stays out of the
            // measurement.
            long before = GC.GetAllocatedBytesForCurrentThread();
            host.Frame(1 / 60f);
            long allocated = GC.GetAllocatedBytesForCurrentThread() - before;
            // The state is read after the frame, so a frame belongs to the state it ends in.
            if (match is not { IsGameUIShown: true, CurrentState: MatchManager.State.BallDelivered or MatchManager.State.BallPlayed })
                continue;
            framesOfPlay++;
            // This text is built after the measurement and before the next one starts, so its own
            // garbage is never counted.
            if (allocated > 0)
                garbage.Add($"frame {frame}, {match.CurrentState}: {allocated} bytes");
        }
        Assert.InRange(framesOfPlay, LeastFramesOfPlay, PlayedFrames);
        // With 1000 frames of play, 124 may make garbage and 125 may not.
        Assert.True(
            garbage.Count < MostWithGarbage * framesOfPlay,
            $"{garbage.Count} of {framesOfPlay} frames make garbage.\n{string.Join('\n', garbage)}"
        );
    }
}

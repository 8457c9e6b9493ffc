/*
 * Checks how replays slow down, end, get skipped and leave the live game as it was, and also the
 * recording's memory use and the measuring of sixes. Ask starts a replay without a curtain event,
 * and its callback counts up answers. The tests then step the game with PlayUntil, whose condition
 * often doubles as a probe that notes something at each step. Recording and SixDistance are also
 * tested directly, without the controller.
 */
using System.Numerics;
using Zorvanta.Game.Art;
using Zorvanta.Game.BallPlay.Shots;
using Zorvanta.Game.BallPlay.Stumps;
using Zorvanta.Game.Foundation;
using Zorvanta.Game.Match.Rules;
using Zorvanta.Game.Screens;
using Zorvanta.Game.Tests.Fielding;
using Zorvanta.Game.Umpiring.Replays;
using Zorvanta.Platform;
using Zorvanta.Platform.Motion;
using ReplayType = Zorvanta.Game.Umpiring.Replays.ReplayController.ReplayType;

namespace Zorvanta.Game.Tests.Umpiring;

public sealed class ReplayTests : IDisposable
{
    const float Play = GameData.DEFAULT_TIME_SCALE;

    readonly FieldingGround ground = new(showsScreens: true);
    int answers;

    /// <summary>
    /// Field initializers run before this body, so the ground's scene already holds the controller.
    /// </summary>
    public ReplayTests() => Replays.ShowsReplays = true;

    Host Host => ground.Host;
    ReplayController Replays => Host.Scenes.Require<ReplayController>();
    Curtain Curtain => Host.Scenes.Require<Curtain>();

    public void Dispose() => ground.Dispose();

    [Theory]
    [InlineData(ReplayType.LBW, 2, new[] { Play, 0.75f, 0.5f, Play })]
    [InlineData(ReplayType.UltraEdge, 0.7f, new[] { Play, 0.75f, 0.5f, Play })]
    [InlineData(ReplayType.NoBall, 1, new[] { Play, 0.75f, 0.5f, Play })]
    [InlineData(ReplayType.Boundry, 2, new[] { Play, 0.75f, Play })]
    [InlineData(ReplayType.Bowled, 2, new[] { Play, 0.75f, 0.35f, Play })]
    [InlineData(ReplayType.StumpHit, 0.75f, new[] { Play, 0.25f, Play })]
    [InlineData(ReplayType.Caught, 1, new[] { Play, 0.75f, 0.45f, Play })]
    public void Each_kind_slows_down_at_its_cues_and_ends_after_its_moment(ReplayType kind, float after, float[] speeds)
    {
        const float moment = 3;
        ground.AwaitBall();
        ground.Ball.Enable(false);
        Replays.Record();
        ground.Wait(moment);
        // All four events are reported at the same moment, 3 seconds into the recording, so each
        // kind finds its cue there whichever event it looks for.
        Replays.BallDelivered(null!, noball: false);
        Replays.BallCaught();
        Replays.BallReachedBoundary(null!);
        Replays.StumpHit(Host.Scenes.Require<Stump>());

        double asked = Host.Time.Now;
        List<float> seen = [Host.Time.Scale];
        Ask(kind);
        ground.PlayUntil(NoteSpeed, 20);

        Assert.Equal(speeds, seen);
        // For LBW this is 1 + 3 + 2 + 0.3 = 6.3 seconds, and for StumpHit 5.05. It is counted in
        // game time, so the slow parts don't lengthen it.
        Assert.Equal(1 + moment + after + 0.3, Host.Time.Now - asked, tolerance: 0.1);

        bool NoteSpeed()
        {
            // Only a change is noted, so a speed held for many frames gives one entry and the list
            // can be compared with the expected order.
            if (Host.Time.Scale != seen[^1])
                seen.Add(Host.Time.Scale);
            return answers > 0;
        }
    }

    [Fact]
    public void A_replay_shows_the_ball_as_it_was_and_leaves_everybody_where_he_stands()
    {
        ground.AwaitBall();
        var bowler = ground.Fielders.Team.Bowler.Object.Require<Actor>();
        bowler.Body = new([], new(1, 1, new byte[4]), new(1, 1, new byte[4]));
        // Only the bowler has been given a body, so his is the one figure in the view; a second
        // would make Single throw.
        var figure = Host.View.Figures.Single();
        ground.PlayUntil(() => ground.Match.CurrentState == MatchManager.State.Ready, 60);
        List<Vector3> live = [];
        ground.PlayUntil(
            () =>
            {
                // Notes the head at each step of the live run-up; the last entry is where he
                // stands when the replay is asked for.
                live.Add(figure.Joint(Bone.Head));
                return ground.Match.CurrentState == MatchManager.State.BallDelivered && ground.Ball.Position.Z > 0;
            },
            60
        );

        var before = Everybody();
        Ask(ReplayType.NoBall);
        List<Vector3> again = [];
        ground.PlayUntil(
            () =>
            {
                // Steps without a shown ball are left out, because the figure isn't being replayed
                // then.
                if (Replays.BallShown != null)
                    again.Add(figure.Joint(Bone.Head));
                return answers > 0;
            },
            20
        );

        Assert.Equal(before, Everybody());
        Assert.Equal(live[^1], figure.Joint(Bone.Head));
        Assert.True(Vector3.Distance(again[0], again[^1]) > 30, "He doesn't run in.");
        // A replayed frame may fall between two live ones, so each head need only be within 1.5 of
        // some live position.
        Assert.All(again, head => Assert.True(live.Exists(was => Vector3.Distance(was, head) < 1.5f)));
        // Slow motion has frames between those of play.
        Assert.True(again.Distinct().Count() > 1.3 * live.Count(head => head.Z >= again[0].Z));
    }

    /// <summary>
    /// The first press comes within the second that precedes the replayed play, the other after it.
    /// </summary>
    [Theory]
    [InlineData(0.9f)]
    [InlineData(2.5f)]
    public void A_press_ends_it_once_and_for_all_behind_the_curtain_too(float pressedAfter)
    {
        ground.AwaitBall();
        Ask(ReplayType.LBW);
        ground.Wait(pressedAfter);
        Host.Ui.Hands.Tap(new(640, 360));

        Assert.True(ground.PlayUntil(() => answers > 0, 0.6f));
        // PlayUntil has to run out of time here: for 1.5 seconds no replay, closed curtain or
        // changed speed may come back.
        Assert.False(ground.PlayUntil(() => Replays.IsReplayPlaying || Curtain.IsClosed || Host.Time.Scale != Play, 1.5f));
        Assert.Equal(1, answers);
    }

    [Fact]
    public void Slow_motion_goes_on_after_a_pause()
    {
        ground.AwaitBall();
        Ask(ReplayType.LBW);
        Assert.True(ground.PlayUntil(() => Host.Time.Scale == 0.5f, 5));
        Host.Time.Hold(this);
        // Twenty seconds is longer than the whole replay, so if it ran on during the hold, the
        // answer would have come and the speed would be back to normal.
        Host.Advance(20);
        Host.Time.LetGo(this);
        Host.Advance(0.05f);
        Assert.Equal((0.5f, 0), (Host.Time.Scale, answers));
    }

    [Fact]
    public void With_replays_off_the_answer_comes_at_once()
    {
        ground.AwaitBall();
        Host.Preferences.Set(GameData.PREFS_ACTION_REPLAY, 0);
        Ask(ReplayType.Boundry);
        // No time passes between asking and checking, so the answer must come from within the call
        // itself.
        Assert.Equal((1, false, false), (answers, Curtain.IsClosed, ground.Match.IsGameUIShown));
    }

    [Fact]
    public void Recording_makes_no_garbage_once_a_ball_has_been_as_long()
    {
        ground.AwaitBall();
        foreach (var thing in Host.Scenes.Objects)
            thing.Get<Actor>()?.Body = new([], new(1, 1, new byte[4]), new(1, 1, new byte[4]));
        // One recording serves all the runs below, so later runs can reuse the room that earlier
        // ones needed. A single run of the twenty that allocates nothing is enough.
        var recording = new Recording(Host.Scenes);
        // On a busy machine, code is optimized late, and until then it may make garbage.
        Assert.Contains(0, Enumerable.Range(0, 20).Select(_ => GarbageOfTenSeconds()));

        long GarbageOfTenSeconds()
        {
            long before = GC.GetAllocatedBytesForCurrentThread();
            recording.Record();
            // Ten seconds at 60 steps a second make about 600 samples of each sort.
            for (float time = 0; time < 10; time += 1 / 60f)
            {
                recording.SampleStep(time);
                recording.SampleFrame(time);
            }
            return GC.GetAllocatedBytesForCurrentThread() - before;
        }
    }

    [Fact]
    public void A_six_is_measured_by_its_class_and_one_from_byes_keeps_the_last_distance()
    {
        var tape = new SixDistance();
        // With nothing measured before, a result that isn't a six reads 0.0, even though 50 is
        // passed in. The level 5 six then lands between 104.0 and 111.9 although its argument is
        // 0, and the single leaves that text standing.
        Assert.Equal("SIX DISTANCE: 0.0 meters", tape.Measure(StrikeController.Result.None, 50));
        string longest = tape.Measure(StrikeController.Result.Six_Level_5, 0);
        Assert.Matches(@"^SIX DISTANCE: 1(0[4-9]|1[01])\.\d meters$", longest);
        Assert.Equal(5, tape.ShowTime(reachedBoundary: 5));
        Assert.Equal(longest, tape.Measure(StrikeController.Result.Single_Level_1, 50));
    }

    void Ask(ReplayType kind) => Replays.StartPlayBack(kind, Curtain.EventType.None, () => answers++);

    /// <summary>
    /// The order is the ball first, then the scene's actors in scene order, so two lists can be
    /// compared entry by entry.
    /// </summary>
    List<Vector3> Everybody() =>
        [
            ground.Ball.Position,
            .. Host.Scenes.Objects.Where(static thing => thing.Get<Actor>() != null).Select(static thing => thing.Position),
        ];
}

/*
 * Checks the umpire's signals and how he moves during play. Signals are started with ShowSignal,
 * which takes a callback, a delay and one or more signals; the tests then follow the name of his
 * current motion until the callback comes. Others read his head, position or look target while the
 * ball is bowled, hit or run on.
 */
using System.Numerics;
using Zorvanta.Game.Art;
using Zorvanta.Game.BallPlay.Deliveries;
using Zorvanta.Game.Tests.Fielding;
using Zorvanta.Game.Umpiring;
using Zorvanta.Platform.Input;
using Zorvanta.Platform.Motion;

namespace Zorvanta.Game.Tests.Umpiring;

public sealed class UmpireTests : IDisposable
{
    readonly FieldingGround ground = new(showsScreens: true);

    public void Dispose() => ground.Dispose();

    Umpire Umpire => ground.Host.Scenes.Find<Umpire>()!;
    string Motion => Umpire.Object.Get<Actor>()!.Motion.Current;

    [Fact]
    public void The_word_comes_when_the_finger_is_up()
    {
        using var seen = new FieldingGround(showsScreens: true);
        var umpire = seen.Host.Scenes.Find<Umpire>()!;
        seen.AwaitBall();
        seen.Ball.Enable(false);
        umpire.ShowSignal(static () => { }, 0, Umpire.Signal.Out);
        Assert.True(seen.PlayUntil(() => seen.Host.Ui.Words.Contains("OUT"), 2));
        var actor = umpire.Object.Get<Actor>()!;
        // The word is on the screen at this point, so the right hand must be above the neck by
        // now.
        Assert.True(actor.Joint(Bone.RightHand).Y > actor.Joint(Bone.Neck).Y);
    }

    [Fact]
    public void Signals_come_one_after_the_other_and_only_the_last_caller_is_answered()
    {
        List<string> seen = [];
        ground.AwaitBall();
        ground.Ball.Enable(false);
        Umpire.ShowSignal(() => seen.Add("first"), 0, Umpire.Signal.Out);
        // Comes before any time has passed, so it replaces the first call, whose answer must never
        // turn up in the list.
        Umpire.ShowSignal(() => seen.Add("second"), 0.5f, Umpire.Signal.Wide, Umpire.Signal.Sixer);
        ground.PlayUntil(
            () =>
            {
                // Each motion is noted when first seen, and the callback writes to the same list,
                // so one comparison covers the order of the motions and of the answer.
                if (!seen.Contains(Motion))
                    seen.Add(Motion);
                return seen.Contains("second");
            },
            8
        );
        Assert.Equal(["umpire_idle", "umpire_wide", "umpire_six", "second"], seen);
    }

    [Fact]
    public void A_press_cuts_a_signal_short()
    {
        bool isOver = false;
        ground.AwaitBall();
        Umpire.ShowSignal(() => isOver = true, 2, Umpire.Signal.NoBallFreeHit);
        ground.Host.Ui.Hands.Press(Key.Enter);
        // The signal's own delay is 2 seconds, so an end within 0.2 can only come from the press.
        Assert.True(ground.PlayUntil(() => isOver, 0.2f));
    }

    [Fact]
    public void What_is_pressed_in_the_pause_skips_nothing_behind_it()
    {
        bool isOver = false;
        ground.AwaitBall();
        Umpire.ShowSignal(() => isOver = true, 2, Umpire.Signal.NoBallFreeHit);
        ground.Match.OnPause();
        ground.Host.Ui.Hands.Press(Key.Space);
        // Runs the paused game frame by frame with the key pressed. Twenty frames are a third of a
        // second, longer than the 0.2 in which a press ends a signal when play isn't paused.
        for (int frames = 0; frames < 20; frames++)
        {
            ground.Host.Controls.BeginFrame();
            ground.Host.Frame(1 / 60f);
        }
        Assert.False(isOver);
    }

    [Fact]
    public void He_leans_forward_as_the_ball_comes()
    {
        Assert.True(ground.PlayUntil(() => Motion == "umpire_idle", 60));
        float upright = Umpire.LookTarget.Y;
        Umpire.BowlerStartedBowling();
        Assert.True(ground.PlayUntil(() => Umpire.LookTarget.Y < upright - 1, 2.5f));
    }

    [Fact]
    public void He_doesnt_turn_round_to_the_bowler_and_looks_after_the_ball()
    {
        var bowler = ground.Host.Scenes.Find<Bowler>()!;
        var actor = Umpire.Object.Get<Actor>()!;
        Assert.True(ground.PlayUntil(() => bowler.SecondsToRelease is > 0 and < 2, 60));
        // Face gives the direction of the head: Z is 1 when he looks straight down the pitch and 0
        // when he looks square. Starting at 1, this keeps the furthest turn, and 0.6 allows about
        // 53 degrees.
        float least = 1;
        ground.PlayUntil(
            () =>
            {
                least = MathF.Min(least, Face().Z);
                return ground.Ball.Position.Z > 0;
            },
            5
        );
        Assert.InRange(least, 0.6f, 1);
        ground.Hit(230, away: 150, seconds: 1);
        Assert.True(ground.PlayUntil(() => Face().X < -0.3f, 1));

        Vector3 Face() => Vector3.Transform(Vector3.UnitZ, actor.Motion.Pose.Joint(Bone.Head).Turn);
    }

    [Fact]
    public void He_gets_square_of_the_crease_while_the_batsmen_run()
    {
        ground.AwaitBall();
        ground.Hit(250, away: 80, seconds: 0.4f);
        ground.Batting.Running.Run();
        Assert.True(ground.PlayUntil(() => Motion == "umpire_watch", 3));
        // He may go to either side, so only the distance from the middle is checked.
        Assert.InRange(MathF.Abs(Umpire.Object.Position.X), 40, 70);
        Assert.InRange(Umpire.Object.Position.Z, -95, -85);
    }
}

/*
 * Drives the field-setting screen through a Captain, with mouse, touch, keys and pad, in a running
 * match. A test opens the screen from the bowler's view, moves men or the camera, leaves again,
 * and then compares positions, the words on the screen or the active camera. Frames pass only when
 * the Captain acts or waits, so the waits are part of each script: they give men time to run and
 * the camera time to travel. World places become pixels through the current camera, so a pixel
 * must be taken before the view changes if it is to serve as a fixed mark.
 */
using System.Numerics;
using Zorvanta.Game.BallPlay;
using Zorvanta.Game.BallPlay.Deliveries;
using Zorvanta.Game.Fielding;
using Zorvanta.Game.Foundation;
using Zorvanta.Game.Presentation.Cameras;
using Zorvanta.Platform.Input;

namespace Zorvanta.Game.Tests.Fielding;

/// <summary>The field-setting screen, as a player uses it.</summary>
public class FieldSettingTests
{
    // How far a fielder may be from his place, in units.
    const float Near = 5;

    [Theory]
    [InlineData(1280, 720, false)]
    [InlineData(1024, 768, true)]
    public void A_dragged_man_runs_to_his_new_place_and_keeps_it_for_either_hand(int width, int height, bool isLeftHand)
    {
        using var player = new Captain(width, height);
        Captain.Face(player.Host, isLeftHand);
        player.OpenField();
        Assert.True(player.Reads(isLeftHand ? "LEFT-HANDER ON STRIKE" : "RIGHT-HANDER ON STRIKE"));
        Assert.Empty(player.Host.Ui.CutWords);
        // The deep man with the smallest Z, at the end away from the striker.
        var man = player.Men.Where(static man => !man.IsInField).MinBy(static man => man.Position.Z)!;
        Vector3 start = man.Position;
        // For a left-hander the off side is at positive X, so both goals carry the same name, DEEP
        // EXTRA COVER.
        Vector3 goal = new(isLeftHand ? 400 : -400, 0, -355);

        player.Hold(start, goal);
        player.LetGo();
        Assert.True(player.Reads("DEEP EXTRA COVER") && player.Reads("YOUR FIELD"));
        // Shortly after the release he must be on his way, but not already there: he runs and
        // doesn't jump.
        Assert.InRange(Vector3.Distance(man.Position, start), 1, 40);
        player.CloseField();
        Assert.InRange(Vector3.Distance(man.Position, goal), 0, Near);

        // A whole over goes by first, so the place must outlast the over as well as the change of
        // hand, which mirrors X.
        player.BowlUntil(() => player.Match.GetScoreController().TotalOversComplete > 0);
        Captain.Face(player.Host, !isLeftHand);
        Assert.InRange(Vector3.Distance(man.Position, goal with { X = -goal.X }), 0, Near);
    }

    [Fact]
    public void A_drag_that_is_over_within_one_frame_moves_him_too()
    {
        using var player = new Captain();
        player.OpenField();
        var man = player.Men.Where(static man => !man.IsInField).MinBy(static man => man.Position.Z)!;
        Vector3 goal = new(-400, 0, -355);
        var start = player.Pixel(man.Position);
        player.Do(controls =>
        {
            // Pointer already holds the end of the drag when the frame is played, so PressedAt has
            // to say where it began.
            controls.PressedAt = start;
            controls.Pointer = player.Pixel(goal);
            controls.Mouse.Press(MouseButton.Left);
            controls.Mouse.Release(MouseButton.Left);
        });
        // The same Controls serve later frames, so the old start is taken away before anything
        // else is pressed.
        player.Do(static controls => controls.PressedAt = null);
        player.Wait(0.3f);
        Assert.True(player.Reads("YOUR FIELD"));
        player.CloseField();
        Assert.InRange(Vector3.Distance(man.Position, goal), 0, Near);
    }

    [Fact]
    public void A_man_is_refused_where_he_may_not_stand_and_Escape_takes_him_out_of_the_hand()
    {
        using var player = new Captain();
        player.OpenField();
        var man = player.Men.Where(static man => man.IsInField).MinBy(static man => man.Position.Z)!;
        var start = man.Position;

        const string refusal = "YOU CANNOT PLACE FIELDER INSIDE THE PITCH AREA";
        // The refusal has to show while he is still held over the pitch, and be gone three seconds
        // after the release.
        player.Hold(start, Vector3.Zero);
        Assert.True(player.Reads(refusal));
        player.LetGo();
        player.Wait(3);
        Assert.False(player.Reads(refusal));

        player.Hold(start, new(-90, 0, -40));
        // Escape comes before the button is released, so the release that follows must not put him
        // down.
        player.Press(Key.Escape);
        player.LetGo();
        // Reads compares whole texts; otherwise SET YOUR FIELD would also count as YOUR FIELD.
        Assert.True(player.Reads("SET YOUR FIELD") && !player.Reads("YOUR FIELD"));
        Assert.Equal(start, man.Position);
    }

    [Fact]
    public void Men_go_out_until_the_limit_and_a_stricter_over_takes_the_field_away()
    {
        using var player = new Captain();
        // After this over five men may stand deep, which is why the refusal below asks for four of
        // the nine inside.
        player.BowlUntil(() => player.Match.GetScoreController().TotalOversComplete > 0);
        player.OpenField();
        // Goes back to the first field of the list. The long wait lets the men reach it before
        // their positions are read.
        while (player.Host.Ui.Find("browse less")!.Value.IsEnabled)
            player.Press("browse less");
        player.Wait(15);

        // ToList fixes the four men now; a lazy query would lose each one as soon as he left the
        // ring.
        var men = player.Men.Where(static man => man.IsInField).OrderBy(static man => man.Position.Z).Take(4).ToList();
        for (int i = 0; i < men.Count; i++)
        {
            player.Hold(men[i].Position, player.Side.Field.ForStriker(new(-400, 0, -250 + 90 * i)));
            // Two men are deep at the start, so the first three moves make five and only the
            // fourth, at index 3, is refused.
            Assert.Equal(i == 3, player.Reads("MINNIMUM 4 FIELDERS SHOULD BE INSIDE THE RING"));
            player.LetGo();
        }
        player.CloseField();
        Assert.Equal(5, player.Men.Count(static man => !man.IsInField));
        Assert.Equal(ProfileStrength.OF_OffSide, player.Side.FieldStrength);

        // Announces the start of a twenty-over match, where only two may be deep. The field with
        // five no longer fits, so Ready must bring another.
        player.Side.OverComplete(BowlingType.RightArmFast, MatchOvers.Overs_20, 0);
        player.Side.Ready();
        player.Wait(0.5f);
        Assert.Equal(2, player.Men.Count(static man => !man.IsInField));
        Assert.True(player.Reads("MINNIMUM 7 FIELDERS SHOULD BE INSIDE THE RING"));
    }

    [Fact]
    public void Keys_alone_set_a_field() =>
        SetWithButtons(static controls => controls.Keys, Key.F, Key.Enter, Key.Escape, Key.Down, Key.Left);

    [Fact]
    public void A_pad_alone_sets_a_field() =>
        SetWithButtons(static controls => controls.Pad, PadButton.X, PadButton.A, PadButton.B, PadButton.Down, PadButton.Left);

    /// <summary>
    /// Runs one script for either device. The device is given as a function because the Controls
    /// exist only once the Captain is made in here.
    /// </summary>
    static void SetWithButtons<T>(Func<Controls, Buttons<T>> device, T open, T confirm, T back, T down, T left)
        where T : struct, Enum
    {
        using var player = new Captain();
        var marker = player.Host.Scenes.Find<PitchIndicator>()!;
        // Remembered because the same direction buttons must not shift the pitch marker while the
        // field is being set.
        var (pitch, field) = (marker.Position, player.Side.Field.GetCurrentFieldingProfile());
        Press(open);
        player.Wait(1.5f);
        Press(confirm);
        Assert.NotEqual(field, player.Side.Field.GetCurrentFieldingProfile());
        var posts = player.Men.ToDictionary(static man => man, player.Side.Field.PostOf);

        Press(down);
        Press(confirm);
        Press(left, 0.3f);
        // Back with a man in the hand only gives him up, so no post may have changed.
        Press(back);
        Assert.DoesNotContain(player.Men, HasMoved);

        Press(confirm);
        Press(left, 0.25f);
        // This time he is confirmed, and the Back after it leaves the screen.
        Press(confirm);
        Press(back);
        player.Wait(1);
        var moved = Assert.Single(player.Men, HasMoved);
        // Posts are kept apart from the striker's hand, so ForStriker turns the old one before it
        // is compared with a position on the ground.
        Assert.True(moved.Position.X < player.Side.Field.ForStriker(posts[moved]).X - Near);
        Assert.Equal((pitch, true), (marker.Position, player.CanBowl));

        void Press(T button, float seconds = 0) => player.Press(device(player.Controls), button, seconds);
        bool HasMoved(Fielder man) => player.Side.Field.PostOf(man) != posts[man];
    }

    [Fact]
    public void However_soon_it_is_left_and_whatever_is_pressed_the_bowler_gets_his_view_back()
    {
        using var player = new Captain();
        var eye = player.Host.View.Camera;
        // Taken once before the loop, so a small drift of the camera in each round would add up
        // and show.
        var before = player.Pixel(Vector3.Zero);
        foreach (float seconds in (float[])[0, 0.5f, 2])
        {
            player.Press(Key.F);
            player.Wait(seconds);
            // With no wait the camera is still low, so the first round leaves the screen while the
            // camera is only setting out.
            Assert.Equal(seconds > 0, eye.Position.Y > 500);
            player.Press(Key.P);
            player.Press(Key.Escape);
            if (seconds > 0)
                foreach (var key in (Key[])[Key.Enter, Key.P, Key.F, Key.Escape])
                    player.Press(key);
            player.Wait(2);
            Assert.True(player.CanBowl && player.Match.IsGameUIShown && !player.Match.IsPauseMenuActive());
            Assert.IsType<BowlerCamera>(player.Host.Scenes.Find<CameraManager>()!.CurrentActiveCamera);
            Assert.InRange(Vector2.Distance(before, player.Pixel(Vector3.Zero)), 0, 1);
        }
    }

    [Theory]
    [InlineData(Key.P)]
    [InlineData(Key.Escape)]
    public void The_pause_doesnt_wait_until_the_camera_is_back(Key key)
    {
        using var player = new Captain();
        player.OpenField();
        // CloseField would wait a further second, and the pause must work before the camera has
        // arrived.
        player.Press("DONE");
        player.Press(key);
        player.Wait(0.2f);
        Assert.True(player.Match.IsPauseMenuActive());

        player.Press("RESUME");
        player.Wait(1);
        Assert.True(player.CanBowl && player.Match.IsGameUIShown && !player.Match.IsPauseMenuActive());
        Assert.IsType<BowlerCamera>(player.Host.Scenes.Find<CameraManager>()!.CurrentActiveCamera);
    }

    [Fact]
    public void The_ground_zooms_at_the_pointer_follows_a_drag_and_comes_back_to_its_place()
    {
        using var player = new Captain();
        player.OpenField();
        Vector3 spot = new(0, 0, -300);
        Vector3 beside = new(50, 0, -300);
        // Size is the distance in pixels between two places 50 units apart, so its ratio to
        // wholeGround is the zoom.
        var (home, wholeGround) = (player.Pixel(spot), Size());
        // With the whole ground in view a drag must not move it.
        Drag();
        Assert.InRange(Vector2.Distance(home, player.Pixel(spot)), 0, 1);

        Wheel(4);
        Assert.InRange(Size() / wholeGround, 2, 3);
        Assert.InRange(Vector2.Distance(home, player.Pixel(spot)), 0, 3);
        // Read before the drag, which moves the camera: the spot must end up where its neighbour
        // was.
        var goal = player.Pixel(beside);
        Drag();
        Assert.InRange(Vector2.Distance(goal, player.Pixel(spot)), 0, 3);

        // Far more notches out than went in, so the zoom must stop at the whole ground and the
        // view return to its place.
        Wheel(-30);
        Assert.InRange(Vector2.Distance(home, player.Pixel(spot)), 0, 1);

        // Two fingers land 40 pixels apart and spread to 80, which should double the zoom.
        player.Do(controls => controls.Touches.AddRange([new(0, home, Landed: true), new(1, home + new Vector2(40, 0), Landed: true)]));
        player.Do(controls => controls.Touches[1] = new(1, home + new Vector2(80, 0)));
        player.Wait(1);
        Assert.InRange(Size() / wholeGround, 1.8f, 2.2f);

        float Size() => Vector2.Distance(player.Pixel(spot), player.Pixel(beside));

        void Drag()
        {
            player.Hold(spot, beside);
            player.LetGo();
        }

        void Wheel(float notches)
        {
            player.Do(controls => (controls.Pointer, controls.Wheel) = (home, notches));
            player.Wait(1);
        }
    }
}

/*
 * Plays clips from one small script through MotionPlayer and measures the poses: faces, hands,
 * feet, gaze, events and the change from clip to clip. A test starts a clip with Play, moves time
 * on with Step and then reads Pose, Moved or the events raised on the way. Reading Pose is part of
 * the playing, since heads turn from one pose to the next, so some loops read it in every step and
 * drop the result. In these poses Z points ahead, Y up and X to the man's right.
 */
using System.Numerics;
using Zorvanta.Platform.Motion;

namespace Zorvanta.Platform.Tests.Motion;

public class MotionPlayerTests
{
    /// <summary>
    /// Many numbers in the tests come from these clips: the events of stand at 0.5 and 1.5 in a
    /// loop of 2 s, the 10 units and 90 degrees of hop, the catch of take at 0.5. A change here has
    /// to be followed there.
    /// </summary>
    readonly MotionLibrary library = MotionLibraryTests.Library(
        """
        spot right_palm RightHand 0 0 0
        clip stand 2 loop
        0 hips 0 9 0
        0.5 event left
        1.5 event right
        clip wide 1
        0 hips 0 8 0 lfoot -4 1 -20 rfoot 4 1 20
        clip kneel 1
        0 hips 0 4.6 0 lfoot -0.8 3.6 0 rfoot 1.9 -6 40 0 70
        clip lunge 1 loop
        0 hips 0 7.5 0 turn 0 20 0 spine 14 0 0
        clip stride 1
        0 hips 0 8.9 0 lfoot -0.7 3.4 0 rfoot 0.7 -6 0 4 80
        clip knee_up 1
        0 hips 0 8.9 -4 lfoot -3 -0.4 40 1.5 40 rfoot 1.3 -6 70
        clip hop 1 then stand
        0 body 0 0 0 hips 0 9 0
        0.4 event up
        1 body 0 10 90 hips 0 9 10 event down
        clip stroll 1 loop travel 14
        0 hips 0 9 0
        clip race 0.5 loop travel 28
        0 hips 0 9 0
        clip cheer from stand glad
        clip cheer_again from cheer
        clip hurl 2
        0 rhand 0 0 0.9
        1 event release at right_palm
        clip take 1
        0 rhand 0 0 0.9
        0.5 event catch at right_palm
        clip await 1 loop reaching 60
        0 lhand 0 -0.1 0.8 rhand 0 -0.1 0.8
        clip akimbo 1 loop
        0 hips 0 9 0 rtouch hip
        clip greet 1 loop
        0 hips 0 9 0 rpalm 0 12 4 1 rtouch partner_fist
        clip trail 1 loop
        0 rfingers grip carry 1 1.4 66 0
        clip shoulder 1 loop
        0 rfingers grip carry 1 1.8 10 -120
        """
    );

    [Fact]
    public void A_calm_face_takes_the_mood_of_the_clip_and_any_other_keeps_its_own()
    {
        var player = new MotionPlayer(library);
        player.Play("cheer_again");
        player.Step(1);
        // The mood "glad" is set on cheer and has to come through the copy cheer_again. The cheek
        // moves to the negative side for a glad face and to the positive side for a downcast one.
        Assert.True(player.Pose[Bone.RightCheek].X < -0.01f);

        player.Mood = Mood.Downcast;
        player.Step(1);
        Assert.True(player.Pose[Bone.RightCheek].X > 0.01f);
    }

    [Fact]
    public void A_handle_stays_in_the_hand_that_turns_it_over()
    {
        // A point in the hand, in the hand's own axes, where the handle should run through.
        var hollow = Skeleton.RightArm * 0.72f + Skeleton.RightPalm * 0.28f;
        var player = new MotionPlayer(library);
        player.Play("trail");
        player.Play("shoulder", fadeSeconds: 0.5f);
        // Ten steps of 0.05 s cover the whole fade of 0.5 s, so the grip is checked while the prop
        // turns over and not just at both ends.
        for (int i = 0; i < 10; i++)
        {
            player.Step(0.05f);
            var (turn, wrist) = player.Pose.Joint(Bone.RightHand);
            var palm = wrist + Vector3.Transform(hollow, turn) - player.Pose.PropPlace;
            var alongHandle = Vector3.Transform(palm, Quaternion.Inverse(player.Pose[Bone.Prop]));
            // Y runs along the handle. Without it the length is the distance from the handle's
            // axis, so the hand may slide along the handle but not leave it.
            Assert.InRange((alongHandle with { Y = 0 }).Length(), 0, 0.1f);
        }
    }

    [Fact]
    public void A_hand_on_a_hip_lies_on_the_clothes_of_a_stout_man_too()
    {
        var average = BodyGirth.Average;
        var (lean, stout) = (
            new MotionPlayer(library),
            new MotionPlayer(library) { Girth = average with { Reach = [.. average.Reach.Select(reach => reach + 0.4f)] } }
        );
        lean.Play("akimbo");
        stout.Play("akimbo");
        // Both men play the same clip at the same time, so the difference comes from the girth
        // alone: 0.4 more reach puts the hand 0.4 further out.
        var outwards = stout.Pose.Joint(Bone.RightHand).Place - lean.Pose.Joint(Bone.RightHand).Place;
        Assert.True(outwards.X > 0);
        Assert.Equal(0.4f, outwards.Length(), 0.05f);
    }

    [Theory]
    [InlineData(7)]
    [InlineData(9)]
    public void Two_fists_meet_half_way_wherever_the_partner_stands(float apart)
    {
        var (one, other) = (new MotionPlayer(library), new MotionPlayer(library));
        // A half turn and then a shift takes z to apart - z and x to -x. Done twice it leads back
        // to the start, so the same matrix serves both players.
        var opposite = Matrix4x4.CreateRotationY(MathF.PI) * Matrix4x4.CreateTranslation(0, 0, apart);
        one.Partners = [new TouchPartner(other, opposite)];
        other.Partners = [new TouchPartner(one, opposite)];
        one.Play("greet");
        other.Play("greet");

        var (wrist, theirs) = (one.Pose.Joint(Bone.RightHand).Place, Vector3.Transform(other.Pose.Joint(Bone.RightHand).Place, opposite));
        Assert.InRange(Vector3.Distance(wrist, theirs), 1.9f, 2.2f); // two hands, from the wrist to the knuckles
        // Neither arm does more of the way than the other: the middle between the wrists lies at
        // 3.5 for a distance of 7 and at 4.5 for 9.
        Assert.Equal(apart / 2, (wrist.Z + theirs.Z) / 2, 0.05f);
    }

    [Fact]
    public void The_brows_sink_with_the_effort_of_a_throw_unless_the_face_has_a_mood_of_its_own()
    {
        var player = new MotionPlayer(library);
        player.Play("hurl");
        var before = Lowered();
        player.Step(1);
        var thrown = Lowered();
        Assert.True(thrown > before + 0.015f);

        player.Mood = Mood.Downcast;
        // Starts at the very moment of the release that was measured before, so only the mood can
        // make the difference.
        player.Play("hurl", start: 1);
        Assert.True(Lowered() < thrown - 0.015f); // the picture has cut, and the face changes with it

        float Lowered() => player.Pose[Bone.RightBrow].X;
    }

    [Fact]
    public void Who_has_run_pants_for_a_while_and_a_walker_keeps_his_mouth_shut()
    {
        var player = new MotionPlayer(library);
        player.Play("stroll");
        Assert.InRange(WidestMouth(3), 0, 0.02f);
        player.Play("race");
        Assert.True(WidestMouth(1) > 0.08f);
        player.Play("stand");
        Assert.True(WidestMouth(1) > 0.06f);
        // Called for its steps alone: twenty seconds of rest, after which the breath must be calm
        // again.
        WidestMouth(20);
        Assert.InRange(WidestMouth(1), 0, 0.02f);

        // Moves the player on as well as measuring, so the order of the calls matters. It keeps
        // the widest opening because a panting mouth also closes, and a single look could fall on
        // that moment.
        float WidestMouth(float seconds)
        {
            var widest = 0f;
            for (float passed = 0; passed < seconds; passed += 0.05f)
            {
                player.Step(0.05f);
                widest = MathF.Max(widest, player.Pose[Bone.Jaw].X);
            }
            return widest;
        }
    }

    [Fact]
    public void The_eyes_look_far_aside_until_the_head_has_followed_and_then_a_little()
    {
        var player = new MotionPlayer(library);
        player.Play("stand");
        // The target is 45 degrees aside. After 0.03 s the head has hardly turned, so the eyes
        // carry most of the angle; after two more seconds they need only the small rest.
        player.LookAt(new Vector3(100, 17, 100));
        player.Step(0.03f);
        Assert.True(player.Pose[Bone.RightEye].Y > 0.05f);

        player.Step(2);
        Assert.InRange(player.Pose[Bone.RightEye].Y, 0.02f, 0.05f);
    }

    [Theory]
    [InlineData(0.01f, 1)]
    [InlineData(0.3f, 2.5f)]
    [InlineData(7.5f, 1)]
    public void Every_event_comes_once_and_in_order_however_long_the_steps_are(float step, float speed)
    {
        var player = new MotionPlayer(library) { Speed = speed };
        var heard = "";
        player.Happened += e => heard += e.Name[0];
        player.Play("stand");
        // Plays 7.4 s of the clip's own time at any speed, with the last step cut short to end
        // there. Left comes at 0.5, 2.5, 4.5 and 6.5, right at 1.5, 3.5 and 5.5. In the third case
        // one single step crosses three seams of the loop.
        for (var passed = 0f; passed < 7.4f / speed; passed += step)
            player.Step(MathF.Min(step, 7.4f / speed - passed));
        Assert.Equal("lrlrlrl", heard);
    }

    [Fact]
    public void A_change_of_speed_at_an_event_counts_from_that_moment()
    {
        var player = new MotionPlayer(library) { Speed = 4 };
        player.Happened += _ => player.Speed = 1;
        player.Play("stand");
        // At speed 4 the event at 0.5 is reached after 0.125 s. The other 0.2 s must run at the
        // new speed of 1, which gives 0.7; at the old speed it would be 1.3.
        player.Step(0.125f + 0.2f);
        Assert.Equal(0.7f, player.Time, 0.001f);
    }

    [Fact]
    public void A_clip_that_moves_the_body_says_how_far_and_hands_over_to_the_next()
    {
        var player = new MotionPlayer(library);
        player.Play("hop");
        var place = new GroundPlace(3, 4, 90);
        for (var i = 0; i < 30; i++)
        {
            player.Step(0.05f);
            // Moved is added up step by step. From (3, 4) facing 90 degrees, the 10 units ahead go
            // along X to 13 and the quarter turn ends at 180. The last half second belongs to
            // stand, which adds nothing.
            place = place.Carry(player.Moved);
        }
        Assert.Equal(13, place.X, 0.01f);
        Assert.Equal(4, place.Z, 0.01f);
        Assert.Equal(180, place.Yaw, 0.01f);
        Assert.Equal("stand", player.Current);
    }

    [Fact]
    public void Hands_go_out_to_a_high_ball_and_are_back_where_the_next_clip_has_them_when_it_comes()
    {
        MotionPlayer watching = new(library);
        MotionPlayer blind = new(library);
        watching.LookAt(new(0, 70, 50));
        Go("await", 1);
        Assert.True(Hand(watching).Y > Hand(blind).Y + 3);

        // The fade of 0.1 s is over by 0.13 s, so the hand that reached for the ball must be
        // exactly where the player without a ball has it.
        Go("take", 0.13f);
        Assert.Equal(0, Vector3.Distance(Hand(watching), Hand(blind)), 0.01f);

        static Vector3 Hand(MotionPlayer player) => player.Pose.Joint(Bone.RightHand).Place;

        // Takes both players through the same steps and reads the pose after each, so what they
        // look at is the only difference. The limit of 0.001 keeps rounding from adding a step.
        void Go(string clip, float seconds)
        {
            foreach (var player in new[] { watching, blind })
            {
                player.Play(clip, 0.1f);
                for (float secondsLeft = seconds; secondsLeft > 0.001f; secondsLeft -= 0.01f)
                {
                    player.Step(0.01f);
                    _ = player.Pose;
                }
            }
        }
    }

    [Fact]
    public void A_raised_foot_comes_down_before_the_other_one_steps()
    {
        var player = new MotionPlayer(library);
        player.Play("knee_up");
        player.Step(0.5f);
        _ = player.Pose;
        player.Play("wide", 0.7f);
        for (var i = 0; i < 120; i++)
        {
            player.Step(0.01f);
            // If the lower of the two feet stays at the height of standing toes, at least one foot
            // is on the ground in each step, even while they change places.
            var lower = MathF.Min(player.Pose.Joint(Bone.LeftToes).Place.Y, player.Pose.Joint(Bone.RightToes).Place.Y);
            Assert.InRange(lower - Skeleton.Joint(Bone.LeftToes).Y, -0.1f, 0.15f);
        }
    }

    [Fact]
    public void Feet_that_stand_never_slide_when_the_next_clip_wants_them_elsewhere()
    {
        var player = new MotionPlayer(library);
        player.Play("wide");
        player.Step(0.5f);
        player.Play("stand", 0.2f);
        var before = Feet(player.Pose);
        for (var i = 0; i < 120; i++)
        {
            player.Step(0.01f);
            var now = Feet(player.Pose);
            foreach (var (was, isNow) in before.Zip(now))
                Assert.True(
                    isNow.Y > 0.95f || Vector3.Distance(was with { Y = isNow.Y }, isNow) < 0.03f,
                    $"slid from {was} to {isNow} at {i}"
                );
            before = now;
        }
        // Makes sure that the feet did get to their new places, as feet that never moved would
        // pass the loop too.
        Assert.Equal(Skeleton.Joint(Bone.LeftFoot).X, before[0].X, 0.2f);
    }

    [Fact]
    public void A_man_who_gets_up_to_run_stands_on_the_ground_and_not_in_it()
    {
        var player = new MotionPlayer(library);
        player.Play("kneel");
        player.Step(1);
        player.Play("stride", 0.2f);
        // Ten frames of 0.02 s cover the whole fade from kneeling to striding, where a plain blend
        // could push the foot through the ground.
        for (var frame = 0; frame < 10; frame++)
        {
            player.Step(0.02f);
            // The point has height 0 and is carried along with the foot, so its Y tells how far
            // the heel floats above the ground or sinks into it.
            var heel = Vector3.Transform(new Vector3(-1.17f, 0, -0.5f), player.Pose.Carry(Bone.LeftFoot));
            Assert.InRange(heel.Y, -0.25f, 0.5f);
        }
    }

    [Fact]
    public void A_hand_meets_the_ball_at_the_moment_of_the_catch()
    {
        var player = new MotionPlayer(library);
        player.Play("take");
        // The ball is 1.5 units away from where the clip itself catches it, so the hand can only
        // get there through Meet.
        var ball = library["take"].Event("catch")!.Place + new Vector3(-1, 1, -0.5f);
        player.Meet("catch", ball);
        player.Step(0.5f);
        Assert.True(Vector3.Distance(ball, player.Pose.Joint(Bone.RightHand).Place) < 0.05f);
        // The pull towards the ball must fade after the catch, or the hand would stay behind at
        // that place.
        player.Step(0.4f);
        Assert.True(Vector3.Distance(ball, player.Pose.Joint(Bone.RightHand).Place) > 1);
    }

    [Fact]
    public void Arms_can_be_ahead_of_the_legs()
    {
        var player = new MotionPlayer(library);
        player.Play("take");
        player.Step(0.2f);
        var (foot, hand) = (Place(Bone.LeftFoot).X, Place(Bone.RightHand).Z);
        player.Play("wide", 0.5f, armsFadeSeconds: 0.1f);
        player.Step(0.1f);
        // The arms have finished their fade of 0.1 s while the legs are a fifth of the way through
        // theirs. After 0.4 s more the foot has arrived too.
        Assert.True(Place(Bone.RightHand).Z < hand - 2);
        Assert.Equal(foot, Place(Bone.LeftFoot).X, 1f);
        player.Step(0.4f);
        Assert.True(Place(Bone.LeftFoot).X < foot - 2);

        Vector3 Place(Bone bone) => player.Pose.Joint(bone).Place;
    }

    [Fact]
    public void A_head_follows_what_it_looks_at_and_comes_back()
    {
        var player = new MotionPlayer(library);
        player.Play("stand");
        player.LookAt(new Vector3(50, 17, 50));
        // The target is 45 degrees aside, of which the head takes about 40.
        Assert.Equal(40, Heading(2), 3f); // the eyes do the rest
        player.LookAt(null);
        Assert.Equal(0, Heading(2), 1f);

        float Heading(float seconds)
        {
            Play(player, seconds);
            return FaceOf(player).Aside;
        }
    }

    [Fact]
    public void A_face_stays_in_sight_however_high_the_ball_is()
    {
        var player = new MotionPlayer(library);
        player.Play("stand");
        player.LookAt(new Vector3(0, 200, 60));
        Play(player, seconds: 2);
        // Seen from a height of 17, the ball stands about 72 degrees up, but the head tilts back
        // by 20 at most.
        Assert.InRange(FaceOf(player).Up, 10, 20);
        Assert.True(player.Pose[Bone.RightEye].X < -0.05f); // the eyes go on where the head stops
    }

    [Theory]
    [InlineData(0, 12, 0, 27)] // at his feet: the eyes do the rest
    [InlineData(60, -30, 61, -4)] // past his shoulder, with the chin above it
    [InlineData(0, -60, 0, 0)] // behind his back
    public void A_head_goes_after_the_ball_as_far_as_a_neck_can(float x, float z, float aside, float down)
    {
        var player = new MotionPlayer(library);
        player.Play("stand");
        player.LookAt(new Vector3(x, 1, z));
        Play(player, seconds: 2);
        // The second target lies about 117 degrees aside and the neck gives up near 61. One right
        // behind him isn't followed at all, so the face stays straight ahead.
        Assert.Equal(aside, FaceOf(player).Aside, 4f);
        Assert.Equal(down, -FaceOf(player).Up, 4f);
    }

    [Fact]
    public void A_man_who_bends_forward_looks_round_over_his_shoulder_and_not_past_his_feet()
    {
        var player = new MotionPlayer(library);
        player.Play("lunge");
        player.LookAt(new Vector3(9, 1, -12));
        Play(player, seconds: 2);
        Assert.InRange(-FaceOf(player).Up, 0, 35);
        // The ball is about 143 degrees aside. The angle counts from the body's straight ahead, so
        // the turn of the hips helps the face to get beyond what the neck can do alone.
        Assert.InRange(FaceOf(player).Aside, 90, 140);
    }

    [Fact]
    public void Who_looks_at_another_keeps_his_face_open_to_the_camera_and_only_his_eyes_go_on()
    {
        var player = new MotionPlayer(library);
        player.Play("stand");
        // The camera is 45 degrees to one side and the target 90 to the other. The head settles
        // between them and the eyes cover what is left.
        player.ShowFaceTo(new Vector3(-30, 17, 30));
        player.LookAt(new Vector3(60, 17, 0));
        Play(player, seconds: 2);
        Assert.InRange(FaceOf(player).Aside, 0, 20);
        Assert.True(player.Pose[Bone.RightEye].Y > 0.1f);
    }

    /// <summary>Plays as a window does, which asks for a pose in every frame: a head turns from one pose to the next.</summary>
    static void Play(MotionPlayer player, float seconds)
    {
        // A hundred frames whatever the time, so 2 s are played in steps of 0.02 s. Without the
        // read of Pose the head would not follow frame by frame.
        for (var frame = 0; frame < 100; frame++)
        {
            player.Step(seconds / 100);
            _ = player.Pose;
        }
    }

    /// <summary>Where a face looks, in degrees from straight ahead.</summary>
    static (float Aside, float Up) FaceOf(MotionPlayer player)
    {
        // A head at rest looks along Z. Atan2 tells angles beyond 90 degrees apart, which the look
        // over the shoulder needs; a positive Up means that the face is raised.
        var ahead = Vector3.Transform(Vector3.UnitZ, player.Pose.Joint(Bone.Head).Turn);
        return (float.RadiansToDegrees(MathF.Atan2(ahead.X, ahead.Z)), float.RadiansToDegrees(MathF.Asin(ahead.Y)));
    }

    static Vector3[] Feet(Pose pose) => [pose.Joint(Bone.LeftFoot).Place, pose.Joint(Bone.RightFoot).Place];
}

/*
 * Holds the motions to what the game and a human body allow: names exist, events come at usable
 * times and places, and clips don't slide, sink, wring a joint or let go of the bat beyond a
 * limit. The tests pick many clips from one shared library by parts of their names, so renaming a
 * clip can take it out of a check without a failure. Checks of whole clips mostly go through
 * BodyCheck, LimbCheck and Strokes, while others set a Pose at chosen times and measure it
 * themselves.
 */
using System.Collections.Concurrent;
using System.Numerics;
using Zorvanta.Game.Art;
using Zorvanta.Game.BallPlay.Batting;
using Zorvanta.Platform.Motion;

namespace Zorvanta.Game.Tests.Motion;

public class MotionScriptTests
{
    // Whoever holds a trophy or a cap has his hands at its edge, this far from the middle.
    const float PlinthRadius = 1.2f;

    /// <summary>
    /// Shared by the tests, and read from several threads at once where they use Parallel.ForEach,
    /// so nothing here may change it.
    /// </summary>
    static readonly MotionLibrary motions = MotionLibrary.FromFolder(Path.Combine(AppContext.BaseDirectory, "assets", "motion"));

    [Fact]
    public void Every_motion_that_the_rules_know_by_name_exists()
    {
        // The query at the end adds 2 × 2 × 2 = 8 names, such as g_bwl_right_arm_fast_left_v1.
        string[] names =
        [
            "s_straight_drive_1",
            "s_cover_drive_1",
            "s_bf_defense_1",
            "s_ff_defence_1_v2",
            "s_mid_wicket_push_1",
            "s_slip_edge_1",
            "l_on_side_slog_1",
            "l_hook_shot_1_v2",
            "l_lofted_Straight_drive_rc_1",
            "l_helicopter_shot_1",
            "cut_sce_origin_fielder_my_career_press_meet",
            "commentary_english_2",
            "commentary_hindi",
            .. from arm in new[] { "right", "left" }
            from pace in new[] { "fast", "medium_fast" }
            from side in new[] { "left", "right" }
            select $"g_bwl_{arm}_arm_{pace}_{side}_v1",
        ];
        Assert.All(names, name => Assert.True(motions.Has(name), name));
    }

    [Fact]
    public void Bowlers_let_go_at_head_height_between_2_and_2_7_seconds_after_they_set_off()
    {
        var runUps = motions.Names.Where(name => name.StartsWith("g_bwl_", StringComparison.Ordinal)).ToList();
        // Assert.All passes on an empty list, so the count comes first. It has to be raised when a
        // run-up is added.
        Assert.Equal(16, runUps.Count);
        Assert.All(runUps, name =>
        {
            var release = motions[name].Event("release")!;
            Assert.InRange(release.Time, 2, 2.7f);
            Assert.InRange(release.Place.Y, 18, 23);
            Assert.InRange(release.Place.Z - motions[name].Event("foot")!.Place.Z, 0, 6);
        });
    }

    [Fact]
    public void A_stroke_meets_the_ball_where_it_can_come()
    {
        var strokes = motions.Names.Where(Strokes.Includes).ToList();
        Assert.True(strokes.Count >= 45);
        Assert.All(strokes.Where(name => !name.Contains("escape")), name =>
        {
            var contact = motions[name].Event("contact")!;
            Assert.InRange(contact.Time, 0.3f, 0.8f);
            Assert.InRange(contact.Place.X, -3, 10);
            Assert.InRange(contact.Place.Y, 1, 17);
            Assert.InRange(contact.Place.Z, -7, 16);
        });
    }

    [Fact]
    public void Feet_hold_the_ground_nobody_sinks_into_it_and_bats_stay_in_the_hands()
    {
        // Clips are checked in parallel, each with a BodyCheck and so a Pose of its own; the bag
        // is written by all threads and must be a concurrent one. Gathering faults instead of
        // asserting inside lets one run name every bad clip.
        var faults = new ConcurrentBag<string>();
        Parallel.ForEach(
            motions.Names.Where(name =>
                !name.StartsWith("cut_", StringComparison.Ordinal) && !name.Contains("_exit_") && !name.Contains("_entry_")
            ),
            name =>
            {
                var body = new BodyCheck(motions[name]);
                // MaySlide excuses a clip from this check altogether, but from the next one only
                // up to 2.5 units.
                if (body.Slide.Value > 1.9f && !MaySlide(name))
                    faults.Add($"{name}: slips {body.Slide}");
                if (body.Sunk.Value > (MaySlide(name) ? 2.5f : 0.8f))
                    faults.Add($"{name}: sinks {body.Sunk}");
                // LooseBat measures the nearer hand, so a one-handed hold passes. Hands at the
                // edge of a trophy or cap are a radius away from its middle, hence the wider
                // limit.
                if (body.LooseBat.Value > (name.EndsWith("_trophy", StringComparison.Ordinal) || name == "give_cap" ? PlinthRadius : 0.6f))
                    faults.Add($"{name}: lets go of the bat by {body.LooseBat}");
                if (body.Wrist.Value > 115)
                    faults.Add($"{name}: bends a wrist by {body.Wrist}");
                if (body.Jerk.Value > 25000)
                    faults.Add($"{name}: jerks by {body.Jerk}");
            }
        );
        Assert.Empty(faults);
    }

    [Fact]
    public void A_batsmans_feet_go_with_his_leaning_legs()
    {
        // Ankle is 0 degrees while the shin stands square to the foot's sideways axis, and grows
        // when the leg leans over a foot that doesn't turn with it.
        var wrung = motions
            .Names.Where(Strokes.Includes)
            .Select(name => (name, Ankle: new BodyCheck(motions[name]).Ankle))
            .Where(one => one.Ankle.Value > 35);
        Assert.Empty(wrung);
    }

    [Fact]
    public void A_bowler_hangs_in_the_air_only_in_his_leap()
    {
        // Hanging leaves out the time between the leap and land events. A clip that lacks either
        // of them is measured throughout, so its leap would count as a fault.
        var hanging = motions
            .Names.Where(name =>
                name.StartsWith("g_bwl_", StringComparison.Ordinal) || name.StartsWith("bowl_come_in", StringComparison.Ordinal)
            )
            .Select(name => (name, new BodyCheck(motions[name]).Hanging))
            .Where(one => one.Hanging.Value > 0.5f);
        Assert.Empty(hanging);
    }

    [Theory]
    [InlineData("pick_up_close_1", 0.1f)]
    [InlineData("throw_short", 0.16f)]
    [InlineData("field_watch", 0.2f)]
    public void Who_breaks_off_a_stride_comes_down_at_once(string next, float fade)
    {
        // Breaks off the run at points 0.04 s apart, since a foot may be high at one and down at
        // another.
        for (float stride = 0; stride < 0.48f; stride += 0.04f)
        {
            var player = new MotionPlayer(motions);
            player.Play("field_run_1", 0, stride);
            player.Step(0.02f);
            _ = player.Pose;
            player.Play(next, fade);
            // 20 frames of 0.02 s cover 0.4 s, twice the longest fade, so both the blend and what
            // follows it are checked.
            for (int frame = 0; frame < 20; frame++)
            {
                player.Step(0.02f);
                Assert.InRange(BodyCheck.AboveGround(player.Pose), -0.8f, 0.7f);
            }
        }
    }

    [Fact]
    public void Whoever_is_bowled_gives_the_view_of_his_stumps_free()
    {
        const float widthOfWicket = 2.3f;
        var (clip, pose) = (motions["bat_bowled"], new Pose());
        // The first second is left out: only from then on must each joint be clear of the wicket
        // on the negative X side.
        for (float time = 1; time < clip.Length; time += 0.1f)
        {
            clip.PoseAt(time, pose);
            Assert.All(Enum.GetValues<Bone>(), bone => Assert.True(pose.Joint(bone).Place.X < -widthOfWicket, $"{bone} at {time:0.0} s"));
        }
    }

    [Fact]
    public void A_runners_bat_stays_over_the_grass()
    {
        var running = motions
            .Names.Where(name => name.StartsWith("bat_run_", StringComparison.Ordinal) || name.Contains("bat_stop_"))
            .ToList();
        Assert.NotEmpty(running);
        Assert.All(running, name =>
        {
            var (clip, pose) = (motions[name], new Pose());
            for (float time = 0; time < clip.Length; time += 0.02f)
            {
                clip.PoseAt(time, pose);
                float height = Vector3.Transform(BatsmanBody.BatToe, pose.Carry(Bone.Prop)).Y;
                Assert.True(height > 0, $"at {time:0.00} s it is at {height:0.0}");
            }
        });
    }

    [Theory]
    [InlineData("s_sweep_1")]
    [InlineData("s_lower_pull_1")]
    [InlineData("s_cover_drive_1")]
    public void A_swing_seen_between_two_recorded_poses_has_both_hands_on_the_bat(string stroke)
    {
        var (pose, next) = (new Pose(), new Pose());
        motions[stroke].PoseAt(0.45f, pose);
        motions[stroke].PoseAt(0.55f, next);
        // The half-way blend is written over the first pose. Blending each bone by itself could
        // pull the hands off the handle, which the limit of 0.6 units would catch.
        pose.BlendHolding(pose, next, 0.5f);
        Assert.InRange(BodyCheck.FromHandle(pose, Bone.LeftHand), 0, 0.6f);
        Assert.InRange(BodyCheck.FromHandle(pose, Bone.RightHand), 0, 0.6f);
    }

    /// <summary>Across the chest it would be all that a bowler sees of the batsman.</summary>
    [Theory]
    [InlineData("stance_common")]
    [InlineData("stance_lifted")]
    [InlineData("stance_varlo")]
    [InlineData("stance_morvi")]
    public void In_his_guard_a_batsmans_front_arm_hangs_beside_his_chest(string guard)
    {
        var pose = new Pose();
        for (var time = 0f; time < motions[guard].Length; time += 0.1f)
        {
            motions[guard].PoseAt(time, pose);
            var upperArm = pose.Joint(Bone.LeftForearm).Place - pose.Joint(Bone.LeftUpperArm).Place;
            var right = Vector3.Transform(Vector3.UnitX, pose.Joint(Bone.Chest).Turn);
            // The dot product is 0 for an arm that hangs straight down an upright chest, and 1 for
            // one that points across to the right. A limit of 0.35 keeps the arm about 70 degrees
            // or more from that direction.
            Assert.InRange(Vector3.Dot(Vector3.Normalize(upperArm), right), -1, 0.35f);
        }
    }

    /// <summary>A glove that is folded back can't hold a bat.</summary>
    [Fact]
    public void A_batsmans_hands_are_in_line_with_his_arms_in_his_guard_and_as_he_hits()
    {
        var pose = new Pose();
        foreach (var name in motions.Names)
        {
            var isGuard = name.StartsWith("stance_", StringComparison.Ordinal);
            // A guard is looked at from its start, anything else at its contact. Without a contact
            // event the value is null, the pattern doesn't match and the clip is skipped.
            if ((isGuard ? 0 : motions[name].Event("contact")?.Time) is not { } time)
                continue;
            motions[name].PoseAt(time, pose);
            var bend = MathF.Max(BodyCheck.WristBend(pose, Bone.LeftHand), BodyCheck.WristBend(pose, Bone.RightHand));
            Assert.True(bend < (isGuard ? 25 : 48), $"{name}: {bend:0}°");
        }
    }

    /// <summary>`./play gallery --limbs` prints the same list.</summary>
    [Fact]
    public void Arms_and_bats_stay_out_of_the_body()
    {
        var faults = new ConcurrentBag<string>();
        Parallel.ForEach(motions.Names, name =>
        {
            if (LimbCheck.Of(motions[name]) is { Count: > 0 } found)
                faults.Add($"{name}: {string.Join("; ", found)}");
        });
        Assert.Empty(faults);
    }

    [Fact]
    public void A_stroke_leaves_the_face_free_for_whoever_watches_from_the_off_the_on_or_the_bowlers_end()
    {
        var faults = new ConcurrentBag<string>();
        Parallel.ForEach(motions.Names.Where(Strokes.Includes), name =>
        {
            // An empty list doesn't match, so only strokes that hide the face are reported, each
            // with its findings joined into one line.
            if (Strokes.HiddenFaces(motions[name]) is { Count: > 0 } hidden)
                faults.Add($"{name}: {string.Join("; ", hidden)}");
        });
        Assert.Empty(faults);
    }

    // Some slide on purpose, and batsmen who turn or dive are carried by the game.
    static bool MaySlide(string name) =>
        name.Contains("dive") || name.Contains("bat_run") || name is "slide_stop" or "catch_sliding" or "joy_bowled";
}

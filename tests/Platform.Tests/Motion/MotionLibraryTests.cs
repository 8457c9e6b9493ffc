/*
 * Reads small motion scripts from strings and checks the clips that come out: error messages, held
 * feet, loops, copied clips, bats and the storing of baked motion. Library turns a text into a
 * MotionLibrary, a clip is picked by name, and PoseAt fills a Pose whose joints are then measured.
 * The numbers expected in the tests follow from the scripts beside them, so the two must change
 * together.
 */
using System.Numerics;
using Zorvanta.Platform.Motion;

namespace Zorvanta.Platform.Tests.Motion;

public class MotionLibraryTests
{
    [Theory]
    [InlineData("clip a 1\n0 hips 0 9 0\n0.5 nose 1", 3, "\"nose\" is no channel")]
    [InlineData("clip a 1\n0 hips 0 nine 0", 2, "\"nine\" is no channel")]
    [InlineData("clip a 1\n0 hips", 2, "\"hips\" needs numbers")]
    [InlineData("clip a 1\nhips 0 9 0", 2, "the first line of a clip must begin with a time")]
    [InlineData("clip a 1\n1.5 hips 0 9 0", 2, "1.5 s lies outside the clip, which is 1 s long")]
    [InlineData("clip a 1\n0 rfingers claw", 2, "no hand takes the shape \"claw\"")]
    [InlineData("clip a 1\n0 event release at nowhere", 2, "there is no spot \"nowhere\"")]
    [InlineData("clip a from b", 1, "there is no clip \"b\" to copy")]
    [InlineData("clip a 1 then b", 1, "there is no clip \"b\" to follow")]
    [InlineData("clip a", 1, "the clip's length in seconds is missing")]
    [InlineData("clip a 1\nclip b from c\nclip c from b", 2, "\"b\" grows out of itself")]
    public void A_mistake_in_a_script_is_told_with_its_file_and_line(string text, int line, string problem)
    {
        // The mistake surfaces while the library is built, before any clip is asked for. Lines
        // count from 1, and in the ring of b and c the blame falls on b, the first of the two.
        var error = Assert.Throws<MotionScriptException>(() => Library(text));
        Assert.StartsWith($"test.motion, line {line}: {problem}", error.Message);
    }

    [Fact]
    public void A_held_foot_stays_where_it_is_while_the_hips_move_on()
    {
        // "lfoot =" at 0.5 repeats the key from time 0, so the toes must rest at 0.45 although the
        // hips are under way. By 1 s the foot has its new place, which shows that the hold ends.
        var clip = Library("clip step 1\n0 hips -1 8 0 lfoot -2 3 -10\n0.5 lfoot =\n1 hips 1 8.5 2 lfoot -2 8 0")["step"];
        var (first, later) = (Toes(clip, 0), Toes(clip, 0.45f));
        Assert.True(Vector3.Distance(first, later) < 0.01f);
        Assert.True(Vector3.Distance(first, Toes(clip, 1)) > 4);
    }

    [Fact]
    public void A_loop_runs_on_smoothly_over_its_seam()
    {
        var clip = Library(
            "clip walk 1 loop symmetric travel 14\n0 hips 0.2 9 0 lfoot -1 2 0 lhand 0.2 -0.8 -0.4\n0.5 lfoot -1 2 0 0 40\n0.75 lfoot -1 10 0 1 20"
        )["walk"];
        // Two separate poses are needed, because PoseAt writes into the one it is given.
        var (end, start) = (new Pose(), new Pose());
        clip.PoseAt(clip.Length, end);
        clip.PoseAt(0, start);
        for (var bone = Bone.Pelvis; bone < Bone.Prop; bone++)
            Assert.True(Vector3.Distance(end.Joint(bone).Place, start.Joint(bone).Place) < 0.01f, bone.ToString());
        // The clip travels 14 units in its one second. Such travel gives a pace but doesn't count
        // as moving the body.
        Assert.Equal(14, clip.Pace, 0.01f);
        Assert.False(clip.MovesBody);
    }

    [Fact]
    public void A_clip_grows_out_of_another_mirrored_faster_and_somewhere_else()
    {
        const string text = """
            spot right_palm RightHand 0 0 0
            clip reach 1
            0.5 rpalm 3 12 4 1 event catch at right_palm
            clip copy from reach mirrored speed 2 at 10 0 90
            """;
        var library = Library(text);
        var (reach, copy) = (library["reach"].Event("catch")!, library["copy"].Event("catch")!);
        // Double speed brings the catch from 0.5 s to 0.25 s.
        Assert.Equal(0.25f, copy.Time, 0.001f);
        // Mirroring turns (x, y, z) into (-x, y, z), the quarter turn makes that (z, y, x), and
        // "at 10 0" adds 10 to the first number.
        Assert.True(Vector3.Distance(new Vector3(10 + reach.Place.Z, reach.Place.Y, reach.Place.X), copy.Place) < 0.01f);
    }

    [Fact]
    public void A_blade_keeps_its_face_to_the_ball_however_it_swings()
    {
        var clip = Library(
            "clip drive 1\n0 bat 0 10 0 toe 0 14 -7 face 0 -1 -1 lgrip 1 rgrip 1\n0.4 toe 0 10 -8\n0.5 bat 0 9 5 toe 0 1 5 face 0 0 1\n1 bat 0 12 8 toe 0 20 9"
        )["drive"];
        var pose = new Pose();
        var before = 0f;
        for (var time = 0f; time < 1; time += 0.02f)
        {
            clip.PoseAt(time, pose);
            // Follows the sideways part of the bat's own X axis. A bat that flips over changes its
            // sign within one step of 0.02 s, a jump far above 0.2, while a steady swing changes
            // it little by little.
            var edge = Vector3.Transform(Vector3.UnitX, pose[Bone.Prop]).X;
            Assert.True(time == 0 || MathF.Abs(edge - before) < 0.2f, $"the bat turns over at {time}");
            before = edge;
        }
    }

    [Fact]
    public void Both_hands_stay_on_a_handle_that_is_out_of_reach()
    {
        var clip = Library("clip swing 1\n0 bat 0 12 20 toe 0 12 30 lgrip 1 rgrip 1")["swing"];
        var pose = new Pose();
        clip.PoseAt(0, pose);
        // The script puts the handle 20 units ahead, beyond the arms. The distance is therefore
        // taken to where the prop ended up in the pose, not to the place in the script.
        foreach (var hand in new[] { Bone.LeftHand, Bone.RightHand })
            Assert.InRange(Vector3.Distance(pose.Joint(hand).Place, pose.PropPlace), 0, 2.8f);
    }

    [Fact]
    public void What_a_motion_was_worked_out_to_can_be_kept_until_a_script_changes()
    {
        const string text = """
            spot right_palm RightHand 0 0 0
            clip reach 1
            0 hips 0 9 0 rtouch knee
            0.5 rpalm 3 12 4 1 event catch at right_palm body 2 5 30
            """;
        var files = new Dictionary<string, byte[]>();
        int baked = 0;
        // Plays the part of a store on disk: it bakes only for a name it hasn't met and hands out
        // a copy read back from bytes, even the first time. So both kept clips have been through
        // Write and Read, and baked counts the real work.
        BakedMotion Find(string name, Func<BakedMotion> bake)
        {
            if (!files.TryGetValue(name, out var file))
            {
                baked++;
                var stream = new MemoryStream();
                bake().Write(new BinaryWriter(stream));
                files[name] = file = stream.ToArray();
            }
            return BakedMotion.Read(new BinaryReader(new MemoryStream(file)));
        }
        Clip Reach(string script) => new MotionLibrary([("test.motion", script)], Find)["reach"];

        var (fresh, first, second) = (Library(text)["reach"], Reach(text), Reach(text));

        // The second library asked for the same name and was served from the bytes.
        Assert.Equal(1, baked);
        foreach (var kept in new[] { first, second })
        {
            Assert.Equal(fresh.Event("catch")!.Time, kept.Event("catch")!.Time);
            Assert.True(Vector3.Distance(fresh.Event("catch")!.Place, kept.Event("catch")!.Place) < 0.001f);
            Assert.Equal(fresh.BodyAt(0.7f), kept.BodyAt(0.7f));
            var (expected, pose) = (new Pose(), new Pose());
            fresh.PoseAt(0.31f, expected);
            kept.PoseAt(0.31f, pose);
            // Goes up to and including the prop, so what the hands hold is compared as well.
            for (var bone = Bone.Pelvis; bone <= Bone.Prop; bone++)
                Assert.True(Vector3.Distance(expected.Joint(bone).Place, pose.Joint(bone).Place) < 0.001f, bone.ToString());
        }
        // One changed number in the script must lead to another name, or the library would be
        // served the old motion.
        Reach(text.Replace("12 4", "13 4"));
        Assert.Equal(2, baked);
    }

    /// <summary>
    /// Makes a new pose for each call, so places from different times can be compared.
    /// </summary>
    static Vector3 Toes(Clip clip, float time)
    {
        var pose = new Pose();
        clip.PoseAt(time, pose);
        return pose.Joint(Bone.LeftToes).Place;
    }

    /// <summary>
    /// Shared with the tests of the player. The error test expects the name "test.motion" in its
    /// messages.
    /// </summary>
    internal static MotionLibrary Library(string text) => new([("test.motion", text)]);
}

/*
 * Checks how a pose becomes a palette, the matrix rows that move the points of a resting body to
 * where they are drawn. A typical test sets the rotation of a bone or two, has PaletteOf fill the
 * rows, and sends a resting point through one bone's rows with Shown. Near then compares the
 * result with a place worked out by hand, within 0.001. Several tests read a bone other than the
 * one they set, because sleeves, knees, wrists, armpits and shirt tails take their motion from the
 * limbs beside them.
 */
using System.Numerics;
using Zorvanta.Platform.Motion;

namespace Zorvanta.Platform.Tests.Motion;

public class PoseTests
{
    [Fact]
    public void A_resting_body_moves_with_its_place_only()
    {
        // ToPalette writes into an array that the caller provides, three rows for each bone.
        var rows = new Vector4[Skeleton.Count * 3];
        new Pose().ToPalette(Matrix4x4.CreateRotationY(MathF.PI / 2) * Matrix4x4.CreateTranslation(5, 0, 7), rows);

        var hand = Skeleton.Joint(Bone.RightHand);
        // A quarter turn about Y takes (x, y, z) to (z, y, -x), and the translation then adds (5,
        // 0, 7). The turn must come first in the matrix product, or the translation would be
        // turned too.
        Near(new Vector3(5 + hand.Z, hand.Y, 7 - hand.X), Shown(rows, Bone.RightHand, hand));
    }

    [Fact]
    public void A_bent_elbow_carries_the_hand_and_leaves_the_shoulder()
    {
        var pose = new Pose();
        // The pitch of -90 degrees about X takes (x, y, z) to (x, z, -y), so a forearm that hangs
        // down comes to point along +Z. The expected place has 0 for Y because the resting forearm
        // has next to no depth.
        pose[Bone.RightForearm] = Quaternion.CreateFromYawPitchRoll(0, -MathF.PI / 2, 0);
        var rows = PaletteOf(pose);

        var elbow = Skeleton.Joint(Bone.RightForearm);
        var wrist = Skeleton.Joint(Bone.RightHand);
        var forearm = wrist - elbow;
        Near(elbow + new Vector3(forearm.X, 0, -forearm.Y), Shown(rows, Bone.RightHand, wrist));
        // The joint that the pose reports and the point that the palette draws must agree, or
        // things placed by a joint would come away from the body.
        Near(pose.Joint(Bone.RightHand).Place, Shown(rows, Bone.RightHand, wrist));
        Near(elbow, Shown(rows, Bone.RightUpperArm, elbow));
    }

    [Fact]
    public void A_soft_joint_turns_half_as_far_as_its_limb()
    {
        var pose = new Pose();
        pose[Bone.LeftShin] = Quaternion.CreateFromYawPitchRoll(0, MathF.PI / 2, 0);
        var rows = PaletteOf(pose);

        var knee = Skeleton.Joint(Bone.LeftShin);
        // The shin turns by 90 degrees and the knee by 45, so a point one below the joint goes to
        // -cos 45 and -sin 45, both about -0.707.
        Near(knee + new Vector3(0, -MathF.Sqrt(0.5f), -MathF.Sqrt(0.5f)), Shown(rows, Bone.LeftKnee, knee - Vector3.UnitY));
    }

    [Fact]
    public void A_sleeve_goes_with_the_arm_but_is_not_wrung_by_it()
    {
        var raised = Quaternion.CreateFromAxisAngle(Vector3.UnitZ, 1.2f);
        var pose = new Pose();
        // The right factor of a quaternion product acts first: the arm is twisted half round its
        // own length, then raised. The twist alone would carry the +Z side of the cuff to -Z, so
        // the expected place, which uses just the raising, shows that the sleeve leaves the twist
        // out.
        pose[Bone.RightUpperArm] = raised * Quaternion.CreateFromAxisAngle(Skeleton.RightArm, MathF.PI);
        var rows = PaletteOf(pose);

        var shoulder = Skeleton.Joint(Bone.RightUpperArm);
        var frontOfCuff = Skeleton.RightArm * 2 + Vector3.UnitZ;
        Near(shoulder + Vector3.Transform(frontOfCuff, raised), Shown(rows, Bone.RightSleeve, shoulder + frontOfCuff));
    }

    [Theory]
    [InlineData(0, 0, 0)]
    [InlineData(90, 0.3f, 0.8f)]
    [InlineData(165, 0.4f, 1.2f)]
    public void An_armpit_rises_with_the_arm_but_never_above_the_shoulder(float degrees, float least, float most)
    {
        var pose = new Pose();
        // The angle counts from an arm that hangs down: 0 gives (0, -1, 0), 90 gives (1, 0, 0) and
        // 165 gives about (0.26, 0.97, 0).
        var raised = Vector3.Normalize(new(MathF.Sin(degrees * MathF.PI / 180), -MathF.Cos(degrees * MathF.PI / 180), 0));
        // The resting arm has a slant of its own, so the rotation is the difference between the
        // wanted direction and the resting one, both measured in the XY plane.
        pose[Bone.RightUpperArm] = Quaternion.CreateFromAxisAngle(
            Vector3.UnitZ,
            MathF.Atan2(raised.Y, raised.X) - MathF.Atan2(Skeleton.RightArm.Y, Skeleton.RightArm.X)
        );
        var rows = PaletteOf(pose);

        var armpit = Skeleton.Joint(Bone.RightArmpit);
        Assert.InRange(Shown(rows, Bone.RightArmpit, armpit).Y - armpit.Y, least - 1e-3f, most + 1e-3f);
    }

    [Fact]
    public void A_wrist_turns_over_with_the_hand_but_does_not_bend_with_it()
    {
        var turned = Quaternion.CreateFromAxisAngle(Skeleton.RightArm, 0.8f);
        var pose = new Pose();
        // The turn about the arm acts first and the bend about Z second. The wrist is expected to
        // keep the 0.8 of the turn and drop the bend of 1 radian.
        pose[Bone.RightHand] = Quaternion.CreateFromAxisAngle(Vector3.UnitZ, 1) * turned;
        var rows = PaletteOf(pose);

        var wrist = Skeleton.Joint(Bone.RightHand);
        Near(wrist + Vector3.Transform(Vector3.UnitZ, turned), Shown(rows, Bone.RightWrist, wrist + Vector3.UnitZ));
    }

    [Fact]
    public void A_forearm_shares_the_turn_of_its_hand_and_so_is_never_wrung_out()
    {
        var pose = new Pose();
        pose[Bone.RightHand] = Quaternion.CreateFromAxisAngle(Skeleton.RightArm, 2.4f);
        var rows = PaletteOf(pose);

        var elbow = Skeleton.Joint(Bone.RightForearm);
        var turned = Shown(rows, Bone.RightForearm, elbow + Vector3.UnitZ) - elbow;
        // For a unit vector that began as +Z, the arc cosine of its Z is the angle it has turned.
        // The forearm must take between a third and two thirds of the hand's 2.4 radians, though
        // its own rotation was not set.
        Assert.InRange(MathF.Acos(turned.Z), 0.8f, 1.6f);
    }

    /// <summary>
    /// A positive angle about X swings a hanging leg towards -Z, which is back. Both legs at -1.05
    /// give the tail a fifth of that, -0.21; one leg forward alone gives 0; a right leg 0.5 back
    /// gives 0.225, or 45 percent of its angle.
    /// </summary>
    [Theory]
    [InlineData(-0.2f, -0.2f, 0)]
    [InlineData(-1.05f, -1.05f, -0.21f)]
    [InlineData(-1.05f, 0.2f, 0)]
    [InlineData(0.5f, -0.2f, 0.225f)]
    public void The_tail_of_a_shirt_gives_way_to_a_leg_that_goes_back_and_falls_in_over_a_crouch(float leg, float other, float tail)
    {
        var pose = new Pose();
        pose[Bone.RightThigh] = Quaternion.CreateFromAxisAngle(Vector3.UnitX, leg);
        pose[Bone.LeftThigh] = Quaternion.CreateFromAxisAngle(Vector3.UnitX, other);
        var rows = PaletteOf(pose);

        var belt = Skeleton.Joint(Bone.RightTail);
        Near(belt + new Vector3(0, -MathF.Cos(tail), -MathF.Sin(tail)), Shown(rows, Bone.RightTail, belt - Vector3.UnitY));
    }

    [Fact]
    public void A_mirrored_pose_draws_the_mirrored_body()
    {
        var pose = new Pose { Root = new Vector3(1, 9, 2), PropPlace = new Vector3(3, 4, 5) };
        // The fixed seed repeats the same rotations in each run, and giving every bone its own
        // keeps a forgotten or unswapped one from passing unnoticed.
        var random = new Random(3);
        for (var bone = Bone.Pelvis; bone <= Bone.Prop; bone++)
            pose[bone] = Quaternion.CreateFromYawPitchRoll(random.NextSingle(), random.NextSingle(), random.NextSingle());
        // Mirror changes the pose in place, so these two places must be taken before it runs.
        var (left, right) = (pose.Joint(Bone.LeftFingersTip).Place, pose.Joint(Bone.RightToes).Place);

        pose.Mirror();

        Near(left * new Vector3(-1, 1, 1), pose.Joint(Bone.RightFingersTip).Place);
        Near(right * new Vector3(-1, 1, 1), pose.Joint(Bone.LeftToes).Place);
        Near(new Vector3(-3, 4, 5), pose.PropPlace);
    }

    static Vector4[] PaletteOf(Pose pose)
    {
        var rows = new Vector4[Skeleton.Count * 3];
        pose.ToPalette(Matrix4x4.Identity, rows);
        return rows;
    }

    /// <summary>Where a point of the resting body is drawn if it belongs to this bone, whose matrix has three rows.</summary>
    static Vector3 Shown(Vector4[] rows, Bone bone, Vector3 point)
    {
        // With 1 as the fourth component, the last number of a row is added as the translation.
        var p = new Vector4(point, 1);
        // The bone's number is its index in the palette: bone 4 has rows 12, 13 and 14.
        var first = (int)bone * 3;
        return new Vector3(Vector4.Dot(rows[first], p), Vector4.Dot(rows[first + 1], p), Vector4.Dot(rows[first + 2], p));
    }

    static void Near(Vector3 expected, Vector3 actual) =>
        Assert.True(Vector3.Distance(expected, actual) < 1e-3f, $"{expected} expected, {actual} found");
}

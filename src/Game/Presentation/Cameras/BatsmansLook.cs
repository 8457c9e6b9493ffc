using System.Numerics;
using Zorvanta.Game.Art;
using Zorvanta.Game.BallPlay.Batting;
using Zorvanta.Platform.Geometry;
using Zorvanta.Platform.Motion;

namespace Zorvanta.Game.Presentation.Cameras;

/// <summary>Where a batsman looks who is home, and what one sees of him there.</summary>
static class BatsmansLook
{
    // Degrees by which a chest soon follows the eyes of a runner who turns round to the pitch, and how far from there they are at most when he
    // has a face for who stands there. A head that is lower belongs to somebody on the ground.
    const float Turning = 95;
    const float LooksRound = 90;
    const float NearlyRound = 65;
    const float OnHisFeet = 12;

    // Who hasn't run lowers his bat after the stroke, and passes his face with it.
    const float Lowered = 3.5f;

    /// <summary>Where his chest points.</summary>
    public static Vector3 ChestOf(Batsman man) => FacingOf(man, Bone.Chest);

    /// <summary>Where his eyes look.</summary>
    public static Vector3 FaceOf(Batsman man) => FacingOf(man, Bone.Head);

    /// <summary>Where his chest soon points: who still runs out behind his line turns round to the pitch.</summary>
    public static Vector3 SoonOf(Batsman man) =>
        man.CurrentState == Batsman.State.Run
            ? Vector3.Transform(ChestOf(man), Turn.Yaw(Math.Clamp(Turn.Between(ChestOf(man), OverPitch(man)), -Turning, Turning)))
            : ChestOf(man);

    /// <summary>He is on his feet in his ground, and has come round to the pitch.</summary>
    public static bool HasFace(Batsman man) =>
        man.Ends.DestinationReached
        && man.Body.Joint(Bone.Head).Y > OnHisFeet
        && (man.CurrentState != Batsman.State.Run || MathF.Abs(Turn.Between(FaceOf(man), OverPitch(man))) < LooksRound)
        && MathF.Abs(Turn.Between(SoonOf(man), FaceOf(man))) < NearlyRound;

    public static bool IsBatDown(Batsman man) => man.Body.BatTip.Y < Lowered;

    static Vector3 OverPitch(Batsman man) => -ChasedPlay.WicketAt(man.Ends.TargetStump);

    static Vector3 FacingOf(Batsman man, Bone bone) => man.Object.Require<Actor>().Facing(bone) with { Y = 0 };
}

namespace Zorvanta.Platform.Motion;

/// <summary>The bones of every person. Left is the person's own left.</summary>
public enum Bone
{
    Pelvis,
    LowerSpine,
    UpperSpine,
    Chest,
    Neck,
    Head,
    Jaw,
    Eyelids,
    LowerLids,
    UpperLip,
    LeftBrow,
    LeftCheek,
    LeftEye,
    RightBrow,
    RightCheek,
    RightEye,
    LeftClavicle,
    LeftUpperArm,
    LeftForearm,
    LeftHand,
    LeftIndex,
    LeftIndexTip,
    LeftFingers,
    LeftFingersTip,
    LeftThumb,
    RightClavicle,
    RightUpperArm,
    RightForearm,
    RightHand,
    RightIndex,
    RightIndexTip,
    RightFingers,
    RightFingersTip,
    RightThumb,
    LeftThigh,
    LeftShin,
    LeftFoot,
    LeftToes,
    RightThigh,
    RightShin,
    RightFoot,
    RightToes,

    /// <summary>
    /// The thing in the hands, which moves freely in the body's space. At rest the top of a handle lies at its origin, the blade hangs down
    /// and its face looks along +z; a ball has its middle there.
    /// </summary>
    Prop,

    /// <summary>
    /// From here on no pose sets the bones: they follow the others. These soft joints turn half as far as their limb, so that shoulders,
    /// elbows, hips and knees keep their girth.
    /// </summary>
    LeftShoulder,
    LeftElbow,
    RightShoulder,
    RightElbow,
    LeftHip,
    LeftKnee,
    RightHip,
    RightKnee,

    /// <summary>What is worn on the upper arms. It goes along with them but is never wrung, however far they are twisted.</summary>
    LeftSleeve,
    RightSleeve,

    /// <summary>The steps on both sides of a soft joint, a quarter and three quarters of the way to its limb.</summary>
    LeftShoulderStart,
    LeftShoulderEnd,
    LeftElbowStart,
    LeftElbowEnd,
    LeftKneeStart,
    LeftKneeEnd,

    /// <summary>The end of the forearm. It turns over with the hand, but does not bend with it.</summary>
    LeftWrist,

    /// <summary>The cloth under the arm. It turns with the chest, and the arm draws it along.</summary>
    LeftArmpit,

    /// <summary>The tail of the shirt. It hangs from the belt, and a leg that goes back pushes it out.</summary>
    LeftTail,

    /// <summary>The little finger bends with the others, and is spread farther.</summary>
    LeftLittle,
    LeftLittleTip,

    /// <summary>The thumb beyond its second joint. It bends as far as the thumb lies across the palm.</summary>
    LeftThumbTip,
    RightShoulderStart,
    RightShoulderEnd,
    RightElbowStart,
    RightElbowEnd,
    RightKneeStart,
    RightKneeEnd,
    RightWrist,
    RightArmpit,
    RightTail,
    RightLittle,
    RightLittleTip,
    RightThumbTip,
}

using System.Numerics;

namespace Zorvanta.Platform.Motion;

/// <summary>A place that a hand touches, as it is in a pose.</summary>
/// <param name="Point">On the skin or the cloth.</param>
/// <param name="Fingers">Where the fingers should point. Zero leaves it to the forearm.</param>
readonly record struct TouchPlace(Vector3 Point, Vector3 Out, Vector3 Fingers)
{
    /// <param name="side">+1 for the body's right side, −1 for its left.</param>
    /// <param name="reach">How far out its clothes lie there.</param>
    public static TouchPlace Of(TouchSpot spot, Rig rig, int side, float reach)
    {
        var bone = side > 0 ? spot.Bone : Skeleton.Mirror(spot.Bone);
        var mirror = new Vector3(side, 1, 1);
        var direction = Vector3.Normalize(spot.Out) * mirror;
        return new TouchPlace(
            rig.Carry(bone, spot.Inside * mirror + direction * reach),
            Vector3.Transform(direction, rig.Turn(bone)),
            Vector3.Transform(spot.Fingers * mirror, rig.Turn(bone))
        );
    }

    public TouchPlace Seen(in Matrix4x4 from) =>
        new(Vector3.Transform(Point, from), Vector3.Normalize(Vector3.TransformNormal(Out, from)), Vector3.TransformNormal(Fingers, from));
}

/// <summary>Lays one hand on what it touches.</summary>
/// <param name="side">+1 for the right hand, −1 for the left.</param>
readonly struct HandRest(int side, float palm)
{
    // The middle of the palm and the knuckles of a fist, as distances from the wrist.
    const float PalmFromWrist = 0.55f;
    const float KnucklesFromWrist = 1.02f;

    // How much farther the heel of the hand stands out than the place where a palm's thickness is measured.
    const float HeelThickness = 0.11f;

    // The balls of the thumbs are pressed flat when two palms clap. Otherwise the fingers would stand apart.
    const float PressedThickness = 0.17f;

    // How much the touched place decides where the fingers point, against the forearm's 1.
    const float PlaceWeight = 0.8f;

    readonly Vector3 arm = Skeleton.RightArm * new Vector3(side, 1, 1);
    readonly Vector3 inwards = Skeleton.RightPalm * new Vector3(side, 1, 1);

    public static (Vector3 Inside, Vector3 Out) PalmAtRest =>
        (Skeleton.Joint(Bone.RightHand) + Skeleton.RightArm * 0.45f + new Vector3(0, 0, 0.2f), new HandRest(1, 0).inwards);

    public Vector3 Skin(Vector3 wrist, Quaternion turn) =>
        wrist + Vector3.Transform(arm * PalmFromWrist + inwards * (palm + HeelThickness), turn);

    /// <summary>Where the wrist is and how the hand is turned when its palm lies flat there.</summary>
    public (Vector3 Wrist, Quaternion Turn) On(in TouchPlace place, Vector3 forearm)
    {
        var fingers = Angles.Across(Vector3.Normalize(forearm) + place.Fingers * PlaceWeight, place.Out);
        var turn = Angles.Frame(arm, inwards, fingers, -place.Out);
        return (place.Point - Skin(default, turn), turn);
    }

    /// <summary>Where the fingers point when the forearm isn't wrung.</summary>
    public Vector3 Unwrung(in TouchPlace place, Quaternion forearm)
    {
        var shortest = Angles.Swing(Vector3.Transform(inwards, forearm), -place.Out);
        return Vector3.Transform(Vector3.Transform(arm, forearm), shortest);
    }

    /// <summary>The same for a hand that meets another person's half-way.</summary>
    public (Vector3 Wrist, Quaternion Turn) Meet(Meeting how, int theirSide, Vector3 point, Vector3 direction, Vector3 forearm)
    {
        if (how == Meeting.Palms)
            return On(new TouchPlace(point + direction * PressedThickness, -direction, Vector3.UnitY * 3), forearm);
        var fingers = Vector3.Normalize(direction * 2 + Vector3.Normalize(forearm));
        // Fists meet with their backs up. Two right hands shake with their thumbs up; a right and a left hand take hold from above and from
        // below, or they would pass through each other.
        var turn =
            how == Meeting.Fists ? Angles.Frame(arm, inwards, fingers, -Vector3.UnitY)
            : theirSide == side ? Angles.Frame(arm, Vector3.UnitZ, fingers, Vector3.UnitY)
            : Angles.Frame(arm, inwards, fingers, Vector3.UnitY * side);
        var touching =
            how == Meeting.Clasp ? Skin(default, turn) : Vector3.Transform(arm * (KnucklesFromWrist + palm - BodyGirth.BarePalm), turn);
        return (point - touching, turn);
    }
}

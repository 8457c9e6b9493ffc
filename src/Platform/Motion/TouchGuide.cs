using System.Numerics;

namespace Zorvanta.Platform.Motion;

/// <summary>Lays the hands of a clip on real people, since clips are made for one average body.</summary>
sealed class TouchGuide
{
    const float MostPartnerDistance = 6;

    const float FingersWeight = 3;

    // The hand lies as its forearm comes, and the forearm comes from where the hand is, so this takes a few rounds.
    const int Passes = 4;

    // A forearm can't be turned over farther than this, in radians. The elbow goes up or down instead.
    const float MostTwist = 1.3f;

    const float ElbowOut = 1;

    readonly Rig rig = new();
    readonly Rig partner = new();
    readonly BodyBulk bulk = new();

    /// <summary>Moves hands that touch their own body to where its clothes really are.</summary>
    public static void Fit(Rig rig, Pose shown, Clip clip, float time, BodyGirth girth, float strength)
    {
        for (var side = -1; side <= 1; side += 2)
        {
            if (clip.Touches(side, time) is not { } shares)
                continue;
            var move = Vector3.Zero;
            for (var i = 0; i < shares.Length; i++)
            {
                if (shares[i] <= 0 || TouchSpot.All[i] is not { IsPartners: false } spot)
                    continue;
                var stouter = girth.Reach[i] - spot.Reach + girth.Palm - BodyGirth.BarePalm;
                move += TouchPlace.Of(spot, rig, side, 0).Out * (stouter * shares[i] * strength);
            }
            var (arm, hand) = ArmOf(side);
            arm.Reach(rig, rig.Place(hand) + move, arm.HingeDirection(rig));
            rig.Write(shown, hand - 2, hand);
        }
    }

    /// <summary>Lays hands that are meant for a partner on whoever is nearest.</summary>
    /// <param name="pose">The body's pose in its own motion. The partners' hands go by that, too.</param>
    /// <param name="left">How much the left hand is on each touch spot, from 0 to 1.</param>
    public void Reach(Pose pose, MotionPlayer player, float[]? left, float[]? right, float strength)
    {
        rig.Read(pose);
        bulk.Read(rig);
        Reach(-1, left);
        Reach(1, right);

        void Reach(int side, float[]? shares)
        {
            for (var i = 0; i < shares?.Length; i++)
                if (shares[i] > 0 && TouchSpot.All[i].IsPartners)
                    Lay(pose, player, side, i, shares[i] * strength);
        }
    }

    void Lay(Pose pose, MotionPlayer player, int side, int spot, float share)
    {
        var (arm, hand) = ArmOf(side);
        var rest = new HandRest(side, player.Girth.Palm);
        var (free, freeTurn, meeting) = (rig.Place(hand), rig.Turn(hand), TouchSpot.All[spot].Meeting);
        if (Nearest(rest.Skin(free, freeTurn), player.Partners, spot) is not var (place, theirSide))
            return;
        var (elbow, swivel) = (arm.HingeDirection(rig), 0f);
        // A fist is thrown from the side. If its forearm came from below, the wrist would be bent like a hook.
        if (meeting == Meeting.Fists)
            elbow += Vector3.Transform(new(side * ElbowOut, 0, 0), rig.Turn(Bone.Chest));
        var beside = new FreeElbow(arm, bulk);
        for (var pass = 0; pass < Passes; pass++)
        {
            var forearm = rig.Place(hand) - rig.Place(hand - 1);
            var (wrist, turn) =
                meeting == Meeting.None
                    ? rest.On(place with { Fingers = rest.Unwrung(place, rig.Turn(hand - 1)) * FingersWeight }, forearm)
                    : rest.Meet(meeting, theirSide, place.Point, -place.Out, forearm);
            var toWrist = Vector3.Normalize(wrist - rig.Place(hand - 2));
            var goal = Vector3.Lerp(free, wrist, share);
            var hanging = Vector3.Transform(elbow, Quaternion.CreateFromAxisAngle(toWrist, swivel * share));
            // Keeps the elbow out of the chest of somebody who stands too near.
            arm.Reach(rig, goal, beside.Find(rig.Place(hand - 2), goal, hanging));
            rig.Turn(hand) = Quaternion.Slerp(freeTurn, turn, share);
            var twist = Angles.Twist(Quaternion.Inverse(rig.Turn(hand - 1)) * turn, side > 0 ? Skeleton.RightArm : Skeleton.LeftArm);
            swivel += twist - Math.Clamp(twist, -MostTwist, MostTwist);
        }
        rig.Write(pose, hand - 2, hand);
    }

    (TouchPlace Place, int Side)? Nearest(Vector3 palm, IReadOnlyList<TouchPartner> partners, int spot)
    {
        var (least, nearest) = (MostPartnerDistance, default((TouchPlace, int)?));
        foreach (var other in partners)
        {
            partner.Read(other.Player.OwnPose);
            for (var side = -1; side <= 1; side += 2)
            {
                var place = Place(palm, other, side, spot);
                var distance = Vector3.Distance(place.Point, palm);
                if (distance < least)
                    (least, nearest) = (distance, (place, side));
            }
        }
        return nearest;
    }

    TouchPlace Place(Vector3 palm, in TouchPartner other, int side, int spot)
    {
        if (TouchSpot.All[spot] is { Meeting: Meeting.None } cloth)
            return TouchPlace.Of(cloth, partner, side, other.Player.Girth.Reach[spot]).Seen(other.ToMine);
        var hand = ArmOf(side).Hand;
        var theirs = new HandRest(side, other.Player.Girth.Palm).Skin(partner.Place(hand), partner.Turn(hand));
        var apart = rig.Place(Bone.Chest) - Vector3.Transform(partner.Place(Bone.Chest), other.ToMine);
        return new TouchPlace((palm + Vector3.Transform(theirs, other.ToMine)) / 2, Vector3.Normalize(apart with { Y = 0 }), default);
    }

    static (Limb Arm, Bone Hand) ArmOf(int side) => side > 0 ? (Limb.RightArm, Bone.RightHand) : (Limb.LeftArm, Bone.LeftHand);
}

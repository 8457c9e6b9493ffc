using System.Numerics;
using Zorvanta.Game.Art.Bodies.Sculpting;
using Zorvanta.Platform.Geometry;
using Zorvanta.Platform.Motion;

namespace Zorvanta.Game.Art.Bodies.Anatomy;

/// <summary>
/// A finger, modelled straight and away from its neighbours, so that no skin grows between them. It rests half closed beside them.
/// </summary>
/// <param name="Bone">The bone that bends it at the knuckle. The next one bends its middle joint.</param>
/// <param name="Knuckle">How far down from the wrist its knuckle is, in metres.</param>
/// <param name="Aside">How far its knuckle lies from the middle of the hand, towards the thumb.</param>
/// <param name="Length">As a share of the middle finger's length.</param>
/// <param name="FanDegrees">The degrees by which it is modelled off its neighbours, towards the thumb.</param>
/// <param name="CurlDegrees">How many degrees more than the middle finger it is bent at every joint.</param>
sealed record Finger(Bone Bone, float Knuckle, float Aside, float Length, float Radius, float FanDegrees, float CurlDegrees)
{
    // Distances from the knuckle of a middle finger.
    const float MiddleJoint = 0.041f;
    const float LastJoint = 0.066f;
    const float Tip = 0.083f;

    // How much of the fan is left at rest.
    const float RestingFan = 0.2f;

    // How much of the room for thick fingers is left at rest.
    const float RestingSpread = 0.4f;

    // Where each joint is, over how much of the finger its skin bends, and by how many degrees at rest.
    static readonly (float At, float Width, float Bend)[] joints =
    [
        (0, 0.024f, Skeleton.RestingKnuckle),
        (MiddleJoint, 0.022f, Skeleton.RestingFinger),
        (LastJoint, 0.016f, 26),
    ];

    readonly (float Sin, float Cos) fanned = MathF.SinCos(float.DegreesToRadians(FanDegrees));

    /// <summary>A point of the hand as seen from the knuckle: x to the palm's side, y down the finger, z aside.</summary>
    public Vector3 FromKnuckle(Vector3 p, float spread)
    {
        var (sin, cos) = fanned;
        var (down, aside) = (p.Y - Knuckle, p.Z - Aside * spread);
        return new Vector3(p.X, down * cos + aside * sin, aside * cos - down * sin);
    }

    /// <summary>How far down the middle finger the same place lies, from the wrist.</summary>
    public float DownMiddleFinger(Vector3 fromKnuckle) => Hand.Knuckles + (fromKnuckle.Y > 0 ? fromKnuckle.Y / Length : fromKnuckle.Y);

    /// <summary>How far outside the straight finger a point lies, in metres. Inside it is below 0.</summary>
    public float Distance(Vector3 fromKnuckle, float padding)
    {
        var first = Bone(0, MiddleJoint, 1.04f, 0.95f);
        var middle = Bone(MiddleJoint, LastJoint, 0.98f, 0.93f);
        var last = Bone(LastJoint, Tip, 0.94f, 0.90f);
        var bones = Solid.Join(MathF.Min(first, middle), last, 0.002f);
        // A glove hides the pads.
        return padding > 0 ? bones : Solid.Join(bones, MathF.Min(Pad(0.019f, 0.0260f), Pad(0.0530f, 0.0170f)), 0.005f);

        // The flesh inside each bone, which fills the hollow of a fist.
        float Pad(float middle, float half) =>
            Solid.Ellipsoid(fromKnuckle, new(0.0028f, middle * Length, 0), new(Radius * 0.92f, half * Length, Radius * 0.90f));

        float Bone(float from, float to, float thick, float thin) =>
            Solid.Capsule(
                fromKnuckle,
                new Vector3(-0.3f * padding, from * Length, 0),
                new Vector3(-0.3f * padding, to * Length, 0),
                Radius * thick + padding,
                Radius * thin + padding
            );
    }

    /// <summary>How much a point moves when the knuckle bends, and how much when the middle joint does, from 0 to 1.</summary>
    public (float Knuckle, float MiddleJoint) BeyondJoints(Vector3 fromKnuckle) =>
        (
            SoftStep.Between(-0.011f, 0.013f, fromKnuckle.Y),
            SoftStep.Between(MiddleJoint * Length - 0.010f, MiddleJoint * Length + 0.010f, fromKnuckle.Y)
        );

    /// <summary>Where a point of the straight finger lies in the resting hand.</summary>
    /// <param name="closed">How far the finger is bent, as a share of a bare finger's bend.</param>
    public Vector3 ToRest(Vector3 fromKnuckle, float spread, float closed = 1)
    {
        var walked = joints[0].Width / -2;
        if (fromKnuckle.Y <= walked)
            return ToHand(new Vector2(fromKnuckle.X, fromKnuckle.Y), fromKnuckle.Z, fromKnuckle.Y, spread);
        // Walks down the middle of the finger to the height of the point: straight along the bones, and in a bow at each joint.
        var middle = new Vector2(0, walked);
        var angle = 0f;
        foreach (var (joint, width, bend) in joints)
        {
            Walk(joint * Length - width / 2 - walked, 0);
            Walk(width, float.DegreesToRadians(closed * (bend + CurlDegrees)));
        }
        Walk(float.MaxValue, 0);
        var bent = middle + new Vector2(MathF.Cos(angle), -MathF.Sin(angle)) * fromKnuckle.X;
        return ToHand(bent, fromKnuckle.Z, fromKnuckle.Y, spread);

        void Walk(float length, float bend)
        {
            var part = Math.Clamp(fromKnuckle.Y - walked, 0, MathF.Max(length, 0));
            var turned = length > 0 ? bend * part / length : 0;
            var (sin, cos) = MathF.SinCos(angle + turned / 2);
            middle += new Vector2(sin, cos) * part;
            angle += turned;
            walked += part;
        }
    }

    /// <summary>From the plane in which the finger bends back to the hand, where resting fingers lie closer together.</summary>
    Vector3 ToHand(Vector2 bent, float aside, float down, float spread)
    {
        var fan = MathF.Sin(float.DegreesToRadians(FanDegrees * RestingFan));
        var nearer = SoftStep.Between(-0.035f, 0.005f, down) * (spread - 1) * (1 - RestingSpread);
        return new Vector3(bent.X, Knuckle + bent.Y, Aside * (spread - nearer) + aside + fan * down);
    }
}

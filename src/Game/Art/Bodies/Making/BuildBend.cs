using System.Numerics;
using Zorvanta.Game.Art.Bodies.Anatomy;
using Zorvanta.Game.Art.Bodies.Sculpting;
using Zorvanta.Platform.Geometry;
using Zorvanta.Platform.Motion;

namespace Zorvanta.Game.Art.Bodies.Making;

/// <summary>Makes the one modelled body leaner or heavier: limbs around their bones, and the belly to the front.</summary>
sealed class BuildBend(Person person)
{
    // How far down the arm the hand begins.
    const float HandStart = 0.50f;

    // Hands are so much larger than life, as the head is. They grow around what they hold.
    const float HandGrowth = 0.20f;

    static readonly Vector3 held = new(-0.028f, 0.612f, 0);

    readonly float build = person.Build - (person.IsWoman ? 0.7f : 0);

    // A lean man is an athlete, too, with the same shoulders and strong arms.
    readonly float limbs = person.IsWoman ? 0.17f * (person.Build - 1) : person.Build * (person.Build > 0 ? 0.24f : 0.13f);

    public Vector3 At(Vector3 p)
    {
        if (p.Y > 1.56f)
            return p;
        var m = BodySide.ToRight(p);
        var arm = BodySide.ToArm(p);
        var limb = SoftStep.Between(-0.02f, 0.10f, arm.Y) * SoftStep.Between(0.12f, 0.20f, m.X) * SoftStep.Between(-0.16f, -0.09f, arm.X);
        var fading = SoftStep.Between(HandStart + 0.04f, HandStart - 0.06f, arm.Y);
        var thicker = new Vector3(arm.X * (1 + limbs * fading), arm.Y, arm.Z * (1 + limbs * fading));
        thicker += (thicker - held) * (HandGrowth * SoftStep.Between(0.40f, 0.555f, arm.Y));
        thicker = BodySide.FromArm(thicker with { Y = thicker.Y + Skeleton.ArmStretch(arm.Y) });

        var leg = SoftStep.Between(0.98f, 0.80f, p.Y) * SoftStep.Between(0.06f, 0.20f, p.Y);
        var waist = Ramp.Hill(p.Y - 1.08f, 0.17f);
        var belly = build > 0 ? waist : 0.4f;
        var neck = SoftStep.Between(1.54f, 1.42f, p.Y);
        // What lies on the middle line stays there. Otherwise both halves would part.
        var aside = (m.X - 0.105f) * SoftStep.Between(0, 0.04f, m.X);
        var trunk = new Vector3(
            m.X * (1 + (0.085f + (build > 0 ? 0.115f : 0.010f) * waist) * build * neck * (1 - leg)) + aside * 0.14f * build * leg,
            m.Y,
            p.Z * (1 + (0.10f + (p.Z > 0 ? 0.26f : 0.03f) * belly) * build * neck * (1 - leg) + 0.12f * build * leg)
        );
        var bent = Vector3.Lerp(trunk, thicker, limb);
        if (person.IsWoman)
            bent += WomansFigure(m) * (1 - limb);

        // Narrow shoulders must lead back to where the skeleton has its hands.
        bent.X -= 0.034f * person.Softness * SoftStep.Between(0.06f, 0.20f, m.X) * SoftStep.Between(1.0f, 1.35f, p.Y);
        return new Vector3(p.X < 0 ? -bent.X : bent.X, bent.Y, bent.Z);
    }

    Vector3 WomansFigure(Vector3 m) =>
        new(
            -0.10f * m.X * Ramp.Hill(m.Y - 1.14f, 0.16f),
            -0.012f * Ramp.Hill(m - new Vector3(0.15f, 1.48f, 0), new(0.07f, 0.06f, 0.2f)),
            0.026f * (1 - person.Youth) * Ramp.Hill(m - new Vector3(0.055f, 1.30f, 0.13f), new(0.09f, 0.065f, 0.10f))
        );
}

using System.Numerics;
using Zorvanta.Game.Art.Bodies.Making;
using Zorvanta.Game.Art.Bodies.Sculpting;
using Zorvanta.Platform.Motion;

namespace Zorvanta.Game.Art.Bodies.Anatomy;

/// <summary>
/// The cloth in the corner between trunk and sleeve. If every point moved without regard to its neighbours, a moving arm would fold a
/// pocket into the shirt.
/// </summary>
static class UnderArm
{
    static readonly Vector3 corner = Skeleton.Joint(Bone.RightArmpit) / Skeleton.Metre;

    // Beside the chest, where an arm that swings back would leave a ball instead of a shoulder.
    static readonly Vector3 frontOfShoulder = new(0.175f, 1.395f, 0.075f);

    /// <summary>The bones that move a point. Near the corner, this is the mean for the cloth around it.</summary>
    /// <param name="cloth">The shape on which the points around it lie.</param>
    /// <param name="alone">What moves a point without regard to its neighbours.</param>
    public static Pull Pull(Vector3 p, Func<Vector3, float> cloth, Func<Vector3, Pull> alone)
    {
        var own = alone(p);
        var m = BodySide.ToRight(p);
        var nearness = MathF.Max(
            Ramp.Hill(m - corner, new(0.085f, 0.100f, 0.110f)),
            Ramp.Hill(m - frontOfShoulder, new(0.070f, 0.085f, 0.070f))
        );
        var shared = 1.2f * nearness - 0.12f;
        if (shared <= 0)
            return own;
        shared = MathF.Min(1, shared);

        var normal = Solid.Normal(cloth, p, 0.003f);
        var side = Vector3.Normalize(Vector3.Cross(normal, Vector3.UnitZ));
        var up = Vector3.Cross(normal, side);
        Span<float> sums = stackalloc float[Skeleton.Count];
        sums.Clear();
        Add(own, sums, 1 + 8 * (1 - shared));
        foreach (var (reach, weight) in (ReadOnlySpan<(float, float)>)[(0.022f, 0.8f), (0.045f, 0.5f)])
            for (var i = 0; i < 6; i++)
            {
                var (sin, cos) = MathF.SinCos(i * MathF.Tau / 6);
                var near = Solid.Nearest(cloth, p + (side * cos + up * sin) * reach, 0.003f);
                Add(alone(near), sums, weight * shared);
            }

        return Making.Pull.Of(sums);
    }

    static void Add(Pull pull, Span<float> sums, float weight)
    {
        foreach (var (bone, strength) in pull.Bones)
            sums[(int)bone] += strength * weight;
    }
}

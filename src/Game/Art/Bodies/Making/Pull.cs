using System.Numerics;
using Zorvanta.Platform.Motion;

namespace Zorvanta.Game.Art.Bodies.Making;

/// <summary>The bones that move a point, and how strongly. Only the strongest four count, whatever they add up to.</summary>
readonly record struct Pull(params (Bone Bone, float Strength)[] Bones)
{
    /// <param name="shares">How strongly each bone pulls, by its number.</param>
    public static Pull Of(ReadOnlySpan<float> shares)
    {
        var bones = new List<(Bone, float)>();
        for (var i = 0; i < shares.Length; i++)
            if (shares[i] > 0)
                bones.Add(((Bone)i, shares[i]));
        return new Pull([.. bones]);
    }

    public static Func<Vector3, Pull> Only(Bone bone)
    {
        var pull = new Pull((bone, 1));
        return _ => pull;
    }
}

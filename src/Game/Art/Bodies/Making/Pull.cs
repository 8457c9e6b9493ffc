using System.Numerics;
using Zorvanta.Platform.Motion;

namespace Zorvanta.Game.Art.Bodies.Making;

/// <summary>Which bones move a point, and how strongly. The strongest four count, whatever they add up to.</summary>
readonly record struct Pull(params (Bone Bone, float Strength)[] Bones)
{
    public static Func<Vector3, Pull> Only(Bone bone)
    {
        var pull = new Pull((bone, 1));
        return _ => pull;
    }
}

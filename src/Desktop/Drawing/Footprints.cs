using System.Numerics;
using Zorvanta.Platform.Drawing;
using Zorvanta.Platform.Motion;

namespace Zorvanta.Desktop.Drawing;

/// <summary>The last few hundred steps in the sand. The oldest fade as new ones are made.</summary>
sealed class Footprints
{
    const int Most = 640;

    // The most that the shader takes.
    const int MostSeen = 192;

    // Toes lower than this press into the sand. Lengths are world units.
    const float PressingToes = 0.5f;

    // A foot closer than this to a print stands in it.
    const float Apart = 2.2f;

    // A print whose world unit is smaller than this in the picture can't be seen.
    const float LeastPixels = 1.2f;

    readonly Vector3[] prints = new Vector3[Most]; // x, z, yaw
    readonly Vector4[] seen = new Vector4[MostSeen];
    int made;

    public void Clear() => made = 0;

    public void Follow(List<Figure> figures)
    {
        foreach (var figure in figures)
        {
            if (!figure.Visible || IsUnplaced(figure))
                continue;
            Step(figure.Joint(Bone.LeftFoot), figure.Joint(Bone.LeftToes));
            Step(figure.Joint(Bone.RightFoot), figure.Joint(Bone.RightToes));
        }
    }

    /// <summary>The prints that are large enough in the picture, the newest first: x, z, yaw and depth.</summary>
    public ReadOnlySpan<Vector4> Seen(in Lens lens)
    {
        int count = 0;
        for (int age = 0; age < Math.Min(made, Most) && count < MostSeen; age++)
        {
            var print = prints[(made - 1 - age) % Most];
            var place = new Vector3(print.X, 0, print.Y);
            if (lens.Sees(place, Apart) && lens.Pixels(place, 1) > LeastPixels)
                seen[count++] = new(print, MathF.Min(4f * (Most - age) / Most, 1));
        }
        return seen.AsSpan(0, count);
    }

    // Before the first ball, while a curtain covers the match, everybody stands in the middle of the pitch.
    static bool IsUnplaced(Figure figure) => (figure.Joint(Bone.Pelvis) with { Y = 0 }).Length() < Apart;

    void Step(Vector3 ankle, Vector3 toes)
    {
        if (toes.Y > PressingToes)
            return;
        var place = new Vector2(ankle.X + toes.X, ankle.Z + toes.Z) / 2;
        foreach (var print in prints.AsSpan(0, Math.Min(made, Most)))
            if (Vector2.DistanceSquared(place, new(print.X, print.Y)) < Apart * Apart)
                return;
        prints[made++ % Most] = new(place, MathF.Atan2(toes.X - ankle.X, toes.Z - ankle.Z));
    }
}

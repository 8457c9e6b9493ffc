using System.Numerics;
using Zorvanta.Platform.Drawing;
using Zorvanta.Platform.Motion;

namespace Zorvanta.Desktop.Drawing;

/// <summary>The last few hundred steps in the sand. The oldest fade as new ones are made.</summary>
sealed class Footprints
{
    const int MostKept = 640;

    // The most that the shader takes.
    const int MostSeen = 192;

    // Toes lower than this press into the sand. Lengths are world units.
    const float PressingToes = 0.5f;

    // A foot closer than this to a print stands in it, and makes none of its own.
    const float Spacing = 2.2f;

    // About how far a print reaches from its middle.
    const float Radius = 2.2f;

    // Before the first ball, while a curtain covers the match, everybody stands this close to the middle of the pitch.
    const float UnplacedWithin = 2.2f;

    // A print whose world unit is smaller than this in the picture can't be seen.
    const float LeastPixels = 1.2f;

    readonly Print[] prints = new Print[MostKept];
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

    /// <summary>The prints that are large enough in the picture, the newest first: x, z, yaw, and strength from 0 to 1.</summary>
    public ReadOnlySpan<Vector4> Seen(in Lens lens)
    {
        int count = 0;
        for (int age = 0; age < Math.Min(made, MostKept) && count < MostSeen; age++)
        {
            var print = prints[(made - 1 - age) % MostKept];
            var place = new Vector3(print.X, 0, print.Z);
            float strength = MathF.Min(4f * (MostKept - age) / MostKept, 1); // the oldest quarter fades
            if (lens.Sees(place, Radius) && lens.Pixels(place, 1) > LeastPixels)
                seen[count++] = new(print.X, print.Z, print.Yaw, strength);
        }
        return seen.AsSpan(0, count);
    }

    static bool IsUnplaced(Figure figure) => (figure.Joint(Bone.Pelvis) with { Y = 0 }).Length() < UnplacedWithin;

    void Step(Vector3 ankle, Vector3 toes)
    {
        if (toes.Y > PressingToes)
            return;
        var (x, z) = ((ankle.X + toes.X) / 2, (ankle.Z + toes.Z) / 2);
        foreach (var print in prints.AsSpan(0, Math.Min(made, MostKept)))
            if (Vector2.DistanceSquared(new(x, z), new(print.X, print.Z)) < Spacing * Spacing)
                return;
        prints[made++ % MostKept] = new(x, z, MathF.Atan2(toes.X - ankle.X, toes.Z - ankle.Z));
    }

    readonly record struct Print(float X, float Z, float Yaw);
}

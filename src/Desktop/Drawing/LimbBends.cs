using System.Numerics;
using Zorvanta.Platform.Drawing;
using Zorvanta.Platform.Motion;

namespace Zorvanta.Desktop.Drawing;

/// <summary>How far somebody has raised his arms and thighs and bent his knees, which draws folds into his clothes.</summary>
static class LimbBends
{
    /// <param name="bends">Filled for the right side and then for the left one: arm, thigh and knee, each from 0 to 1.</param>
    public static void Read(Figure figure, Span<Vector4> bends)
    {
        var chestUp = Turned(figure, Bone.Chest, Vector3.UnitY);
        var chestAhead = Turned(figure, Bone.Chest, Vector3.UnitZ);
        var hipsDown = Turned(figure, Bone.Pelvis, -Vector3.UnitY);
        bends[0] = Side(Skeleton.RightArm, Bone.RightUpperArm, Bone.RightThigh, Bone.RightShin);
        bends[1] = Side(Skeleton.RightArm * new Vector3(-1, 1, 1), Bone.LeftUpperArm, Bone.LeftThigh, Bone.LeftShin);

        Vector4 Side(Vector3 arm, Bone upperArm, Bone thigh, Bone shin)
        {
            var legDown = Turned(figure, thigh, -Vector3.UnitY);
            var armAway = Turned(figure, upperArm, arm);
            float reached = MathF.Max(Vector3.Dot(armAway, chestUp) + 0.6f, 1.1f * Vector3.Dot(armAway, chestAhead));
            float lifted = 1 - Vector3.Dot(legDown, hipsDown);
            float bent = 1 - Vector3.Dot(legDown, Turned(figure, shin, -Vector3.UnitY));
            return new Vector4(Math.Clamp(reached, 0, 1), Math.Clamp(lifted * 1.6f, 0, 1), Math.Clamp(bent * 1.3f, 0, 1), 0);
        }
    }

    static Vector3 Turned(Figure figure, Bone bone, Vector3 direction)
    {
        var rest = new Vector4(direction, 0);
        int row = (int)bone * 3;
        var turned = new Vector3(
            Vector4.Dot(figure.Palette[row], rest),
            Vector4.Dot(figure.Palette[row + 1], rest),
            Vector4.Dot(figure.Palette[row + 2], rest)
        );
        return Vector3.Normalize(turned);
    }
}

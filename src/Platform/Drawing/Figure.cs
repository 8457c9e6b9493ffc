using System.Numerics;
using Zorvanta.Platform.Motion;

namespace Zorvanta.Platform.Drawing;

/// <summary>A person in the picture: a body, and the pose that it stands in.</summary>
public sealed class Figure(BodyModel body)
{
    public BodyModel Body { get; set; } = body;

    /// <summary>The thing in the hands: a bat, a ball, a trophy.</summary>
    public BodyModel? Held { get; set; }

    public bool Visible { get; set; } = true;

    /// <summary>Three rows a bone that carry the resting body into the world, as a pose fills them.</summary>
    public Vector4[] Palette { get; } = new Vector4[Skeleton.Count * 3];

    /// <summary>True when the palette mirrors the body, as a left-hander's does.</summary>
    public bool Mirrored { get; set; }

    /// <summary>Where a bone's joint is in the world.</summary>
    public Vector3 Joint(Bone bone)
    {
        var rest = new Vector4(Skeleton.Joint(bone), 1);
        int row = (int)bone * 3;
        return new Vector3(Vector4.Dot(Palette[row], rest), Vector4.Dot(Palette[row + 1], rest), Vector4.Dot(Palette[row + 2], rest));
    }
}

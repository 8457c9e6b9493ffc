using System.Numerics;

namespace Zorvanta.Platform.Motion;

/// <summary>A spot of the resting body or of its prop at which an event can happen, such as a palm.</summary>
sealed record BodySpot(string Name, Bone Bone, Vector3 Rest)
{
    const string Left = "left_";
    const string Right = "right_";

    public BodySpot Twin => new(Mirror(Name)!, Skeleton.Mirror(Bone), Rest * new Vector3(-1, 1, 1));

    public static string? Mirror(string? name) =>
        name switch
        {
            null => null,
            _ when name.StartsWith(Left, StringComparison.Ordinal) => Right + name[Left.Length..],
            _ when name.StartsWith(Right, StringComparison.Ordinal) => Left + name[Right.Length..],
            _ => name,
        };
}

using System.Numerics;

namespace Zorvanta.Game.Presentation.Cameras;

/// <summary>What the view of a delivery shows, or a change of it. All sizes between two of them are seen on the way from one to the other.</summary>
/// <param name="From">Where it stands.</param>
/// <param name="Target">Where it looks.</param>
/// <param name="Height">How much fits into the picture there, from its foot to its top.</param>
readonly record struct Framing(Vector3 From, Vector3 Target, float Height)
{
    /// <summary>How wide the lens is, in degrees.</summary>
    public float Fov => 2 * float.RadiansToDegrees(MathF.Atan(Height / 2 / Vector3.Distance(From, Target)));

    /// <summary>The same from the other side of the pitch.</summary>
    public Framing Mirrored => this with { From = From with { X = -From.X }, Target = Target with { X = -Target.X } };

    public static Framing operator +(Framing one, Framing other) =>
        new(one.From + other.From, one.Target + other.Target, one.Height + other.Height);

    public static Framing operator -(Framing one, Framing other) => one + other * -1;

    public static Framing operator *(Framing one, float part) => new(one.From * part, one.Target * part, one.Height * part);
}

using System.Numerics;

namespace Zorvanta.Game.Presentation.Cameras;

/// <summary>What the broadcast camera shows of the pitch, or a change of it.</summary>
/// <param name="Target">Where it looks.</param>
/// <param name="Fov">How wide, in degrees.</param>
/// <param name="Height">How high it stands.</param>
readonly record struct Framing(Vector3 Target, float Fov, float Height)
{
    public static Framing operator +(Framing one, Framing other) =>
        new(one.Target + other.Target, one.Fov + other.Fov, one.Height + other.Height);

    public static Framing operator *(Framing one, float part) => new(one.Target * part, one.Fov * part, one.Height * part);

    public static Framing Between(Framing one, Framing other, float part) => one * (1 - part) + other * part;
}

using System.Numerics;

namespace Zorvanta.Game.Presentation.Cameras;

/// <summary>What the broadcast camera shows of the pitch, or a change of it.</summary>
/// <param name="From">Where it stands.</param>
/// <param name="Target">Where it looks.</param>
/// <param name="Fov">How wide, in degrees.</param>
readonly record struct Framing(Vector3 From, Vector3 Target, float Fov)
{
    public static Framing operator +(Framing one, Framing other) =>
        new(one.From + other.From, one.Target + other.Target, one.Fov + other.Fov);

    public static Framing operator *(Framing one, float part) => new(one.From * part, one.Target * part, one.Fov * part);

    public static Framing Between(Framing one, Framing other, float part) => one * (1 - part) + other * part;
}

namespace Zorvanta.Game.Art.Bodies;

/// <summary>Small things that go with any outfit.</summary>
[Flags]
public enum Accessories
{
    None = 0,
    Sunglasses = 1,
    Spectacles = 2,
    WristBands = 4,

    /// <summary>In the left hand. The motions "host_talk" and "host_listen" close it.</summary>
    Microphone = 8,
    Earrings = 16,
}

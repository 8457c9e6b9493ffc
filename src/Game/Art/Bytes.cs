using Zorvanta.Game.Art.Bodies.Sculpting;

namespace Zorvanta.Game.Art;

/// <summary>How small numbers are stored in the bytes of pictures and vertices.</summary>
static class Bytes
{
    /// <param name="share">From 0 to 1.</param>
    public static byte OfShare(float share) => (byte)(Ramp.Clamp(share) * 255 + 0.5f);

    /// <summary>The square root of light, because the eye sees dark steps better than bright ones.</summary>
    public static byte OfLight(float light) => OfShare(MathF.Sqrt(Ramp.Clamp(light)));

    /// <param name="x">From −1 to 1.</param>
    public static byte OfSigned(float x) => (byte)(x * 127 + 128.5f);

    /// <summary>The number that <see cref="OfSigned"/> has stored.</summary>
    public static float ToSigned(byte stored) => (stored - 128) / 127f;
}

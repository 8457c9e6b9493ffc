using Zorvanta.Game.Art.Bodies.Sculpting;

namespace Zorvanta.Game.Art;

/// <summary>How small numbers are stored in the bytes of pictures and vertices.</summary>
static class Bytes
{
    public static byte Part(float x) => (byte)(Ramp.Clamp(x) * 255 + 0.5f);

    /// <summary>The square root of light, because the eye sees dark steps better than bright ones.</summary>
    public static byte Root(float light) => Part(MathF.Sqrt(Ramp.Clamp(light)));

    public static byte Signed(float x) => (byte)(x * 127 + 128.5f);

    public static float Signed(byte x) => (x - 128) / 127f;
}

using System.Numerics;
using Zorvanta.Game.Art.Bodies.Sculpting;

namespace Zorvanta.Game.Art.Grounds;

/// <summary>Stores linear light as bytes of its square root, as all pictures hold it.</summary>
static class PixelWriter
{
    public static void Write(byte[] pixels, int at, Vector3 light, float alpha)
    {
        pixels[at] = Root(light.X);
        pixels[at + 1] = Root(light.Y);
        pixels[at + 2] = Root(light.Z);
        pixels[at + 3] = (byte)(Ramp.Clamp(alpha) * 255 + 0.5f);
    }

    static byte Root(float light) => (byte)(MathF.Sqrt(Ramp.Clamp(light)) * 255 + 0.5f);
}

using System.Numerics;

namespace Zorvanta.Game.Art.Grounds;

/// <summary>Stores linear light as bytes of its square root, as all pictures do.</summary>
static class PixelWriter
{
    public static void Write(byte[] pixels, int at, Vector3 light, float alpha)
    {
        pixels[at] = Bytes.Root(light.X);
        pixels[at + 1] = Bytes.Root(light.Y);
        pixels[at + 2] = Bytes.Root(light.Z);
        pixels[at + 3] = Bytes.Part(alpha);
    }
}

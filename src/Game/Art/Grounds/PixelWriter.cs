using System.Numerics;

namespace Zorvanta.Game.Art.Grounds;

/// <summary>Stores linear light as bytes of its square root, as all pictures do.</summary>
static class PixelWriter
{
    public static void Write(byte[] pixels, int at, Vector3 light, float alpha)
    {
        pixels[at] = Bytes.OfLight(light.X);
        pixels[at + 1] = Bytes.OfLight(light.Y);
        pixels[at + 2] = Bytes.OfLight(light.Z);
        pixels[at + 3] = Bytes.OfShare(alpha);
    }
}

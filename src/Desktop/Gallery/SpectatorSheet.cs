using System.Numerics;
using SkiaSharp;
using Zorvanta.Platform.Drawing;

namespace Zorvanta.Desktop.Gallery;

/// <summary>
/// The picture from which the crowd is drawn. Alpha is one half where cloth takes its wearer's colour, 1 on everything else, and 0 around
/// it.
/// </summary>
sealed class SpectatorSheet
{
    public const int Persons = 32;
    public const int Poses = 8;
    public const int Width = 96;
    public const int Height = 192;

    /// <summary>The only ones who may hold up a number, because the game shows some of the others as in a mirror.</summary>
    public const int PersonWithFour = 0;
    public const int PersonWithSix = 16;

    // Alpha of cloth that the game dyes, and of everything that has a colour of its own.
    const byte Dyed = 128;
    const byte Own = 255;

    // The brightness of dyed cloth in full light.
    const float Cloth = 0.45f;

    // Folds that are brighter than this are toned down to a share of the difference, because they would look like a print.
    const float BrightFold = 0.20f;
    const float ShareOfBrightFold = 0.2f;

    readonly byte[] pixels = new byte[Persons * Width * Poses * Height * 4];

    public PictureData Picture => new(Persons * Width, Poses * Height, pixels);

    /// <summary>Adds somebody from two photographs: in a white shirt and in a black one.</summary>
    /// <param name="larger">How many times wider and higher they are than a place on the sheet.</param>
    public void Add(int person, int pose, PictureData inWhite, PictureData inBlack, int larger, float exposure)
    {
        byte[] white = inWhite.Pixels;
        byte[] black = inBlack.Pixels;
        for (int y = 0; y < Height; y++)
        for (int x = 0; x < Width; x++)
        {
            Vector3 withShirt = default;
            Vector3 withoutShirt = default;
            float cover = 0;
            for (int i = 0; i < larger * larger; i++)
            {
                int at = ((y * larger + i / larger) * inWhite.Width + x * larger + i % larger) * 4;
                float share = white[at + 3] / 255f;
                cover += share;
                withShirt += share * Light(white, at, exposure);
                withoutShirt += share * Light(black, at, exposure);
            }
            if (cover < 0.45f * larger * larger)
                continue;
            withShirt /= cover;
            withoutShirt /= cover;
            float shirt = withShirt.Y - withoutShirt.Y;
            if (shirt > 0.35f * withShirt.Y)
                Write(person, pose, x, y, new Vector3(ToneDown(shirt * Cloth / CrowdPhotographer.WhiteShirt)), Dyed);
            else
                Write(person, pose, x, y, withShirt, Own);
        }
    }

    static float ToneDown(float light) => light < BrightFold ? light : BrightFold + (light - BrightFold) * ShareOfBrightFold;

    /// <summary>Puts cloth over somebody or behind him. Its red is the brightness, and its green tells what is dyed.</summary>
    public void Lay(int person, int pose, SKBitmap cloth, bool isBehind)
    {
        for (int y = 0; y < Height; y++)
        for (int x = 0; x < Width; x++)
        {
            var color = cloth.GetPixel(x, y);
            if (color.Alpha < 128 || isBehind && pixels[At(person, pose, x, y) + 3] > 0)
                continue;
            float light = color.Red / 255f;
            bool isDyed = color.Green > 128;
            Write(person, pose, x, y, new Vector3(isDyed ? light * Cloth : light), isDyed ? Dyed : Own);
        }
    }

    void Write(int person, int pose, int x, int y, Vector3 light, byte alpha)
    {
        int at = At(person, pose, x, y);
        for (int i = 0; i < 3; i++)
            pixels[at + i] = (byte)(MathF.Sqrt(Math.Clamp(light[i], 0, 1)) * 255);
        pixels[at + 3] = alpha;
    }

    static int At(int person, int pose, int x, int y) => ((pose * Height + y) * Persons * Width + person * Width + x) * 4;

    // The light that the renderer has turned into this colour: its film curve, solved for the light.
    static Vector3 Light(byte[] photo, int at, float exposure)
    {
        Vector3 light = default;
        for (int i = 0; i < 3; i++)
        {
            float shown = photo[at + i] / 255f;
            float y = MathF.Min(shown * shown, 0.97f);
            float a = 2.43f * y - 2.51f;
            float b = 0.59f * y - 0.03f;
            light[i] = MathF.Max((-b - MathF.Sqrt(MathF.Max(b * b - 0.56f * a * y, 0))) / (2 * a), 0) / exposure;
        }
        return light;
    }
}

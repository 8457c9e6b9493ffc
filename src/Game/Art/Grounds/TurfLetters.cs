using System.Numerics;
using SkiaSharp;
using Zorvanta.Game.Art.Bodies.Sculpting;
using Zorvanta.Platform.Drawing;
using Zorvanta.Platform.Interface.Painting;
using Zorvanta.Platform.Motion;

namespace Zorvanta.Game.Art.Grounds;

/// <summary>
/// Words that are painted on the grass beyond both ends of the pitch. They are stretched along it, so that they look upright from behind a
/// bowler.
/// </summary>
static class TurfLetters
{
    // The sheet with the words, in metres: half its width, its length along the pitch, and how far above the grass it lies.
    const float HalfWidth = 5.2f;
    const float Tall = 9.4f;
    const float Above = 0.012f;

    // How far from the middle the sheet begins. The camera shows a little less while a ball is bowled, so that no word is cut in half.
    const float Start = 50.7f;

    // The size of the type, and the room below it.
    const float Size = 11.9f;
    const float Foot = 0.5f;

    // A low eye presses the letters together, so there are far more pixels across than along.
    const int Width = 1024;
    const int Height = 112;

    // Seen from low down, letters would run into each other without a gap.
    const float Gap = 4;

    static readonly TypeStyle letters = new(100, 900, 75);
    static readonly SKColor chalk = new(204, 212, 190);

    public static TurfWords? Of(string words) => words.Length == 0 ? null : new TurfWords(Lay(), Paint(words));

    static PictureData Paint(string words)
    {
        using var bitmap = new SKBitmap(new SKImageInfo(Width, Height, SKColorType.Rgba8888, SKAlphaType.Unpremul));
        bitmap.Erase(chalk.WithAlpha(0));
        float[] places = [.. letters.Places(words).Select((place, i) => place + i * Gap)];
        using var canvas = new SKCanvas(bitmap);
        canvas.Scale(Width / places[^1], Height * Size / (Tall * letters.Size));
        canvas.Translate(Gap / 2, (Tall - Foot) * letters.Size / Size);
        using var line = SKTextBlob.CreateHorizontal(words, letters.Font, places.AsSpan(..^1), 0)!;
        using var paint = new SKPaint { Color = chalk, IsAntialias = true };
        canvas.DrawText(line, 0, 0, paint);
        canvas.Flush();
        var pixels = bitmap.Bytes;
        Wear(pixels);
        return new PictureData(Width, Height, pixels);
    }

    // The paint is some days old. It has been mown, and trodden on here and there.
    static void Wear(byte[] pixels)
    {
        for (int y = 0; y < Height; y++)
        for (int x = 0; x < Width; x++)
        {
            var spot = new Vector3(x * 2 * HalfWidth / Width, 0, y * Tall / Height);
            float unworn = 0.74f + 0.35f * Noise.Layered(spot * 0.9f, 3) + 0.10f * Noise.At(spot.X * 16, 1, spot.Z * 3);
            ref byte alpha = ref pixels[(y * Width + x) * 4 + 3];
            alpha = (byte)(alpha * Ramp.Clamp(unworn));
        }
    }

    static MeshData Lay()
    {
        Vertex[] vertices = [.. Corners(1), .. Corners(-1)];
        return new MeshData(vertices, [0, 1, 2, 0, 2, 3, 4, 5, 6, 4, 6, 7]);
    }

    // From the reader's left at the foot of the letters, clockwise.
    static IEnumerable<Vertex> Corners(int end)
    {
        (float X, float Z, Vector2 Spot)[] corners =
        [
            (-HalfWidth, Start, new(0, 1)),
            (-HalfWidth, Start + Tall, new(0, 0)),
            (HalfWidth, Start + Tall, new(1, 0)),
            (HalfWidth, Start, new(1, 1)),
        ];
        return corners.Select(corner => new Vertex
        {
            Position = new Vector3(corner.X * end, Above, corner.Z * end) * Skeleton.Metre,
            Normal = Vector3.UnitY,
            Texture = corner.Spot,
        });
    }
}

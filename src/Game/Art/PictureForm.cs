/*
 * Stores a picture as width, height and raw bytes, and reads them back in that same order. Grounds
 * and portraits share the layout and differ only in name and version.
 */
using Zorvanta.Platform.Drawing;

namespace Zorvanta.Game.Art;

/// <summary>How pictures are kept on disk.</summary>
static class PictureForm
{
    public static readonly ArtForm<PictureData> OfGround = Form("ground", ArtVersion.Grounds);
    public static readonly ArtForm<PictureData> OfPerson = Form("portrait", ArtVersion.People);

    static ArtForm<PictureData> Form(string name, string version) =>
        new(name, version, Write, Read, static (picture, again) => picture.LetGo(() => again().Pixels));

    static void Write(BinaryWriter writer, PictureData picture)
    {
        writer.Write(picture.Width);
        writer.Write(picture.Height);
        writer.WriteArray(picture.Pixels);
    }

    static PictureData Read(BinaryReader reader)
    {
        int width = reader.ReadInt32();
        int height = reader.ReadInt32();
        var pixels = reader.ReadArray<byte>();
        // A pixel has four bytes, so 2 × 3 pixels need 24. The product is made in long because int
        // could overflow, and width is tested by itself since two negative sizes would multiply to
        // a positive one.
        if (width <= 0 || pixels.Length != width * (long)height * 4)
            throw new InvalidDataException("A picture in an art file has lost its shape.");
        return new PictureData(width, height, pixels);
    }
}

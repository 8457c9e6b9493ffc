/*
 * Builds the commentators' room as one mesh with one picture. Make adds boxes for the floor, the
 * wall and the window frame to a RoomMesh, lays the picture on the wall below the sill, and hands
 * over PaintBand, which paints a row of wordmarks into that picture. Both methods rely on Width
 * and Height, whose shape must match that of the band in the room.
 */
using SkiaSharp;
using Zorvanta.Game.Art.Signs;
using Zorvanta.Platform.Drawing;
using Zorvanta.Platform.Interface.Painting;

namespace Zorvanta.Game.Art.Rooms;

/// <summary>
/// The commentators' room, seen from -z: a floor, and a wall with a long window. They stand at the origin. Lengths are world units.
/// </summary>
static class CommentaryBox
{
    const int Width = 2048;
    const int Height = 144;
    const int Wordmarks = 5;
    const float HalfWidth = 64;
    const float WindowAt = 9;
    const float Sill = 9;
    const float Lintel = 23;
    const float PaneWidth = 32;

    public static BodyModel Make()
    {
        // The band hangs 0.1 in front of the wall, as two faces in one plane would flicker. It
        // measures 64 by 4.5, which is the 14.2 to 1 of the picture's 2048 by 144, so the
        // wordmarks are not stretched.
        const float band = WindowAt - 0.1f;
        const float bandFoot = Sill - 5.1f;
        const float bandTop = Sill - 0.6f;
        const float half = HalfWidth / 2;
        var mesh = new RoomMesh();
        mesh.Box(Tone.Panel, new(-HalfWidth, -1, -50), new(HalfWidth, 0, WindowAt));
        mesh.Box(Tone.Panel, new(-HalfWidth, 0, WindowAt), new(HalfWidth, Sill, WindowAt + 1));
        mesh.Box(Tone.Ball, new(-HalfWidth, bandTop, WindowAt - 0.8f), new(HalfWidth, Sill + 0.1f, WindowAt + 1));
        mesh.Box(Tone.Panel, new(-HalfWidth, Lintel, WindowAt), new(HalfWidth, Lintel + 14, WindowAt + 1));
        mesh.Box(Tone.Ball, new(-HalfWidth, Lintel - 0.4f, WindowAt - 0.3f), new(HalfWidth, Lintel, WindowAt + 1));
        mesh.Picture(new(-half, bandFoot, band), new(-half, bandTop, band), new(half, bandTop, band), new(half, bandFoot, band));
        // The posts come to stand at -48, -16, 16 and 48, which leaves the origin in the middle of
        // a pane.
        for (float x = PaneWidth / 2 - HalfWidth; x < HalfWidth; x += PaneWidth)
            mesh.Box(Tone.Raised, new(x - 0.45f, Sill, WindowAt), new(x + 0.45f, Lintel, WindowAt + 1));
        return mesh.Model(Width, Height, PaintBand);
    }

    static void PaintBand(SKCanvas canvas)
    {
        const float high = Height * 0.36f;
        float wide = Wordmark.WidthFor(high);
        canvas.Clear(Tone.Panel);
        for (int i = 0; i < Wordmarks; i++)
        {
            canvas.Save();
            canvas.Translate((i + 0.5f) * Width / Wordmarks - wide / 2, (Height - high) / 2);
            new Wordmark().Paint(canvas, wide, high);
            canvas.Restore();
        }
        // Comes last, because Clear or a wordmark could cover it.
        RoomMesh.PaintWhiteSpot(canvas, 8);
    }
}

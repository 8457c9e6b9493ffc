using System.Numerics;
using SkiaSharp;
using Zorvanta.Platform.Drawing;
using Zorvanta.Platform.Interface.Painting;

namespace Zorvanta.Game.Art.Rooms;

/// <summary>A line of thick letters that lies on the ground around the origin, to be read from -z.</summary>
static class GrassLetters
{
    const float Widest = 230;
    const float Highest = 44;
    const float Thickness = 3.5f;

    // The outlines are followed in a fixed number of steps, whatever the text's length, because a mesh can have only so many vertices.
    const int PixelsAcross = 1600;
    const int PixelsAStep = 4;

    // In pixels. Without it, the grass would shine through between two strips.
    const float Overlap = 0.5f;

    public static BodyModel Make(string text)
    {
        using var outline = Face.Hero.Font.GetTextPath(text);
        var bounds = outline.TightBounds;
        float pixels = PixelsAcross / MathF.Max(bounds.Width, bounds.Height * Widest / Highest + 1);
        outline.Transform(SKMatrix.CreateTranslation(-bounds.MidX, -bounds.MidY).PostConcat(SKMatrix.CreateScale(pixels, pixels)));
        var mesh = new RoomMesh();
        AddTops(mesh, outline);
        AddSides(mesh, outline);
        return mesh.Model(1, 1, static canvas => canvas.Clear(SKColors.White));
    }

    static Vector3 At(float x, float y, float height) => new(x * Widest / PixelsAcross, height, -y * Widest / PixelsAcross);

    static void AddTops(RoomMesh mesh, SKPath outline)
    {
        using var area = new SKRegion(outline);
        using var strips = area.CreateRectIterator();
        while (strips.Next(out var strip))
            mesh.Plain(
                Tone.Chalk,
                At(strip.Left, strip.Bottom + Overlap, Thickness),
                At(strip.Left, strip.Top, Thickness),
                At(strip.Right, strip.Top, Thickness),
                At(strip.Right, strip.Bottom + Overlap, Thickness)
            );
    }

    static void AddSides(RoomMesh mesh, SKPath outline)
    {
        using var contours = new SKPathMeasure(outline, forceClosed: true);
        do
        {
            int steps = (int)(contours.Length / PixelsAStep);
            for (int i = 0; i < steps; i++)
            {
                var (from, to) = (
                    contours.GetPosition(contours.Length * i / steps),
                    contours.GetPosition(contours.Length * (i + 1) / steps)
                );
                mesh.Plain(Tone.Ball, At(to.X, to.Y, 0), At(to.X, to.Y, Thickness), At(from.X, from.Y, Thickness), At(from.X, from.Y, 0));
            }
        } while (contours.NextContour());
    }
}

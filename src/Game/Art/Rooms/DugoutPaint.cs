/*
 * Paints the one picture from which the dugout's mesh takes its surfaces. The rectangles say where
 * each part lies, as shares of the picture, and are used twice: the mesh reads them to place a
 * part on a surface, and most painters turn them back into pixels by multiplying with Width and
 * Height. Paint goes from the ground colour up to the details, and later steps cover earlier ones.
 */
using SkiaSharp;
using Zorvanta.Game.Art.Signs;
using Zorvanta.Platform.Interface.Painting;

namespace Zorvanta.Game.Art.Rooms;

/// <summary>The picture that all parts of a bench share.</summary>
static class DugoutPaint
{
    public const int Width = 2048;
    public const int Height = 1024;

    /// <summary>
    /// In pixels, the neighbours among these parts are at least 24 apart, so that filtering at an
    /// edge doesn't pick up the colour of the next part. The painting may spill into those gaps.
    /// </summary>
    public static readonly SKRect Leather = Part(16, 16, 400, 640);
    public static readonly SKRect Headrest = Part(440, 16, 400, 200);
    public static readonly SKRect Towel = Part(440, 240, 300, 400);
    public static readonly SKRect Plank = Part(880, 16, 1152, 60);
    public static readonly SKRect Wall = Part(0, 680, Width, 300);

    public static readonly SKColor Wood = new(150, 104, 62);

    // A side whose colour is darker than this gets a paler leather.
    const float Dark = 0.2f;

    static readonly SKColor hide = new(49, 51, 60);
    static readonly SKColor paleHide = new(68, 70, 78);
    static readonly SKColor thread = new(236, 230, 214);

    public static void Paint(SKCanvas canvas, string teamId, string name, TeamColors colors)
    {
        canvas.Clear(colors.First);
        // Has to come before the sign, the name and the towel, because its one box reaches across
        // the places of all three.
        PaintLeather(canvas, colors);
        canvas.TeamSign(teamId, colors, Headrest.MidX * Width, Headrest.Top * Height + 78, 80);
        canvas.Write(name, Headrest.MidX * Width, Headrest.Top * Height + 142, Face.Title with { Size = 36 }, thread, Align.Center, 240);
        PaintTowel(canvas, colors);
        PaintPlank(canvas);
        PaintWall(canvas, colors);
        RoomMesh.PaintWhiteSpot(canvas, 12);
    }

    static void PaintLeather(SKCanvas canvas, TeamColors colors)
    {
        // Bright shirts and white pads must stand out against the leather.
        canvas.Box(0, 0, 860, 670, colors.First.Brightness() < Dark ? paleHide : hide);
        // The stripes run at x = 62 and 370, both 46 pixels inside the edges of Leather.
        foreach (float x in (ReadOnlySpan<float>)[16 + 46, 16 + 400 - 46])
        {
            canvas.Box(x - 4, 0, 8, 670, colors.Second.Darker(0.15f));
            canvas.Box(x - 7, 0, 3, 670, Tone.Night.Fade(0.5f));
        }
    }

    static void PaintTowel(SKCanvas canvas, TeamColors colors)
    {
        canvas.Save();
        canvas.Translate(Towel.Left * Width, Towel.Top * Height);
        canvas.Box(0, 0, 300, 400, new SKColor(238, 238, 240));
        foreach (var (y, height) in (ReadOnlySpan<(float, float)>)[(320, 30), (360, 8)])
            canvas.Box(0, y, 300, height, colors.First);
        canvas.Restore();
    }

    static void PaintPlank(SKCanvas canvas)
    {
        // The fixed seed gives the same grain each time. One more or one fewer draw from it
        // changes all lines that follow.
        var chance = new Random(1);
        var (left, top, width, height) = (Plank.Left * Width, Plank.Top * Height, Plank.Width * Width, Plank.Height * Height);
        // Reaches 4 pixels past the part, so that its edges blend into wood and not into the
        // ground colour.
        canvas.Box(left - 4, top - 4, width + 8, height + 8, Wood);
        for (int line = 0; line < 46; line++)
        {
            using var grain = Brush.Stroke(Wood.Darker(0.3f + 0.4f * chance.NextSingle()).Fade(0.5f), 1 + 2 * chance.NextSingle());
            var (x, y) = (left + width * chance.NextSingle(), top + height * chance.NextSingle());
            // A line is 90 to 490 pixels long and may run past the plank on the right, where no
            // other part lies.
            canvas.DrawLine(x, y, x + 90 + 400 * chance.NextSingle(), y + 4 * chance.NextSingle() - 2, grain);
        }
        // Worn edges catch the light.
        canvas.Box(left, top, width, 4, Wood.Lighter(0.25f));
        canvas.Box(left, top + height - 4, width, 4, Wood.Darker(0.4f));
    }

    static void PaintWall(SKCanvas canvas, TeamColors colors)
    {
        var ground = colors.First.Mix(Tone.Night, 0.45f);
        canvas.Save();
        canvas.Translate(0, Wall.Top * Height);
        canvas.Box(0, 0, Width, 300, Brush.Down(0, ground, 300, ground.Darker(0.5f)));
        for (float x = -200; x < Width; x += 190)
            canvas.Stripe(x, 0, 70, 300, ground.Lighter(0.06f));
        canvas.Box(0, 22, Width, 8, colors.Second);
        canvas.Restore();
    }

    /// <summary>
    /// Takes pixels and gives shares from 0 to 1: x = 440 becomes 440 / 2048, or about 0.215.
    /// </summary>
    static SKRect Part(float x, float y, float width, float height) => SKRect.Create(x / Width, y / Height, width / Width, height / Height);
}

/*
 * Builds the dressing room as three separate models that share one set of coordinates: the room
 * itself, the mat, and what the team brings along. Each method fills a RoomMesh with solid parts
 * and hands over a painter for its picture. In the room, boards and shirts are only painted, on
 * flat panels, while shelves, headgear, partitions and the bench are solid and stand in front of
 * them. The measures of a locker therefore serve both the mesh and the painting, and Belongings
 * relies on the height and depth of the board over the lockers.
 */
using System.Numerics;
using SkiaSharp;
using Zorvanta.Game.Art.Signs;
using Zorvanta.Platform.Drawing;
using Zorvanta.Platform.Interface.Painting;
using Zorvanta.Platform.Interface.Widgets;

namespace Zorvanta.Game.Art.Rooms;

/// <summary>A team's dressing room, with a mat for somebody to stand on. Lengths are world units.</summary>
static class LockerRoom
{
    const int Lockers = 17;

    // The picture has a strip for the wall above, and next to it so many lockers, which repeat.
    const int PaintedLockers = 7;
    /// <summary>
    /// A painted locker is 384 by 768 pixels, and a built one 9 wide and 18 high. Both are 1 to 2,
    /// so shirts and numbers are not stretched; change these sizes together.
    /// </summary>
    const int LockerPixels = 384;
    const int WallPixels = 768;
    const int MatPixels = 512;

    const float LockerWidth = 9;
    /// <summary>
    /// The panels run from here to LockerTop. The bench hides their lower edge, and the board over
    /// the lockers hides the upper one, where the wall begins.
    /// </summary>
    const float LockerFoot = 3.4f;
    const float LockerTop = 21.4f;
    const float Shelf = 17.4f;
    const float WallHeight = 38;
    /// <summary>
    /// Comes to 76.5. As the number of lockers is odd, number 8 is centred on the origin.
    /// </summary>
    const float HalfWidth = Lockers * LockerWidth / 2;
    const float MatRadius = 5.6f;
    const float FloorDepth = 120;

    /// <summary>A spotlight from the front, and cool light from behind that sets a cricketer off against the wall.</summary>
    public static readonly Light Light = new()
    {
        Key = Vector3.Normalize(new(-0.38f, 0.62f, -0.70f)),
        KeyColor = new(2.25f, 2.1f, 1.95f),
        Rim = Vector3.Normalize(new(0.75f, 0.3f, 0.55f)),
        RimColor = new(0.45f, 0.5f, 0.75f),
        SkyColor = new(0.36f, 0.38f, 0.52f),
        GroundColor = new(0.12f, 0.11f, 0.17f),
        FillColor = new(0.5f, 0.52f, 0.62f),
        Fog = 0,
    };

    static readonly SKColor oak = new(186, 130, 82);
    static readonly SKColor wood = new(112, 70, 44);
    static readonly SKColor carpet = new(74, 76, 90);

    /// <summary>The wall of lockers, which runs along x through the origin, and the floor in front of it, towards -z.</summary>
    public static BodyModel Room(TeamColors colors)
    {
        var mesh = new RoomMesh();
        var (dark, floor) = (colors.First.Darker(0.6f), carpet.Mix(colors.First, 0.15f));
        // Takes pixels 154 to 346 of the first 384, which hold the bare wall. Staying 38 away from
        // the first painted locker keeps its wood from bleeding in.
        mesh.PicturePart(
            new(0.4f / (PaintedLockers + 1), 0, 0.9f / (PaintedLockers + 1), 1),
            new(-HalfWidth, LockerTop, 0),
            new(-HalfWidth, WallHeight, 0),
            new(HalfWidth, WallHeight, 0),
            new(HalfWidth, LockerTop, 0)
        );
        // The floor is two strips, because the bench throws its shade only on the first.
        foreach (var (near, far) in (ReadOnlySpan<(float, float)>)[(0, -12), (-12, -FloorDepth)])
            mesh.Plain(floor, new(-HalfWidth, 0, far), new(-HalfWidth, 0, near), new(HalfWidth, 0, near), new(HalfWidth, 0, far));
        for (int i = 0; i < Lockers; i++)
            AddLocker(mesh, i, colors);
        // Sets 18 partitions, one at each side of every locker. The steps are exact in floating
        // point, so the comparison does reach the last one at 76.5.
        for (float x = -HalfWidth; x <= HalfWidth; x += LockerWidth)
            mesh.Box(wood, new(x - 0.35f, 0, -4), new(x + 0.35f, 21, 0));
        // The bench, and the board over the lockers with its stripe.
        mesh.Box(carpet.Darker(0.5f), new(-HalfWidth, 0, -6), new(HalfWidth, 3.6f, 0));
        // The seat juts out by 1 over its base, and its top at 4.4 covers the foot of the panels
        // at 3.4.
        mesh.Box(oak, new(-HalfWidth, 3.6f, -7), new(HalfWidth, 4.4f, 0));
        mesh.Box(dark, new(-HalfWidth, 20.4f, -4.4f), new(HalfWidth, 22, 0));
        // Stands out 0.1 from the dark board, or it would vanish inside it.
        mesh.Box(colors.Second, new(-HalfWidth, 20.9f, -4.5f), new(HalfWidth, 21.3f, 0));
        mesh.ShadeCorners();
        return mesh.Model((PaintedLockers + 1) * LockerPixels, WallPixels, canvas => PaintWall(canvas, colors));
    }

    public static BodyModel Mat(TeamColors colors)
    {
        var mesh = new RoomMesh();
        mesh.Disc(MatRadius, 0.04f);
        return mesh.Model(MatPixels, MatPixels, canvas => PaintMat(canvas, colors));
    }

    /// <summary>What a team brings along: its name over the lockers, and kit bags and bottles on the floor.</summary>
    public static BodyModel Belongings(string teamId, string teamName, TeamColors colors)
    {
        const int width = 2048;
        const int height = 320;
        const float edge = height / 10f;
        var mesh = new RoomMesh();
        // Leaves out the top tenth of the picture, which the painter keeps white. The board's
        // lower edge is 0.6 above the board over the lockers, whose top is at y = 22, and nearly
        // in line with its front.
        mesh.PicturePart(new(0, 0.1f, 1, 1), new(-18, 22.6f, -4.3f), new(-18, 27.6f, -4.3f), new(18, 27.6f, -4.3f), new(18, 22.6f, -4.3f));
        mesh.AddKitBag(new(-13, 0, -19), new(-8, 0, -25), colors);
        mesh.AddKitBag(new(6, 0, -28), new(13, 0, -25), colors);
        foreach (var foot in (ReadOnlySpan<Vector3>)[new(4.6f, 0, -11), new(-4.2f, 0, -9.5f), new(-13.5f, 0, -10), new(22, 0, -12)])
            mesh.AddBottle(foot, colors);
        mesh.ShadeCorners();
        return mesh.Model(width, height, canvas =>
        {
            canvas.Clear(SKColors.White);
            // Moves the painting down by 32 pixels, to where the part above begins.
            canvas.Translate(0, edge);
            canvas.PaintNameBoard(width, height - edge, teamId, teamName, colors);
        });
    }

    static void AddLocker(RoomMesh mesh, int number, TeamColors colors)
    {
        float left = number * LockerWidth - HalfWidth;
        float right = left + LockerWidth;
        // Shifts the headgear to 0.4, 0.5 or 0.6 of the locker's width in turn, so that the row
        // looks less regular.
        float middle = left + LockerWidth * (0.4f + 0.1f * (number % 3));
        const float part = 1f / (PaintedLockers + 1);
        // The first cell of the picture is the wall, hence the 1. Locker 8 takes painted locker 1,
        // which is the third cell, from 0.25 to 0.375 of the width.
        mesh.PicturePart(
            SKRect.Create((1 + number % PaintedLockers) * part, 0, part, 1),
            new(left, LockerFoot, 0),
            new(left, LockerTop, 0),
            new(right, LockerTop, 0),
            new(right, LockerFoot, 0)
        );
        mesh.Box(oak, new(left, Shelf - 0.35f, -2.2f), new(right, Shelf, 0));
        // On the shelf lies a helmet or a cap: the shell, and the peak in front of it.
        bool isHelmet = number % 3 != 1;
        float size = isHelmet ? 1.15f : 1;
        // Holds for both the shell and the peak, and is put back to 0 below so that later parts
        // stay dull.
        mesh.Gloss = isHelmet ? 0.6f : 0.1f;
        mesh.Turned(
            colors.First.Darker(0.25f),
            new(middle, Shelf, -1.15f),
            Vector3.UnitY,
            [(0, size), (0.5f * size, 1.04f * size), (1.1f * size, 0.85f * size), (1.45f * size, 0.5f * size), (1.55f * size, 0)]
        );
        mesh.Turned(
            colors.First.Darker(0.4f),
            new(middle, Shelf + 0.35f, -1.5f),
            -Vector3.UnitZ,
            [(0, 0.95f * size), (0.8f, 0.9f * size), (1.25f, 0.6f * size), (1.45f, 0)],
            0.12f
        );
        mesh.Gloss = 0;
    }

    static void PaintWall(SKCanvas canvas, TeamColors colors)
    {
        canvas.Box(0, 0, LockerPixels, WallPixels, Brush.Down(60, SKColors.Black, WallPixels, colors.First.Darker(0.6f)));
        for (int i = 0; i < PaintedLockers; i++)
        {
            canvas.Save();
            canvas.Translate((i + 1) * LockerPixels, 0);
            // Keeps grain, light and shirt inside their own cell. Without it they could spill into
            // the next locker, or into the wall for the first one. Restore lifts the clip along
            // with the shift.
            canvas.ClipRect(SKRect.Create(LockerPixels, WallPixels));
            PaintBoards(canvas, i);
            // Gives the numbers 4, 11, 18, 25, 9, 16 and 23. They differ within the picture, but
            // come back on the wall after seven lockers.
            PaintShirt(canvas, colors, i * 7 % 23 + 4);
            canvas.Restore();
        }
        RoomMesh.PaintWhiteSpot(canvas, 64);
    }

    static void PaintBoards(SKCanvas canvas, int locker)
    {
        const int boards = 4;
        const float width = LockerPixels / (float)boards;
        // Where the solid shelf meets the panel, counted in pixels from the top: 4 of 18 units, or
        // about 171 of 768. It follows the constants, so the painted light stays under the shelf.
        const float shelf = (LockerTop - Shelf) / (LockerTop - LockerFoot) * WallPixels;
        // Seeded by the locker, so that the seven differ from each other but look the same each
        // time they are painted.
        var chance = new Random(locker);
        for (int i = 0; i < boards; i++)
        {
            canvas.Box(i * width, 0, width, WallPixels, oak.Darker(0.18f + 0.12f * chance.NextSingle()));
            for (int line = 0; line < 9; line++)
            {
                using var grain = Brush.Stroke(wood.Fade(0.1f + 0.15f * chance.NextSingle()), 1 + 2 * chance.NextSingle());
                float x = (i + chance.NextSingle()) * width;
                canvas.DrawLine(x, 0, x + 8 * chance.NextSingle() - 4, WallPixels, grain);
            }
            // A dark joint on the left edge of each board, drawn after its grain so that no line
            // crosses it.
            canvas.Box(i * width, 0, 3, WallPixels, wood.Darker(0.4f).Fade(0.7f));
        }
        var shade = Tone.Night.Fade(0.6f);
        // The shades go over the finished boards and deepen the locker: from both sides, then
        // towards the floor. The right one runs backwards, from the edge inwards.
        canvas.Box(0, 0, 90, WallPixels, Brush.Ramp(0, 0, shade, 90, 0, Tone.Night.Fade(0)));
        canvas.Box(LockerPixels - 90, 0, 90, WallPixels, Brush.Ramp(LockerPixels, 0, shade, LockerPixels - 90, 0, Tone.Night.Fade(0)));
        canvas.Box(0, 420, LockerPixels, WallPixels - 420, Brush.Down(420, Tone.Night.Fade(0), WallPixels, Tone.Night.Fade(0.65f)));
        // Warm light from just below the shelf. The box starts at the shelf, so none of it falls
        // above.
        canvas.Box(0, shelf, LockerPixels, 330, Brush.Glow(LockerPixels / 2f, shelf + 20, 300, new SKColor(255, 226, 170).Fade(0.5f)));
    }

    static void PaintShirt(SKCanvas canvas, TeamColors colors, int number)
    {
        using var shirt = SKPath.ParseSvgPathData(
            "M-12 1 Q0 6 12 1 L29 7 Q37 11 47 37 Q40 43 31 44 L26 34 Q24 66 27 105 Q0 110 -27 105 Q-24 66 -26 34 L-31 44 Q-40 43 -47 37 Q-37 11 -29 7 Z"
        );
        using var folds = SKPath.ParseSvgPathData(
            "M-26 34 Q-14 50 -17 105 L-21 105 Q-20 58 -26 34 Z M26 34 Q12 56 14 106 L19 106 Q19 60 26 34 Z M-29 8 Q-25 20 -26 34 L-23 30 Q-22 18 -29 8 Z M29 8 Q25 20 26 34 L23 30 Q22 18 29 8 Z M-4 82 Q-7 96 -5 107 L0 107 Q-3 96 -4 82 Z"
        );
        using var hanger = Brush.Stroke(new SKColor(214, 218, 226), 1.8f);
        using var shadow = Brush.Fill(Tone.Night.Fade(0.45f));
        using var soft = SKMaskFilter.CreateBlur(SKBlurStyle.Normal, 3);
        using var cloth = Brush.Down(0, colors.First.Lighter(0.08f), 108, colors.First.Darker(0.3f));
        using var fold = Brush.Fill(colors.First.Darker(0.6f).Fade(0.5f));
        using var foldEdge = SKMaskFilter.CreateBlur(SKBlurStyle.Normal, 1.2f);
        using var trim = Brush.Stroke(colors.Second, 5);
        shadow.MaskFilter = soft;
        fold.MaskFilter = foldEdge;
        canvas.Save();
        // The paths are drawn around x = 0 with the collar near y = 0. At three times their size
        // the shirt is 282 of the 384 pixels wide, and its hook begins at y = 216, still below the
        // shelf at 171.
        canvas.Translate(LockerPixels / 2f, 276);
        canvas.Scale(3);
        canvas.DrawLine(0, -20, 0, -5, hanger);
        canvas.DrawLine(0, -5, -24, 6, hanger);
        canvas.DrawLine(0, -5, 24, 6, hanger);
        // Shifts the shadow by 12 pixels to the right and 15 down, as the scale applies here too.
        // The shift is taken back before the shirt itself is drawn.
        canvas.Translate(4, 5);
        canvas.DrawPath(shirt, shadow);
        canvas.Translate(-4, -5);
        canvas.DrawPath(shirt, cloth);
        // From here on, paint stays on the shirt. The trim runs along the cuffs and the collar, so
        // the clip cuts off the part of each stroke that lies outside.
        canvas.ClipPath(shirt, antialias: true);
        canvas.DrawLine(-47, 37, -31, 44, trim);
        canvas.DrawLine(47, 37, 31, 44, trim);
        canvas.DrawLine(-13, 1, 0, 4, trim);
        canvas.DrawLine(0, 4, 13, 1, trim);
        canvas.Write($"{number}", 0, 50, Face.Figure with { Size = 44 }, Tone.TextOn(colors.First), Align.Center);
        // Comes after the number, so that the creases darken it like the cloth around it.
        canvas.DrawPath(folds, fold);
        canvas.Restore();
    }

    static void PaintMat(SKCanvas canvas, TeamColors colors)
    {
        const float middle = MatPixels / 2f;
        canvas.Clear(colors.Second);
        using var cloth = Brush.Fill(colors.First.Darker(0.5f));
        // Leaves a rim of about 13 pixels in the second colour, where the circle comes closest to
        // the picture's edge.
        canvas.DrawCircle(middle, middle, middle * 0.95f, cloth);
        // Weak machines draw no shadows, so a soft one is part of the mat.
        canvas.Box(0, 0, MatPixels, MatPixels, Brush.Glow(middle, middle, middle * 0.62f, Tone.Night.Fade(0.7f)));
    }
}

using System.Numerics;
using SkiaSharp;
using Zorvanta.Game.Art.Signs;
using Zorvanta.Platform.Drawing;
using Zorvanta.Platform.Interface.Painting;
using Zorvanta.Platform.Interface.Widgets;

namespace Zorvanta.Game.Art.Rooms;

/// <summary>A team's dressing room: a row of lockers with its shirts in them, and a mat with its sign for somebody to stand on.</summary>
static class LockerRoom
{
    const int Lockers = 17;
    const int LockerPixels = 120;
    const int WallPixels = 512;
    const int MatPixels = 512;
    const float LockerWidth = 9;
    const float WallHeight = 38;
    const float HalfWidth = Lockers * LockerWidth / 2;
    const float MatRadius = 5.6f;
    const float FloorDepth = 120;

    /// <summary>A spotlight from the front, and cool light from behind that lifts the player off the wall.</summary>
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

    static readonly SKColor wood = new(96, 62, 44);

    /// <summary>The wall of lockers, which runs along x through the origin, and the floor before it, towards -z.</summary>
    public static BodyModel Room(TeamColors colors)
    {
        var mesh = new RoomMesh();
        var (dark, floor) = (colors.First.Darker(0.72f), Tone.Panel.Mix(colors.First, 0.1f));
        mesh.Picture(new(-HalfWidth, 0, 0), new(-HalfWidth, WallHeight, 0), new(HalfWidth, WallHeight, 0), new(HalfWidth, 0, 0));
        mesh.Plain(floor, new(-HalfWidth, 0, -FloorDepth), new(-HalfWidth, 0, 0), new(HalfWidth, 0, 0), new(HalfWidth, 0, -FloorDepth));
        for (float x = -HalfWidth; x <= HalfWidth; x += LockerWidth)
            mesh.Box(dark, new(x - 0.35f, 0, -4), new(x + 0.35f, 21, 0));
        mesh.Box(Tone.Night, new(-HalfWidth, 0, -6), new(HalfWidth, 3.6f, 0));
        mesh.Box(wood, new(-HalfWidth, 3.6f, -7), new(HalfWidth, 4.4f, 0));
        mesh.Box(dark, new(-HalfWidth, 20.4f, -4.4f), new(HalfWidth, 22, 0));
        mesh.Box(colors.Second.Darker(0.45f), new(-HalfWidth, 20.9f, -4.5f), new(HalfWidth, 21.3f, 0));
        return mesh.Model(Lockers * LockerPixels, WallPixels, canvas => PaintWall(canvas, colors));
    }

    /// <summary>A round mat around the origin.</summary>
    public static BodyModel Mat(TeamColors colors)
    {
        var mesh = new RoomMesh();
        mesh.Disc(MatRadius, 0.04f);
        return mesh.Model(MatPixels, MatPixels, canvas => PaintMat(canvas, colors));
    }

    /// <summary>What a team brings along: its banner over the lockers, and kit bags and bottles on the floor.</summary>
    public static BodyModel Belongings(string teamId, TeamColors colors)
    {
        const int width = 1024;
        const int height = 160;
        var mesh = new RoomMesh();
        mesh.Patch(new(0, 0.1f, 1, 1), new(-31, 22, -4.2f), new(-31, 30.7f, -4.2f), new(31, 30.7f, -4.2f), new(31, 22, -4.2f));
        foreach (
            var (from, to) in (ReadOnlySpan<(Vector3, Vector3)>)
                [(new(-13, 1.5f, -19), new(-8, 1.5f, -25)), (new(6, 1.5f, -28), new(13, 1.5f, -25))]
        )
        {
            mesh.Rod(colors.First.Darker(0.3f), from, to, 1.6f, sides: 16);
            mesh.Rod(colors.First.Darker(0.3f), to, from, 1.58f, sides: 16);
            foreach (float strap in (ReadOnlySpan<float>)[0.25f, 0.68f])
                mesh.Rod(colors.Second, Vector3.Lerp(from, to, strap), Vector3.Lerp(from, to, strap + 0.07f), 1.68f, sides: 16);
        }
        foreach (var foot in (ReadOnlySpan<Vector3>)[new(4.6f, 0, -11), new(-4.2f, 0, -9.5f), new(-13.5f, 0, -10), new(22, 0, -12)])
        {
            mesh.Rod(Tone.Xp, foot, foot + new Vector3(0.01f, 1.8f, 0), 0.4f);
            mesh.Rod(SKColors.White, foot, foot + new Vector3(0.01f, 2.3f, 0), 0.2f);
        }
        return mesh.Model(width, height, canvas =>
        {
            canvas.Clear(colors.First.Darker(0.55f));
            canvas.Box(0, 0, width, height, Brush.Glow(width / 2, height * 0.55f, 380, colors.First));
            for (int side = -1; side <= 1; side += 2)
                canvas.Box(width / 2 + side * 290 - 170, height * 0.53f, 340, 8, colors.Second);
            canvas.TeamSign(teamId, colors, width / 2, height * 0.55f, 112);
            canvas.Box(0, 0, 8, 8, SKColors.White);
        });
    }

    static void PaintWall(SKCanvas canvas, TeamColors colors)
    {
        const float unit = WallPixels / WallHeight;
        const float shelf = WallPixels - 21 * unit;
        const float width = Lockers * LockerPixels;
        canvas.Box(0, 0, width, WallPixels, Brush.Down(0, Tone.Night, shelf, colors.First.Darker(0.8f)));
        for (int i = 0; i < Lockers; i++)
        {
            float left = i * LockerPixels;
            float middle = left + LockerPixels / 2f;
            canvas.Box(left, shelf, LockerPixels, WallPixels, Brush.Down(shelf, colors.First.Darker(0.6f), WallPixels, Tone.Night));
            canvas.Box(left, shelf, LockerPixels, 200, Brush.Glow(middle, shelf + 10, 96, colors.First.Lighter(0.55f).Fade(0.75f)));
            PaintShirt(canvas, middle, shelf + 56, colors, i * 7 % 23 + 1);
        }
        // Plain faces take their colour from their vertices, and this one white spot of the picture.
        canvas.Box(0, 0, 8, 8, SKColors.White);
    }

    static void PaintShirt(SKCanvas canvas, float x, float y, TeamColors colors, int number)
    {
        canvas.Save();
        canvas.Translate(x, y);
        using var shirt = SKPath.ParseSvgPathData("M-10 0 Q0 7 10 0 L28 6 L43 38 L30 44 L25 34 V104 H-25 V34 L-30 44 L-43 38 L-28 6 Z");
        using var cloth = Brush.Down(0, colors.First, 110, colors.First.Darker(0.45f));
        using var trim = Brush.Stroke(colors.Second.Darker(0.15f), 4);
        canvas.DrawPath(shirt, cloth);
        canvas.DrawLine(-43, 38, -30, 44, trim);
        canvas.DrawLine(43, 38, 30, 44, trim);
        canvas.Write($"{number}", 0, 52, Face.Figure, Tone.TextOn(colors.First).Fade(0.8f), Align.Center);
        canvas.Restore();
    }

    static void PaintMat(SKCanvas canvas, TeamColors colors)
    {
        const float middle = MatPixels / 2f;
        canvas.Clear(colors.Second);
        using var cloth = Brush.Fill(colors.First.Darker(0.5f));
        canvas.DrawCircle(middle, middle, middle * 0.95f, cloth);
        // Weak machines draw no shadows: a soft one is part of the mat.
        canvas.Box(0, 0, MatPixels, MatPixels, Brush.Glow(middle, middle, middle * 0.62f, Tone.Night.Fade(0.7f)));
    }
}

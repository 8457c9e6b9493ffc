/*
 * Builds the stage for handing over a cup: floor, two raised steps, a name board, a back wall and
 * an arch. The shapes and their painting share one picture, in which the rectangles below reserve
 * a place for each painted part. Make first adds the geometry, whose picture coordinates come from
 * Part, then turns it round, and hands over a callback that fills the same rectangles through
 * Paint. A rectangle that is moved therefore moves in both.
 */
using System.Numerics;
using SkiaSharp;
using Zorvanta.Game.Art.Signs;
using Zorvanta.Game.Foundation;
using Zorvanta.Platform.Drawing;
using Zorvanta.Platform.Interface.Painting;
using Zorvanta.Platform.Interface.Widgets;

namespace Zorvanta.Game.Art.Rooms;

/// <summary>Where a cup is handed over: a stage under an arch in the tournament's colours. It faces +z.</summary>
static class Podium
{
    public const float Radius = 70;

    const int Width = 2048;
    const int Height = 1024;
    const int ArchPieces = 48;
    const float Floor = 3;
    const float Step = 6.5f;
    const float HalfWidth = 36;
    const float Front = 17;
    const float Back = -30;
    const float Lane = 5;
    const float ArchInside = 37;
    const float ArchOutside = 45;
    const float BoardHeight = 5.4f;
    const float WallRadius = 38;

    /// <summary>Where sparks and paper shoot up, out of the grass.</summary>
    public static readonly Vector3[] Fountains =
    [
        new(-41, 0, 14),
        new(41, 0, 14),
        new(-50, 0, -4),
        new(50, 0, -4),
        new(-58, 0, -24),
        new(58, 0, -24),
    ];

    /// <summary>
    /// These are pixels in the shared picture. They must not overlap, and the upper left corner has
    /// to stay free for the white spot.
    /// </summary>
    static readonly SKRect arch = SKRect.Create(0, 32, Width, 128);
    static readonly SKRect board = SKRect.Create(0, 192, Width, 154);
    /// <summary>
    /// Twice as wide as high, like the half circle it covers, so one scale of about 16.3 pixels per
    /// unit serves both directions.
    /// </summary>
    static readonly SKRect wall = SKRect.Create(0, 380, 1240, 620);
    static readonly SKRect carpet = SKRect.Create(1568, 380, 480, 512);

    public static BodyModel Make(Competition competition, string title, string teamId, string teamName, TeamColors colors)
    {
        // The podium is built like the rooms, to be seen from -z, and turned round at the end.
        var mesh = new RoomMesh();
        var dark = competition.Main.Darker(0.6f);
        // The box ends 0.05 below the floor, so that its top does not fight with the carpet lying
        // at that height.
        mesh.Box(dark, new(-HalfWidth, 0, -Front), new(HalfWidth, Floor - 0.05f, -Back));
        mesh.PicturePart(
            Part(carpet),
            new(-HalfWidth, Floor, -Front),
            new(-HalfWidth, Floor, -Back),
            new(HalfWidth, Floor, -Back),
            new(HalfWidth, Floor, -Front)
        );
        // The steps reach from -36 to -5 and from 5 to 36, which leaves a lane 10 wide between
        // them.
        foreach (float left in (float[])[-HalfWidth, Lane])
        {
            mesh.Box(dark, new(left, Floor, 0), new(left + HalfWidth - Lane, Step, 9));
            mesh.Box(competition.Accent, new(left - 0.1f, Step - 0.5f, -0.1f), new(left + HalfWidth - Lane + 0.1f, Step - 0.1f, 9));
        }
        mesh.Box(dark, new(-HalfWidth, 0, -Front - 0.9f), new(HalfWidth, BoardHeight, -Front));
        // The painted board hangs 0.1 before the box that carries it, so the two do not flicker in
        // one plane.
        Upright(mesh, board, HalfWidth, 0, BoardHeight, -Front - 1);
        AddWall(mesh);
        for (int i = 0; i < ArchPieces; i++)
            AddToArch(mesh, i, competition.Accent);
        // This has to follow the last part: whatever is added later would keep its front towards
        // -z.
        mesh.TurnRound();
        return mesh.Model(Width, Height, canvas =>
        {
            canvas.Clear(dark);
            RoomMesh.PaintWhiteSpot(canvas, 8);
            Paint(canvas, arch, () => PaintArch(canvas, competition, title));
            Paint(canvas, board, () => canvas.PaintNameBoard(board.Width, board.Height, teamId, teamName, colors));
            Paint(canvas, wall, () => PaintWall(canvas, competition));
            // The stripe takes 12 hundredths of a carpet 72 wide, so it is 8.64 across and fits
            // into the lane between the steps.
            Paint(canvas, carpet, () =>
                canvas.Box(carpet.Width * 0.44f, 0, carpet.Width * 0.12f, carpet.Height, competition.Accent.Darker(0.35f))
            );
        });
    }

    /// <summary>
    /// The corners go from the lower left up, across and down again. PicturePart gets them in this
    /// order for the carpet and the arch too.
    /// </summary>
    static void Upright(RoomMesh mesh, SKRect painting, float half, float low, float high, float z) =>
        mesh.PicturePart(Part(painting), new(-half, low, z), new(-half, high, z), new(half, high, z), new(half, low, z));

    // The wall fills the arch, so that the cup stands out against one colour. The arch hides its corners.
    static void AddWall(RoomMesh mesh)
    {
        float low = 0;
        float pixels = wall.Height / WallRadius;
        // Three stacked strips fill the round opening. Their outer corners lie about 43 to 44 from
        // the centre and the notches between them at 38 and 37.4, all between the arch's radii of
        // 37 and 45, so the arch covers every step.
        foreach (var (half, high) in (ReadOnlySpan<(float, float)>)[(WallRadius, 22), (31, 31), (21, WallRadius)])
        {
            // Pixels count downwards and heights upwards, so heights are taken from the wall's
            // lower edge.
            var painting = new SKRect(
                wall.MidX - half * pixels,
                wall.Bottom - high * pixels,
                wall.MidX + half * pixels,
                wall.Bottom - low * pixels
            );
            Upright(mesh, painting, half, low, high, -Back);
            low = high;
        }
    }

    static void AddToArch(RoomMesh mesh, int piece, SKColor edge)
    {
        // The arch's face stands 4 before the wall, and the two edges below bridge that depth.
        const float front = -Back - 4;
        Vector3 At(int next, float radius, float z = front)
        {
            // Piece 0 starts at the left foot, piece 24 at the top, and the last one ends at the
            // right foot, so the title reads from left to right.
            var (sin, cos) = MathF.SinCos((piece + next) * MathF.PI / ArchPieces);
            return new(-cos * radius, sin * radius, z);
        }
        var part = Part(SKRect.Create(arch.Width * piece / ArchPieces, arch.Top, arch.Width / ArchPieces, arch.Height));
        mesh.PicturePart(part, At(0, ArchInside), At(0, ArchOutside), At(1, ArchOutside), At(1, ArchInside));
        mesh.Plain(edge, At(0, ArchInside, -Back), At(0, ArchInside), At(1, ArchInside), At(1, ArchInside, -Back));
        // The corners run the other way from the inner edge, as this strip faces outwards.
        mesh.Plain(edge, At(0, ArchOutside), At(0, ArchOutside, -Back), At(1, ArchOutside, -Back), At(1, ArchOutside));
    }

    /// <summary>
    /// Turns pixels into shares of the whole picture: the carpet's left edge, 1568 of 2048, becomes
    /// 0.765625.
    /// </summary>
    static SKRect Part(SKRect pixels) => new(pixels.Left / Width, pixels.Top / Height, pixels.Right / Width, pixels.Bottom / Height);

    static void Paint(SKCanvas canvas, SKRect place, Action paint)
    {
        canvas.Save();
        // The clip comes before painting because the painters call Clear, which would otherwise
        // wipe the other parts. The shift then lets them count from their own corner.
        canvas.ClipRect(place);
        canvas.Translate(place.Left, place.Top);
        paint();
        canvas.Restore();
    }

    static void PaintArch(SKCanvas canvas, Competition competition, string title)
    {
        var (middle, height) = (arch.Width / 2, arch.Height);
        canvas.Clear(competition.Accent);
        canvas.Box(0, 9, arch.Width, height - 18, Brush.Down(0, competition.Main, height, competition.Main.Darker(0.35f)));
        canvas.Write(title, middle, height / 2, Face.Hero with { Size = 104, Width = 100 }, SKColors.White, Align.Center, 760);
        // Emblems start beyond the title's limit of 380 to either side, and go at 460, 590, 720,
        // 850 and 980: five on each side.
        for (float away = 460; away < middle; away += 130)
        {
            canvas.Emblem(competition, middle - away, height / 2, 76);
            canvas.Emblem(competition, middle + away, height / 2, 76);
        }
    }

    static void PaintWall(SKCanvas canvas, Competition competition)
    {
        var (middle, height) = (wall.Width / 2, wall.Height);
        float heart = height * 0.52f;
        canvas.Clear(competition.Main.Darker(0.62f));
        using var ray = Brush.Fill(competition.Main.Darker(0.42f));
        // There are 24 rays of 7.5 degrees with gaps as wide. Their circle is centred on the
        // emblem, and its radius of 1240 reaches past the farthest corner, about 700 away.
        for (float angle = 0; angle < 360; angle += 15)
            canvas.DrawArc(SKRect.Create(-middle, heart - wall.Width, 2 * wall.Width, 2 * wall.Width), angle, 7.5f, true, ray);
        // The glow lies over the rays and under the emblem, so this order matters.
        canvas.Box(0, 0, wall.Width, height, Brush.Glow(middle, heart, 330, competition.Main));
        canvas.Emblem(competition, middle, heart, 230);
    }
}

/*
 * Paints the surfaces of the members' house row by row: roof tiles, lit rooms, railings, pennants
 * and stair windows on old brick. The public methods with a canvas and a height each fill one row
 * from y = 0 down and rely on the caller's clip, since many strokes overhang the edges. Parlours
 * and Stairs share Glass, Member and Sashes, and both read their brightness from lamps. Things are
 * painted from back to front, so the order of calls decides what covers what. Fixed seeds make the
 * result repeatable.
 */
using SkiaSharp;
using static Zorvanta.Game.Art.Grounds.Paints;

namespace Zorvanta.Game.Art.Grounds;

/// <summary>The members' house and the towers beside it, with details for long lenses: rows of the paint sheet.</summary>
static class PavilionPaints
{
    /// <summary>
    /// Parlours reads lamps directly with the number of the room, so that array needs at least this
    /// many entries.
    /// </summary>
    public const int Rooms = 12;

    public const int Rails = 8;

    public const int Landings = 12;

    static readonly SKColor timber = new(70, 44, 34);
    static readonly SKColor cream = new(196, 180, 152);
    static readonly SKColor lamplight = new(255, 202, 128);

    /// <summary>
    /// How bright each room is, up to 1. Zero means a dark room, which gets cold glass and no
    /// furniture or people.
    /// </summary>
    static readonly float[] lamps = [0.95f, 0.62f, 0, 0.80f, 0.45f, 1, 0.30f, 0.72f, 0, 0.88f, 0.52f, 0.66f];

    public static void Roofing(SKCanvas canvas, int height)
    {
        const int courses = 11;
        const int tiles = 64;
        const float wide = Size / (float)tiles;
        float tall = height / (float)courses;
        canvas.DrawColor(new SKColor(74, 34, 28));
        var random = new Random(12);
        // Courses go from the bottom up, so that the lower edge and shadow of a course fall over
        // the one below it. The extra tile at -1 fills the gap at the left where odd courses are
        // shifted by half a tile.
        for (int j = courses - 1; j >= 0; j--)
        for (int i = -1; i < tiles; i++)
        {
            // Darker tiles outline a diamond in every 16 tiles: in course 5 at remainders 3 and
            // 13, in courses 3 and 7 at 5 and 11. Adding the tile count keeps the remainder from
            // going negative when i is -1.
            bool slate = j is >= 3 and <= 7 && Math.Abs((i + tiles) % 16 - 8) == 5 - Math.Abs(j - 5);
            var clay = slate ? new SKColor(96, 66, 66) : new SKColor(172, 84, 58);
            var color = Times(clay, 0.74f + 0.36f * random.NextSingle() + 0.08f * MathF.Sin(i * MathF.Tau / 32 + j));
            float x = i * wide + (j % 2) * wide / 2;
            Rect(canvas, x + 1, j * tall - 2, wide - 2, tall, color);
            // A light lower edge and, below it, a dark line across the joint make the tiles look
            // raised.
            Rect(canvas, x + 1, (j + 1) * tall - 5, wide - 2, 3, Times(color, 1.32f));
            Rect(canvas, x, (j + 1) * tall - 2, wide, 4, new SKColor(46, 20, 20, 190));
        }
        Rect(canvas, 0, 0, Size, 7, new SKColor(150, 82, 60));
        Rect(canvas, 0, 7, Size, 3, new SKColor(60, 28, 24));
    }

    public static void Parlours(SKCanvas canvas, int height)
    {
        const float wide = Size / (float)Rooms;
        canvas.DrawColor(timber);
        var random = new Random(21);
        for (int i = 0; i < Rooms; i++)
        {
            // Each room is drawn from its own left edge, and Restore undoes the shift before the
            // next one.
            canvas.Save();
            canvas.Translate(i * wide, 0);
            Rect(canvas, 0, 0, wide, 14, new SKColor(40, 26, 24));
            Rect(canvas, 0, height - 40, wide, 40, new SKColor(56, 36, 30));
            var opening = new SKRect(22, 22, wide - 22, height);
            // Glass goes first, then what stands in the room, and the sashes last, so that people
            // appear behind the bars.
            Glass(canvas, opening, lamps[i]);
            if (lamps[i] > 0)
                Furnish(canvas, opening, lamps[i], random);
            Sashes(canvas, opening, 4, 54, cream);
            canvas.Restore();
        }
    }

    static void Glass(SKCanvas canvas, SKRect opening, float lamp)
    {
        // The colours run from top to bottom. A lit pane is warm and scales with the lamp: at 1
        // the factors are 1 and 0.75, at 0.3 about 0.62 and 0.44.
        SKColor[] colors =
            lamp > 0
                ? [Times(lamplight, 0.45f + 0.55f * lamp), Times(new SKColor(226, 142, 78), 0.30f + 0.45f * lamp)]
                : [new(70, 84, 108), new(28, 32, 46)];
        using var glass = new SKPaint
        {
            Shader = SKShader.CreateLinearGradient(new(0, opening.Top), new(0, opening.Bottom), colors, SKShaderTileMode.Clamp),
        };
        canvas.DrawRect(opening, glass);
    }

    static void Furnish(SKCanvas canvas, SKRect room, float lamp, Random random)
    {
        using var shine = new SKPaint
        {
            Color = Times(new SKColor(255, 240, 206), 0.6f + 0.4f * lamp),
            MaskFilter = SKMaskFilter.CreateBlur(SKBlurStyle.Normal, 4),
        };
        canvas.DrawCircle(room.MidX + random.Next(-24, 24), room.Top + 22, 9, shine);
        Rect(canvas, room.Left + 14 + random.Next(60), room.Top + 42, 26, 20, new SKColor(94, 58, 44));
        // One to three people, as the upper bound of Next is left out.
        for (int k = random.Next(1, 4); k > 0; k--)
        {
            // Keeps the middle of a person 14 pixels from either side, and the shoulders reach 12.
            // The room must be at least 28 pixels wide, or Next gets a negative bound and throws.
            float x = room.Left + 14 + random.Next((int)room.Width - 28);
            float head = room.Top + 56 + random.Next(14);
            Member(canvas, x, head, Times(new SKColor(84, 54, 52), 0.6f + 0.6f * random.NextSingle()));
        }
        var curtain = random.Next(2) == 0 ? new SKColor(112, 38, 36) : new SKColor(122, 86, 48);
        // The curtains come last and cover whoever stands at the edge.
        Rect(canvas, room.Left, room.Top, 12, room.Height, curtain);
        Rect(canvas, room.Right - 12, room.Top, 12, room.Height, Times(curtain, 0.8f));
    }

    static void Member(SKCanvas canvas, float x, float head, SKColor color)
    {
        using var person = Fill(color);
        canvas.DrawCircle(x, head, 7, person);
        canvas.DrawRoundRect(x - 12, head + 8, 24, 80, 9, 9, person);
    }

    static void Sashes(SKCanvas canvas, SKRect opening, int panes, float transom, SKColor color)
    {
        using var frame = new SKPaint
        {
            Color = color,
            Style = SKPaintStyle.Stroke,
            StrokeWidth = 5,
        };
        canvas.DrawRect(opening, frame);
        // Panes are parted by one bar fewer than their number: four panes have bars at a quarter,
        // half and three quarters, each centred on its place.
        for (int k = 1; k < panes; k++)
            Rect(canvas, opening.Left + opening.Width * k / panes - 1.5f, opening.Top, 3, opening.Height, color);
        Rect(canvas, opening.Left, opening.Top + transom - 24, opening.Width, 3, color);
    }

    public static void Balustrade(SKCanvas canvas, int height)
    {
        const float wide = Size / (float)Rails;
        // Balusters fill the part above this line, and the stone face of the slab fills the rest.
        float ledge = height * 0.64f;
        canvas.DrawColor(new SKColor(38, 34, 42));
        for (float x = 5; x < Size; x += 16)
        {
            Rect(canvas, x, 6, 6, ledge - 6, cream);
            Rect(canvas, x - 1.5f, ledge * 0.45f, 9, 10, cream);
        }
        Rect(canvas, 0, 0, Size, 7, new SKColor(222, 208, 180));
        Rect(canvas, 0, 7, Size, 3, new SKColor(70, 58, 54));
        var random = new Random(8);
        // Of the eight rails, 1 and 5 carry flowers, the even ones carry two swags, and 3 and 7
        // stay bare.
        for (int i = 0; i < Rails; i++)
            if (i % 4 == 1)
                Flowers(canvas, i * wide, wide, ledge, random);
            else if (i % 2 == 0)
                for (int k = 0; k < 2; k++)
                    Swag(canvas, (i + 0.26f + 0.48f * k) * wide, wide * 0.22f);
        // The slab is painted after the flowers, so it cuts off the ones that hang over its edge.
        Rect(canvas, 0, ledge, Size, height - ledge, new SKColor(172, 156, 132));
        Rect(canvas, 0, ledge, Size, 3, new SKColor(214, 200, 172));
        Rect(canvas, 0, height - 9, Size, 3, new SKColor(120, 104, 90));
        Rect(canvas, 0, height - 4, Size, 4, new SKColor(84, 70, 64));
    }

    static void Swag(SKCanvas canvas, float middle, float radius)
    {
        SKColor[] cloths = [new(38, 52, 104), new(200, 186, 160), new(140, 40, 44)];
        for (int k = 0; k < cloths.Length; k++)
        {
            using var cloth = Fill(cloths[k]);
            float share = 1 - k * 0.32f;
            // The ovals are centred near the top of the row, so mostly their lower halves show.
            // Each smaller one covers the middle of the one before, with shares of 1, 0.68 and
            // 0.36, which leaves bands of colour.
            canvas.DrawOval(middle, 3, radius * share, 34 * share, cloth);
        }
    }

    static void Flowers(SKCanvas canvas, float left, float wide, float ledge, Random random)
    {
        SKColor[] petals = [new(196, 70, 80), new(214, 176, 92), new(204, 190, 184)];
        for (int k = 0; k < 190; k++)
        {
            // Every sixth dot is a petal, 32 out of 190, and the rest are leaves. The two
            // remainders vary the petals: k = 0, 6, 12, 18 and 24 take colours 0, 1, 2, 0 and 1.
            // Only leaves draw a shade from random.
            using var leaf = Fill(k % 6 == 0 ? petals[k % 5 % 3] : Times(new SKColor(66, 92, 48), 0.6f + 0.7f * random.NextSingle()));
            canvas.DrawCircle(left + 16 + random.NextSingle() * (wide - 32), ledge - 2 - random.NextSingle() * 22, 3.5f, leaf);
        }
    }

    public static void Valance(SKCanvas canvas, int height)
    {
        SKColor[] cloths = [new(140, 44, 46), new(198, 184, 158), new(44, 62, 118), new(196, 150, 66)];
        canvas.DrawColor(new SKColor(112, 98, 86));
        Rect(canvas, 0, 0, Size, 8, new SKColor(206, 190, 162));
        const int pennants = 32;
        const float wide = Size / (float)pennants;
        // The four colours go evenly into 32 pennants, so the order also holds where the last one
        // meets the first.
        for (int i = 0; i < pennants; i++)
        {
            using var cloth = Fill(cloths[i % cloths.Length]);
            using var outline = new SKPathBuilder();
            outline.AddPoly([new(i * wide + 5, 9), new((i + 1) * wide - 5, 9), new((i + 0.5f) * wide, height)]);
            using var flag = outline.Detach();
            canvas.DrawPath(flag, cloth);
        }
    }

    public static void Stairs(SKCanvas canvas, int height)
    {
        const float wide = Size / (float)Landings;
        // The brick covers the whole row first, and the windows are set on top of it.
        Bricks(canvas, new(0, 0, Size, height), 8, 21.333f, 5);
        for (int i = 0; i < Landings; i++)
        {
            canvas.Save();
            canvas.Translate(i * wide, 0);
            using var surround = Fill(new SKColor(146, 130, 112));
            canvas.DrawRoundRect(36, 8, wide - 72, 110, 24, 24, surround);
            var opening = new SKRect(46, 18, wide - 46, 98);
            canvas.Save();
            // The rounded shape reaches 40 pixels below the opening, so only the upper corners of
            // the window come out round.
            using var arch = new SKRoundRect(new(opening.Left, opening.Top, opening.Right, opening.Bottom + 40), 20);
            canvas.ClipRoundRect(arch, antialias: true);
            // As 5 and 12 share no factor, the 12 landings use each lamp once, in another order
            // than the parlours. Landing 0 takes lamp 3, and 0.80 becomes 0.64.
            float lamp = lamps[(i * 5 + 3) % lamps.Length] * 0.8f;
            Glass(canvas, opening, lamp);
            if (i % 3 == 1)
                Member(canvas, opening.MidX + 8, opening.Top + 34, new SKColor(70, 46, 46));
            Sashes(canvas, opening, 2, 50, new SKColor(74, 60, 58));
            // Drops the arch's clip, as the sill below is wider than the window.
            canvas.Restore();
            Rect(canvas, 16, 98, wide - 32, 7, new SKColor(184, 168, 144));
            Rect(canvas, 16, 105, wide - 32, 4, new SKColor(50, 32, 30));
            canvas.Restore();
        }
    }

    /// <summary>Old brick: hardly two are alike, and soot lies where the rain doesn't reach.</summary>
    public static void Bricks(SKCanvas canvas, SKRect wall, float tall, float wide, int seed)
    {
        // The mortar is laid first and shows through the gap of 1.5 pixels that is left between
        // the bricks.
        Rect(canvas, wall.Left, wall.Top, wall.Width, wall.Height, new SKColor(116, 92, 80));
        canvas.Save();
        canvas.ClipRect(wall);
        var random = new Random(seed);
        int course = 0;
        // Odd courses start half a brick further left, and the clip trims what overhangs the wall.
        // Both sizes must be above zero, or the loops never end.
        for (float y = wall.Top; y < wall.Bottom; y += tall, course++)
        for (float x = wall.Left - course % 2 * wide / 2; x < wall.Right; x += wide)
            Rect(canvas, x + 1, y + 1, wide - 1.5f, tall - 1.5f, Times(new SKColor(134, 72, 56), 0.66f + 0.5f * random.NextSingle()));
        using var soot = new SKPaint { MaskFilter = SKMaskFilter.CreateBlur(SKBlurStyle.Normal, 14), Color = new SKColor(40, 24, 26, 90) };
        // One blurred patch falls in each stretch of 90 pixels, moved by up to 59, so the soot is
        // spread along the wall but not evenly.
        for (float x = wall.Left; x < wall.Right; x += 90)
            canvas.DrawOval(x + random.Next(60), wall.Top + random.NextSingle() * wall.Height, 36, 20, soot);
        canvas.Restore();
    }
}

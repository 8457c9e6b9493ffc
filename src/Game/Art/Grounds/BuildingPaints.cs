/*
 * Paints strips of a texture sheet, one public method for each material. They share a form: the
 * strip starts at y = 0, spans Size across and is given its height. Shapes are laid from back to
 * front, so the order of the calls decides what stays visible. Variation comes from small sums or
 * from a Random with a fixed seed, which keeps the pictures the same on each run, but an added
 * draw changes all that follow it. Rect, Gray, Times and Fill come from Paints.
 */
using SkiaSharp;
using static Zorvanta.Game.Art.Grounds.Paints;

namespace Zorvanta.Game.Art.Grounds;

/// <summary>Seats, walls, roofs, windows and shops: rows of the paint sheet.</summary>
static class BuildingPaints
{
    public const int SeatCount = 56;

    // Four rows of tipped-up seats, seen from the field. They are white, so that the stand's colour tints them.
    public static void Seats(SKCanvas canvas, int height)
    {
        // This dark ground stays visible in the gaps between seats and above the steps.
        canvas.DrawColor(Gray(70));
        float row = height / 4f;
        float seat = Size / (float)SeatCount;
        for (int j = 0; j < 4; j++)
        {
            Rect(canvas, 0, j * row + row * 0.74f, Size, row * 0.26f, Gray(150));
            for (int i = 0; i < SeatCount; i++)
            {
                // Stays between 200 and 239 without a Random: seat 1 of row 0 gets 237, seat 2
                // gets 234. The lower part takes 90 less, so it cannot fall below 110.
                int shade = 200 + (i * 37 + j * 53) % 40;
                Rect(canvas, i * seat + seat * 0.08f, j * row + row * 0.10f, seat * 0.84f, row * 0.40f, Gray(shade));
                Rect(canvas, i * seat + seat * 0.10f, j * row + row * 0.50f, seat * 0.80f, row * 0.16f, Gray(shade - 90));
            }
        }
    }

    public static void Concrete(SKCanvas canvas, int height)
    {
        canvas.DrawColor(Gray(196));
        // A dark joint with a bright edge beside it looks like a groove lit from one side.
        for (int x = 0; x < Size; x += 256)
        {
            Rect(canvas, x, 0, 3, height, Gray(120));
            Rect(canvas, x + 3, 0, 2, height, Gray(226));
        }
        Rect(canvas, 0, height - 4, Size, 4, Gray(140));
    }

    /// <summary>
    /// Sixteen rooms behind glass, some of them dark. Window bars, rail and top strip come after
    /// the glass and its furnishings, to lie in front of them.
    /// </summary>
    public static void Boxes(SKCanvas canvas, int height)
    {
        canvas.DrawColor(new SKColor(34, 36, 46));
        const int rooms = 16;
        float width = Size / (float)rooms;
        float foot = height - 18;
        var random = new Random(7);
        for (int i = 0; i < rooms; i++)
        {
            float left = i * width;
            bool isLit = random.NextDouble() < 0.82;
            // A dark room skips this second draw, so changing the chance of light also changes the
            // rooms after it.
            var light = isLit ? Times(new SKColor(255, 206, 138), 0.72f + 0.3f * (float)random.NextDouble()) : new SKColor(52, 58, 76);
            using var glass = new SKPaint
            {
                Shader = SKShader.CreateLinearGradient(new(0, 10), new(0, foot), [light, Times(light, 0.38f)], SKShaderTileMode.Clamp),
            };
            canvas.DrawRect(left + 5, 10, width - 10, foot - 10, glass);
            if (isLit)
                Furnish(canvas, left + 5, width - 10, foot, light);
            using var frame = Fill(30, 32, 42);
            for (int k = 1; k < 3; k++)
                canvas.DrawRect(left + width * k / 3 - 1, 10, 2.5f, foot - 10, frame);
        }
        // The rail and the top strip come last. The top strip also covers any blur of the lamps
        // that spills above y = 10.
        Rect(canvas, 0, foot, Size, 3, new SKColor(150, 160, 176));
        Rect(canvas, 0, 0, Size, 10, new SKColor(96, 102, 118));
    }

    /// <summary>
    /// Takes the left edge and width of the glass, not of the room. The lamps sit at 1/6, 1/2 and
    /// 5/6 of it, so that each hangs near the middle of a pane between the bars.
    /// </summary>
    static void Furnish(SKCanvas canvas, float left, float width, float foot, SKColor light)
    {
        using var lamp = new SKPaint { MaskFilter = SKMaskFilter.CreateBlur(SKBlurStyle.Normal, 3), Color = new SKColor(255, 244, 214) };
        for (int k = 0; k < 3; k++)
            canvas.DrawOval(left + width * (k + 0.5f) / 3, 18, 7, 4, lamp);
        Rect(canvas, left, foot - 24, width, 24, Times(light, 0.22f));
        Rect(canvas, left, foot - 26, width, 3, Times(light, 0.62f));
    }

    public static void Metal(SKCanvas canvas, int height)
    {
        canvas.DrawColor(Gray(205));
        for (int x = 0; x < Size; x += 32)
        {
            Rect(canvas, x, 0, 5, height, Gray(160));
            Rect(canvas, x + 5, 0, 3, height, Gray(236));
        }
    }

    /// <summary>
    /// Nine courses of 10.667 fill 96 pixels, whatever height is given, so the two have to be
    /// changed together.
    /// </summary>
    public static void Brick(SKCanvas canvas, int height)
    {
        canvas.DrawColor(new SKColor(176, 160, 146));
        var random = new Random(3);
        const float tall = 10.667f;
        const float wide = 32;
        for (int j = 0; j < 9; j++)
        for (int i = 0; i < Size / wide; i++)
        {
            var color = Times(new SKColor(168, 82, 58), 0.8f + 0.35f * (float)random.NextDouble());
            // Odd courses shift by half a brick, 16 pixels.
            float x = i * wide + (j % 2) * wide / 2;
            Rect(canvas, x + 1, j * tall + 1, wide - 2, tall - 2, color);
            // The last brick of a shifted course sticks out on the right. Its other half is drawn
            // from -16 on the left, so that the picture repeats without a cut.
            if (x + wide > Size)
                Rect(canvas, x + 1 - Size, j * tall + 1, wide - 2, tall - 2, color);
        }
    }

    /// <summary>
    /// 64 tiles of 32 pixels cover 2048 across, a fixed number that does not follow Size.
    /// </summary>
    public static void Tiles(SKCanvas canvas, int height)
    {
        canvas.DrawColor(new SKColor(120, 52, 36));
        var random = new Random(5);
        for (int j = 0; j < 4; j++)
        for (int i = 0; i < 64; i++)
        {
            using var tile = Fill(Times(new SKColor(186, 84, 54), 0.78f + 0.4f * (float)random.NextDouble()));
            // Each tile starts 8 above its row and ends 2 before the next, so the next row covers
            // its lowest 6 pixels. The rows must go from top to bottom for this.
            canvas.DrawRoundRect(i * 32 + 1, j * height / 4f - 8, 30, height / 4f + 6, 9, 9, tile);
        }
    }

    public static void Houses(SKCanvas canvas, int height)
    {
        SKColor[] plaster =
        [
            new(222, 168, 92),
            new(96, 158, 168),
            new(214, 112, 96),
            new(232, 214, 178),
            new(128, 164, 118),
            new(206, 138, 156),
            new(236, 196, 110),
            new(150, 160, 196),
        ];
        var random = new Random(11);
        float width = Size / (float)plaster.Length;
        for (int i = 0; i < plaster.Length; i++)
        {
            float x = i * width;
            Rect(canvas, x, 0, width, height, plaster[i]);
            Rect(canvas, x, 0, 6, height, Times(plaster[i], 0.72f));
            Rect(canvas, x, height / 2f - 5, width, 9, Times(plaster[i], 1.15f));
            Rect(canvas, x, height / 2f + 4, width, 4, Times(plaster[i], 0.66f));
            // The shutters borrow the plaster of the house 3 or 4 places on, which is never the
            // house's own. For house 6, the outer windows take colour 1 and the middle one colour
            // 2.
            for (int floor = 0; floor < 2; floor++)
            for (int k = 0; k < 3; k++)
                Window(canvas, x + 22 + k * (width - 20) / 3, floor * height / 2f + 26, plaster[(i + 3 + k % 2) % plaster.Length], random);
        }
    }

    /// <summary>
    /// The place given is the top left corner of the glass. With shutters the window reaches from x
    /// - 15 to x + 59, so the first one, at 22, clears the 6 pixels of shadow at the edge of a
    /// house.
    /// </summary>
    static void Window(SKCanvas canvas, float x, float y, SKColor shutter, Random random)
    {
        bool isLit = random.NextDouble() < 0.6;
        // The pale frame is 3 larger than the glass on each side and must come first, because the
        // glass covers its middle.
        Rect(canvas, x - 3, y - 3, 50, 80, new SKColor(240, 234, 220));
        Rect(canvas, x, y, 44, 74, isLit ? new SKColor(255, 204, 120) : new SKColor(44, 54, 70));
        Rect(canvas, x + 21, y, 3, 74, new SKColor(236, 228, 210));
        Rect(canvas, x, y + 26, 44, 3, new SKColor(236, 228, 210));
        Rect(canvas, x - 15, y - 2, 13, 78, Times(shutter, 0.6f));
        Rect(canvas, x + 46, y - 2, 13, 78, Times(shutter, 0.6f));
        Rect(canvas, x - 6, y + 76, 56, 5, new SKColor(150, 140, 126));
    }

    /// <summary>
    /// Each shop is built up as wall, dark opening, lit inside, goods, sign and awning.
    /// </summary>
    public static void Shops(SKCanvas canvas, int height)
    {
        // Names and signs go in pairs, so both lists need the same length. The goods below also
        // count on 8 colours.
        string[] names = ["SPICE CORNER", "RAO TAILORS", "CITY BAKERY", "BICYCLES", "TEA & SNACKS", "MUSIC HOUSE", "SPORTS", "FRESH JUICE"];
        SKColor[] signs =
        [
            new(190, 40, 30),
            new(20, 90, 110),
            new(236, 168, 30),
            new(40, 60, 140),
            new(30, 110, 60),
            new(130, 36, 110),
            new(230, 96, 20),
            new(240, 200, 40),
        ];
        float width = Size / (float)names.Length;
        for (int i = 0; i < names.Length; i++)
        {
            float x = i * width;
            Rect(canvas, x, 0, width, height, new SKColor(196, 176, 146));
            Rect(canvas, x + 8, 66, width - 16, height - 66, new SKColor(50, 40, 36));
            using var inside = new SKPaint
            {
                Shader = SKShader.CreateLinearGradient(
                    new(0, 66),
                    new(0, height),
                    [new(255, 196, 110), new(112, 70, 44)],
                    SKShaderTileMode.Clamp
                ),
            };
            canvas.DrawRect(x + 12, 70, width - 24, height - 74, inside);
            // The remainder spreads the tops of the goods over 36 pixels without a Random. In shop
            // 0 the first three start 52, 81 and 74 above the bottom.
            for (int k = 0; k < 7; k++)
                Rect(canvas, x + 18 + k * 31, height - 52 - (k * 29 + i * 17) % 36, 25, 60, Times(signs[(i + k) % 8], 0.9f));
            Rect(canvas, x + 4, 8, width - 8, 34, signs[i]);
            SignWriter.Centered(canvas, names[i], x + width / 2, 35, 30, width - 30, SKColors.White);
            // Eight stripes take turns between the sign's colour and cream. They end at y = 68 and
            // so hide the upper edge of the opening at 66.
            for (int k = 0; k < 8; k++)
                Rect(
                    canvas,
                    x + 4 + k * (width - 8) / 8,
                    44,
                    (width - 8) / 8,
                    24,
                    k % 2 == 0 ? Times(signs[i], 1.1f) : new SKColor(244, 240, 228)
                );
        }
    }

    /// <summary>
    /// Eight planks of 256 cover 2048 across. Each gets a gray from 205 to 249, and a dark line
    /// along its top separates the rows.
    /// </summary>
    public static void Planks(SKCanvas canvas, int height)
    {
        var random = new Random(2);
        for (int j = 0; j < 4; j++)
        for (int i = 0; i < 8; i++)
        {
            Rect(canvas, i * 256, j * height / 4f, 256, height / 4f, Gray(205 + random.Next(45)));
            Rect(canvas, i * 256, j * height / 4f, 256, 1.5f, Gray(120));
        }
    }

    public static void Cloth(SKCanvas canvas, int height)
    {
        canvas.DrawColor(Gray(238));
        for (int x = 0; x < Size; x += 128)
        {
            // The gradient is given in canvas coordinates, so each fold needs its own. It ends in
            // the gray it began with, which lets neighbouring folds join without an edge.
            using var fold = new SKPaint
            {
                Shader = SKShader.CreateLinearGradient(
                    new(x, 0),
                    new(x + 128, 0),
                    [Gray(250), Gray(222), Gray(250)],
                    SKShaderTileMode.Clamp
                ),
            };
            canvas.DrawRect(x, 0, 128, height, fold);
        }
    }

    public static void Pickets(SKCanvas canvas, int height)
    {
        // The alpha of 0 leaves the gaps between the pickets see-through.
        canvas.Clear(new SKColor(230, 230, 230, 0));
        foreach (float rail in (ReadOnlySpan<float>)[0.28f, 0.72f])
            Rect(canvas, 0, height * rail, Size, height * 0.09f, Gray(190));
        using var paint = Fill(Gray(238));
        // Each picket runs 14 pixels past the bottom, so its rounded foot falls outside the strip
        // and just the top looks round. The pickets come after the rails, to stand in front of
        // them.
        for (int x = 0; x < Size; x += 32)
            canvas.DrawRoundRect(x + 7, 5, 18, height + 9, 9, 7, paint);
    }

    public static void Net(SKCanvas canvas, int height)
    {
        canvas.Clear(new SKColor(210, 212, 216, 0));
        using var bar = new SKPaint
        {
            Color = Gray(220),
            StrokeWidth = 6,
            IsAntialias = true,
        };
        // The bar is 6 thick, so a middle at y = 4 keeps all of it inside the strip, from 1 to 7.
        canvas.DrawLine(0, 4, Size, 4, bar);
        canvas.DrawLine(0, height / 2f, Size, height / 2f, bar);
        for (int x = 0; x < Size; x += 32)
            canvas.DrawLine(x, 0, x, height, bar);
    }
}

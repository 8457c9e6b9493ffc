/*
 * Paints small national flags, looked up by team id. Each id leads to a painter that draws with a
 * FlagPen on a flag 1.5 wide and 1 high, whatever its size on the screen. Flag sets up that space
 * on the canvas, clips it to rounded corners, runs the painter and lays a shared sheen over the
 * result; then it leaves that space and strokes the edge in the caller's units. Has and Ids tell
 * which teams have a painter, and Flag needs one of those.
 */
using SkiaSharp;
using Zorvanta.Platform.Interface.Painting;

namespace Zorvanta.Game.Art.Signs;

/// <summary>The flags of the cricket nations by the team's id, simplified until they read at 32 pixels.</summary>
public static class Flags
{
    /// <summary>
    /// Colours are written as 0xRRGGBB. FlagPen adds the full alpha itself, so a painter can't make
    /// a colour translucent.
    /// </summary>
    const uint White = 0xFFFFFF;
    /// <summary>
    /// A little lighter than pure black.
    /// </summary>
    const uint Black = 0x111111;

    /// <summary>
    /// Building the table paints nothing; a painter runs only when Flag calls it. Within a painter,
    /// later shapes cover earlier ones, so the ground comes first and the order of calls matters:
    /// the crescent of PAK is a white disc partly covered by a green one. Shapes may reach beyond 0
    /// to 1.5 and 0 to 1, as the diagonals of SCO do, because Flag's clip cuts them off and their
    /// ends stay out of sight. An id that is entered twice raises no error: the later painter
    /// replaces the earlier one.
    /// </summary>
    static readonly Dictionary<string, Action<FlagPen>> flags = new()
    {
        ["AFG"] = static f =>
            f.Columns(Black, 0xBE0000, 0x007A36)
                .Ring(0.75f, 0.5f, 0.17f, 0.03f, White)
                .Svg(White, "M0.65 0.59 V0.47 L0.75 0.38 L0.85 0.47 V0.59 H0.78 V0.5 H0.72 V0.59 Z"),
        ["AUS"] = static f =>
            f.All(0x012169)
                .UnionJack()
                .Stars(
                    White,
                    7,
                    0.45f,
                    (0.375f, 0.76f, 0.15f),
                    (1.12f, 0.18f, 0.075f),
                    (0.95f, 0.43f, 0.075f),
                    (1.3f, 0.38f, 0.075f),
                    (1.12f, 0.82f, 0.075f)
                )
                .Star(1.2f, 0.55f, 0.045f, White),
        ["BAN"] = static f => f.All(0x006A4E).Disc(0.675f, 0.5f, 0.3f, 0xF42A41),
        ["CAN"] = static f =>
            f.All(White)
                .Part(0, 0, 0.375f, 1, 0xD80621)
                .Part(1.125f, 0, 0.375f, 1, 0xD80621)
                .Svg(
                    0xD80621,
                    "M0.75 0.14 L0.81 0.27 L0.87 0.24 L0.85 0.42 L0.94 0.34 L0.96 0.39 L1.05 0.37 L1.01 0.48 L1.05 0.51 L0.88 0.64 L0.9 0.71 L0.765 0.68 L0.765 0.86 H0.735 L0.735 0.68 L0.6 0.71 L0.62 0.64 L0.45 0.51 L0.49 0.48 L0.45 0.37 L0.54 0.39 L0.56 0.34 L0.65 0.42 L0.63 0.24 L0.69 0.27 Z"
                ),
        ["ENG"] = static f => f.All(White).Part(0, 0.4f, 1.5f, 0.2f, 0xCE1124).Part(0.65f, 0, 0.2f, 1, 0xCE1124),
        ["HK"] = static f =>
            f.All(0xDE2910)
                .Around(
                    White,
                    0.75f,
                    0.5f,
                    5,
                    "M0 0 C-0.15 -0.1 -0.15 -0.25 0 -0.33 C0.1 -0.27 0.06 -0.2 0.09 -0.15 C0.1 -0.08 0.05 -0.03 0 0 Z"
                )
                .Around(0xDE2910, 0.75f, 0.5f, 5, "M-0.006 -0.06 L0.006 -0.06 L-0.02 -0.2 L-0.032 -0.2 Z"),
        ["IND"] = static f =>
        {
            // The ring's outer edge lies 0.137 from the middle, so it spans about 0.36 to 0.64 in
            // height and stays within the white band, which runs from 0.33 to 0.67.
            f.Rows(0xFF9933, White, 0x138808).Ring(0.75f, 0.5f, 0.125f, 0.024f, 0x000080);
            // The path is drawn as seen from the hub, and each of the 24 copies is turned 15
            // degrees further. A spoke is 0.01 wide at the hub and ends at 0.12, inside the ring's
            // stroke, which begins at 0.113, so no gap shows between them.
            f.Around(0x000080, 0.75f, 0.5f, 24, "M-0.005 0 L0 -0.12 L0.005 0 Z");
        },
        ["IRE"] = static f => f.Columns(0x169B62, White, 0xFF883E),
        ["KEN"] = static f =>
            f.Rows(Black, 0xBB0000, 0x006600)
                .Part(0, 0.3f, 1.5f, 0.05f, White)
                .Part(0, 0.65f, 1.5f, 0.05f, White)
                .Line(White, 0.025f, 0.58f, 0.16f, 0.92f, 0.84f)
                .Line(White, 0.025f, 0.92f, 0.16f, 0.58f, 0.84f)
                .Svg(0xBB0000, "M0.75 0.16 Q0.98 0.5 0.75 0.84 Q0.52 0.5 0.75 0.16 Z")
                .Svg(White, "M0.75 0.3 L0.79 0.5 L0.75 0.7 L0.71 0.5 Z")
                .Svg(Black, "M0.63 0.36 Q0.7 0.5 0.63 0.64 Q0.56 0.5 0.63 0.36 Z M0.87 0.36 Q0.94 0.5 0.87 0.64 Q0.8 0.5 0.87 0.36 Z"),
        ["NAM"] = static f =>
            f.Shape(0x003580, (0, 0), (1.5f, 0), (0, 1))
                .Shape(0x009543, (1.5f, 0), (1.5f, 1), (0, 1))
                .Line(White, 0.34f, -0.15f, 1.1f, 1.65f, -0.1f)
                .Line(0xD21034, 0.25f, -0.15f, 1.1f, 1.65f, -0.1f)
                .Star(0.34f, 0.27f, 0.19f, 0xFFCE00, 12, 0.68f)
                .Ring(0.34f, 0.27f, 0.115f, 0.014f, 0x003580),
        ["NED"] = static f => f.Rows(0xAE1C28, White, 0x21468B),
        ["NEP"] = static f =>
            f.All(0xE9ECF5)
                .Shape(0x003893, (0.3f, 0), (1.16f, 0.56f), (0.66f, 0.56f), (1.2f, 1), (0.3f, 1))
                .Shape(0xDC143C, (0.35f, 0.09f), (0.99f, 0.51f), (0.54f, 0.51f), (1.07f, 0.95f), (0.35f, 0.95f))
                .Star(0.52f, 0.75f, 0.12f, White, 12, 0.6f)
                .Disc(0.52f, 0.35f, 0.09f, White)
                .Disc(0.52f, 0.31f, 0.085f, 0xDC143C)
                .Star(0.52f, 0.355f, 0.055f, White, 8, 0.6f),
        ["NZ"] = static f =>
            f.All(0x012169)
                .UnionJack()
                .Stars(White, 5, 0.4f, (1.12f, 0.2f, 0.105f), (0.95f, 0.44f, 0.105f), (1.3f, 0.4f, 0.095f), (1.12f, 0.8f, 0.115f))
                .Stars(0xC8102E, 5, 0.4f, (1.12f, 0.2f, 0.08f), (0.95f, 0.44f, 0.08f), (1.3f, 0.4f, 0.07f), (1.12f, 0.8f, 0.09f)),
        ["OMA"] = static f =>
            f.Rows(White, 0xDB161B, 0x008000)
                .Part(0, 0, 0.42f, 1, 0xDB161B)
                .Line(White, 0.045f, 0.13f, 0.1f, 0.29f, 0.26f)
                .Line(White, 0.045f, 0.29f, 0.1f, 0.13f, 0.26f)
                .Disc(0.21f, 0.18f, 0.045f, White),
        ["PAK"] = static f =>
            f.All(0x01411C)
                .Part(0, 0, 0.375f, 1, White)
                .Disc(0.94f, 0.5f, 0.3f, White)
                .Disc(1.02f, 0.44f, 0.27f, 0x01411C)
                .Star(1.1f, 0.36f, 0.1f, White),
        ["PNG"] = static f =>
            f.Shape(0xCE1126, (0, 0), (1.5f, 0), (1.5f, 1))
                .Shape(Black, (0, 0), (1.5f, 1), (0, 1))
                .Svg(0xFCD116, "M0.88 0.42 Q1 0.18 1.3 0.16 Q1.18 0.22 1.16 0.3 Q1.26 0.36 1.24 0.5 Q1.1 0.4 0.98 0.46 Z")
                .Stars(
                    White,
                    5,
                    0.4f,
                    (0.25f, 0.5f, 0.06f),
                    (0.45f, 0.66f, 0.06f),
                    (0.37f, 0.86f, 0.07f),
                    (0.18f, 0.72f, 0.06f),
                    (0.33f, 0.67f, 0.035f)
                ),
        ["RSA"] = static f =>
            f.Rows(0xDE3831, 0x002395)
                .Shape(White, (0, -0.12f), (0.66f, 0.34f), (1.5f, 0.34f), (1.5f, 0.66f), (0.66f, 0.66f), (0, 1.12f))
                .Shape(0x007A4D, (0, 0), (0.04f, 0), (0.66f, 0.4f), (1.5f, 0.4f), (1.5f, 0.6f), (0.66f, 0.6f), (0.04f, 1), (0, 1))
                .Shape(0xFFB612, (0, 0.14f), (0.5f, 0.5f), (0, 0.86f))
                .Shape(Black, (0, 0.23f), (0.38f, 0.5f), (0, 0.77f)),
        ["SCO"] = static f =>
            f.All(0x005EB8).Line(White, 0.2f, -0.1f, -0.067f, 1.6f, 1.067f).Line(White, 0.2f, -0.1f, 1.067f, 1.6f, -0.067f),
        ["SL"] = static f =>
            f.All(0xFFBE29)
                .Part(0.06f, 0.08f, 0.18f, 0.84f, 0x00534E)
                .Part(0.24f, 0.08f, 0.18f, 0.84f, 0xEB7400)
                .Part(0.5f, 0.08f, 0.94f, 0.84f, 0x8D153A)
                .Svg(0xFFBE29, Lion)
                .Svg(
                    0xFFBE29,
                    "M0.5 0.08 H0.6 Q0.6 0.18 0.5 0.18 Z M1.44 0.08 V0.18 Q1.34 0.18 1.34 0.08 Z M0.5 0.92 V0.82 Q0.6 0.82 0.6 0.92 Z M1.44 0.92 H1.34 Q1.34 0.82 1.44 0.82 Z"
                ),
        ["UAE"] = static f => f.Rows(0x00732F, White, Black).Part(0, 0, 0.38f, 1, 0xE00000),
        ["USA"] = static f =>
        {
            // Nine stripes, so that they still read at a small size. The blue field's height of
            // 0.555 is about 5/9, so it ends where the fifth stripe does; with another number of
            // stripes it has to change as well.
            f.Rows(0xB22234, White, 0xB22234, White, 0xB22234, White, 0xB22234, White, 0xB22234).Part(0, 0, 0.66f, 0.555f, 0x3C3B6E);
            // Rows of 5, 4, 5 and 4 make 18 stars. Odd rows start 0.06 further right, half of the
            // 0.12 between stars, which puts their stars into the gaps of the rows around them.
            // The last star of a long row is at x = 0.57 and the lowest row at y = 0.465, so with
            // a radius of 0.042 all stay inside the blue field.
            for (int row = 0; row < 4; row++)
            for (int i = 0; i < 5 - row % 2; i++)
                f.Star(0.09f + row % 2 * 0.06f + i * 0.12f, 0.09f + row * 0.125f, 0.042f, White);
        },
        // These islands are no single state, so they get an invented sun over the sea instead of a board's emblem.
        ["WI"] = static f =>
            f.All(0x7B0A2A)
                .Disc(0.75f, 0.56f, 0.27f, 0xF7C843)
                .Part(0, 0.56f, 1.5f, 0.44f, 0x1F6FA8)
                .Part(0, 0.56f, 1.5f, 0.045f, White)
                .Part(0, 0.72f, 1.5f, 0.045f, White)
                .Part(0, 0.88f, 1.5f, 0.045f, White),
        ["ZIM"] = static f =>
            f.Rows(0x319208, 0xFFD200, 0xDE2010, Black, 0xDE2010, 0xFFD200, 0x319208)
                .Shape(Black, (0, 0), (0.78f, 0.5f), (0, 1))
                .Shape(White, (0, 0.04f), (0.71f, 0.5f), (0, 0.96f))
                .Star(0.24f, 0.5f, 0.18f, 0xDE2010)
                .Svg(0xFFD200, "M0.2 0.6 L0.22 0.46 L0.18 0.42 L0.26 0.38 L0.3 0.5 L0.28 0.6 Z"),
    };

    // A lion that walks to the left and holds its sword high.
    const string Lion =
        "M0.72 0.2 L0.745 0.18 L0.765 0.5 H0.79 V0.53 H0.765 V0.58 H0.735 V0.53 H0.71 V0.5 H0.735 Z "
        + "M0.8 0.34 L0.84 0.28 L0.9 0.24 L0.98 0.26 L1.01 0.33 L1.0 0.41 L1.06 0.44 L1.18 0.44 L1.25 0.4 L1.24 0.32 L1.2 0.26 L1.22 0.2 L1.28 0.22 L1.31 0.3 L1.3 0.42 L1.26 0.5 "
        + "L1.28 0.6 L1.24 0.68 L1.26 0.78 L1.3 0.8 V0.83 H1.21 L1.19 0.7 L1.17 0.62 L1.13 0.7 L1.15 0.78 L1.18 0.8 V0.83 H1.1 L1.08 0.7 L1.09 0.6 L1.0 0.59 L0.96 0.63 "
        + "L0.95 0.78 L0.97 0.8 V0.83 H0.88 L0.9 0.78 L0.89 0.6 L0.83 0.56 L0.78 0.58 L0.78 0.5 L0.86 0.48 L0.85 0.42 L0.8 0.41 Z";

    /// <summary>
    /// A view of the table's keys. Nothing adds to the table after it is built, so the ids stay the
    /// same while the game runs.
    /// </summary>
    public static IReadOnlyCollection<string> Ids => flags.Keys;

    /// <summary>
    /// Compares the id exactly, capitals included: "IND" is found and "ind" isn't. A null id
    /// throws.
    /// </summary>
    public static bool Has(string teamId) => flags.ContainsKey(teamId);

    /// <summary>Paints a flag with its upper left corner at (x, y). Its height is two thirds of its width.</summary>
    public static void Flag(this SKCanvas canvas, string teamId, float x, float y, float width)
    {
        // The flag is 1 high in its own space, so its height on the canvas is also the scale. A
        // width of 48 gives 32, and 1.5 x 32 is 48 again.
        float height = width / FlagPen.Width;
        // A share of the height. Inside the scaled space it is used as it stands, and outside it
        // is multiplied by the height: at a height of 32 the corner is 1.28.
        const float corner = 0.04f;
        // Move, scale and clip all end with the Restore below, so the caller's canvas comes back
        // as it was.
        canvas.Save();
        // Moving comes before scaling, which keeps x and y in the caller's units. The other way
        // round they would be multiplied by the height.
        canvas.Translate(x, y);
        canvas.Scale(height);
        // Set before the painter runs, since painters draw over the flag's border and count on
        // being cut off here. The sheen that follows is held within the same corners.
        using (var outline = new SKRoundRect(new SKRect(0, 0, FlagPen.Width, FlagPen.Height), corner))
            canvas.ClipRoundRect(outline, SKClipOperation.Intersect, true);
        // The id must be one that Has accepts; for others the lookup throws a
        // KeyNotFoundException.
        flags[teamId](new FlagPen(canvas));
        // A soft fold and a thin edge give every flag the same material.
        canvas.Box(
            0,
            0,
            FlagPen.Width,
            FlagPen.Height,
            Brush.Ramp(0, 0, SKColors.White.Fade(0.08f), FlagPen.Width, FlagPen.Height, SKColors.Black.Fade(0.14f))
        );
        // Comes before the edge is drawn. Inside the scaled space a stroke of 1.5 would be as wide
        // as the whole flag, and the clip would cut off its outer half.
        canvas.Restore();
        // In the caller's units, so the line is equally thick on small and large flags.
        using var edge = Brush.Stroke(Tone.Night.Fade(0.35f), 1.5f);
        // The stroke runs along the middle of the outline, so it reaches 0.75 beyond the flag's
        // rectangle on every side. Its corners repeat those of the clip in the caller's units, and
        // the line covers the clipped border.
        canvas.DrawRoundRect(x, y, width, height, height * corner, height * corner, edge);
    }
}

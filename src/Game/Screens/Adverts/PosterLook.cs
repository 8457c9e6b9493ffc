/*
 * Paints one of a fixed set of posters, chosen by number. Paint works from back to front: the two
 * colours, pale stripes, the picture, the wordmark and the words. Sizes follow the width and
 * height in part, while margins, pictures and line steps are fixed.
 */
using SkiaSharp;
using Zorvanta.Game.Art.Signs;
using Zorvanta.Platform.Interface;
using Zorvanta.Platform.Interface.Painting;
using Zorvanta.Platform.Interface.Widgets;

namespace Zorvanta.Game.Screens.Adverts;

/// <summary>The game's posters: a promise in large letters, and a picture of the thing.</summary>
readonly record struct PosterLook(int Number) : ILook
{
    /// <summary>
    /// Each picture is drawn around the point (0, 0), which Paint has moved to its place. A new row
    /// needs no other change, since the number wraps around the table's length.
    /// </summary>
    static readonly (string Title, string Line, SKColor Color, SKColor Edge, Action<SKCanvas> Paint)[] posters =
    [
        (
            "FROM THE STREET\nTO THE WORLD CUP",
            "One batsman. Twenty-two stages. My Career.",
            new(0x14, 0x4B, 0xD8),
            new(0xFF, 0x9A, 0x1E),
            static c => c.Cup(0, 0, 620, Tone.Coin)
        ),
        ("TEN TO WIN.\nSIX BALLS LEFT.", "Can you finish it? Play Challenges.", new(0xC0, 0x1F, 0x5A), new(0xFF, 0xC6, 0x3A), static c =>
            c.Stumps(0, 290, 480, Tone.Coin, isBroken: true)
        ),
        ("TWO OVERS.\nONE RIVAL.", "Outscore a friend in Player Vs Player.", new(0x5A, 0x2F, 0xC9), new(0x3C, 0xC8, 0xFF), static c =>
        {
            c.Bat(-60, 0, 680, -32, Tone.Ball, Tone.Xp);
            c.Bat(60, 0, 680, 32, Tone.Xp, Tone.Ball);
        }),
        (
            "BRING A BALL.\nTHE SEA IS THERE.",
            "Beach Cricket: free play until the sun is down.",
            new(0x0B, 0x7F, 0x8C),
            new(0xFF, 0x6B, 0x4A),
            static c => c.Beach(0, 40, 620)
        ),
        ("HIT IT\nINTO THE NIGHT", "Five leagues, four cups, one pink ball.", new(0x1B, 0x2A, 0x7A), new(0xFF, 0x2B, 0x75), static c =>
            c.Ball(0, 0, 290, Tone.Ball, 20)
        ),
    ];

    public static int Count => posters.Length;

    public void Paint(SKCanvas canvas, float width, float height)
    {
        // Numbers wrap: with five posters, number 7 shows the third. A negative number would give
        // an index outside the table.
        var (title, line, color, edge, paint) = posters[Number % posters.Length];
        float lean = height * Space.Lean;
        float split = width * 0.86f;
        // The edge colour fills everything first, and what the slab below leaves free on the right
        // remains as a strip of it.
        canvas.Box(0, 0, width, height, edge);
        // Starts one lean outside the left border, so that its slanted end leaves no wedge of the
        // edge colour there.
        canvas.Slab(-lean, 0, split + lean, height, Brush.Down(0, color, height, color.Darker(0.6f)));
        // Three pale bands, at 2%, 29% and 56% of the width.
        for (int i = 0; i < 3; i++)
            canvas.Slab(width * (0.02f + i * 0.27f), 0, lean + 90, height, color.Lighter(0.3f).Fade(0.1f));

        canvas.Save();
        canvas.Translate(width * 0.7f, height * 0.42f);
        canvas.Lift(24, 0.5f);
        paint(canvas);
        // Two Restores for one Save: the first ends what Lift has opened, the second undoes the
        // move. Without both, the wordmark would be displaced.
        canvas.Restore();
        canvas.Restore();

        canvas.Save();
        canvas.Translate(Space.Margin, 64);
        new Wordmark().Paint(canvas, Wordmark.WidthFor(56), 56);
        canvas.Restore();

        float y = height * 0.34f;
        foreach (string words in title.Split('\n'))
        {
            // Each line is written twice, first in the edge colour and slightly shifted, as a
            // shadow. The order matters, since the second writing has to lie on top.
            canvas.Write(words, Space.Margin + 8, y + 7, Face.Hero, edge, maxWidth: width * 0.5f);
            canvas.Write(words, Space.Margin, y, Face.Hero, Tone.Chalk, maxWidth: width * 0.5f);
            // After the loop, y stands one step below the title, so the smaller line follows a
            // title of any number of lines. At a height of 1080, two title lines put it at about
            // 639.
            y += 136;
        }
        canvas.WriteLines(line, Space.Margin, y, Face.Head, Tone.Chalk, width * 0.46f);
    }
}

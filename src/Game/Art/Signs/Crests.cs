using SkiaSharp;
using Zorvanta.Game.Foundation;
using Zorvanta.Platform.Interface.Painting;

namespace Zorvanta.Game.Art.Signs;

/// <summary>Club crests. The same id always gives the same crest.</summary>
public static class Crests
{
    // The names of shields and divisions stand in the table of crests.
    enum Shield
    {
        Heater,
        Pointed,
        Roundel,
        Hexagon,
        Slab,
    }

    /// <summary>What lies on the first colour inside the rim.</summary>
    enum Division
    {
        Shaded,
        Sash,

        /// <summary>A broad band along the foot.</summary>
        Base,
        Stripes,

        /// <summary>A band along the top.</summary>
        Chief,
    }

    // So many shields and divisions there are.
    const uint Kinds = 5;

    // The ball's sign isn't a path, but a real ball with its seam and its shadow.
    const string Ball = "Ball";

    readonly record struct Design(Shield Shield, Division Division, string Sign);

    // The outlines of the shields, as SVG path data on a 100 x 100 grid.
    static readonly string[] outlines =
    [
        "M8 6 H92 V52 C92 78 70 92 50 98 C30 92 8 78 8 52 Z",
        "M50 2 L94 16 V56 C94 78 72 90 50 98 C28 90 6 78 6 56 V16 Z",
        "M50 3 a47 47 0 1 0 0.01 0 Z",
        "M50 2 L92 26 V74 L50 98 L8 74 V26 Z",
        "M20 4 H98 L80 96 H2 Z",
    ];

    static readonly Dictionary<string, Design> designs = DesignPage
        .Table("signs/crests")
        .ToDictionary(
            static words => words[0],
            static words => new Design(Enum.Parse<Shield>(words[1]), Enum.Parse<Division>(words[2]), words[3])
        );

    static readonly string[] commonSigns = ["Star", "Peaks", "Crown", "Tower", "Bolt", "Chevrons", "Sun", "Ball"];

    public static IReadOnlyCollection<string> Ids => designs.Keys;

    public static void Crest(this SKCanvas canvas, string teamId, TeamColors colors, float x, float y, float size)
    {
        var design = designs.TryGetValue(teamId, out var known) ? known : Invent(teamId);
        canvas.Save();
        canvas.Translate(x, y);
        canvas.Scale(size / 100);
        using var outline = SKPath.ParseSvgPathData(outlines[(int)design.Shield]);
        using (var rim = Brush.Fill(Tone.Chalk))
            canvas.DrawPath(outline, rim);
        using (var edge = Brush.Stroke(Tone.Night, 2))
            canvas.DrawPath(outline, edge);

        // The painted inside has the outline of the crest but is a little smaller, so that a white rim stays around it.
        canvas.Translate(6, 6);
        canvas.Scale(0.88f);
        canvas.Save();
        canvas.ClipPath(outline, SKClipOperation.Intersect, true);
        PaintInside(canvas, design.Division, colors);
        canvas.Restore();
        PaintSign(canvas, design, colors);
        canvas.Restore();
    }

    /// <summary>A club for which nobody drew a crest gets one from the letters of its id.</summary>
    static Design Invent(string teamId)
    {
        uint seed = StableHash.Of(teamId);
        return new((Shield)(seed % Kinds), (Division)(seed / Kinds % Kinds), commonSigns[seed / (Kinds * Kinds) % commonSigns.Length]);
    }

    static void PaintInside(SKCanvas canvas, Division division, TeamColors colors)
    {
        var (first, second) = colors;
        canvas.Box(0, 0, 100, 100, first);
        switch (division)
        {
            case Division.Shaded:
                canvas.Slab(56, 0, 80, 100, first.Darker(0.4f));
                break;
            case Division.Sash:
                canvas.Slab(20, 0, 62, 100, second.Darker(0.1f));
                break;
            case Division.Base:
                canvas.Box(0, 74, 100, 30, second);
                canvas.Box(0, 70, 100, 3, Tone.Chalk);
                break;
            case Division.Stripes:
                for (int i = 0; i < 4; i++)
                    canvas.Slab(-8 + i * 32, 0, 34, 100, first.Darker(0.35f));
                break;
            case Division.Chief:
                canvas.Box(0, 0, 100, 18, second);
                canvas.Box(0, 19, 100, 3, Tone.Chalk);
                break;
        }
    }

    /// <summary>The sign must differ from the colour that lies right behind it.</summary>
    static void PaintSign(SKCanvas canvas, Design design, TeamColors colors)
    {
        var (first, second) = colors;
        var color = design.Division == Division.Sash ? Tone.TextOn(second) : Readable(first, second);
        if (design.Sign == Ball)
        {
            canvas.Ball(50, 52, 24, color.Brightness() > 0.9f ? Tone.Danger : color, -25);
            return;
        }
        using var sign = SKPath.ParseSvgPathData(CrestSigns.PathOf(design.Sign));
        sign.FillType = SKPathFillType.EvenOdd;
        using var under = Brush.Stroke(color.Brightness() > 0.5f ? first.Darker(0.6f) : Tone.Chalk, 7);
        under.StrokeJoin = SKStrokeJoin.Round;
        canvas.DrawPath(sign, under);
        using var paint = Brush.Fill(color);
        canvas.DrawPath(sign, paint);
    }

    /// <summary>The wished colour, unless it would hardly be seen on the surface.</summary>
    static SKColor Readable(SKColor surface, SKColor wished) =>
        MathF.Abs(surface.Brightness() - wished.Brightness()) > 0.28f ? wished : Tone.TextOn(surface);
}

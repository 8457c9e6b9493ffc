/*
 * Keeps the interface's pictograms as vector paths, which are built only when an icon is first
 * painted. Each icon holds a function that parses its SVG data or computes its corners; Prepare
 * then sets up the result, and Paint scales it from the 24-unit grid to the wanted size. The path
 * is shared by all later calls and must not be changed or disposed after that.
 */
using SkiaSharp;

namespace Zorvanta.Platform.Interface.Painting;

/// <summary>A one-colour pictogram on a 24 x 24 grid, written as SVG path data or built from simple shapes.</summary>
public sealed class Icon(string name, Func<SKPath> build)
{
    public static readonly Icon Next = new(nameof(Next), "M7 3 H11.5 L19 12 L11.5 21 H7 L14.2 12 Z");
    public static readonly Icon Back = new(nameof(Back), "M17 3 H12.5 L5 12 L12.5 21 H17 L9.8 12 Z");
    public static readonly Icon Up = new(nameof(Up), "M3 17 V12.5 L12 5 L21 12.5 V17 L12 9.8 Z");
    public static readonly Icon Down = new(nameof(Down), "M3 7 V11.5 L12 19 L21 11.5 V7 L12 14.2 Z");
    public static readonly Icon Plus = new(nameof(Plus), "M10 3 H14 V10 H21 V14 H14 V21 H10 V14 H3 V10 H10 Z");
    public static readonly Icon Minus = new(nameof(Minus), "M3 10 H21 V14 H3 Z");
    public static readonly Icon Check = new(nameof(Check), "M3 12.5 L6.2 9.2 L10 13 L18 4.5 L21.2 7.8 L10 19.5 Z");
    public static readonly Icon Close = new(
        nameof(Close),
        "M5.6 3 L12 9.4 L18.4 3 L21 5.6 L14.6 12 L21 18.4 L18.4 21 L12 14.6 L5.6 21 L3 18.4 L9.4 12 L3 5.6 Z"
    );
    public static readonly Icon Pause = new(nameof(Pause), "M5.5 4 H10 V20 H5.5 Z M14 4 H18.5 V20 H14 Z");
    public static readonly Icon Play = new(nameof(Play), "M6 3 L20 12 L6 21 Z");
    public static readonly Icon Home = new(
        nameof(Home),
        "M12 2.5 L22.5 11.5 L20.5 14 L19 12.7 V21.5 H14 V15 H10 V21.5 H5 V12.7 L3.5 14 L1.5 11.5 Z"
    );
    public static readonly Icon Again = new(
        nameof(Again),
        "M12 3.5 A8.5 8.5 0 1 1 3.8 14.2 L7.2 13.3 A5 5 0 1 0 12 7 V11 L5 5.3 L12 -0.5 Z"
    );
    /// <summary>
    /// Static fields start in the order they are written, but BuildGear runs only when the path is
    /// first needed.
    /// </summary>
    public static readonly Icon Gear = new(nameof(Gear), BuildGear);
    /// <summary>
    /// The head is an arc that ends 0.01 beside its start, because SVG leaves out an arc whose two
    /// ends are the same point.
    /// </summary>
    public static readonly Icon Person = new(
        nameof(Person),
        "M12 2.5 a4.8 4.8 0 1 0 0.01 0 Z M2.8 21.5 C2.8 16.5 6.8 14 12 14 C17.2 14 21.2 16.5 21.2 21.5 Z"
    );
    /// <summary>
    /// The second and third outlines lie inside the first, so the even-odd rule leaves them open as
    /// the gap under the shackle and the keyhole.
    /// </summary>
    public static readonly Icon Lock = new(
        nameof(Lock),
        "M4.5 10.5 H7 V8 A5 5 0 0 1 17 8 V10.5 H19.5 V21.5 H4.5 Z M9.5 10.5 H14.5 V8 A2.5 2.5 0 0 0 9.5 8 Z M11 14 V18 H13 V14 Z"
    );
    /// <summary>
    /// The star reaches 11 up but only 11 * cos 36° = 8.9 down. With its centre at 12.8 it spans
    /// about 1.8 to 21.7, near the middle of the grid.
    /// </summary>
    public static readonly Icon Star = new(nameof(Star), static () => StarPath(12, 12.8f, 11, 5));
    public static readonly Icon Info = new(
        nameof(Info),
        "M12 1.5 a10.5 10.5 0 1 0 0.01 0 Z M10.3 5.5 H13.7 V8.7 H10.3 Z M10.3 10.3 H13.7 V18.5 H10.3 Z"
    );
    public static readonly Icon Signal = new(nameof(Signal), "M3 15 H7 V21 H3 Z M10 9 H14 V21 H10 Z M17 3 H21 V21 H17 Z");

    /// <summary>
    /// Lazy lets one thread build the path while others wait, so nobody gets it before Prepare has
    /// finished.
    /// </summary>
    readonly Lazy<SKPath> path = new(() => Prepare(build()));

    public Icon(string name, string svg)
        : this(name, () => SKPath.ParseSvgPathData(svg)) { }

    public override string ToString() => name;

    /// <summary>Paints the icon centred on (x, y) in a square of the given size.</summary>
    public void Paint(SKCanvas canvas, float x, float y, float size, SKColor color)
    {
        using var paint = Brush.Fill(color);
        canvas.Save();
        // The move comes before the scale, so it is in the caller's units: at size 48, the grid's
        // centre (12, 12) lands on 24 - 24 = 0 from x and y.
        canvas.Translate(x - size / 2, y - size / 2);
        canvas.Scale(size / 24);
        canvas.DrawPath(path.Value, paint);
        canvas.Restore();
    }

    /// <summary>
    /// Corners alternate between radius and radius * inner, so a star with 5 points has 10 corners,
    /// 36° apart. The caller owns the path.
    /// </summary>
    public static SKPath StarPath(float x, float y, float radius, int points, float inner = 0.42f)
    {
        using var star = new SKPathBuilder();
        for (int i = 0; i < points * 2; i++)
        {
            // Y grows downwards, so -90° puts the first point at the top.
            float turn = -MathF.PI / 2 + i * MathF.PI / points;
            float reach = i % 2 == 0 ? radius : radius * inner;
            var corner = new SKPoint(x + MathF.Cos(turn) * reach, y + MathF.Sin(turn) * reach);
            if (i == 0)
                star.MoveTo(corner);
            else
                star.LineTo(corner);
        }
        star.Close();
        return star.Detach();
    }

    /// <summary>Looks are painted on many threads. They only read a path that already knows its bounds.</summary>
    static SKPath Prepare(SKPath path)
    {
        // Under this rule an outline inside another becomes a hole, whichever way the two are
        // drawn.
        path.FillType = SKPathFillType.EvenOdd;
        _ = path.Bounds;
        return path;
    }

    /// <summary>
    /// Makes 8 teeth from 32 corners, 11.25° apart: of every four, two lie on the outer radius and
    /// two on the inner.
    /// </summary>
    static SKPath BuildGear()
    {
        using var gear = new SKPathBuilder();
        for (int i = 0; i < 32; i++)
        {
            // The half step centres the first tooth on 0°, with its corners at -5.6° and 5.6°.
            float turn = (i - 0.5f) * MathF.PI / 16;
            float reach = i % 4 < 2 ? 10.8f : 8;
            var corner = new SKPoint(12 + MathF.Cos(turn) * reach, 12 + MathF.Sin(turn) * reach);
            if (i == 0)
                gear.MoveTo(corner);
            else
                gear.LineTo(corner);
        }
        gear.Close();
        // Lies inside the toothed outline, so the even-odd fill turns it into the hole for the
        // axle.
        gear.AddCircle(12, 12, 3.8f, SKPathDirection.Clockwise);
        return gear.Detach();
    }
}

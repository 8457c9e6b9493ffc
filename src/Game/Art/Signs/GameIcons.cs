/*
 * Holds a fixed set of pictograms, created once in static fields, and hands them out as if they
 * were static members of Icon. Most are given as SVG path data. The bat, the ball and the
 * all-rounder are given as functions that build their path from simpler shapes. Bat and
 * all-rounder start from the same upright outline, so a change to it shows in both.
 */
using SkiaSharp;
using Zorvanta.Platform.Interface.Painting;

namespace Zorvanta.Game.Art.Signs;

/// <summary>The pictograms of cricket and of this game's currencies. They are found under <see cref="Icon"/> like all others.</summary>
public static class GameIcons
{
    /// <summary>
    /// Path data and built shapes share one grid: coordinates run from 0 to 24, y grows downwards,
    /// and the middle is (12, 12).
    /// </summary>
    static readonly Icon energy = new("Energy", "M14 1.5 L4.5 13.5 H11 L9 22.5 L19.5 9.5 H12.7 Z");
    /// <summary>
    /// An SVG arc that ends where it starts draws nothing, so the disc goes the long way round to a
    /// point 0.01 to the right, and Z closes the gap.
    /// </summary>
    static readonly Icon coin = new(
        "Coin",
        "M12 2 a10 10 0 1 0 0.01 0 Z M10.4 6.5 H17 L16.2 10 H12.8 L12 14 H15.4 L14.6 17.5 H8 L8.8 14 H9.6 L10.4 10 H9.6 Z"
    );
    static readonly Icon token = new("Token", "M12 1.5 L21 6.8 V17.2 L12 22.5 L3 17.2 V6.8 Z M12 6.5 L7.5 12 L12 17.5 L16.5 12 Z");
    /// <summary>
    /// The second contour cuts out the handle: an arc of radius 2.6 inside one of radius 5 leaves a
    /// strap 2.4 units thick.
    /// </summary>
    static readonly Icon store = new("Store", "M4.5 8 H7 V7 A5 5 0 0 1 17 7 V8 H19.5 L21 22 H3 Z M9.4 8 H14.6 V7 A2.6 2.6 0 0 0 9.4 7 Z");
    /// <summary>
    /// The small squares run the same way round as the frame, so they are holes only under an
    /// even-odd fill. The triangle runs the other way and is a hole under either rule.
    /// </summary>
    static readonly Icon film = new(
        "Film",
        "M2 5 H22 V19 H2 Z M9.5 8.2 V15.8 L16 12 Z M3.6 6.6 H5.6 V8.6 H3.6 Z M3.6 11 H5.6 V13 H3.6 Z M3.6 15.4 H5.6 V17.4 H3.6 Z M18.4 6.6 H20.4 V8.6 H18.4 Z M18.4 11 H20.4 V13 H18.4 Z M18.4 15.4 H20.4 V17.4 H18.4 Z"
    );
    static readonly Icon gift = new(
        "Gift",
        "M11 8.2 C7 8.4 4.6 7 5 4.6 C5.5 2.2 9.6 1.6 12 6 C14.4 1.6 18.5 2.2 19 4.6 C19.4 7 17 8.4 13 8.2 H21.5 V12.4 H13.2 V8.2 H10.8 V12.4 H2.5 V8.2 Z M3.8 13.8 H10.8 V22 H3.8 Z M13.2 13.8 H20.2 V22 H13.2 Z"
    );
    static readonly Icon calendar = new(
        "Calendar",
        "M3 4.5 H6.5 V2 H9 V4.5 H15 V2 H17.5 V4.5 H21 V21.5 H3 Z M5.4 10 V19.1 H18.6 V10 Z M7.2 11.8 H10.4 V15 H7.2 Z"
    );
    static readonly Icon camera = new(
        "Camera",
        "M2 6.5 H6.8 L8.6 3.5 H15.4 L17.2 6.5 H22 V20.5 H2 Z M12 8.2 a5 5 0 1 0 0.01 0 Z M12 10.4 a2.8 2.8 0 1 0 0.01 0 Z"
    );
    static readonly Icon bat = new("Bat", static () => Turned(UprightBat(), 42));
    static readonly Icon ball = new("Ball", static () => BuildBall(12, 12, 9.5f));
    static readonly Icon allRounder = new("AllRounder", BuildAllRounder);
    static readonly Icon glove = new(
        "Glove",
        "M5 11 V5.2 a1.6 1.6 0 0 1 3.2 0 V9.5 h0.7 V3.4 a1.6 1.6 0 0 1 3.2 0 V9.5 h0.7 V4 a1.6 1.6 0 0 1 3.2 0 V11 l1.6-2.4 a1.7 1.7 0 0 1 2.9 1.7 L17.5 17 V18 H6.5 V16.5 L5 14 Z M6.5 19.2 H17.5 V22.5 H6.5 Z"
    );
    static readonly Icon stumps = new(
        "Stumps",
        "M4 5.5 H7 V22 H4 Z M10.5 5.5 H13.5 V22 H10.5 Z M17 5.5 H20 V22 H17 Z M4 2 H11.4 V4.2 H4 Z M12.6 2 H20 V4.2 H12.6 Z"
    );
    static readonly Icon trophy = new(
        "Trophy",
        "M6 2.5 H18 V4.5 H22 V7.5 C22 10.8 19.9 12.8 17.2 13 C16.4 14.6 15 15.7 13.5 16.1 V18.5 H17 V21.5 H7 V18.5 H10.5 V16.1 C9 15.7 7.6 14.6 6.8 13 C4.1 12.8 2 10.8 2 7.5 V4.5 H6 Z M4.2 6.7 V7.5 C4.2 9.1 4.9 10.1 6.1 10.6 C6 9.9 6 9.2 6 8.5 V6.7 Z M19.8 6.7 H18 V8.5 C18 9.2 18 9.9 17.9 10.6 C19.1 10.1 19.8 9.1 19.8 7.5 Z"
    );
    static readonly Icon captain = new("Captain", "M2.5 6 L7.3 10.5 L12 3 L16.7 10.5 L21.5 6 L19.8 17 H4.2 Z M4.2 18.8 H19.8 V21.5 H4.2 Z");
    static readonly Icon loft = new("Loft", "M2 21 C2 12 7 7.4 13.4 7.2 V2.2 L22.6 9.6 L13.4 17 V12 C9.4 12 6.6 14.4 6.2 21 Z");
    static readonly Icon runner = new(
        "Run",
        "M14.6 1.4 a2.3 2.3 0 1 0 0.01 0 Z M8.2 7 L13.6 5.8 L16.2 9.4 L19.6 10 V12.4 L14.8 11.6 L13.6 10.2 L12.2 13.6 L15.8 16.4 L14.6 22.4 H12 L12.8 17.6 L9.2 15 L7.6 18.6 L2.4 19.4 V16.8 L5.8 16.2 L9.2 8.8 L7 9.4 L5.6 12.6 L3.4 11.6 L5.4 7.6 Z"
    );

    /// <summary>
    /// The block names no receiver, only the type, so its members are read as Icon.Bat, not from an
    /// instance.
    /// </summary>
    extension(Icon)
    {
        public static Icon Energy => energy;
        public static Icon Coin => coin;
        public static Icon Token => token;
        public static Icon Store => store;

        public static Icon Film => film;

        public static Icon Gift => gift;
        public static Icon Calendar => calendar;
        public static Icon Camera => camera;
        public static Icon Bat => bat;
        public static Icon Ball => ball;
        public static Icon AllRounder => allRounder;
        public static Icon Glove => glove;
        public static Icon Stumps => stumps;
        public static Icon Trophy => trophy;
        public static Icon Captain => captain;
        public static Icon Loft => loft;
        public static Icon Run => runner;
    }

    /// <summary>
    /// Fills the full height: the blade ends at y 21.4, and the half ellipse below adds 2.6, which
    /// makes 24.
    /// </summary>
    static SKPath UprightBat() =>
        SKPath.ParseSvgPathData("M10.9 0 H13.1 V7.2 H14.6 L15.4 9 V21.4 A3.4 2.6 0 0 1 8.6 21.4 V9 L9.4 7.2 H10.9 Z");

    /// <summary>
    /// Changes the given path in place and returns the same object, so pass a path that nobody else
    /// uses. The shift comes last and is therefore not scaled. With 42 degrees, 0.94, -1.5 and 0.5,
    /// the toe at (12, 24) goes to about (4, 20.9), then (4.5, 20.4), then (2.9, 20.9).
    /// </summary>
    static SKPath Turned(SKPath path, float degrees, float scale = 1, float dx = 0, float dy = 0)
    {
        var turn = SKMatrix
            .CreateRotationDegrees(degrees, 12, 12)
            .PostConcat(SKMatrix.CreateScale(scale, scale, 12, 12))
            .PostConcat(SKMatrix.CreateTranslation(dx, dy));
        path.Transform(in turn);
        return path;
    }

    /// <summary>
    /// Cuts a curved gap out of a disc, so the seam shows whatever lies behind the icon. For radius
    /// 9.5 at (12, 12), the ring has its centre at (1.55, 5.35) and radii of 11.4 and 14.44. The
    /// ball's middle is about 12.4 away from there, so the gap, 3.04 wide, runs through it and
    /// leaves two pieces.
    /// </summary>
    static SKPath BuildBall(float x, float y, float radius)
    {
        float seamX = x - radius * 1.1f;
        float seamY = y - radius * 0.7f;
        using var outer = Disc(seamX, seamY, radius * 1.52f);
        using var inner = Disc(seamX, seamY, radius * 1.2f);
        using var seam = outer.Op(inner, SKPathOp.Difference);
        using var ball = Disc(x, y, radius);
        return ball.Op(seam, SKPathOp.Difference);
    }

    static SKPath BuildAllRounder()
    {
        using var both = new SKPathBuilder();
        both.AddPath(Turned(UprightBat(), 42, 0.94f, -1.5f, 0.5f), SKPathAddMode.Append);
        // The ball sits in the lower right corner, which the turned bat leaves free, and reaches x
        // 22.8 and y 22.2, still inside the grid.
        both.AddCircle(18.2f, 17.6f, 4.6f, SKPathDirection.Clockwise);
        return both.Detach();
    }

    static SKPath Disc(float x, float y, float radius)
    {
        using var disc = new SKPathBuilder();
        disc.AddCircle(x, y, radius, SKPathDirection.Clockwise);
        return disc.Detach();
    }
}

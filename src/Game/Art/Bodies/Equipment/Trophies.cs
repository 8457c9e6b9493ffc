/*
 * Describes each cup by height, shape and two colours, and builds it as one surface: a turned
 * plinth with a shape from TrophyShapes on top. Make works in shares of the whole cup and
 * multiplies by Design.Height at the end. IsMetal divides by that height again, and both Gloss and
 * Colour rest on it, so shine and colour change at the same edges.
 */
using System.Numerics;
using Zorvanta.Game.Art.Bodies.Making;
using Zorvanta.Game.Art.Bodies.Sculpting;
using Zorvanta.Platform.Motion;

namespace Zorvanta.Game.Art.Bodies.Equipment;

/// <summary>The cups for which finals are played. Each stands on its origin.</summary>
static class Trophies
{
    /// <param name="Height">In metres, with the plinth.</param>
    sealed record Design(float Height, Func<int, IEnumerable<Surface>> Shape, Vector3 Metal, Vector3 Plinth);

    /// <summary>
    /// These are shares of the cup's height. At 0.50 m, the plinth ends at 0.085 m and the enamel
    /// runs from 0.015 to 0.070 m.
    /// </summary>
    const float PlinthTop = 0.17f;
    const float EnamelBottom = 0.03f;
    const float EnamelTop = 0.14f;

    static readonly int[] sidesByLevel = [96, 32, 16];

    /// <summary>
    /// The colours must stay above the table of designs. Static fields are set in the order of the
    /// text, so a table above them would copy zeros.
    /// </summary>
    static readonly Vector3 gold = new(0.95f, 0.56f, 0.11f);
    static readonly Vector3 silver = new(0.70f, 0.73f, 0.80f);
    static readonly Vector3 bronze = new(0.72f, 0.33f, 0.15f);

    static readonly Vector3 black = new(0.012f, 0.012f, 0.016f);
    static readonly Vector3 wood = new(0.10f, 0.04f, 0.016f);
    static readonly Vector3 blue = new(0.012f, 0.04f, 0.36f);
    static readonly Vector3 green = new(0.004f, 0.15f, 0.05f);
    static readonly Vector3 red = new(0.32f, 0.008f, 0.025f);
    static readonly Vector3 rust = new(0.46f, 0.06f, 0.005f);
    static readonly Vector3 teal = new(0.004f, 0.14f, 0.22f);
    static readonly Vector3 plum = new(0.26f, 0.008f, 0.11f);
    static readonly Vector3 violet = new(0.10f, 0.012f, 0.38f);

    static readonly Dictionary<string, Design> designs = new()
    {
        ["plc_cup"] = new(0.56f, TrophyShapes.LiddedCup, gold, blue),
        ["ppl_cup"] = new(0.54f, TrophyShapes.Torch, gold, green),
        ["bsl_cup"] = new(0.50f, TrophyShapes.Urn, silver, red),
        ["apl_cup"] = new(0.48f, TrophyShapes.Wicket, gold, rust),
        ["cof_cup"] = new(0.48f, TrophyShapes.Armillary, bronze, teal),
        ["wc_cup"] = new(0.60f, TrophyShapes.SpiralAndGlobe, gold, black),
        ["wct20_cup"] = new(0.54f, TrophyShapes.TwistedTower, silver, violet),
        ["asia_cup"] = new(0.46f, TrophyShapes.Lotus, gold, plum),
        ["champleague_cup"] = new(0.50f, TrophyShapes.Urn, gold, blue),
        ["street_cup"] = new(0.28f, TrophyShapes.OpenCup, bronze, wood),
        ["school_cup"] = new(0.36f, TrophyShapes.OpenCup, silver, blue),
        ["club_cup"] = new(0.38f, TrophyShapes.LiddedCup, silver, wood),
        ["u19wc_cup"] = new(0.44f, TrophyShapes.SpiralAndGlobe, silver, blue),
        ["national_cup"] = new(0.48f, TrophyShapes.OpenCup, gold, wood),
        ["knockout_cup"] = new(0.44f, TrophyShapes.Wicket, silver, black),
    };

    public static bool Exists(string name) => designs.ContainsKey(name);

    /// <summary>
    /// An unknown name fails only later, when Handmade or Gloss looks it up, so ask Exists first.
    /// Solid is 1 everywhere and encloses nothing; the shape comes from Handmade alone. The box is
    /// as high as the tallest cup, 0.60.
    /// </summary>
    public static Part Of(string name) =>
        new()
        {
            Name = name,
            Solid = _ => 1,
            Box = (new(-0.25f, 0, -0.25f), new(0.25f, 0.6f, 0.25f)),
            Handmade = level => Make(designs[name], sidesByLevel[Math.Min(level, sidesByLevel.Length - 1)]),
            Pull = Pull.Only(Bone.Prop),
            Gloss = p => IsMetal(name, p) ? 1 : 0.7f,
            Shades = false,
        };

    public static bool IsMetal(string name, Vector3 p) => p.Y / designs[name].Height is < EnamelBottom or > EnamelTop;

    /// <summary>
    /// The plinth's own colour shows only in the enamel band. Its foot and its upper rim are metal
    /// like the cup.
    /// </summary>
    public static Vector3 Colour(string name, Vector3 p) => IsMetal(name, p) ? designs[name].Metal : designs[name].Plinth;

    static Surface Make(Design design, int sides)
    {
        // Rings close to either side of the enamel keep its edges sharp.
        const float edge = 0.001f;
        // csharpier-ignore
        (float Radius, float Height)[] plinth =
        [
            (edge, 0), (0.185f, 0), (0.19f, 0.012f), (0.185f, 0.024f), (0.172f, EnamelBottom - edge), (0.17f, EnamelBottom + edge),
            (0.168f, 0.04f), (0.152f, 0.13f), (0.15f, EnamelTop - edge), (0.152f, EnamelTop + edge), (0.162f, 0.15f), (0.16f, 0.162f),
            (0.148f, PlinthTop), (0.14f, PlinthTop), (edge, PlinthTop),
        ];
        // Joined first, so that one step can shrink the shape to 0.83 and lift it onto the plinth.
        // At 0.50 m, its top lands at (0.83 + 0.17) * 0.50 = 0.50 m. The scale is equal in all
        // directions, so round things stay round.
        var top = Surface.Of([.. design.Shape(sides)]);
        return Surface.Of(
            Lathe.Turn(plinth, sides, p => p * design.Height),
            top with
            {
                Points = Array.ConvertAll(top.Points, p => (p * (1 - PlinthTop) + Vector3.UnitY * PlinthTop) * design.Height),
            }
        );
    }
}

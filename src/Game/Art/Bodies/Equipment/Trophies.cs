using System.Numerics;
using Zorvanta.Game.Art.Bodies.Making;
using Zorvanta.Game.Art.Bodies.Sculpting;
using Zorvanta.Platform.Motion;

namespace Zorvanta.Game.Art.Bodies.Equipment;

/// <summary>The cups that finals are played for. Each stands on its origin, about half a metre tall, and has its own shape.</summary>
static class Trophies
{
    enum Crown
    {
        Open,
        Globe,
        Ball,
        Stumps,
        Flame,
    }

    readonly record struct Design(float Height, float Bowl, float Waist, float Handles, Crown Crown, Vector3 Metal, Vector3 Plinth);

    static readonly Vector3 gold = new(0.86f, 0.50f, 0.09f),
        silver = new(0.66f, 0.69f, 0.74f),
        bronze = new(0.56f, 0.26f, 0.10f);
    static readonly Vector3 black = new(0.02f, 0.02f, 0.025f),
        wood = new(0.16f, 0.07f, 0.03f),
        blue = new(0.03f, 0.08f, 0.30f);

    static readonly Dictionary<string, Design> designs = new()
    {
        ["plc_cup"] = new(0.50f, 0.110f, 0.022f, 0.09f, Crown.Open, gold, black),
        ["ppl_cup"] = new(0.46f, 0.095f, 0.030f, 0.05f, Crown.Flame, gold, wood),
        ["bsl_cup"] = new(0.44f, 0.120f, 0.026f, 0.07f, Crown.Open, silver, wood),
        ["apl_cup"] = new(0.48f, 0.085f, 0.040f, 0, Crown.Ball, silver, blue),
        ["cof_cup"] = new(0.42f, 0.100f, 0.020f, 0.08f, Crown.Globe, gold, blue),
        ["wc_cup"] = new(0.58f, 0.090f, 0.034f, 0, Crown.Globe, gold, black),
        ["wct20_cup"] = new(0.52f, 0.080f, 0.028f, 0, Crown.Ball, silver, black),
        ["asia_cup"] = new(0.46f, 0.115f, 0.024f, 0.10f, Crown.Open, gold, wood),
        ["champleague_cup"] = new(0.48f, 0.105f, 0.036f, 0.06f, Crown.Stumps, gold, blue),
        ["street_cup"] = new(0.28f, 0.070f, 0.016f, 0.05f, Crown.Open, bronze, wood),
        ["school_cup"] = new(0.32f, 0.080f, 0.018f, 0.06f, Crown.Open, silver, wood),
        ["club_cup"] = new(0.36f, 0.085f, 0.020f, 0.07f, Crown.Ball, silver, black),
        ["u19wc_cup"] = new(0.42f, 0.090f, 0.022f, 0, Crown.Globe, silver, blue),
        ["national_cup"] = new(0.48f, 0.120f, 0.028f, 0.10f, Crown.Stumps, gold, wood),
        ["knockout_cup"] = new(0.44f, 0.095f, 0.030f, 0.05f, Crown.Stumps, silver, black),
    };

    public static bool Exists(string name) => designs.ContainsKey(name);

    public static Part Of(string name)
    {
        var design = designs[name];
        return new Part
        {
            Name = name,
            Box = (new(-0.2f, 0, -0.2f), new(0.2f, 0.6f, 0.2f)),
            Handmade = level =>
                Make(
                    design,
                    level == 0 ? 40
                        : level == 1 ? 24
                        : 12
                ),
            Pull = Pull.Only(Bone.Prop),
            Gloss = p => p.Y < PlinthTop ? 0.4f : 1,
            Shades = false,
        };
    }

    public static Vector3 Colour(string name, Vector3 p) => p.Y < PlinthTop ? designs[name].Plinth : designs[name].Metal * Shine(p);

    /// <summary>Polished metal shows the bright and dark sides of where it stands, as stripes from top to bottom.</summary>
    static float Shine(Vector3 p)
    {
        var around = MathF.Atan2(p.X, p.Z);
        return 0.48f + 0.72f * MathF.Pow(MathF.Abs(MathF.Cos(around * 1.5f - 0.5f)), 2.5f);
    }

    const float PlinthTop = 0.0705f;

    static Surface Make(Design design, int sides)
    {
        var (h, bowl, waist) = (design.Height, design.Bowl, design.Waist);
        (float, float)[] plinth =
        [
            (0.0005f, 0),
            (0.085f, 0),
            (0.085f, 0.012f),
            (0.074f, 0.018f),
            (0.068f, 0.062f),
            (0.072f, 0.070f),
            (0.0005f, 0.070f),
        ];
        (float, float)[] cup =
        [
            (0.0005f, 0.071f),
            (0.058f, 0.071f),
            (0.058f, 0.080f),
            (0.034f, 0.092f),
            (waist * 0.9f, 0.130f),
            (waist * 0.7f, h * 0.35f),
            (waist * 1.6f, h * 0.375f),
            (waist * 1.6f, h * 0.395f),
            (waist * 0.7f, h * 0.42f),
            (bowl * 0.50f, h * 0.48f),
            (bowl * 0.93f, h * 0.58f),
            (bowl * 0.90f, h * 0.76f),
            (bowl * 0.92f, h * 0.88f),
            (bowl * 1.08f, h * 0.91f),
            (bowl * 1.08f, h * 0.915f),
            (bowl * 0.90f, h * 0.88f),
            (bowl * 0.80f, h * 0.62f),
            (0.0005f, h * 0.56f),
        ];
        var pieces = new List<Surface> { Lathe.Turn(plinth, sides, p => p), Lathe.Turn(Lathe.Round(cup), sides, p => p) };
        if (design.Handles > 0)
            foreach (var side in new[] { 1, -1 })
                pieces.Add(Wire.Along(sides / 2, 8, 0.0055f, t =>
                    {
                        var (sin, cos) = MathF.SinCos(MathF.PI * t);
                        return new Vector3(side * (bowl * (0.92f - 0.25f * t) + design.Handles * sin), h * (0.70f + 0.16f * cos), 0);
                    }));
        pieces.AddRange(Top(design.Crown, h, bowl, sides));
        return Surface.Of([.. pieces]);
    }

    static IEnumerable<Surface> Top(Crown crown, float h, float bowl, int sides) =>
        crown switch
        {
            Crown.Globe => [Round(bowl * 0.95f, h * 0.86f, sides)],
            Crown.Ball => [Round(0.037f, h * 0.90f, sides)],
            Crown.Stumps => Enumerable
                .Range(-1, 3)
                .Select(i => Wire.Along(1, 8, 0.006f, t => new Vector3(i * 0.028f, h * (0.62f + 0.42f * t), 0))),
            Crown.Flame =>
            [
                Lathe.Turn(
                    [(bowl * 0.5f, h * 0.72f), (bowl * 0.62f, h * 0.86f), (bowl * 0.34f, h * 0.98f), (0.0005f, h * 1.10f)],
                    sides,
                    p => p + new Vector3(0.02f * MathF.Sin(p.Y * 30), 0, 0)
                ),
            ],
            _ => [],
        };

    static Surface Round(float radius, float height, int sides)
    {
        var rings = sides / 2;
        var profile = new (float, float)[rings + 1];
        for (var i = 0; i <= rings; i++)
            profile[i] = (MathF.Max(0.0005f, radius * MathF.Sin(MathF.PI * i / rings)), height - radius * MathF.Cos(MathF.PI * i / rings));
        return Lathe.Turn(profile, sides, p => p);
    }
}

/*
 * Adds small furniture to a site at angles and distances from the rope. Benches are built in local
 * coordinates through Place, while fences and garlands step around the rope by angle. AddGarland
 * hangs its string in short straight pieces and gives each a lantern or a pennant. AddFence and
 * AddGarland close their own parts, but AddBench and AddLantern leave that to the caller.
 */
using System.Numerics;

namespace Zorvanta.Game.Art.Grounds;

/// <summary>Small things that stand around small grounds: benches, fences, bunting and strings of lamps.</summary>
static class Furniture
{
    static readonly Vector3[] brightColors =
    [
        new(0.78f, 0.10f, 0.09f),
        new(0.05f, 0.42f, 0.46f),
        new(0.88f, 0.56f, 0.05f),
        new(0.07f, 0.24f, 0.62f),
        new(0.85f, 0.26f, 0.36f),
    ];

    /// <summary>
    /// Numbers beyond the list start over and negative ones count by their size, so 7 and −7 both
    /// give color 2.
    /// </summary>
    public static Vector3 BrightColor(int number) => brightColors[Math.Abs(number) % brightColors.Length];

    public static void AddBench(Site site, float angle, float outwards, int people, Vector3 color)
    {
        var wood = new Finish(Trim.Planks, color);
        site.Place(angle, outwards, bench =>
        {
            bench.Box(new(-1.15f, 0.38f, 0.1f), new(1.15f, 0.46f, 0.55f), wood);
            bench.Box(new(-1.15f, 0.58f, 0.55f), new(1.15f, 0.95f, 0.6f), wood);
            foreach (float x in (ReadOnlySpan<float>)[-1.1f, 1.02f])
                bench.Box(new(x, 0, 0.1f), new(x + 0.08f, 0.62f, 0.6f), Finish.Gray(Trim.Plain, 0.04f));
        });
        site.AddGroup(angle, outwards, people, stands: false);
    }

    public static void AddFence(Site site, float from, float to, float outwards, float high, Vector3 color)
    {
        // Ends whatever was being built before, so that only the pickets go into a part with
        // holes.
        site.Surfaces.ClosePart(nextHasHoles: true);
        // Panels are always 3 degrees wide, so the last may pass the end: from 0 to 10 the fence
        // stops at 12.
        for (float angle = from; angle < to; angle += 3)
        {
            site.Band(angle, angle + 3, (outwards, 0), (outwards, high), new Finish(Trim.Pickets, color));
            // True after each 20 panels. The exact comparison relies on angles that add up without
            // rounding, as whole degrees do.
            if ((angle - from) % 60 == 57)
                site.Surfaces.ClosePart(nextHasHoles: true);
        }
        site.Surfaces.ClosePart();
    }

    public static void AddGarland(Site site, float from, float to, float outwards, float high, bool hasLamps)
    {
        const float span = 7.5f;
        const int hung = 9;
        var wood = Finish.Plain(0.30f, 0.20f, 0.11f);
        for (float angle = from; angle <= to; angle += span)
        {
            site.Surfaces.Tube(site.Rope.At(angle, outwards), site.Rope.At(angle, outwards, high + 0.1f), 0.06f, 0.05f, wood, 4);
            // String hangs only where another pole follows. From 0 to 20 there are poles at 0, 7.5
            // and 15, but only two spans.
            for (int i = 0; i < hung && angle + span <= to; i++)
            {
                // The string sags along a parabola: full height at both poles and 0.8 of it
                // halfway, where share × (1 − share) is 0.25.
                Vector3 Line(float share) => site.Rope.At(angle + span * share, outwards, high * (1 - 0.8f * share * (1 - share)));
                Vector3 left = Line(i / (float)hung);
                Vector3 right = Line((i + 1f) / hung);
                Vector3 middle = (left + right) / 2;
                site.Surfaces.Beam(left, right, -Oval.Outwards(angle), 0.025f, Finish.Gray(Trim.Plain, 0.1f));
                if (hasLamps)
                    AddLantern(site.Surfaces, middle, i);
                else
                    AddPennant(site.Surfaces, middle, (right - left) * 0.24f, i);
            }
        }
        site.Surfaces.ClosePart();
    }

    public static void AddLantern(SurfaceBuilder surfaces, Vector3 hook, int number, float size = 0.15f)
    {
        var paper = new Finish(Trim.Plain, number % 3 == 0 ? new(1, 0.30f, 0.10f) : new(1, 0.62f, 0.20f)) { Lamp = 0.9f };
        // Two tubes meet here at their widest and narrow to 0.4 of that at both ends. At size 0.15
        // the lantern reaches from the hook to 0.36 below it.
        var middle = hook - new Vector3(0, size * 1.2f, 0);
        surfaces.AddGlint(middle, paper.Tint * 0.8f, size);
        surfaces.Tube(middle, hook, size, size * 0.4f, paper);
        surfaces.Tube(2 * middle - hook, middle, size * 0.4f, size, paper);
    }

    static void AddPennant(SurfaceBuilder surfaces, Vector3 middle, Vector3 half, int number)
    {
        var tip = middle - new Vector3(0, 0.42f, 0);
        // Giving the tip as both lower corners turns the quad into a triangle that points down.
        surfaces.Quad(tip, middle - half, middle + half, tip, new Finish(Trim.Plain, BrightColor(number)) { Sway = 0.004f });
    }
}

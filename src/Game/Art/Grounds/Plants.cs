/*
 * Builds trees, shrubs and distant tree lines out of leaf cards and beams, and adds them to the
 * site's surfaces at angles around the rope. AddWood scatters trees by calling AddTree, which
 * opens and closes no part itself, so its caller must have started one that may have holes. The
 * other methods start such a part before their leaves and close it afterwards. They draw from the
 * site's one random sequence, which has a fixed seed, so an added, dropped or reordered draw
 * changes whatever is built later.
 */
using System.Numerics;

namespace Zorvanta.Game.Art.Grounds;

/// <summary>Trees and shrubs of cut-out leaves. They belong in a part that may have holes.</summary>
static class Plants
{
    public static void AddTree(Site site, Vector3 foot, float tall)
    {
        var random = site.Random;
        var bark = new Finish(Trim.Plain, new Vector3(0.085f, 0.062f, 0.045f), 0.7f);
        var crown = foot + new Vector3(0, tall * 0.62f, 0);
        site.Surfaces.Beam(foot, crown, Vector3.UnitZ, tall * 0.045f, bark);
        site.Surfaces.Beam(foot, crown, Vector3.UnitX, tall * 0.045f, bark);
        float hue = random.NextSingle();
        float wide = tall * (0.30f + 0.08f * random.NextSingle());
        var paint = new Vector3(0.80f + 0.35f * hue, 0.92f - 0.08f * hue, 0.75f) * (0.75f + 0.3f * random.NextSingle());
        const int clumps = 17;
        for (int i = 0; i < clumps; i++)
        {
            // Heights run from 0.95 down to −0.70, never to −1, so the crown is open underneath
            // and the square root below stays real. For a 10 m tree the clump centres lie between
            // about 9.0 m and 4.2 m.
            float high = 1 - 1.75f * (i + 0.5f) / clumps;
            // A turn of 2.4 radians is close to the golden angle, so successive clumps spiral down
            // without lining up in columns.
            float around = i * 2.4f + hue * 6;
            float level = MathF.Sqrt(1 - high * high);
            var way = new Vector3(MathF.Cos(around) * level, high, MathF.Sin(around) * level);
            var middle = crown + way * new Vector3(wide * 0.78f, tall * 0.29f, wide * 0.78f);
            var face = Vector3.Normalize(way + new Vector3(0, 0.25f, 0));
            // The card stands square to the level line from the clump to the origin. A clump
            // exactly above the origin would have no such direction, and normalising it would give
            // NaN.
            var right = Vector3.Normalize(Vector3.Cross(Vector3.UnitY, -middle with { Y = 0 }));
            float size = wide * (0.38f + 0.24f * random.NextSingle());
            var finish = new Finish(Trim.Leaves, paint, 0.62f + 0.38f * (high * 0.5f + 0.5f)) { Sway = 0.012f };
            site.Surfaces.Leaves(middle, right * size, Vector3.Normalize(Vector3.UnitY + way * 0.2f) * size, face, finish, random.Next(8));
        }
    }

    public static void AddShrubs(Site site, float from, float to, float outwards, float tall)
    {
        site.Surfaces.ClosePart(nextHasHoles: true);
        // Degrees between shrubs that stand 0.6 of their height apart in metres. The height must
        // be above zero, or the angle would never advance.
        float step = tall * 0.6f / site.Rope.MetresPerDegree(outwards);
        for (float angle = from; angle < to; angle += step)
        {
            float size = tall * (0.62f + 0.3f * site.Random.NextSingle());
            var finish = new Finish(Trim.Leaves, new Vector3(0.75f, 0.88f, 0.7f) * (0.7f + 0.35f * site.Random.NextSingle()), 0.9f);
            var middle = site.Rope.At(angle, outwards + tall * site.Random.NextSingle(), size * 0.45f);
            var face = Vector3.UnitY * 0.6f - Oval.Outwards(angle);
            site.Surfaces.Leaves(middle, Oval.Onwards(angle) * size * 1.3f, Vector3.UnitY * size, face, finish, site.Random.Next(8));
        }
        site.Surfaces.ClosePart();
    }

    /// <summary>
    /// Crowns side by side against the evening sky, as leaves around the edge of a dark shape. This costs far less than whole trees.
    /// </summary>
    public static void AddTreeLine(Site site, float from, float to, float outwards, float tall)
    {
        const int clumps = 9;
        // Degrees per metre at this distance, which turns the widths below into angles.
        float metre = 1 / site.Rope.MetresPerDegree(outwards);
        var shade = Finish.Plain(0.012f, 0.020f, 0.010f);
        List<(float Angle, float Wide, float High)> crowns = [];
        // The step reads the crown just added, so the list is never empty there. Even an 11 m
        // crown before a 7 m one leaves no gap: they stand 7.92 m apart, and their dark halves
        // reach 5.06 m and 3.22 m.
        for (float angle = from; angle < to; angle += crowns[^1].Wide * 0.72f * metre)
            crowns.Add((angle, site.Between(7, 11), tall * site.Between(0.74f, 1)));
        foreach (var (angle, wide, high) in crowns)
        {
            float half = wide * 0.46f * metre;
            site.Band(angle - half, angle + half, (outwards + 1, 0), (outwards + 1, high * 0.74f), shade);
        }
        // The dark shapes are solid and the leaves have holes, so they go into separate parts.
        // That is why the crowns are listed first and walked twice.
        site.Surfaces.ClosePart(nextHasHoles: true);
        foreach (var (angle, wide, high) in crowns)
        {
            float hue = site.Random.NextSingle();
            var paint = new Vector3(0.25f + 0.08f * hue, 0.31f - 0.03f * hue, 0.22f);
            for (int i = 0; i < clumps; i++)
            {
                bool isEdge = i < clumps - 2;
                // SinCos gives the sine first, so clumps 0 to 6 follow an arc from one side (−1.5
                // radians) over the top (clump 3) to the other. The last two fill the middle, 0.6
                // m nearer the field.
                var (aside, up) = isEdge ? MathF.SinCos((i - 3) * 0.5f) : (i % 2 == 0 ? -0.4f : 0.4f, 0.25f);
                var middle = site.Rope.At(
                    angle + aside * wide * 0.42f * metre,
                    outwards - (isEdge ? 0 : 0.6f),
                    high * (0.56f + 0.26f * up)
                );
                var face = Vector3.Normalize(Oval.Onwards(angle) * aside + Vector3.UnitY * up - Oval.Outwards(angle) * 0.6f);
                float size = wide * site.Between(0.19f, 0.26f);
                site.Surfaces.Leaves(
                    middle,
                    Oval.Onwards(angle) * size,
                    Vector3.UnitY * size,
                    face,
                    new Finish(Trim.Leaves, paint, 0.7f + 0.3f * up) { Sway = 0.012f },
                    site.Random.Next(8)
                );
            }
        }
        site.Surfaces.ClosePart();
    }

    public static void AddWood(
        Site site,
        float from,
        float to,
        float outwards,
        float deep,
        int count,
        Func<Random, float> tall,
        float light = 1
    )
    {
        site.Surfaces.ClosePart(nextHasHoles: true);
        for (int i = 0; i < count; i++)
        {
            // Each tree gets a random place within its own slot of the arc, so trees spread evenly
            // and come in order of angle. With 20 trees from 10° to 50°, tree 5 stands between 20°
            // and 22°.
            float angle = from + (to - from) * (i + site.Random.NextSingle()) / count;
            AddTree(site, site.Rope.At(angle, outwards + deep * site.Random.NextSingle()), tall(site.Random));
            // Because the trees come in order, every 16 of them form a part that covers one short
            // stretch of the arc.
            if (i % 16 == 15)
                site.Surfaces.ClosePart(nextHasHoles: true);
        }
        site.Surfaces.ClosePart();
    }
}

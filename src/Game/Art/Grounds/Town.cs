/*
 * Fills the land around a ground with rows of plain houses, trees and rings of coloured earth.
 * Build runs these stages in turn and sets how high the eye must be to see them. That height is
 * read when a part is closed, so each stage closes its parts before the value changes. Houses
 * follow from a hash of row and place and come out alike in each build, while trees draw from
 * site.Random.
 */
using System.Numerics;
using Zorvanta.Game.Art.Bodies.Sculpting;

namespace Zorvanta.Game.Art.Grounds;

/// <summary>The town around a ground between two of its angles, as a camera above the roofs sees it. Lengths are metres.</summary>
sealed record Town(float From, float To)
{
    // What stands in front hides the town from eyes that are lower than this.
    const float HiddenBelow = 8;

    const float TallestHouse = 10.5f;

    // How far outside the rope each row of houses stands.
    static readonly float[] rows = [40, 57, 76, 97, 121, 148, 179, 214, 255, 300];

    // Where the land changes its colour, as distances outside the rope.
    static readonly float[] rings = [27, 50, 100, 150, 220, 320, 480, 700, 1100];

    static readonly Vector3[] roofs =
    [
        new(0.36f, 0.33f, 0.30f),
        new(0.46f, 0.42f, 0.36f),
        new(0.28f, 0.27f, 0.27f),
        new(0.44f, 0.34f, 0.26f),
    ];

    /// <summary>How far outside the rope the town begins.</summary>
    public float Nearest { get; init; } = 30;

    /// <summary>The angle at which the broadcast looks in over the roofs. Only low houses stand there.</summary>
    public float LowAt { get; init; } = float.NaN;

    /// <summary>How many rows show between the houses in front of them.</summary>
    public int RowsInSight { get; init; }

    public void Build(Site site)
    {
        // Closes what came before, which would otherwise take on the town's HiddenBelow.
        site.Surfaces.ClosePart();
        for (int row = 0; row < rows.Length; row++)
        {
            // With RowsInSight at 2, the rows at 40 and 57 m can be seen from any height. The
            // value of the last row stays in force for the trees and the land.
            site.Surfaces.HiddenBelow = row < RowsInSight ? 0 : HiddenBelow;
            if (rows[row] >= Nearest)
                BuildRow(site, row);
        }
        BuildTrees(site);
        BuildLand(site);
        site.Surfaces.HiddenBelow = 0;
    }

    void BuildRow(Site site, int row)
    {
        float outwards = rows[row];
        float wide = 11 + row * 1.2f;
        // Rounded down, so gaps are at least about 2.5 m. If not one house fits, the loop does not
        // run and nothing is divided by zero.
        int count = (int)((To - From) * site.Rope.MetresPerDegree(outwards) / (wide + 2.5f));
        for (int i = 0; i < count; i++)
        {
            // Odd rows are shifted by half a step, so that their houses show in the gaps of the
            // row before.
            float angle = From + (i + row % 2 * 0.5f) * (To - From) / count;
            uint dice = StableHash.Of((uint)(row * 977 + i * 131 + 7)) >> 8;
            if (dice % 9 == 0)
                continue; // a yard
            // The product of two shares leans towards low houses: remainders of 6 and 2 give 0.5 *
            // 0.5 = 0.25 of the way up from 4 m.
            float high = IsLow(angle) ? 3.4f : Ramp.Mix(4, TallestHouse, dice % 13 / 12f * (dice % 5 / 4f));
            site.Place(angle, outwards + dice % 4, s => BuildHouse(s, wide, high, dice), turn: dice % 7 - 3);
            if (i % 12 == 11)
                site.Surfaces.ClosePart();
        }
        site.Surfaces.ClosePart();
    }

    /// <summary>
    /// With LowAt left at NaN the comparison is false, so no stretch is low. With 180 it holds
    /// between 164 and 196 degrees.
    /// </summary>
    bool IsLow(float angle) => MathF.Abs(angle - LowAt) < 16;

    /// <summary>
    /// Builds the front at z = 0 and two sides but no back, so the house has to be seen from the
    /// front.
    /// </summary>
    static void BuildHouse(SurfaceBuilder s, float wide, float high, uint dice)
    {
        float deep = 9 + dice % 5;
        float half = wide / 2;
        float paint = dice % 8 * 6;
        var wall = new Finish(Trim.Houses, new Vector3(0.62f), 0.85f) { Lamp = 0.02f };
        Vector3 At(float x, float y, float z) => new(x, y, z);
        s.Wall(At(-half, 0, 0), At(half, 0, 0), high, wall, paint);
        s.Wall(At(-half, 0, deep), At(-half, 0, 0), high, wall, paint);
        s.Wall(At(half, 0, 0), At(half, 0, deep), high, wall, paint);
        if (dice % 3 == 0 && high < 12)
        {
            var tiles = new Finish(Trim.Tiles, new Vector3(0.62f, 0.60f, 0.56f) * (0.7f + 0.1f * (dice % 4)));
            // The inset is a quarter of the width: a house 11 m wide gets a ridge of 6.1 m between
            // sloping ends.
            s.PitchedRoof(At(-half - 0.3f, high, -0.4f), At(half + 0.3f, high + 2.4f, deep + 0.4f), tiles, tiles, half * 0.5f);
            return;
        }
        var roof = new Finish(Trim.Plain, roofs[dice % roofs.Length]);
        s.Quad(At(-half, high, 0), At(-half, high, deep), At(half, high, deep), At(half, high, 0), roof);
        var parapet = roof with { Tint = roof.Tint * 1.35f };
        s.Box(At(-half, high, -0.1f), At(half, high + 0.8f, 0.2f), parapet);
        // The left side lies between -2.5 and 1.5, so the hut ends at 3.9 at most and stays on the
        // narrowest roof, which reaches 5.5.
        float hut = dice % 5 - 2.5f;
        s.Box(At(hut, high, deep * 0.5f), At(hut + 2.4f, high + 2.2f, deep * 0.5f + 2.6f), parapet with { Tint = roof.Tint * 1.15f });
    }

    void BuildTrees(Site site)
    {
        const float degreesApart = 5.14f;
        site.Surfaces.ClosePart(nextHasHoles: true);
        for (int i = 0; i * degreesApart < To - From; i++)
        {
            float angle = From + i * degreesApart + 2 * site.Random.NextSingle();
            // Neighbouring trees go behind different rows, from 53 to 134 m out, and so do not
            // form a line.
            float outwards = rows[i % 5] + 13;
            if (!IsLow(angle) && outwards >= Nearest)
                Plants.AddTree(site, site.Rope.At(angle, outwards), 8 + 4 * site.Random.NextSingle());
            // The flag has to be passed again, because each close resets it for the next part.
            if (i % 14 == 13)
                site.Surfaces.ClosePart(nextHasHoles: true);
        }
        site.Surfaces.ClosePart();
    }

    void BuildLand(Site site)
    {
        Vector3 earth = new(0.245f, 0.195f, 0.145f);
        Vector3 fields = new(0.17f, 0.185f, 0.10f);
        for (int ring = 0; ring + 1 < rings.Length; ring++)
        {
            // A ring is kept if its outer edge lies beyond Nearest, so with 30 the one from 27 to
            // 50 m is still drawn whole.
            if (rings[ring + 1] <= Nearest)
                continue;
            for (float angle = From; angle < To; angle += 6)
            {
                float crop = Noise.At(angle * 0.31f, ring * 2.7f, 4);
                // Earth gives way to fields with distance: the share is 0.17 in ring 4, which
                // starts at 220 m, then 0.5 and 0.83.
                var color = Vector3.Lerp(earth, fields, Ramp.Clamp((ring - 3.5f) / 3)) * (1 + 0.3f * crop);
                site.Band(angle, angle + 6, (rings[ring], -0.45f), (rings[ring + 1], -0.45f), new Finish(Trim.Plain, color));
            }
            site.Surfaces.ClosePart();
        }
    }
}

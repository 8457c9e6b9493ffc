using System.Numerics;
using Zorvanta.Game.Art.Bodies.Sculpting;

namespace Zorvanta.Game.Art.Grounds;

/// <summary>
/// The town behind the first row of houses, as far as a camera above the roofs sees it: flat and tiled roofs, trees in the yards, and
/// hazy outskirts.
/// </summary>
static class Town
{
    // How far outside the rope its rows of houses stand, in metres.
    static readonly float[] rows = [40, 57, 76, 97, 121, 148, 179, 214, 255, 300];

    static readonly Vector3[] roofs =
    [
        new(0.36f, 0.33f, 0.30f),
        new(0.46f, 0.42f, 0.36f),
        new(0.28f, 0.27f, 0.27f),
        new(0.44f, 0.34f, 0.26f),
    ];

    /// <param name="openAngle">Where the broadcast looks in over the roofs: lower houses stand there.</param>
    public static void Build(Site site, float openAngle)
    {
        for (int row = 0; row < rows.Length; row++)
        {
            float outwards = rows[row],
                wide = 11 + row * 1.2f,
                step = (wide + 2.5f) / site.Rope.MetresPerDegree(outwards);
            int count = (int)(360 / step);
            for (int i = 0; i < count; i++)
            {
                float angle = (i + row % 2 * 0.5f) * 360 / count;
                uint dice = (uint)(row * 977 + i * 131 + 7) * 2654435761u >> 8;
                float lowest = MathF.Abs(angle - openAngle) < 14 ? 0 : 1;
                float high = (4 + dice % 5 * 2.6f) * lowest + 3.4f * (1 - lowest);
                if (dice % 9 == 0)
                    continue; // a yard
                site.Place(angle, outwards + dice % 4, s => BuildHouse(s, wide, high, dice), turn: dice % 7 - 3);
                if (i % 12 == 11)
                    site.Surfaces.Part();
            }
            site.Surfaces.Part();
        }
        BuildTrees(site, openAngle);
        BuildOutskirts(site);
    }

    static void BuildHouse(SurfaceBuilder s, float wide, float high, uint dice)
    {
        float deep = 9 + dice % 5,
            half = wide / 2,
            paint = dice % 8 * 6;
        var wall = new Finish(Trim.Houses, new Vector3(0.62f), 0.85f) { Lamp = 0.02f };
        Vector3 At(float x, float y, float z) => new(x, y, z);
        void Side(Vector3 left, Vector3 right) =>
            s.Quad(left, left with { Y = high }, right with { Y = high }, right, wall, paint, paint + 6, 0, high > 5 ? 1 : 0.5f);
        Side(At(-half, 0, 0), At(half, 0, 0));
        Side(At(-half, 0, deep), At(-half, 0, 0));
        Side(At(half, 0, 0), At(half, 0, deep));
        if (dice % 3 == 0)
        {
            var tiles = new Finish(Trim.Tiles, new Vector3(0.62f, 0.60f, 0.56f) * (0.7f + 0.1f * (dice % 4)));
            s.PitchedRoof(At(-half - 0.3f, high, -0.4f), At(half + 0.3f, high + 2.4f, deep + 0.4f), tiles, tiles, half * 0.5f);
            return;
        }
        var roof = new Finish(Trim.Plain, roofs[dice % roofs.Length]);
        s.Quad(At(-half, high, 0), At(-half, high, deep), At(half, high, deep), At(half, high, 0), roof);
        var parapet = roof with { Tint = roof.Tint * 1.35f };
        s.Box(At(-half, high, -0.1f), At(half, high + 0.8f, 0.2f), parapet);
        s.Box(At(-half, high, deep - 0.2f), At(half, high + 0.8f, deep), parapet);
        float hut = dice % 5 - 2.5f;
        s.Box(At(hut, high, deep * 0.5f), At(hut + 2.4f, high + 2.2f, deep * 0.5f + 2.6f), parapet with { Tint = roof.Tint * 1.15f });
    }

    static void BuildTrees(Site site, float openAngle)
    {
        site.Surfaces.Part(holes: true);
        for (int i = 0; i < 70; i++)
        {
            float angle = i * 5.14f + 2 * site.Random.NextSingle(),
                outwards = rows[i % 5] + 13;
            if (MathF.Abs(angle - openAngle) > 16)
                Plants.AddTree(site, site.Rope.At(angle, outwards), 8 + 4 * site.Random.NextSingle());
            if (i % 14 == 13)
                site.Surfaces.Part(holes: true);
        }
        site.Surfaces.Part();
    }

    // Dusty earth between the houses, and beyond them fields that fade into the haze.
    static void BuildOutskirts(Site site)
    {
        float[] rings = [27, 60, 100, 150, 220, 320, 480, 700, 1100];
        var earth = new Vector3(0.245f, 0.195f, 0.145f);
        var far = new Vector3(0.17f, 0.185f, 0.10f);
        for (int ring = 0; ring + 1 < rings.Length; ring++)
        {
            for (float angle = 0; angle < 360; angle += 10)
            {
                float field = Noise.At(angle * 0.31f, ring * 2.7f, 4);
                var color = Vector3.Lerp(earth, far, Ramp.Clamp((ring - 3.5f) / 3)) * (1 + 0.3f * field);
                site.Band(angle, angle + 10, (rings[ring], -0.3f), (rings[ring + 1], -0.3f), new Finish(Trim.Plain, color));
            }
            site.Surfaces.Part();
        }
    }
}

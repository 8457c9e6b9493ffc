/*
 * Assembles a whole cricket ground by adding surfaces, glints and spectators to the Site it is
 * given. Build lays the land, rope and boards, then goes round the field by angle with the
 * pavilion, banks, old stands, screens, towers and trees. The stands and banks follow the curve of
 * the rope, but the pavilion is a straight house in world axes, square to the z axis at angle 0.
 * Its balconies draw from site.Random, so a change in the order of calls can seat another crowd.
 */
using System.Numerics;

namespace Zorvanta.Game.Art.Grounds;

/// <summary>An old ground in a park, with a brick pavilion behind the batsman.</summary>
static class ParkGround
{
    const float PavilionHalf = 30;
    const float FirstFloor = 4.4f;
    /// <summary>
    /// A storey is a post of 3.8 metres and a slab of 0.3. The posts of the first balcony end at
    /// 4.4 + 3.8 = 8.2, where the second slab starts, and those of the second end at 12.3, where
    /// the cornice below the eaves starts.
    /// </summary>
    const float StoreyHeight = 4.1f;
    const float Eaves = 12.6f;

    public static void Build(Site site)
    {
        Fittings.BuildLand(site, 4.6f, new Finish(Trim.Grass, new Vector3(0.36f, 0.44f, 0.32f)));
        Fittings.BuildRope(site);
        Fittings.BuildBoards(site, 0, 360, 4.2f);
        Fittings.BuildSightScreens(site, 6.4f, new Vector3(0.018f, 0.032f, 0.024f));
        BuildPavilion(site);
        // Banks and old stands share the circle with the pavilion's seats, which take -24 to 24
        // degrees. The two sides mirror each other, as 302 to 327 is 360 minus 58 to 33, so move
        // both together.
        Banks.Build(site, 33, 58, (5.5f, 0.1f), (27, 5.5f), 2.6f);
        Banks.Build(site, 122, 238, (5.5f, 0.1f), (26, 5), 2.2f);
        Banks.Build(site, 302, 327, (5.5f, 0.1f), (27, 5.5f), 2.6f);
        BuildOldStand(site, 60, 120, new Vector3(0.10f, 0.28f, 0.17f));
        BuildOldStand(site, 240, 300, new Vector3(0.12f, 0.20f, 0.34f));
        Fittings.BuildBigScreen(site, 42, 31, 6.5f, 13);
        Fittings.BuildBigScreen(site, 196, 31, 6, 13);
        foreach (float angle in (ReadOnlySpan<float>)[36, 144, 216, 324])
            Fittings.BuildTower(site, angle, 44, 38);
        Plants.AddWood(site, 28, 332, 36, 26, 150, random => 11 + 8 * random.NextSingle());
        Plants.AddWood(site, -30, 30, 36, 20, 26, random => 15 + 8 * random.NextSingle());
    }

    static void BuildOldStand(Site site, float from, float to, Vector3 seats)
    {
        var stand = new Stand(from, to)
        {
            Out = 8.5f,
            Rows = 13,
            Seats = seats,
            Front = Finish.Gray(Trim.Brick, 0.85f),
            LightAbove = 0.6f,
        };
        stand.Build(site);
        // The roof hangs on the measures of the finished stand, and its front edge is 1.2 metres
        // higher than its back.
        new Roof(from, to, (stand.Back, stand.Top + 6.4f), (stand.Out + 2.5f, stand.Top + 7.6f))
        {
            HasRibs = false,
            Above = new Vector3(0.34f, 0.10f, 0.07f),
            Below = new Vector3(0.55f, 0.52f, 0.46f),
            Glow = 0.07f,
        }.Build(site);
        // Posts stand five degrees apart, from one degree inside the start: 61, 66 and so on to
        // 116 for a stand from 60 to 120.
        for (float angle = from + 1; angle < to; angle += 5)
        {
            Vector3 foot = site.Rope.At(angle, stand.Out + 3.2f, stand.Height + 1.4f);
            Vector3 inwards = -Oval.Outwards(angle);
            site.Surfaces.Beam(foot, foot with { Y = stand.Top + 7.6f }, inwards, 0.22f, Finish.Plain(0.72f, 0.72f, 0.68f));
        }
        site.Surfaces.ClosePart();
    }

    static void BuildPavilion(Site site)
    {
        // At angle 0 the rope crosses the z axis at Along, so this is the z of the balconies'
        // front edge.
        float front = site.Rope.Along + 17.5f;
        new Stand(-24, 24)
        {
            Out = 8,
            Height = 0.45f,
            Wall = 0.25f,
            Rows = 9,
            Rise = 0.42f,
            Seats = new Vector3(0.15f, 0.12f, 0.10f),
            Front = Finish.Gray(Trim.Brick, 0.45f),
            HasCloths = false,
            Full = 0.86f,
        }.Build(site);

        var brick = Finish.Gray(Trim.Brick, 0.95f);
        var white = Finish.Plain(0.80f, 0.79f, 0.74f);
        // The brick body starts 3 metres behind the front, which leaves the balconies their depth.
        site.Surfaces.Box(new(-PavilionHalf, 0, front + 3), new(PavilionHalf, Eaves, front + 14), brick);
        BuildBalcony(site, front, FirstFloor, white);
        BuildBalcony(site, front, FirstFloor + StoreyHeight, white);
        site.Surfaces.Box(new(-PavilionHalf, 12.3f, front - 0.4f), new(PavilionHalf, Eaves, front + 3), white);
        var tiles = Finish.Gray(Trim.Tiles, 0.62f);
        site.Surfaces.PitchedRoof(
            new(-PavilionHalf - 0.6f, Eaves, front - 0.8f),
            new(PavilionHalf + 0.6f, 17.2f, front + 14.5f),
            tiles,
            tiles,
            4
        );
        // The turrets reach from 1.1 metres before the balconies' front to 4.1 behind it. The
        // middle one is taller and carries the clock.
        foreach (float x in (ReadOnlySpan<float>)[-PavilionHalf, 0, PavilionHalf])
            BuildTurret(site, x, front + 1.5f, x == 0 ? 20.5f : 16.5f, x == 0);
        // The solid surfaces end here because the netting before the balconies has holes and must
        // go into a part that allows them.
        site.Surfaces.ClosePart(nextHasHoles: true);
        foreach (float floor in (ReadOnlySpan<float>)[FirstFloor, FirstFloor + StoreyHeight])
            BuildWall(site, front - 0.05f, floor, 1, new Finish(Trim.Net, new Vector3(0.85f)));
        site.ClosePiece();
        foreach (float x in (ReadOnlySpan<float>)[-20, -10, 10, 20])
        {
            // The poles start at 17 metres, just below the roof's top of 17.2, and near the middle
            // of its depth. The flags get the numbers 0, 1, 3 and 4, as no pole stands at x = 0,
            // where the clock turret is.
            var foot = new Vector3(x, 17, front + 6.8f);
            site.Surfaces.Beam(foot, foot + new Vector3(0, 5.5f, 0), -Vector3.UnitZ, 0.1f, white);
            site.Surfaces.Flag(foot + new Vector3(0, 4, 0), new Vector3(2.4f, 0, 0), 1.5f, (int)(x / 10 + 2));
        }
        site.Surfaces.ClosePart();
    }

    static void BuildBalcony(Site site, float front, float level, Finish white)
    {
        // The rooms lie a tenth of a metre before the brick, so that the two surfaces don't
        // coincide and flicker.
        BuildWall(site, front + 2.9f, level + 0.2f, 3.2f, new Finish(Trim.Boxes, new Vector3(0.34f), 0.6f) { Lamp = 0.20f });
        site.Surfaces.Box(new(-PavilionHalf, level - 0.3f, front - 0.2f), new(PavilionHalf, level, front + 3), white);
        // Steps of 4 from -30 to 30 give 16 posts. The extra tenth would keep the last one if
        // another step brought rounding errors.
        for (float x = -PavilionHalf; x <= PavilionHalf + 0.1f; x += 4)
        {
            site.Surfaces.Box(new(x - 0.14f, level, front), new(x + 0.14f, level + 3.8f, front + 0.28f), white);
            site.Surfaces.AddGlint(new(x, level + 3.2f, front - 0.2f), new(0.9f, 0.62f, 0.32f), 0.15f);
        }
        // There are 78 places along a balcony, and about three in four are taken.
        for (float x = -PavilionHalf + 1; x < PavilionHalf - 0.5f; x += 0.75f)
            if (site.Random.NextSingle() < 0.75f)
                site.AddSpectator(new Vector3(x, level, front + 0.9f), 0.8f, site.Random.Next(4) == 0 ? 1 : 0);
    }

    /// <summary>
    /// The pattern runs from 0 to the width in metres, so its scale holds when PavilionHalf
    /// changes.
    /// </summary>
    static void BuildWall(Site site, float z, float bottom, float high, Finish finish) =>
        site.Surfaces.Quad(
            new(-PavilionHalf, bottom, z),
            new(-PavilionHalf, bottom + high, z),
            new(PavilionHalf, bottom + high, z),
            new(PavilionHalf, bottom, z),
            finish,
            0,
            PavilionHalf * 2
        );

    static void BuildTurret(Site site, float x, float z, float tall, bool hasClock)
    {
        const float half = 2.6f;
        site.Surfaces.Box(new(x - half, 0, z - half), new(x + half, tall, z + half), Finish.Gray(Trim.Brick, 1));
        site.Surfaces.Box(
            new(x - half - 0.25f, tall - 0.4f, z - half - 0.25f),
            new(x + half + 0.25f, tall, z + half + 0.25f),
            Finish.Plain(0.80f, 0.79f, 0.74f)
        );
        var top = new Vector3(x, tall + 4.2f, z);
        // Gives the corners in order round the square, and Corner(4) equals Corner(0), so the loop
        // closes without a remainder. Below, the top is passed twice, which folds each quad into a
        // triangle.
        Vector3 Corner(int i) =>
            new(x + ((i + 1) / 2 % 2 == 0 ? -1 : 1) * (half + 0.4f), tall, z + (i / 2 % 2 == 0 ? -1 : 1) * (half + 0.4f));
        for (int i = 0; i < 4; i++)
            site.Surfaces.Quad(Corner(i), top, top, Corner(i + 1), Finish.Gray(Trim.Tiles, 0.55f), 0, 5);
        if (!hasClock)
            return;
        float middle = tall - 3.2f;
        // The field lies towards smaller z. The dial therefore stands 0.06 before the wall, and
        // the hands another 0.05 before the dial.
        float face = z - half - 0.06f;
        site.Surfaces.Quad(
            new(x - 1.5f, middle - 1.5f, face),
            new(x - 1.5f, middle + 1.5f, face),
            new(x + 1.5f, middle + 1.5f, face),
            new(x + 1.5f, middle - 1.5f, face),
            new Finish(Trim.Lamps, new Vector3(0.75f, 0.72f, 0.62f)) { Lamp = 0.15f },
            0,
            1
        );
        // Seen from the field, x grows to the right: the long hand is almost upright and the short
        // one points left and slightly down, at about eight o'clock.
        site.Surfaces.Beam(
            new(x, middle, face - 0.05f),
            new(x + 0.1f, middle + 1.05f, face - 0.05f),
            -Vector3.UnitZ,
            0.12f,
            Finish.Gray(Trim.Plain, 0.02f)
        );
        site.Surfaces.Beam(
            new(x, middle, face - 0.05f),
            new(x - 0.7f, middle - 0.3f, face - 0.05f),
            -Vector3.UnitZ,
            0.14f,
            Finish.Gray(Trim.Plain, 0.02f)
        );
    }
}

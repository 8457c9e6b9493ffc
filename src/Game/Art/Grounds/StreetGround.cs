/*
 * Rings a playing field with a street of houses and brick-ended lanes, people, strings of bulbs
 * and lamp posts, and a town behind. Build lays the ground first, then walks once around the
 * circle and gives each plot to BuildHouse or BuildLane. Places are an angle in degrees and metres
 * outside the rope. Geometry collects in the open part of site.Surfaces until something closes it,
 * so the helpers close parts along the way. Chance comes from site.Random in call order, so an
 * extra or missing draw shifts the later ones.
 */
using System.Numerics;

namespace Zorvanta.Game.Art.Grounds;

/// <summary>A dusty square between old houses.</summary>
static class StreetGround
{
    // How many metres outside the rope the houses stand.
    const float HouseOut = 17;

    // The angle from which the broadcast looks along the pitch, over a low wall.
    const float LongLens = 180;

    /// <summary>
    /// Tints for the washing. BuildWashing draws an index below the length, so colours can come and
    /// go as long as one remains.
    /// </summary>
    static readonly Vector3[] cloths =
    [
        new(0.75f, 0.12f, 0.10f),
        new(0.90f, 0.62f, 0.10f),
        new(0.10f, 0.32f, 0.65f),
        new(0.85f),
        new(0.12f, 0.50f, 0.32f),
        new(0.55f, 0.14f, 0.45f),
    ];

    public static void Build(Site site)
    {
        BuildPavement(site);
        BuildChalkLine(site);
        float angle = 0;
        for (int number = 0; angle < 358; number++)
        {
            // The remainder runs 0, 1, 2, 3, so plots are 6, 6.5, 7 and 7.5 degrees wide in turn,
            // and four of them take 27 degrees.
            float wide = 6 + 0.5f * (number * 5 % 4);
            float next = angle + wide;
            // Snapping to 360 closes the circle and ends the loop. Plot 53 starts at 357 and would
            // reach 363.5, so it is cut to 3 degrees.
            if (next > 358)
                next = 360;
            // The plot across the broadcast's line of sight becomes a lane whatever its number, so
            // that no house blocks the view. It is plot 26, from 174.5 to 181.5 degrees.
            bool isOpen = angle < LongLens && next > LongLens;
            if (number % 5 != 4 && !isOpen)
                BuildHouse(site, angle, next, number);
            else
                BuildLane(site, angle, next);
            angle = next;
        }
        // BuildBulbs decides from these start angles when to close a part, so a new step here
        // needs a new test there.
        for (int i = 0; i < 40; i++)
            BuildBulbs(site, i * 9, i * 9 + 9, HouseOut - 0.2f, 6.4f);
        BuildOnlookers(site);
        foreach (float at in (ReadOnlySpan<float>)[38, 142, 218, 322])
            BuildLampPost(site, at);
        Fittings.BuildBigScreen(site, 14, 8, 1.6f, 5);
        new Town(0, 360) { LowAt = LongLens, RowsInSight = 2 }.Build(site);
    }

    static void BuildChalkLine(Site site)
    {
        for (float angle = 0; angle < 360; angle += 3)
        {
            site.Band(angle, angle + 3, (-0.06f, 0.02f), (0.08f, 0.02f), Finish.Gray(Trim.Concrete, 0.75f));
            // Steps of 3 are exact in floating point, so this lets 0, 15, 30 and so on through,
            // for 24 blocks. They lie along x and z and do not turn with the rope.
            if (angle % 15 != 0)
                continue;
            var at = site.Rope.At(angle, 0.3f);
            site.Surfaces.Box(at - new Vector3(0.12f, 0, 0.07f), at + new Vector3(0.12f, 0.09f, 0.07f), Finish.Plain(0.42f, 0.13f, 0.08f));
        }
        site.Surfaces.ClosePart();
    }

    static void BuildPavement(Site site)
    {
        const float kerb = HouseOut - 4.5f;
        const float high = 0.14f;
        var stone = Finish.Plain(0.42f, 0.38f, 0.33f);
        for (float angle = 0; angle < 360; angle += 3)
        {
            site.Band(angle, angle + 3, (kerb, -0.1f), (kerb, high), stone with { Open = 0.8f });
            site.Band(angle, angle + 3, (kerb, high), (kerb + 0.3f, high), stone);
            // The strips start 12.8 m out and the tenth ends at 27.8 m, past the lanes' back walls
            // at 26 m and the inner edge of the town's land at 27 m.
            for (float from = kerb + 0.3f; from < HouseOut + 10; from += 1.5f)
                site.Band(
                    angle,
                    angle + 3,
                    (from, high),
                    (from + 1.5f, high),
                    new Finish(Trim.Concrete, new Vector3(0.33f, 0.29f, 0.245f))
                );
            // Makes six parts of 60 degrees. The last step, 357, matches too, so no paving is left
            // in the open part.
            if (angle % 60 == 57)
                site.Surfaces.ClosePart();
        }
    }

    static void BuildHouse(Site site, float from, float to, int number)
    {
        float middle = (from + to) / 2;
        // The straight distance between the plot's two front corners, so that neighbouring houses
        // meet there.
        float wide = Vector3.Distance(site.Rope.At(from, HouseOut), site.Rope.At(to, HouseOut));
        var house = new TownHouse(site.Surfaces, number, wide, deep: 11);
        // The house is built in a frame of its own. Balconies and terrace are laid out by angle
        // around the rope, so they stay outside this callback.
        site.Place(middle, HouseOut, _ => house.Build());
        for (int storey = 0; storey < house.Storeys; storey++)
            if (house.HasBalcony(storey))
                BuildBalcony(site, from, to, TownHouse.ShopHeight + storey * TownHouse.Storey);
        if (house.HasTerrace)
            BuildTerrace(site, from, to, house.Top, number);
        site.ClosePiece();
    }

    static void BuildTerrace(Site site, float from, float to, float level, int number)
    {
        if (number % 2 == 0)
            BuildWashing(site, from, to, level + 0.2f);
        // Seven evenly spaced places, each taken with a chance of 3 in 5, so about four people
        // stand here.
        for (int i = 0; i < 7; i++)
            if (site.Random.Next(5) > 1)
                site.AddSpectator(
                    site.Rope.At(from + (to - from) * (i + 0.5f) / 7, HouseOut + 0.8f, level),
                    0.9f,
                    site.Random.Next(5) == 0 ? 1 : 0,
                    stands: true
                );
    }

    static void BuildBalcony(Site site, float from, float to, float level)
    {
        // A tenth of the plot stays free at both ends, which keeps the balconies of neighbours
        // apart: a plot of 6 degrees gets a balcony of 4.8.
        float inset = (to - from) * 0.1f;
        var slab = Finish.Plain(0.55f, 0.50f, 0.43f);
        from += inset;
        to -= inset;
        site.Band(from, to, (HouseOut - 1.3f, level - 0.18f), (HouseOut - 1.3f, level), slab);
        site.Band(from, to, (HouseOut - 1.3f, level), (HouseOut, level), slab);
        site.BackBand(from, to, (HouseOut - 1.3f, level - 0.18f), (HouseOut, level - 0.18f), slab with { Open = 0.4f });
        var rail = Finish.Gray(Trim.Plain, 0.05f);
        site.Band(from, to, (HouseOut - 1.28f, level + 0.95f), (HouseOut - 1.28f, level + 1.02f), rail);
        // Seventeen bars for sixteen gaps, so that the rail has one at both ends.
        for (int i = 0; i <= 16; i++)
        {
            float at = from + (to - from) * i / 16;
            site.Surfaces.Beam(
                site.Rope.At(at, HouseOut - 1.28f, level),
                site.Rope.At(at, HouseOut - 1.28f, level + 1),
                -Oval.Outwards(at),
                0.045f,
                rail
            );
        }
        // Each fifth of the balcony holds a person with a chance of 2 in 3, at a random spot
        // within it, between the wall and the rail.
        for (int i = 0; i < 5; i++)
            if (site.Random.Next(3) > 0)
                site.AddSpectator(
                    site.Rope.At(from + (to - from) * (i + site.Random.NextSingle()) / 5, HouseOut - 0.7f, level),
                    0.85f,
                    site.Random.Next(5) == 0 ? 1 : 0
                );
    }

    static void BuildWashing(Site site, float from, float to, float level)
    {
        for (int i = 0; i < 6; i++)
        {
            float at = from + (to - from) * (i + 0.3f) / 6;
            // The caller has already added 0.2 m, so the cloth hangs from 2.1 m above the terrace.
            // At most 1.3 m long, it ends at least 0.8 m above the floor.
            Vector3 hung = site.Rope.At(at, HouseOut + 3, level + 1.9f);
            Vector3 right = Oval.Onwards(at);
            float wide = 0.5f + 0.35f * site.Random.NextSingle();
            float high = 0.7f + 0.6f * site.Random.NextSingle();
            site.Surfaces.Quad(
                hung - new Vector3(0, high, 0),
                hung,
                hung + right * wide,
                hung + right * wide - new Vector3(0, high, 0),
                new Finish(Trim.Canvas, cloths[site.Random.Next(cloths.Length)]) { Sway = 0.02f },
                0,
                wide
            );
        }
    }

    static void BuildLane(Site site, float from, float to)
    {
        Vector3 left = site.Rope.At(from, HouseOut + 9);
        Vector3 right = site.Rope.At(to, HouseOut + 9);
        // Taken on the straight wall and not on the rope's curve, which bulges outwards behind it
        // and would hide the chalk.
        Vector3 middle = (left + right) / 2;
        site.Surfaces.Wall(left, right, 3, new Finish(Trim.Brick, new Vector3(0.85f)));
        var across = Vector3.Normalize(right - left);
        var chalk = Finish.Gray(Trim.Plain, 0.85f);
        var front = middle - Oval.Outwards((from + to) / 2) * 0.06f;
        for (int i = -1; i <= 1; i++)
            site.Surfaces.Beam(
                front + across * i * 0.13f,
                Up(front, 0.75f) + across * i * 0.13f,
                -Oval.Outwards((from + to) / 2),
                0.045f,
                chalk
            );
        // Leaves need a part with holes, and the brick must not share it. The close after the tree
        // sets the flag back, even in the open lane, which gets no tree.
        site.Surfaces.ClosePart(nextHasHoles: true);
        if (from > LongLens || to < LongLens)
            Plants.AddTree(site, site.Rope.At((from + to) / 2, HouseOut + 13), 9 + 3 * site.Random.NextSingle());
        site.Surfaces.ClosePart();
    }

    static void BuildBulbs(Site site, float from, float to, float outwards, float height)
    {
        const int bulbs = 12;
        var glass = new Finish(Trim.Plain, new Vector3(1, 0.72f, 0.34f)) { Lamp = 1, Glow = 0.1f };
        for (int i = 0; i < bulbs; i++)
        {
            float share = (i + 0.5f) / bulbs;
            // A parabola that is 0 at both ends and 1.3 m in the middle. The first bulb hangs 0.21
            // m down, the sixth 1.29 m.
            float sag = 4 * share * (1 - share) * 1.3f;
            float angle = from + (to - from) * share;
            var at = site.Rope.At(angle, outwards - 1.4f, height - sag);
            site.Surfaces.Beam(at, Up(at, 0.16f), -Oval.Outwards(angle), 0.14f, glass);
        }
        // True for 36, 81 and so on up to 351, so five strings share a part and the last string
        // closes the last one.
        if (from % 45 == 36)
            site.Surfaces.ClosePart();
    }

    static void BuildOnlookers(Site site)
    {
        for (int i = 0; i < 170; i++)
        {
            float angle = site.Random.NextSingle() * 360;
            float nearest = MathF.Abs(angle - 270) < 5 ? 4.5f : 2.5f; // the batting side's bench stands there
            site.AddSpectator(site.Rope.At(angle, nearest + 10 * site.Random.NextSingle()), 0.95f, site.Random.Next(4) == 0 ? 1 : 0);
        }
        site.CloseBlock();
    }

    static void BuildLampPost(Site site, float angle)
    {
        Vector3 foot = site.Rope.At(angle, 12);
        Vector3 inwards = -Oval.Outwards(angle);
        Vector3 head = Up(foot, 13);
        site.Surfaces.Beam(foot, head, inwards, 0.3f, Finish.Gray(Trim.Metal, 0.25f));
        Vector3 half = Oval.Onwards(angle) * 1.6f;
        Vector3 up = new(0, 0.9f, 0);
        // The top of the post is the middle of the panel, which therefore reaches from 12.1 to
        // 13.9 m above the foot.
        site.Surfaces.Plate(head, half, up, new Finish(Trim.Lamps, new Vector3(1)) { Lamp = 1 }, 0, 4);
        site.Surfaces.ClosePart();
    }

    static Vector3 Up(Vector3 place, float metres) => place with { Y = place.Y + metres };
}

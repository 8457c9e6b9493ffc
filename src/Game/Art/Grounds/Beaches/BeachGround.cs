/*
 * Builds three beach grounds that share one base. Each public method calls BuildCommon first,
 * which sets the sea, rope, lamps, bar, onlookers and grove, and then adds its own huts, pier or
 * rocks. Things on land are placed by angle and distance from the rope, and things on the water by
 * Shore.At, with x and the distance offshore. AddLeaningPalms and AddSails come last and end their
 * own parts, so whatever is added later starts a new one.
 */
using System.Numerics;

namespace Zorvanta.Game.Art.Grounds.Beaches;

/// <summary>The three beaches, with the sea behind the batsman.</summary>
static class BeachGround
{
    public static void BuildPalmCove(Site site)
    {
        BuildCommon(site, hasLanterns: false);
        // Two rows of nine huts. i runs on into the second row, so that one starts at 220 + 9 *
        // 3.6 = 252.4 degrees and ends at 281.2.
        for (int i = 0; i < 18; i++)
            site.Place((i < 9 ? 74 : 220) + i * 3.6f, 17, hut => BeachBuildings.AddHut(hut, Furniture.BrightColor(i)));
        site.Place(-11, 7.5f, BeachBuildings.AddLifeguardTower, 20);
        site.Surfaces.ClosePart();
        AddLeaningPalms(site, [-21, -18.5f, 23, 27]);
        AddSails(site, [(-22, 130), (62, 190), (-95, 260), (140, 170), (15, 380)]);
    }

    public static void BuildLanternPier(Site site)
    {
        BuildCommon(site, hasLanterns: true);
        // The distance offshore is negative, so the pier starts on the beach and runs out from
        // there.
        site.Surfaces.Place(Shore.At(-46, -9), 24, () => BeachBuildings.AddPier(site.Surfaces, 75));
        site.Surfaces.ClosePart();
        foreach (float angle in (ReadOnlySpan<float>)[68, 92, 116, 244, 268, 290])
            site.Place(angle, 17, static shack => BeachBuildings.AddShack(shack, 10));
        site.Surfaces.ClosePart();
        AddLeaningPalms(site, [22, 25, 29]);
        AddSails(site, [(70, 150), (120, 260)]);
    }

    public static void BuildFishersPoint(Site site)
    {
        BuildCommon(site, hasLanterns: false);
        float[] boats = [-19, -13, 10, 20, 26, 34, -33, 52, -56];
        for (int i = 0; i < boats.Length; i++)
            site.Place(
                boats[i],
                7 + MathF.Abs(boats[i]) / 9,
                boat => Boats.AddHull(boat, 6.5f, Furniture.BrightColor(i)),
                site.Between(-40, 40)
            );
        site.Surfaces.ClosePart();
        var point = Shore.At(-52, 120);
        for (int i = 0; i < 46; i++)
        {
            // One number sets both place and size, so rocks grow from at most 3 near the beach to
            // as much as 5.5 at the point.
            float share = site.Random.NextSingle();
            // The factor 1.3 reaches the end at a share of 0.77, so nearly a quarter of the rocks
            // pile up around the point, under the lighthouse.
            var along = Vector3.Lerp(Shore.At(-75, 8), point, MathF.Min(share * 1.3f, 1));
            BeachBuildings.AddRock(
                site,
                along + new Vector3(site.Between(-9, 9), 0, site.Between(-7, 7)),
                site.Between(1.5f, 3) + 2.5f * share
            );
        }
        Lighthouse.Build(site, point with { Y = 1 }, 0.62f);
        // As i runs on, the second row stands at 250 to 277 degrees, not at 214.
        for (int i = 0; i < 8; i++)
            site.Place((i < 4 ? 80 : 214) + i * 9, 18, static hut => BeachBuildings.AddShack(hut, 4));
        site.Surfaces.ClosePart();
        AddLeaningPalms(site, [30, -27]);
        AddSails(site, [(20, 110), (95, 220), (-10, 330)]);
    }

    static void BuildCommon(Site site, bool hasLanterns)
    {
        site.Sea = Shore.Sea();
        Fittings.BuildPlainRope(site, new Vector3(0.85f, 0.16f, 0.06f));
        Fittings.BuildLampPoles(site, 50, 12, 22);
        for (float from = 30; from < 330; from += 75)
            Furniture.AddGarland(site, from, from + 75, 4.6f, 2.6f, hasLanterns);
        Fittings.BuildBigScreen(site, 38, 9, 1.6f, 6);
        site.Place(180, 17, static shack => BeachBuildings.AddShack(shack, 16));
        site.Surfaces.ClosePart();
        AddOnlookers(site);
        AddGrove(site);
    }

    // Many on the land side, and few behind the batsman, so that the ball is seen against a clear sea.
    static void AddOnlookers(Site site)
    {
        // Nine stretches from 9 to 351 degrees. The 18 degrees left open behind the batsman get
        // only the four small groups placed below.
        for (float from = 9; from < 350; from += 38)
        {
            // Only the stretches starting at 9 and 313 count as near the batsman.
            int groups = from is < 30 or > 310 ? 9 : 22;
            for (int i = 0; i < groups; i++)
            {
                float angle = site.Between(from, from + 38);
                // Reads the count to tell the two kinds apart: near the batsman people stay within
                // 7 m, elsewhere within 14 m. A small count above 9 would spread them too.
                float outwards = site.Between(5, groups > 9 ? 14 : 7);
                if (site.Random.Next(2) == 0)
                    AddPicnic(site, angle, outwards);
                else
                    site.AddGroup(angle, outwards, 2 + site.Random.Next(4), stands: true);
            }
            site.ClosePiece();
        }
        foreach (float angle in (ReadOnlySpan<float>)[-8.2f, -5.6f, 5.4f, 8])
            if (angle > 0)
                site.AddGroup(angle, 4.5f, 3, stands: true);
            else
                AddPicnic(site, angle, 5);
        site.ClosePiece();
    }

    static void AddPicnic(Site site, float angle, float outwards)
    {
        var towel = new Finish(Trim.Canvas, Furniture.BrightColor(site.Random.Next()));
        site.Place(
            angle,
            outwards,
            sand => sand.Plate(new(0, 0.04f, 0), new(1.2f, 0, 0), new(0, 0, 0.9f), towel, 0, 2),
            site.Between(-20, 20)
        );
        // People who sit are lowered by 0.36 m, and they share the place of the towel.
        site.AddGroup(angle, outwards, 1 + site.Random.Next(3), stands: false, height: -0.36f);
        // Two picnics in three have a parasol, set a little to the side and behind.
        if (site.Random.Next(3) > 0)
            Banks.AddParasol(site, site.Rope.At(angle + 0.7f, outwards + 0.8f), Furniture.BrightColor(site.Random.Next()));
    }

    static void AddGrove(Site site)
    {
        for (float from = 75; from < 285; from += 30)
        {
            Plants.AddShrubs(site, from, from + 30, 26, 2.6f);
            // The taller second row stands further out, from 105 to 255 degrees only, so the grove
            // gets lower towards its ends.
            if (from is >= 105 and < 255)
                Plants.AddShrubs(site, from, from + 30, 44, 6.5f);
            // The flag applies to the part that starts here, so it has to be set before the first
            // palm is added.
            site.Surfaces.ClosePart(nextHasHoles: true);
            // Each palm has its own slot of 2.5 degrees and a random place in it, which avoids
            // both clumps and bare stretches.
            for (int i = 0; i < 12; i++)
                Palm.Add(site, site.Rope.At(from + (i + site.Random.NextSingle()) * 2.5f, site.Between(20, 40)), site.Between(8, 15));
        }
        site.Surfaces.ClosePart();
    }

    // Palms frame the batsman, bent towards him by the wind.
    static void AddLeaningPalms(Site site, float[] angles)
    {
        site.Surfaces.ClosePart(nextHasHoles: true);
        // The sideways lean has the opposite sign to the angle: at 22 degrees it is -4 to -1, at
        // -21 it is 1 to 4. An angle of 0 would give none.
        foreach (float angle in angles)
            Palm.Add(site, site.Rope.At(angle, site.Between(6, 8)), site.Between(6, 9), new(-MathF.Sign(angle) * site.Between(1, 4), 0, 1));
        site.Surfaces.ClosePart();
    }

    static void AddSails(Site site, (float X, float Offshore)[] moorings)
    {
        foreach (var (x, offshore) in moorings)
        {
            site.Surfaces.Place(Shore.At(x, offshore), site.Between(-30, 30), () =>
                Boats.AddSailingBoat(site.Surfaces, 8, Furniture.BrightColor((int)x))
            );
            site.Surfaces.ClosePart();
        }
    }
}

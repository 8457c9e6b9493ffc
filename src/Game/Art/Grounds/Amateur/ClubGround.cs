/*
 * Dresses the site as a village club: Build lays the land first, then puts the fittings, pavilion,
 * trees and houses on it. Positions are an angle in degrees round the rope and a distance
 * outwards, and angles may run below 0 or past 360. AddBenches and AddVillage fill the ring in
 * loops and end a piece or part every few items, so that nothing they add stays open when they
 * return.
 */
using System.Numerics;

namespace Zorvanta.Game.Art.Grounds.Amateur;

/// <summary>A club on the village green.</summary>
static class ClubGround
{
    const float Pavilion = -15;
    const float PavilionOut = 15;

    static readonly Vector3[] plasters = [new(0.80f, 0.74f, 0.60f), new(0.78f, 0.52f, 0.42f), new(0.82f, 0.80f, 0.76f)];

    public static void Build(Site site)
    {
        Fittings.BuildLand(site, 4.6f, new Finish(Trim.Grass, new Vector3(0.46f, 0.58f, 0.26f)));
        Fittings.BuildPlainRope(site, new Vector3(0.85f));
        Fittings.BuildLampPoles(site, 42, 14, 26);
        Fittings.BuildSightScreens(site, 6.4f, new Vector3(0.018f, 0.032f, 0.024f));
        // From -12 to 342 is 354 degrees, and the 6 left open are centred on -15, where the
        // pavilion stands.
        Furniture.AddFence(site, -12, 342, 4.4f, 1.05f, new Vector3(0.85f));
        site.Place(Pavilion, PavilionOut, Buildings.AddPavilion);
        site.AddGroup(Pavilion - 5, PavilionOut - 2.4f, 7, stands: true, height: 0.6f);
        site.AddGroup(Pavilion + 5, PavilionOut - 2.4f, 6, stands: true, height: 0.6f);
        Tents.Add(site, 22, 13, 8, new Vector3(0.06f, 0.26f, 0.14f));
        Fittings.BuildBigScreen(site, 12, 10, 1.8f, 7);
        Furniture.AddGarland(site, 15, 37.5f, 7.5f, 3, hasLamps: false);
        site.CloseBlock();
        AddBenches(site);
        AddVillage(site);
        for (float from = 30; from < 330; from += 75)
            Plants.AddShrubs(site, from, from + 75, 20, 2.4f);
        // The two woods meet at 205 and end at 372 (that is 12) and 20, which leaves the church at
        // 15 in the gap.
        Plants.AddWood(site, 205, 372, 30, 24, 60, static random => 11 + 9 * random.NextSingle());
        Plants.AddWood(site, 20, 205, 50, 20, 52, static random => 11 + 8 * random.NextSingle());
    }

    static void AddBenches(Site site)
    {
        for (int i = 0; i < 40; i++)
        {
            float angle = 9 + i * 8.3f;
            if (MathF.Abs(angle - 180) < 8)
                continue; // the sight screen stands there
            Furniture.AddBench(site, angle, 5.6f, site.Random.Next(4), new Vector3(0.07f, 0.22f, 0.12f));
            if (site.Random.Next(2) == 0)
                site.AddGroup(angle + 3.5f, 5, 2 + site.Random.Next(4), stands: true);
            // Closes after i = 4, 9 and so on to 39. The two benches skipped at 175 and 183.3
            // degrees are i = 20 and 21, so no closing is lost.
            if (i % 5 != 4)
                continue;
            site.ClosePiece();
        }
    }

    static void AddVillage(Site site)
    {
        site.Place(15, 78, Buildings.AddChurch, -10);
        site.Surfaces.ClosePart();
        for (int i = 0; i < 15; i++)
        {
            // The lambda reads i when it runs, so it must be called before the loop moves on.
            site.Place(
                38 + i * 11,
                site.Between(28, 36),
                house => Buildings.AddCottage(house, plasters[i % plasters.Length]),
                site.Between(-15, 15)
            );
            if (i % 3 == 2)
                site.Surfaces.ClosePart();
        }
    }
}

/*
 * Dresses the site as a school field, with buildings and vehicles in front and fence, shrubs and
 * trees around the rest. Build places everything by angle and distance from the rope, and ends
 * parts between the larger things. AddParents then scatters small groups at fixed angles, with
 * benches by chance.
 */
using System.Numerics;

namespace Zorvanta.Game.Art.Grounds.Amateur;

/// <summary>The field behind a school.</summary>
static class SchoolGround
{
    public static void Build(Site site)
    {
        Fittings.BuildLand(site, 4.6f, new Finish(Trim.Grass, new Vector3(0.60f, 0.58f, 0.34f)));
        Fittings.BuildPlainRope(site, new Vector3(0.8f));
        Fittings.BuildLampPoles(site, 44, 12, 20);
        site.Place(-4, 30, Buildings.AddSchool, 4);
        site.Place(20, 20, static bus => Buildings.AddVehicle(bus, 10, 2.9f, new(0.85f, 0.50f, 0.03f)), -12);
        site.Surfaces.ClosePart();
        for (int i = 0; i < 5; i++)
            site.Place(-27 - i * 4.2f, 19, car => Buildings.AddVehicle(car, 4.2f, 1.45f, Furniture.BrightColor(i) * 0.6f), 25);
        site.Surfaces.ClosePart();
        foreach (float angle in (ReadOnlySpan<float>)[95, 265, 168])
        {
            site.Place(angle, 9, Buildings.AddGoal);
            site.Surfaces.ClosePart();
        }
        Fittings.BuildBigScreen(site, 12, 8, 1, 4.5f);
        AddParents(site);
        // The fence leaves -48 to 30 degrees open, where the school, the bus and the five cars
        // stand (the last car is at -43.8).
        Furniture.AddFence(site, 30, 312, 17, 1.5f, new Vector3(0.05f, 0.16f, 0.09f));
        // With the next call this leaves -8 to 2 free before the school. The loop below ends at
        // 310, which is -50, so the ring joins up.
        Plants.AddShrubs(site, -50, -8, 25, 1.3f);
        Plants.AddShrubs(site, 2, 30, 25, 1.3f);
        for (float from = 30; from < 310; from += 70)
            Plants.AddShrubs(site, from, from + 70, 21, 2.8f);
        Plants.AddWood(site, 18, 335, 28, 26, 84, static random => 9 + 8 * random.NextSingle());
    }

    static void AddParents(Site site)
    {
        foreach (float angle in (ReadOnlySpan<float>)[-16, -9, 7, 18, 27, 62, 120, 190, 204, 290, 322])
        {
            // Half of the spots get a bench, but each one gets a group.
            if (site.Random.Next(2) == 0)
                Furniture.AddBench(site, angle, 5.2f, 1 + site.Random.Next(3), new Vector3(0.30f, 0.19f, 0.10f));
            site.AddGroup(angle + 2.6f, 4.8f, 1 + site.Random.Next(3), stands: true);
            site.ClosePiece();
        }
    }
}

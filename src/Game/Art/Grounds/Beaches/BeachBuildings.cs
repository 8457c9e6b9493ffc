/*
 * Models for the beach grounds, put together from boxes, tubes, plates and roofs. The buildings
 * are drawn around the origin of the builder they are given, so the caller has to place that
 * builder first. AddRock is different: it takes a site and a foot, and draws its shape from the
 * site's random numbers. Parts overlap slightly or stand a few centimetres apart, which hides gaps
 * and keeps faces out of one plane.
 */
using System.Numerics;

namespace Zorvanta.Game.Art.Grounds.Beaches;

/// <summary>
/// What is built on a beach, from boxes between two opposite corners in metres. Each thing has its own origin, and its front looks towards
/// −z.
/// </summary>
static class BeachBuildings
{
    static readonly Finish white = Finish.Gray(Trim.Planks, 0.85f);
    static readonly Finish timber = new(Trim.Planks, new(0.26f, 0.17f, 0.10f));
    static readonly Finish thatch = new(Trim.Metal, new(0.46f, 0.31f, 0.13f));

    /// <summary>Boards on a plinth, with a white door, a gabled roof and a lantern.</summary>
    public static void AddHut(SurfaceBuilder hut, Vector3 color)
    {
        var boards = new Finish(Trim.Metal, color);
        hut.Box(new(-1.9f, 0, -2.4f), new(1.9f, 0.3f, 1.7f), timber);
        hut.Box(new(-1.6f, 0.3f, -1.6f), new(1.6f, 2.7f, 1.6f), boards);
        // The door stands 0.06 m before the wall, so that the boards do not show through.
        hut.Plate(new(0, 1.3f, -1.66f), new(0.55f, 0, 0), new(0, 1, 0), white, 0, 1);
        // The roof is built a quarter turn round, so its x runs along the hut's z: it reaches 1.8
        // m to front and back and 1.9 m to the sides. It starts 0.05 m below the top of the walls,
        // which closes the seam.
        hut.Place(Vector3.Zero, 90, () => hut.PitchedRoof(new(-1.8f, 2.65f, -1.9f), new(1.8f, 4, 1.9f), white, boards));
        Furniture.AddLantern(hut, new(0, 3.1f, -2), 1);
    }

    /// <summary>A bar: lit shelves, a counter and posts under a roof of thatch, hung with lanterns.</summary>
    public static void AddShack(SurfaceBuilder shack, float wide)
    {
        float half = wide / 2;
        shack.Box(new(-half, 0, 1.6f), new(half, 3, 3), new Finish(Trim.Boxes, new(0.55f, 0.42f, 0.3f)) { Lamp = 0.4f });
        shack.Box(new(-half, 0, -1.4f), new(half, 1.1f, -0.8f), thatch);
        // Five posts: a width of 10 puts them at -5, -2.5, 0, 2.5 and 5. The extra 0.1 keeps the
        // last one if the sum is rounded up.
        for (float x = -half; x <= half + 0.1f; x += half / 2)
            shack.Tube(new(x, 0, -2), new(x, 3, -2), 0.11f, 0.11f, timber);
        shack.PitchedRoof(new(-half - 1.2f, 2.9f, -3), new(half + 1.2f, 5.8f, 4), thatch, thatch, 3.4f);
        // One lantern for each metre, both ends included, so a width of 4 has five. Only a whole
        // number of metres puts the last one at the far corner.
        for (int i = 0; i <= wide; i++)
            Furniture.AddLantern(shack, new(i - half, 2.85f, -2.9f), i);
    }

    /// <summary>A cabin with windows all round, on four legs, with a flag on its roof.</summary>
    public static void AddLifeguardTower(SurfaceBuilder tower)
    {
        foreach (var leg in (ReadOnlySpan<Vector3>)[new(-1, 0, -1), new(1, 0, -1), new(1, 0, 1), new(-1, 0, 1)])
        {
            // The foot is further out than the top, so the legs lean inwards, and they end inside
            // the floor.
            tower.Tube(leg * 1.7f, leg * 1.2f + new Vector3(0, 2.6f, 0), 0.09f, 0.09f, white, 4);
            // The upper end is the leg's corner turned by 90 degrees: the brace from (-1, -1)
            // rises to (1, -1). Four braces thus go once round the tower.
            tower.Tube(leg * 1.6f, new Vector3(-leg.Z * 1.2f, 2.5f, leg.X * 1.2f), 0.05f, 0.05f, white, 4);
        }
        var red = new Finish(Trim.Planks, new(0.75f, 0.08f, 0.06f));
        tower.Box(new(-1.8f, 2.5f, -1.8f), new(1.8f, 2.7f, 1.8f), white);
        tower.Box(new(-1.2f, 2.7f, -1.2f), new(1.2f, 3.7f, 1.2f), red);
        tower.Box(new(-1.15f, 3.7f, -1.15f), new(1.15f, 4.6f, 1.15f), new Finish(Trim.Boxes, new(0.5f)) { Lamp = 0.4f });
        tower.PitchedRoof(
            new(-1.7f, 4.6f, -1.7f),
            new(1.7f, 5.5f, 1.7f),
            Finish.Plain(0.9f, 0.6f, 0.05f),
            Finish.Plain(0.9f, 0.6f, 0.05f),
            1.6f
        );
        tower.Tube(new(0, 5.4f, 0), new(0, 7.4f, 0), 0.04f, 0.04f, white, 3);
        tower.Flag(new(0, 6.5f, 0), new(1.3f, 0, 0), 0.85f, 1);
    }

    /// <summary>A deck on posts with rails and lanterns, and a round hall at its end.</summary>
    public static void AddPier(SurfaceBuilder pier, float length)
    {
        const float deck = 2.8f;
        const float bay = 5;
        pier.Box(new(-2.2f, deck - 0.35f, 0), new(2.2f, deck, length), white);
        // A row stands at both ends: a length of 75 has 16 rows, from 0 to 75.
        for (float z = 0; z <= length; z += bay)
            foreach (float x in (ReadOnlySpan<float>)[-2, 2])
            {
                pier.Tube(new(x, 0, z), new(x, deck, z), 0.2f, 0.2f, timber, 4);
                // Braces and rails reach one bay ahead. Those of the last row run up to 5 m past
                // the deck and end inside the round hall.
                pier.Tube(new(x, 0.4f, z), new(x, deck - 0.4f, z + bay), 0.07f, 0.07f, timber, 3);
                pier.Tube(new(x, deck + 1, z), new(x, deck + 1, z + bay), 0.05f, 0.05f, white, 3);
                pier.Tube(new(x, deck, z), new(x, deck + 2.6f, z), 0.06f, 0.05f, white, 3);
                Furniture.AddLantern(pier, new(x, deck + 3.2f, z), (int)(z / bay), 0.3f);
            }
        // Middle of the hall, 6 m past the end of the deck. Its floor has a radius of 8.5 m, so it
        // overlaps the deck by 2.5 m.
        Vector3 Head(float height) => new(0, height, length + 6);
        pier.Tube(Head(0), Head(deck - 0.4f), 6, 6, timber with { Open = 0.5f }, 10);
        pier.Tube(Head(deck - 0.4f), Head(deck + 0.4f), 8.5f, 8.5f, white, 10);
        pier.Tube(Head(deck), Head(deck + 4), 6.5f, 6.5f, new Finish(Trim.Boxes, new(0.6f, 0.5f, 0.4f)) { Lamp = 0.7f }, 10);
        var roof = Finish.Plain(0.08f, 0.36f, 0.36f) with { Lamp = 0.04f };
        pier.Tube(Head(deck + 4), Head(deck + 6.4f), 8.2f, 2.6f, roof, 10);
        pier.Tube(Head(deck + 6.4f), Head(deck + 10), 2.6f, 0.05f, roof, 10);
    }

    /// <summary>Rings of a leaning shape that gets narrower.</summary>
    public static void AddRock(Site site, Vector3 foot, float size)
    {
        var stone = new Finish(Trim.Plain, new Vector3(0.17f, 0.13f, 0.115f) * site.Between(0.7f, 1.2f));
        // The axis of the rock from foot to tip. Its height is 0.7 to 1 times size, and it leans
        // up to a fifth of that each way along x and z.
        var lean = new Vector3(site.Between(-0.2f, 0.2f), 1, site.Between(-0.2f, 0.2f)) * size * site.Between(0.7f, 1);
        int sides = 5 + site.Random.Next(3);
        // Heights are shares of the axis and radii shares of size. The first ring is below the
        // foot, so no gap shows on uneven ground, and the last is almost a point.
        ReadOnlySpan<(float Height, float Radius)> rings = [(-0.2f, 0.95f), (0.4f, 1), (0.82f, 0.66f), (1, 0.02f)];
        for (int i = 0; i + 1 < rings.Length; i++)
            site.Surfaces.Tube(
                foot + lean * rings[i].Height,
                foot + lean * rings[i + 1].Height,
                size * rings[i].Radius,
                size * rings[i + 1].Radius,
                stone,
                sides
            );
    }
}

/*
 * Builds one street house from painted quads, boxes and tubes, which it adds to the surface
 * builder it is given. The house number takes the place of dice: its remainders pick the plaster,
 * the paint, the storeys, the bay, the balconies and the kind of roof, so the same number and size
 * give the same house. Build puts the storeys on the shop, then closes the sides and the back up
 * to Top, where the roof begins. The number must not be negative, because its remainders index the
 * colour arrays.
 */
using System.Numerics;

namespace Zorvanta.Game.Art.Grounds;

/// <summary>An old house on a street. It is built around the middle of its front, which looks along −z. Lengths are metres.</summary>
sealed class TownHouse(SurfaceBuilder surfaces, int number, float wide, float deep)
{
    /// <summary>
    /// This equals the height of the Shops row in Trims, and Storey is half of the 6 m Houses row,
    /// which keeps the paint of the storeys unstretched in height. Change the rows and these
    /// lengths together.
    /// </summary>
    public const float ShopHeight = 3.6f;
    public const float Storey = 3;

    // Where the sign and the stripes under it begin on the paint of the shops. Below them is the room with its goods.
    const float SignFrom = 0.79f;
    const float StripesFrom = 0.66f;

    static readonly Vector3[] awnings =
    [
        new(0.62f, 0.10f, 0.08f),
        new(0.10f, 0.30f, 0.42f),
        new(0.75f, 0.48f, 0.08f),
        new(0.10f, 0.32f, 0.16f),
    ];
    static readonly Vector3[] plasters = [new(0.70f, 0.62f, 0.50f), new(0.60f, 0.54f, 0.48f), new(0.74f, 0.68f, 0.59f)];

    readonly float left = -wide / 2;
    readonly float right = wide / 2;
    readonly Finish stone = new(Trim.Plain, plasters[number % plasters.Length]);

    /// <summary>
    /// The product comes before the remainder, so there are 2, 3 or 4 storeys: number 4 gives 28 %
    /// 3 = 1, hence 3. A house with a bay has 3, because HasBay picks the same numbers.
    /// </summary>
    public int Storeys { get; } = 2 + number * 7 % 3;

    public float Top => ShopHeight + Storeys * Storey;

    bool HasBay => number % 3 == 1;

    /// <summary>
    /// Numbers 2, 6, 10 and so on get the tiled roof instead.
    /// </summary>
    public bool HasTerrace => number % 4 != 2;

    /// <summary>Every second storey has a balcony, unless a bay is in its way.</summary>
    public bool HasBalcony(int storey) => !HasBay && (number + storey) % 2 == 0;

    public void Build()
    {
        BuildShop();
        for (int storey = 0; storey < Storeys; storey++)
            BuildStorey(storey);
        BuildSides();
        if (HasTerrace)
            BuildFlatRoof();
        else
            BuildTiledRoof();
    }

    void BuildShop()
    {
        const float inside = 1.5f;
        const float lintel = 2.8f;
        const float pillar = 0.4f;
        // A shop takes 5 m of the 40 m Shops row, so house 8 has the same paint as house 0. Those
        // 5 m are spread over the whole front, however wide it is.
        float shop = number * 5;
        var room = new Finish(Trim.Shops, new Vector3(0.72f), 0.7f) { Lamp = 0.035f };
        AddFront(left, right, 0, lintel, inside, room, shop, shop + 5, 0, StripesFrom, room with { Open = 0.45f });
        AddFront(left, right, lintel, ShopHeight, -0.12f, room with { Open = 1 }, shop, shop + 5, SignFrom, 1);
        // The sign hangs 0.12 m before the front and the painted room stands 1.5 m behind it. This
        // ceiling closes the gap between them.
        AddUnderside(left, right, lintel, -0.12f, inside, stone with { Open = 0.35f });
        foreach (float at in (ReadOnlySpan<float>)[left, -pillar / 2, right - pillar])
            surfaces.Box(new(at, 0, -0.1f), new(at + pillar, lintel, 0.3f), stone with { Open = 0.85f });
        BuildAwning(shop);
        PutOutGoods();
    }

    void BuildAwning(float shop)
    {
        // A place on z, so it is negative towards the street; AddLedge takes its reach as a
        // positive length.
        const float reach = -1.75f;
        var cloth = new Finish(Trim.Shops, new Vector3(0.85f));
        var dark = new Finish(Trim.Plain, awnings[number % awnings.Length], 0.4f);
        float from = left + 0.3f;
        float to = right - 0.3f;
        surfaces.Quad(
            At(from, 2.2f, reach),
            At(from, 2.75f, -0.12f),
            At(to, 2.75f, -0.12f),
            At(to, 2.2f, reach),
            cloth,
            shop,
            shop + 5,
            StripesFrom,
            SignFrom
        );
        // The strip that hangs from the outer edge repeats the stripes of the slope. Both share
        // the edge at 2.2 m, so they must be moved together.
        surfaces.Quad(
            At(from, 1.95f, reach),
            At(from, 2.2f, reach),
            At(to, 2.2f, reach),
            At(to, 1.95f, reach),
            cloth,
            shop,
            shop + 5,
            StripesFrom,
            SignFrom
        );
        // The corners run the opposite way from those of the cloth, so this side faces down. It
        // lies 1 cm lower, which keeps the two from covering the same place.
        surfaces.Quad(At(to, 2.19f, reach), At(to, 2.74f, -0.12f), At(from, 2.74f, -0.12f), At(from, 2.19f, reach), dark);
    }

    void PutOutGoods()
    {
        for (int i = 0; i < 4; i++)
        {
            // Crates stand a fifth of the width apart and are 0.8 m wide, so they keep clear of
            // each other only on houses wider than 4 m. The number shifts the whole row by 0 to
            // 0.4 m.
            float at = left + wide * (0.14f + 0.2f * i) + 0.1f * (number * 3 % 5);
            float high = 0.55f + 0.12f * ((number + i) % 3);
            surfaces.Box(At(at, 0, -0.95f), At(at + 0.8f, high, -0.3f), new Finish(Trim.Planks, new Vector3(0.55f, 0.40f, 0.24f), 0.7f));
            surfaces.Box(
                At(at + 0.06f, high, -0.9f),
                At(at + 0.74f, high + 0.14f, -0.35f),
                new Finish(Trim.Plain, awnings[(number + i) % awnings.Length] * 1.15f, 0.8f)
            );
        }
    }

    static Vector3 At(float x, float y, float z) => new(x, y, z);

    void BuildStorey(int storey)
    {
        // The paint has two storeys of each house. The storeys take the lower and the upper one in turn.
        float low = ShopHeight + storey * Storey;
        float high = low + Storey;
        // Each house takes 6 m of the 48 m Houses row, so the paint repeats after eight houses:
        // number 9 gives 54 % 48 = 6, like number 1.
        float paint = number * 6 % 48;
        float half = storey % 2 * 0.5f;
        var wall = new Finish(Trim.Houses, new Vector3(0.84f)) { Lamp = 0.025f };
        AddFront(left, right, low, high, 0, wall, paint, paint + 6, half, half + 0.5f, wall with { Open = 0.8f });
        // The ledge reaches from 0.06 m below the floor to 0.08 m above it and so hides the seam
        // between two storeys.
        AddLedge(left, right, low - 0.06f, 0.16f, 0.14f);
        if (!HasBay)
            return;
        const float reach = -0.9f;
        float from = wide / -6;
        float to = wide / 6;
        // The bay is the middle third of the front, and metres 2 to 4 are the middle third of the
        // 6 m of paint. It therefore shows what the wall behind it has there.
        AddFront(from, to, low, high, reach, wall, paint + 2, paint + 4, half, half + 0.5f, wall with { Open = 0.8f });
        var side = wall with { Trim = Trim.Plain, Tint = stone.Tint * 0.9f, Open = 0.8f };
        // The left side runs from the wall outwards and the right one from the front back to the
        // wall, so that both face away from the bay.
        surfaces.Quad(new(from, low, 0), new(from, high, 0), new(from, high, reach), new(from, low, reach), side);
        surfaces.Quad(new(to, low, reach), new(to, high, reach), new(to, high, 0), new(to, low, 0), side);
        surfaces.Box(new(from - 0.1f, low - 0.1f, reach - 0.1f), new(to + 0.1f, low + 0.06f, 0), stone);
        AddUnderside(from - 0.1f, to + 0.1f, low - 0.1f, reach - 0.1f, 0, stone with { Open = 0.4f });
        // Lower storeys of the bay are covered by the slab of the next one; the last has nothing
        // above it and needs this lid.
        if (storey == Storeys - 1)
            surfaces.Box(new(from - 0.15f, high - 0.15f, reach - 0.2f), new(to + 0.15f, high + 0.1f, 0), stone);
    }

    void BuildSides()
    {
        var side = new Finish(Trim.Brick, new Vector3(0.75f, 0.68f, 0.60f), 0.7f);
        // The corners go round the house in one direction, left side, right side, then back, so
        // that each wall faces outwards. The front is left to the shop and the storeys.
        surfaces.Wall(new(left, 0, deep), new(left, 0, 0), Top, side);
        surfaces.Wall(new(right, 0, 0), new(right, 0, deep), Top, side);
        surfaces.Wall(new(right, 0, deep), new(left, 0, deep), Top, side);
        foreach (float at in (ReadOnlySpan<float>)[left, right - 0.34f])
            surfaces.Box(new(at, ShopHeight, -0.1f), new(at + 0.34f, Top, 0.05f), stone with { Open = 0.9f });
        // The pipe stays between 0.49 and 0.61 m from the right edge, clear of the shop's pillar
        // and the corner stones.
        surfaces.Tube(new(right - 0.55f, 0, -0.12f), new(right - 0.55f, Top, -0.12f), 0.06f, 0.06f, Finish.Gray(Trim.Plain, 0.16f), 4);
        AddLedge(left - 0.1f, right + 0.1f, Top - 0.1f, 0.5f, 0.3f);
    }

    void BuildFlatRoof()
    {
        const float parapet = 0.9f;
        const float thick = 0.22f;
        var roof = Finish.Gray(Trim.Concrete, 0.30f + 0.05f * (number % 3), 0.9f);
        surfaces.Quad(new(left, Top, 0), new(left, Top, deep), new(right, Top, deep), new(right, Top, 0), roof, 0, wide);
        surfaces.Box(new(left, Top, 0), new(right, Top + parapet, thick), stone);
        surfaces.Box(new(left, Top, deep - thick), new(right, Top + parapet, deep), stone);
        // The side parapets fit between the front and back ones, so that no two boxes overlap at
        // the corners.
        surfaces.Box(new(left, Top, thick), new(left + thick, Top + parapet, deep - thick), stone);
        surfaces.Box(new(right - thick, Top, thick), new(right, Top + parapet, deep - thick), stone);

        // The hut is 2.6 m wide, so either choice leaves 1 m to the side edge of the house.
        float hut = number % 2 == 0 ? left + 1 : right - 3.6f;
        surfaces.Box(new(hut, Top, deep - 4), new(hut + 2.6f, Top + 2.3f, deep - 1), stone with { Tint = stone.Tint * 0.85f });
        surfaces.Box(new(hut - 0.2f, Top + 2.3f, deep - 4.3f), new(hut + 2.8f, Top + 2.45f, deep - 0.8f), Finish.Gray(Trim.Plain, 0.24f));
        if (number % 3 != 0)
            return;
        // The minus puts the tank across the middle from the hut's left edge: at 12 m wide, house
        // 0 has its hut at −5 and its tank at 3. The 0.5 m of height is filled by the base below.
        Vector3 tank = new(-hut * 0.6f, Top + 0.5f, deep * 0.55f);
        var dark = Finish.Plain(0.035f, 0.04f, 0.05f);
        surfaces.Tube(tank, tank + new Vector3(0, 1.5f, 0), 0.85f, 0.85f, dark, 10);
        surfaces.Tube(tank + new Vector3(0, 1.5f, 0), tank + new Vector3(0, 1.85f, 0), 0.85f, 0.25f, dark, 10);
        surfaces.Box(tank - new Vector3(0.9f, 0.5f, 0.9f), tank + new Vector3(0.9f, 0, 0.9f), stone with { Open = 0.6f });
    }

    void BuildTiledRoof()
    {
        var tiles = new Finish(Trim.Tiles, new Vector3(0.56f, 0.55f, 0.52f));
        // The eaves stand out 0.3 m at the sides and 0.5 m at the front and back, and the roof
        // rises 2.6 m above Top.
        surfaces.PitchedRoof(new(left - 0.3f, Top, -0.5f), new(right + 0.3f, Top + 2.6f, deep + 0.5f), tiles, tiles, wide * 0.25f);
    }

    // A slab that juts out of the front, and is seen from below, too.
    void AddLedge(float from, float to, float low, float reach, float thick)
    {
        surfaces.Box(new(from, low, -reach), new(to, low + thick, 0), stone);
        AddUnderside(from, to, low, -reach, 0, stone with { Open = 0.45f });
    }

    /// <summary>The underside of something that juts out.</summary>
    void AddUnderside(float from, float to, float height, float near, float far, Finish finish) =>
        surfaces.Quad(new(from, height, far), new(from, height, near), new(to, height, near), new(to, height, far), finish);

    /// <summary>A wall that looks towards the street.</summary>
    /// <param name="at">How far behind the front of the house it stands.</param>
    void AddFront(
        float from,
        float to,
        float low,
        float high,
        float at,
        Finish finish,
        float paintFrom,
        float paintTo,
        float bottom,
        float top,
        Finish? atTop = null
    ) =>
        surfaces.Quad(
            new(from, low, at),
            new(from, high, at),
            new(to, high, at),
            new(to, low, at),
            finish,
            paintFrom,
            paintTo,
            bottom,
            top,
            atTop
        );
}

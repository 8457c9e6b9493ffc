using System.Numerics;

namespace Zorvanta.Game.Art.Grounds.Amateur;

/// <summary>
/// What is built around a school field or a village green, from boxes between two opposite corners in metres. Each thing has its own
/// origin, and its front looks towards −z.
/// </summary>
static class Buildings
{
    static readonly Finish white = Finish.Plain(0.80f, 0.79f, 0.74f);
    static readonly Finish brick = Finish.Gray(Trim.Brick, 0.9f);
    static readonly Finish tiles = Finish.Gray(Trim.Tiles, 0.6f);
    static readonly Finish slate = new(Trim.Planks, new(0.09f, 0.10f, 0.13f));
    static readonly Finish dark = Finish.Gray(Trim.Plain, 0.03f);

    public static void AddSchool(SurfaceBuilder school)
    {
        // The long house, with a ledge between its storeys, a roof and two rows of windows to both sides of the porch.
        school.Box(new(-27, 0, 0), new(27, 7.4f, 11), brick);
        school.Box(new(-27.1f, 3.55f, -0.1f), new(27.1f, 3.8f, 11.1f), white);
        school.PitchedRoof(new(-27.6f, 7.4f, -0.6f), new(27.6f, 10.6f, 11.6f), slate, slate, 4);
        for (int i = 0; i < 32; i++)
            AddWindow(
                school,
                new((i % 2 == 0 ? 1 : -1) * (6.4f + i / 4 * 2.7f), i % 4 < 2 ? 2 : 5.6f, -0.06f),
                0.85f,
                1.05f,
                i * 7 % 5 < 2
            );
        // The porch under its gable, with a clock, a door and three windows.
        school.Box(new(-4.2f, 0, -1.6f), new(4.2f, 8.2f, 2), brick);
        AddGable(school, new(0, 8.2f, -1.75f), 4.6f, 3.2f, 7, slate);
        AddClock(school, new(0, 9.3f, -1.85f), 0.8f);
        school.Plate(new(0, 1.5f, -1.66f), new(1.6f, 0, 0), new(0, 1.5f, 0), white);
        school.Plate(new(0, 1.35f, -1.72f), new(1.3f, 0, 0), new(0, 1.35f, 0), Finish.Plain(0.03f, 0.09f, 0.28f));
        foreach (float x in (ReadOnlySpan<float>)[-2.2f, 0, 2.2f])
            AddWindow(school, new(x, 5.6f, -1.66f), 0.7f, 1.2f, true);
        // The bell tower.
        school.Tube(new(0, 10.4f, 4), new(0, 13.2f, 4), 1, 1, white, 6);
        school.Tube(new(0, 13.2f, 4), new(0, 15.6f, 4), 1.4f, 0.02f, Finish.Plain(0.12f, 0.34f, 0.28f), 6);
    }

    public static void AddPavilion(SurfaceBuilder house)
    {
        // The house on its plinth. The roof also covers a veranda.
        house.Box(new(-13, 0, -3), new(13, 0.6f, 8), brick);
        house.Box(new(-12, 0.6f, 0), new(12, 4.2f, 8), Finish.Gray(Trim.Planks, 0.8f) with { Lamp = 0.03f });
        house.PitchedRoof(new(-13.6f, 4, -3.4f), new(13.6f, 8, 8.6f), tiles, tiles, 5);
        // The posts of the veranda. Between every two are a window, a lantern and, except before the steps, a rail.
        for (float x = -12.8f; x < 13; x += 3.2f)
        {
            house.Box(new(x - 0.1f, 0.6f, -2.9f), new(x + 0.1f, 4, -2.7f), white);
            if (x > 12)
                break;
            AddWindow(house, new(x + 1.6f, 2.4f, -0.06f), 0.8f, 0.85f, true);
            Furniture.AddLantern(house, new(x + 1.6f, 3.9f, -2.9f), 1);
            if (MathF.Abs(x + 1.6f) > 2)
                house.Box(new(x, 1.4f, -2.86f), new(x + 3.2f, 1.5f, -2.76f), white);
        }
        // The steps, the gable over them with its clock, and the flag.
        for (int step = 0; step < 3; step++)
            house.Box(new(-3, 0, -4.2f + step * 0.4f), new(3, 0.2f + step * 0.2f, -3), Finish.Gray(Trim.Concrete, 0.5f));
        house.Box(new(-2.6f, 4, -3.2f), new(2.6f, 5.4f, 1), white);
        AddGable(house, new(0, 5.4f, -3.3f), 3.1f, 2.1f, 5.5f, tiles);
        AddClock(house, new(0, 5.75f, -3.4f), 0.7f);
        house.Tube(new(0, 7.4f, -2), new(0, 12, -2), 0.06f, 0.04f, white, 4);
        house.Flag(new(0, 10.5f, -2), new(2.3f, 0, 0), 1.4f, 3);
    }

    public static void AddCottage(SurfaceBuilder house, Vector3 plaster)
    {
        var wall = new Finish(Trim.Concrete, plaster);
        house.Box(new(-5, 0, 0), new(5, 5.2f, 7), wall);
        house.PitchedRoof(new(-5.2f, 5.2f, -0.5f), new(5.2f, 8.4f, 7.5f), tiles, wall);
        house.Box(new(2.8f, 7, 3), new(3.8f, 9.5f, 4), brick);
        for (int i = 0; i < 6; i++)
            AddWindow(house, new((i % 3 - 1) * 3, i < 3 ? 1.6f : 3.9f, -0.06f), 0.55f, 0.65f, i % 2 == 0);
    }

    public static void AddChurch(SurfaceBuilder church)
    {
        var stone = new Finish(Trim.Concrete, new(0.52f, 0.46f, 0.36f));
        // The nave, and the tower in front of it with its spire and clock.
        church.Box(new(3, 0, 0), new(22, 7, 8), stone);
        church.PitchedRoof(new(3, 7, -0.4f), new(22.3f, 11.5f, 8.4f), slate, stone);
        church.Box(new(-3, 0, 1), new(3, 16, 7), stone);
        church.Tube(new(0, 16, 4), new(0, 29, 4), 3.3f, 0.02f, slate, 8);
        AddClock(church, new(0, 13, 0.9f), 1.1f);
        for (float x = 6; x < 21; x += 4.4f)
            AddWindow(church, new(x, 4, -0.06f), 0.6f, 1.7f, true);
    }

    /// <summary>In winter the field belongs to the footballers.</summary>
    public static void AddGoal(SurfaceBuilder goal)
    {
        foreach (float x in (ReadOnlySpan<float>)[-3.66f, 3.66f])
        {
            goal.Tube(new(x, 0, 0), new(x, 2.44f, 0), 0.08f, 0.08f, white, 4);
            goal.Tube(new(x, 2.44f, 0), new(x, 0, 2), 0.04f, 0.04f, white, 3);
        }
        goal.Tube(new(-3.7f, 2.44f, 0), new(3.7f, 2.44f, 0), 0.08f, 0.08f, white, 4);
    }

    /// <summary>A bus or a car: its body, dark windows between thin pillars, a roof and wheels.</summary>
    public static void AddVehicle(SurfaceBuilder car, float length, float high, Vector3 color)
    {
        var paint = new Finish(Trim.Plain, color);
        float half = length / 2;
        float bonnet = length < 5 ? length * 0.22f : 0.1f;
        float waist = high * 0.58f;
        car.Box(new(-half, 0.3f, -0.9f), new(half, waist, 0.9f), paint);
        car.Box(new(-half + bonnet * 0.5f, waist, -0.82f), new(half - bonnet, high - 0.1f, 0.82f), Finish.Plain(0.04f, 0.06f, 0.09f));
        car.Box(new(-half + bonnet * 0.5f, high - 0.12f, -0.85f), new(half - bonnet, high, 0.85f), paint);
        for (float x = -half + bonnet * 0.5f; x < half - bonnet; x += 1.35f)
            car.Box(new(x, waist, -0.86f), new(x + 0.12f, high, 0.86f), paint);
        foreach (float x in (ReadOnlySpan<float>)[-half * 0.62f, half * 0.62f])
            car.Tube(new(x, 0.36f, -0.96f), new(x, 0.36f, -0.92f), 0.02f, 0.36f, dark, 8);
    }

    static void AddGable(SurfaceBuilder house, Vector3 front, float half, float high, float deep, Finish slopes) =>
        house.Place(front, -90, () => house.PitchedRoof(new(0, 0, -half), new(deep, high, half), slopes, white));

    static void AddWindow(SurfaceBuilder house, Vector3 middle, float halfWide, float halfHigh, bool isLit)
    {
        var glass = Finish.Plain(0.05f, 0.07f, 0.11f);
        house.Plate(middle, new(halfWide + 0.12f, 0, 0), new(0, halfHigh + 0.12f, 0), white);
        for (int pane = 0; pane < 4; pane++)
        {
            var aside = new Vector3((pane % 2 - 0.5f) * halfWide, (pane / 2 - 0.5f) * halfHigh, -0.05f);
            house.Plate(
                middle + aside,
                new(halfWide / 2 - 0.04f, 0, 0),
                new(0, halfHigh / 2 - 0.04f, 0),
                isLit ? Finish.Plain(0.30f, 0.18f, 0.06f) with { Lamp = 1 } : glass
            );
        }
    }

    static void AddClock(SurfaceBuilder house, Vector3 middle, float radius)
    {
        house.Tube(middle - Vector3.UnitZ * 0.04f, middle, 0.01f, radius, Finish.Plain(0.03f, 0.07f, 0.2f), 12);
        var hub = middle - Vector3.UnitZ * 0.1f;
        foreach (var hand in (ReadOnlySpan<Vector3>)[new(0.1f, 0.85f, 0), new(-0.5f, -0.3f, 0)])
            house.Beam(hub, hub + hand * radius, -Vector3.UnitZ, radius * 0.13f, Finish.Plain(0.9f, 0.65f, 0.15f));
    }
}

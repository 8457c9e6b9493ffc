/*
 * Builds the batting side's bench as one mesh, in a stadium form or a makeshift one, and tells
 * where loose gear lies in it. Make settles the colours first, then lets the Add methods put their
 * parts into the same RoomMesh, shades it, and has DugoutPaint paint the picture from which the
 * wall, the planks and the towel take their parts. The gear is not in the mesh: its places are
 * fixed matrices that fit both forms, so they depend on the seat constants and must move with
 * them.
 */
using System.Numerics;
using SkiaSharp;
using Zorvanta.Game.Art.Signs;
using Zorvanta.Platform.Drawing;
using Zorvanta.Platform.Geometry;
using Zorvanta.Platform.Interface;
using Zorvanta.Platform.Interface.Painting;

namespace Zorvanta.Game.Art.Rooms;

/// <summary>Where the batting side waits: six seats along x through the origin, facing -z. Lengths are world units.</summary>
static class Dugout
{
    const int Seats = 6;
    const float SeatsApart = 8.4f;
    const float SeatHeight = 3.7f;

    // Where along x the seat is that stays free.
    const float FreeSeat = SeatsApart / 2;

    const float HalfWidth = 27;
    const float WallAt = 6.8f;
    const float WallHeight = 10.4f;
    const float RoofFront = -4;
    const float RoofHeight = 24;

    // Men in bright shirts would melt into a wall of the same colour. They get one in their side's other colour.
    const float Bright = 0.6f;

    static readonly SKColor steel = new(176, 180, 192);
    static readonly SKColor iron = new(40, 42, 52);
    static readonly SKColor wood = DugoutPaint.Wood;
    static readonly SKColor cream = new(236, 230, 214);

    /// <summary>
    /// Helmet and gloves lie 0.05 above SeatHeight, on either side of the free seat's middle at x =
    /// 4.2. The pads stand on the ground near 8.4, halfway to the next seat.
    /// </summary>
    public static readonly Matrix4x4[] Helmets = [Lying(4.9f, 3.75f, 1.2f, yaw: 205)];
    public static readonly Matrix4x4[] Gloves = [Lying(2.7f, 3.75f, 1.4f, yaw: 170)];
    public static readonly Matrix4x4[] Pads = [Lying(8.6f, 0, -0.4f, yaw: 190, pitch: -9)];
    /// <summary>
    /// Halfway between two seats: 0 lies between those at -4.2 and 4.2, and 16.8 between those at
    /// 12.6 and 21.
    /// </summary>
    public static readonly Matrix4x4[] Bats = [LeaningBat(0.1f), LeaningBat(16.8f)];

    /// <param name="isMakeshift">Whether it is a wooden bench under a striped awning, instead of a stadium's seats under a roof.</param>
    public static BodyModel Make(string teamId, string name, TeamColors colors, bool isMakeshift)
    {
        // Swaps only if the other colour is darker than the limit; with two bright colours nothing
        // is gained. It must come before any part is added, since the mesh and the picture have to
        // use the same pair.
        if (colors.First.Brightness() > Bright && colors.Second.Brightness() < Bright)
            colors = new(colors.Second, colors.First);
        var mesh = new RoomMesh();
        if (isMakeshift)
        {
            AddBench(mesh);
            AddAwning(mesh, colors);
        }
        else
        {
            AddSeats(mesh);
            AddWall(mesh, colors);
            AddRoof(mesh, colors);
        }
        AddBelongings(mesh, colors);
        // Comes after the last part, so that all of them count when the corners are shaded.
        mesh.ShadeCorners();
        return mesh.Model(DugoutPaint.Width, DugoutPaint.Height, canvas => DugoutPaint.Paint(canvas, teamId, name, colors));
    }

    /// <summary>
    /// Turns the thing about its own origin first and moves it afterwards. The other way round, the
    /// turn would swing it about the dugout's origin.
    /// </summary>
    static Matrix4x4 Lying(float x, float y, float z, float yaw, float pitch = 0) =>
        Matrix4x4.CreateFromQuaternion(Turn.By(pitch, yaw)) * Matrix4x4.CreateTranslation(x, y, z);

    // A bat's origin is the top of its handle. This one stands on its toe, and leans back between two seats.
    static Matrix4x4 LeaningBat(float x) => Matrix4x4.CreateTranslation(0, 8.55f, 0) * Lying(x, 0.2f, -2.5f, yaw: 180, pitch: -24);

    static void AddSeats(RoomMesh mesh)
    {
        // Centres the row on the origin: six seats stand at -21, -12.6, -4.2, 4.2, 12.6 and 21.
        // The fourth is FreeSeat, which holds only while the number of seats is even.
        for (int seat = 0; seat < Seats; seat++)
            mesh.AddSeat((seat - (Seats - 1) / 2f) * SeatsApart);
        AddTowel(mesh, static (across, along) =>
            PaddedSeat.At(FreeSeat, 0.22f + 0.5f * across, 0.66f + 0.33f * along, half: 2.8f, above: 0.85f + Fold(across, along))
        );
    }

    // The towel hangs over the back of the free seat.
    static void AddTowel(RoomMesh mesh, Func<float, float, Vector3> at) => mesh.Sheet(SKColors.White, 8, 16, at, DugoutPaint.Towel);

    /// <summary>
    /// A ripple of at most 0.08 either way, shared by both towels. It runs aslant, because both
    /// directions feed the sine.
    /// </summary>
    static float Fold(float across, float along) => 0.08f * MathF.Sin(across * 9 + along * 4);

    // No higher than the shoulders of those who sit in front of it.
    static void AddWall(RoomMesh mesh, TeamColors colors)
    {
        mesh.Sheet(
            SKColors.White,
            30,
            6,
            static (across, along) => new((2 * across - 1) * HalfWidth, along * WallHeight, WallAt),
            DugoutPaint.Wall
        );
        // Gloss stays set for whatever is added next, so it goes back to 0 after the rail.
        // Otherwise later parts would shine like steel.
        mesh.Gloss = 0.5f;
        mesh.Rod(steel, new(-HalfWidth, WallHeight, WallAt), new(HalfWidth, WallHeight, WallAt), 0.28f);
        mesh.Gloss = 0;
    }

    static void AddRoof(RoomMesh mesh, TeamColors colors)
    {
        static Vector3 At(float x, float along)
        {
            // A quarter of an ellipse: at 0 it is the front edge, 24 high at z = -4, and at 1 the
            // back edge, 19 high at z = 6.8. Halfway it is still about 22.5 high, so the roof
            // falls steeply only near the wall.
            var (sin, cos) = MathF.SinCos(along * MathF.PI / 2);
            return new(x, float.Lerp(RoofHeight - 5, RoofHeight, cos), float.Lerp(RoofFront, WallAt, sin));
        }
        const int bows = 8;
        mesh.Sheet(colors.First.Darker(0.55f), 30, 12, (across, along) => At((2 * across - 1) * HalfWidth, along));
        mesh.Gloss = 0.5f;
        // Posts stand at its ends only, so that none is behind a head, from wherever the row is filmed.
        foreach (float x in (ReadOnlySpan<float>)[-HalfWidth, HalfWidth])
        {
            mesh.Rod(steel, new(x, 0, WallAt + 0.3f), new(x, RoofHeight - 5, WallAt + 0.301f), 0.25f);
            // Eight straight rods follow the curve, each starting where the last one ended.
            for (int i = 0; i < bows; i++)
                mesh.Rod(steel, At(x, i / (float)bows), At(x, (i + 1f) / bows), 0.25f);
        }
        mesh.Rod(colors.Second, At(-HalfWidth, 0), At(HalfWidth, 0), 0.3f);
        mesh.Gloss = 0;
    }

    static void AddBench(RoomMesh mesh)
    {
        const float half = Seats * SeatsApart / 2;
        const float back = 4;
        const float top = 9.2f;
        // Gives three planks, from z = -0.8, 0.9 and 2.6, each 1.5 deep with a gap of 0.2. Their
        // tops are at SeatHeight, where the gear lies.
        for (float z = -0.8f; z < back; z += 1.7f)
            AddPlank(mesh, new(-half, SeatHeight - 0.5f, z), new(half, SeatHeight, z + 1.5f));
        foreach (float y in (ReadOnlySpan<float>)[5.4f, 7.6f])
            AddPlank(mesh, new(-half, y, back), new(half, y + 1.6f, back + 0.4f));
        for (int leg = -1; leg <= 1; leg++)
        {
            // Legs stand at -24.2, 0 and 24.2. The low box ends at the underside of the seat
            // planks, and the high one stands behind the backrest.
            float x = leg * (half - 1);
            mesh.Box(wood.Darker(0.4f), new(x - 0.4f, 0, -0.4f), new(x + 0.4f, SeatHeight - 0.5f, 4.4f));
            mesh.Box(wood.Darker(0.4f), new(x - 0.4f, 0, 4.4f), new(x + 0.4f, 9.4f, 5));
        }
        AddTowel(mesh, static (across, along) =>
        {
            var (over, x) = (Ease.Part(along, 0.8f, 0.2f), FreeSeat + 2.6f * (across - 0.5f));
            // The first four fifths hang down in front of the backrest, from y = 5.52 at along = 0
            // up to its top edge at 9.2. The rest goes over that edge towards the back, with a
            // slight arch so that it doesn't cut into the wood.
            float hangs = along < 0.8f ? (0.8f - along) * 4.6f : 0;
            return new(x, top + 0.15f * MathF.Sin(over * MathF.PI) - hangs, back - 0.1f + 0.7f * over - Fold(across, along));
        });
    }

    static void AddPlank(RoomMesh mesh, Vector3 low, Vector3 high)
    {
        mesh.Box(wood, low, high);
        // The box has no grain, so pictures cover its front and its top. This small distance keeps
        // them from flickering against the faces beneath.
        const float above = 0.01f;
        var (front, top) = (low.Z - above, high.Y + above);
        mesh.PicturePart(
            DugoutPaint.Plank,
            new(low.X, low.Y, front),
            new(low.X, high.Y, front),
            new(high.X, high.Y, front),
            new(high.X, low.Y, front)
        );
        mesh.PicturePart(
            DugoutPaint.Plank,
            new(low.X, top, low.Z),
            new(low.X, top, high.Z),
            new(high.X, top, high.Z),
            new(high.X, top, low.Z)
        );
    }

    static void AddAwning(RoomMesh mesh, TeamColors colors)
    {
        const float stripe = 3;
        const float front = RoofHeight - 1.5f;
        const float back = RoofHeight - 3.5f;
        // The width of 54 gives 18 stripes of 3, so the last one ends exactly at HalfWidth.
        // Another stripe width should divide 54 too.
        for (int i = 0; i < 2 * HalfWidth / stripe; i++)
        {
            var (left, cloth) = (i * stripe - HalfWidth, i % 2 == 0 ? colors.First : cream);
            float right = left + stripe;
            mesh.Sheet(cloth, 2, 6, (across, along) =>
                new(left + across * stripe, float.Lerp(front, back, along), float.Lerp(RoofFront, WallAt, along))
            );
            // Each stripe ends in a flap: a rectangle from y = 22.5 down to 21, and below it a
            // triangle with its tip at 20.2.
            Vector3 hemLeft = new(left, front - 1.5f, RoofFront);
            Vector3 hemRight = hemLeft with { X = right };
            mesh.Plain(cloth, hemLeft, hemLeft with { Y = front }, hemRight with { Y = front }, hemRight);
            mesh.Plain(cloth, hemLeft, hemRight, new(left + stripe / 2, front - 2.3f, RoofFront));
        }
        foreach (float x in (ReadOnlySpan<float>)[-HalfWidth, HalfWidth])
        {
            mesh.Rod(wood, new(x, 0, WallAt - 0.1f), new(x, back, WallAt), 0.45f);
            mesh.Rod(wood, new(x, 0, RoofFront - 0.1f), new(x, front, RoofFront), 0.45f);
        }
    }

    static void AddBelongings(RoomMesh mesh, TeamColors colors)
    {
        // A cool box with its lid and its handle.
        mesh.Box(Tone.Danger.Darker(0.2f), new(25.6f, 0, -2), new(29.2f, 3.6f, 3.4f));
        mesh.Box(cream, new(25.4f, 3.6f, -2.2f), new(29.4f, 4.4f, 3.6f));
        // The first and last points lie 0.2 below the lid's top at 4.4, so that the handle seems
        // to grow out of it.
        Vector3[] handle = [new(27.4f, 4.2f, -1.4f), new(27.4f, 5.4f, -1), new(27.4f, 5.4f, 2.4f), new(27.4f, 4.2f, 2.8f)];
        for (int i = 1; i < handle.Length; i++)
            mesh.Rod(iron, handle[i - 1], handle[i], 0.18f);
        mesh.AddKitBag(new(-27.4f, 0, 4), new(-27.4f, 0, -4.4f), colors);
        // The last two bottles stand on the cool box, so their height of 4.4 has to follow its
        // lid.
        foreach (
            var foot in (ReadOnlySpan<Vector3>)
                [new(-16.8f, 0, -2), new(8.2f, 0, -2.4f), new(15.9f, 0, -4.2f), new(26.4f, 4.4f, -1), new(28.4f, 4.4f, 0)]
        )
            mesh.AddBottle(foot, colors);
    }
}

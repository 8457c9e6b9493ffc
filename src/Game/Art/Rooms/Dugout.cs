using System.Numerics;
using SkiaSharp;
using Zorvanta.Game.Art.Signs;
using Zorvanta.Platform.Drawing;
using Zorvanta.Platform.Interface;
using Zorvanta.Platform.Interface.Painting;
using Zorvanta.Platform.Interface.Widgets;

namespace Zorvanta.Game.Art.Rooms;

/// <summary>Where the batting side waits: six seats along x through the origin, facing -z, before the team's banner.</summary>
static class Dugout
{
    const int Seats = 6;
    const int Width = 2048;
    const int Height = 768;
    const int Arcs = 6;
    const float SeatsApart = 8.4f;
    const float SeatHeight = 3.7f;
    const float ShelfHeight = 13.9f;
    const float HalfWidth = 30;
    const float WallAt = 6;
    const float WallHeight = 22.5f;
    const float RoofFront = -4;
    const float RoofHeight = 26;

    // Men in bright shirts would melt into a wall of the same colour: they get one in their side's other colour.
    const float Bright = 0.6f;
    const float Dark = 0.2f;

    static readonly SKColor steel = new(176, 180, 192);
    static readonly SKColor iron = new(40, 42, 52);
    static readonly SKColor shell = new(92, 98, 112);
    static readonly SKColor willow = new(214, 178, 122);
    static readonly SKColor wood = new(150, 104, 62);
    static readonly SKColor cream = new(236, 230, 214);

    // A seat from the side: how far back, and how high.
    static readonly Vector2[] seatProfile =
    [
        new(-0.7f, 2.7f),
        new(-0.3f, 3.3f),
        new(0.8f, 3.4f),
        new(2.2f, 3.2f),
        new(3.5f, 3.2f),
        new(4.3f, 3.9f),
        new(4.6f, 5.2f),
        new(4.8f, 6.8f),
        new(4.95f, 8.4f),
        new(5.1f, 10),
        new(5.2f, 11.6f),
        new(5.25f, 13),
    ];

    /// <param name="isMakeshift">A wooden bench under a striped awning, where a stadium has seats under a roof.</param>
    public static BodyModel Make(string teamId, string name, TeamColors colors, bool isMakeshift)
    {
        if (colors.First.Brightness() > Bright && colors.Second.Brightness() < Bright)
            colors = new(colors.Second, colors.First);
        var mesh = new RoomMesh();
        mesh.Picture(
            new(-HalfWidth, 0, WallAt),
            new(-HalfWidth, WallHeight, WallAt),
            new(HalfWidth, WallHeight, WallAt),
            new(HalfWidth, 0, WallAt)
        );
        mesh.Box(iron, new(-HalfWidth, 0, WallAt + 0.1f), new(HalfWidth, WallHeight, WallAt + 0.5f));
        if (isMakeshift)
        {
            AddBench(mesh);
            AddAwning(mesh, colors);
        }
        else
        {
            AddSeats(mesh, colors);
            AddShelf(mesh, colors);
            AddRoof(mesh, colors);
        }
        AddBelongings(mesh, colors);
        return mesh.Model(Width, Height, canvas => PaintBanner(canvas, teamId, name, colors));
    }

    static void AddSeats(RoomMesh mesh, TeamColors colors)
    {
        // Bright shirts and white pads must stand out against it.
        var leather = colors.First.Brightness() < Dark ? iron.Lighter(0.12f) : colors.First.Darker(0.5f);
        for (int seat = 0; seat < Seats; seat++)
        {
            float x = (seat - (Seats - 1) / 2f) * SeatsApart;
            mesh.Rod(iron, new(x, 0, 2.4f), new(x, SeatHeight - 0.6f, 2.402f), 0.7f);
            mesh.Box(iron, new(x - 2, 0, 0.8f), new(x + 2, 0.3f, 4));
            mesh.Sheet(shell, 12, 20, (across, along) => OnSeat(x, across, along, half: 3.4f, above: 0));
            mesh.Sheet(leather, 12, 20, (across, along) => OnSeat(x, across, 0.03f + 0.68f * along, half: 2.7f, above: 0.32f));
            mesh.Sheet(colors.Second.Darker(0.2f), 12, 1, (across, along) =>
                OnSeat(x, across, 0.72f + 0.03f * along, half: 2.7f, above: 0.32f)
            );
            mesh.Sheet(leather, 12, 6, (across, along) => OnSeat(x, across, 0.77f + 0.19f * along, half: 2.4f, above: 0.5f));
        }
    }

    // A moulded shell from the hem under the knees, over the seat, and up to the headrest. Its sides are drawn forward around whoever sits
    // there, and its corners are round.
    static Vector3 OnSeat(float middle, float across, float along, float half, float above)
    {
        float spot = along * (seatProfile.Length - 1);
        int piece = Math.Min((int)spot, seatProfile.Length - 2);
        var place = Vector2.Lerp(seatProfile[piece], seatProfile[piece + 1], spot - piece);
        float side = 2 * across - 1;
        float wing = side * side * side * side;
        float back = Ease.Part(along, 0.36f, 0.2f);
        float round = MathF.Max(Ease.Part(along, 0.86f, 0.14f), Ease.Part(0.1f - along, 0, 0.1f));
        float wide = half * (1 - 0.12f * back) * (1 - 0.3f * round * round);
        float cushion = above * (1 - wing);
        return new(middle + side * wide, place.Y + (1 - back) * (0.7f * wing + cushion), place.X - back * (1.3f * wing + cushion));
    }

    // Over the headrests lie helmets, gloves and bottles, and between the seats bats lean against the wall.
    static void AddShelf(RoomMesh mesh, TeamColors colors)
    {
        mesh.Box(shell, new(-HalfWidth, ShelfHeight - 0.3f, 4.4f), new(HalfWidth, ShelfHeight, WallAt));
        for (int place = 0; place < Seats; place++)
        {
            float x = (place - Seats / 2f) * SeatsApart + 0.4f;
            if (place % 2 == 1)
                AddHelmet(mesh, colors.First.Darker(0.15f), new(x, ShelfHeight, 4.9f));
            else
                mesh.Box(cream, new(x - 1.3f, ShelfHeight, 4.5f), new(x + 1.3f, ShelfHeight + 0.8f, 5.8f));
            AddBottle(mesh, new(x + 2.4f, ShelfHeight, 5));
            if (place > 0)
                AddBat(mesh, colors.Second, (place - Seats / 2f) * SeatsApart);
        }
    }

    static void AddHelmet(RoomMesh mesh, SKColor color, Vector3 foot)
    {
        const float radius = 1.5f;
        mesh.Sheet(color, 12, 6, (across, along) =>
        {
            var (x, z) = MathF.SinCos((across - 0.5f) * MathF.Tau * 0.98f);
            var (high, level) = MathF.SinCos(along * MathF.PI * 0.49f);
            return foot + radius * new Vector3(x * level, 0.25f + high * 1.05f, -z * level * 1.15f);
        });
        mesh.Sheet(color.Darker(0.2f), 8, 2, (across, along) =>
        {
            var (x, z) = MathF.SinCos((across - 0.5f) * MathF.PI * 0.8f);
            return foot + radius * new Vector3(x * (1 + 0.1f * along), 0.35f - 0.12f * along, -z * 1.12f - 0.45f * (1 - along) * z);
        });
    }

    static void AddBat(RoomMesh mesh, SKColor grip, Vector3 toe)
    {
        var top = toe + new Vector3(0.3f, 8.6f, 2.4f);
        var shoulder = Vector3.Lerp(toe, top, 0.66f);
        var face = new Vector3(0.55f, 0, 0);
        var thick = new Vector3(0, 0.1f, -0.35f);
        AddSheet(mesh, willow, toe - face, shoulder - face, shoulder + face, toe + face);
        AddSheet(mesh, willow.Darker(0.2f), toe - face, toe - face + thick, shoulder - face + thick, shoulder - face);
        AddSheet(mesh, willow.Darker(0.1f), toe - face + thick, shoulder - face + thick, shoulder + face + thick, toe + face + thick);
        mesh.Rod(grip, shoulder, top, 0.2f);
    }

    static void AddBat(RoomMesh mesh, SKColor grip, float x) => AddBat(mesh, grip, new Vector3(x, 0, 2.6f));

    static void AddBottle(RoomMesh mesh, Vector3 foot)
    {
        mesh.Rod(Tone.Xp, foot, foot + new Vector3(0, 1.8f, 0.002f), 0.38f);
        mesh.Rod(cream, foot, foot + new Vector3(0, 2.3f, 0.002f), 0.2f);
    }

    // It curves forward from the top of the wall, and is short enough to leave the light on the faces.
    static void AddRoof(RoomMesh mesh, TeamColors colors)
    {
        static Vector3 At(float x, int arc)
        {
            var (sin, cos) = MathF.SinCos(arc * MathF.PI / 2 / Arcs);
            return new(x, float.Lerp(WallHeight, RoofHeight, sin), float.Lerp(RoofFront, WallAt, cos));
        }
        for (int arc = 0; arc < Arcs; arc++)
        {
            AddSheet(
                mesh,
                colors.First.Darker(0.3f),
                At(-HalfWidth, arc),
                At(-HalfWidth, arc + 1),
                At(HalfWidth, arc + 1),
                At(HalfWidth, arc)
            );
            for (float x = -HalfWidth; x <= HalfWidth; x += HalfWidth / 2)
                mesh.Rod(steel, At(x, arc), At(x, arc + 1), 0.3f);
        }
        mesh.Box(
            colors.First,
            new(-HalfWidth - 0.5f, RoofHeight - 1.2f, RoofFront - 0.5f),
            new(HalfWidth + 0.5f, RoofHeight + 0.6f, RoofFront)
        );
        mesh.Rod(
            colors.Second,
            new(-HalfWidth, RoofHeight - 1.2f, RoofFront - 0.4f),
            new(HalfWidth, RoofHeight - 1.2f, RoofFront - 0.4f),
            0.25f
        );
        AddPosts(mesh, iron, RoofHeight);
    }

    static void AddBench(RoomMesh mesh)
    {
        const float half = Seats * SeatsApart / 2;
        for (float z = -0.8f; z < 4; z += 1.7f)
            mesh.Box(wood, new(-half, SeatHeight - 0.5f, z), new(half, SeatHeight, z + 1.5f));
        foreach (float y in (ReadOnlySpan<float>)[5.4f, 7.6f])
            mesh.Box(wood, new(-half, y, 4), new(half, y + 1.6f, 4.4f));
        for (int leg = -1; leg <= 1; leg++)
        {
            float x = leg * (half - 1);
            mesh.Box(wood.Darker(0.4f), new(x - 0.4f, 0, -0.4f), new(x + 0.4f, SeatHeight - 0.5f, 4.4f));
            mesh.Box(wood.Darker(0.4f), new(x - 0.4f, 0, 4.4f), new(x + 0.4f, 9.4f, 5));
        }
    }

    static void AddAwning(RoomMesh mesh, TeamColors colors)
    {
        const float stripe = 3;
        const float front = RoofHeight - 1.5f;
        for (int i = 0; i < 2 * HalfWidth / stripe; i++)
        {
            var (left, cloth) = (i * stripe - HalfWidth, i % 2 == 0 ? colors.First : cream);
            float right = left + stripe;
            AddSheet(
                mesh,
                cloth,
                new(left, front, RoofFront),
                new(left, WallHeight, WallAt),
                new(right, WallHeight, WallAt),
                new(right, front, RoofFront)
            );
            Vector3 hemLeft = new(left, front - 1.5f, RoofFront);
            Vector3 hemRight = hemLeft with { X = right };
            mesh.Plain(cloth, hemLeft, hemLeft with { Y = front }, hemRight with { Y = front }, hemRight);
            mesh.Plain(cloth, hemLeft, hemRight, new(left + stripe / 2, front - 2.3f, RoofFront));
        }
        AddPosts(mesh, wood, front);
    }

    static void AddPosts(RoomMesh mesh, SKColor color, float height)
    {
        foreach (float x in (ReadOnlySpan<float>)[-HalfWidth, HalfWidth])
        {
            mesh.Rod(color, new(x, 0, WallAt - 0.1f), new(x, WallHeight, WallAt), 0.45f);
            mesh.Rod(color, new(x, 0, RoofFront - 0.1f), new(x, height, RoofFront), 0.45f);
        }
    }

    // A cool box, a kit bag, and bottles between the feet.
    static void AddBelongings(RoomMesh mesh, TeamColors colors)
    {
        mesh.Box(Tone.Danger.Darker(0.2f), new(25.6f, 0, -2), new(29.2f, 3.6f, 3.4f));
        mesh.Box(cream, new(25.4f, 3.6f, -2.2f), new(29.4f, 4.4f, 3.6f));
        mesh.Rod(colors.First.Darker(0.4f), new(-27.4f, 1.7f, 4), new(-27.4f, 1.7f, -4.4f), 1.7f);
        mesh.Rod(colors.Second, new(-27.4f, 1.7f, -2), new(-27.4f, 1.7f, -2.8f), 1.76f);
        foreach (
            var foot in (ReadOnlySpan<Vector3>)
                [new(-16.8f, 0, -2), new(8.2f, 0, -1.4f), new(16.9f, 0, -2.6f), new(26.6f, 4.4f, -1), new(28, 4.4f, 0)]
        )
            AddBottle(mesh, foot);
    }

    static void AddSheet(RoomMesh mesh, SKColor color, params Vector3[] corners)
    {
        mesh.Plain(color, corners);
        mesh.Plain(color, [.. Enumerable.Reverse(corners)]);
    }

    // The name stands above the heads of those who sit.
    static void PaintBanner(SKCanvas canvas, string teamId, string name, TeamColors colors)
    {
        const float middle = Width / 2f;
        const float line = 150;
        const float band = 280;
        const float widest = 1300;
        var ground = colors.First.Mix(Tone.Night, 0.6f);
        canvas.Clear(ground);
        for (float x = -200; x < Width; x += 190)
            canvas.Stripe(x, band, 70, Height - band, ground.Lighter(0.06f));
        canvas.Box(0, 0, Width, band, Brush.Down(0, colors.First, band, colors.First.Darker(0.25f)));
        canvas.Box(0, band, Width, 14, colors.Second);
        var letters = Face.Hero with { Size = 190, Width = 100 };
        // A name is never cut short.
        letters = letters with { Size = MathF.Floor(letters.Size * MathF.Min(widest / letters.Measure(name), 1)) };
        float half = letters.Measure(name) / 2 + 190;
        canvas.Write(name, middle, line, letters, Tone.TextOn(colors.First), Align.Center);
        canvas.TeamSign(teamId, colors, middle - half, line, 180);
        canvas.TeamSign(teamId, colors, middle + half, line, 180);

        // The lamps of the ground shine straight into it, and would bleach the colours.
        canvas.Box(0, 0, Width, Height, Tone.Night.Fade(0.3f));

        // Plain faces take their colour from their vertices, and this one white spot of the picture.
        canvas.Box(0, 0, 8, 8, SKColors.White);
    }
}

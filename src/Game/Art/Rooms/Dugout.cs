using System.Numerics;
using SkiaSharp;
using Zorvanta.Game.Art.Signs;
using Zorvanta.Platform.Drawing;
using Zorvanta.Platform.Geometry;
using Zorvanta.Platform.Interface;
using Zorvanta.Platform.Interface.Painting;

namespace Zorvanta.Game.Art.Rooms;

/// <summary>
/// Where the batting side waits: six seats along x through the origin, facing -z. It is open behind, so that whoever sits there has the
/// stands around his head.
/// </summary>
static class Dugout
{
    const int Seats = 6;
    const int Width = 2048;
    const int Height = 1024;
    const float SeatsApart = 8.4f;
    const float SeatHeight = 3.7f;
    const float FreeSeat = SeatsApart / 2;
    const float HalfWidth = 27;
    const float WallAt = 6.8f;
    const float WallHeight = 10.4f;
    const float RoofFront = -4;
    const float RoofHeight = 24;

    // Men in bright shirts would melt into a wall of the same colour: they get one in their side's other colour.
    const float Bright = 0.6f;
    const float Dark = 0.2f;

    static readonly SKColor steel = new(176, 180, 192);
    static readonly SKColor iron = new(40, 42, 52);
    static readonly SKColor wood = new(150, 104, 62);
    static readonly SKColor cream = new(236, 230, 214);

    // Parts of the picture.
    static readonly SKRect leather = Part(16, 16, 400, 640);
    static readonly SKRect headrest = Part(440, 16, 400, 200);
    static readonly SKRect towel = Part(440, 240, 300, 400);
    static readonly SKRect plank = Part(880, 16, 1152, 60);
    static readonly SKRect wall = Part(0, 680, Width, 300);

    // A seat from the side: how far back, and how high.
    static readonly Vector2[] seatProfile =
    [
        new(-1, 2.3f),
        new(-0.7f, 3.1f),
        new(0.6f, 3.4f),
        new(2.2f, 3.2f),
        new(3.7f, 3.3f),
        new(4.5f, 4.5f),
        new(4.8f, 6.3f),
        new(5, 8.2f),
        new(5.25f, 10),
        new(5.5f, 11.7f),
        new(5.6f, 13.1f),
    ];

    /// <summary>Where the batsmen's things lie and lean.</summary>
    public static readonly Matrix4x4[] Helmets = [Put(4.9f, 3.75f, 1.2f, yaw: 205)];
    public static readonly Matrix4x4[] Gloves = [Put(2.7f, 3.75f, 1.4f, yaw: 170)];
    public static readonly Matrix4x4[] Pads = [Put(8.6f, 0, -0.4f, yaw: 190, pitch: -9)];
    public static readonly Matrix4x4[] Bats = [Lean(0.1f), Lean(16.8f)];

    /// <param name="isMakeshift">A wooden bench under a striped awning, where a stadium has seats under a roof.</param>
    public static BodyModel Make(string teamId, string name, TeamColors colors, bool isMakeshift)
    {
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
            AddSeats(mesh, colors);
            AddWall(mesh, colors);
            AddRoof(mesh, colors);
        }
        AddBelongings(mesh, colors);
        mesh.Shade();
        return mesh.Model(Width, Height, canvas => Paint(canvas, teamId, name, colors));
    }

    static SKRect Part(float x, float y, float width, float height) => SKRect.Create(x / Width, y / Height, width / Width, height / Height);

    static Matrix4x4 Put(float x, float y, float z, float yaw, float pitch = 0) =>
        Matrix4x4.CreateFromQuaternion(Turn.By(pitch, yaw)) * Matrix4x4.CreateTranslation(x, y, z);

    // A bat hangs from its handle: this one stands on its toe, and leans back between two seats.
    static Matrix4x4 Lean(float x) => Matrix4x4.CreateTranslation(0, 8.55f, 0) * Put(x, 0.2f, -2.5f, yaw: 180, pitch: -24);

    static void AddSeats(RoomMesh mesh, TeamColors colors)
    {
        for (int seat = 0; seat < Seats; seat++)
        {
            float x = (seat - (Seats - 1) / 2f) * SeatsApart;
            mesh.Gloss = 0.5f;
            mesh.Rod(iron, new(x, 0, 2.4f), new(x, SeatHeight - 0.6f, 2.402f), 0.5f);
            mesh.Box(iron, new(x - 2, 0, 0.8f), new(x + 2, 0.3f, 4));
            mesh.Sheet(iron, 16, 30, (across, along) => OnSeat(x, across, along, half: 3.35f, above: 0, rolls: 0));
            mesh.Gloss = 0.35f;
            mesh.Sheet(
                SKColors.White,
                14,
                66,
                (across, along) => OnSeat(x, across, 0.02f + 0.76f * along, half: 2.8f, above: 0.5f, rolls: 11),
                leather
            );
            mesh.Sheet(
                SKColors.White,
                14,
                8,
                (across, along) => OnSeat(x, across, 0.8f + 0.18f * along, half: 2.5f, above: 0.6f, rolls: 1),
                headrest
            );
        }
        mesh.Gloss = 0;
        AddTowel(mesh, static (across, along) =>
            OnSeat(FreeSeat, 0.22f + 0.5f * across, 0.66f + 0.33f * along, half: 2.8f, above: 0.85f + Fold(across, along), rolls: 0)
        );
    }

    // It hangs over the back of the seat that nobody has taken.
    static void AddTowel(RoomMesh mesh, Func<float, float, Vector3> at) => mesh.Sheet(SKColors.White, 16, 32, at, towel);

    static float Fold(float across, float along) => 0.08f * MathF.Sin(across * 9 + along * 4);

    // A moulded shell from the hem under the knees, over the seat, and up to the headrest. Its sides are drawn forward around whoever sits
    // there, and its corners are round. A cushion on it is stitched into rolls.
    static Vector3 OnSeat(float middle, float across, float along, float half, float above, int rolls)
    {
        var place = Profile(along);
        float side = 2 * across - 1;
        float wing = side * side * side * side;
        float back = Ease.Part(along, 0.36f, 0.2f);
        float round = MathF.Max(Ease.Part(along, 0.86f, 0.14f), Ease.Part(0.1f - along, 0, 0.1f));
        float wide = half * (1 - 0.12f * back) * (1 - 0.3f * round * round);
        float cushion = above * (1 - wing);
        if (rolls > 1)
            cushion -= 0.14f * (1 - wing) * MathF.Pow(MathF.Abs(MathF.Cos(along / 0.78f * rolls * MathF.PI)), 6);
        return new(middle + side * wide, place.Y + (1 - back) * (0.6f * wing + cushion), place.X - back * (1.1f * wing + cushion));
    }

    static Vector2 Profile(float along)
    {
        float spot = Math.Clamp(along, 0, 1) * (seatProfile.Length - 1);
        int piece = Math.Min((int)spot, seatProfile.Length - 2);
        Vector2 At(int i) => seatProfile[Math.Clamp(i, 0, seatProfile.Length - 1)];
        var (a, b, c, d, t) = (At(piece - 1), At(piece), At(piece + 1), At(piece + 2), spot - piece);
        return 0.5f * (2 * b + (c - a) * t + (2 * a - 5 * b + 4 * c - d) * (t * t) + (3 * b - a - 3 * c + d) * (t * t * t));
    }

    // No higher than the shoulders of those who sit before it.
    static void AddWall(RoomMesh mesh, TeamColors colors)
    {
        mesh.Sheet(SKColors.White, 60, 12, static (across, along) => new((2 * across - 1) * HalfWidth, along * WallHeight, WallAt), wall);
        mesh.Gloss = 0.5f;
        mesh.Rod(steel, new(-HalfWidth, WallHeight, WallAt), new(HalfWidth, WallHeight, WallAt), 0.28f);
        mesh.Gloss = 0;
    }

    // Slim bows carry it.
    static void AddRoof(RoomMesh mesh, TeamColors colors)
    {
        static Vector3 At(float x, float along)
        {
            var (sin, cos) = MathF.SinCos(along * MathF.PI / 2);
            return new(x, float.Lerp(RoofHeight - 5, RoofHeight, cos), float.Lerp(RoofFront, WallAt, sin));
        }
        const int bows = 8;
        mesh.Sheet(colors.First.Darker(0.55f), 30, 12, (across, along) => At((2 * across - 1) * HalfWidth, along));
        mesh.Gloss = 0.5f;
        // No head is before a post, from wherever the row is filmed.
        foreach (float x in (ReadOnlySpan<float>)[-12.6f, 17])
        {
            mesh.Rod(steel, new(x, 0, WallAt + 0.3f), new(x, RoofHeight - 5, WallAt + 0.301f), 0.25f);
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
        for (float z = -0.8f; z < back; z += 1.7f)
            AddPlank(mesh, new(-half, SeatHeight - 0.5f, z), new(half, SeatHeight, z + 1.5f));
        foreach (float y in (ReadOnlySpan<float>)[5.4f, 7.6f])
            AddPlank(mesh, new(-half, y, back), new(half, y + 1.6f, back + 0.4f));
        for (int leg = -1; leg <= 1; leg++)
        {
            float x = leg * (half - 1);
            mesh.Box(wood.Darker(0.4f), new(x - 0.4f, 0, -0.4f), new(x + 0.4f, SeatHeight - 0.5f, 4.4f));
            mesh.Box(wood.Darker(0.4f), new(x - 0.4f, 0, 4.4f), new(x + 0.4f, 9.4f, 5));
        }
        AddTowel(mesh, static (across, along) =>
        {
            var (over, x) = (Ease.Part(along, 0.8f, 0.2f), FreeSeat + 2.6f * (across - 0.5f));
            float hangs = along < 0.8f ? (0.8f - along) * 4.6f : 0;
            return new(x, top + 0.15f * MathF.Sin(over * MathF.PI) - hangs, back - 0.1f + 0.7f * over - Fold(across, along));
        });
    }

    // With its grain on the faces that are seen.
    static void AddPlank(RoomMesh mesh, Vector3 low, Vector3 high)
    {
        mesh.Box(wood, low, high);
        const float above = 0.01f;
        var (front, top) = (low.Z - above, high.Y + above);
        mesh.Patch(plank, new(low.X, low.Y, front), new(low.X, high.Y, front), new(high.X, high.Y, front), new(high.X, low.Y, front));
        mesh.Patch(plank, new(low.X, top, low.Z), new(low.X, top, high.Z), new(high.X, top, high.Z), new(high.X, top, low.Z));
    }

    static void AddAwning(RoomMesh mesh, TeamColors colors)
    {
        const float stripe = 3;
        const float front = RoofHeight - 1.5f;
        const float back = RoofHeight - 3.5f;
        for (int i = 0; i < 2 * HalfWidth / stripe; i++)
        {
            var (left, cloth) = (i * stripe - HalfWidth, i % 2 == 0 ? colors.First : cream);
            float right = left + stripe;
            mesh.Sheet(cloth, 2, 6, (across, along) =>
                new(left + across * stripe, float.Lerp(front, back, along), float.Lerp(RoofFront, WallAt, along))
            );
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

    // A cool box, a kit bag, and bottles between the feet.
    static void AddBelongings(RoomMesh mesh, TeamColors colors)
    {
        mesh.Box(Tone.Danger.Darker(0.2f), new(25.6f, 0, -2), new(29.2f, 3.6f, 3.4f));
        mesh.Box(cream, new(25.4f, 3.6f, -2.2f), new(29.4f, 4.4f, 3.6f));
        Vector3[] handle = [new(27.4f, 4.2f, -1.4f), new(27.4f, 5.4f, -1), new(27.4f, 5.4f, 2.4f), new(27.4f, 4.2f, 2.8f)];
        for (int i = 1; i < handle.Length; i++)
            mesh.Rod(iron, handle[i - 1], handle[i], 0.18f);
        mesh.AddKitBag(new(-27.4f, 0, 4), new(-27.4f, 0, -4.4f), colors);
        foreach (
            var foot in (ReadOnlySpan<Vector3>)
                [new(-16.8f, 0, -2), new(8.2f, 0, -2.4f), new(15.9f, 0, -4.2f), new(26.4f, 4.4f, -1), new(28.4f, 4.4f, 0)]
        )
            mesh.AddBottle(foot, colors);
    }

    static void Paint(SKCanvas canvas, string teamId, string name, TeamColors colors)
    {
        canvas.Clear(colors.First);
        PaintLeather(canvas, colors);
        canvas.TeamSign(teamId, colors, headrest.MidX * Width, headrest.Top * Height + 78, 80);
        canvas.Write(name, headrest.MidX * Width, headrest.Top * Height + 142, Face.Title with { Size = 36 }, cream, Align.Center, 240);
        PaintTowel(canvas, colors);
        PaintPlank(canvas);
        PaintWall(canvas, colors);

        // Plain faces take their colour from their vertices, and this one white spot of the picture.
        canvas.Box(0, 0, 12, 12, SKColors.White);
    }

    static void PaintLeather(SKCanvas canvas, TeamColors colors)
    {
        // Bright shirts and white pads must stand out against it.
        var hide = colors.First.Brightness() < Dark ? iron.Lighter(0.13f) : iron.Lighter(0.04f);
        canvas.Box(0, 0, 860, 670, hide);
        foreach (float x in (ReadOnlySpan<float>)[16 + 46, 16 + 400 - 46])
        {
            canvas.Box(x - 4, 0, 8, 670, colors.Second.Darker(0.15f));
            canvas.Box(x - 7, 0, 3, 670, Tone.Night.Fade(0.5f));
        }
    }

    static void PaintTowel(SKCanvas canvas, TeamColors colors)
    {
        canvas.Save();
        canvas.Translate(towel.Left * Width, towel.Top * Height);
        canvas.Box(0, 0, 300, 400, new SKColor(238, 238, 240));
        foreach (var (y, height) in (ReadOnlySpan<(float, float)>)[(320, 30), (360, 8)])
            canvas.Box(0, y, 300, height, colors.First);
        canvas.Restore();
    }

    static void PaintPlank(SKCanvas canvas)
    {
        var chance = new Random(1);
        var (left, top, width, height) = (plank.Left * Width, plank.Top * Height, plank.Width * Width, plank.Height * Height);
        canvas.Box(left - 4, top - 4, width + 8, height + 8, wood);
        for (int line = 0; line < 46; line++)
        {
            using var grain = Brush.Stroke(wood.Darker(0.3f + 0.4f * chance.NextSingle()).Fade(0.5f), 1 + 2 * chance.NextSingle());
            var (x, y) = (left + width * chance.NextSingle(), top + height * chance.NextSingle());
            canvas.DrawLine(x, y, x + 90 + 400 * chance.NextSingle(), y + 4 * chance.NextSingle() - 2, grain);
        }
        // Worn edges catch the light.
        canvas.Box(left, top, width, 4, wood.Lighter(0.25f));
        canvas.Box(left, top + height - 4, width, 4, wood.Darker(0.4f));
    }

    static void PaintWall(SKCanvas canvas, TeamColors colors)
    {
        var ground = colors.First.Mix(Tone.Night, 0.45f);
        canvas.Save();
        canvas.Translate(0, wall.Top * Height);
        canvas.Box(0, 0, Width, 300, Brush.Down(0, ground, 300, ground.Darker(0.5f)));
        for (float x = -200; x < Width; x += 190)
            canvas.Stripe(x, 0, 70, 300, ground.Lighter(0.06f));
        canvas.Box(0, 22, Width, 8, colors.Second);
        canvas.Restore();
    }
}

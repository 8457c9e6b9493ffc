/*
 * Builds two meshes for a room in which speakers sit behind a long desk and reporters face them: a
 * sponsor wall, and everything else. Wall and Furniture each fill their own RoomMesh and finish it
 * with Model, which paints the one picture that a mesh's faces share. Only the wall's picture has
 * content, while the furniture gets its colours from its vertices. Both read the same sponsor
 * table, so a microphone's ring has the colour of a name on the wall.
 */
using System.Numerics;
using SkiaSharp;
using Zorvanta.Game.Art.Signs;
using Zorvanta.Platform.Drawing;
using Zorvanta.Platform.Interface;
using Zorvanta.Platform.Interface.Painting;
using Zorvanta.Platform.Interface.Widgets;

namespace Zorvanta.Game.Art.Rooms;

/// <summary>Where a team meets the press. Somebody sits at the origin, facing -z.</summary>
static class PressRoom
{
    public const float SeatsApart = 9.5f;

    /// <summary>
    /// The floor ends at this z, but Wall builds its mesh around z = 0, so the wall meets the
    /// floor's edge only once it is moved this far.
    /// </summary>
    public const float WallAt = 16;

    const int Columns = 16;
    const int Rows = 8;
    /// <summary>
    /// 16 x 192 by 8 x 128 makes a picture of 3072 x 1024 pixels. That is 3 to 1, like the wall's
    /// 96 x 32 units, so signs and names aren't stretched as long as both ratios stay equal.
    /// </summary>
    const int TileWidth = 192;
    const int TileHeight = 128;
    const float HalfWidth = 48;
    const float WallHeight = 32;
    const float DeskHeight = 7.2f;
    const float DeskHalfWidth = 19;
    const float DeskFront = -10;
    const float DeskBack = -3.2f;

    static readonly (string Name, SKColor Color)[] sponsors =
    [
        ("ZORVANTA", Tone.Ball),
        ("VOLT", new(20, 70, 190)),
        ("NIMBUS", new(110, 50, 180)),
        ("HALDEN", new(10, 140, 160)),
        ("EMBER", new(220, 70, 30)),
    ];

    public static readonly Vector3[] ReporterSeats = [new(-21, 0, -26), new(-11, 0, -27), new(11, 0, -27), new(21, 0, -26)];

    static readonly SKColor steel = new(44, 44, 52);

    /// <summary>The sponsors. The wall is a thing of its own, so that it can be out of focus.</summary>
    public static BodyModel Wall(string teamId, TeamColors colors)
    {
        var mesh = new RoomMesh();
        mesh.Picture(new(-HalfWidth, 0, 0), new(-HalfWidth, WallHeight, 0), new(HalfWidth, WallHeight, 0), new(HalfWidth, 0, 0));
        // Starts 0.2 behind the picture, so that the two don't share a plane, and reaches past it
        // on both sides and above.
        mesh.Box(Tone.Night, new(-3 * HalfWidth, 0, 0.2f), new(3 * HalfWidth, 2 * WallHeight, 1));
        return mesh.Model(Columns * TileWidth, Rows * TileHeight, canvas => PaintWall(canvas, teamId, colors));
    }

    public static BodyModel Furniture(TeamColors colors)
    {
        const float far = -110;
        var mesh = new RoomMesh();
        mesh.Plain(
            Tone.Panel,
            new(-3 * HalfWidth, 0, far),
            new(-3 * HalfWidth, 0, WallAt),
            new(3 * HalfWidth, 0, WallAt),
            new(3 * HalfWidth, 0, far)
        );
        AddDesk(mesh, colors);
        for (int seat = -1; seat <= 1; seat++)
        {
            float x = seat * SeatsApart;
            AddChairBack(mesh, new(x, 0, 3.4f));
            mesh.AddBottle(new(x + 4.6f, DeskHeight, -7.6f), colors);
        }
        foreach (var seat in ReporterSeats)
        {
            // The chair's back stands on the -z side of its seat, so a reporter looks towards +z,
            // at the desk.
            mesh.Box(steel, seat + new Vector3(-2.3f, 0, -3.9f), seat + new Vector3(2.3f, 8, -3.3f));
            mesh.Box(steel, seat + new Vector3(-2.3f, 3, -3.3f), seat + new Vector3(2.3f, 3.6f, 1.4f));
        }
        // The 2 is the middle index of five sponsors and must follow their number, or the row
        // leaves the centre. Here x runs from -2.5 to 2.5, and z from -9 in the middle to -8.2 at
        // both ends, which bends the row around the speaker.
        for (int i = 0; i < sponsors.Length; i++)
            AddMicrophone(mesh, new((i - 2) * 1.25f, DeskHeight, -9 + MathF.Abs(i - 2) * 0.4f), sponsors[i].Color);
        // Every face here is plain and needs only white from the picture, so one white pixel is
        // enough.
        return mesh.Model(1, 1, static canvas => canvas.Clear(SKColors.White));
    }

    static void AddChairBack(RoomMesh mesh, Vector3 foot)
    {
        const float half = 2.7f;
        const float high = 11.4f;
        // Gloss stays on the mesh for whatever is added next, so it goes back to 0 after the
        // sheet.
        mesh.Gloss = 0.35f;
        mesh.Sheet(steel, 14, 14, (across, along) =>
        {
            float side = 2 * across - 1;
            float round = Ease.Part(along, 0.8f, 0.2f);
            // The fourth power keeps the padding nearly full across the middle and drops it to 0
            // at the sides: 0.7 at the centre, about 0.66 halfway out. Where round reaches 1, the
            // padding is gone and the back is a quarter narrower.
            float thick = 0.7f * (1 - side * side * side * side) * (1 - round * round);
            return foot + new Vector3(side * half * (1 - 0.25f * round * round), along * high, -thick - 0.5f * side * side);
        });
        mesh.Gloss = 0;
    }

    static void AddDesk(RoomMesh mesh, TeamColors colors)
    {
        mesh.Box(colors.First.Darker(0.35f), new(-DeskHalfWidth, 0, DeskFront), new(DeskHalfWidth, DeskHeight - 0.4f, DeskFront + 0.5f));
        // Stands 0.05 out from the panel, since a stripe in the panel's own plane would flicker.
        mesh.Box(colors.Second, new(-DeskHalfWidth, 5.4f, DeskFront - 0.05f), new(DeskHalfWidth, 5.9f, DeskFront));
        mesh.Box(
            new(150, 148, 164),
            new(-DeskHalfWidth - 0.4f, DeskHeight - 0.4f, DeskFront - 0.4f),
            new(DeskHalfWidth + 0.4f, DeskHeight, DeskBack)
        );
    }

    static void AddMicrophone(RoomMesh mesh, Vector3 foot, SKColor flag)
    {
        // All microphones aim at one point above the desk's far side, so the outer ones turn
        // inwards.
        var way = Vector3.Normalize(new Vector3(0, 11.4f, -3) - foot);
        var joint = foot + Vector3.UnitY * 0.5f;
        mesh.Gloss = 0.4f;
        // The stand, the stem that points at the speaker, a ring in the sponsor's colour, and the head.
        mesh.Turned(steel, foot, Vector3.UnitY, [(0, 0.5f), (0.08f, 0.5f), (0.16f, 0.42f), (0.2f, 0.08f), (0.5f, 0.07f)]);
        mesh.Turned(steel, joint - way * 0.3f, way, [(0, 0), (0.03f, 0.1f), (0.1f, 0.13f), (1.5f, 0.15f)]);
        // Measured from the joint along way, the stem ends at 1.2, the ring spans 1 to 1.68 and
        // the head starts at 1.64. These overlaps hide the open ends, so move the parts together.
        mesh.Turned(flag, joint + way, way, [(0, 0.15f), (0.02f, 0.36f), (0.06f, 0.38f), (0.62f, 0.38f), (0.66f, 0.36f), (0.68f, 0.2f)]);
        mesh.Gloss = 0;
        mesh.Turned(
            Tone.Night,
            joint + way * 1.64f,
            way,
            [(0, 0.2f), (0.1f, 0.27f), (0.5f, 0.3f), (0.75f, 0.27f), (0.9f, 0.18f), (0.97f, 0)]
        );
    }

    static void PaintWall(SKCanvas canvas, string teamId, TeamColors colors)
    {
        const float width = Columns * TileWidth;
        const float height = Rows * TileHeight;
        canvas.Clear(colors.First.Mix(Tone.Night, 0.68f));
        for (int row = 0; row < Rows; row++)
        for (int column = 0; column < Columns; column++)
        {
            var tile = new Box(column * TileWidth, row * TileHeight, TileWidth, TileHeight).Inset(12, 18);
            if ((row + column) % 2 == 0)
            {
                canvas.TeamSign(teamId, colors, tile.MidX, tile.MidY, tile.Height);
                continue;
            }
            // Sponsors stand only in every other column, so column / 2 counts them without gaps.
            // Row 0 starts with sponsors 0, 1, 2 and row 1 with 3, 4, 0, which keeps a name from
            // lining up in neighbouring rows.
            var (name, color) = sponsors[(row * 3 + column / 2) % sponsors.Length];
            canvas.Box(tile.Left, tile.Top + 10, tile.Width, tile.Height - 20, new SKColor(190, 190, 204), corner: 6);
            canvas.Write(name, tile.MidX, tile.MidY, Face.Head, color, Align.Center, tile.Width - 16);
        }

        // The lamps light the middle, where somebody speaks.
        canvas.Box(0, 0, width / 2, height, Brush.Ramp(width * 0.2f, 0, Tone.Night.Fade(0.75f), width / 2, 0, Tone.Night.Fade(0.1f)));
        canvas.Box(
            width / 2,
            0,
            width / 2,
            height,
            Brush.Ramp(width * 0.8f, 0, Tone.Night.Fade(0.75f), width / 2, 0, Tone.Night.Fade(0.1f))
        );
        // Has to come last: the lamps' ramps would darken the spot, and with it the plain box
        // behind the wall.
        RoomMesh.PaintWhiteSpot(canvas, 8);
    }
}

using System.Numerics;
using SkiaSharp;
using Zorvanta.Game.Art.Signs;
using Zorvanta.Platform.Drawing;
using Zorvanta.Platform.Interface;
using Zorvanta.Platform.Interface.Painting;
using Zorvanta.Platform.Interface.Widgets;

namespace Zorvanta.Game.Art.Rooms;

/// <summary>
/// Where a team meets the press: a wall of sponsors, and a desk with microphones for somebody who sits at the origin, facing -z.
/// </summary>
static class PressRoom
{
    public const float SeatsApart = 9.5f;

    const int Columns = 16;
    const int Rows = 8;
    const int TileWidth = 192;
    const int TileHeight = 128;
    const float HalfWidth = 48;
    const float WallHeight = 32;
    const float WallAt = 16;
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

    /// <summary>Where the first row sits, facing the desk.</summary>
    public static readonly Vector3[] ReporterSeats = [new(-21, 0, -26), new(-11, 0, -27), new(11, 0, -27), new(21, 0, -26)];

    static readonly SKColor steel = new(44, 44, 52);

    public static BodyModel Make(string teamId, TeamColors colors)
    {
        var mesh = new RoomMesh();
        const float far = -110;
        mesh.Picture(
            new(-HalfWidth, 0, WallAt),
            new(-HalfWidth, WallHeight, WallAt),
            new(HalfWidth, WallHeight, WallAt),
            new(HalfWidth, 0, WallAt)
        );
        mesh.Box(Tone.Night, new(-3 * HalfWidth, 0, WallAt + 0.2f), new(3 * HalfWidth, 2 * WallHeight, WallAt + 1));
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
            mesh.Box(steel, new(x - 2.4f, 0, 3.2f), new(x + 2.4f, 9.6f, 4));
            AddBottle(mesh, new(x + 4.6f, DeskHeight, -7.6f));
        }
        foreach (var seat in ReporterSeats)
        {
            mesh.Box(steel, seat + new Vector3(-2.3f, 0, -3.9f), seat + new Vector3(2.3f, 8, -3.3f));
            mesh.Box(steel, seat + new Vector3(-2.3f, 3, -3.3f), seat + new Vector3(2.3f, 3.6f, 1.4f));
        }
        for (int i = 0; i < sponsors.Length; i++)
            AddMicrophone(mesh, new((i - 2) * 1.25f, DeskHeight, -9 + MathF.Abs(i - 2) * 0.4f), sponsors[i].Color);
        return mesh.Model(Columns * TileWidth, Rows * TileHeight, canvas => PaintWall(canvas, teamId, colors));
    }

    static void AddDesk(RoomMesh mesh, TeamColors colors)
    {
        mesh.Box(colors.First.Darker(0.35f), new(-DeskHalfWidth, 0, DeskFront), new(DeskHalfWidth, DeskHeight - 0.4f, DeskFront + 0.5f));
        mesh.Box(colors.Second, new(-DeskHalfWidth, 5.4f, DeskFront - 0.05f), new(DeskHalfWidth, 5.9f, DeskFront));
        mesh.Box(
            new(150, 148, 164),
            new(-DeskHalfWidth - 0.4f, DeskHeight - 0.4f, DeskFront - 0.4f),
            new(DeskHalfWidth + 0.4f, DeskHeight, DeskBack)
        );
    }

    static void AddMicrophone(RoomMesh mesh, Vector3 foot, SKColor flag)
    {
        var way = Vector3.Normalize(new Vector3(0, 11.4f, -3) - foot);
        var joint = foot + Vector3.UnitY * 0.5f;
        mesh.Rod(steel, foot, foot + new Vector3(0, 0.14f, 0.001f), 0.5f);
        mesh.Rod(steel, foot, joint + new Vector3(0, 0, 0.001f), 0.07f);
        mesh.Rod(steel, joint + way * 2, joint - way * 0.3f, 0.13f);
        mesh.Rod(flag, joint + way * 1.75f, joint + way * 1.1f, 0.38f);
        mesh.Rod(Tone.Night, joint + way * 2.6f, joint + way * 1.8f, 0.27f);
    }

    static void AddBottle(RoomMesh mesh, Vector3 foot)
    {
        Vector3 At(float height) => foot + new Vector3(0, height, height * 0.001f);
        mesh.Rod(new(186, 214, 232), foot, At(1.6f), 0.33f);
        mesh.Rod(sponsors[1].Color, At(0.6f), At(1.2f), 0.345f);
        mesh.Rod(Tone.Chalk, At(1.6f), At(2), 0.16f);
    }

    static void PaintWall(SKCanvas canvas, string teamId, TeamColors colors)
    {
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
            var (name, color) = sponsors[(row * 3 + column / 2) % sponsors.Length];
            canvas.Box(tile.Left, tile.Top + 10, tile.Width, tile.Height - 20, new SKColor(190, 190, 204), corner: 6);
            canvas.Write(name, tile.MidX, tile.MidY, Face.Head, color, Align.Center, tile.Width - 16);
        }

        // Plain faces take their colour from their vertices, and this one white spot of the picture.
        canvas.Box(0, 0, 8, 8, SKColors.White);
    }
}

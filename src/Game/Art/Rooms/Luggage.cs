/*
 * Builds a drink bottle and a kit bag into a room's mesh, as extension methods that a scene calls
 * with a place and a team's colours. Both are made of outlines turned around an axis, and the bag
 * adds rods for its handles and the line along its top. The mesh carries the current gloss as
 * state: the bottle sets its own and puts the old one back, while the bag takes whatever gloss the
 * caller has left.
 */
using System.Numerics;
using SkiaSharp;
using Zorvanta.Game.Art.Signs;
using Zorvanta.Platform.Interface.Painting;

namespace Zorvanta.Game.Art.Rooms;

/// <summary>What a team brings along wherever it sits.</summary>
static class Luggage
{
    static readonly SKColor canvasBag = new(38, 40, 50);
    static readonly SKColor plastic = new(206, 226, 238);

    public static void AddBottle(this RoomMesh mesh, Vector3 foot, TeamColors colors)
    {
        // Gloss belongs to the mesh and not to a call, so the caller's value is kept here and
        // restored after the last part.
        float gloss = mesh.Gloss;
        mesh.Gloss = 0.6f;
        // From the foot up: the bottle, its band in the team's colour, its shoulder, the cap and the spout.
        var cap = colors.Second.Brightness() > 0.8f ? colors.First : colors.Second;
        // Each pair is a height above the foot and a radius. The next outline starts at or just
        // below the end of this one, so no gap shows between the colours.
        mesh.Turned(plastic, foot, Vector3.UnitY, [(0, 0.28f), (0.06f, 0.36f), (0.5f, 0.37f), (0.54f, 0.34f)]);
        mesh.Turned(colors.First.Darker(0.1f), foot, Vector3.UnitY, [(0.54f, 0.34f), (0.58f, 0.365f), (1.2f, 0.365f), (1.24f, 0.34f)]);
        mesh.Turned(plastic, foot, Vector3.UnitY, [(1.24f, 0.34f), (1.28f, 0.37f), (1.46f, 0.36f), (1.62f, 0.3f)]);
        mesh.Turned(cap, foot, Vector3.UnitY, [(1.6f, 0.32f), (1.86f, 0.32f), (1.94f, 0.27f), (2, 0.13f)]);
        mesh.Turned(SKColors.White, foot, Vector3.UnitY, [(1.98f, 0.12f), (2.16f, 0.1f), (2.17f, 0.15f), (2.3f, 0.13f), (2.32f, 0)]);
        mesh.Gloss = gloss;
    }

    public static void AddKitBag(this RoomMesh mesh, Vector3 from, Vector3 to, TeamColors colors)
    {
        const float thick = 1.75f;
        const float flat = 0.85f;
        // The two ends must differ, or there is no direction to normalize. They should also lie
        // level, because the side below has length 1 only when the way is at right angles to the
        // upright.
        var way = Vector3.Normalize(to - from);
        var side = Vector3.Cross(Vector3.UnitY, way);
        float length = Vector3.Distance(from, to);
        // The axis is lifted by the flattened radius, 1.75 * 0.85 = 1.4875, so the bag's belly
        // rests at the height of its two ends.
        var foot = from + Vector3.UnitY * thick * flat;
        var top = foot + Vector3.UnitY * thick * flat;
        void Band(SKColor color, float at, float width, float over) =>
            mesh.Turned(color, foot, way, [(at, thick), (at, thick + over), (at + width, thick + over), (at + width, thick)], flat, 32);

        mesh.Turned(
            canvasBag,
            foot,
            way,
            [
                (0, 0),
                (0.03f, 1.1f),
                (0.2f, 1.5f),
                (0.6f, thick),
                (length - 0.6f, thick),
                (length - 0.2f, 1.5f),
                (length - 0.03f, 1.1f),
                (length, 0),
            ],
            flat,
            32
        );
        Band(colors.First, length * 0.4f, length * 0.2f, 0.02f);
        foreach (float at in (ReadOnlySpan<float>)[0.27f, 0.67f])
            Band(colors.Second, length * at, 0.35f, 0.06f);
        foreach (float lean in (ReadOnlySpan<float>)[-1, 1])
            AddHandle(mesh, colors.Second, top + way * (length / 2 + 0.16f) - Vector3.UnitY * 0.15f, way, side * lean, length * 0.2f);
        mesh.Rod(Tone.Chalk, top + way * 0.7f, top + way * (length - 0.7f), 0.05f, 6);
    }

    // The handle rises in a bow over one side of the bag.
    static void AddHandle(RoomMesh mesh, SKColor color, Vector3 middle, Vector3 way, Vector3 side, float reach)
    {
        for (int i = 0; i < 8; i++)
            mesh.Rod(color, At(i), At(i + 1), 0.13f, sides: 8);

        Vector3 At(int i)
        {
            // The angle runs from 0 to half a turn, so the bow starts at -reach, ends at +reach,
            // and at i = 4 stands 0.75 higher and 1.05 out to the side.
            var (sin, cos) = MathF.SinCos(i * MathF.PI / 8);
            return middle - way * (cos * reach) + Vector3.UnitY * (0.75f * sin) + side * (0.55f + 0.5f * sin);
        }
    }
}

/*
 * Builds boats from quads in a SurfaceBuilder, with most measures in proportion to the length.
 * AddHull takes its corners from one local function, so that neighbouring planks meet exactly.
 * AddSailingBoat calls it first, then sets a mast and two sails on the same origin, with the bow
 * towards positive x.
 */
using System.Numerics;

namespace Zorvanta.Game.Art.Grounds.Beaches;

/// <summary>Wooden boats, each around its own origin with its keel along x.</summary>
static class Boats
{
    const int Ribs = 8;

    /// <summary>Planks between ribs, which rise and draw together towards both ends, and a deck.</summary>
    public static void AddHull(SurfaceBuilder boat, float length, Vector3 color)
    {
        // A place on the side of the boat, from 0 at the keel to 1 at the rail.
        Vector3 Plank(int rib, float up, int side)
        {
            // Runs from -1 at the stern (rib 0) through 0 (rib 4) to 1 at the bow (rib 8). The
            // rail there stands at 0.17, 0.12 and 0.22 of the length. The width falls to 0 at both
            // ends, which closes the hull.
            float along = rib * 2f / Ribs - 1;
            float rail = length * (0.12f + 0.10f * along * along * (along > 0 ? 1 : 0.5f));
            return new(
                along * length / 2 * (0.84f + 0.16f * up),
                rail * up,
                side * length * 0.15f * (1 - along * along) * (0.5f + 0.5f * up)
            );
        }
        (float From, float To, Finish Paint)[] strakes = [(0, 0.76f, new(Trim.Planks, color)), (0.76f, 1, Finish.Gray(Trim.Plain, 0.85f))];
        for (int rib = 0; rib < Ribs; rib++)
        {
            foreach (var (from, to, paint) in strakes)
            {
                boat.Quad(Plank(rib, from, -1), Plank(rib, to, -1), Plank(rib + 1, to, -1), Plank(rib + 1, from, -1), paint, 0, 1);
                // The corners run in the opposite order to the first side, because mirroring alone
                // would turn these planks inside out.
                boat.Quad(Plank(rib + 1, from, 1), Plank(rib + 1, to, 1), Plank(rib, to, 1), Plank(rib, from, 1), paint, 0, 1);
            }
            var deck = new Finish(Trim.Planks, new(0.30f, 0.19f, 0.10f));
            boat.Quad(Plank(rib, 0.7f, -1), Plank(rib, 0.7f, 1), Plank(rib + 1, 0.7f, 1), Plank(rib + 1, 0.7f, -1), deck, 0, 1);
        }
    }

    public static void AddSailingBoat(SurfaceBuilder boat, float length, Vector3 color)
    {
        AddHull(boat, length, color);
        Vector3 foot = new(length * 0.1f, length * 0.2f, 0);
        Vector3 top = foot with { Y = length * 1.15f };
        boat.Tube(foot with { Y = 0 }, top, 0.07f, 0.04f, Finish.Plain(0.2f, 0.13f, 0.08f), 4);
        Vector3 boom = new(-length * 0.45f, length * 0.24f, 0.5f);
        Vector3 bow = new(length * 0.5f, length * 0.24f, 0);
        // Naming the top twice folds the quad into a triangle.
        boat.Quad(boom, top, top, foot, new Finish(Trim.Canvas, new(0.9f, 0.84f, 0.72f)) { Lamp = 0.04f }, 0, 3);
        var head = Vector3.Lerp(foot, top, 0.85f);
        boat.Quad(foot + new Vector3(0.3f, 0, 0), head, head, bow, new Finish(Trim.Canvas, color) { Lamp = 0.05f }, 0, 2);
    }
}

/*
 * Builds a round tower out of twelve flat walls per storey, with a ledge above each storey, a
 * wider rim on top, a cone for a roof and, if wanted, a flag. All of it is measured from one foot
 * point found on the rope's outside, and local functions turn heights into walls and rings. The
 * part is closed only after everything has been added.
 */
using System.Numerics;

namespace Zorvanta.Game.Art.Grounds;

/// <summary>A round tower that closes the rows and the roof of a stand. Lengths are metres.</summary>
static class StairTower
{
    const float Radius = 4.8f;
    const int Sides = 12;
    const float Floor = 4.2f;

    /// <param name="hasFlag">Leave it out in front of a floodlight's lamps, where a flag would be a smudge.</param>
    public static void Build(Site site, float angle, float outwards, float high, bool hasFlag = false)
    {
        Vector3 foot = site.Rope.At(angle, outwards);
        var storey = new Finish(Trim.Stairs, new Vector3(0.58f)) { Glow = 0.05f, Lamp = 0.10f };
        var stone = Finish.Plain(0.21f, 0.18f, 0.155f);
        // The storeys are stretched or squeezed to fill the height exactly, so the topmost wall
        // ends where the rim begins: 20 m give 5 storeys of 4 m.
        int floors = (int)MathF.Round(high / Floor);
        float tall = high / floors;
        for (int floor = 0; floor < floors; floor++)
        {
            // Each storey starts five steps further along the trim, so walls above one another get
            // different coordinates.
            for (int i = 0; i < Sides; i++)
                AddWall(i, floor * tall, (floor + 1) * tall, i + floor * 5);
            AddRing((floor + 1) * tall - 0.35f, (floor + 1) * tall, Radius + 0.2f, stone);
        }
        AddRing(high, high + 0.9f, Radius + 0.5f, stone);
        var up = Vector3.UnitY * (high + 0.9f);
        site.Surfaces.Tube(foot + up, foot + up + Vector3.UnitY * 3.6f, Radius + 0.8f, 0.1f, Finish.Gray(Trim.Roofing, 0.5f), Sides);
        if (hasFlag)
        {
            // The pole starts 0.2 m below the tip of the cone, so no gap shows between them.
            var pole = foot + up + Vector3.UnitY * 3.4f;
            site.Surfaces.Beam(pole, pole + Vector3.UnitY * 5, -Oval.Outwards(angle), 0.12f, Finish.Gray(Trim.Plain, 0.7f));
            site.Surfaces.Flag(pole + Vector3.UnitY * 3.2f, Oval.Onwards(angle) * 2.9f, 1.7f, (int)angle / 7 % 8);
        }
        site.Surfaces.ClosePart();

        void AddWall(int side, float low, float top, int landing)
        {
            Vector3 left = foot + Side(side + 1) * Radius;
            Vector3 right = foot + Side(side) * Radius;
            var (bottom, ceiling) = (Vector3.UnitY * low, Vector3.UnitY * top);
            site.Surfaces.Quad(left + bottom, left + ceiling, right + ceiling, right + bottom, storey, landing, landing + 1);
        }

        void AddRing(float low, float top, float radius, Finish finish) =>
            site.Surfaces.Tube(foot + Vector3.UnitY * low, foot + Vector3.UnitY * top, radius, radius, finish, Sides);
        static Vector3 Side(int i) => new(MathF.Sin(i * MathF.Tau / Sides), 0, MathF.Cos(i * MathF.Tau / Sides));
    }
}

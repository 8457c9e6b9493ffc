using System.Numerics;

namespace Zorvanta.Game.Art.Grounds;

/// <summary>A round tower of stairs at the end of a stand: it closes the rows and their roof. Lengths are metres.</summary>
static class StairTower
{
    const float Radius = 4.8f;
    const int Sides = 12;
    const float Floor = 4.2f;

    public static void Build(Site site, float angle, float outwards, float high)
    {
        Vector3 foot = site.Rope.At(angle, outwards);
        var wall = Finish.Plain(0.13f, 0.15f, 0.21f);
        var glass = new Finish(Trim.Boxes, new Vector3(0.36f), 0.5f) { Glow = 0.14f, Lamp = 0.20f };
        for (float from = 0; from < high; from += Floor)
        {
            float to = MathF.Min(from + Floor, high);
            Ring(from, from + 0.9f, Radius, wall);
            Ring(from + 0.9f, from + 1.1f, Radius + 0.1f, Finish.Plain(0.45f, 0.46f, 0.50f));
            Ring(from + 1.1f, to, Radius - 0.35f, glass);
        }
        for (int i = 0; i < Sides; i += 2)
        {
            var side = Side(i) * (Radius - 0.1f);
            site.Surfaces.Beam(foot + side, foot + side + Vector3.UnitY * high, Side(i), 0.9f, wall);
        }
        Ring(high, high + 1.4f, Radius + 0.5f, Finish.Plain(0.40f, 0.41f, 0.44f));
        var up = Vector3.UnitY * (high + 1.4f);
        site.Surfaces.Tube(foot + up, foot + up + Vector3.UnitY * 1.6f, Radius + 0.5f, 0.1f, Finish.Plain(0.10f, 0.11f, 0.15f), Sides);
        var pole = foot + up + Vector3.UnitY * 1.4f;
        site.Surfaces.Beam(pole, pole + Vector3.UnitY * 5, -Oval.Outwards(angle), 0.12f, Finish.Gray(Trim.Plain, 0.7f));
        site.Surfaces.Flag(pole + Vector3.UnitY * 3.2f, Oval.Onwards(angle) * 2.9f, 1.7f, (int)angle / 7 % 8);
        site.Surfaces.Part();

        void Ring(float low, float top, float radius, Finish finish) =>
            site.Surfaces.Tube(foot + Vector3.UnitY * low, foot + Vector3.UnitY * top, radius, radius, finish, Sides);
        static Vector3 Side(int i) => new(MathF.Sin(i * MathF.Tau / Sides), 0, MathF.Cos(i * MathF.Tau / Sides));
    }
}

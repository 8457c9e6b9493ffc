using System.Numerics;
using Zorvanta.Platform.Drawing;

namespace Zorvanta.Game.BallPlay.Flight;

/// <summary>Rays, specks and dust that fly off where something is hit. Their places follow from the time alone.</summary>
static class Sparks
{
    const int Rays = 13;
    const int Flecks = 26;
    const int Clouds = 9;
    const float RayLength = 2.6f;
    const float FleckReach = 3;

    const float BurstShare = 0.2f;

    // The least strength of the glow and dust near a body. More would bleach a face.
    const float LeastHaze = 0.15f;

    static readonly Vector3 chalk = new(1, 0.95f, 0.84f);
    static readonly Vector3 ember = new(1, 0.74f, 0.34f);
    static readonly Vector3 dying = new(1, 0.42f, 0.1f);

    static readonly Vector4[] dice = Dice(Flecks, seed: 7);

    /// <param name="clearance">0 right before a body, 1 away from all.</param>
    public static void Throw(List<Particle> particles, Vector3 middle, Vector3 off, float age, float size, float clearance = 1)
    {
        if (age is < 0 or >= 1)
            return;
        var across = Vector3.Normalize(Vector3.Cross(off, Vector3.UnitY + 0.01f * Vector3.UnitX));
        var up = Vector3.Cross(across, off);
        float grown = size * (1 - MathF.Exp(-age / BurstShare));
        float glow = 1 - age * age;
        float haze = float.Lerp(LeastHaze, 1, clearance) * glow * glow;

        // Against the sky, a spark that only faded would look grey. So it gets shorter and redder.
        float lit = MathF.Min(3 * glow, 1);
        var spark = Vector3.Lerp(ember, dying, age);

        particles.Add(new(middle, default, size + 0.7f * grown, new(ember, 0.6f * haze), Glows: true, IsSoft: true));
        for (int i = 0; i < Rays; i++)
        {
            var way = WayOf(i * MathF.Tau / Rays + dice[i].X * 0.2f, 0.25f);
            float reach = RayLength * (0.35f + 0.65f * dice[i].W) * grown;
            particles.Add(
                new(
                    middle + way * (0.6f + 0.6f * reach + 0.5f * reach * (1 - glow)),
                    way * reach * glow / 2,
                    0.08f * size,
                    new(spark, lit),
                    Glows: true,
                    IsSoft: true
                )
            );
        }
        for (int i = 0; i < Flecks; i++)
        {
            var luck = dice[i];
            var way = WayOf(luck.X * MathF.PI, 0.1f + 0.5f * luck.Y);
            var place = middle + way * (FleckReach * grown * (0.3f + 0.7f * luck.W));
            particles.Add(new(place, way * 0.12f * glow, (0.03f + 0.05f * luck.Y) * glow, new(spark, lit), Glows: true, IsSoft: true));
        }
        for (int i = 0; i < Clouds; i++)
        {
            var luck = dice[^(i + 1)];
            var way = WayOf(i * MathF.Tau / Clouds + luck.X, 0.3f);
            float width = (0.4f * size + 0.8f * grown) * (0.6f + 0.7f * luck.Y);
            particles.Add(new(middle + way * (1.5f * grown), default, width, new(chalk, 0.24f * haze), Glows: false, IsSoft: true));
        }

        Vector3 WayOf(float angle, float forward) => Vector3.Normalize(MathF.Cos(angle) * across + MathF.Sin(angle) * up + forward * off);
    }

    /// <summary>Chances that are always the same: x and z from -1 to 1, y and w from 0 to 1.</summary>
    public static Vector4[] Dice(int count, int seed)
    {
        var chance = new Random(seed);
        float Any() => 2 * chance.NextSingle() - 1;
        return [.. Enumerable.Range(0, count).Select(_ => new Vector4(Any(), chance.NextSingle(), Any(), chance.NextSingle()))];
    }
}

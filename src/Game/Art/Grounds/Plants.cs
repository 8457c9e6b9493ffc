using System.Numerics;

namespace Zorvanta.Game.Art.Grounds;

/// <summary>Trees and palms of cut-out leaves. They go into a part that may have holes.</summary>
static class Plants
{
    public static void AddTree(Site site, Vector3 foot, float tall)
    {
        var random = site.Random;
        var bark = new Finish(Trim.Plain, new Vector3(0.085f, 0.062f, 0.045f), 0.7f);
        var crown = foot + new Vector3(0, tall * 0.62f, 0);
        site.SurfaceBuilder.Beam(foot, crown, Vector3.UnitZ, tall * 0.045f, bark);
        site.SurfaceBuilder.Beam(foot, crown, Vector3.UnitX, tall * 0.045f, bark);
        float hue = random.NextSingle(),
            wide = tall * (0.30f + 0.08f * random.NextSingle());
        var paint = new Vector3(0.80f + 0.35f * hue, 0.92f - 0.08f * hue, 0.75f) * (0.75f + 0.3f * random.NextSingle());
        const int clumps = 13;
        for (int i = 0; i < clumps; i++)
        {
            // Evenly around a ball, the lower ones in the shade of the upper ones.
            float high = 1 - 1.75f * (i + 0.5f) / clumps,
                around = i * 2.4f + hue * 6,
                level = MathF.Sqrt(1 - high * high);
            var way = new Vector3(MathF.Cos(around) * level, high, MathF.Sin(around) * level);
            var middle = crown + way * new Vector3(wide * 0.72f, tall * 0.27f, wide * 0.72f);
            var face = Vector3.Normalize(way + new Vector3(0, 0.25f, 0));
            var right = Vector3.Normalize(Vector3.Cross(Vector3.UnitY, -middle with { Y = 0 }));
            float size = wide * (0.52f + 0.16f * random.NextSingle());
            var finish = new Finish(Trim.Leaves, paint, 0.62f + 0.38f * (high * 0.5f + 0.5f)) { Sway = 0.012f };
            site.SurfaceBuilder.Leaves(
                middle,
                right * size,
                Vector3.Normalize(Vector3.UnitY + way * 0.2f) * size,
                face,
                finish,
                random.Next(8)
            );
        }
    }

    public static void AddPalm(Site site, Vector3 foot, float tall)
    {
        var random = site.Random;
        var bark = new Finish(Trim.Planks, new Vector3(0.24f, 0.18f, 0.125f), 0.9f);
        var lean = new Vector3(random.NextSingle() - 0.5f, 0, random.NextSingle() - 0.5f) * tall * 0.25f;
        Vector3 middle = foot + lean * 0.35f + new Vector3(0, tall * 0.5f, 0),
            top = foot + lean + new Vector3(0, tall, 0);
        foreach (var side in (ReadOnlySpan<Vector3>)[Vector3.UnitX, Vector3.UnitZ])
        {
            site.SurfaceBuilder.Beam(foot, middle, side, 0.42f, bark);
            site.SurfaceBuilder.Beam(middle, top, side, 0.32f, bark);
        }
        for (int i = 0; i < 3; i++)
        {
            var (sin, cos) = MathF.SinCos(i * MathF.PI / 3 + random.NextSingle());
            float size = 2.9f + random.NextSingle() * 0.7f;
            site.SurfaceBuilder.Leaves(
                top - new Vector3(0, size * 0.12f, 0),
                new Vector3(cos, 0, sin) * size,
                Vector3.UnitY * size * 0.86f,
                new Vector3(0, 0.8f, 0) - top with { Y = 0 } / 150,
                new Finish(Trim.Palms, new Vector3(0.95f)) { Sway = 0.03f },
                random.Next(8)
            );
        }
    }

    /// <summary>Trees along the rope, in no strict row.</summary>
    public static void AddWood(Site site, float from, float to, float outwards, float deep, int count, Func<Random, float> tall)
    {
        site.SurfaceBuilder.Part(holes: true);
        for (int i = 0; i < count; i++)
        {
            float angle = from + (to - from) * (i + site.Random.NextSingle()) / count;
            AddTree(site, site.Rope.At(angle, outwards + deep * site.Random.NextSingle()), tall(site.Random));
            if (i % 16 == 15)
                site.SurfaceBuilder.Part(holes: true);
        }
        site.SurfaceBuilder.Part();
    }
}

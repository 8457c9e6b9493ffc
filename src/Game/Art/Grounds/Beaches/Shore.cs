using System.Numerics;
using Zorvanta.Platform.Drawing;
using Zorvanta.Platform.Motion;

namespace Zorvanta.Game.Art.Grounds.Beaches;

/// <summary>Where the sand ends. The field lies on a broad spit, with the sea behind the batsman and away to both sides.</summary>
static class Shore
{
    // Metres above the sand, so that the two surfaces never flicker.
    const float Level = 0.04f;

    // Swells need a row of vertices for about every metre. Beyond them, the rows lie farther and farther apart.
    const float WetSand = -6;
    const float SurfEnd = 48;
    const float Horizon = 6000;

    /// <summary>How many metres out to sea a place lies. On the sand this is below 0.</summary>
    public static float Offshore(float x, float z) => z - WaterLine(x);

    public static Vector3 At(float x, float offshore) => new(x, Level, WaterLine(x) + offshore);

    public static MeshData Sea()
    {
        float[] half = [.. Steps(0, 3.5f, 110)];
        float[] columns = [.. half.Skip(1).Reverse().Select(static x => -x), .. half];
        float[] rows = [.. Steps(WetSand, 1.35f, SurfEnd)];
        var vertices =
            from x in columns
            from offshore in rows
            select new Vertex { Position = At(x, offshore) * Skeleton.Metre, Texture = new(offshore, 0) };
        var indices = new List<ushort>();
        for (int j = 0; j + 1 < rows.Length; j++) // from the shore outwards, because near swells hide distant ones
        for (int i = 0; i + 1 < columns.Length; i++)
        {
            int a = i * rows.Length + j;
            int b = a + rows.Length;
            indices.AddRange([(ushort)a, (ushort)(a + 1), (ushort)(b + 1), (ushort)a, (ushort)(b + 1), (ushort)b]);
        }
        return new MeshData([.. vertices], [.. indices]);
    }

    static float WaterLine(float x) => 116 - 0.75f * MathF.Sqrt(x * x + 52 * 52) + 1.4f * MathF.Sin(x * 0.07f);

    static IEnumerable<float> Steps(float from, float step, float evenUntil)
    {
        for (float at = from; at < Horizon; at += step)
        {
            yield return at;
            if (at > evenUntil)
                step *= 1.7f;
        }
    }
}

using System.Numerics;
using Zorvanta.Platform.Drawing;
using Zorvanta.Platform.Motion;

namespace Zorvanta.Game.Art.Grounds.Beaches;

/// <summary>Where the sand ends. The field lies on a broad spit, with the sea behind the batsman and away to both sides.</summary>
static class Shore
{
    // All lengths are metres. The sea lies a little above the sand, so that the two surfaces never flicker.
    const float Level = 0.04f;

    // The water line is a hyperbola: two straight sides run back from where they would meet off the end of the spit, and a round tip joins
    // them. Small bays wave along it.
    const float SidesMeet = 116;
    const float SideSlope = 0.75f;
    const float TipRoundness = 52;
    const float BayDepth = 1.4f;
    const float BayRadiansPerMetre = 0.07f;

    // The mesh begins on the wet sand. Swells need a row of vertices for about every metre, up to the end of the surf. Beyond it, the rows
    // lie farther and farther apart, and so do the columns at both sides.
    const float WetSand = -6;
    const float SurfEnd = 48;
    const float RowSpacing = 1.35f;
    const float ColumnSpacing = 3.5f;
    const float EvenColumnsEnd = 110;
    const float Horizon = 6000;

    /// <summary>How many metres out to sea a place lies. On the sand this is below 0.</summary>
    public static float Offshore(float x, float z) => z - WaterLine(x);

    public static Vector3 At(float x, float offshore) => new(x, Level, WaterLine(x) + offshore);

    public static MeshData Sea()
    {
        float[] half = [.. Steps(0, ColumnSpacing, EvenColumnsEnd)];
        float[] columns = [.. half.Skip(1).Reverse().Select(static x => -x), .. half];
        float[] rows = [.. Steps(WetSand, RowSpacing, SurfEnd)];
        var vertices =
            from x in columns
            from offshore in rows
            select new Vertex
            {
                Position = At(x, offshore) * Skeleton.Metre,
                Texture = new(offshore, 0), // by this distance, the shader makes the surf
            };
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

    static float WaterLine(float x) =>
        SidesMeet - SideSlope * MathF.Sqrt(x * x + TipRoundness * TipRoundness) + BayDepth * MathF.Sin(x * BayRadiansPerMetre);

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

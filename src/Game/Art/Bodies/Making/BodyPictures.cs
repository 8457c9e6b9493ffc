using System.Numerics;
using Zorvanta.Platform.Drawing;

namespace Zorvanta.Game.Art.Bodies.Making;

/// <summary>The two pictures of a body while they are painted, patch by patch.</summary>
sealed class BodyPictures
{
    readonly int size;
    readonly byte[] albedo, relief;

    public BodyPictures(int size)
    {
        this.size = size;
        albedo = new byte[size * size * 4];
        relief = new byte[size * size * 4];
        Array.Fill(albedo, (byte)255);
        Array.Fill(relief, (byte)128);
    }

    public PictureData Albedo => new(size, size, albedo);

    public PictureData Relief => new(size, size, relief);

    /// <param name="chart">Where to paint.</param>
    /// <param name="imprint">What lies there.</param>
    /// <param name="brush">The light that each spot throws back.</param>
    /// <param name="bend">How the person's own shape turns the surface, or null where it hardly does.</param>
    public void Paint(Chart chart, Imprint imprint, Func<Vector3, Vector3> brush, Func<Vector3, Vector3>? bend)
    {
        var (left, top) = ((int)(chart.Patch.X * size), (int)(chart.Patch.Y * size));
        Parallel.For(0, imprint.Height, y =>
        {
            for (var x = 0; x < imprint.Width; x++)
            {
                var from = y * imprint.Width + x;
                var to = ((top + y) * size + left + x) * 4;
                var p = imprint.Points[from];
                var light = brush(p);
                (albedo[to], albedo[to + 1], albedo[to + 2]) = (Bytes.Root(light.X), Bytes.Root(light.Y), Bytes.Root(light.Z));
                var normal = bend is null ? imprint.Normals[from] : Bending.Turn(bend, p, imprint.Normals[from]);
                (relief[to], relief[to + 1], relief[to + 2]) = (Bytes.Signed(normal.X), Bytes.Signed(normal.Y), Bytes.Signed(normal.Z));
                relief[to + 3] = imprint.Light[from];
            }
        });
    }
}

using System.Numerics;
using System.Runtime.InteropServices;
using Raylib_cs;
using Zorvanta.Platform.Drawing;

namespace Zorvanta.Desktop.Drawing;

/// <summary>Draws ribbons over everything that is farther away.</summary>
sealed class TrailPainter(GpuStore store)
{
    readonly Vector4[] points = new Vector4[Trail.MostPoints];

    public void Draw(View view, Shaders shaders)
    {
        if (view.Trails.Count == 0) return;
        Rlgl.EnableColorBlend();
        Rlgl.DisableDepthMask();
        Rlgl.DisableBackfaceCulling();
        shaders.Trail.Use();
        foreach (var trail in view.Trails)
        {
            var way = CollectionsMarshal.AsSpan(trail.Points);
            int count = Math.Min(way.Length, points.Length);
            if (!trail.Visible || count < 2) continue;
            way = way[^count..];
            for (int i = 0; i < count; i++) points[i] = new(way[i], trail.Fades ? i / (count - 1f) : 1);
            shaders.Trail.Set("points", points.AsSpan(0, count));
            shaders.Trail.Set("look", new Vector4(count, trail.Width, 0, 0));
            shaders.Trail.Set("color", new Vector4(trail.Color.R, trail.Color.G, trail.Color.B, trail.Color.A) / 255);
            store.Mesh(Shapes.Card).DrawCopies(count - 1);
        }
        Rlgl.EnableBackfaceCulling();
        Rlgl.EnableDepthMask();
        Rlgl.DisableColorBlend();
    }
}

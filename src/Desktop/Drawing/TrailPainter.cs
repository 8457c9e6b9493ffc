/*
 * Draws each trail as a chain of copies of one square, one fewer than its points. The points, each
 * with its strength as the fourth number, reach the shader through one array that is filled anew
 * for each trail.
 */
using System.Numerics;
using System.Runtime.InteropServices;
using Raylib_cs;
using Zorvanta.Platform.Drawing;

namespace Zorvanta.Desktop.Drawing;

/// <summary>Draws ribbons over everything that is farther away.</summary>
sealed class TrailPainter(GpuStore store)
{
    readonly Vector4[] points = new Vector4[Trail.MostPoints];

    public void Draw(in Shot shot)
    {
        if (shot.View.Trails.Count == 0)
            return;
        foreach (var trail in shot.View.Trails)
        {
            var places = CollectionsMarshal.AsSpan(trail.Points);
            int count = Math.Min(places.Length, points.Length);
            if (!trail.Visible || count < 2)
                continue;
            // A trail that is too long keeps its last points, and its strength is spread over
            // those alone. At least two are left here, so the division below is never by zero.
            // Halfway along, the strength is 1 if both ends fade, and 0.25 if only Fades is set.
            places = places[^count..];
            for (int i = 0; i < count; i++)
                points[i] = new(places[i], StrengthAt(i / (count - 1f), trail));
            if (trail.Dims)
                Blending.BeginToDarken();
            else
                Blending.Begin(BlendMode.Alpha);
            shot.Shaders.Trail.Use(); // changing the blend mode drops the shader
            shot.Shaders.Trail.Set("points", points.AsSpan(0, count));
            shot.Shaders.Trail.Set("look", new Vector4(count, trail.Width, trail.Dims ? 1 : 0, 0));
            shot.Shaders.Trail.Set("color", new Vector4(trail.Color.R, trail.Color.G, trail.Color.B, trail.Color.A) / 255);
            store.Mesh(Shapes.StandingSquare).DrawCopies(count - 1);
        }
        Blending.End();
    }

    /// <param name="part">How far along the trail, from 0 to 1.</param>
    static float StrengthAt(float part, Trail trail) =>
        trail.FadesAtBothEnds ? 4 * part * (1 - part)
        : trail.Fades ? part * part
        : 1;
}

/*
 * Packs the view's particles into rows of numbers and draws them as copies of one square. Draw
 * skips those that fail the focus or lens test and queues the rest in a shared array, which Flush
 * sends whenever it is full and once more at the end.
 */
using System.Numerics;
using System.Runtime.InteropServices;
using Raylib_cs;

namespace Zorvanta.Desktop.Drawing;

/// <summary>Draws sparks and paper over everything that is farther away, many in one call.</summary>
sealed class ParticlePainter(GpuStore store)
{
    // The shader has room for as many.
    const int Batch = 64;

    const int RowsEach = 3;

    // The shader's numbers of the kinds.
    const int Scrap = 0;
    const int Dust = 1;
    const int Spark = 2;

    readonly Vector4[] rows = new Vector4[Batch * RowsEach];
    /// <summary>
    /// Counts rows, not particles, so 64 particles make 192.
    /// </summary>
    int filled;

    public void Draw(in Shot shot, Focus focus)
    {
        if (shot.View.Particles.Count == 0)
            return;
        Blending.Begin(BlendMode.AlphaPremultiply);
        shot.Shaders.Particles.Use();
        foreach (ref readonly var particle in CollectionsMarshal.AsSpan(shot.View.Particles))
        {
            if (!focus.Includes(Vector3.Distance(particle.Place, shot.Lens.Eye), shot.Camera))
                continue;
            if (!shot.Lens.Sees(particle.Place, particle.Along.Length() + particle.Width))
                continue;
            rows[filled++] = new(particle.Place, particle.Width);
            rows[filled++] = new(particle.Along, KindOf(particle));
            rows[filled++] = particle.Color;
            // Equality is enough, because rows come in threes and the length is a multiple of
            // three.
            if (filled == rows.Length)
                Flush(shot);
        }
        if (filled > 0)
            Flush(shot);
        Blending.End();
    }

    /// <summary>
    /// A particle that both glows and is soft counts as a spark.
    /// </summary>
    static int KindOf(in Platform.Drawing.Particle particle) =>
        particle.Glows ? Spark
        : particle.IsSoft ? Dust
        : Scrap;

    void Flush(in Shot shot)
    {
        shot.Shaders.Particles.Set("particles", rows.AsSpan(0, filled));
        store.Mesh(Shapes.CentredSquare).DrawCopies(filled / RowsEach);
        // Without this, the next particle would be written past the end of a full array.
        filled = 0;
    }
}

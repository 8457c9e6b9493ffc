using System.Numerics;
using System.Runtime.InteropServices;
using Raylib_cs;

namespace Zorvanta.Desktop.Drawing;

/// <summary>Draws sparks and paper over everything that is farther away, many in one call.</summary>
sealed class ParticlePainter(GpuStore store)
{
    const int Batch = 64;
    const int RowsEach = 3;

    readonly Vector4[] rows = new Vector4[Batch * RowsEach];
    int filled;

    public void Draw(in Shot shot, float from = 0, float until = float.MaxValue)
    {
        if (shot.View.Particles.Count == 0)
            return;
        Rlgl.EnableColorBlend();
        Rlgl.SetBlendMode(BlendMode.AlphaPremultiply);
        Rlgl.DisableDepthMask();
        Rlgl.DisableBackfaceCulling();
        shot.Shaders.Particles.Use();
        foreach (ref readonly var particle in CollectionsMarshal.AsSpan(shot.View.Particles))
        {
            float away = Vector3.Distance(particle.Place, shot.Lens.Eye);
            if (away < from || away >= until || !shot.Lens.Sees(particle.Place, particle.Along.Length() + particle.Width))
                continue;
            rows[filled++] = new(particle.Place, particle.Width);
            rows[filled++] = new(
                particle.Along,
                particle.Glows ? 2
                    : particle.IsSoft ? 1
                    : 0
            );
            rows[filled++] = particle.Color;
            if (filled == rows.Length)
                Flush(shot);
        }
        if (filled > 0)
            Flush(shot);
        Rlgl.EnableBackfaceCulling();
        Rlgl.EnableDepthMask();
        Rlgl.SetBlendMode(BlendMode.Alpha);
        Rlgl.DisableColorBlend();
    }

    void Flush(in Shot shot)
    {
        shot.Shaders.Particles.Set("particles", rows.AsSpan(0, filled));
        store.Mesh(Shapes.Square).DrawCopies(filled / RowsEach);
        filled = 0;
    }
}

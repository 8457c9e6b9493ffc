using System.Numerics;
using Raylib_cs;
using Zorvanta.Platform.Drawing;
using Zorvanta.Platform.Motion;

namespace Zorvanta.Desktop.Drawing;

/// <summary>Draws people and things, each as finely as its size in the picture asks for.</summary>
sealed class FigurePainter(GpuStore store)
{
    const float Reach = 16;

    // A body this many pixels tall or taller gets the level; smaller ones get the last.
    static readonly float[] pixelsForLevel = [420, 190, 62];

    // Without a graphics card every corner counts.
    static readonly float[] coarserBy = Gl.HasGraphicsCard ? [1.5f, 1, 0.7f] : [2, 1.7f, 1.4f];

    readonly Vector4[] still = new Vector4[Skeleton.Count * 3];

    public void Draw(View view, in Lens lens, Shaders shaders, Quality quality, float from = 0, float until = float.MaxValue)
    {
        ShaderProgram? current = null;
        foreach (var figure in view.Figures)
        {
            if (!figure.Visible) continue;
            var hips = figure.Joint(Bone.Pelvis);
            float away = Vector3.Distance(hips, lens.Eye);
            if (away < from || away >= until || !lens.Sees(hips, Reach)) continue;
            int level = Level(lens, hips, quality);
            var program = level >= 2 ? shaders.FarFigure : shaders.Figure;
            if (program != current) (current = program).Use();
            Rlgl.SetCullFace(figure.Mirrored ? 1 : 0);
            program.Set("palette", figure.Palette);
            Draw(figure.Body, level);
            if (figure.Held is { } held) Draw(held, level);
        }
        Rlgl.SetCullFace(0);
        shaders.Figure.Use();
        foreach (var prop in view.Props)
        {
            var place = prop.Place.Translation;
            float away = Vector3.Distance(place, lens.Eye);
            if (!prop.Visible || away < from || away >= until || !lens.Sees(place, Reach)) continue;
            shaders.Figure.Set("palette", Still(prop.Place));
            Draw(prop.Body, Level(lens, place, quality));
        }
    }

    /// <summary>Leaves only how far away everybody is from the key light.</summary>
    public void DrawDepth(View view, Shaders shaders, Vector3 spot, float reach)
    {
        shaders.Depth.Use();
        foreach (var figure in view.Figures)
        {
            if (!figure.Visible || Vector3.Distance(figure.Joint(Bone.Pelvis), spot) > reach * 1.5f + 30) continue;
            shaders.Depth.Set("palette", figure.Palette);
            store.Mesh(figure.Body.Levels[^1]).Draw();
            if (figure.Held is { } held) store.Mesh(held.Levels[^1]).Draw();
        }
        foreach (var prop in view.Props)
        {
            if (!prop.Visible || Vector3.Distance(prop.Place.Translation, spot) > reach * 1.5f) continue;
            shaders.Depth.Set("palette", Still(prop.Place));
            store.Mesh(prop.Body.Levels[^1]).Draw();
        }
    }

    void Draw(BodyModel body, int level)
    {
        store.Picture(body.Albedo).Bind(0);
        store.Picture(body.Relief).Bind(1);
        store.Mesh(body.Levels[Math.Min(level, body.Levels.Length - 1)]).Draw();
    }

    static int Level(in Lens lens, Vector3 place, Quality quality)
    {
        float tall = lens.Pixels(place, 18) / coarserBy[(int)quality];
        int level = 0;
        while (level < pixelsForLevel.Length && tall < pixelsForLevel[level]) level++;
        return level;
    }

    // Whatever bone a thing hangs on, it goes where the thing is.
    Vector4[] Still(in Matrix4x4 m)
    {
        Vector4 x = new(m.M11, m.M21, m.M31, m.M41), y = new(m.M12, m.M22, m.M32, m.M42), z = new(m.M13, m.M23, m.M33, m.M43);
        for (int i = 0; i < still.Length; i += 3) (still[i], still[i + 1], still[i + 2]) = (x, y, z);
        return still;
    }
}

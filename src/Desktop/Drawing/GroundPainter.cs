using System.Numerics;
using Raylib_cs;
using Zorvanta.Platform.Drawing;
using Zorvanta.Platform.Motion;

namespace Zorvanta.Desktop.Drawing;

/// <summary>Draws the place to play: turf, stands, crowd, sky, the halos of the lamps and the soft shadows on the grass.</summary>
sealed class GroundPainter(GpuStore store)
{
    const int MostShadows = 32;

    // From up here the eye sees over the edge of the land, below the panorama.
    const float HighAbove = 120;

    static readonly PictureData blank = new(1, 1, [20, 26, 40, 255]);

    readonly Vector4[] feet = new Vector4[MostShadows];

    public void DrawTurf(Ground ground, Shaders shaders, Quality quality)
    {
        var turf = ground.Turf;
        store.Picture(turf.Detail).Bind(1);
        // A flat look at grass and creases gets blurred without more looks at the picture; a graphics card has them for free.
        bool slanted = Gl.HasGraphicsCard && quality != Quality.Low;
        GpuPicture grass = store.Picture(turf.Grass), soil = store.Picture(turf.Soil, Sampling.Clamp);
        grass.SetSlanted(slanted);
        soil.SetSlanted(slanted);
        grass.Bind(0);
        shaders.Grass.Use();
        store.Mesh(turf.Field).Draw();
        soil.Bind(0);
        shaders.Soil.Use();
        store.Mesh(turf.Strip).Draw();
    }

    /// <summary>A long soft shadow for everybody and every tower, and one for the key light unless it draws its own.</summary>
    public void DrawSoftShadows(View view, in Lens lens, Shaders shaders, bool keyToo)
    {
        int count = 0;
        foreach (var figure in view.Figures)
        {
            if (!figure.Visible || count == MostShadows) continue;
            var hips = figure.Joint(Bone.Pelvis);
            if (!lens.Sees(hips, 40)) continue;
            var foot = (figure.Joint(Bone.LeftFoot) + figure.Joint(Bone.RightFoot)) / 2;
            feet[count++] = new(foot.X, foot.Z, Math.Max(hips.Y * 1.9f, 8), 4.2f);
        }
        if (count == 0) return;
        int towers = view.Light.Floodlights > 0 ? Math.Min(view.Ground!.Towers.Length, 4) : 0;
        Multiply();
        shaders.SoftShadow.Use();
        shaders.SoftShadow.Set("feet", feet);
        shaders.SoftShadow.Set("lights", new Vector4(towers, 0.24f * view.Light.Floodlights, keyToo ? 0.5f : 0, 0));
        store.Mesh(Shapes.Card).DrawCopies(count * (towers + 1));
        Opaque();
    }

    public void DrawStands(View view, in Lens lens, Shaders shaders)
    {
        var ground = view.Ground!;
        Rlgl.DisableBackfaceCulling();
        store.Picture(ground.Paint, Sampling.Holes).Bind(0);
        shaders.Scenery.Use();
        foreach (var part in ground.Scenery)
            if (!part.Cutout && lens.Sees(part.Centre, part.Radius)) store.Mesh(part.Mesh).Draw();
        shaders.Leaves.Use();
        foreach (var part in ground.Scenery)
            if (part.Cutout && lens.Sees(part.Centre, part.Radius)) store.Mesh(part.Mesh).Draw();
        if (ground.Screens.Indices.Length > 0)
        {
            shaders.Scenery.Use();
            store.Picture(view.BigScreen ?? blank, Sampling.Clamp).Bind(0);
            store.Mesh(ground.Screens).Draw();
        }
        Rlgl.EnableBackfaceCulling();
    }

    public void DrawCrowd(View view, in Lens lens, Shaders shaders)
    {
        var ground = view.Ground!;
        Rlgl.DisableBackfaceCulling();
        store.Picture(ground.People, Sampling.Clamp | Sampling.Holes).Bind(0);
        shaders.Crowd.Use();
        foreach (var block in ground.Seats)
            if (lens.Sees(block.Centre, block.Radius)) store.Seats(block, Shapes.Card).Draw();
        Rlgl.EnableBackfaceCulling();
    }

    public void DrawSky(PictureData sky, in Lens lens, Shaders shaders)
    {
        Gl.DepthFunction(Gl.LessOrEqual);
        Rlgl.DisableBackfaceCulling();
        store.Picture(sky, Sampling.Flat).Bind(0);
        shaders.Sky.Use();
        store.Mesh(Shapes.Dome).Draw();
        if (lens.Eye.Y > HighAbove) store.Mesh(Shapes.DomeFoot).Draw();
        Rlgl.EnableBackfaceCulling();
        Gl.DepthFunction(Gl.Less);
    }

    public void DrawHalos(View view, in Lens lens, Shaders shaders)
    {
        if (view.Light.Floodlights <= 0 || view.Ground!.Towers.Length == 0) return;
        Add();
        shaders.Glow.Use();
        shaders.Glow.Set("upwards", new Vector4(lens.Up, 0));
        store.Mesh(Shapes.Square).DrawCopies(2 * Math.Min(view.Ground.Towers.Length, 4));
        Opaque();
    }

    static void Multiply() => Mix(0x0306, 0);

    static void Add() => Mix(1, 1);

    static void Mix(int ours, int theirs)
    {
        const int sum = 0x8006;
        Rlgl.EnableColorBlend();
        Rlgl.SetBlendFactors(ours, theirs, sum);
        Rlgl.SetBlendMode(BlendMode.Custom);
        Rlgl.DisableDepthMask();
        Rlgl.DisableBackfaceCulling();
    }

    static void Opaque()
    {
        Rlgl.SetBlendMode(BlendMode.Alpha);
        Rlgl.DisableColorBlend();
        Rlgl.EnableDepthMask();
        Rlgl.EnableBackfaceCulling();
    }
}

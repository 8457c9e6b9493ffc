using Raylib_cs;
using Zorvanta.Platform.Drawing;

namespace Zorvanta.Desktop.Drawing;

/// <summary>Draws the sky, and the sea that mirrors it.</summary>
sealed class SkyPainter(GpuStore store)
{
    // From higher up, the eye sees over the edge of the land, below the panorama.
    const float HighEyeHeight = 120;

    PictureData? shown;

    public void DrawSky(in Shot shot)
    {
        if (shot.View.Light.Sky is not { } wanted)
            return;
        if (store.Request(wanted, Sampling.Flat))
            shown = wanted;
        if (shown == null)
            return;
        Gl.DepthFunction(Gl.LessOrEqual);
        Rlgl.DisableBackfaceCulling();
        store.Picture(shown, Sampling.Flat).Bind(0);
        shot.Shaders.Sky.Use();
        store.Mesh(Shapes.Dome).Draw();
        if (shot.Lens.Eye.Y > HighEyeHeight)
            store.Mesh(Shapes.DomeFoot).Draw();
        Rlgl.EnableBackfaceCulling();
        Gl.DepthFunction(Gl.Less);
    }

    /// <summary>Must come after the sky, and after the sand, up which the sea runs.</summary>
    public void DrawSea(in Shot shot)
    {
        if (shot.Ground!.Sea is not { } sea || shown == null)
            return;
        Rlgl.EnableColorBlend();
        store.Picture(shot.Ground.Turf.Detail).Bind(1);
        store.Picture(shown, Sampling.Flat).Bind(0);
        shot.Shaders.Sea.Use();
        store.Mesh(sea).Draw();
        Rlgl.DisableColorBlend();
    }
}

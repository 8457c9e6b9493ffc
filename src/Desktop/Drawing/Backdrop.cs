using System.Numerics;
using Raylib_cs;

namespace Zorvanta.Desktop.Drawing;

/// <summary>The out-of-focus part of a picture: drawn small, blurred, and laid under the sharp part.</summary>
sealed class Backdrop(GpuStore store) : IDisposable
{
    /// <summary>How many times fewer pixels it has in each direction.</summary>
    public const int Shrink = 4;

    readonly SmoothCanvas smooth = new();
    Canvas? far;
    Canvas? blurred;
    bool isSmooth;

    /// <summary>Everything that is drawn until End goes into the backdrop of a picture of this size.</summary>
    /// <param name="isSmooth">Smooths edges before they are blurred, which takes the last grain out of the crowd.</param>
    public void Begin(Target target, bool isSmooth)
    {
        this.isSmooth = isSmooth;
        int width = target.Width / Shrink;
        int height = target.Height / Shrink;
        if (far is null || (far.Target.Width, far.Target.Height) != (width, height))
        {
            far?.Dispose();
            blurred?.Dispose();
            far = new Canvas(width, height);
            blurred = new Canvas(width, height);
        }
        (isSmooth ? smooth.For(width, height) : far.Target).Begin();
        Gl.Clear(Gl.ColorBit | Gl.DepthBit);
    }

    public void End(in Shot shot)
    {
        if (isSmooth)
            smooth.CopyTo(far!.Target);
        blurred!.Target.Begin();
        Rlgl.DisableDepthTest();
        float radius = shot.Camera.Blur;
        shot.Shaders.Blur.Use();
        shot.Shaders.Blur.Set("radius", new Vector4(radius, radius * far!.Target.Width / far.Target.Height, 0, 0));
        Fill(far.Picture);
        Rlgl.EnableDepthTest();
    }

    /// <summary>Puts it behind everything that has been drawn.</summary>
    public void Lay(in Shot shot)
    {
        Rlgl.DisableDepthMask();
        shot.Shaders.Backdrop.Use();
        Fill(blurred!.Picture);
        Rlgl.EnableDepthMask();
    }

    void Fill(uint picture)
    {
        GpuPicture.Bind(0, picture);
        Rlgl.DisableBackfaceCulling();
        store.Mesh(Shapes.Screen).Draw();
        Rlgl.EnableBackfaceCulling();
    }

    public void Dispose()
    {
        smooth.Dispose();
        far?.Dispose();
        blurred?.Dispose();
    }
}

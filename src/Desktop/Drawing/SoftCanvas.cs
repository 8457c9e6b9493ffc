using System.Numerics;
using Raylib_cs;

namespace Zorvanta.Desktop.Drawing;

/// <summary>A small picture of what is out of focus. It is blurred when it is finished.</summary>
sealed class SoftCanvas(GpuStore store) : IDisposable
{
    // How far the pattern of the points is smeared, as a share of the disc that they form, and the least in pixels.
    const float Pattern = 0.4f;
    const float PatternPixels = 1;

    readonly SmoothCanvas smooth = new();
    Canvas? sharp;
    Canvas? blurred;
    bool isSmooth;

    /// <summary>Everything that is drawn until End is on it.</summary>
    /// <param name="rows">How many rows at its foot are never seen.</param>
    public void Begin(int width, int height, int rows, bool isSmooth)
    {
        this.isSmooth = isSmooth;
        if (sharp is null || (sharp.Target.Width, sharp.Target.Height) != (width, height))
        {
            sharp?.Dispose();
            blurred?.Dispose();
            sharp = new Canvas(width, height);
            blurred = new Canvas(width, height);
        }
        (isSmooth ? smooth.For(width, height) : sharp.Target).Begin();
        Rlgl.EnableScissorTest();
        Rlgl.Scissor(0, rows, width, height - rows);
        Gl.Clear(Gl.ColorBit | Gl.DepthBit);
    }

    /// <param name="radius">The radius of a disc of light, as a share of the picture's width.</param>
    /// <param name="disc">As many points of a disc as the shader expects.</param>
    public void End(ShaderProgram blur, float radius, Vector4[] disc)
    {
        if (isSmooth)
            smooth.CopyTo(sharp!.Target);
        Blur(blur, radius, disc);
    }

    void Blur(ShaderProgram blur, float radius, Vector4[] disc)
    {
        var size = sharp!.Target;
        var round = new Vector4(radius, radius * size.Width / size.Height, 0, 0);
        Span<Vector4> points = stackalloc Vector4[disc.Length];
        for (int i = 0; i < disc.Length; i++)
            points[i] = disc[i] * round;
        blurred!.Target.Begin();
        Rlgl.DisableDepthTest();
        blur.Use();
        blur.Set("points", points);
        Fill(sharp.Picture);
        Rlgl.EnableDepthTest();
        Rlgl.DisableScissorTest();
    }

    /// <summary>Removes the pattern that a disc of few points leaves along hard edges.</summary>
    public void Melt(ShaderProgram blur, float radius, Vector4[] disc)
    {
        (sharp, blurred) = (blurred, sharp);
        Blur(blur, MathF.Max(Pattern * radius, PatternPixels / sharp!.Target.Width), disc);
    }

    public void Shine(ShaderProgram beams)
    {
        (sharp, blurred) = (blurred, sharp);
        blurred!.Target.Begin();
        Rlgl.DisableDepthTest();
        beams.Use();
        Fill(sharp!.Picture);
        Rlgl.EnableDepthTest();
    }

    public void Lay(ShaderProgram plain)
    {
        Rlgl.DisableDepthMask();
        plain.Use();
        Fill(blurred!.Picture);
        Rlgl.EnableDepthMask();
    }

    public void Bind() => GpuPicture.Bind(0, blurred!.Picture);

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
        sharp?.Dispose();
        blurred?.Dispose();
    }
}

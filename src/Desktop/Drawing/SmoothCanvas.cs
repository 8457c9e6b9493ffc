namespace Zorvanta.Desktop.Drawing;

/// <summary>Draws with several samples a pixel. The window's own samples smooth nothing on some drivers.</summary>
sealed class SmoothCanvas : IDisposable
{
    const int Samples = 4;

    (uint Framebuffer, uint Color, uint Depth) buffers;
    Target target;

    /// <summary>Begins a picture that <see cref="CopyTo"/> will bring to a target.</summary>
    public Target For(int width, int height)
    {
        if ((target.Width, target.Height) != (width, height))
        {
            Dispose();
            buffers = Gl.CreateSmoothTarget(width, height, Samples);
            target = new Target(buffers.Framebuffer, width, height);
        }
        return target;
    }

    public void CopyTo(Target final, int left = 0, int top = 0) =>
        Gl.Copy(target.Framebuffer, final.Framebuffer, target.Width, target.Height, left, final.Height - top - target.Height);

    public void Dispose()
    {
        if (buffers.Framebuffer != 0)
            Gl.DeleteSmoothTarget(buffers);
        buffers = default;
    }
}

namespace Zorvanta.Desktop.Drawing;

/// <summary>Draws with several samples a pixel. The window's own samples smooth nothing on some drivers.</summary>
sealed class SmoothCanvas : IDetourCanvas, IDisposable
{
    const int Samples = 4;

    (uint Framebuffer, uint Color, uint Depth) buffers;
    Target target;

    public Target For(Target final) => For(final.Width, final.Height);

    /// <summary>Begins a picture that <see cref="CopyTo(Target, int, int)"/> will bring to a place on a target.</summary>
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

    public void CopyTo(Target final) => CopyTo(final, left: 0, top: 0);

    public void CopyTo(Target final, int left, int top) =>
        Gl.Copy(target.Id, final.Id, target.Width, target.Height, left, final.Height - top - target.Height);

    public void Dispose()
    {
        if (buffers.Framebuffer != 0)
            Gl.DeleteSmoothTarget(buffers);
        buffers = default;
    }
}

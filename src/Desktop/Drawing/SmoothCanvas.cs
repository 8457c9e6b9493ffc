namespace Zorvanta.Desktop.Drawing;

/// <summary>
/// Draws with several samples a pixel and hands over the average. The window's own samples cost as much and smooth nothing
/// on some drivers.
/// </summary>
sealed class SmoothCanvas : IDisposable
{
    const int Samples = 4;

    (uint Framebuffer, uint Color, uint Depth) buffers;
    Target target;

    /// <summary>Begins a picture that <see cref="CopyTo"/> will bring to a target of the same size.</summary>
    public Target For(Target final)
    {
        if ((target.Width, target.Height) != (final.Width, final.Height))
        {
            Dispose();
            buffers = Gl.CreateSmoothTarget(final.Width, final.Height, Samples);
            target = final with { Framebuffer = buffers.Framebuffer };
        }
        return target;
    }

    public void CopyTo(Target final) => Gl.Copy(target.Framebuffer, final.Framebuffer, final.Width, final.Height);

    public void Dispose()
    {
        if (buffers.Framebuffer != 0)
            Gl.DeleteSmoothTarget(buffers);
        buffers = default;
    }
}

using Raylib_cs;

namespace Zorvanta.Desktop.Drawing;

/// <summary>Something to draw on: the window, or a picture that is used later.</summary>
/// <param name="Id">The framebuffer, as the graphics driver knows it.</param>
readonly record struct Target(uint Id, int Width, int Height)
{
    public void Begin()
    {
        Gl.Bind(Gl.Framebuffer, Id);
        Rlgl.Viewport(0, 0, Width, Height);
    }
}

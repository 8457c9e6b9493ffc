using Raylib_cs;

namespace Zorvanta.Desktop.Drawing;

/// <summary>Something to draw on: the window, or a picture that is used later.</summary>
readonly record struct Target(uint Framebuffer, int Width, int Height)
{
    public void Begin()
    {
        Gl.Bind(Gl.Framebuffer, Framebuffer);
        Rlgl.Viewport(0, 0, Width, Height);
    }
}

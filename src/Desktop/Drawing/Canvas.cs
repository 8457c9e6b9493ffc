/*
 * Joins a colour texture, which can be sampled later through Picture, and a depth buffer into one
 * framebuffer of fixed size, so another size needs a new canvas.
 */
using Raylib_cs;

namespace Zorvanta.Desktop.Drawing;

/// <summary>A picture that can be drawn on, with its own depth.</summary>
sealed unsafe class Canvas : IDisposable
{
    const int ColorChannel = 0;
    const int DepthChannel = 100;
    const int AsTexture = 100;
    const int AsBuffer = 200;

    public Target Target { get; }
    public uint Picture { get; }

    public Canvas(int width, int height)
    {
        Picture = Rlgl.LoadTexture(null, width, height, PixelFormat.UncompressedR8G8B8A8, 1);
        Rlgl.EnableTexture(Picture);
        GpuPicture.SmoothEnabled();
        Rlgl.DisableTexture();
        // With true this is a renderbuffer, not a texture, so it has to be attached as AsBuffer.
        uint depth = Rlgl.LoadTextureDepth(width, height, true);
        uint framebuffer = Rlgl.LoadFramebuffer();
        Rlgl.FramebufferAttach(framebuffer, Picture, (FramebufferAttachType)ColorChannel, (FramebufferAttachTextureType)AsTexture, 0);
        Rlgl.FramebufferAttach(framebuffer, depth, (FramebufferAttachType)DepthChannel, (FramebufferAttachTextureType)AsBuffer, 0);
        Target = new Target(framebuffer, width, height);
    }

    public void Dispose()
    {
        // This also deletes the attached depth buffer, whose id isn't kept, but leaves the colour
        // texture to the next call.
        Rlgl.UnloadFramebuffer(Target.Id);
        Rlgl.UnloadTexture(Picture);
    }
}

using System.Numerics;
using Raylib_cs;

namespace Zorvanta.Desktop.Drawing;

/// <summary>A picture of distances as the key light sees them, around the part of the field that the camera looks at.</summary>
sealed class ShadowMap : IDisposable
{
    public const int Slot = 3;

    const int CompareMode = 0x884C,
        CompareFunction = 0x884D,
        CompareToReference = 0x884E,
        DepthChannel = 100,
        AsTexture = 100;

    readonly uint picture;
    readonly Target target;

    public Matrix4x4 Projection { get; private set; }
    public float PixelSize => 1.1f / target.Width;

    public ShadowMap(int size)
    {
        picture = Rlgl.LoadTextureDepth(size, size, false);
        Rlgl.EnableTexture(picture);
        GpuPicture.Smooth();
        Gl.TextureParameter(CompareMode, CompareToReference);
        Gl.TextureParameter(CompareFunction, Gl.LessOrEqual);
        Rlgl.DisableTexture();
        uint framebuffer = Rlgl.LoadFramebuffer();
        Rlgl.FramebufferAttach(framebuffer, picture, (FramebufferAttachType)DepthChannel, (FramebufferAttachTextureType)AsTexture, 0);
        target = new Target(framebuffer, size, size);
    }

    /// <summary>Places the map: so far around a spot, seen from the light. Yields 0 to 1 in every direction.</summary>
    public void Aim(Vector3 spot, float reach, Vector3 light)
    {
        const float depth = 600;
        var view = Matrix4x4.CreateLookToLeftHanded(spot + light * (depth / 2), -light, Vector3.UnitZ);
        Projection =
            view
            * Matrix4x4.CreateOrthographicLeftHanded(reach * 2, reach * 2, 0, depth)
            * Matrix4x4.CreateScale(0.5f, 0.5f, 1)
            * Matrix4x4.CreateTranslation(0.5f, 0.5f, 0);
    }

    public void Begin()
    {
        target.Begin();
        Gl.Clear(Gl.DepthBit);
        Gl.Enable(Gl.PolygonOffsetFill);
        Gl.PolygonOffset(1.5f, 3);
        Rlgl.DisableBackfaceCulling();
    }

    public void End()
    {
        Gl.Disable(Gl.PolygonOffsetFill);
        Rlgl.EnableBackfaceCulling();
        GpuPicture.Bind(Slot, picture);
    }

    public void Dispose()
    {
        Rlgl.UnloadFramebuffer(target.Framebuffer);
        Rlgl.UnloadTexture(picture);
    }
}

using System.Numerics;
using Raylib_cs;

namespace Zorvanta.Desktop.Drawing;

/// <summary>A picture of distances as the key light sees them, around the part of the field at which the camera looks.</summary>
sealed class ShadowMap : IDisposable
{
    public const int Slot = 3;

    const int CompareMode = 0x884C;
    const int CompareFunction = 0x884D;
    const int CompareToReference = 0x884E;
    const int DepthChannel = 100;
    const int AsTexture = 100;

    // How far the map reaches along the light, in world units.
    const float Depth = 600;

    // Two squares side by side: the first has everybody who matters, and the second the nearest of them, more finely.
    readonly uint picture;
    readonly uint framebuffer;

    public int Size { get; }

    public Matrix4x4 Projection { get; private set; }

    public Matrix4x4 NearProjection { get; private set; }

    /// <summary>The middle of the fine part in the whole map, and how much finer it is.</summary>
    public Vector4 Near { get; private set; }

    public float PixelSize => 1.1f / Size;

    public ShadowMap(int size)
    {
        Size = size;
        picture = Rlgl.LoadTextureDepth(size * 2, size, false);
        Rlgl.EnableTexture(picture);
        GpuPicture.SmoothEnabled();
        Gl.TextureParameter(CompareMode, CompareToReference);
        Gl.TextureParameter(CompareFunction, Gl.LessOrEqual);
        Rlgl.DisableTexture();
        framebuffer = Rlgl.LoadFramebuffer();
        Rlgl.FramebufferAttach(framebuffer, picture, (FramebufferAttachType)DepthChannel, (FramebufferAttachTextureType)AsTexture, 0);
    }

    public void Aim((Vector3 Spot, float Reach) whole, (Vector3 Spot, float Reach) near, Vector3 light)
    {
        var view = Matrix4x4.CreateLookToLeftHanded(whole.Spot + light * (Depth / 2), -light, Vector3.UnitZ);
        var place = Vector3.Transform(near.Spot, view);
        var middle = new Vector2(place.X, place.Y);
        Projection = view * Square(Vector2.Zero, whole.Reach);
        NearProjection = view * Square(middle, near.Reach);
        float finer = whole.Reach / near.Reach;
        Near = new(middle / (2 * whole.Reach) + new Vector2(0.5f), finer, finer);
    }

    static Matrix4x4 Square(Vector2 at, float around) =>
        Matrix4x4.CreateOrthographicOffCenterLeftHanded(at.X - around, at.X + around, at.Y - around, at.Y + around, 0, Depth)
        * Matrix4x4.CreateScale(0.5f, 0.5f, 1)
        * Matrix4x4.CreateTranslation(0.5f, 0.5f, 0);

    public void Begin()
    {
        Gl.Bind(Gl.Framebuffer, framebuffer);
        Gl.Clear(Gl.DepthBit);
        Gl.Enable(Gl.PolygonOffsetFill);
        Gl.PolygonOffset(1.5f, 3);
        Rlgl.DisableBackfaceCulling();
    }

    /// <summary>Whatever is drawn from now on goes into the whole map or into its fine part.</summary>
    public void ChoosePart(bool isNear) => Rlgl.Viewport((isNear ? Size : 0) + 1, 1, Size - 2, Size - 2);

    public void End()
    {
        Gl.Disable(Gl.PolygonOffsetFill);
        Rlgl.EnableBackfaceCulling();
        GpuPicture.Bind(Slot, picture);
    }

    public void Dispose()
    {
        Rlgl.UnloadFramebuffer(framebuffer);
        Rlgl.UnloadTexture(picture);
    }
}

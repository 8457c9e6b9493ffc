using Raylib_cs;

namespace Zorvanta.Desktop.Drawing;

/// <summary>How a picture continues beyond its edges, and how it looks from afar.</summary>
[Flags]
enum Sampling
{
    Repeat = 0,
    Clamp = 1,

    /// <summary>Keeps only its full size.</summary>
    Flat = 4,

    /// <summary>Has holes, which neither grow nor close when it is seen from afar.</summary>
    Holes = 8,

    /// <summary>A large one goes without its full size.</summary>
    Coarse = 16,

    /// <summary>Its smaller copies are sharpened, so that it can be read from afar.</summary>
    Crisp = 32,
}

/// <summary>A picture in the graphics card's memory.</summary>
sealed unsafe class GpuPicture : IDisposable
{
    const int SpareSlot = 7;
    const int MinFilter = 0x2801;
    const int MagFilter = 0x2800;
    const int WrapAcross = 0x2802;
    const int WrapDown = 0x2803;
    const int Anisotropy = 0x84FE;
    const int FirstLevel = 0x813C;
    const int Nearest = 0x2600;
    const int Linear = 0x2601;
    const int NearestNearestLevel = 0x2700;
    const int LinearNearestLevel = 0x2701;
    const int LinearLevels = 0x2703;
    const int ClampToEdge = 0x812F;
    const int RepeatAlways = 0x2901;

    public uint Id { get; }

    public GpuPicture(PictureLevels levels, Sampling sampling)
    {
        bool flat = sampling.HasFlag(Sampling.Flat);
        Id = Rlgl.LoadTexture(levels.Pixels, levels.Width, levels.Height, PixelFormat.UncompressedR8G8B8A8, flat ? 1 : levels.Count);
        Rlgl.EnableTexture(Id);
        int wrap = sampling.HasFlag(Sampling.Clamp) ? ClampToEdge : RepeatAlways;
        Gl.TextureParameter(MinFilter, flat ? Linear : LinearNearestLevel);
        Gl.TextureParameter(MagFilter, Linear);
        Gl.TextureParameter(WrapAcross, wrap);
        Gl.TextureParameter(WrapDown, wrap);
        Rlgl.DisableTexture();
    }

    /// <summary>The picture stays crisp at a flat angle. A graphics card does this at no cost.</summary>
    public void ShowSlanted() => Show(LinearLevels, Linear, anisotropy: Gl.HasGraphicsCard ? 16 : 1);

    /// <summary>
    /// Each place takes the size that fits its distance. Grain takes the nearest pixel, which is quicker and good enough.
    /// </summary>
    public void ShowFromAfar(bool isGrain) => Show(isGrain ? NearestNearestLevel : LinearNearestLevel, Linear);

    /// <summary>The whole frame takes one size, which is by far the quickest.</summary>
    /// <param name="level">How often the picture is halved.</param>
    public void ShowOneSize(bool isGrain, int level = 0)
    {
        int filter = isGrain ? Nearest : Linear;
        Show(filter, filter, level: level);
    }

    void Show(int fromAfar, int fromNear, int anisotropy = 1, int level = 0)
    {
        Rlgl.EnableTexture(Id);
        Gl.TextureParameter(Anisotropy, anisotropy);
        Gl.TextureParameter(MinFilter, fromAfar);
        Gl.TextureParameter(MagFilter, fromNear);
        Gl.TextureParameter(FirstLevel, level);
    }

    /// <summary>Lets the enabled texture be stretched without steps.</summary>
    public static void SmoothEnabled()
    {
        Gl.TextureParameter(MinFilter, Linear);
        Gl.TextureParameter(MagFilter, Linear);
        Gl.TextureParameter(WrapAcross, ClampToEdge);
        Gl.TextureParameter(WrapDown, ClampToEdge);
    }

    public void Bind(int slot) => Bind(slot, Id);

    /// <summary>Binds a texture, and leaves a spare slot active, so that a picture that arrives later doesn't replace this one.</summary>
    public static void Bind(int slot, uint id)
    {
        Rlgl.ActiveTextureSlot(slot);
        Rlgl.EnableTexture(id);
        Rlgl.ActiveTextureSlot(SpareSlot);
    }

    public void Dispose() => Rlgl.UnloadTexture(Id);
}

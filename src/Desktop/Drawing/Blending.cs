using Raylib_cs;

namespace Zorvanta.Desktop.Drawing;

/// <summary>Mixes what is drawn with the picture behind it. It is then seen from both sides, and hides nothing.</summary>
static class Blending
{
    // The driver's numbers.
    const int Zero = 0;
    const int One = 1;
    const int DestinationColor = 0x0306;
    const int Sum = 0x8006;

    /// <summary>Multiplies the picture, as a shadow does.</summary>
    public static void BeginToDarken() => Begin(DestinationColor, Zero);

    /// <summary>Adds to the picture, as a light does.</summary>
    public static void BeginToBrighten() => Begin(One, One);

    public static void Begin(BlendMode mode)
    {
        Rlgl.EnableColorBlend();
        Rlgl.SetBlendMode(mode);
        Rlgl.DisableDepthMask();
        Rlgl.DisableBackfaceCulling();
    }

    public static void End()
    {
        Rlgl.SetBlendMode(BlendMode.Alpha);
        Rlgl.DisableColorBlend();
        Rlgl.EnableDepthMask();
        Rlgl.EnableBackfaceCulling();
    }

    static void Begin(int shareOfNew, int shareOfOld)
    {
        Rlgl.SetBlendFactors(shareOfNew, shareOfOld, Sum);
        Begin(BlendMode.Custom);
    }
}

using Zorvanta.Game.Art.Bodies.Sculpting;

namespace Zorvanta.Game.Art.Grounds;

/// <summary>How the grass was cut, which shows as light and dark bands.</summary>
enum Mowing
{
    Stripes,

    Squares,

    Rings,

    Lanes,

    Wild,

    /// <summary>No grass at all, but trodden earth and old asphalt.</summary>
    Street,

    /// <summary>No grass either, but a beach.</summary>
    Sand,
}

static class MowingBands
{
    const float BandMetres = 5;

    // Stripes are wider than other bands, because a low eye sees narrow ones as a pattern of lines. Distances shrink by this.
    const float StripeShrink = 0.62f;

    /// <summary>Which way the grass leans at a place in metres, from 0 for away from the eye to 1 for towards it.</summary>
    public static float At(this Mowing mowing, float x, float z) =>
        mowing switch
        {
            Mowing.Stripes => 0.5f + 0.5f * (0.48f * Wave(z * StripeShrink, 0) + 0.20f * Wave(x * StripeShrink, 0.5f)),
            Mowing.Squares => 0.5f + 0.5f * Wave(z, 0) * Wave(x, 0.5f),
            Mowing.Rings => 0.5f + 0.5f * Wave(MathF.Sqrt(x * x + z * z * 0.86f), 0),
            Mowing.Lanes => 0.5f + 0.42f * Wave(x * 0.8f + 0.25f * Noise.At(x * 0.1f, 0, z * 0.02f), 0.5f),
            _ => 0.5f + 0.5f * Noise.At(x * 0.12f, 3, z * 0.04f),
        };

    // A wave with steep flanks, because a mower leaves an edge.
    static float Wave(float metres, float shift) => Math.Clamp(MathF.Sin((metres / BandMetres + shift) * MathF.PI) * 9, -1, 1);
}

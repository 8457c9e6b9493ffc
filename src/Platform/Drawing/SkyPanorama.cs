namespace Zorvanta.Platform.Drawing;

/// <summary>How a picture of the sky is laid out: all the way round from +z over +x, with most of its rows near the horizon.</summary>
public static class SkyPanorama
{
    const float Lowest = -4;
    const float Highest = 90;

    /// <summary>The height in degrees above the horizon for a row: 0 is the bottom of the picture, 1 its top.</summary>
    public static float Elevation(float row) => Lowest + (Highest - Lowest) * row * (0.35f + 0.65f * row);
}

namespace Zorvanta.Platform.Drawing;

/// <summary>The layout of a sky picture: all the way round from +z over +x, with most of its rows near the horizon.</summary>
public static class SkyPanorama
{
    const float LowestDegrees = -4;
    const float HighestDegrees = 90;

    public static float Elevation(float row) => LowestDegrees + (HighestDegrees - LowestDegrees) * row * (0.35f + 0.65f * row);
}

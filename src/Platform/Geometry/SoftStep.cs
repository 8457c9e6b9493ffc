namespace Zorvanta.Platform.Geometry;

/// <summary>A way from 0 to 1 that begins and ends softly.</summary>
public static class SoftStep
{
    public static float Of(float part) => part * part * (3 - 2 * part);

    /// <summary>0 up to one value, 1 from the other on. The first may be the larger.</summary>
    public static float Between(float zeroAt, float oneAt, float value) => Of(Math.Clamp((value - zeroAt) / (oneAt - zeroAt), 0, 1));
}

namespace Zorvanta.Platform.Drawing;

/// <summary>How much a camera shows by its field of view, which is given in degrees from the bottom of the picture to its top.</summary>
public static class ViewAngle
{
    /// <summary>The height that fills the picture at a distance.</summary>
    public static float HeightAt(float distance, float degrees) => 2 * distance * MathF.Tan(float.DegreesToRadians(degrees) / 2);

    /// <summary>The angle at which a height fills the picture at a distance.</summary>
    public static float Over(float height, float distance) => float.RadiansToDegrees(2 * MathF.Atan(height / 2 / distance));

    /// <summary>The angle that shows so many times the height.</summary>
    public static float Stretched(float degrees, float times) => Over(HeightAt(1, degrees) * times, 1);
}

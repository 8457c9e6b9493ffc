namespace Zorvanta.Game.Umpiring.Replays;

/// <summary>Who only watches sees a hitter's face in the sun, from whichever side: it shines from between the camera and where he looks.</summary>
static class StrokeSun
{
    const float TowardsFace = 0.6f;

    /// <param name="eye">From where he is seen, in degrees.</param>
    /// <param name="face">Where he looks.</param>
    public static float Of(float eye, float face) => eye + TowardsFace * MathF.IEEERemainder(face - eye, 360);
}

namespace Zorvanta.Game.Umpiring.Replays;

/// <summary>A camera's way round somebody, and how good a picture he makes on it.</summary>
/// <param name="FirstSide">Where it begins, in degrees as seen from him.</param>
/// <param name="LastSide">Where it ends.</param>
/// <param name="Height">How high it is.</param>
/// <param name="Worths">How good each look is.</param>
readonly record struct ViewPath(float FirstSide, float LastSide, float Height, float[] Worths)
{
    /// <summary>How good it is between two looks.</summary>
    public float WorthAt(float look)
    {
        int before = Math.Clamp((int)look, 0, Worths.Length - 2);
        return float.Lerp(Worths[before], Worths[before + 1], Math.Clamp(look - before, 0, 1));
    }
}

namespace Zorvanta.Platform.Motion;

/// <summary>How stout a dressed body is at each place that hands touch, and how thick its own hands are.</summary>
/// <param name="Reach">From the inside of each touch spot to its cloth, in the order of the touch spots.</param>
/// <param name="Palm">How far the skin or glove of a palm lies from the hand's middle.</param>
public sealed record BodyGirth(IReadOnlyList<float> Reach, float Palm)
{
    internal const float BarePalm = 0.2f;

    /// <summary>The body that motions are made for.</summary>
    public static readonly BodyGirth Average = new([.. TouchSpot.All.ToArray().Select(static spot => spot.Reach)], BarePalm);
}

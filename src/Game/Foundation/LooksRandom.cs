using Zorvanta.Platform;

namespace Zorvanta.Game.Foundation;

/// <summary>Chance for what is only seen or heard. The rules use <see cref="Utility"/>, so none of this changes a match.</summary>
static class LooksRandom
{
    /// <summary>A whole number from min up to, but not including, max.</summary>
    public static int Random(int min, int max) => Host.Current.LooksRandom.Next(min, max);

    public static float Random(float min, float max) => min + (max - min) * Host.Current.LooksRandom.NextSingle();

    public static T AnyOf<T>(IReadOnlyList<T> things) => things[Random(0, things.Count)];

    /// <summary>True this many times in a hundred.</summary>
    public static bool Chance(int percent) => Random(0, 100) < percent;
}

namespace Zorvanta.Game.Art;

/// <summary>Which ground, and under which sky: the names that the maker of grounds knows.</summary>
public readonly record struct Setting(string Model, string Grass, string Pitch, string Sky)
{
    /// <summary>Where the game shows itself when no match is on.</summary>
    public static readonly Setting Home = new("a", "p1", "p1_common", "dusk");
}

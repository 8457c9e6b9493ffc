namespace Zorvanta.Game.Art;

/// <summary>Which ground, and at which hour: the names that the makers of grounds know.</summary>
public readonly record struct Setting(string Model, string Grass, string Pitch, string Hour)
{
    /// <summary>Where the game shows itself when no match is on.</summary>
    public static readonly Setting Home = new("a", "p1", "p1_common", "dusk");
}

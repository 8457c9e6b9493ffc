namespace Zorvanta.Game.Art;

/// <summary>A ground and its sky, by the names that the maker of grounds knows.</summary>
public readonly record struct GroundAndSky(string Model, string Grass, string Pitch, string Sky)
{
    /// <summary>Where the game shows itself while no match is on.</summary>
    public static readonly GroundAndSky Home = new("a", "p1", "p1_common", "dusk");

    public static readonly GroundAndSky Nets = new("nets", "p1", "p1_dead", "afternoon");

    const string Dusk = "dusk";

    // Dusk with red clouds, over a golden horizon, and when there is hardly more light than the lamps'.
    static readonly string[] dusks = [Dusk, "amber", "blue"];

    public static readonly IReadOnlyList<string> BeachNames = ["PALM COVE", "LANTERN PIER", "FISHERS' POINT"];

    /// <summary>A beach under a sky. The first beach follows the last.</summary>
    public static GroundAndSky Beach(int number, string sky)
    {
        string sand = $"beach{PlaceOf(number) + 1}";
        return new("a", sand, $"{sand}_common", sky);
    }

    /// <summary>The same place, with another kind of dusk on each evening.</summary>
    public GroundAndSky OnEvening(uint number) =>
        Sky.EndsWith("_" + Dusk, StringComparison.Ordinal) ? this with { Sky = Sky[..^Dusk.Length] + dusks[number % dusks.Length] } : this;

    public static string BeachName(int number) => BeachNames[PlaceOf(number)];

    static int PlaceOf(int number) => (Math.Max(number, 1) - 1) % BeachNames.Count;
}

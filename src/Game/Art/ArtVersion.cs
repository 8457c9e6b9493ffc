using System.Reflection;

namespace Zorvanta.Game.Art;

/// <summary>
/// The version of the code behind each kind of art, worked out by the build. While it stays the same, stored art can still be used.
/// </summary>
static class ArtVersion
{
    public static string Grounds { get; } = Read("GroundsArt");
    public static string People { get; } = Read("PeopleArt");
    public static string Motions { get; } = Read("MotionsArt");

    static string Read(string name) =>
        typeof(ArtVersion).Assembly.GetCustomAttributes<AssemblyMetadataAttribute>().Single(entry => entry.Key == name).Value!;
}

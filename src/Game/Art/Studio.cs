using System.Runtime.CompilerServices;
using Zorvanta.Game.Art.Bodies;
using Zorvanta.Game.Art.Costumes;
using Zorvanta.Game.Art.Grounds;
using Zorvanta.Game.Foundation;
using Zorvanta.Platform;
using Zorvanta.Platform.Storage;

namespace Zorvanta.Game.Art;

/// <summary>
/// Where the game makes what is seen. Each running game has one, so that people share what they have in common. Any thread may use it.
/// </summary>
public sealed class Studio
{
    static readonly ConditionalWeakTable<Host, Studio> studios = [];

    readonly Lazy<CostumeBook> costumes;
    readonly PreferenceStore chosen;

    Studio(Host host)
    {
        chosen = host.Preferences;
        Cache = new ArtCache(host.Data.PathOf("art"));
        Bodies = new BodyMaker(Cache);
        Things = new ThingMaker(Bodies);
        Grounds = new GroundMaker(Cache, host.Assets);
        costumes = new(() =>
            new CostumeBook(
                File.ReadAllText(
                    host.Assets.Find(CostumeBook.File) ?? throw new FileNotFoundException("The costumes are missing from the assets.")
                )
            )
        );
    }

    public static Studio Of(Host host) => studios.GetValue(host, h => new Studio(h));

    public ArtCache Cache { get; }

    public BodyMaker Bodies { get; }

    public ThingMaker Things { get; }

    public GroundMaker Grounds { get; }

    public CostumeBook Costumes => costumes.Value;

    /// <summary>What the side with this costume wears in the present match: its own, unless the hosts look too much like it.</summary>
    public Costume? InMatch(string path)
    {
        var own = Costumes.Find(path);
        var match = MatchSetup.Read(chosen);
        var visitors = CostumeOf(match.OpponentTeamType, match.OpponentTeamId);
        var hosts = CostumeOf(match.PlayerTeamType, match.PlayerTeamId);
        bool isVisiting = own != null && hosts != null && visitors != null && own.Team == visitors.Team && own.Shirt == visitors.Shirt;
        return isVisiting ? own!.Against(hosts!) : own;
    }

    Costume? CostumeOf(string type, string id) => Costumes.Find(ResourcePaths.Costume(type == "" ? "ODI" : type, id));
}

using System.Runtime.CompilerServices;
using Zorvanta.Game.Art.Bodies;
using Zorvanta.Game.Art.Costumes;
using Zorvanta.Game.Art.Grounds;
using Zorvanta.Platform;

namespace Zorvanta.Game.Art;

/// <summary>
/// Where the game makes what is seen: one for each running game, so that players, umpires and ceremonies share what they
/// have in common. Everything in it may be asked from any thread.
/// </summary>
public sealed class Studio
{
    static readonly ConditionalWeakTable<Host, Studio> studios = [];

    readonly Lazy<CostumeBook> costumes;

    Studio(Host host)
    {
        Cache = new ArtCache(host.Data.PathOf("art"));
        Bodies = new BodyMaker(Cache);
        Things = new ThingMaker(Bodies);
        Grounds = new GroundMaker(Cache);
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
}

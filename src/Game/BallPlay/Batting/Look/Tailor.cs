/*
 * Requests for a dressed player or a bat go through a dictionary of lazily started tasks, so
 * repeated requests share one piece of work. A player's body is made once per team, player and
 * outfit, and headgear is put on afterwards for each request. Callers get the component through
 * Of, which creates it on first use.
 */
using System.Collections.Concurrent;
using Zorvanta.Game.Art;
using Zorvanta.Game.Art.Bodies;
using Zorvanta.Game.Art.Costumes;
using Zorvanta.Game.Foundation;
using Zorvanta.Game.Foundation.Squads;
using Zorvanta.Platform;
using Zorvanta.Platform.Drawing;
using Zorvanta.Platform.Scenes;

namespace Zorvanta.Game.BallPlay.Batting;

/// <summary>
/// Dresses players on other cores and keeps their clothes as long as the game runs. Ask for a match's players while its scene is prepared,
/// and they are there with the first frame.
/// </summary>
public sealed class Tailor : Component
{
    const string AnyType = "ODI";

    /// <summary>
    /// GetOrAdd may build two Lazy values when threads race, but only the stored one is asked for
    /// its value, so only one task starts.
    /// </summary>
    readonly ConcurrentDictionary<(string Team, int Player, Outfit Outfit), Lazy<Task<DressedPerson>>> people = [];
    readonly ConcurrentDictionary<int, Lazy<Task<BodyModel>>> bats = [];
    BodyMaker maker = null!;
    Lazy<CostumeBook> costumes = null!;

    public static Tailor Of(Host host)
    {
        if (host.Scenes.Find<Tailor>() is { } known) return known;
        var shop = host.Scenes.Add("tailor");
        // Without this, a scene load would drop the finished clothes.
        shop.SurvivesLoads = true;
        return shop.Add<Tailor>();
    }

    /// <summary>A player in his team's clothes.</summary>
    public async Task<BodyModel> Dress(XMLGamePlayers.Player player, XMLGamePlayers.Team team, Outfit outfit, Headgear headgear)
    {
        // Headgear is not in the key, so a cap and a helmet share one body.
        var person = await people.GetOrAdd((team.id, player.id, outfit), _ => new(() => Task.Run(() => Make(player, team, outfit)))).Value;
        return await Task.Run(() => person.With(headgear));
    }

    public Task<BodyModel> Bat(int kit) => bats.GetOrAdd(kit, _ => new(() => Task.Run(() => new ThingMaker(maker).Bat(kit)))).Value;

    protected override void OnCreate()
    {
        maker = new BodyMaker(new ArtCache(Host.Data.PathOf("art")));
        var assets = Host.Assets;
        // Read at the first lookup, on the worker that needs it.
        costumes = new(() => new CostumeBook(File.ReadAllText(assets.Find(CostumeBook.File)!)));
    }

    DressedPerson Make(XMLGamePlayers.Player player, XMLGamePlayers.Team team, Outfit outfit)
    {
        string path = ResourcePaths.Costume(team.teamType == "" ? AnyType : team.teamType, team.id);
        // A team without a costume gets practice dress, still with the player's own name and
        // number.
        var dress = costumes.Value.Find(path) is { } costume ? new Dress(costume, outfit, player.jerseyName, player.jerseyNum)
            : Art.Bodies.Dress.Practice with { Outfit = outfit, Name = player.jerseyName, Number = player.jerseyNum };
        return maker.Make(People.Of(player.faceId, team.id), dress);
    }
}

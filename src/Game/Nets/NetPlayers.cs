/*
 * Describes the batsman and the bowler, and dresses them. Prepare gets both bodies ready in
 * advance, and DressBowler later puts the bowler's clothes on his actor. Both take his look from
 * the same helper, so what is prepared is also what is worn.
 */
using Zorvanta.Game.Art;
using Zorvanta.Game.Art.Bodies;
using Zorvanta.Game.Foundation.Squads;
using Zorvanta.Platform;

namespace Zorvanta.Game.Nets;

/// <summary>The two players in the nets. They belong to no team, and wear practice clothes.</summary>
static class NetPlayers
{
    /// <summary>
    /// The manager copies this with the chosen batting hand, and leaves this one as it is.
    /// </summary>
    public static readonly XMLGamePlayers.Player Batsman = new()
    {
        id = 1,
        faceId = "IND_4_1",
        jerseyName = "KARNOR",
        jerseyNum = 7,
    };

    static readonly XMLGamePlayers.Player bowler = new()
    {
        id = 2,
        faceId = "IND_3_2",
        jerseyName = "LINDOW",
        jerseyNum = 18,
    };

    public static Task Prepare(Host host, IProgress<float> progress) =>
        BodyLoader
            .Of(host)
            .Prepare(
                static studio => [TeamWear.Dressed(studio, Batsman, default, Outfit.Batsman, Headgear.Helmet), Bowler(studio)],
                progress
            );

    public static void DressBowler(Actor actor)
    {
        // Without a window the bowler is left undressed, and no studio is asked for.
        if (!actor.Host.HasWindow)
            return;
        var (person, dress, headgear) = Bowler(Studio.Of(actor.Host));
        BodyLoader.Of(actor.Host).Dress(actor, person, dress, headgear);
    }

    static (Person, Dress, Headgear) Bowler(Studio studio) => TeamWear.Dressed(studio, bowler, default, Outfit.Fielder, Headgear.None);
}

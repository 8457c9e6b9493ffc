using Zorvanta.Game.Art;
using Zorvanta.Game.Art.Bodies;
using Zorvanta.Game.Foundation.Squads;

namespace Zorvanta.Game.Fielding.Players;

/// <summary>Who a fielder is, and what he wears.</summary>
public sealed class FielderKit(Fielder man, Actor actor)
{
    public XMLGamePlayers.Player Profile { get; internal set; }

    /// <summary>Most wear a cap, some a hat against the sun; bowlers bowl with nothing on their heads. In the street no keeper has a helmet.</summary>
    Headgear Hat(XMLGamePlayers.Team team) =>
        man.IsBowler ? Headgear.None
        : man.IsKeeper ? (team.teamType == "STREET" ? Headgear.None : Headgear.KeeperHelmet)
        : (Profile.id % 5) switch
        {
            0 => Headgear.SunHat,
            1 => Headgear.None,
            _ => Headgear.Cap,
        };

    internal void PutOn(XMLGamePlayers.Player player, XMLGamePlayers.Team team)
    {
        bool isNew = player.id != Profile.id || player.teamId != Profile.teamId;
        Profile = player;
        if (!isNew || !man.Host.HasWindow || player.id == 0)
            return;
        var (person, dress) = TeamWear.Of(Studio.Of(man.Host), Profile, team, man.IsKeeper ? Outfit.Keeper : Outfit.Fielder);
        Dresser.Of(man.Host).Dress(actor, person, dress, Hat(team));
    }
}

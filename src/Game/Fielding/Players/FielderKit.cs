using Zorvanta.Game.Art;
using Zorvanta.Game.Art.Bodies;
using Zorvanta.Game.BallPlay.Partners;
using Zorvanta.Game.Foundation;
using Zorvanta.Game.Foundation.Squads;

namespace Zorvanta.Game.Fielding.Players;

/// <summary>Who a fielder is, and what he wears. Only the keeper wears something on his head.</summary>
public sealed class FielderKit(Fielder man, Actor actor, IMatchConditions match)
{
    XMLGamePlayers.Team team;
    bool hasLettering = true;

    (Person, Dress, Headgear) worn;

    public XMLGamePlayers.Player Profile { get; internal set; }
    public Headgear Headgear { get; private set; }
    internal Person Person => People.Of(Profile.faceId, team.id);

    /// <summary>What he wears on his head during play. Nobody has a helmet in the street.</summary>
    public static Headgear HeadgearInPlay(bool isKeeper, bool isStreetMatch) =>
        isKeeper && !isStreetMatch ? Headgear.KeeperHelmet : Headgear.None;

    public void RemoveAllAccessories() => Wear(HeadgearInPlay(man.IsKeeper, match.IsStreetMatch()));

    // For cut scenes. None uses the next four: people look as they do in play, unless the scene itself dresses them.

    /// <summary>
    /// Makes him this player for a cut scene, in the clothes of the player's own team. A Test shirt has neither name nor number.
    /// </summary>
    public void SetProfileAndCostume(XMLGamePlayers.Player player) =>
        PutOn(player, new() { id = player.teamId, teamType = player.teamType }, lettering: match.GetCurrentMatchFormat() != GameData.TEST);

    public void RemoveWicketKeeperAccessories()
    {
        if (Headgear == Headgear.KeeperHelmet)
            Wear(Headgear.None);
    }

    public void WearCap() => WearOffTheBeach(Headgear.Cap);

    public void WearHat() => WearOffTheBeach(Headgear.SunHat);

    internal void PutOn(XMLGamePlayers.Player player, XMLGamePlayers.Team side, bool lettering = true)
    {
        Profile = player;
        team = side;
        hasLettering = lettering;
        RemoveAllAccessories();
    }

    void WearOffTheBeach(Headgear headgear)
    {
        if (!match.IsBeachMode())
            Wear(headgear);
    }

    void Wear(Headgear headgear)
    {
        Headgear = headgear;
        if (!man.Host.HasWindow || Profile.id == 0)
            return;
        var (person, dress) = TeamWear.Of(Studio.Of(man.Host), Profile, team, man.IsKeeper ? Outfit.Keeper : Outfit.Fielder);
        if (!hasLettering)
            dress = dress with { Name = "", Number = null };
        if (worn == (person, dress, headgear))
            return;
        worn = (person, dress, headgear);
        BodyLoader.Of(man.Host).Dress(actor, person, dress, headgear);
    }
}

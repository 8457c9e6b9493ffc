/*
 * Keeps a batsman's profile, handedness and gear, and makes the actor's look follow them. PutOn
 * comes first, because Dress does nothing while the profile's id is 0. A change of gear replaces
 * the record in Gear, and then HoldBat or Dress passes the new look to the body loader. Without a
 * window only the data changes.
 */
using Zorvanta.Game.Art;
using Zorvanta.Game.Art.Bodies;
using Zorvanta.Game.BallPlay.Partners;
using Zorvanta.Game.Foundation.Squads;
using Zorvanta.Platform;
using Zorvanta.Platform.Drawing;

namespace Zorvanta.Game.BallPlay.Batting;

/// <summary>Who a batsman is, what he wears and what he bats with.</summary>
public sealed class BatsmanKit(Actor actor, BattingLineup lineup, IMatchConditions match)
{
    public XMLGamePlayers.Player Profile { get; internal set; }

    public bool IsLeftHand { get; private set; }

    public BatsmanGear Gear { get; private set; } = new();

    Host Host => actor.Host;

    /// <param name="gear">What he has already. Whoever comes in has a helmet and a plain bat.</param>
    public void PutOn(XMLGamePlayers.Player record, BatsmanGear? gear = null)
    {
        if (Profile.id != record.id)
            actor.Body = null; // nobody comes in with another man's face
        Profile = record;
        IsLeftHand = record.BatsLeftHanded;
        actor.IsLeftHanded = IsLeftHand;
        Take(gear ?? new());
    }

    public void Take(BatsmanGear gear)
    {
        // Gear handed over whole must obey the street rule too, so a helmet becomes None there.
        Gear = gear with { Headgear = Available(gear.Headgear) };
        HoldBat();
        Dress();
    }

    public void Wear(Headgear wanted)
    {
        // Compares with what he would really get: bareheaded in a street match, asking for a
        // helmet changes nothing.
        if (Gear.Headgear == Available(wanted))
            return;
        Gear = Gear with { Headgear = Available(wanted) };
        Dress();
    }

    public void SetPlainBat() => Change(Gear with { BatId = 1, Stickers = 1 });

    public void SetBat(int id) => Change(Gear with { BatId = id, Stickers = 0 });

    public void SetBatTexture(int id) => Change(Gear with { Stickers = id });

    void Change(BatsmanGear bat)
    {
        Gear = bat;
        HoldBat();
    }

    void HoldBat()
    {
        // The callback keeps this record, even if Gear is replaced before it runs.
        var gear = Gear;
        if (Host.HasWindow)
            BodyLoader.Of(Host).Make(this, studio => BatOf(studio.Things, gear), made => actor.Held = made);
    }

    /// <summary>
    /// Stickers of 0 choose the special bat: SetBat(3) leads to SpecialBat(3), but SetBatTexture(2)
    /// after it leads to Bat(2), while BatId stays 3.
    /// </summary>
    static BodyModel BatOf(ThingMaker things, BatsmanGear gear) =>
        gear.Stickers == 0 ? things.SpecialBat(gear.BatId) : things.Bat(gear.Stickers);

    // Nobody has a helmet in the street.
    Headgear Available(Headgear wanted) => wanted == Headgear.Helmet && match.IsStreetMatch() ? Headgear.None : wanted;

    void Dress()
    {
        if (!Host.HasWindow || Profile.id == 0)
            return;
        var (person, dress) = TeamWear.Of(Studio.Of(Host), Profile, lineup.BattingTeam, Outfit.Batsman);
        BodyLoader.Of(Host).Dress(actor, person, dress, Gear.Headgear);
    }
}

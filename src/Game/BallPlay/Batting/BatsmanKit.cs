using Zorvanta.Game.Art;
using Zorvanta.Game.Art.Bodies;
using Zorvanta.Game.Foundation.Squads;
using Zorvanta.Platform;
using Zorvanta.Platform.Drawing;

namespace Zorvanta.Game.BallPlay.Batting;

/// <summary>Who a batsman is, what he wears and what he bats with.</summary>
public sealed class BatsmanKit(Actor actor, BattingLineup lineup, IMatchConditions match)
{
    public XMLGamePlayers.Player Profile { get; internal set; }

    public bool IsLeftHand { get; private set; }

    public Headgear Headgear { get; private set; } = Headgear.Helmet;

    /// <summary>The bat whose power he has, from 1.</summary>
    public int BatKitId { get; private set; } = 1;

    Host Host => actor.Host;

    /// <summary>Dresses him as this player, with a helmet and a plain bat.</summary>
    public void PutOn(XMLGamePlayers.Player record)
    {
        if (Profile.id != record.id)
            actor.Body = null; // nobody comes in with another man's face
        Profile = record;
        IsLeftHand = record.battingStyle is "Left" or "LEFT";
        actor.IsLeftHanded = IsLeftHand;
        Headgear = Available(Headgear.Helmet);
        SetPlainBat();
        Dress();
    }

    public void Wear(Headgear wanted)
    {
        if (Headgear == Available(wanted))
            return;
        Headgear = Available(wanted);
        Dress();
    }

    /// <summary>The one that everybody comes in with.</summary>
    public void SetPlainBat()
    {
        BatKitId = 1;
        SetBatTexture(1);
    }

    /// <summary>A special bat, with its power and its shape.</summary>
    public void SetBat(int id)
    {
        BatKitId = id;
        Hold(studio => studio.Things.SpecialBat(id));
    }

    /// <summary>A cricket bat with other stickers; the power stays.</summary>
    public void SetBatTexture(int id) => Hold(studio => studio.Things.Bat(id));

    void Hold(Func<Studio, BodyModel> bat)
    {
        if (Host.HasWindow)
            Dresser.Of(Host).Make(this, bat, made => actor.Held = made);
    }

    /// <summary>Nobody has a helmet in the street.</summary>
    Headgear Available(Headgear wanted) => wanted == Headgear.Helmet && match.IsStreetMatch() ? Headgear.None : wanted;

    void Dress()
    {
        if (!Host.HasWindow || Profile.id == 0)
            return;
        var (person, dress) = TeamWear.Of(Studio.Of(Host), Profile, lineup.BattingTeam, Outfit.Batsman);
        Dresser.Of(Host).Dress(actor, person, dress, Headgear);
    }
}

/*
 * Keeps the batsman's player record and fits his clothes, headgear and bat to it. A change of
 * headgear goes through Wear to Dress, which has Dresser clothe the actor. The bat comes
 * separately: SetBatTexture orders it, HoldBat takes it when it is made, and OnLateStep keeps it
 * in his hands. Without a window neither is made, and bat stays null.
 */
using System.Numerics;
using Zorvanta.Game.Art;
using Zorvanta.Game.Art.Bodies;
using Zorvanta.Game.Foundation.Squads;
using Zorvanta.Platform;
using Zorvanta.Platform.Drawing;
using Zorvanta.Platform.Motion;

namespace Zorvanta.Game.BallPlay.Batting;

// Who he is, what he wears and what he bats with.
public sealed partial class Batsman
{
    XMLGamePlayers.Player profile;
    Headgear headgear = Headgear.Helmet;
    int batKitId = 1;
    Prop? bat;

    public int Id { get; private set; }
    public bool IsLeftHand { get; private set; }

    public XMLGamePlayers.Player GetProfile() => profile;

    /// <summary>This player comes in: he brings his face, his shirt and a new bat.</summary>
    public void SetProfile(XMLGamePlayers.Player record)
    {
        profile = record;
        Id = record.id;
        IsLeftHand = record.battingStyle is "Left" or "LEFT";
        actor.IsLeftHanded = IsLeftHand;
        SetBatTexture(1);
        WearHelmet();
        // Wear returns early when the headgear stays the same, so a newcomer who follows another
        // helmet is dressed only by this call.
        Dress();
    }

    /// <summary>
    /// Swaps the record and passes it to batting; Id, hand, clothes and bat stay as SetProfile left
    /// them.
    /// </summary>
    public void UpdateProfile(XMLGamePlayers.Player record)
    {
        profile = record;
        batting.UpdateProfile(record);
    }

    public bool IsWearingHelmet() => headgear == Headgear.Helmet;

    public bool IsWearingCap() => headgear == Headgear.Cap;

    public bool IsWearingHat() => headgear == Headgear.SunHat;

    /// <summary>Nobody has a helmet in the street.</summary>
    public void WearHelmet() => Wear(batting.IsStreetMatch() ? Headgear.None : Headgear.Helmet);

    public void WearCap() => Wear(Headgear.Cap);

    public void WearHat() => Wear(Headgear.SunHat);

    public void DrinkWater() => batting.ImproveStrikerConfidence(this);

    public int GetCurrentBatId() => batKitId;

    public void SetBat(int id)
    {
        batKitId = id;
        SetBatTexture(id);
    }

    public void SetBatTexture(int id)
    {
        if (Host.HasWindow)
            Dresser.Of(Host).Make(this, studio => studio.Things.Bat(id), HoldBat);
    }

    protected override void OnLateStep()
    {
        if (bat == null)
            return;
        bat.Visible = actor.Body != null;
        // The order matters: first the bone's place within the body, then his rotation, then his
        // position. Reading Pose also fits the shot to the ball, so the bat follows the fitted
        // arms.
        bat.Place = Pose.Carry(Bone.Prop) * Matrix4x4.CreateFromQuaternion(Object.Rotation) * Matrix4x4.CreateTranslation(Object.Position);
    }

    protected override void OnSwitchedOff()
    {
        if (bat != null)
            bat.Visible = false;
    }

    protected override void OnDestroy() => RemoveBat();

    void Wear(Headgear worn)
    {
        if (headgear == worn)
            return;
        headgear = worn;
        Dress();
    }

    void Dress()
    {
        // Id is 0 until SetProfile has run, and without a record there is nobody to dress.
        if (!Host.HasWindow || Id == 0)
            return;
        var (person, dress) = TeamWear.Of(Studio.Of(Host), profile, batting.BattingTeam, Outfit.Batsman);
        Dresser.Of(Host).Dress(actor, person, dress, headgear);
    }

    void HoldBat(BodyModel model)
    {
        // The old bat leaves the view first, or two would be drawn.
        RemoveBat();
        Host.View.Props.Add(bat = new Prop(model));
    }

    void RemoveBat()
    {
        if (bat != null)
            Host.View.Props.Remove(bat);
        bat = null;
    }
}

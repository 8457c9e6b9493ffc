/*
 * Chooses the parts to build for a person. Body gives everything but hair and headgear, which come
 * from Top, so a whole person needs both. Everybody doesn't depend on the dress, and therefore
 * holds the shirt even though some outfits go without it.
 */
using Zorvanta.Game.Art.Bodies.Clothes;
using Zorvanta.Game.Art.Bodies.Equipment;
using Zorvanta.Game.Art.Bodies.Headwear;

namespace Zorvanta.Game.Art.Bodies.Making;

/// <summary>The parts of which a dressed person consists.</summary>
static class Wardrobe
{
    /// <summary>The parts that keep sky light from their neighbours on everybody.</summary>
    public static readonly Part[] Everybody = [BodyParts.Head, BodyParts.Shirt, BodyParts.Arms, BodyParts.Trousers, BodyParts.Shoes];

    public static Part[] Body(Dress dress)
    {
        // These two outfits show Hands and not Arms, so the wrist bands are struck from the flags
        // before Trimmings makes parts of them.
        var seen = dress.Outfit is Outfit.Jacket or Outfit.Tracksuit ? dress.Accessories & ~Accessories.WristBands : dress.Accessories;
        Part[] common = [BodyParts.Head, BodyParts.Eyes, BodyParts.Teeth, BodyParts.Trousers, BodyParts.Shoes, .. Trimmings.Of(seen)];
        // Arms are left out here, because gloves take the place of hands for two of the three
        // outfits that share this list.
        Part[] inPlay =
        [
            .. common,
            BodyParts.Treads,
            BodyParts.Spikes,
            BodyParts.Shirt,
            ShirtTail.Hem,
            Cuffs.Hems,
            Cuffs.Linings,
            Collars.Polo,
        ];
        // Each case brings one of Arms, HandlessArms or Hands. Umpire and Casual have no case of
        // their own and get the last one, as would any new outfit.
        return dress.Outfit switch
        {
            Outfit.Batsman => [.. inPlay, BodyParts.HandlessArms, Gloves.Batting, Pads.Batting],
            Outfit.Keeper => [.. inPlay, BodyParts.HandlessArms, KeeperGlove.Pair, Pads.Keeping],
            Outfit.Fielder => [.. inPlay, BodyParts.Arms],
            Outfit.Jacket =>
            [
                .. common,
                Jacket.Blazer,
                Jacket.Hem,
                Collars.Formal,
                Collars.Blazer,
                Lapels.Pair,
                Lapels.Tie,
                BodyParts.Hands,
            ],
            Outfit.Tracksuit => [.. common, Jacket.TrackTop, Collars.Zipped, BodyParts.Hands],
            Outfit.Tunic => [.. common, BodyParts.Shirt, ShirtTail.Hem, Cuffs.Hems, Cuffs.Linings, Collars.Round, BodyParts.Arms],
            _ => [.. common, BodyParts.Shirt, ShirtTail.Hem, Cuffs.Hems, Cuffs.Linings, Collars.Polo, BodyParts.Arms],
        };
    }

    /// <summary>
    /// The first case that fits wins, so the one for a patka must stay above those for Cap and
    /// SunHat.
    /// </summary>
    public static Part[] Top(Person person, Headgear headgear) =>
        headgear switch
        {
            // No cap goes over the knot of a patka.
            Headgear.Cap or Headgear.SunHat when person.HairStyle == HairStyle.Patka => Hair.Of(HairStyle.Patka, false),
            Headgear.Cap => [.. Hair.Of(person.HairStyle, true), Cap.Crown, Cap.Peak],
            Headgear.SunHat => [.. Hair.Of(person.HairStyle, true), SunHat.Crown, SunHat.Brim],
            // Long hair is tucked up under a helmet.
            Headgear.Helmet => [Helmet.Shell, Helmet.Peak, Helmet.NapeGuard, Helmet.Grille],
            Headgear.KeeperHelmet => [Helmet.Shell, Helmet.NapeGuard, Helmet.Grille],
            _ => Hair.Of(person.HairStyle, false),
        };
}

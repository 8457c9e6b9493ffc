/*
 * Gathers the functions that give the colour at a point, for one person in one dress. The painters
 * are made first, from the person and the costume; then a few flags drawn from the outfit choose
 * among their methods, and the result is a table from name to function. The table itself colours
 * nothing: its user looks up a name and calls the function for each point, as Assembly does for
 * parts without charts.
 */
using System.Numerics;
using Zorvanta.Game.Art.Bodies.Anatomy;
using Zorvanta.Game.Art.Bodies.Equipment;
using Zorvanta.Game.Art.Bodies.Headwear;
using Zorvanta.Game.Art.Bodies.Painting;
using Zorvanta.Game.Art.Costumes;

namespace Zorvanta.Game.Art.Bodies.Making;

/// <summary>The painter of each part, by the name of a chart or of a part that is coloured vertex by vertex.</summary>
static class BodyPaints
{
    /// <summary>
    /// A new part without charts needs an entry here under its Paint, or under its Name if Paint is
    /// null, because Assembly indexes the table directly and a missing key throws.
    /// </summary>
    public static Dictionary<string, Func<Vector3, Vector3>> Of(Person person, Dress dress)
    {
        var kit = new KitPaint(dress.Costume, dress.Name, dress.Number?.ToString() ?? "");
        // The jacket's painter is given the kit's painter, so kit has to be made before it.
        var jacket = new JacketPaint(dress.Costume, kit);
        var skin = new SkinPaint(person);
        var hair = new HairPaint(person, dress.Costume);
        // A keeper also counts as in play below, so this flag changes just the entries for the
        // gloves and their cuffs.
        var isKeeper = dress.Outfit == Outfit.Keeper;
        // In these outfits the arm can show cloth below the sleeve, but only if ColourOf gives a
        // colour for the person's sleeves. Otherwise the arm is painted as bare skin.
        var isInPlay = dress.Outfit is Outfit.Fielder or Outfit.Batsman or Outfit.Keeper;
        var isDressedUp = dress.Outfit == Outfit.Jacket;
        // Kept apart from isDressedUp because of the umpire: he gets leather shoes, but his shirt
        // still comes from the kit and his collar has the costume's second colour instead of
        // linen.
        var wearsLeather = dress.Outfit is Outfit.Jacket or Outfit.Umpire;
        // Names are listed whether or not the outfit uses them, so a fielder's table also holds
        // the tie and the pads. Where a colour is the same all over, the function ignores its
        // point.
        return new()
        {
            ["face"] = new FacePaint(person).At,
            ["eye"] = new EyePaint(person.Eyes).At,
            ["teeth"] = Mouth.ToothColour,
            ["hair"] = hair.At,
            [Hair.LockPaint] = hair.Lock,
            ["arm"] = isInPlay && kit.ColourOf(person.Sleeves) is { } cloth ? p => KitPaint.UnderSleeve(p, cloth, skin.Arm(p)) : skin.Arm,
            ["palm"] = skin.Hand,
            ["back of hand"] = skin.Hand,
            ["shirt"] = dress.Outfit is Outfit.Casual or Outfit.Tunic ? kit.PlainShirt : kit.Shirt,
            ["sleeve"] = kit.Sleeve,
            ["sleeve linings"] = _ => dress.Costume.Second * 0.7f,
            ["collar"] = _ => isDressedUp ? JacketPaint.Linen : dress.Costume.Second,
            ["lapel"] = jacket.Lapel,
            ["tie"] = jacket.Tie,
            ["jacket"] = isDressedUp ? jacket.Blazer : jacket.TrackTop,
            ["jacket sleeve"] = isDressedUp ? jacket.BlazerSleeve : jacket.TrackSleeve,
            ["trousers"] = dress.Outfit switch
            {
                Outfit.Tracksuit => jacket.TrackTrousers,
                Outfit.Jacket or Outfit.Casual or Outfit.Tunic => _ => dress.Costume.Trousers,
                Outfit.Umpire => kit.PlainTrousers,
                _ => kit.Trousers,
            },
            ["shoe"] = wearsLeather ? kit.LeatherShoe : kit.Shoe,
            ["top of shoe"] = wearsLeather ? kit.LeatherShoe : kit.Shoe,
            ["treads"] = _ => dress.Costume.Second * 0.8f,
            ["spikes"] = _ => new Vector3(0.30f, 0.31f, 0.33f),
            ["pad"] = kit.Pad,
            ["glove palm"] = isKeeper ? kit.KeepersGlove : kit.Glove,
            ["back of glove"] = isKeeper ? kit.KeepersGlove : kit.Glove,
            ["cuff"] = isKeeper ? kit.KeepersGlove : kit.Glove,
            ["cap"] = kit.Cap,
            ["cap peak"] = kit.Peak,
            ["sun hat"] = kit.SunHat,
            ["sun hat brim"] = _ => KitPaint.Canvas,
            ["helmet"] = kit.Helmet,
            ["helmet rim"] = _ => new Vector3(0.020f),
            ["helmet peak"] = kit.Peak,
            ["frame"] = _ => new Vector3(0.035f, 0.022f, 0.018f),
            ["earrings"] = _ => new Vector3(0.90f, 0.56f, 0.10f),
            ["sunglasses"] = Trimmings.LensColour,
            ["wrist bands"] = _ => dress.Costume.Second,
            ["microphone"] = Trimmings.MicrophoneColour,
            ["nape guard"] = _ => dress.Costume.Cap * 0.35f,
            ["grille"] = _ => new Vector3(0.20f, 0.21f, 0.24f),
        };
    }
}

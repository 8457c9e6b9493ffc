/*
 * Builds one lookup table per dressed person, from a surface's name to a function that turns a
 * point in space into the light reflected there. The painters are made once per call and live on
 * inside the returned delegates, so points can be painted later without the person or dress being
 * passed again.
 */
using System.Numerics;
using Zorvanta.Game.Art.Bodies.Painting;
using Zorvanta.Game.Art.Costumes;

namespace Zorvanta.Game.Art.Bodies.Making;

/// <summary>Who paints what: by the name of a chart, or of a part that is coloured corner by corner.</summary>
static class Brushes
{
    /// <summary>
    /// Keys must match the names of charts and parts letter for letter, since the dictionary
    /// compares them by case.
    /// </summary>
    public static Dictionary<string, Func<Vector3, Vector3>> Of(Person person, Dress dress)
    {
        // A dress without a number passes an empty text.
        var kit = new KitPaint(dress.Costume, dress.Name, dress.Number?.ToString() ?? "");
        var skin = new SkinPaint(person);
        var hair = new HairPaint(person, dress.Costume);
        var isKeeper = dress.Outfit == Outfit.Keeper;
        var isDressedUp = dress.Outfit == Outfit.Jacket;
        // Each name is present for every outfit; the outfit only changes the brush behind it. With
        // Outfit.Tracksuit both flags are false, so "jacket" gets TrackTop and "trousers"
        // TrackTrousers.
        return new()
        {
            ["face"] = new FacePaint(person).At,
            ["eye"] = new EyePaint(person.Eyes).At,
            ["hair"] = hair.At,
            ["arm"] = skin.Arm,
            ["palm"] = skin.Hand,
            ["back of hand"] = skin.Hand,
            ["shirt"] = kit.Shirt,
            ["sleeve"] = kit.Sleeve,
            ["collar"] = isDressedUp ? _ => dress.Costume.Shirt : kit.Collar,
            ["jacket"] = isDressedUp ? kit.Jacket : kit.TrackTop,
            ["jacket sleeve"] = isDressedUp ? kit.JacketSleeve : kit.TrackSleeve,
            ["trousers"] = dress.Outfit == Outfit.Tracksuit ? kit.TrackTrousers : kit.Trousers,
            ["shoe"] = isDressedUp ? kit.LeatherShoe : kit.Shoe,
            ["pad"] = kit.Pad,
            ["glove palm"] = isKeeper ? kit.KeeperGlove : kit.Glove,
            ["back of glove"] = isKeeper ? kit.KeeperGlove : kit.Glove,
            ["cuff"] = isKeeper ? kit.KeeperGlove : kit.Glove,
            ["cap"] = kit.Cap,
            ["cap peak"] = kit.Peak,
            ["sun hat"] = kit.SunHat,
            ["helmet"] = kit.Helmet,
            ["helmet peak"] = kit.Peak,
            ["grille"] = _ => new Vector3(0.05f, 0.055f, 0.07f),
        };
    }
}

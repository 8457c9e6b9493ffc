/*
 * Supplies a fixed cast of characters by name, and the cheerleaders as a separate list of people
 * without clothes chosen for them. Somebody makes the person, Wear makes the dress, and a
 * character joins the two with a mood and perhaps headgear. Each parent is made once, and the
 * worried and proud entries differ only in mood, so a change to a parent shows in both. The
 * parents must stand above the dictionary, which copies them while the class initialises.
 */
using System.Numerics;
using Zorvanta.Game.Art.Costumes;
using Zorvanta.Platform.Motion;
using static Zorvanta.Game.Art.Bodies.Colouring;

namespace Zorvanta.Game.Art.Bodies;

/// <summary>The people around the career batsman (his family, his friend, his coaches and his manager), and the cheerleaders.</summary>
public static class Civilians
{
    // csharpier-ignore
    static readonly Character dad = new(
        Somebody(4, HairStyle.Balding, BeardStyle.Moustache, 0.8f, 0.6f, new() { Cheeks = 0.7f, Length = -0.3f, NoseWidth = 0.5f, NoseLength = 0.5f, Ears = 0.5f, Smile = 0.5f }),
        Wear(Outfit.Casual, 0xA9C8E4, 0x7FA3C8, 0x4A4238, Pattern.Pinstripes, Accessories.Spectacles));

    // csharpier-ignore
    static readonly Character mom = new(
        Somebody(3, HairStyle.Flowing, BeardStyle.Shaven, 0.68f, 0.9f, new() { Cheeks = 0.8f, Jaw = 0.6f, Length = 0.2f, EyeSize = -0.7f, NoseLength = 0.7f, Lips = 0.3f, Smile = 0.6f }) with { IsWoman = true, Height = 0.9f },
        Wear(Outfit.Tunic, 0xA8284E, 0xF0A830, 0xE8D8B8, Pattern.Sash, Accessories.Earrings));

    // csharpier-ignore
    static readonly Dictionary<string, Character> all = new()
    {
        ["DAD_WORRIED"] = dad with { Mood = Mood.Downcast },
        ["DAD_PROUD"] = dad with { Mood = Mood.Glad },
        ["MOM_WORRIED"] = mom with { Mood = Mood.Downcast },
        ["MOM_PROUD"] = mom with { Mood = Mood.Glad },
        ["SISTER"] = new(
            Somebody(3, HairStyle.Ponytail, BeardStyle.Shaven, 0, -0.9f, new() { EyeSize = 0.4f, EyeTilt = 0.5f, Lips = 0.2f, Smile = 0.8f }) with { IsWoman = true, Youth = 0.6f, Height = 0.87f },
            Wear(Outfit.Tunic, 0x2BB5A8, 0xFFF1D6, 0x2F4A73, Pattern.Hoops, Accessories.Earrings), Mood: Mood.Glad),
        ["FRIEND"] = new(
            Somebody(4, HairStyle.Curls, BeardStyle.Shaven, 0, 0.3f, new() { Cheeks = 0.9f, Length = -0.6f, Ears = 1, MouthWidth = 0.7f, Smile = 1 }) with { Youth = 0.9f, Height = 0.93f },
            Wear(Outfit.Tunic, 0xF07A28, 0xFFF1D6, 0x2F4A73, Pattern.Sleeves), Mood: Mood.Glad),
        ["COACH"] = new(
            Somebody(2, HairStyle.Crop, BeardStyle.Short, 0.95f, 0.4f, new() { Jaw = 0.8f, Chin = 0.5f, Brow = 0.8f, EyeSize = -0.4f, Smile = 0.3f }) with { Eyes = BlueEyes },
            Wear(Outfit.Tracksuit, 0x3D8BE0, 0x14284A, 0x14284A)),
        ["SCHOOL_COACH"] = new(
            Somebody(4, HairStyle.Side, BeardStyle.Moustache, 0.5f, -0.6f, new() { Length = 0.9f, Jaw = -0.6f, NoseLength = 0.8f, Ears = 0.7f, Smile = 0.7f }),
            Wear(Outfit.Casual, 0xF4F1E6, 0x7A1F2E, 0x3A3F4A, Pattern.Plain, Accessories.Spectacles)),
        ["CLUB_COACH"] = new(
            Somebody(5, HairStyle.Buzz, BeardStyle.Full, 1, 1, new() { Cheeks = 1, Jaw = 0.6f, Length = -0.5f, NoseWidth = 0.8f, Smile = 0.7f }),
            Wear(Outfit.Casual, 0x2C7A52, 0xF0E6C8, 0xE8E2D2), Headgear.SunHat),
        ["U19_COACH"] = new(
            Somebody(3, HairStyle.Fade, BeardStyle.Short, 0.35f, 0, new() { Jaw = 0.4f, NoseBridge = 0.7f, EyeTilt = 0.5f, Smile = 0.6f }),
            Wear(Outfit.Tracksuit, 0xF2C14E, 0x1F5FB8, 0x1F5FB8), Headgear.Cap),
        ["STATE_COACH"] = new(
            Somebody(6, HairStyle.Shaven, BeardStyle.Goatee, 0.75f, 0.6f, new() { Jaw = 0.7f, Brow = 0.6f, NoseWidth = 0.7f, Lips = 0.6f, Smile = 0.3f }),
            Wear(Outfit.Tracksuit, 0xF4F1E6, 0x8C1F2E, 0x8C1F2E)),
        ["MANAGER"] = new(
            Somebody(3, HairStyle.Side, BeardStyle.Shaven, 0.78f, 0.3f, new() { Chin = 0.8f, Length = 0.3f, NoseBridge = 0.8f, EyeSize = -0.3f, Smile = 0.8f }),
            Wear(Outfit.Jacket, 0xF4F4F2, 0x2A3350, 0x2A3350)),
        ["FITNESS_EXPERT"] = new(
            Somebody(1, HairStyle.Ponytail, BeardStyle.Shaven, 0.15f, -0.4f, new() { Jaw = 0.3f, Length = 0.2f, EyeTilt = 0.6f, Smile = 0.8f }) with { IsWoman = true, Height = 0.95f, Hair = Ginger, Eyes = GreenEyes },
            Wear(Outfit.Tracksuit, 0xFF5C8A, 0x3A2A6A, 0x3A2A6A), Mood: Mood.Glad),
    };

    // csharpier-ignore
    public static readonly IReadOnlyList<Person> CheerLeaders =
    [
        Dancer(3, HairStyle.Ponytail, 0.4f), Dancer(1, HairStyle.Flowing, -0.2f) with { Hair = Ginger, Eyes = GreenEyes },
        Dancer(5, HairStyle.Bun, 0.1f), Dancer(2, HairStyle.Ponytail, -0.4f), Dancer(4, HairStyle.Flowing, 0.3f),
    ];

    /// <summary>
    /// Each of these can be passed to Of. Other names make Of throw, since the dictionary has no
    /// fallback, unlike the career faces. The lookup is case-sensitive, so "dad_proud" isn't found.
    /// </summary>
    public static IEnumerable<string> Names => all.Keys;

    /// <summary>The character under a name such as "DAD_PROUD" or "U19_COACH".</summary>
    public static Character Of(string name) => all[name];

    /// <summary>
    /// Tone, hairstyle and length of face are what tell the dancers apart; the rest is the same for
    /// the whole troupe. Hair and eye colours come from Somebody, so a dancer who needs others gets
    /// them through a with expression, as the second one in the list does.
    /// </summary>
    static Person Dancer(int tone, HairStyle hair, float length) =>
        Somebody(
            tone,
            hair,
            BeardStyle.Shaven,
            0.1f,
            -0.6f,
            new()
            {
                Length = length,
                EyeTilt = 0.5f,
                Lips = 0.3f,
                Smile = 0.9f,
            }
        ) with
        {
            IsWoman = true,
            Height = 0.94f,
        };

    /// <summary>
    /// Black hair and brown eyes are only a start. Whoever looks different is changed by a with
    /// expression afterwards, as is everything that has no parameter here: sex, youth and height.
    /// The beard has to be given even for women, who pass Shaven.
    /// </summary>
    static Person Somebody(int tone, HairStyle hair, BeardStyle beard, float age, float build, FaceShape face) =>
        new()
        {
            Skin = People.Skin(tone),
            Hair = Black,
            Eyes = BrownEyes,
            HairStyle = hair,
            Beard = beard,
            Age = age,
            Build = build,
            Face = face,
        };

    /// <summary>The second colour is also that of a jacket or a cap.</summary>
    static Dress Wear(
        Outfit outfit,
        int shirt,
        int second,
        int trousers,
        Pattern pattern = Pattern.Plain,
        Accessories accessories = default
    )
    {
        // With a jacket, the second colour goes only into Cap, and Second becomes a fixed dark
        // red. The manager's 0x2A3350 therefore never reaches Second. For the other outfits both
        // fields get the same colour, so the cap of the U19 coach matches the second colour of his
        // tracksuit. Nobody here has a number on the back.
        var costume = new Costume
        {
            Team = "",
            Shirt = CostumeBook.Colour(shirt),
            Second = outfit == Outfit.Jacket ? new Vector3(0.45f, 0.03f, 0.06f) : CostumeBook.Colour(second),
            Third = new(0.85f, 0.80f, 0.66f),
            Cap = CostumeBook.Colour(second),
            Trousers = CostumeBook.Colour(trousers),
            Pattern = pattern,
            IsNumbered = false,
        };
        // The outfit is used twice: above, to choose the second colour, and here, to choose the
        // clothes themselves. Both must come from the same argument, or a jacket would lose its
        // special colour.
        return new Dress(costume, outfit) { Accessories = accessories };
    }
}

using System.Numerics;

namespace Zorvanta.Game.Art.Bodies;

/// <summary>What people of like descent share: colours of hair and eyes, hair styles, and the run of nose and lips.</summary>
/// <param name="Nose">Width, length and bridge around which noses vary.</param>
/// <param name="Lips">Fullness around which lips vary.</param>
sealed record Ancestry(Vector3[] Hair, Vector3[] Eyes, HairStyle[] Styles, Vector3 Nose, float Lips)
{
    static readonly Vector3 black = new(0.022f, 0.018f, 0.017f),
        darkBrown = new(0.050f, 0.030f, 0.020f),
        brown = new(0.115f, 0.063f, 0.032f);
    static readonly Vector3 lightBrown = new(0.21f, 0.125f, 0.062f),
        blond = new(0.44f, 0.295f, 0.160f),
        ginger = new(0.34f, 0.115f, 0.035f);
    static readonly Vector3 brownEyes = new(0.150f, 0.075f, 0.035f),
        darkEyes = new(0.070f, 0.036f, 0.020f),
        blueEyes = new(0.095f, 0.150f, 0.205f),
        greenEyes = new(0.130f, 0.155f, 0.085f);

    static readonly Ancestry fair = new(
        [darkBrown, brown, brown, lightBrown, lightBrown, blond, blond, ginger],
        [blueEyes, blueEyes, greenEyes, brownEyes],
        [HairStyle.Side, HairStyle.Side, HairStyle.Crop, HairStyle.Crop, HairStyle.Fade, HairStyle.Shaven],
        new(-0.35f, 0.1f, 0.1f),
        -0.35f
    );

    static readonly Ancestry southAsian = new(
        [black, black, black, darkBrown],
        [darkEyes, brownEyes],
        [HairStyle.Side, HairStyle.Side, HairStyle.Crop, HairStyle.Crop, HairStyle.Fade, HairStyle.Fade, HairStyle.Curls],
        new(0.05f, 0.1f, 0.15f),
        0.05f
    );

    static readonly Ancestry african = new(
        [black],
        [darkEyes],
        [HairStyle.Crop, HairStyle.Buzz, HairStyle.Buzz, HairStyle.Shaven, HairStyle.Curls, HairStyle.Flat],
        new(0.75f, -0.1f, -0.4f),
        0.75f
    );

    public static Ancestry Of(Land land, int tone) =>
        land.IsSouthAsian || tone is 3 or 4 && land.UsualTone < 5 ? southAsian
        : tone >= 3 ? african
        : fair;
}

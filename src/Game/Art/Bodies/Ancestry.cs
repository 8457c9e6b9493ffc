using System.Numerics;
using static Zorvanta.Game.Art.Bodies.Colouring;

namespace Zorvanta.Game.Art.Bodies;

/// <summary>What people of like descent share: colours of hair and eyes, hair styles, and the run of nose and lips.</summary>
/// <param name="Nose">Width, length and bridge around which noses vary.</param>
/// <param name="Lips">Fullness around which lips vary.</param>
sealed record Ancestry(Vector3[] Hair, Vector3[] Eyes, HairStyle[] Styles, Vector3 Nose, float Lips)
{
    static readonly Ancestry fair = new(
        [DarkBrown, Brown, Brown, LightBrown, LightBrown, Blond, Blond, Ginger],
        [BlueEyes, BlueEyes, GreenEyes, BrownEyes],
        [HairStyle.Side, HairStyle.Side, HairStyle.Crop, HairStyle.Crop, HairStyle.Fade, HairStyle.Shaven],
        new(-0.35f, 0.1f, 0.1f),
        -0.35f
    );

    static readonly Ancestry southAsian = new(
        [Black, Black, Black, DarkBrown],
        [DarkEyes, BrownEyes],
        [HairStyle.Side, HairStyle.Side, HairStyle.Crop, HairStyle.Crop, HairStyle.Fade, HairStyle.Fade, HairStyle.Curls],
        new(0.05f, 0.1f, 0.15f),
        0.05f
    );

    static readonly Ancestry african = new(
        [Black],
        [DarkEyes],
        [
            HairStyle.Crop,
            HairStyle.Buzz,
            HairStyle.Fade,
            HairStyle.Shaven,
            HairStyle.Curls,
            HairStyle.Flat,
            HairStyle.Locks,
            HairStyle.Curls,
        ],
        new(0.75f, -0.1f, -0.4f),
        0.75f
    );

    public static Ancestry Of(Land land, int tone) =>
        land.IsSouthAsian || tone is 3 or 4 && land.UsualTone < 5 ? southAsian
        : tone >= 3 ? african
        : fair;
}

using System.Numerics;
using static Zorvanta.Game.Art.Bodies.Colouring;

namespace Zorvanta.Game.Art.Bodies;

/// <summary>What people of similar descent share.</summary>
/// <param name="Nose">The width, length and bridge around which noses vary.</param>
/// <param name="Lips">The fullness around which lips vary.</param>
sealed record Ancestry(Vector3[] Hair, Vector3[] Eyes, HairStyle[] Styles, Vector3 Nose, float Lips)
{
    // There are as many cuts as colours, so that the few fair men of an eleven have different cuts.
    static readonly Ancestry fair = new(
        [Brown, Blond, DarkBrown, Ginger, Black, LightBrown, Black, DarkBrown, Blond, Black, Brown],
        [BlueEyes, BrownEyes, GreenEyes],
        [
            HairStyle.Fade,
            HairStyle.Side,
            HairStyle.Buzz,
            HairStyle.Crop,
            HairStyle.Curls,
            HairStyle.Bun,
            HairStyle.Side,
            HairStyle.Shaven,
            HairStyle.Curls,
            HairStyle.Fade,
            HairStyle.Crop,
        ],
        new(-0.10f, 0.1f, 0.1f),
        -0.35f
    );

    static readonly Ancestry southAsian = new(
        [Black, DarkBrown, Black],
        [DarkEyes, BrownEyes],
        [
            HairStyle.Side,
            HairStyle.Curls,
            HairStyle.Fade,
            HairStyle.Crop,
            HairStyle.Buzz,
            HairStyle.Side,
            HairStyle.Curls,
            HairStyle.Fade,
            HairStyle.Crop,
        ],
        new(0.05f, 0.1f, 0.15f),
        0.05f
    );

    static readonly Ancestry african = new(
        [Black],
        [DarkEyes],
        [HairStyle.Fade, HairStyle.Curls, HairStyle.Buzz, HairStyle.Flat, HairStyle.Shaven, HairStyle.Curls, HairStyle.Locks],
        new(0.75f, -0.1f, -0.4f),
        0.75f
    );

    public static Ancestry Of(Land land, int tone) =>
        land.IsSouthAsian || tone is 3 or 4 && land.UsualTone < 5 ? southAsian
        : tone >= 3 ? african
        : fair;
}

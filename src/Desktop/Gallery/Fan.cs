using Zorvanta.Game.Art.Bodies;
using Zorvanta.Game.Art.Costumes;
using static Zorvanta.Game.Art.Bodies.HairStyle;
using static Zorvanta.Game.Art.Bodies.Headgear;
using static Zorvanta.Game.Art.Costumes.Pattern;

namespace Zorvanta.Desktop.Gallery;

/// <summary>What a spectator brings to the ground.</summary>
enum Keepsake
{
    Nothing,
    Scarf,
    Flag,
    Four,
    Six,

    /// <summary>A child, who sits on his shoulders when there is something to cheer.</summary>
    Child,
}

/// <summary>Somebody who fills a seat: a face, hair and trousers. The game dyes his shirt.</summary>
sealed record Fan(string Face, HairStyle Hair, int Trousers, Headgear Headgear = None, int? Hat = null)
{
    public bool IsWoman { get; init; }
    public Keepsake Brings { get; init; }
    public float Youth { get; init; }
    public float Age { get; init; } = 0.25f;

    public float Build { get; init; }

    public float Height { get; init; } = 1;

    public Outfit Outfit { get; init; } = Outfit.Casual;
    public Pattern Pattern { get; init; }

    /// <summary>How bright the second colour of his shirt is, compared with the first.</summary>
    public float Second { get; init; } = 0.35f;

    public Accessories Accessories { get; init; }

    public static readonly Fan Child = new("IND_3_13", Crop, 0x23304A)
    {
        Youth = 1,
        Height = 0.66f,
        Build = -0.6f,
        Outfit = Outfit.Tunic,
    };

    // Neighbours in the picture differ. Only every 16th can hold up a number, because the game mirrors the others at random.
    public static readonly Fan[] All =
    [
        new("ENG_1_31", Side, 0x3C4452, SunHat, 0xA0937A)
        {
            Build = 0.9f,
            Age = 0.6f,
            Brings = Keepsake.Four,
        },
        new("IND_4_25", Flowing, 0x1E1E22) { IsWoman = true, Outfit = Outfit.Tunic },
        new("IND_3_11", Crop, 0x23304A) { Build = 0.2f, Pattern = Sleeves },
        new("IND_4_19", Ponytail, 0x5A6A8C)
        {
            IsWoman = true,
            Youth = 0.9f,
            Height = 0.80f,
            Pattern = Hoops,
            Outfit = Outfit.Tunic,
        },
        new("WI_6_12", Locks, 0x39506E, Hat: 0x2A3040) { Outfit = Outfit.Tracksuit },
        new("AUS_2_41", Curls, 0x23304A) { Brings = Keepsake.Scarf, Build = -0.6f },
        new("SL_5_47", Bun, 0x2B2D33)
        {
            IsWoman = true,
            Age = 0.8f,
            Build = 0.7f,
            Outfit = Outfit.Tunic,
            Pattern = Sash,
        },
        new("PAK_3_51", Balding, 0x2B2D33)
        {
            Age = 0.9f,
            Accessories = Accessories.Spectacles,
            Build = 0.6f,
        },
        new("IND_3_72", Crop, 0x39506E, Cap)
        {
            Youth = 1,
            Height = 0.70f,
            Build = -0.5f,
            Outfit = Outfit.Tunic,
        },
        new("RSA_5_16", HairStyle.Fade, 0x1E1E22, Cap, 0x4A4E58) { Outfit = Outfit.Tracksuit, Brings = Keepsake.Scarf },
        new("NZ_1_22", Flowing, 0x23304A) { IsWoman = true, Pattern = Shoulders },
        new("IND_3_71P", Patka, 0x3C4452) { Build = 0.4f, Brings = Keepsake.Child },
        new("ENG_2_36", Flat, 0x23304A)
        {
            Build = 1,
            Pattern = Halves,
            Age = 0.4f,
        },
        new("IND_5_27", Ponytail, 0x1E1E22, Cap, 0x48566E) { IsWoman = true, Outfit = Outfit.Tracksuit },
        new("SL_5_44", Side, 0x39506E, Cap, 0x2E3440) { Age = 0.7f, Build = -0.7f },
        new("BAN_4_57", Curls, 0x1E1E22)
        {
            Youth = 0.7f,
            Height = 0.90f,
            Build = -0.7f,
            Pattern = Stripes,
            Brings = Keepsake.Flag,
        },
        new("WI_5_38", Flowing, 0x23304A, Cap)
        {
            IsWoman = true,
            Brings = Keepsake.Six,
            Build = 0.3f,
        },
        new("ENG_1_64", Balding, 0x50545C)
        {
            Age = 1,
            Outfit = Outfit.Jacket,
            Build = 0.5f,
        },
        new("IND_2_83", Flat, 0x5A6A8C)
        {
            Brings = Keepsake.Flag,
            Accessories = Accessories.Spectacles,
            Build = -0.4f,
        },
        new("NZ_1_91", Ponytail, 0x5A6A8C)
        {
            IsWoman = true,
            Youth = 1,
            Height = 0.68f,
            Outfit = Outfit.Tunic,
        },
        new("AFG_3_92", Long, 0x2B2D33, Hat: 0x34483C) { Outfit = Outfit.Tracksuit, Build = 0.1f },
        new("IND_4_96", Bun, 0x2C3E66)
        {
            IsWoman = true,
            Age = 0.5f,
            Outfit = Outfit.Tunic,
            Pattern = Band,
            Build = 0.5f,
        },
        new("WI_6_55", Buzz, 0x1E1E22) { Build = 0.8f },
        new("PAK_2_63", Side, 0xB4B8C0, Cap) { Build = -0.2f, Pattern = Shoulders },
        new("AUS_1_74", Shaven, 0x23304A)
        {
            Build = 0.7f,
            Age = 0.5f,
            Pattern = Hoops,
            Second = 0.55f,
        },
        new("RSA_1_58", Flowing, 0x39506E)
        {
            IsWoman = true,
            Pattern = Sleeves,
            Brings = Keepsake.Scarf,
            Build = -0.4f,
        },
        new("IND_5_88", Curls, 0x2B2D33) { Build = 0.3f, Age = 0.4f },
        new("IND_3_29", Crop, 0x3C4452)
        {
            Youth = 1,
            Height = 0.76f,
            Build = -0.6f,
            Outfit = Outfit.Tunic,
            Pattern = Shoulders,
        },
        new("BAN_3_33", Flowing, 0x2F2A34)
        {
            IsWoman = true,
            Outfit = Outfit.Tunic,
            Age = 0.3f,
            Accessories = Accessories.Spectacles,
        },
        new("IND_2_45", HairStyle.Fade, 0x39506E, Cap) { Brings = Keepsake.Child, Build = 0.2f },
        new("SL_4_81", Crop, 0x1E1E22)
        {
            Age = 0.6f,
            Pattern = Band,
            Build = -0.3f,
        },
        new("WI_5_90", Locks, 0x5A6A8C)
        {
            IsWoman = true,
            Build = 0.1f,
            Pattern = Stripes,
        },
    ];
}

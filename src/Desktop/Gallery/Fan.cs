using Zorvanta.Game.Art.Bodies;
using Zorvanta.Game.Art.Costumes;

namespace Zorvanta.Desktop.Gallery;

/// <summary>What a spectator brings to the ground, to hold it up when there is something to cheer.</summary>
enum FanItem
{
    Nothing,
    Scarf,
    Flag,
    CardWithFour,
    CardWithSix,
}

/// <summary>Somebody who fills a seat. The game dyes his shirt.</summary>
/// <param name="Face">The id of a face, which begins with a country.</param>
/// <param name="Trousers">Their colour, as 0xRRGGBB.</param>
/// <param name="CapColor">Also the colour of a tracksuit. If there is none, a cap has a shade of his shirt's colour.</param>
sealed record Fan(string Face, HairStyle Hair, int Trousers, Headgear Headgear = Headgear.None, int? CapColor = null)
{
    public bool IsWoman { get; init; }

    public FanItem Brings { get; init; }

    /// <summary>Whether a child comes along, who sits on his shoulders when there is something to cheer.</summary>
    public bool BringsChild { get; init; }

    /// <summary>How much of the child is left in the face, from 0 to 1.</summary>
    public float Youth { get; init; }

    /// <summary>Lines and grey hair, from 0 to 1.</summary>
    public float Age { get; init; } = 0.25f;

    /// <summary>From −1 for lean to 1 for heavy.</summary>
    public float Build { get; init; }

    /// <summary>As a share of the average.</summary>
    public float Height { get; init; } = 1;

    public Outfit Outfit { get; init; } = Outfit.Casual;

    public Pattern Pattern { get; init; }

    /// <summary>How bright the second colour of his shirt is, compared with the first.</summary>
    public float SecondBrightness { get; init; } = 0.35f;

    public Accessories Accessories { get; init; }

    public static readonly Fan Child = new("IND_3_13", HairStyle.Crop, 0x23304A)
    {
        Youth = 1,
        Height = 0.66f,
        Build = -0.6f,
        Outfit = Outfit.Tunic,
    };

    /// <summary>
    /// In the order of the crowd's picture, in which neighbours differ. Who holds up a number must be in his place:
    /// <see cref="SpectatorSheet.PersonWithFour"/> and <see cref="SpectatorSheet.PersonWithSix"/>.
    /// </summary>
    public static readonly Fan[] All =
    [
        new("ENG_1_31", HairStyle.Side, 0x3C4452, Headgear.SunHat, 0xA0937A)
        {
            Build = 0.9f,
            Age = 0.6f,
            Brings = FanItem.CardWithFour,
        },
        new("IND_4_25", HairStyle.Flowing, 0x1E1E22) { IsWoman = true, Outfit = Outfit.Tunic },
        new("IND_3_11", HairStyle.Crop, 0x23304A) { Build = 0.2f, Pattern = Pattern.Sleeves },
        new("IND_4_19", HairStyle.Ponytail, 0x5A6A8C)
        {
            IsWoman = true,
            Youth = 0.9f,
            Height = 0.80f,
            Pattern = Pattern.Hoops,
            Outfit = Outfit.Tunic,
        },
        new("WI_6_12", HairStyle.Locks, 0x39506E, CapColor: 0x2A3040) { Outfit = Outfit.Tracksuit },
        new("AUS_2_41", HairStyle.Curls, 0x23304A) { Brings = FanItem.Scarf, Build = -0.6f },
        new("SL_5_47", HairStyle.Bun, 0x2B2D33)
        {
            IsWoman = true,
            Age = 0.8f,
            Build = 0.7f,
            Outfit = Outfit.Tunic,
            Pattern = Pattern.Sash,
        },
        new("PAK_3_51", HairStyle.Balding, 0x2B2D33)
        {
            Age = 0.9f,
            Accessories = Accessories.Spectacles,
            Build = 0.6f,
        },
        new("IND_3_72", HairStyle.Crop, 0x39506E, Headgear.Cap)
        {
            Youth = 1,
            Height = 0.70f,
            Build = -0.5f,
            Outfit = Outfit.Tunic,
        },
        new("RSA_5_16", HairStyle.Fade, 0x1E1E22, Headgear.Cap, 0x4A4E58) { Outfit = Outfit.Tracksuit, Brings = FanItem.Scarf },
        new("NZ_1_22", HairStyle.Flowing, 0x23304A) { IsWoman = true, Pattern = Pattern.Shoulders },
        new("IND_3_71P", HairStyle.Patka, 0x3C4452) { Build = 0.4f, BringsChild = true },
        new("ENG_2_36", HairStyle.Flat, 0x23304A)
        {
            Build = 1,
            Pattern = Pattern.Halves,
            Age = 0.4f,
        },
        new("IND_5_27", HairStyle.Ponytail, 0x1E1E22, Headgear.Cap, 0x48566E) { IsWoman = true, Outfit = Outfit.Tracksuit },
        new("SL_5_44", HairStyle.Side, 0x39506E, Headgear.Cap, 0x2E3440) { Age = 0.7f, Build = -0.7f },
        new("BAN_4_57", HairStyle.Curls, 0x1E1E22)
        {
            Youth = 0.7f,
            Height = 0.90f,
            Build = -0.7f,
            Pattern = Pattern.Stripes,
            Brings = FanItem.Flag,
        },
        new("WI_5_38", HairStyle.Flowing, 0x23304A, Headgear.Cap)
        {
            IsWoman = true,
            Brings = FanItem.CardWithSix,
            Build = 0.3f,
        },
        new("ENG_1_64", HairStyle.Balding, 0x50545C)
        {
            Age = 1,
            Outfit = Outfit.Jacket,
            Build = 0.5f,
        },
        new("IND_2_83", HairStyle.Flat, 0x5A6A8C)
        {
            Brings = FanItem.Flag,
            Accessories = Accessories.Spectacles,
            Build = -0.4f,
        },
        new("NZ_1_91", HairStyle.Ponytail, 0x5A6A8C)
        {
            IsWoman = true,
            Youth = 1,
            Height = 0.68f,
            Outfit = Outfit.Tunic,
        },
        new("AFG_3_92", HairStyle.Long, 0x2B2D33, CapColor: 0x34483C) { Outfit = Outfit.Tracksuit, Build = 0.1f },
        new("IND_4_96", HairStyle.Bun, 0x2C3E66)
        {
            IsWoman = true,
            Age = 0.5f,
            Outfit = Outfit.Tunic,
            Pattern = Pattern.Band,
            Build = 0.5f,
        },
        new("WI_6_55", HairStyle.Buzz, 0x1E1E22) { Build = 0.8f },
        new("PAK_2_63", HairStyle.Side, 0xB4B8C0, Headgear.Cap) { Build = -0.2f, Pattern = Pattern.Shoulders },
        new("AUS_1_74", HairStyle.Shaven, 0x23304A)
        {
            Build = 0.7f,
            Age = 0.5f,
            Pattern = Pattern.Hoops,
            SecondBrightness = 0.55f,
        },
        new("RSA_1_58", HairStyle.Flowing, 0x39506E)
        {
            IsWoman = true,
            Pattern = Pattern.Sleeves,
            Brings = FanItem.Scarf,
            Build = -0.4f,
        },
        new("IND_5_88", HairStyle.Curls, 0x2B2D33) { Build = 0.3f, Age = 0.4f },
        new("IND_3_29", HairStyle.Crop, 0x3C4452)
        {
            Youth = 1,
            Height = 0.76f,
            Build = -0.6f,
            Outfit = Outfit.Tunic,
            Pattern = Pattern.Shoulders,
        },
        new("BAN_3_33", HairStyle.Flowing, 0x2F2A34)
        {
            IsWoman = true,
            Outfit = Outfit.Tunic,
            Age = 0.3f,
            Accessories = Accessories.Spectacles,
        },
        new("IND_2_45", HairStyle.Fade, 0x39506E, Headgear.Cap) { BringsChild = true, Build = 0.2f },
        new("SL_4_81", HairStyle.Crop, 0x1E1E22)
        {
            Age = 0.6f,
            Pattern = Pattern.Band,
            Build = -0.3f,
        },
        new("WI_5_90", HairStyle.Locks, 0x5A6A8C)
        {
            IsWoman = true,
            Build = 0.1f,
            Pattern = Pattern.Stripes,
        },
    ];
}

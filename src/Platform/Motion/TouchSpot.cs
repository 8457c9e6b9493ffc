using System.Numerics;

namespace Zorvanta.Platform.Motion;

/// <summary>A place of a body on which a hand can lie, such as one's own hip or a partner's shoulder.</summary>
/// <param name="Inside">A point of the resting body below that place.</param>
/// <param name="Out">The way from there out through the clothes, square to them.</param>
/// <param name="Reach">How far out the clothes of an average man lie.</param>
/// <param name="Fingers">Where the fingers should point. The forearm decides it, too.</param>
/// <param name="Hand">The shape of the hand, whose fingers bend round what they lie on.</param>
sealed record TouchSpot(string Name, Bone Bone, Vector3 Inside, Vector3 Out, float Reach, Vector3 Fingers, float[] Hand)
{
    public const string Nothing = "none";

    static readonly TouchSpot[] all =
    [
        // The hand lies behind the hip bone, so that from the front the arm seems to end there. In front of a loose shirt, fingers would
        // hang in the air.
        new(
            "hip",
            Bone.Pelvis,
            new(0.4f, 10.3f, -0.3f),
            new(1, 0.2f, -0.8f),
            1.3f,
            new(-0.6f, -0.3f, -1.5f),
            HandShape.Round(20, 3, thumb: 0)
        )
        {
            ElbowOutDegrees = 40,
        },
        new("thigh", Bone.RightThigh, new(1, 7.9f, 0), new(0, 0, 1), 0.97f, new(-0.9f, -1, 0), HandShape.Round(-14)),
        new("knee", Bone.RightThigh, new(1.07f, 5.6f, 0), new(0.1f, 0, 1), 0.82f, new(0, -1, 0), HandShape.Round(3)),
        // For a sitting person: the fingers hang down over the front of the knee.
        new("kneecap", Bone.RightThigh, new(1.07f, 5.1f, 0), new(0.1f, 0, 1), 0.72f, new(0.1f, -1, 0), HandShape.Round(26, spread: 5)),
        new("heart", Bone.Chest, new(0.2f, 13.3f, 0), new(0.1f, 0, 1), 1.29f, new(-1, 0.2f, 0), HandShape.Round(6)),
        new("crown", Bone.Head, new(0, 17.25f, 0), new(0.76f, 0.62f, 0.5f), 1.04f, new(-0.9f, 1.2f, -0.2f), HandShape.Round(16, spread: 9))
        {
            ElbowOutDegrees = 20,
        },
        // The side of a head or a helmet, above the ear.
        new("temple", Bone.Head, new(0, 16.9f, 0.1f), new(1, 0.12f, 0.2f), 1.04f, new(-0.2f, 1, -0.3f), HandShape.Round(9, spread: 11))
        {
            ElbowOutDegrees = 20,
        },
        new("nape", Bone.Head, new(0, 16.9f, -0.1f), new(0.3f, 0, -1), 1.13f, new(-1, 0.2f, 0), HandShape.Round(4)),
        new("other_palm", Bone.Chest, default, Vector3.UnitX, 0, new(0, 1.1f, 1.3f), HandShape.Named("straight")!)
        {
            Meeting = Meeting.Palms,
        },
        new("ball", Bone.Chest, default, Vector3.UnitX, 0, new(0, 0.9f, 1.3f), HandShape.Named("ball")!) { Meeting = Meeting.Palms },
        new("other_wrist", Bone.Chest, default, Vector3.UnitX, 0, default, HandShape.Named("cup")!) { Meeting = Meeting.Clasp },
        // For holding somebody off at arm's length.
        new("partner_brow", Bone.Head, new(0, 17.1f, 0), new(0, 0.5f, 1), 1.1f, new(0, 1, -0.4f), HandShape.Round(12, spread: 12))
        {
            IsPartners = true,
        },
        Hands("partner_fist", Meeting.Fists, "fist"),
        Hands("partner_palm", Meeting.Palms, "straight"),
        Hands("partner_hand", Meeting.Clasp, "cup"),
    ];

    public static ReadOnlySpan<TouchSpot> All => all;

    public static string Names => string.Join(", ", all.Select(static spot => spot.Name));

    /// <summary>How far the elbow stands out, in degrees, for the hand to lie well there. Scripts may add to it.</summary>
    public float ElbowOutDegrees { get; private init; }

    public bool IsPartners { get; private init; }

    public Meeting Meeting { get; private init; }

    public static int Find(string name) => Array.FindIndex(all, spot => spot.Name == name);

    static TouchSpot Hands(string name, Meeting meeting, string shape) =>
        new(name, Bone.RightHand, default, Vector3.UnitY, 0, default, HandShape.Named(shape)!) { IsPartners = true, Meeting = meeting };
}

enum Meeting
{
    None,
    Fists,
    Palms,
    Clasp,
}

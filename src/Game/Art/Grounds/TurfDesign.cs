using System.Numerics;

namespace Zorvanta.Game.Art.Grounds;

/// <summary>What the grass of a ground is like, or what lies there instead. Colours are linear light.</summary>
sealed record TurfDesign(Mowing Mowing, Vector3 Dark, Vector3 Light, Vector3 Dry)
{
    /// <summary>How much of it the sun and many feet have worn, from 0 to 1.</summary>
    public float Wear { get; init; } = 0.4f;

    /// <summary>Painted large on the grass at both ends.</summary>
    public string Words { get; init; } = "";

    /// <summary>By the names of the patterns that the game asks for.</summary>
    public static readonly IReadOnlyDictionary<string, TurfDesign> ByName = new Dictionary<string, TurfDesign>
    {
        ["p1"] = new(Mowing.Stripes, new(0.046f, 0.105f, 0.019f), new(0.062f, 0.128f, 0.023f), new(0.150f, 0.165f, 0.055f))
        {
            Words = "ZORVANTA",
        },
        ["p2"] = new(Mowing.Squares, new(0.045f, 0.103f, 0.020f), new(0.061f, 0.127f, 0.024f), new(0.152f, 0.164f, 0.056f))
        {
            Wear = 0.35f,
        },
        ["p3"] = new(Mowing.Rings, new(0.047f, 0.104f, 0.019f), new(0.064f, 0.128f, 0.023f), new(0.164f, 0.168f, 0.058f)) { Wear = 0.5f },
        ["school1"] = new(Mowing.Wild, new(0.075f, 0.110f, 0.030f), new(0.095f, 0.135f, 0.038f), new(0.230f, 0.175f, 0.090f)) { Wear = 1 },
        ["club1"] = new(Mowing.Lanes, new(0.060f, 0.106f, 0.025f), new(0.090f, 0.148f, 0.037f), new(0.180f, 0.165f, 0.070f))
        {
            Wear = 0.7f,
        },
        ["street1"] = new(Mowing.Street, new(0.150f, 0.128f, 0.112f), new(0.16f, 0.14f, 0.12f), new(0.255f, 0.180f, 0.115f)),
        ["beach1"] = new(Mowing.Sand, new(0.36f, 0.245f, 0.130f), new(0.46f, 0.330f, 0.185f), new(0.27f, 0.175f, 0.090f)),
        ["beach2"] = new(Mowing.Sand, new(0.41f, 0.295f, 0.180f), new(0.52f, 0.390f, 0.245f), new(0.29f, 0.215f, 0.135f)),
        ["beach3"] = new(Mowing.Sand, new(0.35f, 0.220f, 0.125f), new(0.44f, 0.290f, 0.170f), new(0.25f, 0.155f, 0.090f)),
    };
}

using System.Numerics;
using Zorvanta.Game.Art.Bodies.Sculpting;
using Zorvanta.Platform.Geometry;

namespace Zorvanta.Game.Art.Grounds;

/// <summary>Who sits where in a stand. The followers of each side sit together, and others between them.</summary>
static class Followers
{
    // Most people wear dull colours.
    static readonly Vector3[] clothes =
    [
        new(0.46f, 0.45f, 0.42f),
        new(0.20f, 0.22f, 0.26f),
        new(0.055f, 0.06f, 0.08f),
        new(0.10f, 0.15f, 0.24f),
        new(0.33f, 0.29f, 0.21f),
        new(0.24f, 0.07f, 0.07f),
        new(0.10f, 0.17f, 0.13f),
        new(0.36f, 0.24f, 0.24f),
        new(0.22f, 0.30f, 0.40f),
        new(0.46f, 0.34f, 0.12f),
    ];

    // Even where everybody sings, some have come in white, black or denim.
    const float MostOfOneColour = 0.78f;

    /// <summary>Grown men without a drink or a flag, by their places in the crowd's picture.</summary>
    public static readonly int[] Sober = [2, 22, 23, 26, 30];

    /// <summary>
    /// Loyalty is 1 for the home team, −1 for the visitors and 0 for neither. The second value tells whether they never sit down.
    /// </summary>
    /// <param name="tier">Every tier has its own blocks.</param>
    public static (int Loyalty, bool Stands) At(Random random, float angle, float row, float tier)
    {
        float visitors = Noise.At(angle * 0.075f + 40, row * 0.07f, tier);
        float home = Noise.At(angle * 0.10f, row * 0.09f, tier + 30);
        float chance = random.NextSingle();
        if (visitors > 0.44f)
            return (chance < MostOfOneColour ? -1 : 0, visitors > 0.58f);
        bool sings = home > 0.42f;
        return (chance < Math.Min(0.56f + 1.1f * home, MostOfOneColour) ? 1 : 0, sings);
    }

    /// <summary>What neutral people wear. Neighbours are often dressed alike, so that a stand has patches of colour.</summary>
    public static Vector3 Clothes(Random random, Vector3 place)
    {
        int patch = (int)((Noise.At(place.X * 0.13f, place.Y * 0.5f, place.Z * 0.13f) * 0.8f + 1) * clothes.Length / 2);
        int choice = random.Next(3) == 0 ? random.Next(clothes.Length) : patch;
        return clothes[Math.Clamp(choice, 0, clothes.Length - 1)] * (0.48f + 0.3f * random.NextSingle());
    }

    /// <summary>
    /// How long somebody stays seated, from 0 to 1. Neighbours get up together, so that joy runs through a stand in waves.
    /// </summary>
    public static float CalmAt(Random random, Vector3 place) =>
        Ramp.Clamp(0.5f + 0.55f * Noise.At(place.X * 0.09f, place.Y * 0.3f, place.Z * 0.09f) + 0.5f * (random.NextSingle() - 0.5f));

    /// <summary>Lamps and gaps in the roof throw broad patches of light on a stand.</summary>
    public static float LightAt(float angle, float row) => 1 + 0.85f * Noise.At(angle * 0.13f, row * 0.13f, 11);

    /// <summary>The chance that a seat is empty. Whole patches of a stand are emptier than others.</summary>
    public static float GapAt(float angle, float row, float tier) =>
        0.7f * SoftStep.Between(0.22f, 0.40f, Noise.At(angle * 0.42f, row * 0.34f, tier + 60));
}

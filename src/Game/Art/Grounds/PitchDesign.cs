using System.Numerics;

namespace Zorvanta.Game.Art.Grounds;

/// <summary>What a pitch is like. Colours are linear light.</summary>
/// <param name="Worn">The colour of the soil where it is worn.</param>
/// <param name="Grass">How much grass is left on it. Like cracks and dust, from 0 to 1.</param>
sealed record PitchDesign(Vector3 Soil, Vector3 Worn, float Grass, float Cracks, float Dust)
{
    /// <summary>By the endings of the names that the game asks for.</summary>
    public static readonly IReadOnlyDictionary<string, PitchDesign> ByName = new Dictionary<string, PitchDesign>
    {
        ["green"] = new(new(0.290f, 0.285f, 0.120f), new(0.46f, 0.40f, 0.23f), 0.95f, 0, 0.05f),
        ["dead"] = new(new(0.345f, 0.290f, 0.195f), new(0.475f, 0.405f, 0.285f), 0.10f, 0.20f, 0.4f),
        ["dusty"] = new(new(0.47f, 0.315f, 0.165f), new(0.56f, 0.40f, 0.23f), 0.04f, 1, 1),
        ["common"] = new(new(0.400f, 0.325f, 0.185f), new(0.50f, 0.415f, 0.26f), 0.4f, 0.10f, 0.25f),
    };
}

using System.Numerics;

namespace Zorvanta.Game.Art.Grounds;

/// <summary>What the pitch is like: its colours in linear light, its cracks and how much grass was left on it.</summary>
sealed record PitchLook(Vector3 Soil, Vector3 Worn, float Grass, float Cracks, float Dust)
{
    /// <summary>The looks under the ends of the names that the game asks for.</summary>
    public static readonly IReadOnlyDictionary<string, PitchLook> ByName = new Dictionary<string, PitchLook>
    {
        ["green"] = new(new(0.190f, 0.208f, 0.062f), new(0.38f, 0.33f, 0.18f), 1.25f, 0, 0.05f),
        ["dead"] = new(new(0.345f, 0.290f, 0.195f), new(0.475f, 0.405f, 0.285f), 0.10f, 0.20f, 0.4f),
        ["dusty"] = new(new(0.47f, 0.315f, 0.165f), new(0.56f, 0.40f, 0.23f), 0.04f, 1, 1),
        ["common"] = new(new(0.365f, 0.290f, 0.155f), new(0.47f, 0.385f, 0.23f), 0.6f, 0.10f, 0.25f),
    };
}

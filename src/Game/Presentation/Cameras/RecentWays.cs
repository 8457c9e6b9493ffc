using System.Numerics;
using Zorvanta.Platform.Geometry;

namespace Zorvanta.Game.Presentation.Cameras;

/// <summary>Which ways a camera has looked lately. What is always filmed from one side, before one stand, soon looks the same.</summary>
sealed class RecentWays
{
    // Degrees from which on there is another stand behind the men.
    const float Other = 35;

    readonly Vector3[] ways = new Vector3[8];
    int last;

    public void Add(Vector3 way)
    {
        last = (last + 1) % ways.Length;
        ways[last] = way;
    }

    /// <summary>From 0, it is a new one, to 1, it is the last one again.</summary>
    public float Sameness(Vector3 way)
    {
        float most = 0;
        for (int i = 0; i < ways.Length; i++)
            if (ways[(last + ways.Length - i) % ways.Length] is var seen && seen != default)
                most = MathF.Max(most, (1 - i / (float)ways.Length) * (1 - MathF.Abs(Turn.Between(seen, way)) / Other));
        return most;
    }
}

using System.Numerics;
using Zorvanta.Platform.Geometry;

namespace Zorvanta.Game.Presentation.Cameras;

/// <summary>
/// The batsmen cross on the pitch: one runs towards us, and one sees his face and his stride. The other passes him, and runs to the wicket
/// that he has left.
/// </summary>
static class RunnerView
{
    // From so far away, both are of a size before and after they meet.
    const float Away = 200;
    const float Eye = 9;
    const float Middle = 9;

    // How much fits into the picture's height: of him alone, and of both.
    const float Alone = 26;
    const float Both = 38;

    // Degrees beside his way, towards the other one's lane: he keeps his place in the picture from there.
    const float Aside = 12;

    // How far beside him the picture's middle is: there the other one comes by.
    const float ForOther = 21;

    // The picture opens for the other one while he comes from so far before him to so near.
    const float Coming = 85;
    const float Meeting = 50;

    // And closes again while he goes on behind him.
    const float Passed = 25;
    const float Gone = 60;

    /// <summary>The other one comes into the picture from there on, as a whole.</summary>
    public const float Clear = 122;

    /// <summary>Stumps that are nearer would be a fence before them.</summary>
    public const float ClearOfStumps = 175;

    /// <param name="man">He runs towards the bowler's end.</param>
    /// <param name="other">He comes from there.</param>
    public static Framing Of(Vector3 man, Vector3 other)
    {
        float apart = man.Z - other.Z;
        float open = MathF.Min(Math.Clamp((Coming - apart) / (Coming - Meeting), 0, 1), Math.Clamp((apart + Gone) / (Gone - Passed), 0, 1));
        float inwards = -MathF.CopySign(1, man.X);
        var way = Vector3.Transform(-Vector3.UnitZ, Turn.Yaw(-inwards * Aside));
        var middle = man + Vector3.UnitX * (inwards * ForOther * open) + Vector3.UnitY * Middle;
        return new(man + way * Away + Vector3.UnitY * Eye, middle, float.Lerp(Alone, Both, open));
    }
}

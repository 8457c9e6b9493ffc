using System.Numerics;
using Zorvanta.Platform.Drawing;

namespace Zorvanta.Game.Umpiring.Replays;

/// <summary>What sparks fly before: a bright sky, white roofs or a floodlight drown them, and the crowd and the grass let them shine.</summary>
sealed class Backdrop(View view)
{
    // What is left of a hit before the sky by day, and before a floodlight.
    const float BeforeSky = 0.7f;
    const float BeforeLamps = 0.3f;

    // How steeply one looks up at the rows of the crowd, and over them.
    const float Crowd = 0.07f;
    const float Sky = 0.2f;

    // How far from a floodlight it is dark, as seen from the eye.
    const float Dazzled = 0.09f;
    const float Dark = 0.2f;

    /// <summary>How well they are seen there, up to 1.</summary>
    public float Behind(Vector3 eye, Vector3 ball)
    {
        var way = Vector3.Normalize(ball - eye);
        float lamps = 0;
        foreach (var tower in view.Ground?.Towers ?? [])
            lamps = MathF.Max(lamps, 1 - Part(Vector3.Distance(way, Vector3.Normalize(tower - eye)), Dazzled, Dark));
        bool isBright = view.Light.Floodlights == 0;
        return float.Lerp(1, BeforeLamps, lamps) * (isBright ? float.Lerp(1, BeforeSky, Part(way.Y, Crowd, Sky)) : 1);
    }

    static float Part(float value, float none, float all) => Math.Clamp((value - none) / (all - none), 0, 1);
}

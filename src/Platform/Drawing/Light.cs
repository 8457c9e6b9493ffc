using System.Numerics;

namespace Zorvanta.Platform.Drawing;

/// <summary>How a frame is lit. Colours are linear light; directions point towards the light and have length 1.</summary>
public sealed record Light
{
    /// <summary>The light that gives form and casts the strongest shadow: the sun, or the floodlights at dusk and at night.</summary>
    public Vector3 Key { get; init; } = Vector3.Normalize(new Vector3(0.46f, 0.78f, 0.46f));
    public Vector3 KeyColor { get; init; } = new(2.05f, 2.0f, 1.92f);

    /// <summary>Light from behind that draws a bright edge, as from the low sun at dusk.</summary>
    public Vector3 Rim { get; init; } = Vector3.Normalize(new Vector3(-0.75f, 0.22f, -0.62f));
    public Vector3 RimColor { get; init; } = new(1.45f, 0.74f, 0.36f);

    /// <summary>Light that comes from behind everybody, wherever he is seen from, and sets him off against the stands.</summary>
    public Vector3 EdgeColor { get; init; }

    /// <summary>Light without shadow from above, from below, and from the side opposite the key.</summary>
    public Vector3 SkyColor { get; init; } = new(0.34f, 0.42f, 0.62f);
    public Vector3 GroundColor { get; init; } = new(0.14f, 0.17f, 0.10f);
    public Vector3 FillColor { get; init; } = new(0.62f, 0.66f, 0.72f);

    /// <summary>What distance fades to. After a kilometre, a half to the power of `Fog` is left of a thing's own colour.</summary>
    public Vector3 FogColor { get; init; } = new(0.30f, 0.26f, 0.34f);
    public float Fog { get; init; } = 1.6f;

    /// <summary>Light of the towers that falls on stands, trees and houses.</summary>
    public Vector3 LampColor { get; init; } = new(2.05f, 2.0f, 1.92f);

    /// <summary>How much the air under the roofs veils the stands, from 0 to 1. It makes them stay in the background.</summary>
    public float StandAir { get; init; }

    public float Exposure { get; init; } = 0.5f;

    /// <summary>How brightly the towers, lamps and windows of a ground shine, from 0 to 1.</summary>
    public float Floodlights { get; init; } = 1;

    /// <summary>The panorama behind everything, laid out as <see cref="SkyPanorama"/> says.</summary>
    public PictureData? Sky { get; init; }
}

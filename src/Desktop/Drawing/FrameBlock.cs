using System.Numerics;
using System.Runtime.InteropServices;
using Zorvanta.Platform.Drawing;

namespace Zorvanta.Desktop.Drawing;

/// <summary>What every shader knows about the frame, in the order of <c>frame.glsl</c>.</summary>
[StructLayout(LayoutKind.Sequential, Pack = 1)]
struct FrameBlock
{
    /// <summary>How many floodlight towers the shaders know.</summary>
    public const int MostTowers = 4;

    // The brightness of shirts in the stands, from 0 to 1.
    const float LeastShirt = 0.14f;
    const float BrightShirt = 0.3f;

    public Matrix4x4 ViewProjection;
    public Matrix4x4 ShadowProjection;
    public Vector4 NearShadow;
    public Vector4 Eye;
    public Vector4 Right;
    public Vector4 Key;
    public Vector4 KeyColor;
    public Vector4 Rim;
    public Vector4 RimColor;
    public Vector4 Edge;
    public Vector4 EdgeColor;
    public Vector4 Front;
    public Vector4 LampColor;
    public Vector4 SkyColor;
    public Vector4 GroundColor;
    public Vector4 FillColor;
    public Vector4 Fog;
    public Vector4 FieldColor;
    public Vector4 ShadeColor;
    public Vector4 BounceColor;
    public Vector4 HomeColor;
    public Vector4 AwayColor;
    public Vector4 Tower0;
    public Vector4 Tower1;
    public Vector4 Tower2;
    public Vector4 Tower3;

    public FrameBlock(in Shot shot)
    {
        var (view, light) = (shot.View, shot.View.Light);
        ref readonly var lens = ref shot.Lens;
        Eye.W = light.Exposure;
        Right = new(lens.Right, view.Time);
        Key = new(light.Key, 0);
        float excitement = Excitement(view.Crowd);
        KeyColor = new(light.KeyColor, excitement);
        Rim = new(light.Rim, Sharpening(lens.Forward));
        RimColor = new(light.RimColor, view.Crowd.Number);
        (Front, Edge, EdgeColor) = LightsOnPeople(light, lens.Forward);
        LampColor = new(light.LampColor, light.StandAir);
        SkyColor = new(light.SkyColor, light.Floodlights);
        GroundColor = new(light.GroundColor, 0);
        FillColor = new(light.FillColor * FromBehindTheCamera(light.Key, lens.Forward), 0);
        Fog = new(light.FogColor * light.Exposure, 0);
        var fromKey = light.Key.Y * light.KeyColor;
        var fromTowers = 0.8f * (1 - light.Key.Y) * light.Floodlights * light.LampColor; // they brighten what a low key light leaves dark
        FieldColor = new(light.Exposure * (fromKey + fromTowers), shot.Camera.BlurBeyond > 0 ? 1 : 0);
        ShadeColor = new(light.Exposure * (0.62f * light.SkyColor + 0.05f * fromKey + 0.22f * fromTowers), 0);
        BounceColor = new(Bounce(shot.Ground, fromKey + fromTowers), 0);
        HomeColor = new(Shirts(view.Crowd.Home), Mood(excitement, view.Crowd.HomeJoy));
        AwayColor = new(Shirts(view.Crowd.Away), Mood(excitement, view.Crowd.AwayJoy));
        if (shot.Ground is { Towers.Length: > 0 } ground)
            SetTowers(ground.Towers, light.Floodlights);
        LookFrom(shot);
    }

    /// <summary>Shows the same place and light from elsewhere.</summary>
    public void LookFrom(in Shot shot)
    {
        ViewProjection = shot.Lens.ViewProjection;
        Eye = new(shot.Lens.Eye, Eye.W);
        FillColor.W = shot.Camera.BlurBeyond;
        Fog.W = shot.Quality == Quality.High ? shot.View.Light.Fog * shot.Camera.Haze / 10000 : 0;
    }

    // Light as a photographer would set it: one cheek is bright and the other dark, and a light from behind draws an edge.
    static (Vector4 Front, Vector4 Edge, Vector4 EdgeColor) LightsOnPeople(Light light, Vector3 forward)
    {
        var ahead = Vector3.Normalize(forward with { Y = 0 } + new Vector3(0, 0, 0.001f));
        var right = new Vector3(ahead.Z, 0, -ahead.X);
        float aside = Vector3.Dot(light.Key, right) + 0.1f;
        var across = aside / MathF.Sqrt(aside * aside + 0.02f) * right;
        var front = Vector3.Normalize(-0.9f * across - 0.8f * ahead + 0.6f * Vector3.UnitY);
        var edge = Vector3.Normalize(across + 0.6f * ahead + 0.35f * Vector3.UnitY);
        float sun = light.EdgeColor == Vector3.Zero ? 1 : Math.Clamp(0.3f + Vector3.Dot(ahead, light.Rim), 0, 1);
        return (new(front, 1 / (front - forward).Length()), new(edge, 0), new(light.RimColor * sun + light.EdgeColor, 0));
    }

    // The ground sends up light of its own colour.
    static Vector3 Bounce(Ground? ground, Vector3 fallingLight) =>
        Vector3.Dot(fallingLight, new(0.05f, 0.10f, 0.02f))
        * ground?.Footing switch
        {
            null => Vector3.Zero,
            Footing.Grass => new Vector3(0.55f, 1, 0.30f),
            _ => new Vector3(1, 0.85f, 0.62f),
        };

    // Somebody who stands against the key light gets more light from the camera's side, so that no face is dark.
    static float FromBehindTheCamera(Vector3 key, Vector3 forward)
    {
        float against = key.X * forward.X + key.Z * forward.Z;
        return 1 + (against > 0 ? 0.4f : 0.3f) * against;
    }

    // At a flat angle, the card would choose far too small pictures of the ground.
    static float Sharpening(Vector3 forward) => -Math.Clamp(MathF.Log2(1 / MathF.Max(MathF.Abs(forward.Y), 0.01f)), 0.6f, 2.2f);

    // Together, the towers give the middle of the field a light of 1, however many there are and wherever they stand.
    void SetTowers(Vector3[] heads, float brightness)
    {
        float sum = 0;
        int count = Math.Min(heads.Length, MostTowers);
        for (int i = 0; i < count; i++)
        {
            float square = heads[i].LengthSquared();
            sum += heads[i].Y / MathF.Sqrt(square) / (0.35f + square * 0.65e-6f);
        }
        GroundColor.W = brightness;
        Vector4 Tower(int i) => i < count ? new(heads[i], brightness / sum) : new(0, 1000, 0, 0);
        (Tower0, Tower1, Tower2, Tower3) = (Tower(0), Tower(1), Tower(2), Tower(3));
    }

    // The shirts of a side in linear light, neither too dark for a dark stand nor brighter than the players.
    static Vector3 Shirts(Rgba color)
    {
        var shirt = new Vector3(color.R * color.R, color.G * color.G, color.B * color.B) / 65025f;
        float brightness = Vector3.Dot(shirt, new(0.30f, 0.59f, 0.11f));
        return shirt * Math.Clamp(LeastShirt / MathF.Max(brightness, 0.01f), 1, 1.8f) * MathF.Sqrt(MathF.Min(BrightShirt / brightness, 1));
    }

    // Neutral spectators enjoy what the others cheer.
    static float Excitement(Crowd crowd) =>
        crowd.Excitement + 0.45f * MathF.Max(crowd.Suspense, MathF.Max(MathF.Abs(crowd.HomeJoy), MathF.Abs(crowd.AwayJoy)));

    // From −1, for despair, by way of the excitement that everybody shares, to 1.
    static float Mood(float excitement, float joy) => float.Lerp(excitement, MathF.Sign(joy), MathF.Abs(joy));
}

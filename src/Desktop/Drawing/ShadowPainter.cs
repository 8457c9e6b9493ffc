using System.Numerics;
using Zorvanta.Platform.Drawing;

namespace Zorvanta.Desktop.Drawing;

/// <summary>Draws the shadows that lie on the ground.</summary>
sealed class ShadowPainter(GpuStore store)
{
    // How much of the light a soft shadow takes away, from 0 to 1. Where there is a shadow map, it draws most of the key light's shadow.
    const float KeyLightShadow = 0.55f;
    const float KeyLightShadowBesideMap = 0.20f;
    const float TowerShadow = 0.15f;

    // The same for the soft spot right below a body, whatever the light.
    const float SpotBelowBody = 0.36f;

    readonly SoftShadows softShadows = new();
    readonly CastShadows castShadows = new();

    /// <summary>By day, the stands keep the sun off a part of the field.</summary>
    /// <param name="fades">Whether it ends where the picture goes out of focus.</param>
    public void DrawShadeOfStands(in Shot shot, bool fades = false)
    {
        if (shot.View.Light.Floodlights >= 1 || shot.Ground!.Shade.Indices.Length == 0)
            return;
        Blending.BeginToDarken();
        shot.Shaders.Shade.Use();
        shot.Shaders.Shade.Set("fades", new Vector4(fades ? 1 : 0));
        store.Mesh(shot.Ground.Shade).Draw();
        Blending.End();
    }

    /// <summary>Draws the key light's shadows of people and things, which the shadow map knows.</summary>
    public void DrawCastShadows(in Shot shot)
    {
        castShadows.Gather(shot);
        if (!shot.Shaders.HasShadowMap || castShadows.Count == 0)
            return;
        Blending.BeginToDarken();
        var bare = shot.Ground!.Footing == Footing.Grass ? BladePainter.BareEarth : new Vector2(float.MaxValue);
        shot.Shaders.CastShadow.Use();
        shot.Shaders.CastShadow.Set("boxes", castShadows.Boxes);
        shot.Shaders.CastShadow.Set("way", new Vector4(castShadows.Direction, bare.X, bare.Y));
        store.Mesh(Shapes.StandingSquare).DrawCopies(castShadows.Count);
        Blending.End();
    }

    /// <summary>
    /// Draws the soft shadows that everybody throws, one for each floodlight tower, and a dark rim around what touches the ground.
    /// </summary>
    /// <param name="fades">Whether they end where the picture goes out of focus. The blurred distance has shadows of its own.</param>
    public void DrawSoftShadows(in Shot shot, bool fades = false)
    {
        softShadows.Gather(shot, store);
        if (softShadows.Count == 0)
            return;
        float floodlights = shot.View.Light.Floodlights;
        int towers = floodlights > 0 ? Math.Min(shot.Ground!.Towers.Length, FrameBlock.MostTowers) : 0;
        float keyShadow = shot.Shaders.HasShadowMap ? KeyLightShadowBesideMap : KeyLightShadow;

        // Without towers and without a shadow map, the key light takes the place of the only tower.
        bool isKeyAlone = towers == 0 && !shot.Shaders.HasShadowMap;
        int lamps = isKeyAlone ? 1 : towers;
        float lampShadow = isKeyAlone ? keyShadow : TowerShadow * floodlights;

        Blending.BeginToDarken();
        shot.Shaders.SoftShadow.Use();
        shot.Shaders.SoftShadow.Set("casters", softShadows.Points);
        shot.Shaders.SoftShadow.Set("lights", new Vector4(lamps, lampShadow, keyShadow, fades ? 1 : 0));
        shot.Shaders.SoftShadow.Set("pool", new Vector4(SpotBelowBody, isKeyAlone ? 1 : 0, 0, 0));
        var (first, last, height) = BladePainter.Cover(shot);
        shot.Shaders.SoftShadow.Set("blades", new Vector4(first, last, height, 0));
        int shadowsEach = lamps + 1; // the last one is the spot right below a person, or the only shadow of a thing
        store.Mesh(Shapes.StandingSquare).DrawCopies(softShadows.Count * shadowsEach);
        Blending.End();
    }
}

using System.Numerics;
using Raylib_cs;
using Zorvanta.Platform.Drawing;

namespace Zorvanta.Desktop.Drawing;

/// <summary>Draws the place to play, with its crowd and its sky.</summary>
sealed class GroundPainter(GpuStore store)
{
    const int Zero = 0;
    const int One = 1;
    const int DestinationColor = 0x0306;
    const int Sum = 0x8006;

    // How many pixels of the grass's picture may lie behind one of the window's before a smaller size of it is used.
    const float MostSkipped = 3.5f;

    // The finest size of the detail that still looks like grass, in its pixels for each world unit.
    const float GrainPerUnit = 4;

    // From higher up, the eye sees over the edge of the land, below the panorama.
    const float HighEyeHeight = 120;

    // From this size on the screen, where 2 is the whole height, gaps between spectators are seen.
    const float SpectatorHeight = 21;
    const float NearSpectatorSize = 0.2f;

    // Half of its width and length.
    static readonly Vector2 pitch = new(15.5f, 118);

    static readonly PictureData blank = new(1, 1, [20, 26, 40, 255]);

    readonly SoftShadows shadows = new();
    readonly CastShadows castShadows = new();
    readonly Footprints footprints = new();
    PictureData? shownSky;
    PictureData shownScreen = blank;
    Ground? shown;

    /// <summary>The ground to draw. This is the last one until all of the view's own has arrived.</summary>
    public Ground? Ready(Ground? wanted)
    {
        if (wanted != shown && (wanted is null || Request(wanted)))
        {
            shown = wanted;
            footprints.Clear();
        }
        else if (wanted is not null)
            Request(wanted); // keeps its pictures on the card
        return shown;
    }

    /// <summary>Requests everything for a view's place, with its sky and the picture on its screens.</summary>
    public bool Request(View view) =>
        Request(view.Ground!)
        & (view.Light.Sky is not { } sky || store.Request(sky, Sampling.Flat))
        & (view.BigScreen is not { } screen || store.Request(screen, Sampling.Clamp));

    /// <summary>Requests a ground's pictures, and keeps those that have arrived. Returns whether all have.</summary>
    public bool Request(Ground ground) =>
        store.Request(ground.Turf.Grass)
        & store.Request(ground.Turf.Soil, Sampling.Clamp)
        & store.Request(ground.Turf.Detail)
        & (ground.Turf.Words is not { } words || store.Request(words.Picture, Sampling.Clamp))
        & store.Request(ground.Paint, Sampling.Holes)
        & store.Request(ground.People, Sampling.Clamp | Sampling.Holes);

    /// <param name="fades">Whether it ends where the picture goes out of focus, and lies over what is drawn already.</param>
    public void DrawTurf(in Shot shot, bool fades = false)
    {
        if (fades)
            Rlgl.EnableColorBlend();
        var turf = shot.Ground!.Turf;
        GpuPicture grass = store.Picture(turf.Grass);
        GpuPicture soil = store.Picture(turf.Soil, Sampling.Clamp);
        GpuPicture detail = store.Picture(turf.Detail);
        bool isSand = shot.Ground.Footing == Footing.Sand;
        if (shot.Shaders.IsSlanted)
        {
            grass.SeeSlanted();
            soil.SeeSlanted();
            detail.SeeSlanted();
        }
        else
            Focus(grass, soil, detail, shot.Lens.GroundPixels, turf);
        detail.Bind(1);
        grass.Bind(0);
        Use(isSand ? shot.Shaders.Sand : shot.Shaders.Grass, shot);
        store.Mesh(turf.Field).Draw();
        soil.Bind(0);
        Use(isSand ? shot.Shaders.Sand : shot.Shaders.Soil, shot);
        store.Mesh(turf.Strip).Draw();
        DrawPaint(shot, turf);
        Rlgl.DisableColorBlend();
    }

    static void Use(ShaderProgram program, in Shot shot)
    {
        var turf = shot.Ground!.Turf;
        program.Use();
        program.Set("grain", new Vector4(turf.Grass.Width / turf.Span, turf.Detail.Width, 1, 0) * shot.Lens.PixelAngle);
    }

    void DrawPaint(in Shot shot, Turf turf)
    {
        Rlgl.EnableColorBlend();
        Rlgl.DisableDepthMask();
        if (turf.Words is { } words)
        {
            store.Picture(words.Picture, Sampling.Clamp).Bind(0);
            Use(shot.Shaders.Letters, shot);
            store.Mesh(words.Mesh).Draw();
        }
        Rlgl.DisableBackfaceCulling();
        shot.Shaders.Chalk.Use();
        shot.Shaders.Chalk.Set("pixel", new Vector4(shot.Lens.PixelAngle));
        store.Mesh(turf.Lines).Draw();
        Rlgl.EnableBackfaceCulling();
        Rlgl.EnableDepthMask();
    }

    // Through a long lens, all of the ground in the picture is about equally far away.
    static void Focus(GpuPicture grass, GpuPicture soil, GpuPicture detail, (float Middle, float Farthest) pixels, Turf turf)
    {
        if (pixels.Farthest * turf.Grass.Width / turf.Span < MostSkipped)
        {
            grass.SeeOneSize(isGrain: false);
            soil.SeeOneSize(isGrain: false);
            detail.SeeOneSize(isGrain: true, (int)MathF.Round(MathF.Max(MathF.Log2(pixels.Middle * GrainPerUnit), 0)));
        }
        else
        {
            grass.SeeFromAfar(isGrain: false);
            soil.SeeFromAfar(isGrain: false);
            detail.SeeFromAfar(isGrain: true);
        }
    }

    /// <summary>By day, the stands keep the sun off a part of the field.</summary>
    /// <param name="fades">Whether it ends where the picture goes out of focus.</param>
    public void DrawShade(in Shot shot, bool fades = false)
    {
        if (shot.View.Light.Floodlights >= 1 || shot.Ground!.Shade.Indices.Length == 0)
            return;
        Multiply();
        shot.Shaders.Shade.Use();
        shot.Shaders.Shade.Set("fades", new Vector4(fades ? 1 : 0));
        store.Mesh(shot.Ground.Shade).Draw();
        Opaque();
    }

    /// <summary>Draws the shadows on the ground from the key light's shadow map.</summary>
    public void DrawCastShadows(in Shot shot)
    {
        castShadows.Gather(shot);
        if (!shot.Shaders.HasShadowMap || castShadows.Count == 0)
            return;
        Multiply();
        var bare = shot.Ground!.Footing == Footing.Grass ? pitch : new Vector2(float.MaxValue);
        shot.Shaders.CastShadow.Use();
        shot.Shaders.CastShadow.Set("boxes", castShadows.Boxes);
        shot.Shaders.CastShadow.Set("way", new Vector4(castShadows.Way, bare.X, bare.Y));
        store.Mesh(Shapes.Card).DrawCopies(castShadows.Count);
        Opaque();
    }

    /// <summary>Draws a soft shadow for everybody and every tower, and a dark rim around what touches the ground.</summary>
    /// <param name="fades">The blurred distance under the sharp ground has shadows of its own.</param>
    public void DrawSoftShadows(in Shot shot, bool fades = false)
    {
        shadows.Gather(shot, store);
        if (shadows.Count == 0)
            return;
        int towers = shot.View.Light.Floodlights > 0 ? Math.Min(shot.Ground!.Towers.Length, 4) : 0;
        Multiply();
        shot.Shaders.SoftShadow.Use();
        shot.Shaders.SoftShadow.Set("casters", shadows.Points);
        float key = shot.Shaders.HasShadowMap ? 0.20f : 0.55f;
        bool isSunAlone = towers == 0 && !shot.Shaders.HasShadowMap;
        int lamps = isSunAlone ? 1 : towers;
        shot.Shaders.SoftShadow.Set(
            "lights",
            new Vector4(lamps, isSunAlone ? key : 0.15f * shot.View.Light.Floodlights, key, fades ? 1 : 0)
        );
        shot.Shaders.SoftShadow.Set("pool", new Vector4(0.36f, isSunAlone ? 1 : 0, 0, 0));
        var (first, last, height) = BladePainter.Cover(shot);
        shot.Shaders.SoftShadow.Set("blades", new Vector4(first, last, height, 0));
        store.Mesh(Shapes.Card).DrawCopies(shadows.Count * (lamps + 1));
        Opaque();
    }

    public void DrawFootprints(in Shot shot)
    {
        if (shot.Ground!.Footing != Footing.Sand)
            return;
        footprints.Follow(shot.View.Figures);
        var seen = footprints.Seen(shot.Lens);
        if (seen.IsEmpty)
            return;
        Multiply();
        shot.Shaders.Footprints.Use();
        shot.Shaders.Footprints.Set("prints", seen);
        store.Mesh(Shapes.Square).DrawCopies(seen.Length);
        Opaque();
    }

    /// <summary>Must come after the sky, which the sea mirrors, and after the sand, up which it runs.</summary>
    public void DrawSea(in Shot shot)
    {
        if (shot.Ground!.Sea is not { } sea || shownSky == null)
            return;
        Rlgl.EnableColorBlend();
        store.Picture(shot.Ground.Turf.Detail).Bind(1);
        store.Picture(shownSky, Sampling.Flat).Bind(0);
        shot.Shaders.Sea.Use();
        store.Mesh(sea).Draw();
        Rlgl.DisableColorBlend();
    }

    public void DrawStands(in Shot shot)
    {
        var ground = shot.Ground!;
        Rlgl.DisableBackfaceCulling();
        DrawParts(shot, shot.Shaders.Scenery, static part => !part.Cutout && !part.IsAtEdge);
        DrawLeavesAndScreens(shot);
        Rlgl.EnableBackfaceCulling();
    }

    /// <summary>The back of the rope is left out: seen from outside, it would hide everybody's feet.</summary>
    public void DrawRope(in Shot shot)
    {
        DrawParts(shot, shot.Shaders.Scenery, static part => part.IsOnGrass);
        Rlgl.DisableBackfaceCulling();
        DrawParts(shot, shot.Shaders.Scenery, static part => part is { IsAtEdge: true, IsOnGrass: false });
        Rlgl.EnableBackfaceCulling();
    }

    /// <summary>Draws the rope beside the people who are sharp, over what is drawn already.</summary>
    public void DrawSharpRope(in Shot shot)
    {
        Rlgl.EnableColorBlend();
        DrawParts(shot, shot.Shaders.FadingScenery, static part => part.IsOnGrass);
        Rlgl.DisableColorBlend();
    }

    void DrawParts(in Shot shot, ShaderProgram shader, Predicate<Scenery> isWanted)
    {
        store.Picture(shot.Ground!.Paint, Sampling.Holes).Bind(0);
        shader.Use();
        foreach (var part in shot.Ground.Scenery)
            if (isWanted(part) && IsSeen(part, shot.Lens))
                store.Mesh(part.Mesh).Draw();
    }

    void DrawLeavesAndScreens(in Shot shot)
    {
        var ground = shot.Ground!;
        shot.Shaders.Leaves.Use();
        foreach (var part in ground.Scenery)
            if (part.Cutout && IsSeen(part, shot.Lens))
                store.Mesh(part.Mesh).Draw();
        if (ground.Screens.Indices.Length == 0)
            return;
        if (shot.View.BigScreen is { } screen && store.Request(screen, Sampling.Clamp))
            shownScreen = screen; // until a new score has arrived, the last one stays
        shot.Shaders.Scenery.Use();
        store.Picture(shownScreen, Sampling.Clamp).Bind(0);
        store.Mesh(ground.Screens).Draw();
    }

    static bool IsSeen(Scenery part, in Lens lens) => lens.Eye.Y >= part.HiddenBelow && lens.Sees(part.Bounds);

    public void DrawCrowd(in Shot shot)
    {
        var ground = shot.Ground!;
        Rlgl.DisableBackfaceCulling();
        store.Picture(ground.People, Sampling.Clamp | Sampling.Holes).Bind(0);
        shot.Shaders.Crowd.Use();
        // Alpha makes edges smooth where the picture has several samples a pixel.
        Gl.Enable(Gl.AlphaToCoverage);
        Gl.Enable(Gl.AlphaToOne);
        foreach (var block in ground.Seats)
        {
            if (!shot.Lens.Sees(block.Bounds))
                continue;
            // Out of focus and far away, every second spectator is enough, and each stands for two.
            float tall = shot.Lens.Pixels(block.Bounds.Centre, SpectatorHeight) * shot.Lens.Pixel.Y;
            bool isSparse = shot.Camera.BlurBeyond > 0 && tall < NearSpectatorSize;
            shot.Shaders.Crowd.Set("larger", new Vector4(isSparse ? 1.62f : 1.2f));
            store.Seats(block, Shapes.Card).DrawCopies(isSparse ? (block.People.Length + 1) / 2 : block.People.Length);
        }
        Gl.Disable(Gl.AlphaToOne);
        Gl.Disable(Gl.AlphaToCoverage);
        Rlgl.EnableBackfaceCulling();
    }

    public void DrawSky(in Shot shot)
    {
        if (shot.View.Light.Sky is not { } sky)
            return;
        if (store.Request(sky, Sampling.Flat))
            shownSky = sky;
        if (shownSky == null)
            return;
        Gl.DepthFunction(Gl.LessOrEqual);
        Rlgl.DisableBackfaceCulling();
        store.Picture(shownSky, Sampling.Flat).Bind(0);
        shot.Shaders.Sky.Use();
        store.Mesh(Shapes.Dome).Draw();
        if (shot.Lens.Eye.Y > HighEyeHeight)
            store.Mesh(Shapes.DomeFoot).Draw();
        Rlgl.EnableBackfaceCulling();
        Gl.DepthFunction(Gl.Less);
    }

    public void DrawHalos(in Shot shot)
    {
        if (shot.View.Light.Floodlights <= 0 || shot.Ground!.Towers.Length == 0)
            return;
        Add();
        shot.Shaders.Glow.Use();
        shot.Shaders.Glow.Set("upwards", new Vector4(shot.Lens.Up, 0));
        store.Mesh(Shapes.Square).DrawCopies(2 * Math.Min(shot.Ground.Towers.Length, 4));
        Opaque();
    }

    /// <summary>Draws the small lights in the stands, sharp or as discs over a distance that is blurred already.</summary>
    /// <param name="disc">How large a light is out of focus, as a share of the picture's width.</param>
    public void DrawGlints(in Shot shot, ShaderProgram program, float disc)
    {
        if (shot.View.Light.Floodlights <= 0)
            return;
        Add();
        program.Use();
        program.Set("pixel", new Vector4(shot.Lens.Pixel, shot.Lens.PixelAngle, disc * 2 / shot.Lens.Pixel.X));
        foreach (var part in shot.Ground!.Glints)
            if (shot.Lens.Sees(part.Bounds))
                store.Mesh(part.Mesh).Draw();
        Opaque();
    }

    static void Multiply() => Mix(DestinationColor, Zero);

    static void Add() => Mix(One, One);

    static void Mix(int ours, int theirs)
    {
        Rlgl.EnableColorBlend();
        Rlgl.SetBlendFactors(ours, theirs, Sum);
        Rlgl.SetBlendMode(BlendMode.Custom);
        Rlgl.DisableDepthMask();
        Rlgl.DisableBackfaceCulling();
    }

    static void Opaque()
    {
        Rlgl.SetBlendMode(BlendMode.Alpha);
        Rlgl.DisableColorBlend();
        Rlgl.EnableDepthMask();
        Rlgl.EnableBackfaceCulling();
    }
}

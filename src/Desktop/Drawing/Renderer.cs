using System.Numerics;
using Raylib_cs;
using Zorvanta.Platform.Drawing;

namespace Zorvanta.Desktop.Drawing;

/// <summary>Draws a <see cref="View"/>. The world is left-handed, so front faces run clockwise.</summary>
sealed class Renderer : IDisposable
{
    // In a larger window, the processor draws the field with fewer pixels. The interface over it stays sharp.
    const int MostPixelsWithoutCard = 1_200_000;

    // So many pictures of the next scene may reach the graphics card in one frame, once its ground is there.
    const int PicturesAhead = 4;

    // Out of focus, a lamp grows more than its surroundings, or it would be a white speck that looks like a ball.
    const float LampGrowth = 2.4f;

    // As a share of the picture's width.
    const float WidestLamp = 0.013f;

    readonly string shaderFolder = Path.Combine(AppContext.BaseDirectory, "assets", "shaders");
    readonly Dictionary<(Quality, bool HasShadowMap, bool HasTime), Shaders> shaders = [];
    readonly GpuStore store = new();
    readonly SmoothCanvas smooth = new();
    readonly FineCanvas fine = new();
    readonly QuickSmoothCanvas quick = new();
    readonly SmallCanvas small = new();
    readonly List<SmoothCanvas> insetCanvases = [];
    readonly Presence presence = new();
    readonly uint block = Gl.CreateBlock();
    readonly FigurePainter figures;
    readonly GroundPainter ground;
    readonly ShadowPainter shadows;
    readonly ShadowMapPainter shadowMapPainter;
    readonly SurroundingsPainter surroundings;
    readonly SkyPainter sky;
    readonly BladePainter blades;
    readonly TrailPainter trails;
    readonly ParticlePainter particles;
    readonly Backdrop backdrop;
    ShadowMap? shadowMap;
    Canvas? atRest;
    bool hasTime;

    public Renderer()
    {
        figures = new FigurePainter(store);
        ground = new GroundPainter(store);
        shadows = new ShadowPainter(store);
        shadowMapPainter = new ShadowMapPainter(store);
        surroundings = new SurroundingsPainter(store);
        sky = new SkyPainter(store);
        blades = new BladePainter(store);
        trails = new TrailPainter(store);
        particles = new ParticlePainter(store);
        backdrop = new Backdrop(store);
    }

    /// <summary>May change between any two frames. At first it is what the machine can do.</summary>
    public Quality Quality { get; set; } = Gl.HasGraphicsCard ? Quality.High : Quality.Low;

    /// <summary>
    /// New things normally appear some frames after they are asked for, so that no frame is late. A patient renderer waits for them.
    /// </summary>
    public bool IsPatient
    {
        get => store.IsPatient;
        set => store.IsPatient = value;
    }

    /// <summary>Called with the name of each part of a frame when its calls are made, for measuring.</summary>
    internal Action<string>? PartDrawn { get; set; }

    /// <summary>Requests what is missing for a picture of people from near by. Returns whether all of it has arrived.</summary>
    internal bool RequestCloseUp(View view)
    {
        bool isReady = true;
        foreach (var figure in view.Figures)
            isReady &= figures.RequestForCloseUp(figure.Body);
        if (!isReady)
            store.NextFrame(view);
        return isReady;
    }

    /// <summary>Draws on the window. A view at rest is drawn once, and from then on only copied.</summary>
    public void Draw(View view)
    {
        var window = new Target(0, Raylib.GetRenderWidth(), Raylib.GetRenderHeight());
        if (atRest != null && (!view.IsAtRest || (atRest.Target.Width, atRest.Target.Height) != (window.Width, window.Height)))
        {
            atRest.Dispose();
            atRest = null;
        }
        if (!view.IsAtRest)
        {
            Draw(view, window);
            return;
        }
        if (atRest == null)
        {
            atRest = new Canvas(window.Width, window.Height);
            Draw(view, atRest.Target);
        }
        Gl.Copy(atRest.Target.Id, window.Id, window.Width, window.Height, left: 0, bottom: 0);
    }

    /// <summary>Brings some pictures of the next scene to the graphics card, and returns whether all have arrived.</summary>
    public bool Fetch(View next)
    {
        bool hasGround = ground.Request(next);
        for (int pictures = hasGround ? PicturesAhead : 1; pictures > 0; pictures--)
        {
            bool hasPeople = figures.Request(next);
            if (hasPeople && hasGround)
                return true;
            store.NextFrame(next); // each frame of the store brings one picture
        }
        return false;
    }

    /// <param name="isPortrait">A portrait has smooth edges at every level of graphics, but it must not hold up a match.</param>
    internal void Draw(View view, Target target, bool isPortrait = false)
    {
        hasTime = Gl.HasGraphicsCard || (IsPatient && !isPortrait);
        figures.HasFullPictures = IsPatient || Gl.HasGraphicsCard;
        figures.HasFullPicturesNearBy = Quality != Quality.Low;
        figures.HasTime = hasTime;
        fine.IsPatient = IsPatient;
        if (IsPatient)
            SendForAll(view);
        presence.Follow(view);
        Begin();
        var detour = DetourTo(target, isPortrait);
        DrawThrough(view.Camera, view, detour?.For(target) ?? target, target, isBlurred: view.Camera.BlurBeyond > 0);
        detour?.CopyTo(target);
        PartDrawn?.Invoke("smooth edges");
        DrawInsets(view, target);
        End(target);
        figures.KeepReady(view);
        store.NextFrame(view);
    }

    // Returns null if the picture is drawn on the target itself.
    IDetourCanvas? DetourTo(Target target, bool isPortrait)
    {
        if (isPortrait)
            return smooth;
        if (Quality == Quality.High)
            return hasTime ? fine : quick;
        bool hasTooManyPixels = !hasTime && target.Width * target.Height > MostPixelsWithoutCard;
        return hasTooManyPixels ? small : null;
    }

    // Inset pictures are small, and so they are smooth at every level.
    void DrawInsets(View view, Target target)
    {
        var window = new Vector2(target.Width, target.Height);
        for (int i = 0; i < view.Insets.Count; i++)
        {
            var inset = view.Insets[i];
            var (corner, size) = (Vector2.Round(inset.Corner * window), Vector2.Round(inset.Size * window));
            if (i == insetCanvases.Count)
                insetCanvases.Add(new SmoothCanvas());
            if (!inset.Visible || size.X < 1 || size.Y < 1)
                continue;
            Begin();
            var canvas = insetCanvases[i].For((int)size.X, (int)size.Y);
            DrawThrough(inset.Camera, view, canvas, canvas, isBlurred: false);
            insetCanvases[i].CopyTo(target, (int)corner.X, (int)corner.Y);
        }
    }

    /// <param name="target">The canvas will be copied to this one.</param>
    void DrawThrough(Camera camera, View view, Target canvas, Target target, bool isBlurred)
    {
        var lens = new Lens(camera, canvas.Width, canvas.Height);
        var shot = new Shot(view, camera, ground.ChangeTo(view.Ground), in lens, ShadersFor(view), Quality, presence);
        var frame = new FrameBlock(shot);
        if (shot.Shaders.HasShadowMap)
            FillShadowMap(shot, ref frame);
        Gl.FillBlock(block, frame);
        PartDrawn?.Invoke("shadows");

        var farCamera =
            isBlurred && view.Ground is { Arena: var arena }
                ? BackgroundLens.For(camera, arena, (float)canvas.Width / canvas.Height)
                : camera;
        var farLens = isBlurred ? new Lens(farCamera, canvas.Width, canvas.Height) : lens;
        var farShot = new Shot(view, farCamera, shot.Ground, in farLens, shot.Shaders, Quality, presence);
        if (isBlurred && !backdrop.TryReuse(shot, farLens))
            DrawBackdrop(shot, farShot, target, ref frame);
        canvas.Begin();
        Gl.Clear(Gl.ColorBit | Gl.DepthBit);
        var focus = isBlurred ? Focus.Sharp : Focus.Everything;
        figures.Draw(shot, focus);
        PartDrawn?.Invoke("people");
        if (isBlurred)
        {
            backdrop.Lay(shot, canvas);
            PartDrawn?.Invoke("distance");
            LookFrom(farShot, ref frame);
            DrawLamps(farShot);
            LookFrom(shot, ref frame);
            DrawSharpField(shot, canvas);
        }
        else
        {
            DrawField(shot, hasBlades: true);
            DrawSurroundings(shot);
        }
        trails.Draw(shot);
        particles.Draw(shot, focus);
    }

    void DrawBackdrop(in Shot shot, in Shot farShot, Target target, ref FrameBlock frame)
    {
        backdrop.Begin(shot, target, isFine: hasTime);
        figures.Draw(shot, Focus.Blurred);
        Rlgl.ColorMask(true, true, true, false); // alpha tells where people hide the lights behind them
        DrawField(shot);
        LookFrom(farShot, ref frame);
        DrawSurroundings(farShot);
        LookFrom(shot, ref frame);
        Rlgl.ColorMask(true, true, true, true);
        particles.Draw(shot, Focus.Blurred);
        backdrop.End(shot);
        PartDrawn?.Invoke("blur");
    }

    void LookFrom(in Shot shot, ref FrameBlock frame)
    {
        frame.LookFrom(shot);
        Gl.FillBlock(block, frame);
    }

    // Everything is requested before the first thing is waited for, so that all arrive at once.
    void SendForAll(View view)
    {
        IsPatient = false;
        ground.ChangeTo(view.Ground);
        foreach (var figure in view.Figures)
            figures.Request(figure.Body);
        IsPatient = true;
    }

    void DrawField(in Shot shot, bool hasBlades = false)
    {
        if (shot.Ground is null)
            return;
        ground.DrawTurf(shot);
        ground.DrawFootprints(shot);
        shadows.DrawShadeOfStands(shot);
        PartDrawn?.Invoke("turf");
        shadows.DrawCastShadows(shot);
        if (hasBlades)
            blades.Draw(shot);
        shadows.DrawSoftShadows(shot);
        PartDrawn?.Invoke("soft shadows");
    }

    void DrawSurroundings(in Shot shot)
    {
        if (shot.Ground is not null)
        {
            surroundings.DrawRope(shot);
            surroundings.DrawCrowd(shot); // before the seats that it hides
            PartDrawn?.Invoke("crowd");
            surroundings.DrawStands(shot);
            PartDrawn?.Invoke("stands");
        }
        sky.DrawSky(shot);
        if (shot.Ground is not null)
        {
            sky.DrawSea(shot);
            surroundings.DrawHalos(shot);
            if (shot.Camera.BlurBeyond <= 0)
                surroundings.DrawGlints(shot, shot.Shaders.Glints, disc: 0);
        }
        PartDrawn?.Invoke("sky");
    }

    void DrawLamps(in Shot shot)
    {
        if (shot.Ground is null)
            return;
        backdrop.Bind();
        surroundings.DrawGlints(shot, shot.Shaders.Discs, MathF.Min(LampGrowth * shot.Camera.Blur, WidestLamp));
    }

    // Draws the grass around what the camera looks at over the blurred distance. It fades with distance.
    void DrawSharpField(in Shot shot, Target canvas)
    {
        if (shot.Ground is null)
            return;
        int sharp = backdrop.RowsBelow(canvas.Height);
        int top = (int)(canvas.Height * shot.Lens.GroundHeight(nearerThan: shot.Camera.BlurBeyond));
        Rlgl.EnableScissorTest();
        if (sharp > 0)
        {
            Rlgl.Scissor(0, 0, canvas.Width, sharp);
            ground.DrawTurf(shot);
        }
        Rlgl.Scissor(0, sharp, canvas.Width, Math.Max(top - sharp, 0));
        ground.DrawTurf(shot, fades: true);
        Rlgl.DisableScissorTest();
        surroundings.DrawSharpRope(shot);
        ground.DrawFootprints(shot);
        shadows.DrawShadeOfStands(shot, fades: true);
        PartDrawn?.Invoke("sharp turf");
        shadows.DrawCastShadows(shot);
        blades.Draw(shot);
        shadows.DrawSoftShadows(shot, fades: true);
        PartDrawn?.Invoke("sharp shadows");
    }

    Shaders ShadersFor(View view)
    {
        bool hasShadowMap = view.HasHardShadows && Quality != Quality.Low;
        if (!shaders.TryGetValue((Quality, hasShadowMap, hasTime), out var set))
            shaders[(Quality, hasShadowMap, hasTime)] = set = new Shaders(shaderFolder, Quality, hasShadowMap, hasTime);
        return set;
    }

    void FillShadowMap(in Shot shot, ref FrameBlock frame)
    {
        int size =
            Gl.HasGraphicsCard ? 2048
            : Quality == Quality.High ? 1280
            : 768;
        if (shadowMap?.Size != size)
        {
            shadowMap?.Dispose();
            shadowMap = new ShadowMap(size);
        }
        var whole = ShadowMapPainter.Gathering(shot, muchFarther: 5, mostReach: 320);
        var near = ShadowMapPainter.Gathering(shot, muchFarther: 1.35f, mostReach: 45);

        // Shadows that are finer than the picture have edges like stairs.
        near.Reach = Math.Clamp(size / shot.Lens.Pixels(near.Middle, 1), near.Reach, Math.Max(near.Reach, whole.Reach));
        shadowMap.Aim(whole, near, shot.View.Light.Key);
        frame.Key.W = shadowMap.PixelSize;
        frame.NearShadow = shadowMap.Near;
        shadowMap.Begin();
        frame.ShadowProjection = shadowMap.NearProjection;
        Gl.FillBlock(block, frame);
        shadowMap.ChoosePart(isNear: true);
        shadowMapPainter.Draw(shot, near);
        frame.ShadowProjection = shadowMap.Projection;
        Gl.FillBlock(block, frame);
        shadowMap.ChoosePart(isNear: false);
        shadowMapPainter.Draw(shot, whole, done: near);
        shadowMap.End();
    }

    static void Begin()
    {
        Rlgl.DrawRenderBatchActive();
        Rlgl.ClearColor(0, 0, 0, 0);
        GpuPicture.Bind(0, 0);
        Rlgl.EnableDepthTest();
        Gl.DepthFunction(Gl.Less); // the drawing library begins with another one, and every shader would be compiled for both
        Rlgl.EnableDepthMask();
        Rlgl.DisableColorBlend();
        Rlgl.EnableBackfaceCulling();
        Rlgl.SetCullFace(0);
    }

    // Restores the state that flat drawing expects.
    static void End(Target target)
    {
        Rlgl.DisableVertexArray();
        Rlgl.DisableShader();
        for (int slot = 0; slot <= ShadowMap.Slot; slot++)
            GpuPicture.Bind(slot, 0);
        Rlgl.ActiveTextureSlot(0);
        Rlgl.SetCullFace(1);
        Rlgl.DisableDepthTest();
        Rlgl.EnableColorBlend();
        target.Begin();
    }

    public void Dispose()
    {
        store.Dispose();
        smooth.Dispose();
        fine.Dispose();
        quick.Dispose();
        small.Dispose();
        insetCanvases.ForEach(static canvas => canvas.Dispose());
        backdrop.Dispose();
        shadowMap?.Dispose();
        atRest?.Dispose();
    }
}

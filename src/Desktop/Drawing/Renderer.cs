using System.Numerics;
using Raylib_cs;
using Zorvanta.Platform.Drawing;

namespace Zorvanta.Desktop.Drawing;

/// <summary>Draws a <see cref="View"/>. The world is left-handed, so front faces run clockwise.</summary>
sealed class Renderer : IDisposable
{
    // In a larger window, the processor draws the field with fewer pixels. The interface over it stays sharp.
    const int MostPixelsWithoutCard = 1_200_000;

    const int PicturesAhead = 4;

    // The size of a lamp out of focus, as a share of the picture's width.
    const float WidestLamp = 0.013f;

    // Bright spots grow more than their blurred surroundings. Smaller lamps would be white specks that look like balls.
    const float LampGrowth = 2.4f;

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
    readonly BladePainter blades;
    readonly TrailPainter trails;
    readonly ParticlePainter particles;
    readonly Backdrop backdrop;
    ShadowMap? shadows;
    Canvas? still;
    bool hasTime;

    public Renderer()
    {
        figures = new FigurePainter(store);
        ground = new GroundPainter(store);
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
    internal Action<string>? Passed { get; set; }

    /// <summary>Whether everybody in a view can be drawn now. It requests what is missing, so ask again in the next frame.</summary>
    internal bool IsReadyFor(View view)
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
        if (still != null && (!view.IsAtRest || (still.Target.Width, still.Target.Height) != (window.Width, window.Height)))
        {
            still.Dispose();
            still = null;
        }
        if (!view.IsAtRest)
        {
            Draw(view, window);
            return;
        }
        if (still == null)
            Draw(view, (still = new Canvas(window.Width, window.Height)).Target);
        Gl.Copy(still.Target.Framebuffer, window.Framebuffer, window.Width, window.Height, left: 0, bottom: 0);
    }

    /// <summary>Brings some pictures of the next scene to the graphics card, and returns whether all have arrived.</summary>
    public bool HasArrived(View next)
    {
        bool hasPlace = ground.Request(next);
        for (int pictures = hasPlace ? PicturesAhead : 1; pictures > 0; pictures--)
        {
            if (figures.Request(next) && hasPlace)
                return true;
            store.NextFrame(next);
        }
        return false;
    }

    /// <param name="isSmooth">Whether edges are smooth at every level of graphics.</param>
    internal void Draw(View view, Target target, bool isSmooth = false)
    {
        bool isHasty = !isSmooth && !IsPatient && !Gl.HasGraphicsCard;
        hasTime = Gl.HasGraphicsCard || (IsPatient && !isSmooth); // a portrait during the match must not hold it up
        bool isFine = hasTime && !isSmooth && Quality == Quality.High;
        isSmooth |= Quality == Quality.High;
        figures.IsFine = IsPatient || Gl.HasGraphicsCard;
        figures.IsFineFromNear = Quality != Quality.Low;
        figures.HasTime = hasTime;
        if (IsPatient)
            SendForAll(view);
        presence.Follow(view);
        Begin();
        bool isSmall = isHasty && !isSmooth && target.Width * target.Height > MostPixelsWithoutCard;
        var canvas =
            isFine ? fine.For(target, IsPatient)
            : isSmooth && isHasty ? quick.For(target.Width, target.Height)
            : isSmooth ? smooth.For(target.Width, target.Height)
            : isSmall ? small.For(target)
            : target;
        Film(view, view.Camera, canvas, target, isBlurred: view.Camera.BlurBeyond > 0);
        if (isFine)
            fine.ShrinkOnto(target);
        else if (isSmooth && isHasty)
            quick.CopyTo(target);
        else if (isSmooth)
            smooth.CopyTo(target);
        else if (isSmall)
            small.StretchOver(target);
        Passed?.Invoke("smooth edges");
        DrawInsets(view, target);
        End(target);
        figures.KeepReady(view);
        store.NextFrame(view);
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
            Film(view, inset.Camera, canvas, canvas, isBlurred: false);
            insetCanvases[i].CopyTo(target, (int)corner.X, (int)corner.Y);
        }
    }

    /// <param name="target">The canvas will be copied to this one.</param>
    void Film(View view, Camera camera, Target canvas, Target target, bool isBlurred)
    {
        var lens = new Lens(camera, canvas.Width, canvas.Height);
        var shot = new Shot(view, camera, ground.Ready(view.Ground), in lens, ShadersFor(view), Quality, presence);
        var frame = new FrameBlock(shot);
        if (shot.Shaders.HasShadowMap)
            CastShadows(shot, ref frame);
        Gl.FillBlock(block, frame);
        Passed?.Invoke("shadows");

        var farCamera =
            isBlurred && view.Ground is { Arena: var arena }
                ? BackgroundLens.For(camera, arena, (float)canvas.Width / canvas.Height)
                : camera;
        var farLens = isBlurred ? new Lens(farCamera, canvas.Width, canvas.Height) : lens;
        var farShot = new Shot(view, farCamera, shot.Ground, in farLens, shot.Shaders, Quality, presence);
        if (isBlurred && !backdrop.IsFresh(shot, farLens))
        {
            backdrop.Begin(shot, target, isFine: hasTime);
            figures.Draw(shot, from: camera.BlurBeyond);
            Rlgl.ColorMask(true, true, true, false); // alpha tells where people hide the lights behind them
            DrawField(shot);
            LookFrom(farShot, ref frame);
            DrawSurroundings(farShot);
            LookFrom(shot, ref frame);
            Rlgl.ColorMask(true, true, true, true);
            particles.Draw(shot, from: camera.BlurBeyond);
            backdrop.End(shot);
            Passed?.Invoke("blur");
        }
        canvas.Begin();
        Gl.Clear(Gl.ColorBit | Gl.DepthBit);
        figures.Draw(shot, until: isBlurred ? camera.BlurBeyond : float.MaxValue);
        Passed?.Invoke("people");
        if (isBlurred)
        {
            backdrop.Lay(shot, canvas);
            Passed?.Invoke("distance");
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
        particles.Draw(shot, until: isBlurred ? camera.BlurBeyond : float.MaxValue);
    }

    void LookFrom(in Shot shot, ref FrameBlock frame)
    {
        frame.LookFrom(shot);
        Gl.FillBlock(block, frame);
    }

    // Everything is requested before the first thing is waited for.
    void SendForAll(View view)
    {
        IsPatient = false;
        ground.Ready(view.Ground);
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
        ground.DrawShade(shot);
        Passed?.Invoke("turf");
        ground.DrawCastShadows(shot);
        if (hasBlades)
            blades.Draw(shot);
        ground.DrawSoftShadows(shot);
        Passed?.Invoke("soft shadows");
    }

    void DrawSurroundings(in Shot shot)
    {
        if (shot.Ground is not null)
        {
            ground.DrawRope(shot);
            ground.DrawCrowd(shot); // before the seats that it hides
            Passed?.Invoke("crowd");
            ground.DrawStands(shot);
            Passed?.Invoke("stands");
        }
        ground.DrawSky(shot);
        if (shot.Ground is not null)
        {
            ground.DrawSea(shot);
            ground.DrawHalos(shot);
            if (shot.Camera.BlurBeyond <= 0)
                ground.DrawGlints(shot, shot.Shaders.Glints, disc: 0);
        }
        Passed?.Invoke("sky");
    }

    void DrawLamps(in Shot shot)
    {
        if (shot.Ground is null)
            return;
        backdrop.Bind();
        ground.DrawGlints(shot, shot.Shaders.Discs, MathF.Min(LampGrowth * shot.Camera.Blur, WidestLamp));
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
        ground.DrawSharpRope(shot);
        ground.DrawFootprints(shot);
        ground.DrawShade(shot, fades: true);
        Passed?.Invoke("sharp turf");
        ground.DrawCastShadows(shot);
        blades.Draw(shot);
        ground.DrawSoftShadows(shot, fades: true);
        Passed?.Invoke("sharp shadows");
    }

    Shaders ShadersFor(View view)
    {
        bool hasShadowMap = view.HasHardShadows && Quality != Quality.Low;
        if (!shaders.TryGetValue((Quality, hasShadowMap, hasTime), out var set))
            shaders[(Quality, hasShadowMap, hasTime)] = set = new Shaders(shaderFolder, Quality, hasShadowMap, hasTime);
        return set;
    }

    void CastShadows(in Shot shot, ref FrameBlock frame)
    {
        int size =
            Gl.HasGraphicsCard ? 2048
            : Quality == Quality.High ? 1280
            : 768;
        if (shadows?.Size != size)
        {
            shadows?.Dispose();
            shadows = new ShadowMap(size);
        }
        var whole = FigurePainter.Gathering(shot, muchFarther: 5, farthest: 320);
        var near = FigurePainter.Gathering(shot, muchFarther: 1.35f, farthest: 45);

        // Shadows that are finer than the picture have edges like stairs.
        near.Reach = Math.Clamp(size / shot.Lens.Pixels(near.Middle, 1), near.Reach, Math.Max(near.Reach, whole.Reach));
        shadows.Aim(whole, near, shot.View.Light.Key);
        frame.Key.W = shadows.PixelSize;
        frame.NearShadow = shadows.Near;
        shadows.Begin();
        frame.ShadowProjection = shadows.NearProjection;
        Gl.FillBlock(block, frame);
        shadows.Turn(toNear: true);
        figures.DrawDepth(shot, near);
        frame.ShadowProjection = shadows.Projection;
        Gl.FillBlock(block, frame);
        shadows.Turn(toNear: false);
        figures.DrawDepth(shot, whole, without: near);
        shadows.End();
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
        shadows?.Dispose();
        still?.Dispose();
    }
}

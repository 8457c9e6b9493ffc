using System.Numerics;
using Raylib_cs;
using Zorvanta.Platform.Drawing;

namespace Zorvanta.Desktop.Drawing;

/// <summary>
/// Draws a <see cref="View"/>. The world is left-handed and the graphics library expects right-handed ones: the lens keeps
/// the world as it is, and the renderer alone knows that front faces therefore run clockwise.
/// </summary>
public sealed class Renderer(string shaderFolder) : IDisposable
{
    const int BackdropShrink = 4;

    readonly Shaders?[] shaders = new Shaders?[3];
    readonly GpuStore store = new();
    readonly SmoothCanvas smooth = new(), smoothFar = new();
    readonly uint block = Gl.CreateBlock();
    FigurePainter? figures;
    GroundPainter? ground;
    TrailPainter? trails;
    ShadowMap? shadows;
    Canvas? far, blurred;

    /// <summary>May change between any two frames.</summary>
    public Quality Quality { get; set; } = Quality.High;

    /// <summary>Hears the name of each part of a frame when its calls are made, for measuring.</summary>
    internal Action<string>? Passed { get; set; }

    /// <summary>Draws on the window, under whatever is drawn after this call.</summary>
    public void Draw(View view) => Draw(view, new Target(0, Raylib.GetRenderWidth(), Raylib.GetRenderHeight()));

    /// <summary>Brings everything in the view to the graphics card, so that its first frame isn't late.</summary>
    public void Prepare(View view)
    {
        foreach (var figure in view.Figures)
        {
            store.Picture(figure.Body.Albedo);
            store.Picture(figure.Body.Relief);
            foreach (var level in figure.Body.Levels) store.Mesh(level);
        }
    }

    internal void Draw(View view, Target target)
    {
        var set = shaders[(int)Quality] ??= new Shaders(shaderFolder, Quality);
        figures ??= new FigurePainter(store);
        ground ??= new GroundPainter(store);
        trails ??= new TrailPainter(store);
        var lens = new Lens(view.Camera, target.Width, target.Height);
        var frame = new FrameBlock(view, lens);

        Begin();
        if (Quality != Quality.Low) CastShadows(view, lens, set, ref frame);
        Gl.FillBlock(block, frame);
        Passed?.Invoke("shadows");

        float sharp = view.Camera.BlurBeyond > 0 ? view.Camera.BlurBeyond : float.MaxValue;
        if (sharp < float.MaxValue) DrawBackdrop(view, lens, set, target);

        var canvas = Quality == Quality.High ? smooth.For(target) : target;
        canvas.Begin();
        Gl.Clear(Gl.ColorBit | Gl.DepthBit);
        figures.Draw(view, lens, set, Quality, until: sharp);
        Passed?.Invoke("people");
        if (sharp < float.MaxValue) LayBackdrop(view, lens, set);
        else DrawSurroundings(view, lens, set);
        trails.Draw(view, set);
        if (Quality == Quality.High) smooth.CopyTo(target);
        Passed?.Invoke("smooth edges");
        End(target);
        store.NextFrame();
    }

    void DrawSurroundings(View view, in Lens lens, Shaders set)
    {
        if (view.Ground is { } place)
        {
            ground!.DrawTurf(place, set, Quality);
            Passed?.Invoke("turf");
            ground.DrawSoftShadows(view, lens, set, keyToo: Quality == Quality.Low);
            Passed?.Invoke("soft shadows");
            ground.DrawCrowd(view, lens, set);   // before the seats that it hides
            Passed?.Invoke("crowd");
            ground.DrawStands(view, lens, set);
            Passed?.Invoke("stands");
        }
        if (view.Light.Sky is { } sky) ground!.DrawSky(sky, lens, set);
        if (view.Ground is not null) ground!.DrawHalos(view, lens, set);
        Passed?.Invoke("sky");
    }

    void CastShadows(View view, in Lens lens, Shaders set, ref FrameBlock frame)
    {
        shadows ??= new ShadowMap(Gl.HasGraphicsCard ? 2048 : 1024);
        var (spot, reach) = ShadowSpot(view.Camera);
        shadows.Aim(spot, reach, view.Light.Key);
        frame.ShadowProjection = shadows.Projection;
        frame.Key.W = shadows.PixelSize;
        Gl.FillBlock(block, frame);
        shadows.Begin();
        figures!.DrawDepth(view, set, spot, reach);
        shadows.End();
    }

    // Where the middle of the picture meets the grass, and as much of the field as the picture shows there.
    static (Vector3 Spot, float Reach) ShadowSpot(Camera camera)
    {
        const float nearest = 15, farthest = 300;
        var way = camera.Forward;
        float away = way.Y < -0.01f ? Math.Min(camera.Position.Y / -way.Y, 1500) : 200;
        float half = away * MathF.Tan(camera.FieldOfView * MathF.PI / 360);
        float reach = Math.Clamp(half / Math.Clamp(-way.Y, 0.1f, 0.5f), nearest, farthest);
        var spot = camera.Position + way * away;
        return (spot with { Y = 0 }, reach);
    }

    void DrawBackdrop(View view, in Lens lens, Shaders set, Target target)
    {
        int width = target.Width / BackdropShrink, height = target.Height / BackdropShrink;
        if (far is null || (far.Target.Width, far.Target.Height) != (width, height))
        {
            far?.Dispose();
            blurred?.Dispose();
            (far, blurred) = (new Canvas(width, height), new Canvas(width, height));
        }
        smoothFar.For(far.Target).Begin();
        Gl.Clear(Gl.ColorBit | Gl.DepthBit);
        figures!.Draw(view, lens, set, Quality, from: view.Camera.BlurBeyond);
        DrawSurroundings(view, lens, set);
        smoothFar.CopyTo(far.Target);

        blurred!.Target.Begin();
        Rlgl.DisableDepthTest();
        Lay(set, far.Picture, new Vector4(view.Camera.Blur, view.Camera.Blur * width / height, 0, 0));
        Rlgl.EnableDepthTest();
    }

    // The blurred distance, and over it the sharp grass around what the camera looks at, which fades with distance.
    void LayBackdrop(View view, in Lens lens, Shaders set)
    {
        Rlgl.DisableDepthMask();
        Lay(set, blurred!.Picture, Vector4.Zero);
        Rlgl.EnableDepthMask();
        if (view.Ground is not { } place) return;
        Rlgl.EnableColorBlend();
        ground!.DrawTurf(place, set, Quality);
        Rlgl.DisableColorBlend();
        ground.DrawSoftShadows(view, lens, set, keyToo: Quality == Quality.Low);
    }

    void Lay(Shaders set, uint picture, Vector4 radius)
    {
        GpuPicture.Bind(0, picture);
        set.Backdrop.Use();
        set.Backdrop.Set("radius", radius);
        Rlgl.DisableBackfaceCulling();
        store.Mesh(Shapes.Screen).Draw();
        Rlgl.EnableBackfaceCulling();
    }

    static void Begin()
    {
        Rlgl.DrawRenderBatchActive();
        Rlgl.ClearColor(0, 0, 0, 0);
        GpuPicture.Bind(0, 0);
        Rlgl.EnableDepthTest();
        Rlgl.EnableDepthMask();
        Rlgl.DisableColorBlend();
        Rlgl.EnableBackfaceCulling();
        Rlgl.SetCullFace(0);
    }

    // Leaves everything as flat drawing expects it.
    static void End(Target target)
    {
        Rlgl.DisableVertexArray();
        Rlgl.DisableShader();
        for (int slot = 0; slot <= ShadowMap.Slot; slot++) GpuPicture.Bind(slot, 0);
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
        smoothFar.Dispose();
        shadows?.Dispose();
        far?.Dispose();
        blurred?.Dispose();
    }
}

using System.Numerics;
using Raylib_cs;
using Zorvanta.Platform.Drawing;

namespace Zorvanta.Desktop.Drawing;

/// <summary>The out-of-focus part of a picture: drawn small, blurred, and laid under the sharp part.</summary>
sealed class Backdrop(GpuStore store) : IDisposable
{
    const float Slight = 0.006f;
    const float LongLens = 20;

    // As many points of a disc as a blur needs. The shader knows the numbers.
    static readonly Vector4[] fewPoints = Disc(6);
    static readonly Vector4[] manyPoints = Disc(28);

    readonly SmoothCanvas smooth = new();
    Canvas? far;
    Canvas? blurred;
    bool isSmooth;
    float foot;

    /// <summary>Behind a slight blur one still sees people, behind a strong one no more than their colours.</summary>
    public static bool IsSlight(Camera camera) => camera.Blur < Slight;

    /// <summary>How many times fewer pixels it has in each direction.</summary>
    public static int Shrink(in Shot shot) =>
        !IsSlight(shot.Camera) ? 4
        : shot.Quality == Quality.Low ? 3
        : 2;

    /// <summary>Everything that is drawn until End goes into the backdrop of a picture of this size.</summary>
    public void Begin(in Shot shot, Target target)
    {
        isSmooth = IsSmooth(shot);
        int width = target.Width / Shrink(shot);
        int height = target.Height / Shrink(shot);
        if (far is null || (far.Target.Width, far.Target.Height) != (width, height))
        {
            far?.Dispose();
            blurred?.Dispose();
            far = new Canvas(width, height);
            blurred = new Canvas(width, height);
        }
        foot = shot.Lens.SharpGround(shot.Camera.BlurBeyond) - shot.Camera.Blur * width / height - 0.02f;
        (isSmooth ? smooth.For(width, height) : far.Target).Begin();
        Cut(far.Target);
        Gl.Clear(Gl.ColorBit | Gl.DepthBit);
    }

    public void End(in Shot shot)
    {
        if (isSmooth)
            smooth.CopyTo(far!.Target);
        blurred!.Target.Begin();
        Rlgl.DisableDepthTest();
        var radius = new Vector4(shot.Camera.Blur, shot.Camera.Blur * far!.Target.Width / far.Target.Height, 0, 0);
        bool isSlight = IsSlight(shot.Camera);
        var blur = isSlight ? shot.Shaders.SlightBlur : shot.Shaders.Blur;
        blur.Use();
        blur.Set("radius", radius);
        blur.Set("disc", isSlight ? fewPoints : manyPoints);
        Fill(far.Picture);
        Rlgl.EnableDepthTest();
        Rlgl.DisableScissorTest();
    }

    /// <summary>Puts it behind everything that has been drawn.</summary>
    public void Lay(in Shot shot, Target target)
    {
        Cut(target);
        Rlgl.DisableDepthMask();
        shot.Shaders.Backdrop.Use();
        Fill(blurred!.Picture);
        Rlgl.EnableDepthMask();
        Rlgl.DisableScissorTest();
    }

    // Smooth edges take the last grain out of a crowd. Behind a slight blur it is roofs that need them, and a long lens sees none.
    static bool IsSmooth(in Shot shot) =>
        IsSlight(shot.Camera) ? shot.Quality == Quality.High && shot.Camera.FieldOfView > LongLens : shot.Quality != Quality.Low;

    /// <summary>How many rows at the foot of a picture show none of it: there the ground is wholly sharp.</summary>
    public int RowsBelow(Target target) => (int)(MathF.Max(foot, 0) * target.Height);

    void Cut(Target target)
    {
        int rows = RowsBelow(target);
        Rlgl.EnableScissorTest();
        Rlgl.Scissor(0, rows, target.Width, target.Height - rows);
    }

    void Fill(uint picture)
    {
        GpuPicture.Bind(0, picture);
        Rlgl.DisableBackfaceCulling();
        store.Mesh(Shapes.Screen).Draw();
        Rlgl.EnableBackfaceCulling();
    }

    // Evenly spread, along a spiral.
    static Vector4[] Disc(int points) =>
        [
            .. Enumerable
                .Range(0, points)
                .Select(i => MathF.Sqrt((i + 0.5f) / points) * new Vector4(MathF.Cos(i * 2.39996f), MathF.Sin(i * 2.39996f), 0, 0)),
        ];

    public void Dispose()
    {
        smooth.Dispose();
        far?.Dispose();
        blurred?.Dispose();
    }
}

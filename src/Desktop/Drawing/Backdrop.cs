using System.Numerics;
using Raylib_cs;
using Zorvanta.Platform.Drawing;

namespace Zorvanta.Desktop.Drawing;

/// <summary>The out-of-focus part of a picture. It is drawn small, blurred, and put behind the sharp part.</summary>
sealed class Backdrop(GpuStore store) : IDisposable
{
    /// <summary>How many times fewer pixels it has in each direction.</summary>
    public const int Shrink = 3;

    // The same where pixels cost little.
    const int FineShrink = 2;

    // Blurring spreads each point over a disc. From these sizes on, in pixels of the backdrop, it takes a second round, and more points.
    const float SmallDisc = 1.4f;
    const float WideDisc = 4;

    // Points at multiples of this angle, in radians, fill a disc evenly.
    const float GoldenAngle = 2.39996f;

    static readonly Vector4[] fewPoints = Disc(5);
    static readonly Vector4[] manyPoints = Disc(Gl.HasGraphicsCard ? 28 : 12);

    // With the camera at rest, the backdrop is renewed only in every other frame, because what is blurred moves little.
    const float MostAgeSeconds = 0.035f;

    // How far the picture has moved at most when the camera counts as at rest. 1 is half of the picture.
    const float MostMoveAtRest = 0.0015f;

    readonly SoftCanvas distance = new(store);
    float sharpFoot; // the share of the picture's height, from below, that shows nothing out of focus
    float discPixels;
    float drawnAt = float.MinValue;
    Matrix4x4 near;
    Matrix4x4 far;

    /// <summary>How many points the shaders that blur must take.</summary>
    public static string DefineManyPoints => $"POINTS {manyPoints.Length}";

    public static string DefineFewPoints => $"POINTS {fewPoints.Length}";

    /// <summary>Returns whether the last frame's backdrop still fits. If it does, the next frame needs a new one.</summary>
    /// <param name="farLens">The lens for stands and sky.</param>
    public bool TryReuse(in Shot shot, in Lens farLens)
    {
        float age = shot.View.Time - drawnAt;
        bool canReuse =
            !store.IsPatient
            && age is >= 0 and < MostAgeSeconds
            && shot.Lens.Moved(since: near) < MostMoveAtRest
            && farLens.Moved(since: far) < MostMoveAtRest;
        drawnAt = canReuse ? float.MinValue : shot.View.Time;
        (near, far) = (shot.Lens.ViewProjection, farLens.ViewProjection);
        return canReuse;
    }

    /// <summary>Begins a backdrop for a picture of this size. Everything that is drawn until End goes into it.</summary>
    /// <param name="isFine">Whether crowd and stands are drawn with more pixels.</param>
    public void Begin(in Shot shot, Target target, bool isFine)
    {
        int shrink = isFine ? FineShrink : Shrink;
        int width = target.Width / shrink;
        int height = target.Height / shrink;
        discPixels = shot.Camera.Blur * width;
        sharpFoot = shot.Lens.SharpGround(shot.Camera.BlurBeyond) - shot.Camera.Blur * width / height - 0.02f;

        // Smooth edges take the last grain out of a crowd.
        bool isSmooth = shot.Quality == Quality.High || (shot.Quality == Quality.Medium && Gl.HasGraphicsCard);
        distance.Begin(width, height, RowsBelow(height), isSmooth);
    }

    public void End(in Shot shot)
    {
        if (discPixels > WideDisc)
        {
            distance.End(shot.Shaders.Blur, shot.Camera.Blur, manyPoints);
            distance.Melt(shot.Shaders.Melt, shot.Camera.Blur, fewPoints);
        }
        else
            distance.End(shot.Shaders.Melt, shot.Camera.Blur, fewPoints);
        if (discPixels > SmallDisc)
            distance.Melt(shot.Shaders.Melt, shot.Camera.Blur, fewPoints);
        distance.Shine(shot.Shaders.Beams); // here, where there are few pixels
    }

    /// <summary>Puts it behind what is drawn on a target already.</summary>
    public void Lay(in Shot shot, Target target)
    {
        int rows = RowsBelow(target.Height);
        Rlgl.EnableScissorTest();
        Rlgl.Scissor(0, rows, target.Width, target.Height - rows);
        distance.Lay(shot.Shaders.Backdrop);
        Rlgl.DisableScissorTest();
    }

    /// <summary>Makes it available to the shader of the lights in front of it.</summary>
    public void Bind() => distance.Bind();

    /// <summary>How many rows at the foot of a picture show none of it, because the ground there is fully sharp.</summary>
    public int RowsBelow(int height) => (int)(MathF.Max(sharpFoot, 0) * height);

    static Vector4[] Disc(int points) =>
        [
            .. Enumerable
                .Range(0, points)
                .Select(i => MathF.Sqrt((i + 0.5f) / points) * new Vector4(MathF.Cos(i * GoldenAngle), MathF.Sin(i * GoldenAngle), 0, 0)),
        ];

    public void Dispose() => distance.Dispose();
}

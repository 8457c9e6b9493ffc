using System.Numerics;
using Raylib_cs;
using Zorvanta.Platform.Drawing;

namespace Zorvanta.Desktop.Drawing;

/// <summary>The out-of-focus part of a picture: drawn small, blurred, and laid under the sharp part.</summary>
sealed class Backdrop(GpuStore store) : IDisposable
{
    const float Slight = 0.006f;
    const float LongLens = 20;

    /// <summary>So many times fewer pixels do for what is blurred strongly.</summary>
    public const int Strongly = 4;

    // Through a long lens a spectator is large. His light is spread over so many world units, so that he never competes with those who
    // play.
    const float StandDisc = 0.75f;
    const float Stands = 780;
    const float LeastSoftStand = 0.0027f; // of the picture's width
    const float NearestStand = 150;
    const float Large = 0.0021f;
    const float MuchSofter = 1.3f;

    // A disc of light is made of few points, and so it can't have many pixels; a small one has even fewer.
    const float WidestDisc = 0.016f;
    const float NarrowDisc = 0.006f;

    // As many points of a disc as a blur needs.
    static readonly Vector4[] fewPoints = Disc(6);
    static readonly Vector4[] manyPoints = Disc(Gl.HasGraphicsCard ? 28 : 20);

    readonly SoftCanvas distance = new(store);
    readonly SoftCanvas stands = new(store);
    float foot;

    /// <summary>Tells the shaders how many points there are.</summary>
    public static string SlightPoints => $"POINTS {fewPoints.Length}";

    public static string Points => $"POINTS {manyPoints.Length}";

    /// <summary>Behind a slight blur one still sees people, behind a strong one no more than their colours.</summary>
    public static bool IsSlight(Camera camera) => camera.Blur < Slight;

    /// <summary>How many times fewer pixels it has in each direction.</summary>
    public static int Shrink(in Shot shot) =>
        !IsSlight(shot.Camera) ? Strongly
        : shot.Quality == Quality.Low ? 3
        : 2;

    /// <summary>How far the light of a stand is spread, as a share of the picture's width.</summary>
    public static float StandBlur(in Shot shot) => MathF.Max(Spread(shot) + shot.Camera.Blur / 2, LeastSoftStand);

    /// <summary>Whether the stands are much softer than the field and the men before them.</summary>
    public static bool HasSoftStands(in Shot shot) =>
        shot.Ground is { IsStadium: true }
        && shot.Camera.BlurBeyond > 0
        && (IsSlight(shot.Camera) || StandBlur(shot) > MuchSofter * shot.Camera.Blur);

    /// <summary>How dark it gets towards the upper rows of a soft stand, from 0 to 1.</summary>
    public static float StandDusk(in Shot shot) => HasSoftStands(shot) ? Math.Clamp(Spread(shot) / Large - 1, 0, 1) : 0;

    static float Spread(in Shot shot)
    {
        var eye = shot.Lens.Eye with { Y = 0 };
        float ahead = -Vector3.Dot(eye, shot.Lens.Forward);
        float away = ahead + MathF.Sqrt(MathF.Max(ahead * ahead + Stands * Stands - eye.LengthSquared(), 0));
        return StandDisc * shot.Lens.Pixel.X / (2 * MathF.Max(away, NearestStand) * shot.Lens.PixelAngle);
    }

    /// <summary>Everything that is drawn until EndStands lies behind the field.</summary>
    public void BeginStands(in Shot shot, Target target)
    {
        int shrink = StandBlur(shot) > WidestDisc ? 2 * Strongly : Strongly;
        stands.Begin(target.Width / shrink, target.Height / shrink, rows: 0, isSmooth: shot.Quality == Quality.High);
    }

    public void EndStands(in Shot shot)
    {
        if (StandBlur(shot) < NarrowDisc)
            stands.End(shot.Shaders.SlightBlur, StandBlur(shot), fewPoints);
        else
        {
            stands.End(shot.Shaders.Blur, StandBlur(shot), manyPoints);
            stands.Melt(shot.Shaders.SlightBlur, fewPoints);
        }
    }

    public void LayStands(in Shot shot) => stands.Lay(shot.Shaders.Backdrop);

    /// <summary>Everything that is drawn until End goes into the backdrop of a picture of this size.</summary>
    public void Begin(in Shot shot, Target target)
    {
        int width = target.Width / Shrink(shot);
        int height = target.Height / Shrink(shot);
        foot = shot.Lens.SharpGround(shot.Camera.BlurBeyond) - shot.Camera.Blur * width / height - 0.02f;
        distance.Begin(width, height, RowsBelow(height), IsSmooth(shot));
    }

    public void End(in Shot shot)
    {
        if (IsSlight(shot.Camera))
            distance.End(shot.Shaders.SlightBlur, shot.Camera.Blur, fewPoints);
        else
        {
            distance.End(shot.Shaders.Blur, shot.Camera.Blur, manyPoints);
            distance.Melt(shot.Shaders.SlightBlur, fewPoints);
        }
    }

    /// <summary>Puts it behind everything that has been drawn.</summary>
    public void Lay(in Shot shot, Target target)
    {
        int rows = RowsBelow(target.Height);
        Rlgl.EnableScissorTest();
        Rlgl.Scissor(0, rows, target.Width, target.Height - rows);
        distance.Lay(shot.Shaders.Backdrop);
        Rlgl.DisableScissorTest();
    }

    // Smooth edges take the last grain out of a crowd. Behind a slight blur it is roofs that need them, and a long lens sees none.
    static bool IsSmooth(in Shot shot) =>
        IsSlight(shot.Camera) ? shot.Quality == Quality.High && shot.Camera.FieldOfView > LongLens : shot.Quality != Quality.Low;

    /// <summary>How many rows at the foot of a picture show none of it: there the ground is wholly sharp.</summary>
    public int RowsBelow(int height) => (int)(MathF.Max(foot, 0) * height);

    // Evenly spread, along a spiral.
    static Vector4[] Disc(int points) =>
        [
            .. Enumerable
                .Range(0, points)
                .Select(i => MathF.Sqrt((i + 0.5f) / points) * new Vector4(MathF.Cos(i * 2.39996f), MathF.Sin(i * 2.39996f), 0, 0)),
        ];

    public void Dispose()
    {
        distance.Dispose();
        stands.Dispose();
    }
}

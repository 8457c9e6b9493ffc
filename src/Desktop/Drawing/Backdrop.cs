using System.Numerics;
using Raylib_cs;
using Zorvanta.Platform.Drawing;

namespace Zorvanta.Desktop.Drawing;

/// <summary>The out-of-focus part of a picture: drawn small, blurred, and laid under the sharp part.</summary>
sealed class Backdrop(GpuStore store) : IDisposable
{
    /// <summary>So many times fewer pixels do in each direction.</summary>
    public const int Shrink = 3;

    // The same where pixels cost little.
    const int FineShrink = 2;

    // A disc of so few of its own pixels is done with few points. In a larger one they leave a pattern, which is melted; and in a wide one,
    // what is bright grows.
    const float SmallDisc = 1.4f;
    const float WideDisc = 4;

    // As many points of a disc as a blur needs.
    static readonly Vector4[] fewPoints = Disc(5);
    static readonly Vector4[] manyPoints = Disc(Gl.HasGraphicsCard ? 28 : 12);

    // With the camera at rest, a new one is drawn in every other frame only: what is blurred there moves little. It may be so many seconds
    // old, and the camera may have moved so far since, as a share of half the picture.
    const float Oldest = 0.035f;
    const float AtRest = 0.0015f;

    // While a camera rides along with somebody, the stands behind him are smeared sideways, as on a photograph that took so many seconds:
    // upwards, a crowd would look like flames. A slow camera leaves them as they are. All ways are shares of the picture.
    const float Shutter = 0.25f;
    const float SlowRide = 0.04f;
    const float LongestStreak = 0.018f;

    // Whatever moves farther from one frame to the next has been cut to.
    const float Cut = 0.08f;

    readonly SoftCanvas distance = new(store);
    float foot;
    float disc;
    Vector2 streak;
    float seen = float.MinValue;
    float drawn = float.MinValue;
    Matrix4x4 near;
    Matrix4x4 far;

    /// <summary>Tells the shaders how many points there are.</summary>
    public static string MeltPoints => $"POINTS {fewPoints.Length}";

    public static string Points => $"POINTS {manyPoints.Length}";

    /// <summary>Whether the last frame's backdrop will do for this one, too.</summary>
    /// <param name="beyond">The lens for stands and sky.</param>
    public bool IsFresh(in Shot shot, in Lens beyond)
    {
        float age = shot.View.Time - drawn;
        bool isFresh =
            !store.IsPatient && age is >= 0 and < Oldest && shot.Lens.Moved(since: near) < AtRest && beyond.Moved(since: far) < AtRest;
        if (!shot.Camera.RidesAlong)
            streak = Vector2.Zero;
        else if (shot.View.Time != seen)
            streak = Streak(beyond.Drift(since: far), shot.View.Time - seen);
        seen = shot.View.Time;
        drawn = isFresh ? float.MinValue : shot.View.Time;
        (near, far) = (shot.Lens.ViewProjection, beyond.ViewProjection);
        return isFresh;
    }

    /// <summary>Everything that is drawn until End goes into the backdrop of a picture of this size.</summary>
    /// <param name="isFine">Crowd and stands are drawn with more pixels.</param>
    public void Begin(in Shot shot, Target target, bool isFine)
    {
        int shrink = isFine ? FineShrink : Shrink;
        int width = target.Width / shrink;
        int height = target.Height / shrink;
        disc = shot.Camera.Blur * width;
        foot = shot.Lens.SharpGround(shot.Camera.BlurBeyond) - shot.Camera.Blur * width / height - 0.02f;

        // Smooth edges take the last grain out of a crowd.
        bool isSmooth = shot.Quality == Quality.High || (shot.Quality == Quality.Medium && Gl.HasGraphicsCard);
        distance.Begin(width, height, RowsBelow(height), isSmooth);
    }

    public void End(in Shot shot)
    {
        // The first smear has as many steps as points, and the second fills them.
        var step = streak / fewPoints.Length;
        if (disc > WideDisc)
        {
            distance.End(shot.Shaders.Blur, shot.Camera.Blur, manyPoints, Vector2.Zero);
            distance.Melt(shot.Shaders.Melt, shot.Camera.Blur, fewPoints, streak);
        }
        else
            distance.End(shot.Shaders.Melt, shot.Camera.Blur, fewPoints, streak);
        if (disc > SmallDisc || streak != Vector2.Zero)
            distance.Melt(shot.Shaders.Melt, shot.Camera.Blur, fewPoints, step);
        distance.Shine(shot.Shaders.Beams); // here, where pixels are few
    }

    static Vector2 Streak(Vector2 drift, float seconds)
    {
        float way = MathF.Abs(drift.X);
        float streak = MathF.Min((way / seconds - SlowRide) * Shutter, LongestStreak);
        return seconds <= 0 || drift.Length() > Cut || streak <= 0 ? Vector2.Zero : new(MathF.CopySign(streak, drift.X), 0);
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

    /// <summary>Shows it to the shader of the lights before it.</summary>
    public void Bind() => distance.Bind();

    /// <summary>How many rows at the foot of a picture show none of it: there the ground is wholly sharp.</summary>
    public int RowsBelow(int height) => (int)(MathF.Max(foot, 0) * height);

    // Evenly spread, along a spiral.
    static Vector4[] Disc(int points) =>
        [
            .. Enumerable
                .Range(0, points)
                .Select(i => MathF.Sqrt((i + 0.5f) / points) * new Vector4(MathF.Cos(i * 2.39996f), MathF.Sin(i * 2.39996f), 0, 0)),
        ];

    public void Dispose() => distance.Dispose();
}

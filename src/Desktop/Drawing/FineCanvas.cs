namespace Zorvanta.Desktop.Drawing;

/// <summary>Draws with more pixels than the window has, so that people far away look as clean as in a close-up.</summary>
sealed class FineCanvas : IDetourCanvas, IDisposable
{
    // The most pixels that are drawn for a small window: as many as a usual screen has, and a fine one.
    const float MostPixels = 1920 * 1080;
    const float MostPixelsWithTime = 2560 * 1440;

    // How many times as many pixels there may be in each direction.
    const float Finest = 2;

    readonly SmoothCanvas smooth = new();
    Canvas? whole;

    /// <summary>Whether a frame may take as long as it needs.</summary>
    public bool IsPatient { get; set; }

    public Target For(Target final)
    {
        float most = IsPatient ? MostPixelsWithTime : MostPixels;
        float finer = Math.Clamp(MathF.Sqrt(most / (final.Width * final.Height)), 1, Finest);
        int width = (int)(final.Width * finer);
        int height = (int)(final.Height * finer);
        if (whole is null || (whole.Target.Width, whole.Target.Height) != (width, height))
        {
            whole?.Dispose();
            whole = new Canvas(width, height);
        }
        return smooth.For(width, height);
    }

    public void CopyTo(Target final)
    {
        smooth.CopyTo(whole!.Target);
        Gl.Stretch(whole.Target, final);
    }

    public void Dispose()
    {
        smooth.Dispose();
        whole?.Dispose();
    }
}

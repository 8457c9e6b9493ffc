namespace Zorvanta.Desktop.Drawing;

/// <summary>Draws with fewer pixels than the picture has, and stretches the result over it.</summary>
sealed class SmallCanvas : IDetourCanvas, IDisposable
{
    // Its width and height, compared with those of the picture.
    const float SideShare = 0.8f;

    Canvas? canvas;

    public Target For(Target final)
    {
        int width = (int)(final.Width * SideShare);
        int height = (int)(final.Height * SideShare);
        if (canvas is null || (canvas.Target.Width, canvas.Target.Height) != (width, height))
        {
            canvas?.Dispose();
            canvas = new Canvas(width, height);
        }
        return canvas.Target;
    }

    public void CopyTo(Target final) => Gl.Stretch(canvas!.Target, final);

    public void Dispose() => canvas?.Dispose();
}

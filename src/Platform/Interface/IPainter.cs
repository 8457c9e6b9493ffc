namespace Zorvanta.Platform.Interface;

/// <summary>Puts the interface on a window. Without one everything works the same, and nothing is drawn.</summary>
public interface IPainter
{
    void Draw(ReadOnlySpan<Quad> quads);

    /// <summary>Starts painting in the background, so that the picture is ready when it is first shown.</summary>
    void Prepare(Sprite sprite);

    /// <summary>The window has another size: no picture made so far will be shown again.</summary>
    void ForgetAll();
}

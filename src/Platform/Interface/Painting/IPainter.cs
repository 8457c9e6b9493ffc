namespace Zorvanta.Platform.Interface.Painting;

/// <summary>Puts the interface on a window. Without one everything works the same, and nothing is drawn.</summary>
public interface IPainter
{
    void Draw(ReadOnlySpan<Quad> quads);

    /// <summary>The window has another size: no picture made so far will be shown again.</summary>
    void ForgetAll();
}

namespace Zorvanta.Platform.Interface.Painting;

/// <summary>Draws the interface on a window. Without a painter, everything works the same and nothing is drawn.</summary>
public interface IPainter
{
    void Draw(ReadOnlySpan<Quad> quads);

    /// <summary>Tells that the window has another size, so that no picture made so far will be shown again.</summary>
    void ForgetAll();
}

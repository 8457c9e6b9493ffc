using SkiaSharp;

namespace Zorvanta.Platform.Interface.Painting;

/// <summary>A canvas that draws nothing and notes what is written on it, so that a test reads the screen as a person does.</summary>
sealed class WordCanvas(int width, int height) : SKNoDrawCanvas(width, height)
{
    public List<Writing> Writings { get; } = [];

    public void Note(string text, SKRect box, bool wasCut) => Writings.Add(new(text, TotalMatrix.MapRect(box), wasCut));
}

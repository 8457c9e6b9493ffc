namespace Zorvanta.Game.Presentation;

/// <summary>Takes pictures of the screen for the career's gallery and newspaper.</summary>
public interface IPhotographer
{
    /// <summary>Writes the whole screen to a PNG file, once this frame is drawn.</summary>
    void Take(string path);
}

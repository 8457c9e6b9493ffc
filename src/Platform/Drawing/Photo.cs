namespace Zorvanta.Platform.Drawing;

/// <summary>
/// A request for a picture of a scene apart from what the window shows. It is transparent where nothing is behind the people.
/// </summary>
/// <param name="Taken">Receives the picture, on the game's own thread.</param>
public sealed record Photo(View Scene, int Width, int Height, Action<PictureData> Taken);

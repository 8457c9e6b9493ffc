namespace Zorvanta.Platform.Drawing;

/// <summary>
/// A picture that somebody wants of a scene of its own, beside what the window shows. Where nothing is behind the people, the
/// picture is see-through.
/// </summary>
/// <param name="Taken">Gets the picture, on the game's own thread.</param>
public sealed record Photo(View Scene, int Width, int Height, Action<PictureData> Taken);

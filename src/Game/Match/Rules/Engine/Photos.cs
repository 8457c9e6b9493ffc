/*
 * Takes a picture after a delay, and picks its file path by the mode given.
 */
using Zorvanta.Game.Foundation.Files;

namespace Zorvanta.Game.Match.Rules.Engine;

/// <summary>Pictures of the screen for the career's gallery and its newspaper.</summary>
sealed class Photos(MatchEngine engine) : EnginePart(engine)
{
    public const int PHOTO_MODE_GALLERY = 1;
    public const int PHOTO_MODE_NEWS = 2;

    /// <summary>
    /// The path is worked out inside the delayed step, so it reflects the moment of the picture.
    /// The step is dropped if the scene goes first.
    /// </summary>
    public void CaptureScreenshot(float delay, int mode) => Engine.After(delay, () => Participants.Photographer.Take(getPath(mode)));

    public string getPath(int mode)
    {
        var photos = new CareerPhotos(Host);
        // Modes other than news, even unknown ones, go to the gallery. Without a career batsman
        // the stage id is empty.
        return mode == PHOTO_MODE_NEWS ? photos.NewNewsPhoto(Mode.CareerBatsman?.StageId ?? "") : photos.NewGalleryPhoto();
    }
}
